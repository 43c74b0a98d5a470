namespace Quorvel.Pelliwick.Vfx;

/// <summary>Sends a solved crossword from today's list to the archive, and lets the next ones move up.</summary>
public sealed class TodayCrosswordContentVfx : Component
{
    Tween? tween;

    /// <summary>How far the next cards move up: the width of a card with the room beside it.</summary>
    public float GapToClose { get; init; } = 250;

    /// <summary>Holds the cards before the one that leaves.</summary>
    public required Element CrosswordsInContainer { get; init; }

    /// <summary>Holds the cards behind it, and slides.</summary>
    public required Element MoveCardsContainer { get; init; }

    /// <summary>Counts down to the next crosswords.</summary>
    public required Element NewCrosswordInTimerCard { get; init; }

    /// <summary>The home of the cards.</summary>
    public required Element Content { get; init; }

    /// <summary>Shown when no card is left.</summary>
    public required Label ArchiveHint { get; init; }

    /// <param name="fasesCard">Today's cards in their order; the one that leaves is taken out.</param>
    public void Play(List<Element> fasesCard, int indiceParaAnimar, Action? callback = null)
    {
        var card = fasesCard[indiceParaAnimar];
        tween = new Sequence { Target = this }
            .Call(() =>
            {
                Arrange(false);
                foreach (var before in fasesCard.Take(indiceParaAnimar))
                    before.SetParent(CrosswordsInContainer, keepPlace: true);
                foreach (var behind in fasesCard.Skip(indiceParaAnimar + 1).Append(NewCrosswordInTimerCard).Append(ArchiveHint))
                    behind.SetParent(MoveCardsContainer, keepPlace: true);
                fasesCard.RemoveAt(indiceParaAnimar);
                card.Get<CrosswordCardVfx>()!.AnimateComplete();
            })
            .Insert(1.8, card.ScaleTo(0.7f, 0.3))
            .Append(card.MoveXTo(MoveCardsContainer.Width + card.Width, 0.5))
            .Append(MoveCardsContainer.MoveXTo(-GapToClose, 0.8).With(Ease.OutQuad))
            .Call(() => SetToNormal(fasesCard))
            .Then(() =>
            {
                card.Destroy();
                MoveCardsContainer.AnchoredPosition = default;
                Arrange(true);
                callback?.Invoke();
            });
    }

    public void SetToNormal(List<Element> returnFasesCard)
    {
        foreach (var card in returnFasesCard.Append(NewCrosswordInTimerCard).Append(ArchiveHint))
            card.SetParent(Content, keepPlace: true);
        if (returnFasesCard.Count > 0)
            return;
        ArchiveHint.Alpha = 0;
        ArchiveHint.Element.Active = true;
        // The move itself must still come to its end.
        tween = ArchiveHint.FadeTo(1, 0.5).After(0.5);
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    /// <summary>Lets the cards stand where they are, or brings them in line.</summary>
    void Arrange(bool inLine)
    {
        if (Content.Get<LayoutGroup>() is { } layout)
            layout.Active = inLine;
    }
}
