using System.Runtime.CompilerServices;
using GameS2C;
using Shared;
using ZV.Rmi;

namespace ZV.Network;

// Answers that do not fit their callback as they come, most of them lists that a world load asks for.
public sealed partial class GameReceiver
{
    /// <summary>The year from which the server's calendar counts.</summary>
    internal const int FirstCalendarYear = 1900;

    public void ResWingList(List<Shared.WingData> wings)
    {
        Answered(Common.Res_WingList, ref ResItemListInWingCollectionCabllack)();
        Logic.Wing.WingUpdate(wings, false);
    }

    public void ResRideList(List<RideData> rides)
    {
        Answered(Common.Res_RideList, ref ResGetRideListCallback)();
        Logic.Ride.UpdateRideDataList(rides);
    }

    public void ResGetCostumeList(List<CostumeData> costumes)
    {
        Answered(Common.Res_GetCostumeList, ref ResGetCostumeListCallback)();
        Logic.Costume.Send_CostumeList(costumes);
    }

    public void ResGetHeroTitleList(List<int> titleIDs, int selectedID)
    {
        Answered(Common.Res_GetHeroTitleList, ref ResGetHeroTitleListCallback)();
        Logic.Title.ReceiveTitleList(titleIDs, selectedID);
    }

    public void ResGetTimeSlotDatas(List<TimeSlotData> slots)
    {
        ResponseLock.Unlock(Common.Res_GetTimeSlotDatas);
        Logic.Items.ResGetTimeSlotDatas(slots);
    }

    public void ResGetAchievementList(List<AchievementData> achievements)
    {
        Answered(Common.Res_GetAchievementList, ref ResGetAchievementListCallback)();
        Logic.Achievement.Received_AchievementList(achievements);
    }

    public void Res_GetAchievementList_OneDay(List<AchievementData> achievements)
    {
        ResponseLock.Unlock(Common.Res_GetAchievementList_OneDay);
        Logic.Achievement.Received_AchievementList(achievements);
        Slots.Take(ref ResGetAchievementListOneDayCallback)();
    }

    public void ResGetMailList(List<Shared.MailData> mails, IntPair totalCount, List<AdvertiseMailData> adverts)
    {
        ResponseLock.Unlock(Common.Res_GetMailList);
        Logic.Mail.ReceiverMailDataList(mails, adverts, totalCount);
        Slots.Take(ref ResGetMailListCallback)();
    }

    public void ResGetServerMailList(List<Shared.ServerMailData> mails, int totalCount)
    {
        ResponseLock.Unlock(Common.Res_GetServerMailList);
        Logic.Mail.ReceiverServerMailDataList(mails, totalCount);
        Slots.Take(ref ResGetServerMailListCallback)();
    }

    public void ResGetFriendInfo(List<FriendData> friends)
    {
        Answered(Common.Res_GetFriendInfo, ref ResGetFriendInfoCallback)();
        Send_FriendDataList(friends);
    }

    public void Send_FriendDataList(List<FriendData> friends) =>
        Logic.Friend.ReceiveFriendDataList(WithoutBlanks(friends));

    public void ResGetRecommendFriendInfo(List<FriendData> heroes, int remainTime)
    {
        Answered(Common.Res_GetRecommendFriendInfo, ref ResGetRecommendFriendInfoCallback)(remainTime);
        Send_RecommendFriendDataList(heroes);
    }

    public void Send_RecommendFriendDataList(List<FriendData> heroes) =>
        Logic.Friend.ReceiveRecommendList(WithoutBlanks(heroes));

    public void Send_GuildList(List<GuildData> guilds, bool last) => Slots.Peek(Send_GuildListCallback)(guilds, last);

    public void Send_GuildActiveSkillList(List<ActiveBuffData> skills) =>
        Slots.Peek(Send_GuildActiveSkillListCallback)(skills);

    public void ResLoadTransport(string prefabPath) => Slots.Take(ref ReqLoadTransportCallback)(prefabPath);

