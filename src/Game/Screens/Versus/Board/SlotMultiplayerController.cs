/*
 * Shows one slot of a clue as a picture with a letter and a cursor. Setup binds the slot and its
 * click and then calls Normalizar, which draws the resting look and ends in UpdateUI. UpdateUI
 * alone takes only the letter and its colour from the slot and leaves sprite and cursor as they
 * are, so a selected cell stays selected while its letter changes.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using SkiaSharp;

/// <summary>A letter cell of the board that two players share.</summary>
public sealed class SlotMultiplayerController : Component
{
    static readonly Sprite SpriteDefault = "puzzle/cell-normal";

    public SoundClip ClickSound { get; init; } = SoundManager.Effect("cell_select");

    public required Label Text { get; init; }

    public required Clickable Button { get; init; }

    public required Picture Image { get; init; }

    /// <summary>The line on which the next letter goes.</summary>
    public required Element Cursor { get; init; }

    /// <summary>The colour of whoever has answered the clue.</summary>
    public SKColor SpriteTintDefault { get; set; } = SKColors.White;

    public SKColor ValidadoTextColor { get; set; } = Colour.LetterRight;

    public SKColor NormalTextColor { get; set; } = Colour.LetterOpen;

    public ISlotMultiplayer Slot { get; private set; } = null!;

    /// <summary>
    /// 1 at the default width. Overlays and flying letters take this and ScaledY to match the size
    /// of the cell.
    /// </summary>
    public float ScaledX => Element.Width / SlotController.DEFAULT_WIDTH;

    public float ScaledY => Element.Height / SlotController.DEFAULT_HEIGHT;

    public Sprite? Sprite
    {
        get => Image.Sprite;
        set => Image.Sprite = value;
    }

    public void Setup(ISlotMultiplayer slot, Action<int> onClickSlot)
    {
        Slot = slot;
        // The handler is added and not replaced, so Setup is meant to run once for each cell.
        Button.Clicked += () =>
        {
            SoundManager.Instance?.PlaySound(ClickSound);
            onClickSlot(slot.Indice);
        };
        Normalizar();
    }

    /// <summary>Its letter was typed once more.</summary>
    public void Hop() => Text.Element.PunchScale(0.25f, 0.3, 4);

    public void UpdateUI()
    {
        Text.Text = Slot.LetraPreenchida;
        Text.Colour = Slot.Validado ? ValidadoTextColor : NormalTextColor;
    }

    /// <summary>
    /// Clears a lit, selected or wrong sprite. A changed SpriteTintDefault shows from the next call
    /// of this method, whereas new text colours already show with UpdateUI.
    /// </summary>
    public void Normalizar()
    {
        (Sprite, Image.Colour, Cursor.Active) = (SpriteDefault, SpriteTintDefault, false);
        UpdateUI();
    }
}
