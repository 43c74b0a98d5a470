namespace Quorvel.Pelliwick.Controller;

// Across midnight with an open window, and on the morning after.
public sealed partial class GameManager
{
    const double SecondsBetweenLooks = 30;

    DateTime shownDay;

    /// <summary>Opens a screen anew that still shows yesterday, as soon as nothing lies over it.</summary>
    void TurnPage()
    {
        if (
            shownDay == DateTimeProvider.Today
            || SceneLoading
            || SceneController.Current is not { Ready: true }
            || !ContextManager.IsSceneInFront
        )
            return;
        shownDay = DateTimeProvider.Today;
        if (!SceneStack.TryPeek(out var scene) || !scene.ShowsToday)
            return;
        SceneStack.Pop();
        LoadScene(scene);
    }

    IEnumerator<Wait> WatchCalendar()
    {
        for (shownDay = DateTimeProvider.Today; ; TurnPage())
            yield return Wait.RealSeconds(SecondsBetweenLooks);
    }
}
