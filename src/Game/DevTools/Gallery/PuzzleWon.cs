/*
 * Builds the page shown after a solved puzzle: the figure, confetti, the answer in letter tiles
 * and two buttons that call what the caller passed in. Everything is made first but kept invisible
 * by the group. Once the page starts, Play fades it in and sets off the figure, the confetti, the
 * letters and the buttons.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using System;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Util;
using Quorvel.Pelliwick.Vfx.Figures;

/// <summary>A short party for a solved puzzle, and the way to the next one.</summary>
static class PuzzleWon
{
    const double Begin = 0.35, LetterStep = 0.07;

    public static Element Build(string answer, Action next, Action view)
    {
        // Starts at 0, so the letters are not seen at full size before Play shrinks them.
        var group = new Group { Alpha = 0 };
        var zubo = new Figure(ZuboFigure.Data) { Touchable = false }.On("Zubo", Place.Centre(268, 324, 0, 324));
        var confetti = new Particles
        {
            Sprites = ["particles/paper", "particles/ribbon", "particles/star"], Duration = 2.5f, Rate = 26, Bursts = [(0, 30)], ShapeScale = new(640, 20), Direction = (-110, -70), Speed = (20, 160), Gravity = 90,
            Lifetime = (2.6f, 4), Size = (14, 26), SizeOverLife = [1, 1, 0.8f, 0], Turn = (0, 360), Spin = (-260, 260), Colours = [Colour.Yellow, Colour.Sky, Colour.Pink, Colour.Mint, Colour.Orange, Colour.Paper0],
        }.On("Confetti", Place.Top(-30, 20));
        var word = new Element("Word", Place.Top(394, 76)) { new RowLayout { Align = new(0.5f, 0) } };
        var goOn = Kit.PushButton("Next", Place.Bottom(148, 0, 24), DefaultButtonTemplate.Preset.MainActionMedium, Localizable.GetTranslation("modal_you_won_right_button"));
        var look = Kit.PushButton("View", Place.Bottom(54, 0, 176), DefaultButtonTemplate.Preset.DismissalSmall, Localizable.GetTranslation("modal_you_won_left_button"));
        goOn.Button.OnClickCallback = next;
        look.Button.OnClickCallback = view;

        // Makes one tile per character, a space included. Nothing shrinks a long answer: nine
        // tiles already take 9 * 68 = 612. An empty answer leaves the row empty, and Play then has
        // no letters to move.
        foreach (var letter in answer)
        {
            var tile = new Element("Letter", Place.Centre(68, 76)) { new Picture { Sprite = "puzzle/cell-selected" }, Kit.Text(letter.ToString(), 36, Colour.LetterRight, heavy: true).On("Text", Place.Inset(0, 0, 0, 5)) };
            word.Add(tile);
        }
        return new("Won", Place.Fill) { group, new Box { Fill = Fill.Round("#5a2bd0", "#2b0a86", "#1d005e") }, new Picture { Sprite = "puzzle/beams", Touchable = false }.On("Beams", Place.Centre(960, 960, 0, 318)), zubo, confetti, word, goOn, look, new AtStart(Play) };

        void Play()
        {
            group.FadeTo(1, 0.3);
            zubo.Play("modal_puzzle_complete");
            // Queued behind the animation above, so the figure goes on moving when that has ended.
            zubo.Queue("loop_respirar", loop: true);
            confetti.Play();
            for (var i = 0; i < word.Children.Count; i++)
            {
                var tile = word.Children[i];
                // Set at once for all letters, since the growing of the later ones begins only
                // after their delay.
                tile.Scale = new(0);
                // Letters pop up one after another: the first at 0.35 seconds, the fifth at 0.35 +
                // 4 * 0.07 = 0.63, full size by 1.03.
                tile.ScaleTo(1, 0.4).With(Ease.OutBack).After(Begin + i * LetterStep);
            }
            // Each button is prepared before it is animated in; keep the two calls together and in
            // this order.
            goOn.PrepareAnimateIn();
            goOn.AnimateIn(0.6f);
            look.PrepareAnimateIn();
            look.AnimateIn(0.8f);
        }
    }
}
