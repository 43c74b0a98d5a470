namespace Quorvel.Pelliwick.Util.UI;

/// <summary>Breaks the clue in the label of its element into lines of even width. Korean keeps its natural lines.</summary>
public sealed class Brelvanas : Component
{
    protected override void Created() => Get<Label>()!.Balanced = PlayerLocale.Code != "ko";
}
