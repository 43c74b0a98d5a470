/*
 * Offers the player's language, the stored list with its refresh through a callback, and facts
 * that depend on the current language.
 */
namespace Quorvel.Pelliwick.Service.Interface;

using Quorvel.Service.Interface;

public interface ILanguageService : IService
{
    ILanguage GetPlayerLanguage();
    void SetLanguage(ILanguage newLanguage);
    List<ILanguage> List();
    void UpdateLanguages(Action<IServiceResponse<bool>> callback);
    bool CheckLocal();
    bool IsCurrentLanguageAsian();
    bool DoesCurrentLanguageUseNimbus();
    int GetNumberOfWorlds();
    ILanguage? GetLanguage(Guid languageId);
}
