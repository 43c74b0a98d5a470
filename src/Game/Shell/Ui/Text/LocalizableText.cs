/*
 * Translates a key and writes the result into the label beside it. Created does this once, and a
 * new StringCode does it again, unless IsSetByCode leaves the moment to the caller of
 * RefreshString.
 */
namespace Quorvel.Pelliwick.Util;

/// <summary>Writes the text of a key into the label of its element.</summary>
public sealed class LocalizableText : Component
{
    public string StringCode
    {
        get;
        set
        {
            field = value;
            // Before the component sits on an element there is no label to find; the key is only
            // stored, and Created writes it later.
            if (Element is not null && !IsSetByCode)
                RefreshString();
        }
    } = "";

    /// <summary>Leaves the label to the screen, until it asks for <see cref="RefreshString"/>.</summary>
    public bool IsSetByCode { get; set; }

    public void RefreshString()
    {
        if (Get<Label>() is { } label)
            label.Text = Localizable.GetTranslation(StringCode);
    }

    protected override void Created()
    {
        // Checked even when the text is set by code, since RefreshString would pass over a missing
        // label in silence.
        if (Get<Label>() is null)
            throw new LocalizableTextMissingTextComponetException(
                $"There is no label beside the LocalizableText of {Element.Name}."
            );
        if (!IsSetByCode)
            RefreshString();
    }

    public sealed class LocalizableTextMissingTextComponetException : Exception
    {
        public LocalizableTextMissingTextComponetException() { }

        public LocalizableTextMissingTextComponetException(string message)
            : base(message) { }

        public LocalizableTextMissingTextComponetException(string message, Exception inner)
            : base(message, inner) { }
    }
}
