/*
 * Shows packs side by side and serves as the adapter of its own list view. One Init takes a
 * collection, sets badge and title, then hands the packs to the other Init, which leaves both
 * alone. The list then asks for the count, has buttons created and binds them by index.
 */
namespace Quorvel.Pelliwick.Controller.PuzzlePack;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Util.UI;

/// <summary>A row of packs with its title.</summary>
public sealed class PackListController : Component, IListAdapter
{
    /// <summary>
    /// The empty defaults let the adapter answer before Init has run.
    /// </summary>
    IReadOnlyList<PackResumo> packs = [];
    IReadOnlyDictionary<Guid, PackProgresso> progress = new Dictionary<Guid, PackProgresso>();
    Action<PackResumo> onClick = static _ => { };

    public required LazyCacheImage PackListBadge { get; init; }

    public required Label PackListTitleText { get; init; }

    public required ListView List { get; init; }

    public required Func<PackButtonController> PackButtonTemplate { get; init; }

    int IListAdapter.Count => packs.Count;

    public void Init(PackCollection collection, IReadOnlyDictionary<Guid, PackProgresso> packProgress, Action<PackResumo> onClick)
    {
        var address = PackPictures.AddressOf(collection.BadgeUrl);
        PackListBadge.Prepare(
            collection.BadgeUrl ?? "",
            address,
            _ =>
                CrashReports.NonFatal(
                    $"Badge URL for pack collection '{collection.Nome}' missing image",
                    "Unable to load badge url " + address
                ),
            null,
            doAnimate: true,
            enableImageOnLoad: true,
            disableImageOnFail: true
        );
        PackListTitleText.Text = collection.Nome ?? "";
        Init(collection.PackResumos, packProgress, onClick);
    }

    public void Init(
        IReadOnlyList<PackResumo> packs,
        IReadOnlyDictionary<Guid, PackProgresso> packProgress,
        Action<PackResumo> onClick
    )
    {
        (this.packs, progress, this.onClick) = (packs, packProgress, onClick);
        // Set last, so that the list meets the new packs, progress and callback when it reads from
        // the adapter.
        List.Adapter = this;
    }

    Element IListAdapter.Create() => PackButtonTemplate();

    /// <summary>
    /// A pack without an entry in progress yields null, which the button takes as nothing solved.
    /// </summary>
    void IListAdapter.Bind(Element row, int index) =>
        row.Get<PackButtonController>()!.Init(packs[index], progress.GetValueOrDefault(packs[index].Id), onClick);
}
