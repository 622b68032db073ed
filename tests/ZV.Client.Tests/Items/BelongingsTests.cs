/*
 * Checks that belongings such as talismans, wings, rides, fairies, costumes, titles and
 * collections give the hero their stats once, and that stats of removed ones go again. A test
 * usually calls a controller, plays the server's reply with Answer under the name of the request,
 * and reads the sum with Stat. RebuildHero followed by ApplyStatAfterMapLoading covers a new hero,
 * on whom the stats have to be put again. The local functions build records with a fixed index, so
 * that two records stand for the same belonging in different states.
 */
using Shared;
using ZV.Logic;

namespace ZV.Tests;

public sealed class BelongingsTests : ItemTest
{
    [Fact]
    public void ATalismanCountsWhileItIsOnTheBoard()
    {
        var talismans = Me.TalismanContainer;
        talismans.AddData(TalismanStorageType.Equip, Charm(0));
        Assert.Equal(2, Stat(STAT_AttackAdd));

        Talisman.Req_TalismanEnchant(1, [], 1);
        // The reply carries the same talisman at level 4. Its 6 points must replace the 2 of level
        // 0; adding them would give 8.
        Answer(
            "Req_TalismanEnchant",
            TalismanMessage.TALISMAN_SUCCESS,
            ListOf<byte>(1),
            ListOf(Charm(4)),
            ListOf<ItemData>(),
            ListOf<CostData>()
        );
        Assert.Equal(6, Stat(STAT_AttackAdd));

        RebuildHero();
        // The rebuilt hero needs its stats applied again, and the unchanged 6 shows that this
        // neither loses nor doubles them.
        Talisman.ApplyStatAfterMapLoading();
        Assert.Equal(6, Stat(STAT_AttackAdd));
        talismans.RemoveData(TalismanStorageType.Equip, 1);
        Assert.Equal(0, Stat(STAT_AttackAdd));

        static TalismanData Charm(short level) =>
            new()
            {
                ItemIdx = 1,
                StackCount = 1,
                EnchantLevel = level,
                StorageType = TalismanStorageType.Equip,
                TalismanOptionDataList = [new() { OptionIndex = 1 }],
            };
    }

    [Fact]
    public void HoldingTheFeedButtonStopsAtTheHighestLevelAndSendsOneSum()
    {
        var id = Id("Wing_01_1");
        Wing.WingUpdate([
            new()
            {
                WingIdx = 7,
                ZParamID = id,
                IsEquipped = true,
            },
        ]);
        Wing.ApplyStatAfterMapLoading();
        Assert.Equal(12 + 3, Stat(STAT_AttackAdd));

        Give(CurrencyType.Ether, 5000);
        Wing.OnPressEtherBtn_Start(id);
        // Far more ticks than the wing can use. They merely add up, and the release sends one
        // request with the sum: 1000, although 5000 ether is at hand.
        for (var step = 0; step < 200; step++)
            Wing.OnPressEtherBtn_Interval(id);
        Wing.OnPressEtherBtn_Finish(id);
        Assert.Equal([7L, 1000], Assert.Single(Sent).Arguments[..2]);

        // The reply states the new totals: 1000 ether in the wing and 4000 left of the 5000.
        Answer(
            "ReqEnchantWing",
            new Shared.WingData
            {
                WingIdx = 7,
                ZParamID = id,
                IsEquipped = true,
                AccEther = 1000,
            },
            4000
        );
        Assert.Equal(
            (20 + 12, 80 + 50, 4000),
            (Stat(STAT_AttackAdd), Stat(STAT_MaxHPAdd), Holdings.Of(CurrencyType.Ether))
        );

        var wing = Me.WingContainer.GetEquippedWing();
        Give(CurrencyType.Gold, 20000);
        // Gold alone does not allow the promotion; the ten feathers below complete the price.
        Assert.False(Wing.PromotionChecker(wing, true));
        Own("Material_Feather", 10);
        Assert.True(Wing.PromotionChecker(wing, true));
    }

