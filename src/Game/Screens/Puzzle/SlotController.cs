/*
 * Shows one Slot of the puzzle and passes taps, hovers and drops on to the PuzzleController. Setup
 * must come first, as it links the cell with its Slot; after that UpdateUI redraws letter, colour,
 * sprite and cursor from the Slot's state. AnimandoIncorreto and AwaitsLetter each hold back a
 * part of that redraw. Hop, Recoil and the shake for a wrong answer go through Move, which keeps
 * one motion on Face at a time, while the letter's pop runs on a tween of its own.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Vfx;

/// <summary>A letter cell of the classic board.</summary>
public sealed class SlotController : Component, ISlotController, IPowerupRevealLetterDropListener, IPointerEnter, IPointerExit
{
    public const float DEFAULT_WIDTH = 68,
        DEFAULT_HEIGHT = 76;

    const double PopTime = 0.2,
        HopTime = 0.45,
        ShakeTime = 0.32;

    /// <summary>
    /// Kept apart because they act on different elements: a letter can pop while its face hops.
    /// Each is stored so that it can be stopped before the next begins.
    /// </summary>
    Tween? letterMotion,
        faceMotion;

    public required Picture Image { get; init; }

    public required Label Letter { get; init; }

    public required Element Cursor { get; init; }

    /// <summary>All that is seen; it moves while the cell keeps its place.</summary>
    public required Element Face { get; init; }

    public required SlotParticlePropagadoController ParticlePropagado { get; init; }

    /// <summary>
    /// May be null. Drops and pointer events then do nothing.
    /// </summary>
    public PuzzleController? PuzzleController { get; private set; }

    public CifraController CifraController { get; private set; } = null!;

    public Slot Slot { get; private set; } = null!;

    /// <summary>Marked as wrong: it shows new letters, but no other state.</summary>
    public bool AnimandoIncorreto { get; private set; }

    /// <summary>Its letter is still on the way and does not show before it lands.</summary>
    public bool AwaitsLetter { get; set; }

    /// <summary>
    /// For a cell 51 wide this is 51 / 68 = 0.75. Flights take it over so that they match the size
    /// of their target.
    /// </summary>
    public float ScaledX => Element.Width / DEFAULT_WIDTH;

    public float ScaledY => Element.Height / DEFAULT_HEIGHT;

    public void Setup(PuzzleController? puzzleController, CifraController cifraController, Cifra cifra, Slot slot)
    {
        (PuzzleController, CifraController, Slot) = (puzzleController, cifraController, slot);
        // Comes last, so that the cell already knows its controller, row and slot when the slot
        // receives it.
        slot.Init(this, cifra);
    }

    public void UpdateUI()
    {
        // While a letter is on its way, text and colour stay as they are, but sprite and cursor
        // below still follow the slot.
        if (!AwaitsLetter)
            ShowLetter();
        // Leaves the sprite and the hidden cursor of the wrong mark in place until
        // StopAnimarErrado.
        if (AnimandoIncorreto)
            return;
        if (!AwaitsLetter)
            Letter.Colour = Slot.Validado ? Colour.LetterRight : Colour.LetterOpen;
        Image.Sprite = Sprite();
        Cursor.Active = Slot.Selecionado;
    }

    /// <summary>Lights up like the rest of its row.</summary>
    public void EsconderSelecao()
    {
        // Only the picture changes, not Slot.Selecionado, so the next UpdateUI can bring the
        // cursor back.
        if (!Cursor.Active)
            return;
        Image.Sprite = "puzzle/cell-lit";
        Cursor.Active = false;
    }

    /// <summary>
    /// Empties the label but not the slot; the next UpdateUI writes the slot's letter again unless
    /// AwaitsLetter is set.
    /// </summary>
    public void Clear() => Letter.Text = "";

    public void StartAnimarErrado()
    {
        AnimandoIncorreto = true;
        Image.Sprite = "puzzle/cell-wrong";
        Cursor.Active = false;
        Move(Face.PunchPosition(new(7, 0), ShakeTime, 12));
    }

    public void StopAnimarErrado()
    {
        // Has to be reset before UpdateUI, which would otherwise return early and keep the wrong
        // sprite.
        AnimandoIncorreto = false;
        UpdateUI();
    }

    public void StartAnimarGlow()
    {
        // No flag protects this sprite: any UpdateUI ends the glow.
        Image.Sprite = "puzzle/cell-glow";
        Cursor.Active = false;
    }

    public void StopAnimarGlow() => UpdateUI();

    public void RevelarComFade()
    {
        ShowLetter();
        Letter.Colour = Colour.LetterRight;
        Letter.Alpha = 0;
        Letter.FadeTo(1, 0.5);
    }

    public void PlayRainParticles()
    {
        // Cell builds the sparkles hidden, and they switch themselves off after a run, so they are
        // woken before each play.
        ParticlePropagado.Element.Active = true;
        ParticlePropagado.PlayParticles(destroyAfter: false);
    }

    public void StopRainParticles(bool imediate)
    {
        if (imediate)
            ParticlePropagado.Element.Active = false;
        ParticlePropagado.StopParticles();
    }

    /// <summary>Leaps for joy and lands softly.</summary>
    public void Hop()
    {
        const float Height = 15,
            Squash = 0.14f;
        Move(
            Face.Progress(HopTime, t =>
                {
                    // Up in the first half; then it gives way and comes to rest.
                    var (air, ground) = (t < 0.55f ? t / 0.55f : 1, t < 0.55f ? 0 : (t - 0.55f) / 0.45f);
                    // A quarter into the landing this is 0.14 * 1 * 0.75 = 0.105: the face is
                    // 1.105 wide and 0.895 high. It reaches 0 at the end, so the face stops at its
                    // normal size.
                    var give = Squash * MathF.Sin(ground * 2 * MathF.PI) * (1 - ground);
                    // A parabola with its top of 15 at air = 0.5, and 0 at take-off and landing.
                    Face.AnchoredPosition = new(0, 4 * Height * air * (1 - air));
                    Face.Scale = new(1 + give, 1 - give);
                })
                .With(Ease.Linear)
        );
    }

    /// <summary>Gives way to a letter that lands on it or leaves it.</summary>
    public void Recoil() => Move(Face.PunchScale(-0.16f, HopTime, 7));

    /// <summary>Gives way to the finger as long as that rests on it.</summary>
    public void Press(bool pressed)
    {
        if (pressed)
        {
            // Ends a running motion and puts the face at rest. A motion found active on release
            // has thus begun during the press, and it is left to finish.
            Move(null);
            Face.Scale = new(0.93f);
        }
        else if (!VfxUtils.TweenIsActive(faceMotion))
            faceMotion = Face.ScaleTo(1, PopTime).With(Ease.OutBackBy(4));
    }

    // The sprites of power-ups that hover over the cell last until it is drawn anew.
    public void OnRevealLetterHover() => Slot.RevealLetterHover(true);

    public void OnRainHover() => Slot.RainHover(true);

    public void OnAnagramHover() => Slot.AnagramHover(true);

    public void OnRevealWordHover() => Slot.RevealWordHover(true);

    public void OnPowerUpExit() => UpdateUI();

    public void OnPowerupDrop(PowerupDureController powerupDureController) =>
        PuzzleController?.OnPowerupRevealLetterDrop(powerupDureController, this);

    void IPointerEnter.PointerEnter(PointerEvent pointer)
    {
        // Only a dragged reveal-letter power-up counts; other power-ups, none at all or a missing
        // controller end here.
        if (PuzzleController?.PowerupOf(pointer) is not PowerupDureController powerup)
            return;
        OnRevealLetterHover();
        // A validated cell shows the hover too, but is reported with false.
        powerup.UpdateTileSelection(this, !Slot.Validado);
    }

    void IPointerExit.PointerExit(PointerEvent pointer)
    {
        if (PuzzleController?.PowerupOf(pointer) is not PowerupDureController powerup)
            return;
        powerup.UpdateTileSelection(this, false);
        OnPowerUpExit();
    }

    void ShowLetter()
    {
        var letter = Slot.LetraPreenchida;
        // Redraws are frequent; without this check each would start the pop again.
        if (Letter.Text == letter)
            return;
        Letter.Text = letter;
        // The new text is set, but an emptied, validated or unseen cell does not pop.
        if (letter.Length == 0 || Slot.Validado || !ActiveInTree)
            return;
        VfxUtils.KillTween(letterMotion);
        Letter.Element.Scale = new(1.4f);
        letterMotion = Letter.Element.ScaleTo(1, PopTime).With(Ease.OutBack);
    }

    /// <summary>
    /// The first match wins: hovering power-ups come before the selection, and that before the lit
    /// row. A selected cell under the rain thus shows the rain sprite. The last two arms are
    /// reached only by cells of the main answer.
    /// </summary>
    Sprite Sprite() =>
        Slot switch
        {
            { Rain: true } => "puzzle/cell-hover-rain",
            { AnagramHovering: true } => "puzzle/cell-hover-anagram",
            { RevealWord: true } => "puzzle/cell-hover-word",
            { RevealLetter: true } => "puzzle/cell-hover-letter",
            { Selecionado: true } => "puzzle/cell-selected",
            { Destacado: true } => "puzzle/cell-lit",
            { RespostaPrincipal: false } => Slot.Anagramed ? "puzzle/cell-anagram" : "puzzle/cell-normal",
            _ when Slot.Cifra.Puzzle is { RespostaPrincipalSelecionada: true } => "puzzle/cell-lit",
            _ => Slot.Anagramed ? "puzzle/cell-anagram-main" : "puzzle/cell-main",
        };

    /// <summary>One motion at a time; the next one begins from rest.</summary>
    void Move(Tween? motion)
    {
        // The old tween must stop before the reset, or it would go on writing its own pose over
        // it.
        VfxUtils.KillTween(faceMotion);
        (Face.AnchoredPosition, Face.Scale) = (Vector2.Zero, Vector2.One);
        faceMotion = motion;
    }
}
