/*
 * Records a named event with its text parameters, and turns it into a dictionary ready for JSON.
 */
namespace Quorvel.Pelliwick.Service.Model;

using System.Globalization;

/// <summary>Something that the player did, for the game's own statistics.</summary>
public sealed class QuorlyticsEvent
{
    public QuorlyticsEvent() { }

    public QuorlyticsEvent(string name, Dictionary<string, string> parameters) => (EName, EParams) = (name, parameters);

    public string EName { get; set; } = "";
    /// <summary>
    /// Taken when the object is created, not when it is sent, so an event that waits keeps its own
    /// time.
    /// </summary>
    public DateTime EDate { get; set; } = DateTimeProvider.UtcNow;
    public Dictionary<string, string> EParams { get; set; } = [];

    public Dictionary<string, object?> ToJson() =>
        new()
        {
            ["EName"] = EName,
            ["EDate"] = EDate.ToString("o", CultureInfo.InvariantCulture),
            ["EParams"] = EParams,
        };
}
