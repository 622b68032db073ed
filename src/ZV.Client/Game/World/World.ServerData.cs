using System.Collections;
using ZV.UI;
using Initial = ZV.InitialServerDataType;
using Resettable = ZV.ResettableServerDataType;

namespace ZV;

// What is asked of the server while a map loads, one request after another.
public sealed partial class World
{
    /// <summary>The requests still to send; each goes out when the one before it has been answered.</summary>
    private Queue<Action> _initialServerDataList = new();

    private Network.IGameSender Sender => _game_sender ?? Server;

    /// <summary>Fetches what the player owns. The loading item ends with the last answer.</summary>
    public IEnumerator _Load_InitialServerData()
    {
        Logic.Events.ReqPellquorEventInfo(Logic.Events.RefreshBadge);
        LoadingHideFirstTimeAfterWorldEnter = true;
        if (!AutoReconnEnterZone)
            PreRVRState = WigModeIcon.RVRState.NONE;

        AwaitAnswer(Initial.Currency);
        RequestInTurn(InitialRequests(), _Receive_InitialServerData);
        yield return null;
    }

    /// <summary>Fetches what a map change resets. The loading item ends with the last answer.</summary>
    public IEnumerator _Load_ResettableServerData()
    {
        if (Me.GuildContainer.HasGuild && Me.FromCharacterToWorld)
            ChatManager.Instance.IsGuildChatHistoryWatting = true;
        Me.FromCharacterToWorld = false;

        RequestInTurn(ResettableRequests(), _Receive_ResettableServerData);
        yield return null;
    }

    internal void RequestInTurn<TKind>((TKind Kind, Action<Action> Send)[] requests, Action<TKind> receive)
    {
        // A load that was cancelled may still await answers, and they must not end this one too early.
        var turn = _initialServerDataList = new();
        Loading.Instance.SetMethodUpdateCount(requests.Length);
        foreach (var (kind, send) in requests)
            turn.Enqueue(() =>
                send(() =>
                {
                    if (turn == _initialServerDataList)
                        receive(kind);
                })
            );
        _Execute_InitialServerData();
    }

    internal void _Receive_InitialServerData(Initial type) =>
        ContinueRequests(Me.checkInitialServerDataLoad(type, out var missing), missing);

    internal void _Receive_ResettableServerData(Resettable type) =>
        ContinueRequests(Me.checkResettableServerDataLoad(type, out var missing), missing);

    internal (Initial Kind, Action<Action> Send)[] InitialRequests() =>
        [
            (Initial.Currency, done => Me.Req_CostDatas(done)),
            (Initial.Item, Logic.Items.RequestItemListInInventory),
            (Initial.Achievement, Logic.Achievement.Req_AchievementList),
            (Initial.Alliance, Logic.Alliance.Req_AllianceInfo),
            (Initial.AllianceRank, Logic.Alliance.Req_GetMyAllianceRankData),
            (Initial.RankReward, done => Sender.Req_UnPaidRankRewards(done)),
            (Initial.Friend, done => Sender.ReqGetFriendInfo(done)),
            (Initial.Wing, done => Sender.ReqWingList(done)),
            (Initial.Costume, Logic.Costume.ReqGetCostumeList),
            (Initial.Mail, done => Sender.ReqGetMailList(done)),
            (Initial.ServerMail, done => Sender.ReqGetServerMailList(done)),
            (Initial.Ride, done => Sender.ReqRideList(done)),
            (Initial.AttendEvent, Logic.Events.ReqGetEventAttendInfos),
            (Initial.ConnectingTimeEvent, Logic.Events.ReqGetEventConnectedTimeInfo),
            (Initial.OfflineEvent, Logic.Events.ReqGetEventOfflineReward),
            (Initial.MissionEvent, Logic.Events.ReqGetEventMissionInfo),
            (Initial.ShopEvent, Logic.Events.ReqGetEventShopInfo),
            (Initial.PurchaseGoodsCumulate, Logic.Events.ReqGetPurchaseGoodsCumulate),
            (Initial.JumpingEvent, Logic.Events.ReqGetJumpingEventOpenInfo),
            (Initial.CouponEvent, Logic.Events.ReqCouponEventOpenInfo),
            (Initial.BattlePowerRankEvent, Logic.Events.ReqBattlePowerRankEventOpenInfo),
            (Initial.Title, done => Sender.ReqGetHeroTitleList(done)),
            (Initial.Relic, Logic.Items.RequestGetTimeSlotDatas),
            (Initial.Block, Logic.Friend.ReqBlockedHeroes),
            (Initial.Fairy, RequestFairies),
            (Initial.Agent, done => Logic.Agent.ReqAgentDatas(_ => done())),
            (Initial.Guild, RequestGuild),
            (Initial.GuildActiveEnchant, Logic.Guild.Req_GetGuildActiveEnchantDatas),
            (Initial.OnedayMission, Logic.Achievement.Req_GetAchievementList_OneDay),
            (Initial.Shop, Logic.Shop.SetupShopGoods),
            (Initial.EventSpecial, Logic.EventSpecial.Req_GetEventSpecial),
            (Initial.HallOfHero, RequestHallOfHero),
            (Initial.SpellPattern, Logic.SpellPattern.ReqGetSpellPatternData),
            (Initial.AllianceMoveEvent, done => Logic.Events.ReqGetAllianceMoveEventInfo(true, done)),
            (Initial.HeroDisplayItemInfo, Logic.Items.Req_DisplayItemInfo),
            (Initial.ContentNavigationInfo, Logic.ContentsNavi.ReqContentNavigationInfo),
            (Initial.PassiveCard, Logic.PassiveCard.ReqPassiveCardInfo),
            (Initial.RestoreBeyondExpInfo, done => Me.Req_RestoreBeyondExpList(done)),
            (Initial.Collection, done => Logic.Collection.Req_CollectionInfo(false, done)),
            (Initial.Talisman, Logic.Talisman.Req_TalismanListInStorage),
            (Initial.JewelleryBox, Logic.Jewellery.ReqJewelleryBox),
            (Initial.BMPopup, done => BMPopupManager.Instance.InitBMPopupData(done)),
        ];

