namespace Quorvel.Pelliwick.Server.Players;

using Quorvel.Pelliwick.Server.Content;

/// <summary>A face to choose: free for all, for coins, or once the player has come to a place of the adventure.</summary>
sealed record Avatar(string Name, bool ForCoins = false, int World = 0, int Group = 0)
{
    public const int Price = 50;

    public static IReadOnlyList<Avatar> All { get; } =
    [
        new("fox"),
        new("cat"),
        new("bear"),
        new("rabbit"),
        new("frog", World: 1, Group: 4),
        new("owl", World: 1, Group: 14),
        new("penguin", World: 2, Group: 4),
        new("robot", World: 3, Group: 9),
        new("koala", ForCoins: true),
        new("panda", ForCoins: true),
        new("tiger", ForCoins: true),
        new("unicorn", ForCoins: true),
    ];

    public Guid Id { get; } = ContentId.Of("avatar", Name);

    public bool IsOpenTo(Player player) =>
        ForCoins
            ? player.BoughtAvatars.Contains(Id)
            : (player.Furthest.World, player.Furthest.Group).CompareTo((World, Group)) >= 0;
}
