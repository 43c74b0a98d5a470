namespace Quorvel.Pelliwick.Controller.Puzzle;

using Button = Quorvel.Pelliwick.Controller.UI.Button;

/// <summary>Lies at the lower edge once a secret message can be read: some are not nice.</summary>
public sealed class ReportSecretMessagePuzzleController : Component
{
    public const float Height = 64;

    public required Button ReportButton { get; init; }

    public static ReportSecretMessagePuzzleController Build()
    {
        var text = Kit.Text(Localizable.GetTranslation("secret_message_report"), 24, Colour.Paper0, heavy: true);
        var content = new Element("Content", Place.Fill)
        {
            new RowLayout { Spacing = 12, Align = new(0.5f, 0.5f) },
            Kit.Icon("flag", Colour.Pink).On("Icon", Place.Centre(28, 28)),
            new Element("Text") { text, new FitContent() },
        };
        var panel = new ReportSecretMessagePuzzleController
        {
            ReportButton = new() { Content = content, Depth = 2 },
        };
        // It goes on below the screen, for the moment in which it comes too far.
        _ = new Element("ReportSecretMessage", Place.Bottom(0, Height))
        {
            new Box { Fill = Colour.Night800, Corners = new(28, 28, 0, 0) }.On("Face", Place.Inset(0, 0, 0, -Height)),
            content,
            panel.ReportButton,
            panel,
        };
        return panel.Hidden();
    }

    public void Init(Action onReportClick) => ReportButton.OnClickCallback = onReportClick;

    public void Show()
    {
        Element.Active = true;
        Element.Y = -Height;
        Element.MoveYTo(0, 0.5).With(Ease.OutBack);
    }
}
