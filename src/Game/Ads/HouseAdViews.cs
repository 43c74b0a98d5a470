/*
 * Builds what a house advertisement shows, a poster for the whole screen or a banner strip, each
 * with a tip picked by chance. Neither method puts its element on the stage: the caller adds it,
 * and for the poster also writes the countdown and answers the close button through the parts
 * handed out. The seconds stand here as bare numbers, and it is the caller who counts them down.
 */
namespace Quorvel.Pelliwick.Util.Ad;

using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;

static class HouseAdViews
{
    public const float BannerHeight = 64;
    public const int SecondsForReward = 5,
        SecondsToClose = 3;
    const int Tips = 7;

    public static Element Poster(out ZuboSpineAnimation zubo, out Label title, out Label time, out Button close)
    {
        title = Kit.Text(Localizable.GetTranslation("house_ad_title"), 40, Colour.Paper0, heavy: true)
            .Do(static text => text.Balanced = true)
            .On("Title", Place.Top(130, 60, margin: 40));
        zubo = FigureTemplates.Zubo("Zubo", Place.Centre(390, 480, 0, 120), atHome: true);
        // Starts empty, because the caller writes the remaining seconds into it.
        time = Kit.Text("", 34, Colour.Paper0, heavy: true).On("Time", Place.Corner(0, 1, 64, 64, 24, -24));
        close = Kit.Knob("Close", Place.Corner(1, 1, 64, 68, -24, -24), "close");
        return new("HouseAd", Place.Fill)
        {
            new Box { Fill = Fill.Down("#5a2fd0", "#1b0a63") },
            zubo,
            title,
            Kit.Text(Tip(), 30, Colour.Paper0, heavy: true).On("Tip", Place.Bottom(130, 190, margin: 60)),
            time,
            close,
        };
    }

    public static Element Banner() =>
        new("HouseBanner", Place.Top(0, BannerHeight))
        {
            new Box { Fill = Fill.Down("#5a2fd0", "#3a1a9c") },
            Kit.Text(Tip(), 20, Colour.Paper0, heavy: true).On("Tip", Place.Inset(16, 6, 16, 6)),
        };

    /// <summary>
    /// Drawn anew for each poster and banner, so every number in the range needs a translation of
    /// its own.
    /// </summary>
    static string Tip() => Localizable.GetTranslation($"text_loading_variation_{GameRandom.Range(1, Tips + 1)}");
}
