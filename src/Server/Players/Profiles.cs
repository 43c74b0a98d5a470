namespace Quorvel.Pelliwick.Server.Players;

using System.Globalization;
using System.Text;
using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Web;

/// <summary>How players show themselves.</summary>
sealed class Profiles(Texts texts, FixedAnswers answers, Library library)
{
    const int Names = 8;
    const int PictureSize = 256;

    /// <summary>Letters that look like nothing.</summary>
    const string Blanks = "\u115F\u1160\u2800\u3164\uFFA0";

    public void AddTo(Routes routes)
    {
        routes.Post("Profile/Me", Own);
        routes.Post("Profile/Edit", Edit);
        routes.Post("Avatar/Config", _ => new JsonObject
        {
            ["Config"] = new JsonObject { ["Price"] = Avatar.Price, ["DefaultAvatar"] = Avatar.All[0].Id },
            ["Avatars"] = new JsonArray([.. Avatar.All.Select(Record)]),
        });
        routes.Post("Avatar/Buy", (call, player) =>
        {
            var id = call.Id("avatarId");
            if (
                Avatar.All.Any(avatar => avatar.Id == id && avatar.ForCoins)
                && player.Coins >= Avatar.Price
                && player.BoughtAvatars.Add(id)
            )
                player.Coins -= Avatar.Price;
            return new JsonObject
            {
                ["AvatarPurchase"] = new JsonObject { ["AvatarId"] = player.BoughtAvatars.Contains(id) ? id : Guid.Empty },
                ["PlayerRefresh"] = Wallet.Refresh(player),
            };
        });
        routes.Get("Avatar/Get", call =>
            Avatar.All.FirstOrDefault(avatar => avatar.Id == call.Id("id")) is { } avatar ? Picture(avatar.Name) : Reply.Missing
        );

        // Members of the social network have no face of their own.
        routes.Get("Network/Picture", static _ => Picture("astronaut"));
    }

    static Reply Picture(string name) => Reply.Picture("avatars/" + name, PictureSize);

    static JsonObject Record(Avatar avatar) =>
        avatar switch
        {
            { ForCoins: true } => new() { ["Id"] = avatar.Id, ["UnlockMethod"] = 2 },
            { World: 0 } => new() { ["Id"] = avatar.Id, ["UnlockMethod"] = 1 },
            _ => new()
            {
                ["Id"] = avatar.Id,
                ["UnlockMethod"] = 4,
                ["ProgressUnlockWorldNumber"] = avatar.World,
                ["ProgressUnlockGroupIndex"] = avatar.Group,
            },
        };

    JsonObject Edit(Call call, Player player)
    {
        if (call.Has("Username"))
        {
            var rules = answers.First("Config")["Profile"]!;
            var name = string.Concat(call.Text("Username").EnumerateRunes().Where(IsSeen)).Trim();
            if (name.Length < (int)rules["MinUsernameChars"]! || name.Length > (int)rules["MaxUsernameChars"]!)
                throw Refusal.Wrong("Username");
            player.Name = name;
        }

        if (call.Has("avatar"))
        {
            var id = call.Id("avatar");
            player.Avatar = Avatar.All.Any(avatar => avatar.Id == id && avatar.IsOpenTo(player))
                ? id
                : throw Refusal.Wrong("avatar");
        }

        if (call.Has("UseFacebookAvatar"))
            player.ShowsMemberPicture = call.Flag("UseFacebookAvatar") && player.Member.Length > 0;
        if (call.Has("Anonymous"))
            player.Anonymous = call.Flag("Anonymous");
        if (call.Has("ShowOnlineStatus"))
            player.ShowsOnline = call.Flag("ShowOnlineStatus");
        return Own(call, player);
    }

    /// <summary>False for line breaks, and for signs without a width or a shape.</summary>
    static bool IsSeen(Rune sign) =>
        !Blanks.EnumerateRunes().Contains(sign)
        && Rune.GetUnicodeCategory(sign)
            is not (
                UnicodeCategory.Control
                or UnicodeCategory.Format
                or UnicodeCategory.LineSeparator
                or UnicodeCategory.ParagraphSeparator
            );

    /// <summary>What every player may know of another one.</summary>
    public JsonObject Public(Call call, Player player) =>
        new()
        {
            ["Id"] = player.Id,
            ["Code"] = player.Code,
            ["Username"] =
                player.Name.Length > 0
                    ? player.Name
                    : texts[call.Reading, $"player_name_{(player.Id.ToByteArray()[0] % Names) + 1}"],
            ["Avatar"] = player.Avatar != Guid.Empty ? player.Avatar : Avatar.All[0].Id,
            ["Online"] = player.SeemsOnline,
            ["UseFacebookAvatar"] = player.ShowsMemberPicture && !player.Anonymous,
            ["FacebookId"] = player.Anonymous ? "" : player.Member,
            ["FacebookName"] = "",
            ["Progresso"] = new JsonObject
            {
                ["Mundo"] = player.Furthest.World,
                ["GrupoDeFases"] = player.Furthest.Group,
                ["Fases"] = player.Furthest.Places.Count,
            },
            ["VersusAllTimeBestWinStreak"] = player.Versus.Best,
            ["Level"] = library.LevelOf(player),
        };

    JsonObject Own(Call call, Player player)
    {
        var profile = Public(call, player);
        player.Name = profile["Username"]!.GetValue<string>();
        player.Avatar = profile["Avatar"]!.GetValue<Guid>();
        profile["UseFacebookAvatar"] = player.ShowsMemberPicture;
        profile["FacebookId"] = player.Member;
        profile["VersusCurrentWinStreak"] = player.Versus.Current;
        profile["VersusWeekBestWinStreak"] = player.Versus.WeekBest;
        profile["Anonymous"] = player.Anonymous;
        profile["ShowOnlineStatus"] = player.ShowsOnline;
        profile["PurchasedAvatars"] = new JsonArray([.. player.BoughtAvatars]);
        profile["BlockList"] = new JsonArray([.. player.Friends.Blocked]);
        return profile;
    }
}
