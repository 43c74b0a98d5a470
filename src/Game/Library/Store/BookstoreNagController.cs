namespace Quorvel.Pelliwick.Controller.BookLibrary;

/// <summary>The way to the bookstore; its mark tells of new books.</summary>
public sealed class BookstoreNagController : Component
{
    Routine? showStoreUpdateNotification;

    public required Button Button { get; init; }

    public required Element StoreUpdateNotification { get; init; }

    /// <summary>Where a hand can point at it.</summary>
    public required Element MidBottomRef { get; init; }

    public void Setup(bool showBookstoreNotification, TimeSpan timeForNextBookstore, Action onClickCallback)
    {
        Button.OnClickCallback = onClickCallback;
        showStoreUpdateNotification?.Stop();
        StoreUpdateNotification.Active = showBookstoreNotification;
        if (!showBookstoreNotification)
            showStoreUpdateNotification = this.RunDelayed((float)timeForNextBookstore.TotalSeconds, () =>
                StoreUpdateNotification.Active = true
            );
    }
}
