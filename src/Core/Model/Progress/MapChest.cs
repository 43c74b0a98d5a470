namespace Quorvel.Pelliwick.Domain;

/// <summary>The chests at the end of every few groups of the adventure. Groups are counted from 0 over all worlds.</summary>
public sealed class MapChest
{
    const int GroupsPerWorld = 20;

    public MapChest() { }

    public MapChest(Dictionary<string, object?> json)
    {
        Enabled = json["En"].AsBoolean();
        RateOfAppearance = Math.Max(1, json["RateOfAppearance"].AsInt());
        LastOpenedGroupIndex = Math.Max(-1, json["LastOpenedGroupIndex"].AsInt());
        Language = json["Language"].AsGuid();
    }

    public int Id { get; set; } = 1;
    public Guid Language { get; set; }
    public bool Enabled { get; set; }

    /// <summary>Groups from one chest to the next.</summary>
    public int RateOfAppearance { get; set; } = 3;

    public int LastOpenedGroupIndex { get; set; } = -1;

    public int NextOpenedGroupIndex =>
        checked(RateOfAppearance + LastOpenedGroupIndex - (LastOpenedGroupIndex + 1) % RateOfAppearance);

    /// <summary>Unlocked and still closed.</summary>
    public HashSet<int> UnopenedChests { get; set; } = [];

    public int Version { get; set; }

    public int GetGroupIndexAbsolute(int mundoNumero, int grupoIndice) => (mundoNumero - 1) * GroupsPerWorld + grupoIndice;

    /// <summary>Whether the player, by now past this group, has earned a chest there.</summary>
    public bool WillUnlockChest(int mundoNumero, int grupoIndice, Progresso progresso)
    {
        var group = GetGroupIndexAbsolute(mundoNumero, grupoIndice);
        return group != Current(progresso) && HasChest(group);
    }

    public bool UnlockChest(int mundoNumero, int grupoIndice, Progresso progresso)
    {
        if (!WillUnlockChest(mundoNumero, grupoIndice, progresso))
            return false;
        UnopenedChests.Add(GetGroupIndexAbsolute(mundoNumero, grupoIndice));
        return true;
    }

    public bool ContainsChest(int mundoNumero, int grupoIndice, Progresso progresso)
    {
        var group = GetGroupIndexAbsolute(mundoNumero, grupoIndice);
        return group < Current(progresso) ? UnopenedChests.Contains(group) : HasChest(group);
    }

    public void OpenChest(int mundoNumero, int grupoIndice)
    {
        LastOpenedGroupIndex = NextOpenedGroupIndex;
        UnopenedChests.Remove(GetGroupIndexAbsolute(mundoNumero, grupoIndice));
    }

    /// <summary>
    /// The server decides the rule and how far chests were opened; the closed ones follow from the player's place.
    /// </summary>
    public void SincronizarComBackend(MapChest newMapChest, Progresso progresso)
    {
        (Enabled, Language) = (newMapChest.Enabled, newMapChest.Language);
        if (RateOfAppearance != newMapChest.RateOfAppearance || LastOpenedGroupIndex < newMapChest.LastOpenedGroupIndex)
            UnopenedChests = [];
        RateOfAppearance = newMapChest.RateOfAppearance;
        LastOpenedGroupIndex = Math.Max(LastOpenedGroupIndex, newMapChest.LastOpenedGroupIndex);
        if (!Enabled)
            return;

        var current = Current(progresso);
        var closed = new HashSet<int>();
        for (var group = NextOpenedGroupIndex; group < current; group += RateOfAppearance)
            closed.Add(group);
        if (closed.Count > 0 && closed.Count != UnopenedChests.Count)
            UnopenedChests = closed;
    }

    bool HasChest(int group) => (group + 1) % RateOfAppearance == 0;

    int Current(Progresso progresso) => GetGroupIndexAbsolute(progresso.Mundo, progresso.GrupoDeFases);
}
