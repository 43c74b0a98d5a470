namespace Quorvel.Pelliwick.Server.Players;

using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Web;

/// <summary>What a game tells a player who has been away for a while: two things at most, at the hour at which they left.</summary>
sealed class Reminders(Texts texts)
{
    const int LastPuzzleWithoutCrosswords = 10;

    static readonly TimeSpan Day = TimeSpan.FromDays(1);

    public void AddTo(Routes routes) => routes.Post("LocalNotification/list", (call, player) =>
        {
            // The flame goes out at the end of the next day; with it goes the chest, so one word is enough.
            var reminders = new JsonArray(Reminder(call, player.Days > 1 ? "streak" : "chest", Day));
            if (player.Furthest.PuzzlesDone >= LastPuzzleWithoutCrosswords && call.Reading.Locale is not ("ja" or "ko"))
                reminders.Add(Reminder(call, "crossword", 3 * Day));
            return reminders;
        });

    JsonObject Reminder(Call call, string name, TimeSpan after) =>
        new()
        {
            ["Title"] = texts[call.Reading, $"reminder_{name}_title"],
            ["Body"] = texts[call.Reading, $"reminder_{name}_text"],
            ["Action"] = name,
            ["Seconds"] = (int)after.TotalSeconds,
        };
}
