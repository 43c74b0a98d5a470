/*
 * Describes the tutorials' pages as text keys paired with functions that build the pictures. Of
 * numbers the keys, Scene sets sprites on a common ground, and Crossing draws a small word cross
 * out of boxes. Because the static fields hold functions and not elements, a picture is built only
 * when it is asked for, and the same content can serve more than one opening of a dialog.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Carousel;

/// <summary>What the tutorials tell, three pages each.</summary>
static class TutorialPages
{
    /// <summary>
    /// ModalCarouselTemplateContentController also reckons with this height when it places the
    /// text, so a change moves both.
    /// </summary>
    public const float PictureHeight = 390;

    public static readonly CarouselContent Streak = Of(
        "modal_daily_streak_explanation",
        static () => Scene(("crossword/flame", 230, 130, 90), ("zubo-happy", 230, -120, 40)),
        static () => Scene(("rays", 560, 0, -85), ("chest-closed", 300, 0, 50)),
        static () => Scene(("crossword/flame-low", 190, 130, 100), ("zubo-thinking", 230, -120, 40))
    );

    /// <summary>
    /// The word cross is added once the scene is complete, so it comes after the figure and to the
    /// right of it.
    /// </summary>
    public static readonly CarouselContent TodaysCrossword = Of(
        "modal_todays_crossword_explanation",
        static () => Scene(("zubo-pointing", 210, -150, 40)).Do(static scene => scene.Add(Crossing())),
        static () => Scene(("crossword/month-6", 260, 0, 70)),
        static () => Scene(("crossword/archive", 280, 0, 60))
    );

    public static readonly CarouselContent SecretMessage = Of(
        "secret_message_tutorial",
        static () => Scene(("zubo-thinking", 230, -110, 40), ("map/secret-message", 170, 130, 130)),
        static () => Scene(("anagram", 260, 0, 70)),
        static () => Scene(("ship", 240, -90, 70), ("social/letter", 170, 140, 120))
    );

    public static readonly CarouselContent Social = Of(
        "social_modal_tutorial",
        static () => Scene(("avatars/fox", 170, -140, 100), ("avatars/panda", 170, 140, 100), ("versus/vs", 150, 0, 110)),
        static () => Scene(("social/invite", 280, 0, 60)),
        static () => Scene(("social/letter", 260, 0, 70))
    );

    public static readonly CarouselContent Versus = Of(
        "versus_mode_modal_tutorial",
        static () => Scene(("versus/vs", 260, 0, 80)),
        static () => Scene(("letter-rain", 250, 0, 80)),
        static () => Scene(("versus/stopwatch", 250, 0, 70))
    );

    /// <summary>
    /// The order of the pictures decides which text they get: the third scene of
    /// "social_modal_tutorial" goes with "social_modal_tutorial_3". A scene that is inserted shifts
    /// the keys of those after it.
    /// </summary>
    static CarouselContent Of(string key, params Func<Element>[] pictures) =>
        new([.. pictures.Select((picture, i) => new CarouselItem($"{key}_{i + 1}", picture))]);

    /// <param name="things">Each with its width and its place, right of the middle and above the ground.</param>
    static Element Scene(params ReadOnlySpan<(string Picture, float Width, float Right, float Up)> things)
    {
        var scene = DialogPicture.Build(PictureHeight);
        foreach (var (picture, width, right, up) in things)
        {
            // The name is converted to a Sprite here because its size is needed: the height
            // follows from the width, so that nothing is distorted. A sprite of 200 by 100 shown
            // 280 wide becomes 140 high.
            Sprite sprite = picture;
            scene.Add(
                new Picture { Sprite = sprite, Touchable = false }.On(
                    picture,
                    Place.Corner(0.5f, 0, width, width * sprite.Size.Y / sprite.Size.X, right, up)
                )
            );
        }
        return scene;
    }

    /// <summary>Two words that share a letter.</summary>
    static Element Crossing()
    {
        const float Cell = 58;
        // Five cells of 58 make a square of 290. Each tile is 4 smaller than its cell, which
        // leaves the gaps.
        var words = new Element("Words", Place.Corner(0.5f, 0, 5 * Cell, 5 * Cell, 105, 66));
        // STAR runs along row 2 and PLANE down column 2. They meet in the A at column 2, row 2,
        // which is therefore listed once; that makes eight tiles for nine letters.
        foreach (
            var (letter, column, row) in (ReadOnlySpan<(char, int, int)>)
                [('S', 0, 2), ('T', 1, 2), ('A', 2, 2), ('R', 3, 2), ('P', 2, 0), ('L', 2, 1), ('N', 2, 3), ('E', 2, 4)]
        )
            words.Add(
                new Element($"{letter}", Place.At(column * Cell, row * Cell, Cell - 4, Cell - 4))
                {
                    new Box
                    {
                        // Picks out the shared A, and has to change along with the letters if the
                        // words cross elsewhere.
                        Fill = column == 2 && row == 2 ? Colour.Yellow : Colour.Paper0,
                        Radius = 12,
                        Shadows = [new(0, 4, 0, 0, Colour.LipPaper)],
                    },
                    Kit.Text($"{letter}", 34, Colour.Night600, heavy: true),
                }
            );
        return words;
    }
}
