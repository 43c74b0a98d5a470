namespace Quorvel.Pelliwick.Controller.Modal;

/// <summary>The head of a screen that answers the settings button of its top bar itself.</summary>
public interface IOptionsMenuEventsHandler
{
    void OnClickOptionsMenu();
}
