/*
 * Collects a world, a group, a place and, where available, the hard mode from choice boxes, then
 * loads the world and opens the puzzle at that position. The choices only set properties;
 * GoToPuzzle reads them when its button is pressed. An overlay stands from that press until
 * CarregarMundo calls back, and Open then checks the position against the world that came.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Logging;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain;
using Quorvel.UI.Debug;

public sealed class DebugGoToPuzzleSceneData() : GameManager.SceneData("DebugGoToPuzzle");

/// <summary>Opens any puzzle of any world.</summary>
public sealed class DebugGoToPuzzleSceneController : SceneController<DebugGoToPuzzleSceneData>
{
    const int Groups = 20,
        Places = 5;

    public required Element Controls { get; init; }

    public int Mundo { get; private set; } = 1;

    /// <summary>From 0 on, as is <see cref="Fase"/>.</summary>
    public int Grupo { get; private set; }

    public int Fase { get; private set; }

    public bool ModoDificil { get; private set; }

    public override void Init(DebugGoToPuzzleSceneData data)
    {
        // A choice reports an index from 0. Worlds count from 1, so picking "3" here gives Mundo
        // 3, while picking "3" under Grupo gives 2.
        Choose("Mundo", Numbers(LanguageService.GetNumberOfWorlds()), choice => Mundo = choice + 1);
        Choose("Grupo", Numbers(Groups), choice => Grupo = choice);
        Choose("Fase", Numbers(Places), choice => Fase = choice);
        // Without hard mode no box is made, and ModoDificil stays false.
        if (LanguageService.HardModeAvailable())
            Choose("Dificuldade", ["Normal", "Difícil"], choice => ModoDificil = choice == 1);
        Controls.Make(WidgetTemplates.Button).Setup("Avançar", GoToPuzzle);
        Controls.Make(WidgetTemplates.Button).Setup("Voltar", OnBack);
        SetReady();
    }

    static IEnumerable<string> Numbers(int last) => Enumerable.Range(1, last).Select(static number => $"{number}");

    void Choose(string title, IEnumerable<string> options, Action<int> callback)
    {
        var choice = Controls.Make(static () => WidgetTemplates.Choice(Place.Centre(286, 0)));
        choice.Element.Name = title;
        choice.Setup(title, options, callback);
    }

    void GoToPuzzle()
    {
        OverlayController.Instance.Show(nameof(DebugGoToPuzzleSceneController));
        this.I($"[Puzzle Go To] Going to: Mundo-{Mundo} Grupo-{Grupo} Fase-{Fase} Modo {(ModoDificil ? "Difícil" : "Normal")}");
        PuzzleService.CarregarMundo(
            Mundo,
            (world, _) =>
            {
                // Hidden before the answer is looked at, so that both outcomes clear the overlay;
                // the name must be the one given to Show.
                OverlayController.Instance.Hide(nameof(DebugGoToPuzzleSceneController));
                if (world is null)
                    AlertModalManager.Instance.ShowNoInternetModal(static () => { });
                else
                    Open(world);
            },
            null
        );
    }

    /// <summary>Worlds can have fewer groups than can be chosen.</summary>
    void Open(Mundo world)
    {
        // An index past the end yields null at either step, and nothing opens: in a world of 12
        // groups, Grupo 15 has no place.
        if (world.GruposDeFases.ElementAtOrDefault(Grupo)?.Fases.ElementAtOrDefault(Fase) is { } place)
            GameManager.Instance.LoadScene(new PuzzleSceneData(PuzzleService.GetPuzzle(place.Puzzle)!, world, Grupo, Fase, 0));
    }
}
