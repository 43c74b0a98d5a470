/*
 * Writes the player's test groups, DNA record and advertising identifier into one label. The first
 * two are read at once; the identifier comes through a callback, which appends it and only then
 * calls SetReady, so the scene is not ready before the device has answered.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using System.Globalization;
using System.Text;

public sealed class PlayerInfoDebugSceneData() : GameManager.SceneData("PlayerInfoDebug");

/// <summary>Tells to which groups of players this one belongs.</summary>
public sealed class PlayerInfoDebugSceneController : SceneController<PlayerInfoDebugSceneData>
{
    const string Line = "--------------------";

    public required Element Controls { get; init; }

    public Label PlayerInfo { get; } = new Label { Size = 20, Align = new(0, 0) }.On("PlayerInfo", Place.Centre(560, 0));

    public override void Init(PlayerInfoDebugSceneData data)
    {
        PlayerInfo.Element.Add(new FitContent { FitWidth = false });
        Controls.Add(PlayerInfo);
        PlayerInfo.Text = $"Grupos AB\n{Describe(GrupoABService.Get())}{Line}Dna\n{Describe(DnaService.Get())}{Line}";
        DeviceInfo.GetIdfa(idfa =>
        {
            PlayerInfo.Text += $"IDFA\n{idfa}\n{Line}";
            SetReady();
        });
    }

    /// <summary>
    /// A null record gives an empty string, so its heading stands alone.
    /// </summary>
    static string Describe(object? record)
    {
        var text = new StringBuilder();
        // Indexers are left out because GetValue without index arguments would throw on them.
        foreach (
            var property in record?.GetType().GetProperties().Where(static property => property.GetIndexParameters().Length == 0)
                ?? []
        )
            text.Append(CultureInfo.InvariantCulture, $"{property.Name}: {property.GetValue(record)}\n");
        return text.ToString();
    }
}
