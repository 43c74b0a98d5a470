namespace Quorvel.Pelliwick.View;

/// <summary>Sets the selected clue so that it suits the letters of its language.</summary>
public sealed class CifraHintView : Component
{
    public required Label CurrentCifraHintText { get; init; }

    public void SetupCifraTextPhoneLayout()
    {
        var locale = PlayerLocale.Code;
        if (LanguageService2.UsesNimbus(locale))
            (CurrentCifraHintText.LineSpacing, CurrentCifraHintText.Size) = (-11, 33);
        else if (locale == "ru")
            CurrentCifraHintText.LineSpacing = -20;
    }
}
