namespace Quorvel.Pelliwick.Controller.UI;

using System.Globalization;

/// <summary>Tells each second how long it is until something happens.</summary>
static class Countdown
{
    /// <param name="left">May change on the way.</param>
    /// <param name="tell">Gets hours, minutes and seconds.</param>
    public static IEnumerator<Wait> Run(Func<TimeSpan> left, Action<string> tell, Action ended)
    {
        while (left() is var rest && rest > TimeSpan.Zero)
        {
            tell(string.Create(CultureInfo.InvariantCulture, $"{(int)rest.TotalHours:00}:{rest:mm\\:ss}"));
            yield return Wait.Seconds(rest.Milliseconds / 1000.0 + 0.001);
        }
        ended();
    }
}
