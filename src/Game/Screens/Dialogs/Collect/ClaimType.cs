namespace Quorvel.Pelliwick.Controller.Modal.Collect;

/// <summary>What the rewards in the collect dialog are for.</summary>
public enum ClaimType
{
    UNKNOWN = 0,
    DAILY_REWARD = 1,

    /// <summary>Friends came through the player's invitation.</summary>
    APP_INVITE = 2,
    FACEBOOK_LOGIN = 3,

    /// <summary>The player came through a friend's invitation.</summary>
    APP_INVITE_JOINED = 4,
    REWARDED_AD = 5,
    REWARDED_AD_FREE_TOKEN = 6,
    REDEEM_CODE = 8,
    PUZZLE_STREAK = 9,

    /// <summary>The code in the news of the makers' birthday.</summary>
    RedeemCodeAniv = 10,
}
