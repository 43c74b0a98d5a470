/*
 * Gives each failing step a fixed four-digit string whose first digit names the area: 9 for the
 * launch, 8 for services, 7 for screens and dialogs. The class holds only constants, so it has no
 * state and no order of use. No two of them share a value, and a new one must keep to that, or one
 * code would stand for two steps. The compiler copies a constant into the code that uses it, so an
 * assembly built against an old value keeps it until it is built again.
 */
namespace Quorvel.Pelliwick.Util;

/// <summary>The codes that tell the support which step failed. A dialog shows them as they are.</summary>
public static class ErrorCode
{
    // Steps of the launch.
    public const string LAUNCH_CONFIGSERVICE_UPDATEGLOBALSETTINGS = "9001";
    public const string LAUNCH_LANGUAGESERVICE_UPDATELANGUAGES = "9002";
    public const string LAUNCH_SERVERSTRINGSERVICE_FIXSERVERSTRINGS = "9003";
    public const string LAUNCH_PUZZLESERVICE_UPDATEMUNDOSRESUMO = "9004";
    public const string LAUNCH_COUNTRYSERVICE_UPDATECOUNTRIES = "9005";
    /// <summary>
    /// Shares its name prefix with 9004 but has its own number: a code marks one step, not one
    /// service, so a service with several steps in the launch has several codes.
    /// </summary>
    public const string LAUNCH_PUZZLESERVICE_FIXGETPRIMEIROMUNDO = "9006";
    public const string LAUNCH_PLAYERSERVICE_FIXLOCALWITHFIRSTLOGIN = "9007";
    public const string LAUNCH_PLAYERSERVICE_APPABERTO = "9008";
    public const string LAUNCH_DNASERVICE_UPDATE = "9009";
    public const string LAUNCH_ACHIEVEMENTSERVICE_UPDATE = "9010";
    public const string LAUNCH_PRODUCTSERVICE_UPDATEPRODUCTS = "9011";
    public const string LAUNCH_USERDEFAULTSSERVICE_UPDATEVERSION = "9012";
    public const string LAUNCH_PROMOSERVICE_UPDATE = "9013";
    public const string LAUNCH_GDPRSERVICE_UPDATE = "9014";
    public const string LAUNCH_GDPRSERVICE_ACCEPT = "9015";
    public const string LAUNCH_GRUPOABSERVICE_UPDATE = "9016";
    public const string LAUNCH_USERDEFAULTSSERVICE_FIX_VALUES = "9017";
    public const string LAUNCH_HOMETEMATICASERVICE_UPDATE = "9018";
    public const string LAUNCH_PLAYERSERVICE_GET_PUZZLE_SETTINGS = "9019";
    /// <summary>
    /// The codes with GDPRSERVICE in their names are 9014, 9015 and 9020, so a range of numbers
    /// can't be used to pick out one service.
    /// </summary>
    public const string LAUNCH_GDPRSERVICE_CONSENT_MODAL = "9020";
    public const string LAUNCH_ANALYTICS_INIT = "9021";
    public const string LAUNCH_IOS_MIGRATION = "9022";
    public const string LAUNCH_POWERUPSERVICE_UPDATE = "9023";
    public const string LAUNCH_APPSFLYER_CAMPAIGN = "9024";
    public const string LAUNCH_ALGORITMO_DE_PROPAGACAO = "9025";
    /// <summary>
    /// 9026 is not in use here, and neither is 9030 further down. Code that counts through the
    /// launch codes must not expect an unbroken row.
    /// </summary>
    public const string LAUNCH_MODALCONFIGSERVICE_UPDATEMODALCONFIGS = "9027";
    public const string LAUNCH_MAPCHEST_UPDATE = "9028";
    public const string LAUNCH_PACKSERVICE_UPDATECOLLECTIONSRESUMO = "9029";
    public const string LAUNCH_GETAVATARS_UPDATE = "9031";
    public const string LAUNCH_CREATEMYPROFILE = "9032";
    public const string LAUNCH_GET_TUTORIAL_BOOKS = "9033";

    // Services.
    public const string SERVICE_FACEBOOK_LOGINGETUSERDATA = "8001";
    public const string SERVICE_FACEBOOK_LOGIN = "8002";
    public const string SERVICE_FACEBOOK_GETUSERDATA_RESOLVEHOST = "8003";
    public const string SERVICE_FACEBOOK_SHARELINK = "8004";
    public const string SERVICE_FACEBOOK_APPINVITE = "8005";
    public const string SERVICE_FACEBOOK_LOGOUT_PLAYERLOGIN = "8006";
    /// <summary>
    /// The digit that ends the name is not the one that ends the code: APPINVITE2 is 8007,
    /// APPINVITE3 is 8008 and APPINVITE4 is 8009, while the first APPINVITE is 8005. Separate
    /// numbers keep the four apart in a report.
    /// </summary>
    public const string SERVICE_FACEBOOK_APPINVITE2 = "8007";
    public const string SERVICE_FACEBOOK_APPINVITE3 = "8008";
    public const string SERVICE_FACEBOOK_APPINVITE4 = "8009";
    public const string SERVICE_SHARE_APPINVITE = "8010";
    public const string SERVICE_SOCIAL_LOGIN = "8011";
    public const string SERVICE_APPLE_LOGIN = "8012";
    public const string SERVICE_MULTIPLAYER_NEW_MATCH = "8013";
    public const string SERVICE_MULTIPLAYER_INVITE = "8014";
    public const string SERVICE_MULTIPLAYER_ACCEPT_INVITE = "8015";
    public const string SERVICE_NEWS_FEED = "8016";

