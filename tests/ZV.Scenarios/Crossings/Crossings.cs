using Shared;
using ZV.Network;

namespace ZV.Scenarios;

/// <summary>
/// What a hero and its account own is the same after a journey, a visit to the hero list, another hero and a new day.
/// </summary>
public sealed class Crossings : Scenario
{
    private const int Emblem = (int)_ID_GuildEmblemInfo.Guild_Emblem_3;
    private const int Background = (int)_ID_GuildEmblemInfo.Guild_Emblem_bg_1;
    private const int DailyExchange = 3;
    private const int DailyUrn = 309;
    private const int ClosedGuild = 5;
    private const int OtherClosedGuild = 2;
    private const float SecondsBeyondAnyLoad = 15;

    /// <summary>What the other heroes of the account find as the first has left it.</summary>
    private static readonly string[] _shared =
    [
        "AwakenData",
        "AccountWarehouseBoxSize",
        "MailContainer",
        "WareHouseContainer",
        "Req_GetSaveChatList",
    ];

    /// <summary>
    /// What a hero did that a new day undoes: the exchange by the row with a daily limit, and the purchase of an urn.
    /// </summary>
    private static readonly string[] _renewed =
    [
        $"Req_ExtraExchangePurchaseInfo[0][{DailyExchange}]",
        // Goods are told apart by their tab, their place in it, both kinds of limit, their own number and their event.
        $"Shops[0][3 0 0 {(int)BuyLimitType.BLT_Day} {DailyUrn} 0]",
    ];

    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 30);
        player.TravelTo(_ID_Map.WM_Wilds);
        var fresh = Snapshot.Take(player);
        Live(player);
        AskAndDepart(player);
        var owned = Snapshot.Take(player);
        var deeds = fresh.ChangesTo(owned);

        player.TravelTo(_ID_Map.WM_Wilds);
        Keeps(player, owned, "a journey");
        Leave(player);
        player.EnterWorld();
        player.Wait(2);
        Keeps(player, owned, "a visit to the hero list");

        Leave(player);
        PlayAnother(player);
        var other = Snapshot.Take(player);
        Same(_shared, deeds.Where(path => owned.IsKept(path, other)));
        MeetTheFirst(player);
        Leave(player);
        player.ChooseClass(_ID_Hero.H_Warrior);
        player.EnterWorld();
        player.Wait(2);
        Keeps(player, owned, "another hero");

        player.Host.StartDate += TimeSpan.FromDays(1);
        player.TravelTo(_ID_Map.WM_Grass_01);
        var later = Snapshot.Take(player);
        Same(_renewed, deeds.Where(path => !owned.IsKept(path, later)));

        int[] skills = [.. MyHeroData.SkillQuickSlotZParamIDs];
        LoseConnectionOnTheWay(player);
        Assert.Equal(skills, MyHeroData.SkillQuickSlotZParamIDs);
    }

    /// <summary>
    /// Changes from one costume into another, and shows other wings and another mount than those in use.
    /// </summary>
    private static void Dress(Player player)
    {
        const int InUse = 1,
            Shown = 2;
        var wings = Design.GetAllData_WingInfo().Values.DistinctBy(row => row.ListGroup).Take(Shown);
        var mounts = Design.GetAllData_RideInfo().Values.DistinctBy(row => row.Order).Take(Shown);
        var dresses = Design
            .GetAllData_CostumeInfo()
            .Values.Where(row => row.OwnerHero == MyHeroData.ZParamID)
            .Take(Shown);
        player.Receiver.Send_UpdateCostNItemDatas(
            ItemUpdateType.Quest,
            [],
            [],
            [.. wings.Select((row, place) => new Shared.WingData { WingIdx = place + 1, ZParamID = row.ID })],
            [.. mounts.Select((row, place) => new RideData { Idx = place + 1, ZParamID = row.ID })],
            [.. dresses.Select((row, place) => new CostumeData { CostumeIdx = place + 1, ZParamID = row.ID })],
            [
                new()
                {
                    FairyIdx = 1,
                    ZParamID = Player.IdOf("Fairy_Ember"),
                    EnchantLevel = 1,
                    grade = 1,
                },
            ],
            [],
            []
        );
        Server.ReqEquipWing(InUse, changed => Logic.Wing.WingUpdate(changed, reward: false));
        Logic.Ride.ReqEquipRide(InUse);
        Logic.Costume.ReqEquipCostume(InUse, null);
        Logic.Costume.ReqEquipCostume(Shown, null);
        player.Wait(0.5f);
        Logic.Wing.OnClickDisplayWingBtn(wings.Last().ID);
        Logic.Ride.ReqDisplayItem(Shown);
        player.WaitUntil(() => Me.WingContainer.DISPLAY_WING_ID != 0 && Me.RideContainer.DisplayRideIdx != 0);
    }

    /// <summary>Takes a second class, a passive card, an entry of the collection book and a talisman.</summary>
    private static void Learn(Player player)
    {
        const int SwordEntry = 102;
        var path = Design.GetAllData_SecondClass().Values.First(row => row.HeroID == MyHeroData.ZParamID);
        player.Receive(path.CostItemID, path.CostItemAmount);
        Logic.ChangeClass.Request_ChangeSecondClass(path.ID);
        player.SetFunds(CurrencyType.PassiveSkillPoint, 10);
        Logic.PassiveSkill.Confirm([
            .. Enumerable.Range(1, SharedConstants.PASSIVE_SET_COUNT).Select(cell => Player.IdOf($"W_PASSIVE_{cell}")),
        ]);
        player.Receive((int)_ID_Item.Material_PassiveMagicCard);
        Logic.PassiveCard.ReqPassiveCardActivation(1, 1, Logic.PassiveCard.UpdateUI);
        Logic.Collection.Req_ApplyCollection(SwordEntry, 0, 0, UseDia: true, null);
        Me.TalismanContainer.AddData(TalismanStorageType.Equip, TalismanWork.Make(1, 8, 6, 7, 8, 9));
        player.Wait(0.5f);
    }

    /// <summary>Leaves before anybody has had the time to answer.</summary>
    private static void AskAndDepart(Player player)
    {
        player.OpenFromMenu("buttonRVR");
        player.Click("HeadBattle");
        player.Click("enterButton");
        player.WaitUntil(() => Me.MultiMatchContainer.HasMatching());
        Server.ReqSendFriendRequest(Strangers.Of(12).HIDX, _ => { });
        player.Wait(0.5f);
        player.TravelTo(_ID_Map.WM_Grass_01);
        player.WaitUntil(() => !Me.MultiMatchContainer.HasMatching(), seconds: 30);
        var friend = Assert.Single(Me.FriendContainer.GetFriendInfoList(FriendState.Friend)!);
        Logic.Friend.ReqSendFriendPoint(friend.HeroIdx);
        player.WaitUntil(() => friend.SendFriendPointRemainTime > 0);
        player.WaitUntil(() => friend.IsReceiveAbleFriendPoint, seconds: 30);
    }

    private static void LoseConnectionOnTheWay(Player player)
    {
        Logic.Map.prepareChangeField(_ID_Map.WM_Wilds, "StartPoint");
        player.WaitUntil(() => player.IsLoading);
        player.Wait(1);
        SessionWorld.Current.Freeze();
        OfflineAccount.KeepHeroInPlay();
        Me.CurrentHeroData = OfflineAccount.Progress!.Hero;
        SessionWorld.Current.Resume();
        player.WaitForMap(_ID_Map.WM_Wilds);
    }

    private static void PlayAnother(Player player)
    {
        player.ChooseClass(_ID_Hero.H_Mage);
        player.NameHero("Wren");
        player.EnterWorld();
        player.Wait(2);
        OfflineLevels.Gain(Logic.Heroes.GetHeroExp(29));
        player.TravelTo(_ID_Map.WM_Wilds);
    }

    /// <summary>
    /// The account's second hero finds the first one's guild, is admitted to another while it travels, and applies to a
    /// third.
    /// </summary>
    private static void MeetTheFirst(Player player)
    {
        Assert.Equal(UseCouponResult.UCR_ALREADY_USED_COUPON, Redeem(player));
        player.SetFunds(CurrencyType.Gold, 1_000_000);
        Logic.Guild.ReqCreateGuild("Stormcrows", Emblem, Background);
        player.Wait(1);
        Assert.False(Me.GuildContainer.HasGuild);
        player.CloseAll();
        Server.ReqSearchGuild("storm", found => Assert.Equal("Rowan", Assert.Single(found).MasterName));

        Server.ReqJoinToGuild(ClosedGuild, (_, _) => { });
        player.TravelTo(_ID_Map.WM_Grass_01);
        player.WaitUntil(() => Me.GuildContainer.HasGuild, seconds: 70);
        Server.ReqLeaveGuild(_ => { });
        Server.ReqJoinToGuild(OtherClosedGuild, (_, _) => { });
    }

    private static UseCouponResult Redeem(Player player)
    {
        UseCouponResult? result = null;
        Server.Req_CH_Use_Item_Coupon(T_OFFLINE_COUPON.Text(), answer => result = answer);
        player.WaitUntil(() => result is not null);
        return result!.Value;
    }

    private static void Leave(Player player)
    {
        player.LeaveWorld();
        player.Wait(SecondsBeyondAnyLoad);
    }

    internal static void Keeps(Player player, Snapshot owned, string crossing)
    {
        var after = Snapshot.Take(player);
        var changes = owned.ChangesTo(after).ConvertAll(path => owned.Tell(path, after));
        Assert.True(changes.Count == 0, $"After {crossing}:\n{string.Join('\n', changes)}");
    }

    /// <summary>Names each path by what it should be part of, or else in full.</summary>
    private static void Same(string[] expected, IEnumerable<string> paths) =>
        Assert.Equal(expected, paths.Select(path => Array.Find(expected, path.Contains) ?? path).Distinct());

    /// <summary>Whatever a hero can do that should last. A new kind of thing belongs here.</summary>
    internal static void Live(Player player)
    {
        player.SetFunds(CurrencyType.Gold, 1_000_000);
        player.SetFunds(CurrencyType.Dia, 500);
        player.Receive("Bloodstone", 35);
        player.Receive("Lantern Ring", change: ring => ring.RemainTime = (int)TimeSpan.FromDays(7).TotalSeconds);
        Server.ReqSetTimeInTimeSlot(1, player.Receive("Sealed Idol"));
        Server.Req_GetEventSpecial(
            (_, events) => events.ForEach(each => Server.Req_AttendEventSpecial(each.EventID, (_, _) => { }))
        );
        Server.ReqGetShopGoodsListByIndex(
            [DailyUrn, 502],
            (_, goods) => goods.ForEach(each => Server.ReqPurchasShopGoods(each, 0, null))
        );
        Logic.Logic_Exchange.Req_ExtraExchangedItem(2, 1, null);
        player.Wait(0.5f);
        Logic.Logic_Exchange.Req_ExtraExchangedItem(DailyExchange, 1, null);

        Logic.WareHouse.RequestItemListInWarehouse(null);
        player.Wait(0.5f);
        Logic.WareHouse.RequestExtandItemStorage(ItemState.AcountWarehouse, 1);
        Server.ReqAccountMoveItem(ItemState.AcountWarehouse, ItemState.Inven, player.Receive("Runed Helm"), 1);
        Server.ReqMoveItem(ItemState.Warehouse, ItemState.Inven, player.Receive("Iron Greatsword"), 1);
        Server.ReqReceiveMail(OfflineAccount.AccountJournal.Mail.List().Single().MailIdx, () => { });
        Assert.Equal(UseCouponResult.UCR_SUCCESS, Redeem(player));
        Logic.Guild.ReqCreateGuild("Stormcrows", Emblem, Background);
        ChatManager.Instance.SaveUserMacro(3, "Well met!");
        Server.ReqAcceptToParty(join: false, Strangers.Of(80).HIDX);
        Server.ReqPartySetting(0, new() { PartyComment = "Wolves tonight", AcceptableLevel = 20 });
        OfflineLevels.Awaken(200_000);
        Learn(player);
        Dress(player);
        player.Picture("deeds");
        player.CloseAll();
    }
}