    public void ResSendFriendPoint(Error_Friend result, long friendIdx, int points, int remainTime) =>
        Answered(Common.Res_SendFriendPoint, ref ResSendFriendPointCallback)(
            result,
            (int)friendIdx,
            points,
            remainTime
        );

    public void ResReceiveFriendPoint(Error_Friend result, long friendIdx, int points) =>
        Answered(Common.Res_ReceiveFriendPoint, ref ResReceiveFriendPointCallback)(result, (int)friendIdx, points);

    public void ResGetPartyInfo(Error_Party result, List<PartyMemberData> members, int partyIdx, PartyInfoBase settings)
    {
        ResponseLock.Unlock(Common.Res_GetPartyInfo);
        Logic.Party.ReceiveGetPartyInfo(result, members, partyIdx, settings);
    }

    public void ResGetEventMissionReward(Error_Event result) =>
        Answered(Common.Res_GetEventMissionReward, ref ResGetEventMissionRewardCallback)();

    public void ResGetEventJumpingInfo(Error_Event result, bool isJumping)
    {
        ResponseLock.Unlock(Common.Res_GetEventJumpingInfo);
        if (result == Error_Event.FAILED_ETC)
            Logger.error("원인을 알 수 없는 에러, Error Result : {0}", result);

        // The world's loading waits for this answer, whatever it says.
        Slots.Take(ref ReqJumpingEventInfoCallback)(result, isJumping);
    }

    public void ResReceiveJumpingReward(JumpingEventMessage result, bool isCostReward)
    {
        ResponseLock.Unlock(Common.Res_JumpingEvent);
        if (result == JumpingEventMessage.JUMPING_EVENT_FAILED)
        {
            Logger.error("원인을 알 수 없는 실패, Error Message : {0}", result);
            UI.Prompts.EndWait();
        }
        else
            Slots.Take(ref ReqReceiveJumpingRewardCallback)(result);
    }

    public void ResGetEventHotTimeBuffInfo(List<IntPair> buffs) =>
        ResponseLock.Unlock(Common.Res_GetEventHotTimeBuffInfo);

    public void Res_CollaboEvents(List<int> eventIDs)
    {
        AnsweredIfAsked(Common.Res_CollaboEvents, ref ResCollaboEventCallback)?.Invoke();
        Me.CollaboEventContainer.SetCollaboEventList(eventIDs);
    }

    public void Res_GetEventProbControlInfo(List<int> eventIDs)
    {
        var done = AnsweredIfAsked(Common.Res_GetEventProbControlInfo, ref Res_GetEventProbControlInfo_Callback);
        Logic.Events.Received_GetEventProbControlInfo(eventIDs);
        done?.Invoke();
    }

    public void Res_GetRemainTimeFromDailyResetTime(
        int remainTime,
        int localUnixTime,
        int second,
        int minute,
        int hour,
        int day,
        int month,
        int year
    ) =>
        Answered(Common.Res_GetRemainTimeFromDailyResetTime, ref Res_GetRemainTimeFromDailyResetTimeCallback)(
            new()
            {
                Year = year + FirstCalendarYear,
                Month = month + 1,
                Day = day,
                Hour = hour,
                Min = minute,
                Sec = second,
                RemainTimeDailyToReset = remainTime,
            }
        );

    public void ResQuickClearQuest(Error_Quest result, List<HeroQuestData> quests, List<ItemData> items) =>
        Answered(Common.Res_QuestComplete, ref ResQuickClearQuestCallback)(result, quests, items);

    public void ResRaidBossMyHeroDamage(int bossEventID, int bossID, int round, long damage)
    {
        var done = AnsweredIfAsked(Common.Res_RaidBossMyHeroDamage, ref ResRaidBossMyHeroDamageCallback);
        Logic.FieldRaid.Received_RaidBossMyHeroDamage(bossID, round, damage);
        done?.Invoke();
    }

    public void Res_ChannelMove(ChannelMoveResult result, ushort channelIndex) =>
        Answered(Common.Res_ChannelMove, ref Res_ChannelMoveCallback)(result, channelIndex);

