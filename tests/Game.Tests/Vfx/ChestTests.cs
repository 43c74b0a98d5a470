namespace Quorvel.Pelliwick.Tests.Vfx;

using System;
using System.Collections.Generic;
using System.Linq;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.Chest;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface;
using Xunit;
using Player = Quorvel.Engine.Player;

public sealed class ChestTests : IDisposable
{
    sealed class Tray : ICollectTray, ICollectTrayItem
    {
        Element ICollectTrayItem.Element { get; } = new("Item");

        void ICollectTray.Setup(List<ConsumableReward>? rewards) { }

        ICollectTrayItem ICollectTray.GetRewardController(RewardType reward) => this;

        void ICollectTrayItem.BackgroundBlink() { }

        void ICollectTrayItem.Increment(int amount) { }
    }

    sealed class Chest : BaseChestController
    {
        public readonly List<string> Told = [];

        public void Open(params RewardType[] prizes)
        {
            Parts.Skull.TimeScale = 1;
            OnRewardsOut = () => Told.Add("out");
            OnCompleteRewardsOut = _ => Told.Add("end");
            RewardsOut([.. prizes.Select(static prize => new ConsumableReward(prize, 2))]);
        }
    }

    readonly Player player = new();
    readonly Chest chest;

    public ChestTests()
    {
        var holder = new Element("Chest", Place.Fill);
        chest = new() { Parts = ChestTemplates.Furnish(holder, new Tray()) };
        holder.Add(chest);
        player.Show(holder);
        chest.Init();
        SkipChestAnimationController.CanSkipChestAnimations = static () => true;
    }

    public void Dispose()
    {
        SkipChestAnimationController.CanSkipChestAnimations = static () => false;
        player.Dispose();
    }

    [Theory]
    [InlineData(0, false, "01_puzzle_charge", false)]
    [InlineData(3, false, "04_puzzle_charge", false)]
    [InlineData(3, true, "03_puzzle_charge", false)]
    [InlineData(5, true, "05_puzzle_charge", true)]
    [InlineData(5, false, "06_jump_chest_completed", true)]
    public void It_stands_still_with_the_lights_of_the_solved_puzzles(int solved, bool justSolved, string pose, bool opens)
    {
        chest.Setup(startVisible: true, solved, justSolved, 500);
        player.Play(0.5);
        Assert.Equal((pose, opens, 0f), (chest.SkullTrack!.Name, chest.CanBeOpened, chest.Parts.Skull.TimeScale));
        Assert.Equal(0.799f, chest.Parts.Skull.Element.Scale.X, 0.001f);
    }

    [Fact]
    public void Prizes_come_out_one_by_one_into_a_row_and_float()
    {
        chest.Setup(true, 5, false, 700);
        chest.Open(RewardType.COIN, RewardType.POWERUP_ANAGRAM, RewardType.POWERUP_REVEAL_LETTER);
        player.Play(1);
        Assert.All(chest.Rewards, static prize => Assert.Equal(0, prize.Element.Scale.X));
        player.Play(2);
        Assert.Equal([true, false, false], chest.Rewards.Select(static prize => prize.Element.Scale.X > 0.5f));
        player.Play(4);
        Assert.Equal(["out", "end"], chest.Told);
        Assert.Equal("09_empty_float_idle", chest.Parts.Skull.Current()!.Name);
        Assert.Equal([0.2f, 0.4f, 0.6f], chest.Rewards.Select(static prize => MathF.Round(prize.Element.AnchorMin.X, 3)));
    }

    [Fact]
    public void A_tap_brings_all_out_at_once_and_of_six_prizes_five_are_shown()
    {
        chest.Setup(true, 5, false, 700);
        chest.Open(RewardType.COIN, RewardType.POWERUP_ANAGRAM, RewardType.POWERUP_REVEAL_LETTER, RewardType.POWERUP_REVEAL_WORD, RewardType.POWERUP_LETTERS_RAIN, RewardType.Revu);
        player.Play(2);
        chest.Parts.SkipAnim.SkipAnimation();
        Assert.Equal(["out", "end"], chest.Told);
        Assert.Equal(5, chest.Rewards.Count);
        player.Play(1);
        Assert.Equal(["out", "end"], chest.Told);
        Assert.All(chest.Rewards, static prize => Assert.True(prize.Element.Scale.X > 1));
    }
}
