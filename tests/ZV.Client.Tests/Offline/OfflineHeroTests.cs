using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Tests;

public sealed class OfflineHeroTests : OfflineTest
{
    [Fact]
    public void ReadyHeroesAreMadeOnceAndCreatedOnesStay()
    {
        Main.AllHeroReady = true;
        var first = Ask<SharedWeb.ResAccountInfo>(done => Contents.ReqAccountInfo("", 1, done))
            .AccountDataList[0]
            .HeroList;
        Assert.Equal(
            [_ID_Hero.H_Warrior, _ID_Hero.H_Assassin, _ID_Hero.H_Mage, _ID_Hero.H_Gunslinger],
            first.Select(hero => (_ID_Hero)hero.ZParamID)
        );

        Create(AllianceType.Zivaradi);
        Ask<SharedWeb.ResDeleteHero>(done => Contents.ReqDeleteHero("", 1, 1, 2, default, done));
        Interface.setup();
        Assert.Equal([1, 3, 4, 5], Listed().Select(hero => hero.HIDX));
    }

    [Theory]
    [InlineData(AllianceType.Verere, 1, 1478)]
    [InlineData(AllianceType.Zivaradi, 2, 15465)]
    public void ANewHeroEntersAbleToFightTalkAndStore(AllianceType realm, int faction, int map)
    {
        var hero = Enter(Create(realm));

        Assert.Equal(
            (faction, map, ChatState.CHAT_STATE_NORMAL),
            (hero.FactionGroupType, hero.LastZoneZParamID, (ChatState)hero.ChatState)
        );
        Assert.True(hero.HP > 0);
        Assert.NotEmpty(hero.HeroShapeData!.Face);
        Assert.NotEmpty(hero.SkillDataList);
        Assert.InRange(hero.SkillQuickSlotZParamIDs.Count, 4, 8);
        Assert.True(Interface.client<IChat>().IsLogin);

        Me.Req_CostDatas(null);
        Assert.All(
            Enum.GetValues<ItemState>().Select(ItemStorage.Of).OfType<ItemStorage>(),
            storage => Assert.True(storage.Capacity > 0)
        );
    }

    [Fact]
    public void NothingIsLostOverAZoneMoveOrAVisitToTheLobby()
    {
        var created = Create(AllianceType.Verere);
        var hero = Enter(created);
        Me.prepareInitialServerDataFlags();
        for (InitialServerDataType kind = 0; kind < InitialServerDataType.Max; kind++)
            Me.checkInitialServerDataLoad(kind, out _);
        var sword = Own("Equip_Warrior_set01_weapon03");
        (hero.Level, hero.Exp, hero.SkillDataList[0].Level, hero.EquippedItemList) = (7, 900, 3, [sword.DBData]);
        Give(CurrencyType.Gold, 5);
        var swordIdx = sword.Idx;
        Me.PassiveCardList = [new()];
        Me.CurrentHeroSpellPatternData = [new() { PageNum = 1, AccEXP = 70 }];
        Me.TalismanContainer.Input_Data([], [new() { ItemIdx = 8 }]);
        (Bag.JewelleryBoxSlotDatas, Bag.JewelleryBoxEquipCount) = ([new()], 21);
        Bag.AddRelicRegisterSlots([new() { SlotIdx = 2, RemainTime = 500 }]);

        var moved = Ask<HeroData>(done => Server.Req_MoveZone(15465, MoveZoneType.Portal, (_, _, _) => { }, done));
        Assert.Equal((7, 900, 3, 1), Summary(moved));

        Interface.client<IGame>().GameStateLeave();
        Me.removeContainers(false);
        Me.prepareContainers(false);
        Assert.Equal(7, Assert.Single(Listed()).Level);
        created.IsOwnerHeroNameChange = 1;
        Ask<SharedWeb.ResChangeHeroName>(done => Contents.ReqChangeHeroName("", 1, created.HIDX, "Birch", done));
        var returned = Enter(created);
        Assert.Equal(((7, 900, 3, 1), "Birch"), (Summary(returned), returned.HeroName));
        Me.Req_CostDatas(null);
        Ask<bool>(done => Logic.Items.RequestItemListInInventory(() => done(true)));
        Assert.Equal((5, swordIdx), (Holdings.Gold, Assert.Single(Bag.haveAllItemList).Idx));
        Assert.Single(Ask<List<PassiveCard>>(Server.Req_PassiveCardInfo));
        Assert.Single(
            Ask<List<TalismanData>>(done => Server.Req_TalismanListInStorage((_, _, stored, _, _) => done(stored)))
        );
        Assert.Equal(
            (1, 21),
            Ask<(int, int)>(done => Server.ReqJewelleryBoxData((slots, size) => done((slots.Count, size))))
        );
        Ask<bool>(done => Server.ReqGetSpellPatternData(() => done(true)));
        Assert.Equal(70, Me.CurrentHeroSpellPatternData[0].AccEXP);
        Server.ReqGetTimeSlotDatas();
        Await();
        Assert.Equal(1, Assert.Single(Bag.relicRegisterSlots).SlotIdx);

        static (int, int, int, int) Summary(HeroData hero) =>
            (hero.Level, hero.Exp, hero.SkillDataList[0].Level, hero.EquippedItemList.Count);
    }

