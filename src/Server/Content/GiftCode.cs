namespace Quorvel.Pelliwick.Server.Content;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quorvel.Pelliwick.Server.Players;

/// <summary>A word that brings a gift, once for each player: <c>content/codes.json</c>.</summary>
/// <param name="Until">The last day; none without it.</param>
/// <param name="Partner">It comes from somebody else than the game, such as a newspaper.</param>
/// <param name="Book">The name of a book that comes with it.</param>
/// <param name="Yearly">It brings its gift again each year.</param>
sealed record GiftCode(List<Prize> Prizes, DateOnly? Until = null, bool Partner = false, string? Book = null, bool Yearly = false)
{
    public bool IsUsed(Player player, string code) => player.Rewards.Codes.Contains(KeyOf(player, code));

    public void Use(Player player, string code)
    {
        player.Rewards.Codes.Add(KeyOf(player, code));
        Prizes.ForEach(prize => prize.GiveTo(player));
    }

    string KeyOf(Player player, string code) => Yearly ? $"{code} {player.Now.Year}" : code;

    public static IReadOnlyDictionary<string, GiftCode> All { get; } =
        JsonSerializer.Deserialize(
            File.ReadAllText(Path.Combine(LanguageContent.Folder, "codes.json")),
            GiftCodeJson.Default.DictionaryStringGiftCode
        )!;
}

[JsonSerializable(typeof(Dictionary<string, GiftCode>))]
sealed partial class GiftCodeJson : JsonSerializerContext;
