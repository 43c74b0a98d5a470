/*
 * Lists new packs under a title, each as a row with an icon and a name. Build makes the title and
 * an empty column; Setup adds a row for each pack and then tells the packs service and analytics
 * that the dialog appeared. Whenever the component is enabled, the whole content fades in through
 * the group on its root element.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content;

using Quorvel.Pelliwick.Controller.PuzzlePack;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Util.UI;

/// <summary>The packs that have come this week, a row each.</summary>
public sealed class ModalNewPacksContentController : Component
{
    const float RowHeight = 132;

    public required Element PacksContainer { get; init; }

    public required Group CanvasGroup { get; init; }

    public static Element Build()
    {
        var (group, rows) = (
            new Group(),
            new Element("Packs", Place.Inset(0, 96, 0, 0))
            {
                new ColumnLayout
                {
                    Stretch = true,
                    Spacing = 18,
                    Align = new(0, 0.5f),
                },
            }
        );
        var title = Kit.Text(Localizable.GetTranslation("modal_weekly_update_title"), 34, Colour.Night600, heavy: true)
            .Do(static text => text.AutoSize = true)
            .On("Title", Place.Top(0, 84, 10));
        return new("NewPacks", Place.Fill)
        {
            group,
            title,
            rows,
            new ModalNewPacksContentController { PacksContainer = rows, CanvasGroup = group },
        };
    }

    public void Setup(ModalNovosPacks modal)
    {
        // Rows are added to those already there, so Setup is meant to be called once for each
        // dialog built.
        foreach (var pack in modal.Packs)
            PacksContainer.Add(Row(pack));
        PacksService.ShowModalNovosPacks();
        AnalyticsService.FullSubsModalWeeksUpdateAppeared();
    }

    protected override void Enabled()
    {
        // Starts from 0 each time, so a dialog that is switched on again fades in anew.
        CanvasGroup.Alpha = 0;
        CanvasGroup.FadeTo(1, 0.5);
    }

    static Element Row(ModalNovosPacksPack pack)
    {
        var picture = new Picture { KeepAspect = true, Sprite = "packs/loading" }.On(
            "Icon",
            Place.Corner(0, 0.5f, 110, 110, 16, 3)
        );
        // Has to sit on the picture's element before Prepare, as that is the picture it fills.
        var icon = new LazyCacheImage();
        picture.Element.Add(icon);
        // A pack without an icon gives an empty key. The loading sprite set above stays in view
        // until the image is there, and also when loading fails, since disableImageOnFail is
        // false.
        icon.Prepare(
            pack.Icone ?? "",
            PackPictures.AddressOf(pack.Icone),
            null,
            null,
            doAnimate: true,
            enableImageOnLoad: true,
            disableImageOnFail: false
        );
        // The width is 0 because the column stretches its rows; only the height counts.
        return new(pack.Nome ?? "", Place.Centre(0, RowHeight))
        {
            Kit.Card(Colour.Paper1),
            picture,
            Kit.Text(pack.Nome ?? "", 34, Colour.Night600, heavy: true, align: 0)
                .Do(static text => text.AutoSize = true)
                .On("Name", Place.Inset(146, 8, 20, 14)),
        };
    }
}
