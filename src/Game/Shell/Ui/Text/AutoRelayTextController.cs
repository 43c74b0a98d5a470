/*
 * Changes the text of a label at a fixed pace, going round a list without end. Init has to come
 * first, as it supplies the texts and shows the first; StartRelay then runs the routine that shows
 * the others, and StopRelay or Hide ends it.
 */
namespace Quorvel.Pelliwick.Controller;

/// <summary>Shows one text after the other.</summary>
public sealed class AutoRelayTextController : Component
{
    Routine? relayRoutine;

    public required Label LoadingText { get; init; }

    public TimeSpan TextChangeTime { get; set; } = TimeSpan.FromSeconds(3.5);

    public IList<string> TextsToRelay { get; private set; } = [];

    public bool Running { get; private set; }

    /// <summary>Takes other texts and shows the first one, until <see cref="StartRelay"/> is called.</summary>
    public void Init(IList<string> textsToRelay)
    {
        ArgumentNullException.ThrowIfNull(textsToRelay);
        if (textsToRelay.Count == 0)
            throw new ArgumentException("Value cannot be an empty collection.", nameof(textsToRelay));
        // The list itself is kept, so later changes to it by the caller show up in the relay.
        TextsToRelay = textsToRelay;
        LoadingText.Text = textsToRelay[0];
        relayRoutine?.Stop();
    }

    public void StartRelay()
    {
        relayRoutine?.Stop();
        Running = true;
        relayRoutine = Run(Relay());
    }

    public void StopRelay()
    {
        Running = false;
        relayRoutine?.Stop();
    }

    public void Hide()
    {
        StopRelay();
        Element.Active = false;
    }

    IEnumerator<Wait> Relay()
    {
        // Starts at 1 because Init already shows text 0; with three texts the order is 1, 2, 0, 1.
        for (var i = 1; ; i++)
        {
            yield return Wait.Seconds(TextChangeTime.TotalSeconds);
            LoadingText.Text = TextsToRelay[i % TextsToRelay.Count];
        }
    }
}
