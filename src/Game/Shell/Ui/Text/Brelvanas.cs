namespace Quorvel.Pelliwick.Util.UI;

using System.Collections.Generic;
using Quorvel.Engine;

/// <summary>Breaks the text of the label on its element into lines of even width.</summary>
public sealed class Brelvanas : Component, ILaidOutText
{
    Routine? waiting;

    /// <summary>Leaves it to the screen when to begin.</summary>
    public bool IsControlledExternally { get; init; }

    /// <summary>The text as it was when the component started.</summary>
    public string OriginalText { get; private set; } = "";

    /// <summary>What came out before, by the key of the text.</summary>
    public Dictionary<string, string> TextCache { get; } = [];

    public Label CurrentLabel => Get<Label>()!;

    string ILaidOutText.Text { get => CurrentLabel.Text; set => CurrentLabel.Text = value; }

    int ILaidOutText.LineCount => CurrentLabel.Lines.Count;

    /// <summary>To be called right after the label was given another text.</summary>
    /// <param name="key">Names the text: it is balanced once, then remembered.</param>
    public void ApplyBrelvanasWithTextSetByCode(string key)
    {
        waiting?.Stop();
        if (!Exists) return;
        if (TextCache.TryGetValue(key, out var known)) CurrentLabel.Text = known;
        else waiting = Run(ApplyOnceLaidOut(key));
    }

    public void ApplyBrelvanas(string key)
    {
        LineBalancer.Balance(this, PlayerLocale.Code);
        if (!string.IsNullOrWhiteSpace(key)) TextCache[key] = CurrentLabel.Text;
    }

    protected override void Started()
    {
        if (PlayerLocale.Code == "ko") Remove();
        else if (!IsControlledExternally)
        {
            OriginalText = CurrentLabel.Text;
            if (Get<LocalizableText>() is null) ApplyBrelvanasWithTextSetByCode("");
            else ApplyBrelvanas("");
        }
    }

    IEnumerator<Wait> ApplyOnceLaidOut(string key)
    {
        yield return Wait.FrameEnd;
        ApplyBrelvanas(key);
    }

    // A line break belongs to the line that it ends.
    (int First, int Last) ILaidOutText.Line(int line)
    {
        var (first, last, _) = CurrentLabel.Lines[line];
        var text = CurrentLabel.Text;
        return (first, last + 1 < text.Length && text[last + 1] == '\n' ? last + 1 : last);
    }

    (float Origin, float End, float Baseline) ILaidOutText.Character(int index)
    {
        var place = CurrentLabel.PlaceOf(index);
        return (place.Left, place.Right, place.Baseline);
    }
}
