/*
 * Redeems a code in the player's name and books what it brings. RedeemCode sends the code; the
 * handler of the answer updates wallet and library through ProcessRewards and TakeBooks and fills
 * three locals, which the final handler then passes to the callback.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Qson;
using ConsumableReward = Quorvel.Pelliwick.Domain.ConsumableReward;

// Codes that the player types in, or that come with the news.
public abstract partial class RewardService
{
    const string ACTION_REDEEM_CODE = ACTION_CLAIM + "/RedeemCode";

    /// <summary>
    /// With success false, result is UNKNOWN and the rest is null, the response included.
    /// </summary>
    public delegate void RedeemCallback(
        bool success,
        RedeemResultType result,
        List<ConsumableReward>? rewards,
        IBook? book,
        Response? response
    );

    /// <summary>
    /// The server's number is cast straight to this enum, so the values must stay as they are. A
    /// number without a name here passes through unchanged.
    /// </summary>
    public enum RedeemResultType
    {
        /// <summary>There was no answer.</summary>
        UNKNOWN = 0,
        SUCCESS_REWARDED = 1,
        SUCCESS_PARTNER_REWARDED = 2,
        SUCCESS_PARTNER_PREVIOUSLY_REWARDED = 3,
        FAILURE_CODE_INVALID = 4,
        FAILURE_CODE_EXPIRED = 5,
        FAILURE_CODE_USED = 6,
    }

    /// <summary>A refused code is a success too: the result tells why.</summary>
    public static void RedeemCode(string code, RedeemCallback callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(false, RedeemResultType.UNKNOWN, null, null, null);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("code", code);
        var result = RedeemResultType.UNKNOWN;
        List<ConsumableReward>? rewards = null;
        IBook? book = null;
        FetchOnce(
            $"code {code}",
            ACTION_REDEEM_CODE,
            form,
            response =>
            {
                // Only the first record counts. It is written back to text so that it can be
                // parsed again as a typed RedeemCode.
                var record = Qson.Interface.Qson.ParseThenFromQson<RedeemCode>(JsonText.Write(response.Records![0]))!;
                var reward = record.Reward!;
                var won = reward.ChestContents!.ConvertAll(static one => (ConsumableReward)ConsumableRewardHelper.ToDomain(one));
                // The result and the rewards are set last: if the wallet or the books cannot be
                // updated, they stay UNKNOWN and null.
                ProcessRewards(PlayerRefreshHelper.ToDomain(record.PlayerRefresh!), won);
                book = TakeBooks(reward.BookReward);
                (result, rewards) = ((RedeemResultType)reward.ResultType, won);
            },
            (ok, response) =>
            {
                if (ok)
                    callback(true, result, rewards, book, response);
                else
                    callback(false, RedeemResultType.UNKNOWN, null, null, null);
            }
        );
    }

    /// <summary>The first of the books, if there are any.</summary>
    static IBook? TakeBooks(BookReward? reward)
    {
        // Covers a missing reward, a missing list and an empty one, so books[0] below exists.
        if (reward?.RewardedBooks is not { Count: > 0 } rewarded)
            return null;
        var books = rewarded.ConvertAll(static one => BookLibraryHelper.ToDomain(one.Book!));
        GetService<ILibraryService>()
            .UpdateLocalLibraryInformations(
                books,
                rewarded.ConvertAll(static one => BookLibraryHelper.ToDomain(one.Theme!)),
                BookLibraryHelper.ToDomain(reward.PlayerBookLibrary!)
            );
        // The library was given all the books; the caller gets only this one to show.
        return books[0];
    }
}
