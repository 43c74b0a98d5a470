/*
 * Describes an achievement with its texts, progress, goal and reward in coins. It is built in full
 * from a server record, and later UpdateFromMultiplayerAchievement refreshes the part that changes
 * as the player goes on.
 */
namespace Quorvel.Pelliwick.Domain;

using Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer;

public sealed class Achievement
{
    public Achievement() { }

    public Achievement(Dictionary<string, object?> json)
    {
        // The indexer throws when a key is missing, so a record must hold all the keys read here.
        // OrderId is not among them and stays -1 until someone sets it.
        Id = json["Id"].AsGuid();
        Identificador = json["Identificador"].AsString();
        Nome = json["Nome"].AsString();
        Descricao = json["Descricao"].AsString();
        Progresso = json["Progresso"].AsInt();
        Meta = json["Meta"].AsInt();
        Claimed = json["Claimed"].AsBoolean();
        DisplayBeforeEarned = json["DisplayBeforeEarned"].AsBoolean();
        ShowNotification = json["ShowNotification"].AsBoolean();
        Claimable = json["Claimable"].AsBoolean();
        CoinsReward = json["CoinsReward"].AsInt();
    }

    public Guid Id { get; set; }

    /// <summary>The place in the server's list.</summary>
    public int OrderId { get; set; } = -1;

    public string? Identificador { get; set; } = "";
    public string? Nome { get; set; } = "";
    public string? Descricao { get; set; } = "";
    public int Progresso { get; set; }

    /// <summary>The goal.</summary>
    public int Meta { get; set; }

    public bool Claimed { get; set; }
    public bool DisplayBeforeEarned { get; set; }
    public bool ShowNotification { get; set; }
    public bool Claimable { get; set; }
    public int CoinsReward { get; set; }

    public void UpdateFromMultiplayerAchievement(PuzzleMultiplayerPlayerAchievements achievement)
    {
        // Just the progress and the flags for claiming and notification are taken; texts, goal and
        // reward keep their values.
        Progresso = achievement.Progresso;
        Claimed = achievement.Claimed;
        ShowNotification = achievement.ShowNotification;
        Claimable = achievement.Claimable;
    }
}