    [Theory]
    [InlineData(CurrencyType.BloodWing, 20, 25, 22)]
    [InlineData(CurrencyType.BloodWing, 29, 25, 30)]
    [InlineData(CurrencyType.EliteTickets, 1, 25, 1)]
    [InlineData(CurrencyType.EliteTickets, 1, 3 * 24 * 60, 5)]
    public void TicketsComeBackWithTheirTimeWhereverTheHeroIs(CurrencyType ticket, int held, int minutes, int then)
    {
        var tickets = HeroJournal.Current.Tickets;
        Assert.True(tickets.SecondsToRefill(ticket, held) > 0);
        Host.StartDate += TimeSpan.FromMinutes(minutes);

        var refilled = tickets.Refill(_ => held).Select(cost => cost.CostSet).ToList();
        Assert.Equal(then, refilled.Find(cost => CurrencyContainer.ConvertToCurrencyType(cost) == ticket)!.Amount);
    }

    [Fact]
    public void ANewHeroHasSeenNothingYet()
    {
        const int Seen = 5;
        var hero = Create(AllianceType.Verere);
        MyHeroData.HIDX = hero.HIDX;
        BadgeManager.SetData(BadgeType.Costume, [Seen]);
        Enter(hero);
        BadgeManager.Destroy();
        BadgeManager.Init();
        Assert.False(BadgeManager.Contain(BadgeType.Costume, Seen));
    }

    [Theory]
    [InlineData(59.9f, 4, 320)]
    [InlineData(120, 2, 240)]
    [InlineData(400, 1, 200)]
    public void AClearPaysByItsTime(float seconds, int rank, int exp)
    {
        const int Fought = 50;
        var (gold, before) = (Holdings.Gold, MyHeroData.Exp += Fought);
        Me.DungeonManager.TotalElapsedTime = seconds;
        var result = Clear();

        Assert.Equal(
            (rank, (int)(seconds * 1000), Fought + exp),
            (result.RankType, result.ClearTime, result.AcquireExp)
        );
        Assert.Equal(before + exp, result.ExpLevelData.HeroExp);
        Assert.InRange(result.AcquireGold, 1900, 2100); // with the first clear
        Assert.Contains(result.CostDatas, cost => cost.CostSet.Amount == gold + result.AcquireGold);
        Assert.NotEmpty(result.UpdateItems);
    }

    [Fact]
    public void SeveralTicketsAtOnceMultiplyTheTowersPoints()
    {
        GameMode.Dungeon_Single.CurrDungeon_ClearCount = 3;
        Assert.Equal(3 * 20, Clear("Challenge_2").AcquirePoint);
        Assert.Equal(3 * 20, HeroJournal.Current.DungeonRuns.TowerPoints);
    }

    [Fact]
    public void AClearsSpoilsWaitInTheMailboxWhileTheBagIsFull()
    {
        Give(CurrencyType.InventorySize, 0);
        var letters = HeroJournal.Current.Mail.List().Count;
        Assert.Empty(Clear().UpdateItems);
        Assert.Equal(letters + 1, HeroJournal.Current.Mail.List().Count);
    }

