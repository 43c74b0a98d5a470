namespace Quorvel.Pelliwick.Domain;

using System.ComponentModel;

public sealed class Avatar
{
    public Avatar() { }

    public Avatar(Dictionary<string, object?> json)
    {
        Id = json["Id"].AsGuid();
        UnlockMethod = json["UnlockMethod"].AsInt();
        if (UnlockMethodEnum != AvatarUnlockMethod.PROGRESS)
            return;
        ProgressUnlockWorldNumber = json["ProgressUnlockWorldNumber"].AsInt();
        ProgressUnlockGroupIndex = json["ProgressUnlockGroupIndex"].AsInt();
    }

    public Guid Id { get; set; } = Guid.NewGuid();
    public bool New { get; set; }

    /// <summary>As the server numbers it; 3 is free for all, like <see cref="AvatarUnlockMethod.EMBEDDED"/>.</summary>
    public int UnlockMethod { get; set; }

    public int ProgressUnlockWorldNumber { get; set; } = -1;
    public int ProgressUnlockGroupIndex { get; set; } = -1;

    public AvatarUnlockMethod UnlockMethodEnum => (AvatarUnlockMethod)UnlockMethod;

    /// <summary>The first puzzle of the group that unlocks it, counted as in <see cref="Progresso.NumeroDoPuzzle"/>.</summary>
    public int NumeroDoPuzzle =>
        new Progresso { Mundo = ProgressUnlockWorldNumber, GrupoDeFases = ProgressUnlockGroupIndex }.NumeroDoPuzzle;
}

public enum AvatarUnlockMethod
{
    [Description("unknown")]
    UNKNOWN = 0,

    /// <summary>Free for every player.</summary>
    [Description("embedded")]
    EMBEDDED = 1,

    /// <summary>Bought with coins.</summary>
    [Description("tokens")]
    TOKENS = 2,

    /// <summary>Earned by reaching a place of the adventure.</summary>
    [Description("progress")]
    PROGRESS = 4,
}