    [Fact]
    public void SwappingWingsTakesOneOffAndThenPutsTheOtherOn()
    {
        Wing.WingUpdate([Pair(1, true), Pair(2, false)]);
        Wing.ApplyStatAfterMapLoading();
        // Taken as the base, so that the check below sees the swap alone, whatever else adds to
        // these two stats.
        var (attack, defence) = (Stat(STAT_AttackAdd), Stat(STAT_DefenceAdd));

        Wing.OnClickEquipBtn(Id("Wing_02_1"));
        // The replies must come in this order, since the worn wing is taken off first and the
        // other is put on after that. The net effect is 12 attack lost and 12 defence gained.
        Answer("ReqUnEquipWing", ListOf(Pair(1, false)));
        Answer("ReqEquipWing", ListOf(Pair(2, true)));
        Assert.Equal((attack - 12, defence + 12), (Stat(STAT_AttackAdd), Stat(STAT_DefenceAdd)));

        Shared.WingData Pair(int line, bool isWorn) =>
            new()
            {
                WingIdx = line,
                ZParamID = Id($"Wing_0{line}_1"),
                IsEquipped = isWorn,
            };
    }

    [Fact]
    public void RidingAddsSpeedButNoBattlePowerAndEndsAtOnceWhenAsked()
    {
        var walking = Hero.getMoveSpeed();
        Ride.UpdateRideDataList([Horse(false)]);
        // The same ride is listed a second time. The sum must stay at 55 and not grow to 110, and
        // it counts although nobody is riding yet.
        Ride.UpdateRideDataList([Horse(false)]);
        Assert.Equal(30 + 25, Stat(STAT_MaxHPAdd));

        Ride.ReqLoadRide(3);
        // The flag blocks the ride while the request is under way, and the reply sets it back to
        // None.
        Assert.Equal(Ride.RideLimitFlag.PacketProcess, Ride.RideLimit);
        Answer("ReqLoadRide", ListOf(Horse(true)));
        Assert.Equal(walking + 3, Hero.getMoveSpeed(), 0.01f);
        // The extra speed reaches the hero but not the separate stats from which battle power is
        // reckoned.
        Assert.Equal(
            (0, Ride.RideLimitFlag.None),
            (Hero._StatForBattlePower!.getStat(STAT_MoveSpeedAdd), Ride.RideLimit)
        );

        Ride.ReqUnLoadRideImmediate(3);
        // No reply has been given yet, so the speed must fall with the call itself, while the
        // server is still told.
        Assert.Equal(walking, Hero.getMoveSpeed());
        Assert.Equal("ReqUnLoadRide", Sent[^1].Name);

        RideData Horse(bool isRidden) =>
            new()
            {
                Idx = 3,
                ZParamID = Id("Ride_01_1"),
                IsEquipped = true,
                IsLoad = isRidden,
            };
    }

    [Fact]
    public void AFairyGivesTheStatsOfItsCurrentLevelOnly()
    {
        var wishes = Own("Fairy_Piece_01", 10);
        Fairy.ReqActiveFairy(Id("Fairy_Ember"));
        // The ten pieces are used up by the reply, so the bag ends empty as the fairy's first 2
        // attack points arrive.
        Answer("ReqActiveFairy", Ember(1, 1), Left(wishes, 0), ListOf<CostData>());
        Assert.Equal((2, 0), (Stat(STAT_AttackAdd), Bag.GetHaveItemCount()));

        Fairy.ResGetFairyList([Ember(2, 3)]);
        RebuildHero();
        Fairy.ApplyStatAfterMapLoading();
        // At grade 2 and level 3 the fairy gives 12 in total. The 2 points of its first level must
        // not be added to that.
        Assert.Equal(12, Stat(STAT_AttackAdd));

        FairyData Ember(byte grade, short level) =>
            new()
            {
                FairyIdx = 1,
                ZParamID = Id("Fairy_Ember"),
                grade = grade,
                EnchantLevel = level,
            };
    }

