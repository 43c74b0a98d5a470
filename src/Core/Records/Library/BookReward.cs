namespace Quorvel.Pelliwick.Service.Model;

using Quorvel.Pelliwick.Service.Model.BookLibrary;
using Quorvel.Service.Model.Interface;

/// <summary>Books that a redeemed code brings, and the library with them.</summary>
public sealed class BookReward : IModel
{
    public List<RewardedBook>? RewardedBooks { get; set; }
    public PlayerBookLibrary? PlayerBookLibrary { get; set; }
}

public sealed class RewardedBook : IModel
{
    public Book? Book { get; set; }
    public BookTheme? Theme { get; set; }
}
