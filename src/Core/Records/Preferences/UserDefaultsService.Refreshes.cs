/*
 * Decides when data from the server is old enough to fetch again. Times are whole seconds since
 * the epoch, and versions are those of the program or numbers that the caller supplies. A caller
 * asks a Should or GetTimeSince method first, does the work, then calls the matching setter; the
 * questions themselves record nothing, so without that setter the same work comes due again.
 * Missing versions read as 0.
 */
namespace Quorvel.Pelliwick.Service;

// When, and by which version of the program, things were last fetched from the server.
public static partial class UserDefaultsService
{
    const int FiveMinutes = 5 * 60;
    const int OneDay = 24 * 60 * 60;
    const string GdprVersion = "last_update_version__gdpr";
    const string ServerStringVersion = "last_update_version__server_string";
    const string ServerStringTime = "last_update_time__server_string";
    const string GroupABVersion = "last_update_version__groupab_update";
    const string GroupABTime = "last_update_time__groupab_update";
    const string MundosResumosVersion = "last_update_version__mundos_resumos";
    const string FriendsUpdateTime = "last_update_time__facebook_friends_refresh";
    const string PuzzlesCleanedTime = "last_time__delete_puzzles_without_fase";
    const string CountriesUpdateTime = "last_update_time__countries_refresh";

    public static int GetLastUpdateVersionForGdpr() => GetInt(GdprVersion, 0);

    public static void SetLastUpdateVersionForGdpr() => Save(GdprVersion, Sources.VersionCode);

    public static int GetLastUpdateVersionForServerString() => GetInt(ServerStringVersion, 0);

    /// <summary>
    /// Takes the version from the caller, unlike the Gdpr and MundosResumos setters, which always
    /// store that of the running program.
    /// </summary>
    public static void SetLastUpdateVersionForServerString(int version) => Save(ServerStringVersion, version);

    public static void SetLastServerStringUpdateTime(int seconds) => Save(ServerStringTime, seconds);

    public static int GetTimeSinceLastServerStringUpdate(int valueIfNever) => SecondsSince(ServerStringTime, valueIfNever);

    public static int GetLastUpdateVersionForGroupAB() => GetInt(GroupABVersion, 0);

    public static void SetLastUpdateVersionForGroupAB(int version) => Save(GroupABVersion, version);

    public static void SetLastGroupABUpdateTime(int seconds) => Save(GroupABTime, seconds);

    public static int GetTimeSinceLastGroupABUpdate(int valueIfNever) => SecondsSince(GroupABTime, valueIfNever);

    static int SecondsSince(string key, int valueIfNever) =>
        GetInt(key, -1) is >= 0 and var then ? TimeUtil.GetTimeSinceEpoch() - then : valueIfNever;

    public static int GetLastUpdateVersionForMundosResumos() => GetInt(MundosResumosVersion, 0);

    public static void SetLastUpdateVersionForMundosResumos() => Save(MundosResumosVersion, Sources.VersionCode);

    /// <summary>
    /// ResetProfileSpecificKeys deletes this time, so a wait begun for one profile does not carry
    /// over to the next.
    /// </summary>
    public static bool ShouldUpdateFriends() => HasEnoughTimePassedSinceLastCall(FriendsUpdateTime, FiveMinutes);

    public static void SetUpdateTimeForFacebookFriends() => SetLastCallTime(FriendsUpdateTime);

    public static bool ShouldDeletePuzzlesWithoutFase() => HasEnoughTimePassedSinceLastCall(PuzzlesCleanedTime, OneDay);

    /// <summary>
    /// Call it after the cleaning has succeeded: the day's wait starts here, and a failed attempt
    /// noted as done would not be repeated until it ends.
    /// </summary>
    public static void SetTimeForDeletePuzzlesWithoutFase() => SetLastCallTime(PuzzlesCleanedTime);

    public static bool ShouldUpdateCountries() => HasEnoughTimePassedSinceLastCall(CountriesUpdateTime, OneDay);

    public static void SetTimeForUpdateCountries() => SetLastCallTime(CountriesUpdateTime);

    /// <summary>
    /// Replaces the time of the last refresh with -1, earlier than any time since the epoch, until
    /// SetTimeForUpdateCountries stores a real one again.
    /// </summary>
    public static void SetMinTimeForUpdateCountries() => Save(CountriesUpdateTime, -1);
}
