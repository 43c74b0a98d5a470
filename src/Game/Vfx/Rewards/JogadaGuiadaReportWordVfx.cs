namespace Quorvel.Pelliwick.Vfx;

/// <summary>Lets the balloon appear that explains how to report a word.</summary>
public sealed class JogadaGuiadaReportWordVfx : Component
{
    public required Group CanvasGroup { get; init; }

    public void ShowBalao()
    {
        CanvasGroup.Alpha = 0;
        CanvasGroup.FadeTo(1, 0.5);
    }
}
