namespace Quorvel.Pelliwick.Controller.Map;

using System;
using System.Collections.Generic;
using Quorvel.Pelliwick.Domain;

// What comes up over the map.
public sealed partial class MapSceneController
{
    void IMapScene.ShowModalFases(int mundoNumero, GrupoDeFases grupo, bool hasChest, IReadOnlyCollection<int> completePuzzlesInGroup, bool shouldAnimate, int lastPlayedPuzzleIndex, float puzzleCompletionWhenOpened) =>
        ModalFases.Show(grupo, completePuzzlesInGroup, shouldAnimate, lastPlayedPuzzleIndex, puzzleCompletionWhenOpened);

    void IMapScene.AnimateFaseComplete(int completeFaseIndex, bool groupComplete, Action<bool> animationCompleteCallback) => ModalFases.AnimateFaseComplete(completeFaseIndex, groupComplete, animationCompleteCallback);

    void IMapScene.KillProgressTweens() => ModalFases.KillProgressTweens();
}
