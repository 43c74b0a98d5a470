namespace Quorvel.Pelliwick.Vfx.Multiplayer;

/// <summary>
/// The band in the colours of both players: broad while they wait and in the results, a bar above the board during play.
/// </summary>
public sealed class MultiplayerHeaderBackgroundVfx : Component
{
    Tween? tween;

    // Where the band lies.
    public required Element HeaderHolder { get; init; }

    public required Element CenterHolder { get; init; }

    public required Element HideHolder { get; init; }

    public required Element ResultsHolder { get; init; }

    /// <summary>What moves.</summary>
    public required Element TransformerRect { get; init; }

    public required Element FirstPlayer { get; init; }

    public required Element SecondPlayer { get; init; }

    public required Graphic SecondPlayerImage { get; init; }

    public required Group CanvasGroup { get; init; }

    /// <summary>The lines above and below: white around the broad band, dark below the bar.</summary>
    public required Graphic Frame { get; init; }

    /// <summary>Lies over the half of the player who does not begin.</summary>
    public required MultiplayerHeaderMaskVfx HeaderMask { get; init; }

    public void EnterAnimation() => Enter(CenterHolder);

    public void EnterResultsAnimation() => Enter(ResultsHolder);

    /// <summary>Becomes the bar above the board.</summary>
    public void TransformAnimation(Action callback)
    {
        VfxUtils.KillTween(tween);
        tween = new Sequence()
            .Append(TransformerRect.SizeTo(HeaderHolder.Size, 1).With(Ease.OutSine))
            .Join(TransformerRect.WorldMoveTo(HeaderHolder.WorldPosition, 1).With(Ease.InOutBack))
            .Join(Frame.ColourTo(Colour.Night900, 1))
            .Then(() =>
            {
                Lie(HeaderHolder);
                callback();
            });
    }

    public void HideAnimation()
    {
        VfxUtils.KillTween(tween);
        tween = TransformerRect.WorldMoveTo(HideHolder.WorldPosition, 0.5);
    }

    public void OpponentHeaderFade(float alpha) => SecondPlayerImage.FadeTo(alpha, 0.3);

    protected override void Created()
    {
        Updates = false;
        CanvasGroup.Alpha = 0;
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    /// <summary>The halves come from both sides and bounce off each other.</summary>
    void Enter(Element place)
    {
        VfxUtils.KillTween(tween);
        Lie(place);
        Frame.Colour = Colour.Paper0;
        var width = TransformerRect.Width;
        (FirstPlayer.X, SecondPlayer.X, CanvasGroup.Alpha) = (-0.6f * width, 0.6f * width, 1);
        tween = new Sequence()
            .Append(FirstPlayer.MoveXTo(0, 0.4).With(Ease.InOutCirc))
            .Join(SecondPlayer.MoveXTo(0, 0.4).With(Ease.InOutCirc))
            .Append(FirstPlayer.MoveXTo(-0.05f * width, 0.3).With(Ease.OutQuart))
            .Join(SecondPlayer.MoveXTo(0.05f * width, 0.3).With(Ease.OutQuart))
            .Append(FirstPlayer.MoveXTo(0, 0.15))
            .Join(SecondPlayer.MoveXTo(0, 0.15));
    }

    void Lie(Element place)
    {
        TransformerRect.SizeDelta = place.Size;
        TransformerRect.WorldPosition = place.WorldPosition;
    }
}
