namespace Quorvel.Pelliwick.Util.UI.Scroll;

/// <summary>A scroll view that tells when it is dragged and when it is let go.</summary>
public sealed class MapScrollRect : ScrollView
{
    Action<bool>? dragCallback;

    public MapScrollRect()
    {
        DragBegan += () => dragCallback?.Invoke(true);
        DragEnded += () => dragCallback?.Invoke(false);
    }

    public void Setup(Action<bool> dragCallback) => this.dragCallback = dragCallback;
}
