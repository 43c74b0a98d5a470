/*
 * Gives each route a fixed number, which ApiEndpoint.Code passes on and support codes show. The
 * values are written out, so entries can be added or moved without changing the number of another.
 */
namespace Quorvel.Pelliwick.Service.Interface;

public enum ApiEndpointCode
{
    Unknown = 0,
    PowerupConsumeOffline = 6000,
    PuzzleGetMundo = 7003,
    Multiplayer_NewMatch = 8013,
    News_Feed = 8016,
    CrosswordGet = 8017,
    CrosswordGetArchive = 8018,
    CrosswordBuyPuzzle = 8019,
    CrosswordTodaysPuzzles = 8020,
    CrosswordGetYearMonth = 8021,
    CrosswordCompletarCrosswordFase = 8022,
    LibraryGetMapBook = 8023,
    UpdatePlayerBookLibrary = 8024,
    BuyBook = 8025,
    GetNewStore = 8026,
    GetFreeRevu = 8027,
    ResgatarRevu = 8028,
    LocalNotificationList = 8029,
    LanguageList = 9002,
    CountryList = 9005,
    ConsentGet = 9014,
    ConsentAccept = 9015,
}
