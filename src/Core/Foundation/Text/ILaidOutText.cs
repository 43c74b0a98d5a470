namespace Quorvel.Pelliwick.Util.UI;

/// <summary>A text as its label lays it out. What is read here belongs to the text as it then stands.</summary>
public interface ILaidOutText
{
    string Text { get; set; }

    int LineCount { get; }

    /// <summary>The places in the text of a line's first and last character.</summary>
    (int First, int Last) Line(int line);

    /// <summary>Where a character starts, where the next one would, and its baseline; a lower line has a smaller one.</summary>
    (float Origin, float End, float Baseline) Character(int index);
}
