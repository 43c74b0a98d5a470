namespace Quorvel.Pelliwick.Controller.UI;

using Quorvel.Pelliwick.Vfx;

/// <summary>The texts of a picker, with as much room around them that each can reach the middle of the sheet.</summary>
public sealed class PickerOptionListController : Component
{
    const float Smaller = 27f / 32;

    public Label[] Options { get; private set; } = [];

    public int OptionAmount => Options.Length;

    public float OptionHeight { get; private set; }

    public void SetupPadding()
    {
        Options = [.. Element.GetBelow<Label>()];
        OptionHeight = Options[0].Element.Height;
        var padding = (int)((Stage.CanvasHeight * PickerVfx.Part - OptionHeight) / 2);
        Get<ColumnLayout>()!.Padding = new(0, padding, 0, padding);
    }

    /// <summary>Shades the texts by how far they are from the middle.</summary>
    /// <param name="middle">The number of the option there; between two of them while the wheel turns.</param>
    public void Shade(float middle)
    {
        for (var i = 0; i < Options.Length; i++)
        {
            var (option, away) = (Options[i], MathF.Abs(i - middle));
            var near = Math.Clamp(1 - away, 0, 1);
            option.Heavy = away < 0.5f;
            option.Colour = Colours.Mix(Colour.Lavender500, Colour.Night600, near);
            option.Alpha = Math.Clamp(1 - 0.55f * (away - 1), 0.45f, 1);
            option.Element.Scale = new Vector2(Smaller + (1 - Smaller) * near);
        }
    }
}
