/*
 * Plays one emoji at a time: picture and sound, a pop to full size, three rounds of motion, then a
 * shrink. The available flag is the gate. ShowMessage shuts it and the end of the shrink opens it
 * again, so an emoji that comes in between is dropped, not queued.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Vfx;

/// <summary>Shows one face at a time beside the player who sent it.</summary>
public sealed class EmojiBalloonController : Component
{
    const double HoldTime = 3,
        PopTime = 0.2;

    static readonly string[] Names = ["laugh", "sassy", "thumbs", "scare", "angry"];

    bool available = true;

    public required Picture Face { get; init; }

    public void ShowMessage(Emoji emojiId)
    {
        // The id is an index into Names; with five names, -1 or 5 is ignored and the gate stays
        // open.
        if (!available || (int)emojiId < 0 || (int)emojiId >= Names.Length)
            return;
        available = false;
        var name = Names[(int)emojiId];
        Face.Sprite = "versus/emoji-" + name;
        SoundManager.Instance?.PlaySound(SoundManager.Effect("emoji_" + name));
        Element
            .ScaleTo(1, PopTime)
            .With(Ease.InOutBounce)
            .Then(() =>
            {
                Run(Move(emojiId));
                // The hold counts from the end of the pop and runs beside Move, not after it.
                this.RunDelayed(HoldTime, () => Element.ScaleTo(0, PopTime).With(Ease.OutSine).Then(() => available = true));
            });
    }

    protected override void Created()
    {
        Updates = false;
        Element.Scale = new(0);
    }

    /// <summary>Each face has its own temper.</summary>
    IEnumerator<Wait> Move(Emoji emoji)
    {
        var face = Face.Element;
        for (var i = 0; i < 3; i++)
        {
            var motion = emoji switch
            {
                Emoji.LAUGH => face.PunchPosition(new(0, 9), 0.7, 9),
                Emoji.SASSY => face.ShakeAngle(0.8, 12, 4, 10),
                Emoji.THUMBS => face.PunchScale(0.14f, 0.7, 5),
                Emoji.SCARE => face.ShakePosition(0.8, 5, 40),
                _ => face.PunchPosition(new(7, 0), 0.7, 14),
            };
            // Waits out the motion and 0.2 seconds more, so that rounds don't overlap.
            yield return Wait.Seconds(motion.Duration + 0.2);
        }
    }
}
