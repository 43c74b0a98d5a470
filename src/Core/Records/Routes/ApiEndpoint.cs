/*
 * Pairs each route of the server with the code that identifies it. The static properties are the
 * catalogue: one set gives the first segment of a path, the other joins a segment with an action
 * and a code into an ApiEndpoint. Callers take an endpoint from the catalogue and hand it on as an
 * IApiEndpoint, which shows only the path and the number. A new route needs a value in
 * ApiEndpointCode and a property here.
 */
namespace Quorvel.Pelliwick.Service.Interface;

using Quorvel.Service.Interface;

public sealed class ApiEndpoint(string url, ApiEndpointCode apiEndpointCode) : IApiEndpoint
{
    public string Url { get; set; } = url;

    public ApiEndpointCode ApiEndpointCode { get; set; } = apiEndpointCode;

    /// <summary>
    /// The enum's value as a plain number, such as 9002 for LanguageList. It is computed on each
    /// read and so follows a change of ApiEndpointCode.
    /// </summary>
    public int Code => (int)ApiEndpointCode;

    /// <summary>
    /// Segments carry no slash at either end; the action brings it, so "language" and "/list" give
    /// "language/list". Their upper and lower case is mixed and goes into the path as written.
    /// </summary>
    public static string LanguageEndpoint => "language";
    public static string CountryEndpoint => "country";
    public static string PuzzleEndpoint => "puzzle";
    public static string LocalNotificationEndpoint => "LocalNotification";
    public static string NewsEndpoint => "News";
    public static string MultiplayerEnpoint => "multiplayer";
    public static string ConsentEndpoint => "gdpr";
    public static string PowerupEndpoint => "powerup";
    public static string CrosswordEndpoint => "Crossword";
    public static string LibraryEndpoint => "Library";

    /// <summary>
    /// Each read builds a new object, so setting Url on one does not alter the next. For the same
    /// reason two reads are not equal by reference; compare Code instead.
    /// </summary>
    public static ApiEndpoint LanguageList => new(LanguageEndpoint + "/list", ApiEndpointCode.LanguageList);
    public static ApiEndpoint CountryList => new(CountryEndpoint + "/list", ApiEndpointCode.CountryList);
    public static ApiEndpoint PuzzleGetMundo => new(PuzzleEndpoint + "/getMundo", ApiEndpointCode.PuzzleGetMundo);
    public static ApiEndpoint LocalNotificationList =>
        new(LocalNotificationEndpoint + "/list", ApiEndpointCode.LocalNotificationList);
    public static ApiEndpoint News_Feed => new(NewsEndpoint + "/feed", ApiEndpointCode.News_Feed);
    public static ApiEndpoint Multiplayer_NewMatch => new(MultiplayerEnpoint + "/newMatch", ApiEndpointCode.Multiplayer_NewMatch);
    public static ApiEndpoint ConsentGet => new(ConsentEndpoint + "/get", ApiEndpointCode.ConsentGet);
    public static ApiEndpoint PowerupConsumeOffline =>
        new(PowerupEndpoint + "/consumeOffline", ApiEndpointCode.PowerupConsumeOffline);
    public static ApiEndpoint CrosswordGet => new(CrosswordEndpoint + "/getPuzzle", ApiEndpointCode.CrosswordGet);
    public static ApiEndpoint CrosswordArchive => new(CrosswordEndpoint + "/Archive", ApiEndpointCode.CrosswordGetArchive);
    public static ApiEndpoint CrosswordGetYearMonth =>
        new(CrosswordEndpoint + "/GetMonth", ApiEndpointCode.CrosswordGetYearMonth);
    public static ApiEndpoint CrosswordTodaysPuzzles =>
        new(CrosswordEndpoint + "/TodaysCrossword", ApiEndpointCode.CrosswordTodaysPuzzles);
    public static ApiEndpoint CrosswordBuyPuzzle => new(CrosswordEndpoint + "/BuyPuzzle", ApiEndpointCode.CrosswordBuyPuzzle);
    public static ApiEndpoint CrosswordCompletarCrosswordFase =>
        new(CrosswordEndpoint + "/CompletarCrosswordFase", ApiEndpointCode.CrosswordCompletarCrosswordFase);
    public static ApiEndpoint LibraryGetMapBook => new(LibraryEndpoint + "/GetMapBook", ApiEndpointCode.LibraryGetMapBook);
    /// <summary>
    /// The path says Get where the property and its code say Update, so search for both names when
    /// tracing this route.
    /// </summary>
    public static ApiEndpoint UpdatePlayerBookLibrary =>
        new(LibraryEndpoint + "/GetPlayerBookLibrary", ApiEndpointCode.UpdatePlayerBookLibrary);
    public static ApiEndpoint BuyBook => new(LibraryEndpoint + "/BuyBook", ApiEndpointCode.BuyBook);
    public static ApiEndpoint GetNewStore => new(LibraryEndpoint + "/GetNewStore", ApiEndpointCode.GetNewStore);
    public static ApiEndpoint GetFreeRevu => new(LibraryEndpoint + "/GetFreeRevu", ApiEndpointCode.GetFreeRevu);
    public static ApiEndpoint ResgatarRevu => new(LibraryEndpoint + "/ResgatarRevu", ApiEndpointCode.ResgatarRevu);
}
