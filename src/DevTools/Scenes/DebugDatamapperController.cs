/*
 * Makes one button for each collection the store names, plus Refresh, and writes the chosen
 * collection into the log. Refresh throws the buttons away and builds them anew, so collections
 * added in the meantime appear. Records must pass through Secrets.Mask on their way to the log.
 */
namespace Quorvel.Pelliwick.Controller.Test;

using Quorvel.Logging;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.UI.Debug;

public sealed class DebugDatamapperSceneData() : GameManager.SceneData("DebugDatamapper");

/// <summary>Writes what the database holds into the log. What would let somebody else play as this player is left out.</summary>
public sealed class DebugDatamapperController : SceneController<DebugDatamapperSceneData>
{
    const string Separator = "---------------------------------------------";

    readonly BtnDebugContainerController buttons = WidgetTemplates.Buttons("Collections", Place.Centre(286, 0));

    public required Element Controls { get; init; }

    static DocumentStore Store => Database.Instance.Store;

    public override void Init(DebugDatamapperSceneData data)
    {
        Controls.Add(buttons);
        Refresh();
        SetReady();
    }

    void Refresh()
    {
        buttons.RemoveAll();
        buttons.CreateButton("Refresh", Refresh);
        this.I($"info: {Store.Size} bytes");
        foreach (var name in Store.Names)
            buttons.CreateButton(name, () => Dump(name));
    }

    void Dump(string name)
    {
        // Read at each press, so the dump shows the present records, not those at the last
        // Refresh.
        var records = Store.ReadAll(name);
        this.I($"col: {name}, count: {records.Count}");
        // An empty collection gets only its count and the separator.
        if (records.Count > 0)
            this.I($"[{string.Join(",\n", records.Select(Secrets.Mask))}\n]\n");
        this.I(Separator);
    }
}
