/*
 * Brings two reward claims to one callback shape, a success flag and the response: a login
 * succeeds when its rewards are not null, and the free tokens' middle value is dropped.
 */
namespace Quorvel.Pelliwick.Controller.Shop;

using System;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Service.Model;

/// <summary>What the shop pays.</summary>
static class ShopRewards
{
    public static void ClaimFacebookLogin(Action<bool, Response?> done) => AchievementService.TrackAndClaimFacebookLogin((rewards, response) => done(rewards is not null, response));

    public static void ClaimFreeTokens(Action<bool, Response?> done) => RewardService.ClaimFreeTokens((success, _, response) => done(success, response));
}
