namespace Quorvel.Pelliwick.Controller.Events;

public sealed class EventsSceneData(EventsElements focusWhenOpen) : GameManager.SceneData("Events")
{
    public EventsSceneData()
        : this(EventsElements.UNKNOWN) { }

    public override bool ShowsToday => true;

    /// <summary>The card to scroll to on arrival.</summary>
    public EventsElements FocusWhenOpen { get; } = focusWhenOpen;

    /// <summary>The daily puzzle that was opened last from here; -1 while there is none.</summary>
    public int CrosswordFaseToPlay { get; set; } = -1;
}

public enum EventsElements
{
    UNKNOWN = 0,
    STREAK = 1,
    TODAYCROSSWORD = 2,
    PACKS = 3,
}
