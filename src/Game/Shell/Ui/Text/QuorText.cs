namespace Quorvel.Pelliwick.Controller.UI;

/// <summary>A label that tells one other when it was laid out anew, so that what lies around it can follow.</summary>
public sealed class QuorText : Label
{
    /// <summary>Runs at the end of the frame in which the text was laid out anew, while the label is switched on.</summary>
    public Action? Callback
    {
        get;
        set
        {
            Rebuilt -= field;
            Rebuilt += field = value;
        }
    }
}