    public void Res_ExtraExchangePurchaseInfo(List<ExtraExchangeHistory> history) =>
        Slots.Peek(Req_ExtraExchangePurchaseInfoCallback)(history);

    public void Res_MatchingGroup_Create(byte modeType, int zoneID, Error_GroupMatching result) =>
        Answered(Common.Res_MatchingGroup_Create, ref Res_MatchingGroup_CreateCallback)(result);

    public void Res_MatchingGroup_Create_Inquire(byte modeType, int zoneID, Error_GroupMatching result) =>
        Answered(Common.Res_MatchingGroup_Create_Inquire, ref Res_MatchingGroup_Create_InquireCallback)(result);

    public void Res_MatchingGroup_Info(byte modeType, List<MatchGroupMemberInfo> members) =>
        Answered(Common.Res_MatchingGroup_Info, ref Req_MatchingGroup_InfoCallback)(members);

    public void Res_Matching_Cancel(byte modeType, int zoneID, int groupIndex, Error_GroupMatching result) =>
        Answered(Common.Res_Matching_Cancel, ref Res_Matching_CancelCallback)(result);

    public void Res_Occupy_Order(int gimmickIdx, int objectID, Occupy_Order order, ErrorResult result) =>
        Answered(Common.Res_Occupy_Order, ref Res_Occupy_OrderCallback)(result, gimmickIdx, objectID, order);

    public void Res_Obj_Handling_Action(int gimmickIdx, int gimmickID, Obj_Handing_Action action, ErrorResult result) =>
        Answered(Common.Res_Obj_Handling_Action, ref Res_Obj_Handling_ActionCallback)(result);

    public void Res_Observer_GameRoomList(byte modeType, int zoneID, List<int> rooms) =>
        Answered(Common.Res_Observer_GameRoomList, ref Res_Observer_GameRoomListCallback)(modeType, rooms);

    public void Res_Observer_EnterZone(byte modeType, int zoneID, Vector3 position, Error_MoveZone result) =>
        Answered(Common.Res_Observer_EnterZone, ref Res_Observer_EnterZoneCallback)(modeType, position, result);

    public bool Res_TalismanMoveItem(TalismanMessage result, List<TalismanData> talismans)
    {
        ResponseLock.Unlock(Common.Res_TalismanMoveItem);
        if (talismans.Count > 0 && TalismanSucceeded(result, Res_TalismanMoveItemCallback))
            Res_TalismanMoveItemCallback!(result, talismans);
        return talismans.Count > 0;
    }

    public bool Res_TalismanExtendStorage(
        TalismanMessage result,
        short equipSize,
        short invenSize,
        List<CostData> costs
    )
    {
        ResponseLock.Unlock(Common.Res_TalismanExtendStorage);
        if (costs.Count > 0 && TalismanSucceeded(result, Res_TalismanExtendStorageCallback))
            Res_TalismanExtendStorageCallback!(result, costs, equipSize, invenSize);
        return costs.Count > 0;
    }

    /// <summary>Releases the answer's lock and takes the callback that waited for it.</summary>
    private static T Answered<T>(
        MessageId answer,
        ref T? slot,
        [CallerArgumentExpression(nameof(slot))] string name = ""
    )
        where T : Delegate => Slots.Peek(AnsweredIfAsked(answer, ref slot), name);

    private static T? AnsweredIfAsked<T>(MessageId answer, ref T? slot)
        where T : Delegate
    {
        ResponseLock.Unlock(answer);
        return Slots.TryTake(ref slot);
    }

    private static List<FriendData> WithoutBlanks(List<FriendData> heroes)
    {
        heroes.RemoveAll(hero => hero.HeroDisplayData.HIDX < 1);
        return heroes;
    }

    private static bool TalismanSucceeded(
        TalismanMessage result,
        Delegate? callback,
        [CallerMemberName] string message = ""
    )
    {
        if (result == TalismanMessage.TALISMAN_SUCCESS && callback is not null)
            return true;

        Logger.error("{0} 패킷에서 서버 오류 : {1}", message, result);
        UI.Prompts.EndWait();
        return false;
    }
}
