/*
 * Lists a button for each world from 1 to the number LanguageService gives, and each loads the map
 * scene of its world.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.UI.Debug;

public sealed class DebugMapSelectionSceneData() : GameManager.SceneData("DebugMapSelection");

/// <summary>Opens the map of any world.</summary>
public sealed class DebugMapSelectionSceneController : SceneController<DebugMapSelectionSceneData>
{
    public required Element Controls { get; init; }

    public override void Init(DebugMapSelectionSceneData data)
    {
        SoundManager.Instance?.SwitchMusic(Musics.NONE, savePrevious: true);
        SetReady();
        var buttons = WidgetTemplates.Buttons("Worlds", Place.Centre(286, 0));
        Controls.Add(buttons);
        buttons.CreateButton("Back", OnBack);
        for (var number = 1; number <= LanguageService.GetNumberOfWorlds(); number++)
        {
            // A for loop has one variable for all rounds; without this copy, each button would
            // open the number after the last world.
            var world = number;
            // A world without a local summary shows only its number and the dash.
            buttons.CreateButton($"{world} - {PuzzleService.GetMundoResumoLocal(world)?.Nome}", () =>
                GameManager.Instance.LoadScene(new MapSceneData(world))
            );
        }
    }
}