    [Fact]
    public void ATimeOverPaysNothing()
    {
        Me.DungeonManager.InitDungeonLimitTime(1);
        Me.DungeonManager.StartDungeonTimer();
        Me.DungeonManager.update(2);

        var result = Clear();
        Assert.Equal(
            (GameClearType.GCT_TimeOver, 0, 0),
            ((GameClearType)result.ClearType, result.CostDatas.Count, result.ExpLevelData.HeroExp)
        );
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 101)]
    [InlineData(995, 2)]
    public void TheTowersRankingHasAPlaceForWhoeverHasClimbed(int points, int place)
    {
        HeroJournal.Current.DungeonRuns.TowerPoints = points;
        var ranking = Ask<List<TOCRankData>>(done => Server.Req_TOC_RankPage(1, 100, done));

        Assert.Equal(place, ranking.Find(entry => IsMyHero(entry.HeroDisplayData.HIDX))?.Rank ?? 0);
    }

    [Theory]
    [InlineData(4, 0)]
    [InlineData(15, 295)]
    public void TheDeathmatchsRankingHasAPlaceForWhoeverHasFoughtEnough(int victories, int place)
    {
        for (var match = 0; match < victories; match++)
            HeroJournal.Current.DungeonRuns.CountDeathmatch(GameClearType.GCT_Win);
        var ranking = Ask<List<DeathMatchRankData>>(done => Server.Req_DeathMatch_RankPage(276, 25, done));

        Assert.Equal(place, ranking.Find(entry => IsMyHero(entry.HeroDisplayData.HIDX))?.Rank ?? 0);
    }

    [Fact]
    public void ASeasonsPrizesComeByMailAndTheNextBegins()
    {
        var (journal, runs) = (HeroJournal.Current, HeroJournal.Current.DungeonRuns);
        runs.TowerPoints = 995;
        runs.Clear(Id("Challenge_1"), ClearRankType.Rank_S, 58_201);
        for (var match = 0; match < SharedConstants.DEATHMATCH_ABLE_CLOSING_PLAYED; match++)
            runs.CountDeathmatch(GameClearType.GCT_Win);
        OfflineAccount.AccountJournal.Guilds[0].Admit(OfflineGuild.OwnRecord());
        journal.FollowSeasons();
        Assert.NotEqual(0, runs.TowerPoints);

        Host.StartDate += TimeSpan.FromDays(Utility.DaysPerWeek);
        journal.FollowSeasons();
        journal.FollowSeasons();
        Assert.Equal(
            [("Challenge Tower", 350), ("Deathmatch", 200), ("Guild War Points", 400), ("Realm", 50)],
            journal.Mail.List().Select(letter => (letter.Title, letter.Rewards[0].Amount))
        );
        Assert.Equal((0, 0, 301), (runs.TowerPoints, runs.Deathmatches.Win, runs.Deathmatches.LastRank));
        Assert.Equal((ClearRankType.Rank_S, 0), (runs.BestOf(Id("Challenge_1")), runs.BestTimeOf(Id("Challenge_1"))));
        Await();
        Assert.Contains(
            Me.EventContainer.GetCurrentEvents(),
            each => each.EventType == EventType.EventType_PowerRanking
        );
    }

    [Fact]
    public void ANewDaysCheckInIsMarkedThoughTheGameWasLeftOpen()
    {
        // The day's quests need a map.
        Main.EnableQuest = false;
        HeroJournal.Current.FollowCheckIns();
        Await();
        Assert.DoesNotContain(BadgeState.Always, Me.EventContainer.GetEventBadgeDic().Values);

        Host.StartDate += TimeSpan.FromDays(1);
        HeroJournal.Current.FollowCheckIns();
        Await();
        Assert.Contains(BadgeState.Always, Me.EventContainer.GetEventBadgeDic().Values);
    }

    [Fact]
    public void ARestPaysWhatItHasEarnedThoughThePageStillShowsLess()
    {
        var gold = Holdings.Gold;
        HeroJournal.Current.CheckIns.RestStep = 2;
        Assert.Equal(
            Error_Event.SUCCESS,
            Ask<Error_Event>(done => Server.ReqReceiveEventOfflineReward(index: 1, done))
        );
        Assert.Equal(gold + 4000, Holdings.Gold);
    }

    [Fact]
    public void TheNextDaysGiftIsPointedOutThoughNoShopIsOpen()
    {
        Me.TimeContainer.SetDailyResetTimeInfo(
            Ask<TimeContainer.ServerTimeInfo>(Server.Req_GetRemainTimeFromDailyResetTime)
        );
        Logic.Shop.InitShopMissionResetTime();
        Logic.Shop.SetupShopGoods(null);
        Await();
        Ask<Error_Shop>(done => Server.ReqPurchasShopGoods(Gift(), 0, (result, _, _) => done(result)));
        Assert.Equal(1, Gift().BuyLimitUserCount);

        Host.StartDate += TimeSpan.FromDays(1);
        Logic.Shop.Update(0);
        Await();
        Assert.Equal(0, Gift().BuyLimitUserCount);

        static ShopGoods Gift() => Me.ShopDataContainer.GetFreeShopGoods()[0];
    }

    [Theory]
    [InlineData(49, 0)]
    [InlineData(50, 7)]
    public void TheAwakeningsRankingHasAPlaceForWhoeverHasAwakened(short level, int place)
    {
        MyHeroData.Level = level;
        Assert.Equal(
            place,
            Ask<int>(done =>
                Server.Req_GetViewRankDatas(
                    (byte)ZParamData_Ziv.Rank_Type.RT_CHAR_AWAKEN_LV,
                    1,
                    100,
                    (_, own, _) => done(own)
                )
            )
        );
    }

    [Fact]
    public void APortalArrivesAtTheNamedPointOrFails()
    {
        Assert.Equal(Error_MoveZone.SUCCESS, Take("RevivePoint"));
        Assert.NotEqual(Error_MoveZone.SUCCESS, Take("Nowhere"));

        Error_MoveZone Take(string point) =>
            Ask<Error_MoveZone>(done => Server.ReqMoveHeroPortal(1478, 1, (result, _, _, _, _) => done(result), point));
    }

    private GameResult Clear(string dungeon = "Grass_0101_Normal") =>
        Ask<GameResult>(done => Server.ReqClearSingleGame(Id(dungeon), 0, 0, (_, result) => done(result)));

    private List<SharedWeb.HeroData> Listed() =>
        Ask<SharedWeb.ResGetHeroList>(done => Contents.ReqGetHeroList("", 1, 1, done)).HeroList;

    private SharedWeb.HeroData Create(AllianceType realm) =>
        Ask<SharedWeb.ResHeroCreate>(done =>
            Contents.ReqCreateHero("", 1, 1, (int)_ID_Hero.H_Warrior, "Ash", realm, 0, new() { Face = [1, 0] }, done)
        ).HeroData;
}
