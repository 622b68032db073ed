using Shared;
using ZV.Logic;
using ZV.UI;
using static Shared.PartyRaid_ModeState;

namespace ZV.Tests;

public sealed class PartyDungeonTests : SocialTest
{
    private readonly GameMode.MultiRaid _raid = new();

    public PartyDungeonTests()
    {
        World.Instance._gamemode = _raid;
        Me.AwakenData = new();
    }

    [Theory]
    [InlineData(240, 0, new[] { 5, 1 })]
    [InlineData(4000, 3800, new[] { 1 })]
    [InlineData(4000, 3990, new int[0])]
    public void ARaidAnnouncesTheMinutesLeftOnce(int total, int elapsed, int[] minutes)
    {
        MultiRaid.ReceivedModeCurrentState(0, 0, (byte)PartyRaid_Progress, total, elapsed);
        for (var second = 0; second < 300; second++)
            _raid.update(1);
        Assert.Equal(minutes.Select(left => Text(T_MESSAGE_GREATBATTLE_TIMEREMAIN, left)), TakeFeed());
    }

    [Fact]
    public void ARaidBindsItsHeroOnce()
    {
        MultiRaid.ReceivedPartyRaidBelong(0);
        MultiRaid.ReceivedPartyRaidBelong(0);
        Assert.Single(TakeFeed());
        Assert.True(MultiRaid.GetBinded());
        Assert.False(MultiRaid.KickablePartyMember(5));
    }

    [Theory]
    [InlineData(1, 1, 11, DungeonResult.DisplayType.Clear)]
    [InlineData(1, 5, 11, DungeonResult.DisplayType.Fail)]
    [InlineData(0, 4, 5, DungeonResult.DisplayType.Fail)]
    public void AResultListsWhatWasGainedAndOnlyTheParty(
        byte rank,
        byte clearType,
        int gained,
        DungeonResult.DisplayType shown
    )
    {
        var potions = Own("Consume_Potion_1", 2);
        foreach (var stack in (int[])[5, 8])
        {
            List<ItemData> drop = [Changed(potions, record => record.ItemStack = stack)];
            _raid.AddDropGainItem(drop);
            Bag.UpdateItems(drop);
        }
        PartyRaidResult mine = new()
        {
            HIDX = HeroIdx,
            ClearType = clearType,
            AddExp = -1,
            ItemDatas = [Changed(potions, record => record.ItemStack = 13)],
        };

        PartyOutcome outcome = new(
            _raid,
            0,
            rank,
            0,
            [MemberResult.Of(new PartyRaidResult { HIDX = 999 }), MemberResult.Of(mine)]
        );

        Assert.True(Assert.Single(outcome.Members).IsMine);
        Assert.Equal(gained, Assert.Single(outcome.Data.GainItemList).ItemStack);
        Assert.Equal((shown, 0), (outcome.Data.DisplayType, outcome.Data.GainExp));

        outcome.GiveRewards();
        Assert.Equal(13, Bag.GetItemTotalCount(Id("Consume_Potion_1")));
    }

    [Fact]
    public void WhatWasFoundAndUsedDuringARunIsListedAndStaysUsed()
    {
        var potions = Own("Consume_Potion_1", 2);
        Find(5);
        Bag.UpdateItems([Changed(potions, record => record.ItemStack = 1)]);
        Find(2);

        PartyOutcome outcome = new(
            _raid,
            0,
            1,
            0,
            [
                MemberResult.Of(new PartyRaidResult { HIDX = 999 }),
                MemberResult.Of(new PartyRaidResult { HIDX = HeroIdx }),
            ]
        );
        outcome.GiveRewards();

        Assert.Equal(4, Assert.Single(outcome.Data.GainItemList).ItemStack);
        Assert.Equal(2, Bag.GetItemTotalCount(Id("Consume_Potion_1")));

        void Find(int stack)
        {
            List<ItemData> drop = [Changed(potions, record => record.ItemStack = stack)];
            _raid.AddDropGainItem(drop);
            Bag.UpdateItems(drop);
        }
    }

    [Theory]
    [InlineData(0, 20, false)]
    [InlineData(5, 15, false)]
    [InlineData(10, 0, true)]
    public void EtherBeyondTheWingsIsNotShownAsGained(int excess, int shown, bool isFull)
    {
        Give(CurrencyType.Ether, Logic.Wing.GetMaxEther() + excess);
        DungeonResult.Data data = new() { GainEther = 20 };
        EliteMatch.CapEther(data, 10);
        Assert.Equal((shown, isFull), (data.GainEther, data.IsFullThirdCurrency));
    }
}
