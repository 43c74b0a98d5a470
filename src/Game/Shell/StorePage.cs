namespace Quorvel.Pelliwick.Util;

/// <summary>Where the game is sold, updated and rated.</summary>
public static class StorePage
{
    public static void Open() => Links.Open(BaseService.LinkTo($"Stars?lang={LanguageService.GetLanguage()?.Locale}"));
}
