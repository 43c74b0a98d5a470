namespace Quorvel.Pelliwick.Server.Players;

/// <summary>Something won, as games number it.</summary>
sealed record Prize(int Item, int Count)
{
    const int Coin = 1,
        RevuItem = 6;

    public static Prize Coins(int count) => new(Coin, count);

    public static Prize Revu(int count) => new(RevuItem, count);

    /// <summary>Power-ups follow the coins.</summary>
    public static Prize Powerup(int powerup, int count = 1) => new(Coin + powerup, count);

    public static JsonArray Records(IEnumerable<Prize> prizes) =>
        new([.. prizes.Select(prize => new JsonObject { ["Item"] = prize.Item, ["Count"] = prize.Count })]);

    public void GiveTo(Player player)
    {
        if (Item == Coin)
            player.Coins += Count;
        else if (Item == RevuItem)
            player.Library.Revu += Count;
        else
            player.Powerups[Item - Coin] = player.Powerups.GetValueOrDefault(Item - Coin) + Count;
    }
}
