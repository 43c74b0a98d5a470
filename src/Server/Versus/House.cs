/*
 * Keeps a set of resident players and lets an opponent play for them. The constructor enters them
 * in the store when there is an opponent; Guest then offers one as a seeker for a match, and Play
 * runs the match in the background. Without an opponent there are no players, so callers must look
 * at IsOpen before Guest or Play.
 */
namespace Quorvel.Pelliwick.Server.Versus;

using System.Security.Cryptography;
using System.Text;
using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Messages;
using Quorvel.Pelliwick.Server.Players;
using Quorvel.Pelliwick.Server.Secrets;

/// <summary>The players who are always there. To others they look like anybody: they have accounts, names and avatars.</summary>
sealed class House
{
    const string Version = "1.50.0";

    /// <summary>None that the server gives to players without one.</summary>
    static readonly string[] Names = ["Milo", "Juno", "Tara", "Nils", "Zoe", "Emre", "Lina", "Marek"];

    readonly IHouseOpponent? opponent;
    readonly Action<string> log;
    readonly Guid[] players = [];

    public House(PlayerStore store, SharedSecret secret, IHouseOpponent? opponent, Action<string> log)
    {
        (this.opponent, this.log) = (opponent, log);
        if (opponent is null)
            return;

        var avatars = Avatar.All;
        // Each id comes from the shared secret and the position in Names, so it is the same at
        // every start while the secret is kept. Reordering Names would give the accounts other
        // names.
        players =
        [
            .. Names.Select(
                (name, number) =>
                    store.ServeResident(
                        new(SHA256.HashData(Encoding.ASCII.GetBytes(secret.Word($"house.{number}", 32))).AsSpan(0, 16)),
                        player =>
                        {
                            player.Name = name;
                            player.Avatar = avatars[(number + 1) % avatars.Count].Id;
                            player.ThereUntil = DateTime.MaxValue;
                            return player.Id;
                        }
                    )
            ),
        ];
    }

    public bool IsOpen => opponent is not null;

    public TimeSpan? Patience => opponent?.Patience;

    public bool Has(Guid player) => players.Contains(player);

    public Matches.Seeker Guest(ContentLanguage language, Guid? wanted = null) =>
        new(wanted ?? players[RandomNumberGenerator.GetInt32(players.Length)], Guid.NewGuid(), language, Version);

    /// <summary>
    /// Takes over the seat and disposes of it however the match ends. A fault in the match goes to
    /// the log and not to the returned task.
    /// </summary>
    public void Play(Guid player, JsonObject matchFound, Broker.Seat board) =>
        Task.Run(async () =>
        {
            using var seat = board;
            try
            {
                await opponent!.Play(player, matchFound.ToJsonString(), seat);
            }
            catch (Exception fault)
            {
                log($"The house gave up a match: {fault}");
            }
        });
}
