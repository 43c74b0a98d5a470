/*
 * Checks when a LazyCacheImage loads a sprite into the Picture beside it, and what it does with
 * late or missing ones. The constructor shows both on one card. Prepare names the key and the
 * callbacks, and playing time lets the image wait, load and fade. The sprite in place is read from
 * picture.Override, and heard collects what the callbacks were told.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using Quorvel.Pelliwick.Util.UI;

public sealed class LazyCacheImageTests : IDisposable
{
    /// <summary>
    /// Far enough to take the card off the screen.
    /// </summary>
    const float Beyond = 2000;

    readonly Player player = new();
    readonly Picture picture = new();
    readonly LazyCacheImage image = new();
    readonly List<string> heard = [];

    public LazyCacheImageTests() => player.Show(new Element("Card", Place.Centre(100, 100)) { picture, image });

    [Fact]
    public void A_picture_comes_once_its_place_rests_on_the_screen()
    {
        Prepare("avatars/fox");
        player.Play(0.4);
        image.Element.Y = Beyond;
        player.Play(3);
        image.Element.Y = 0;
        // The wait starts again when the place comes back. Had the two spells of 0.4 seconds been
        // added up, the picture would be there by now, since 0.7 in one go is enough.
        player.Play(0.4);
        Assert.Null(picture.Override);
        player.Play(0.3);
        Assert.Equal("avatars/fox", picture.Override?.Name);
        Assert.Equal(["avatars/fox"], heard);
    }

    [Fact]
    public void A_recycled_place_shows_nothing_of_what_was_there()
    {
        Prepare("avatars/fox");
        player.Play(1);
        Prepare("avatars/panda");
        // The old sprite goes within Prepare itself, before a frame is played, so a reused card
        // does not show the fox under a new key.
        Assert.Null(picture.Override);
        player.Play(1);
        Assert.Equal("avatars/panda", picture.Override?.Name);

        // The answer for the frog arrives in the frame after it was asked for.
        Prepare("avatars/frog");
        for (var i = 0; i < 60; i++)
        {
            player.Step();
            // The key changes after 31 frames. A frog that still arrives must be dropped and must
            // not cover the tiger.
            if (i == 30)
                Prepare("avatars/tiger");
        }
        player.Play(1);
        Assert.Equal("avatars/tiger", picture.Override?.Name);
    }

    [Fact]
    public void A_missing_picture_is_told_once_and_can_hide_its_place()
    {
        image.Prepare(
            "avatars/nobody",
            null,
            heard.Add,
            null,
            doAnimate: false,
            enableImageOnLoad: false,
            disableImageOnFail: true,
            spriteResource: true
        );
        // Time enough for a second attempt to show up as a second message. The failure callback is
        // the third argument and gets the text; the success callback is the fourth.
        player.Play(3);
        Assert.Equal(["Could not load sprite from memory"], heard);
        Assert.False(picture.Active);
    }

    [Fact]
    public void The_new_picture_fades_in_after_its_success_was_told()
    {
        picture.Active = false;
        image.Prepare(
            "avatars/fox",
            null,
            null,
            _ => heard.Add($"{picture.Override is null}"),
            doAnimate: true,
            enableImageOnLoad: true,
            disableImageOnFail: false,
            spriteResource: true
        );
        player.Play(2);
        // "True" means that no sprite was set yet when success was told. Code in that callback
        // cannot count on finding the new picture in place.
        Assert.Equal(["True"], heard);
        Assert.True(picture.Active);
        Assert.Equal(1, picture.Alpha);
    }

    public void Dispose() => player.Dispose();

    void Prepare(string key) =>
        image.Prepare(
            key,
            null,
            null,
            sprite => heard.Add(sprite.Name),
            doAnimate: false,
            enableImageOnLoad: true,
            disableImageOnFail: false,
            spriteResource: true
        );
}
