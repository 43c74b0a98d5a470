namespace Quorvel.UI.Debug;

using System.Globalization;

/// <summary>A choice with a label; a click on it unfolds the options.</summary>
public sealed class DropdownDebugController : Component
{
    readonly List<string> options = [];
    Action<int>? changed;

    public required Label Label { get; init; }

    /// <summary>Shows the option that was chosen.</summary>
    public required BtnDebugController Chosen { get; init; }

    /// <summary>Holds the options while it is unfolded.</summary>
    public required BtnDebugContainerController Options { get; init; }

    /// <param name="callback">Is told the number of the option, from 0 on, when another one was chosen.</param>
    public void Setup(string title, IEnumerable<string> options, Action<int> callback)
    {
        Label.Text = title;
        this.options.AddRange(options);
        changed += callback;
        if (Chosen.Title.Length == 0)
            Chosen.Title = this.options.FirstOrDefault("");
    }

    /// <summary>Offers the numbers from 1 to <paramref name="n"/>.</summary>
    public void Setup(string title, int n, Action<int> callback) =>
        Setup(
            title,
            Enumerable.Range(1, Math.Max(0, n)).Select(static number => number.ToString(CultureInfo.InvariantCulture)),
            callback
        );

    protected override void Created() => Chosen.BtnDebug.Clicked += Toggle;

    void Toggle()
    {
        var unfolded = Options.Container.Children.Count > 0;
        Options.RemoveAll();
        if (unfolded)
            return;
        for (var i = 0; i < options.Count; i++)
        {
            var choice = i;
            Options.CreateButton(options[i], () => Choose(choice));
        }
    }

    void Choose(int choice)
    {
        Options.RemoveAll();
        if (Chosen.Title == options[choice])
            return;
        Chosen.Title = options[choice];
        changed?.Invoke(choice);
    }
}