    internal (Resettable Kind, Action<Action> Send)[] ResettableRequests() =>
        [
            (Resettable.DungeonClear, done => Me.DungeonManager.Req_DungeonClearInfos(done)),
            (Resettable.CollaboEvent, done => Sender.Req_CollaboEvents(done)),
            (Resettable.Quest, Logic.Quest.Req_HeroQuestList),
            (Resettable.Party, Logic.Party.RequestGetPartyInfo),
            (Resettable.DailyResetTime, RequestDailyResetTime),
            (Resettable.OpenEvent, Logic.GameModeCommon.Req_OpenEvents),
            (Resettable.GuildQuest, done => Logic.Guild.Req_GuildQuestList(true, done)),
            (Resettable.ShopMission, Logic.Shop.ReqCheckShopMissionRewardable),
            (Resettable.TimeKey, RequestTimeKey),
            (Resettable.InfinityTowerClearInfo, Logic.Heroes.Request_InfinityDungeonClearInfos),
            (Resettable.ChattiingServer, done => ChatManager.Instance.TryConnectServer(_ => done())),
            (Resettable.EventProb, Logic.Events.Request_GetEventProbControlInfo),
        ];

    private static void AwaitAnswer(Enum kind) =>
        Network.Disconnection.StartWaitPacketTimer(T_MESSAGE_BOX_PACKET_NOT_RECEIVED.Text(kind));

    private static void RequestGuild(Action done) =>
        Logic.Guild.ReqGetMyGuildInfo(result =>
        {
            if (result == Shared.Error_Guild.SUCCESS)
                done();
        });

    private static void RequestHallOfHero(Action done)
    {
        if (Me.AwakenData.AwakenLevel < 1)
            done();
        else
            Logic.HallOfHero.ReqHollOfHeros(_ => done());
    }

    private static void RequestTimeKey(Action done)
    {
        var sent = Time.UtcNow;
        Server.Req_TimeKey(
            (key, serverTime) =>
            {
                Network.TimeKey.reset(key, serverTime, (uint)Math.Max(0, (Time.UtcNow - sent).TotalMilliseconds));
                done();
            }
        );
    }

    private void ContinueRequests(bool allArrived, Enum missing)
    {
        Network.Disconnection.StopWaitPacketTimer();
        if (allArrived)
        {
            Loading.Instance.MethodUpdateComplete();
            return;
        }

        // Armed before sending: the answer may come within the call, and must find the timer to stop it.
        AwaitAnswer(missing);
        _Execute_InitialServerData();
    }

    private void _Execute_InitialServerData()
    {
        if (_initialServerDataList.TryDequeue(out var request))
            Network.ResponseLock.Insist(request);
    }

    private void RequestFairies(Action done) =>
        Sender.ReqGetFairyList(fairies =>
        {
            done();
            Logic.Fairy.ResGetFairyList(fairies, false);
        });

    private void RequestDailyResetTime(Action done) =>
        Sender.Req_GetRemainTimeFromDailyResetTime(time =>
        {
            Me.TimeContainer.SetDailyResetTimeInfo(time);
            Logic.Shop.InitShopMissionResetTime();
            done();
        });
}
