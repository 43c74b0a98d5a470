namespace Quorvel.Pelliwick.Controller.Crossword;

using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

/// <summary>A square of the grid. Where no word passes it is blank.</summary>
public sealed class SlotCrosswordController : Component
{
    static readonly Sprite SpriteDefault = "crossword/cell-normal",
        SpriteHighlight = "crossword/cell-clue",
        SpriteSelected = "crossword/cell-selected",
        SpriteLetterRain = "crossword/cell-rain";
    static readonly SoundClip ClickSound = SoundManager.Effect("cell_select");

    public required Label Text { get; init; }

    public required Picture Image { get; init; }

    public required Clickable Button { get; init; }

    /// <summary>The line on which the next letter goes.</summary>
    public required Element Cursor { get; init; }

    /// <summary>Null for a blank square.</summary>
    public ISlotCrossword? Slot { get; private set; }

    /// <summary>Of what flies and sparkles over it.</summary>
    public Vector2 Scaled => new(Element.Width / SlotController.DEFAULT_WIDTH, Element.Height / SlotController.DEFAULT_HEIGHT);

    public Sprite? Sprite
    {
        get => Image.Sprite;
        set => Image.Sprite = value;
    }

    public void Setup(ISlotCrossword slot, Action<Vector2> onClick)
    {
        Slot = slot;
        Image.Colour = SkiaSharp.SKColors.White;
        Button.Clicked += () =>
        {
            SoundManager.Instance?.PlaySound(ClickSound);
            onClick(slot.Coordinates);
        };
        Normalizar();
    }

    public void Normalizar() => Show(SpriteDefault);

    public void Highlight() => Show(SpriteHighlight);

    public void Select()
    {
        Show(SpriteSelected);
        Cursor.Active = Slot!.Empty();
    }

    public void DestacarParaChuva() => Show(SpriteLetterRain);

    public void UpdateUI()
    {
        Text.Text = Slot!.LetraPreenchida.ToUpperCurrentLanguage();
        Text.Colour = Slot.Valid ? Colour.LetterRight : Colour.LetterOpen;
    }

    /// <summary>Shows a letter of which the board does not know yet.</summary>
    public void Preencher(string letraPreenchida) =>
        (Text.Text, Text.Colour, Cursor.Active) = (letraPreenchida.ToUpperCurrentLanguage(), Colour.LetterOpen, false);

    /// <summary>Its letter was typed once more.</summary>
    public void Hop() => Text.Element.PunchScale(0.25f, 0.3, 4);

    void Show(Sprite look)
    {
        (Sprite, Cursor.Active) = (look, false);
        UpdateUI();
    }
}
