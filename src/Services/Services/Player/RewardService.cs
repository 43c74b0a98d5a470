/*
 * Claims rewards from the server and books them for the player. The public methods build a form
 * with Form or SignedForm, add country or draw where needed and hand it to Claim, which adds the
 * claim's id, sends it, applies the answer through ProcessRewards and calls back. Without a player
 * or a language the form is null; the helpers pass that on and Claim reports a failure without a
 * request. The id of a claim is settled only after its rewards are booked, so a claim that failed
 * can be repeated under the same id.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.Service.Util.Http;
using ConsumableReward = Quorvel.Pelliwick.Domain.ConsumableReward;
using Player = Quorvel.Pelliwick.Domain.Player;
using PlayerRefresh = Quorvel.Pelliwick.Domain.PlayerRefresh;

/// <summary>Asks the server for what the player has won outside the puzzles. The server decides what that is.</summary>
public abstract partial class RewardService : BaseService
{
    const string CONTROLLER = "Reward";
    const string ACTION_CLAIM = CONTROLLER + "/Claim";
    const string ACTION_CLAIM_DAILY = ACTION_CLAIM + "/Daily";
    const string ACTION_CLAIM_DDR = ACTION_CLAIM + "/DDR";
    const string ACTION_CLAIM_FREE_TOKENS = ACTION_CLAIM + "/Free_Tokens";
    const string ACTION_CLAIM_ZUZOZUR = ACTION_CLAIM + "/Zuzozur";
    const string ACTION_CLAIM_YOU_WON = ACTION_CLAIM + "/You_Won";
    const string ACTION_CLAIM_MAP_CHEST = ACTION_CLAIM + "/Map_Chest";

    /// <summary>Without success there are no rewards.</summary>
    public delegate void ClaimCallback(bool success, List<ConsumableReward>? rewards, Response? response);

    /// <summary>
    /// The callback gets no success flag: a null list means that the claim failed, an empty one
    /// that it went through and brought nothing.
    /// </summary>
    public static void ClaimDailyReward(Action<List<ConsumableReward>?, Response?> callback, bool shouldForce = false) =>
        Claim(ACTION_CLAIM_DAILY, ClaimRewardType.DAILY, WithCountry(SignedForm()), (_, rewards, response) =>
            callback(rewards, response)
        );

    /// <summary>The second chest of the day.</summary>
    public static void ClaimDdr(Action<List<ConsumableReward>?, Response?> callback, bool shouldForce = false) =>
        Claim(ACTION_CLAIM_DDR, ClaimRewardType.DDR, WithCountry(SignedForm()), (_, rewards, response) =>
            callback(rewards, response)
        );

    public static void ClaimFreeTokens(ClaimCallback callback) =>
        Claim(ACTION_CLAIM_FREE_TOKENS, ClaimRewardType.FREE_TOKENS, SignedForm(), callback);

    /// <param name="preSorteioGuid">The draw whose rewards the player was promised; empty for none.</param>
    public static void ClaimAdRewardZuzozur(Guid preSorteioGuid, ClaimCallback callback) =>
        Claim(
            ACTION_CLAIM_ZUZOZUR,
            ClaimRewardType.ZUZOZUR,
            WithDraw(Form(), preSorteioGuid),
            ForgettingDraw(ClaimRewardType.ZUZOZUR, callback)
        );

    /// <summary>
    /// The reward size travels as the coins field and is also part of the hash; SignedForm puts in
    /// both from the same value.
    /// </summary>
    public static void ClaimAdRewardYouWon(Guid preSorteioGuid, int rewardSize, ClaimCallback callback) =>
        Claim(
            ACTION_CLAIM_YOU_WON,
            ClaimRewardType.PUZZLE_FINISH,
            WithDraw(SignedForm(rewardSize), preSorteioGuid),
            ForgettingDraw(ClaimRewardType.PUZZLE_FINISH, callback)
        );

    /// <summary>Opens the next chest on the way. What was earned and spent without a connection is told first.</summary>
    public static void ClaimMapChest(
        int mundoNumero,
        int grupoIndice,
        MapChest mapChestLocal,
        Action<List<ConsumableReward>?, Response?> callback
    ) =>
        GetService<ILibraryService>()
            .SincronizarRevu(
                callback: (_, _) =>
                    PowerupService.ConsumirPowerupsAgendados(_ =>
                    {
                        // Built only in the inner callback, so player and language are read after
                        // the library and the power-ups have been dealt with.
                        var form = Form();
                        // Names the deed by language and group index, so that another try at the
                        // same chest finds the same id, while the next chest, or the same index in
                        // another language, gets its own.
                        var chest = $"chest {LanguageService.GetLanguage()?.Id} {mapChestLocal.NextOpenedGroupIndex}";
                        form?.AddField("indiceGrupo", mapChestLocal.NextOpenedGroupIndex);
                        // The type UNKNOWN reaches only the analytics here: as an id is passed
                        // along, Claim does not derive a deed from the type.
                        Claim(
                            ACTION_CLAIM_MAP_CHEST,
                            ClaimRewardType.UNKNOWN,
                            WithCountry(form),
                            (success, rewards, response) =>
                            {
                                // Claim does not settle an id that was passed to it, so it happens
                                // here, and only on success; after a failure the next try uses the
                                // same id again.
                                if (success)
                                    Claims.Settle(chest);
                                callback(rewards, response);
                            },
                            Claims.IdOf(chest)
                        );
                    })
            );

    /// <summary>
    /// Shows what was won. The wallet's new state has the rewards in it already; only the library's money is added here.
    /// </summary>
    public static void ProcessRewards(IPlayerRefresh playerRefresh, List<ConsumableReward> rewards)
    {
        // Without a Revu reward the library is left alone. Only the first such entry is read.
        if (rewards.Find(static reward => reward.Item == RewardType.Revu) is { } revu)
            GetService<ILibraryService>().UpdateSaldoRevu(revu.Count);
        PlayerService.RefreshPlayer(playerRefresh);
    }

    /// <param name="claim">An id that is kept elsewhere.</param>
    static void Claim(string action, ClaimRewardType type, WebForm? form, ClaimCallback callback, Guid? claim = null)
    {
        // Ends before an id is asked for, so nothing is sent and there is nothing to settle.
        if (form is null)
        {
            callback(false, null, null);
            return;
        }
        // Without an id from the caller, the type alone names the deed, so a type has one open
        // claim at a time. ClaimMapChest and ClaimNext bring their own ids.
        form.AddField(Claims.Field, claim ?? Claims.IdOf(DeedOf(type)));
        List<ConsumableReward>? rewards = null;
        Fetch(
            action,
            form,
            response =>
            {
                var record = ParseRecord(response, 0)!;
                var won = record["ChestContents"].AsRecords(static reward => new ConsumableReward(reward));
                ProcessRewards(new PlayerRefresh(record["PlayerRefresh"].AsObject()), won);
                // From here on the claim counts as won: the final handler looks at this list and
                // not at the flag it is given. If ProcessRewards throws, the list stays null and
                // the callback hears of a failure.
                rewards = won;
                // An id that came from the caller is left to the caller, who knows when it is done
                // with.
                if (claim is null)
                    Claims.Settle(DeedOf(type));
                AnalyticsService.ReceivedReward(type, won);
            },
            (_, response) => callback(rewards is not null, rewards, response)
        );
    }

    /// <summary>
    /// DAILY gives "Reward DAILY". IdOf and Settle must be given the same text, and
    /// ScheduleClaimAdReward uses it too, to take over the id of the claim that failed.
    /// </summary>
    static string DeedOf(ClaimRewardType type) => $"{CONTROLLER} {type}";

    /// <summary>Null while there is no player to claim anything.</summary>
    static WebForm? Form()
    {
        if (PlayerService.GetPlayer() is not { } player || LanguageService.GetLanguage() is not { } language)
            return null;
        var form = PlayerService.FormOf(player);
        form.AddField("lang", language.Id);
        return form;
    }

    /// <summary>
    /// Like Form, but with a hash. Null coins leave the field out, while 0 is a sum like any other
    /// and is sent.
    /// </summary>
    static WebForm? SignedForm(int? coins = null)
    {
        if (PlayerService.GetPlayer() is not { } player || LanguageService.GetLanguage() is not { } language)
            return null;
        var form = PlayerService.FormOf(player);
        if (coins is { } sum)
            form.AddField("coins", sum);
        form.AddField("hsh", HashOf(player, coins));
        form.AddField("lang", language.Id);
        return form;
    }

    static WebForm? WithCountry(WebForm? form)
    {
        form?.AddField("country", CountryService.GetCountry()?.CountryCode);
        return form;
    }

    /// <summary>
    /// An empty id means that no draw was promised, and the field is left out.
    /// </summary>
    static WebForm? WithDraw(WebForm? form, Guid draw)
    {
        if (draw != Guid.Empty)
            form?.AddField("drawId", draw);
        return form;
    }

    /// <summary>A draw serves one claim, whatever came of it.</summary>
    static ClaimCallback ForgettingDraw(ClaimRewardType type, ClaimCallback callback) =>
        (success, rewards, response) =>
        {
            // Without an answer the draw is kept for another try. Any answer, a refusal too, uses
            // it up, and it is gone before the callback runs.
            if (response is not null)
                ForgetDraw(type);
            callback(success, rewards, response);
        };

    /// <summary>
    /// Draw calls this as well before it asks for a new draw, so that an old promise is not shown
    /// if the request fails.
    /// </summary>
    static void ForgetDraw(ClaimRewardType type)
    {
        using var session = new Session();
        new PreSorteioRepository(session).DeleteByType(type);
    }

    /// <summary>
    /// Joins a secret word, the coins, the token and a second secret word, in this order, and
    /// hashes the text. Coins of 25 add "25", null adds nothing. The invariant culture keeps the
    /// number's form the same on each device.
    /// </summary>
    static string HashOf(Player player, int? coins)
    {
        var secret = SharedSecret.Current;
        return MD5Helper.CalculateMD5Hash(
            string.Create(
                CultureInfo.InvariantCulture,
                $"{secret.Word("reward.1", 9)}{coins}{player.Token}{secret.Word("reward.2", 14)}"
            )
        );
    }
}
