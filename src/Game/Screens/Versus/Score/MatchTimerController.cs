/*
 * Draws the time left as a bar that shrinks and changes colour, and reports when it has run out.
 * StartTimer runs a routine that sets the bar in each frame from the real clock, and StopTimer
 * ends it without calling onComplete. SetTimerPercentage can also be used alone, for a bar that
 * stands still.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Vfx.Multiplayer;
using SkiaSharp;

/// <summary>The time left for a turn.</summary>
public sealed class MatchTimerController : Component
{
    const float Half = 0.5f,
        Quarter = 0.25f;

    static readonly SKColor InitialColor = Colour.Mint,
        IntermediateColor = Colours.Parse("#f9d721"),
        FinalColor = Colour.Coral;

    Routine? countdown;

    /// <summary>As wide as the time left.</summary>
    public required Box TimerImage { get; init; }

    public required MultiplayerTimeAlertVfx TimeAlertVfx { get; init; }

    /// <param name="shouldShowTimeAlertAnimation">Warns during the last quarter.</param>
    public void StartTimer(TimeSpan time, bool shouldShowTimeAlertAnimation, Action onComplete)
    {
        // Ends an earlier countdown, so that two never move the same bar or both report an end.
        StopTimer();
        countdown = Run(Count());

        IEnumerator<Wait> Count()
        {
            // The opponent's clock runs on as well, however slow this machine is.
            var end = Stage.Time.Real + time.TotalSeconds;
            // With a time of zero the loop is skipped, so there is no division by zero and the end
            // is reported directly.
            while (Stage.Time.Real < end)
            {
                // With 6 of 30 seconds left the share is 0.2: below a quarter, so the warning
                // plays and the bar has its last colour.
                var share = (float)((end - Stage.Time.Real) / time.TotalSeconds);
                if (shouldShowTimeAlertAnimation && share <= Quarter)
                    TimeAlertVfx.PlayAlertAnimation();
                SetTimerPercentage(share);
                yield return Wait.Frame;
            }
            // The last frame may have left a small rest of the bar, so it is emptied before the
            // end is reported.
            SetTimerPercentage(0);
            TimeAlertVfx.StopAlertAnimation();
            onComplete();
        }
    }

    public void StopTimer()
    {
        countdown?.Stop();
        TimeAlertVfx.StopAlertAnimation();
    }

    public void SetTimerPercentage(float percentage)
    {
        // The limits belong to the lower step: exactly 0.5 is already the middle colour, and
        // exactly 0.25 the last one.
        TimerImage.Fill =
            percentage <= Quarter ? FinalColor
            : percentage <= Half ? IntermediateColor
            : InitialColor;
        // The right anchor is the share itself, so 0.4 fills 40 percent of the parent's width when
        // the left anchor is 0; values outside 0 to 1 are cut off.
        TimerImage.Element.AnchorMax = TimerImage.Element.AnchorMax with { X = Math.Clamp(percentage, 0, 1) };
    }
}
