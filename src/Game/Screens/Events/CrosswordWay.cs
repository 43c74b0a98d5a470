namespace Quorvel.Pelliwick.Controller.Events.Crossword;

using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>From a card to its crossword. Before the first one it is told what this is.</summary>
static class CrosswordWay
{
    /// <param name="onLeave">Runs when the player really goes.</param>
    public static void Open(IPuzzleCrosswordService crosswords, int year, int month, int day, int fase, Action onLeave)
    {
        if (!crosswords.ShouldShowTodaysCrosswordExplanation())
        {
            Load();
            return;
        }
        AlertModalManager.Instance.ShowModalTodaysCrosswordExplanation(Load);

        void Load()
        {
            onLeave();
            GameManager.Instance.LoadScene(new PuzzleCrosswordSceneData(year, month, day, fase));
        }
    }
}