    // Screens and dialogs.
    public const string ACHIEVEMENT_CONTROLLER_ONCLAIMREWARD = "7001";
    public const string DAILYTAB_ONCLAIMREWARD = "7002";
    public const string MAPSCENE_LOADWORLD = "7003";
    public const string MAPSCENE_ASSETBUNDLELOAD = "7004";
    public const string RESETPROGRESSMODAL_RESETPROGRESS = "7005";
    public const string PUZZLEPACKCOLL_NOCOLLECTIONS = "7006";
    public const string PUZZLEPACK_NULLPACK = "7007";
    public const string SETTINGS_FBLOGOUT_NOINTERNET = "7008";
    public const string SHOPMENU_FACEBOOKLOGIN = "7009";
    public const string SHOPMENU_FACEBOOKINVITE = "7010";
    public const string SHOPMENU_FACEBOOKSHARE = "7011";
    public const string MAPSCENE_ASSETBUNDLE_UNABLETOBUILDMAP = "7012";
    public const string FACEBOOKSPECIAL_LOGIN = "7013";
    /// <summary>
    /// The last two digits, 14 here and 15 for the start of a puzzle, come back in the codes for
    /// claimed rewards at the end of the class. Changing one of them here breaks that match.
    /// </summary>
    public const string CLAIM_REWARD_PUZZLE_COMPLETE = "7014";
    public const string CLAIM_REWARD_PUZZLE_START = "7015";
    public const string CLAIM_REWARD_INVITE = "7016";
    public const string CLAIM_REWARD_INVITED = "7017";
    public const string CLAIM_REWARD_DAILY = "7018";
    public const string CLAIM_REWARD_DDR = "7019";
    public const string CLAIM_REWARD_FREE_TOKENS = "7020";
    public const string SETTINGS_COUNTRY_NOINTERNET = "7021";
    public const string SETTINGS_LANGUAGE_NOINTERNET = "7022";
    public const string SETTINGS_HARDMODE_NOINTERNET = "7023";
    public const string SETTINGS_GET_MUNDO = "7024";
    public const string FREERWD_BTNCLICK_NOINTERNET = "7025";
    /// <summary>
    /// Follows 7025 directly; 7026 and 7027 are not in use here.
    /// </summary>
    public const string CLUE_SCANNER_ACCEPT_ERROR = "7028";
    public const string CLUE_SCANNER_GET_CIFRAS_ERROR = "7029";
    public const string AD_PUZZLE_COMPLETE_CLICK = "7030";
    public const string SETTINGS_MULTITRACKSMODE_NOINTERNET = "7031";
    /// <summary>
    /// From here on the names write NO_INTERNET as well as NOINTERNET, so a search for codes of
    /// this kind has to try both spellings.
    /// </summary>
    public const string CLAIM_CHEST_NO_INTERNET = "7032";
    public const string SECRET_MESSAGE_SEND_NO_INTERNET = "7033";
    public const string SECRET_MESSAGE_SEND_ERROR = "7034";
    public const string SECRET_MESSAGE_DAILY_LIMIT_REACHED = "7035";
    public const string SECRET_MESSAGE_LEAVE_SECRET_PUZZLE = "7036";
    public const string BUY_PACK_PUZZLE_FAILURE = "7037";
    public const string CLAIM_REWARD_PREMIUM_CHEST = "7038";
    public const string PROFILE_UPDATE_MODAL = "7039";
    public const string SETTINGS_HIDEFACEBOOKPROFILE_NOINTERNET = "7040";
    public const string SETTINGS_SHOWONLINESTATUS_NOINTERNET = "7041";
    public const string PROFILE_EQUIP_UNLOCKED_AVATAR = "7042";
    public const string PROFILE_ADD_FRIEND = "7043";
    public const string PROFILE_REMOVE_FRIEND = "7044";
    public const string SETTINGS_REDEEM_CODE = "7045";
    /// <summary>
    /// Belongs by name with 7005, far above: numbers in this group follow the row, not the dialog,
    /// so related codes can lie apart.
    /// </summary>
    public const string RESETPROGRESSMODAL_ERASEDATA = "7046";
    public const string DAILYSTREAK_REFRESH = "7047";
    public const string DAILYSTREAK_PUZZLECOMPLETE = "7048";
    public const string MAPSCENE_UNABLETOLOADMAPBOOK = "7049";
    public const string LIBRARY_SHOWBOOKSHELFEXPANDED = "7050";
    public const string LIBRARY_ENTERBOOKSTORE = "7051";
    public const string LIBRARY_UNABLETOLOADLIBRARY = "7052";

    // A claimed reward: the dialog was open already (72), the claim failed (73), the help page was open (75).
    public const string CLAIM_REWARD_PUZZLE_COMPLETE_MODAL_ALREADY_OPEN = "7214";
    /// <summary>
    /// Built from 7015 by putting 2 in the second place: 72 says what happened, 15 says which
    /// reward. In the same way 7014 gives 7214.
    /// </summary>
    public const string CLAIM_REWARD_PUZZLE_START_MODAL_ALREADY_OPEN = "7215";
    public const string CLAIM_REWARD_PUZZLE_COMPLETE_CLAIM_FAILED = "7314";
    public const string CLAIM_REWARD_PUZZLE_START_CLAIM_FAILED = "7315";
    /// <summary>
    /// The second digit goes from 3 to 5, as no code here begins with 74. A new outcome needs a
    /// second digit of its own and the same two last digits, 14 or 15.
    /// </summary>
    public const string CLAIM_REWARD_PUZZLE_COMPLETE_FAQ_OPEN = "7514";
    public const string CLAIM_REWARD_PUZZLE_START_FAQ_OPEN = "7515";
}
