/*
 * Shows one account's title, counts and date, and keeps the values behind the labels so that
 * another cell can copy them through the second Setup.
 */
namespace Quorvel.Pelliwick.Controller.Launch;

using System.Globalization;

/// <summary>One of the accounts between which the player chooses.</summary>
public sealed class AccountConflictCell : Component
{
    /// <summary>
    /// Fixes the form of the date, whatever the language of the player.
    /// </summary>
    static readonly CultureInfo AmericanEnglish = CultureInfo.GetCultureInfo("en-US");

    public required Label TitleText { get; init; }

    public required Label DateText { get; init; }

    public required Label PuzzlesAmountText { get; init; }

    public required Label TokensAmountText { get; init; }

    public string Title { get; private set; } = "";

    public int PuzzlesAmount { get; private set; }

    public int TokensAmount { get; private set; }

    public DateTime Date { get; private set; }

    public void Setup(string title, int puzzles, int tokens, DateTime date)
    {
        (Title, PuzzlesAmount, TokensAmount, Date) = (title, puzzles, tokens, date);
        TitleText.Text = title;
        PuzzlesAmountText.Text = $"{puzzles}";
        TokensAmountText.Text = $"{tokens}";
        DateText.Text = date.ToString(AmericanEnglish);
    }

    /// <summary>
    /// Copies the values, not the texts. A cell that was never set up passes on an empty title,
    /// zeros and the default date.
    /// </summary>
    public void Setup(AccountConflictCell other) => Setup(other.Title, other.PuzzlesAmount, other.TokensAmount, other.Date);
}
