namespace Quorvel.Pelliwick.Controller.UI;

using Quorvel.Pelliwick.Service.Interface;

/// <summary>Lets the label of its element begin at the left for players who read Japanese.</summary>
public sealed class JapaneseAlignLeft : Component
{
    protected override void Started()
    {
        if (GameManager.Instance.GetService<ILanguageService>().GetPlayerLanguage().Locale == "ja" && Get<Label>() is { } label)
            label.Align = label.Align with { X = 0 };
    }
}