    [Fact]
    public void ACostumeBatchShowsOnlyAtItsEndAndForgetsNoSpentStack()
    {
        // Two stacks of the same piece: the first step uses up the 4, the second takes 6 of the
        // 20.
        var (first, second) = (Own("Costume_Piece_Dress_2", 4), Own("Costume_Piece_Dress_2", 20));
        Costume.Send_CostumeList([Dress(1)], reward: true);
        // Selected by hand, because the card read at the end is the one selected in the container.
        Me.CostumeContainer.CurrSelectCardDataZParamID = Dress(1).ZParamID;
        var done = 0;

        Costume.ReqEnchantCostume(2, () => done++);
        Answer("ReqEnchantCostume", Dress(2), Left(first, 0), ListOf<CostData>());
        // After the first of two replies the caller has not been called back, and the second
        // request has not gone out. It takes the Update below to send it.
        Assert.Equal((40, 0, 1), (Stat(STAT_MaxHPAdd), done, Sent.Count));
        Costume.Update(0);
        Answer("ReqEnchantCostume", Dress(3), Left(second, 14), ListOf<CostData>());

        var card = Me.CostumeContainer.GetSelectCardItemData()!;
        Assert.Equal((120, 3, 1), (Stat(STAT_MaxHPAdd), Stat(STAT_DefenceAdd), done));
        // The 14 pieces are what the second stack has left, so the spent first stack must no
        // longer be counted. The next level asks for 8.
        Assert.Equal((14, 8), (card.currPieceCount, card.requirePieceCount));
        Assert.Equal(
            [false, true],
            Costume.GetCostumeEffectData(card.zparamData.StatGroupID, 2).Select(line => line.isLock)
        );
    }

    [Fact]
    public void ACostumeListedTwiceComesOffAtOnce()
    {
        var chest = Own("Equip_Warrior_set01_chest01");
        Costume.Send_CostumeList([Dress(1, isWorn: true)]);
        // The repeated list must not store the costume twice. With a second copy, the single
        // removal below would leave one still worn.
        Costume.Send_CostumeList([Dress(1, isWorn: true)]);
        Assert.True(Costume.IsEquippedCostume(chest));

        Costume.ReqUnEquipCostume(9, null);
        Answer("ReqUnEquipCostume", ListOf(Dress(1)));
        Assert.False(Costume.IsEquippedCostume(chest));
    }

    [Fact]
    public void TitlesAddEachBonusStepOnce()
    {
        Title.ReceiveTitleList([1], 1);
        Title.ApplyStatAfterMapLoading();
        // Title 1 is repeated here and must not count again. Two different titles give 20, and the
        // next three add 40 and 60, with the -1 among them leaving the sum alone.
        Title.SendHeroTitleList([1, 2]);
        Assert.Equal(20, Stat(STAT_MaxHPAdd));
        Title.SendHeroTitleList([3, 4, 5, -1]);
        Assert.Equal(20 + 40 + 60, Stat(STAT_MaxHPAdd));

        Me.TitleContainer.SelectedTitle = false;
        Title.ReqSelectTitle();
        // The request carries the cleared choice together with title 1. Once it is answered, no
        // title may remain selected.
        Assert.Equal([false, 1], Sent[^1].Arguments[..2]);
        Answer("ReqSelectTitle");
        Assert.DoesNotContain(Me.TitleContainer.GetTitleList(), title => title.Select);
    }

    [Fact]
    public void ACompletedCollectionCountsOnceForEachHero()
    {
        // Finds the row by the item it demands, so the test does not depend on the row's index.
        var entry = ZParam.FindData(
            Design.data_CollectionInfo,
            row => row.Demand_ItemID == Id("Material_Essence_Field")
        )!;
        List<Shared.Collection> records =
        [
            new() { index = entry.Index, complete = true },
            new() { index = entry.Index - 1 },
        ];
        Logic.Collection.Send_CollectionInfo(records);
        // A repeated list must leave the 40 as it is, and the neighbouring record, which is not
        // complete, adds nothing.
        Logic.Collection.Send_CollectionInfo(records);
        Assert.Equal(40, Stat(STAT_MaxHPAdd));

        RebuildHero();
        Logic.Collection.ApplyStatAfterMapLoading();
        Logic.Collection.Req_CollectionInfo(true, null);
        Answer("Req_CollectionInfo", records, 0);
        Assert.Equal(40, Stat(STAT_MaxHPAdd));
    }

    /// <summary>
    /// Index and id stay the same for each call, so the records describe one costume at various
    /// levels.
    /// </summary>
    private CostumeData Dress(short level, bool isWorn = false) =>
        new()
        {
            CostumeIdx = 9,
            ZParamID = Id("Costume_Warrior_Dress_2"),
            EnchantLevel = level,
            IsEquipped = isWorn,
        };
}
