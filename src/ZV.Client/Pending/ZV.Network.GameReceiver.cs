/*
 * Receives game server messages, one method per message, with the payload already split into typed
 * arguments. Res methods carry answers to requests, while Send methods carry notices such as boss
 * events, matching, gimmick and occupation states. Many answers bring ItemData and CostData lists,
 * and the party answers lead with an Error_Party. Each handler passes to NotBuilt and returns
 * nothing.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    /// <summary>
    /// Carries two adjacent bools; swapping join and bChannelMove would compile unnoticed.
    /// </summary>
    public void ResAcceptToParty(Error_Party error, bool join, bool bChannelMove) => NotBuilt.Call();

    /// <summary>
    /// Success is a plain bool here rather than an error enum, and it comes before the updated
    /// lists.
    /// </summary>
    public void ResBreakItemlimit(bool result, List<ItemData> itemDatas, List<CostData> costDatas) => NotBuilt.Call();

    /// <summary>
    /// Shares its signature with ResChangeSkillQuickSlot; only the method name tells item ids from
    /// skill ids.
    /// </summary>
    public void ResChangeItemQuickSlot(List<int> zparamIDs) => NotBuilt.Call();

    public void ResChangeSkillQuickSlot(List<int> zparamIDs) => NotBuilt.Call();

    public void ResExpelFromParty(Error_Party error) => NotBuilt.Call();

    /// <summary>
    /// Delivers the same list type as ResGetRecommendPartyHero, so both results can be handled by
    /// the same list code.
    /// </summary>
    public void ResFindPartyHeroByName(
        Error_Party error,
        List<PartyHeroRecommendData> party_hero_recommned_data_list
    ) => NotBuilt.Call();

    public void ResGetRecommendParty(Error_Party error, List<PartyInfoData> party_data_info_list) => NotBuilt.Call();

    /// <summary>
    /// Payload matches ResGetRecommendParty exactly; the two differ in name alone.
    /// </summary>
    public void ResGetRecommendPartyByComment(Error_Party error, List<PartyInfoData> party_data_info_list) =>
        NotBuilt.Call();

    public void ResPartySetting(Error_Party error) => NotBuilt.Call();

    public void ResGetRecommendPartyHero(
        Error_Party error,
        List<PartyHeroRecommendData> party_hero_recommned_data_list
    ) => NotBuilt.Call();

    /// <summary>
    /// Besides the error it gives the index of a party that can be joined, which means something
    /// only after the error has been checked.
    /// </summary>
    public void ResInviteToParty(Error_Party error, int joinable_party_uidx) => NotBuilt.Call();

    public void ResItemListInWarehouse(List<ItemData> datas) => NotBuilt.Call();

    public void ResJoinToParty(Error_Party error) => NotBuilt.Call();

    public void ResLeaveFromParty(Error_Party error) => NotBuilt.Call();

    /// <summary>
    /// ResMoveItem_Stackable takes the same list, so the split between the two lies in the name.
    /// </summary>
    public void ResMoveItem(List<ItemData> update_item_list) => NotBuilt.Call();

    public void ResMoveItem_Stackable(List<ItemData> update_item_list) => NotBuilt.Call();

    /// <summary>
    /// Same arguments as ResSellItem; the updated items come as a list in both cases.
    /// </summary>
    public void ResMultiSellItem(int gold, List<ItemData> updateItemList) => NotBuilt.Call();

    public void ResOpenTimeSlot(List<ItemData> itemDatas, List<CostData> costDatas) => NotBuilt.Call();

    public void ResPromotionItem(List<ItemData> itemDatas, List<CostData> costDatas) => NotBuilt.Call();

    public void ResQuestNPCTalk() => NotBuilt.Call();

    /// <summary>
    /// Unlike ResAcceptToParty, the third argument is a byte receive type, not a bool.
    /// </summary>
    public void ResRefuseToParty(Error_Party error, bool join, byte receiveType) => NotBuilt.Call();

    /// <summary>
    /// An error comes together with data, so look at the error before relying on the data.
    /// </summary>
    public void ResRemoteHeroInfo(Error_Remote error, RemoteData data) => NotBuilt.Call();

    public void ResResetSkillLevel(List<CostData> costDatas) => NotBuilt.Call();

    public void ResSellItem(int gold, List<ItemData> updateItemList) => NotBuilt.Call();

    public void ResSetItemInTimeSlot(TimeSlotData slot, List<ItemData> itemDatas) => NotBuilt.Call();

    public void ResShopMissionAttend(Error_Shop errorResult) => NotBuilt.Call();

    /// <summary>
    /// Lists costs before items, the reverse of ResPromotionItem and its neighbours. The element
    /// types differ, so a swapped call fails to compile.
    /// </summary>
    public void ResSkillLevelUp(List<CostData> costDatas, List<ItemData> itemDatas) => NotBuilt.Call();

    public void ResSuccessionItem(List<ItemData> itemDatas, List<CostData> costDatas) => NotBuilt.Call();

    public void ResTurnOverPartyOwner(Error_Party error) => NotBuilt.Call();

    public void Res_ChangeSecondClass(
        Error_ChangeSecondClass error,
        List<ItemData> itemDatas,
        List<CostData> costDatas
    ) => NotBuilt.Call();

    /// <summary>
    /// The outcome is a GrowthItemMessage value rather than an Error_ type, as with the random
    /// option change below.
    /// </summary>
    public void Res_GrowthItem(GrowthItemMessage message, List<ItemData> itemDatas, List<CostData> costDatas) =>
        NotBuilt.Call();

    /// <summary>
    /// Gives the ranking page together with the player's own rank and stage, two adjacent ints that
    /// are easy to swap.
    /// </summary>
    public void Res_Infinity_RankPage(List<InfinityRankData> datas, int myRank, int myStage) => NotBuilt.Call();

    public void Res_ItemRandomOptionAllChange(
        ItemOptionChangeMessage message,
        List<ItemData> items,
        List<CostData> costDatas
    ) => NotBuilt.Call();

    /// <summary>
    /// Quick clears carry a GameResult as well as a separate reward list meant for the UI.
    /// </summary>
    public void Res_QuickClearSingleGame_Infinity(GameResult game_result, List<QuickClearReward> uiRewards) =>
        NotBuilt.Call();

    public void Res_RevivalSubHero(Error_Revival error) => NotBuilt.Call();

    public void Res_SuccessionExtraItem(List<ItemData> itemDatas, List<CostData> costDatas) => NotBuilt.Call();

    public void SendBossEvent(BossEventData data) => NotBuilt.Call();

    /// <summary>
    /// Remaining time is in whole seconds, so 90 means a minute and a half.
    /// </summary>
    public void SendBossEventMsgNotify(int BossEventID, int RemainTimeSEC) => NotBuilt.Call();

    public void SendDragonBloodPoint(byte alliance_type, int DragonBloodPoint) => NotBuilt.Call();

    public void SendRaidBossClearInfo(RaidBossResult info) => NotBuilt.Call();

    /// <summary>
    /// Four longs in a row follow the monster id: current HP, maximum HP and two damage totals.
    /// Keep their order, because the compiler cannot spot a swap.
    /// </summary>
    public void SendRaidBossInfo(int monsterZParamID, long curHP, long maxHP, long verereDamage, long zivaradiDamage) =>
        NotBuilt.Call();

    /// <summary>
    /// All five arguments are ints, starting with gimmick, target and actor; their order is the
    /// sole protection against mix-ups.
    /// </summary>
    public void Send_Gimmick_HitUpdate(int nGimmickIdx, int nTargetZParamID, int nActorObj, int nAddHit, int nCurHit) =>
        NotBuilt.Call();

    public void Send_MatchingGroup_Create(byte modeType, int zoneZParamID, int prepareGroupID, bool isImmediateStart) =>
        NotBuilt.Call();

    /// <summary>
    /// Extends Send_MatchingGroup_Create with the current and maximum accept counts, for example 3
    /// of 5, placed before isImmediateStart.
    /// </summary>
    public void Send_MatchingGroup_CreateInfo(
        byte modeType,
        int zoneZParamID,
        int prepareGroupID,
        byte curAcceptCount,
        byte maxAcceptCount,
        bool isImmediateStart
    ) => NotBuilt.Call();

    /// <summary>
    /// Pairs a matching error with the member list, so the error should be read first.
    /// </summary>
    public void Send_MatchingGroup_Info(
        byte modeType,
        int zoneZParamID,
        Error_GroupMatching error_result,
        int groupIndex,
        List<MatchGroupMemberInfo> memberInfoList
    ) => NotBuilt.Call();

    /// <summary>
    /// The actor comes first here, whereas Send_Obj_StateUpdate and Send_Gimmick_HitUpdate start
    /// with the gimmick index. All three ids are ints, so copying the order from those methods
    /// would compile and mix them up.
    /// </summary>
    public void Send_Obj_Handling_Action(
        int nActorObj,
        int nGimmickIdx,
        int nTargetZParamID,
        Obj_Handing_Action eAction
    ) => NotBuilt.Call();

    public void Send_Obj_StateUpdate(
        int nGimmickIdx,
        int nTargetZParamID,
        int nActorObj,
        byte nAllianceType,
        Obj_Handing_State handingState,
        int nRemainTime
    ) => NotBuilt.Call();

    public void Send_Occupy_Leader_Require_ToUser(bool bResult) => NotBuilt.Call();

    /// <summary>
    /// The leader is identified by a long hero index, while Send_Occupy_Role_Select adds an int
    /// unit index beside it.
    /// </summary>
    public void Send_Occupy_Leader_Set(long leaderHIDX, byte nAllianceType) => NotBuilt.Call();

    public void Send_Occupy_Order(int nGimmickIdx, int nObj, Occupy_Order nOrder) => NotBuilt.Call();

    /// <summary>
    /// nRemainSec counts seconds, alongside the new mode state.
    /// </summary>
    public void Send_Occupy_Progress_State(Occupy_ModeState nState, int nRemainSec) => NotBuilt.Call();

    public void Send_Occupy_Role_Select(long HIDX, int unitIdx, Occupy_Role nSelectRoleID) => NotBuilt.Call();

    public void Send_UpdateAchievementList(List<AchievementData> datas) => NotBuilt.Call();

    /// <summary>
    /// One message covers many inventories, from costs and items to wings, rides, costumes, fairies
    /// and talismans, with type describing the update. uiResult is a separate CostSet list.
    /// </summary>
    public void Send_UpdateCostNItemDatas(
        ItemUpdateType type,
        List<CostData> costs,
        List<ItemData> items,
        List<Shared.WingData> wings,
        List<RideData> rides,
        List<CostumeData> costumes,
        List<FairyData> fairyDatas,
        List<CostSet> uiResult,
        List<TalismanData> talismanDatas
    ) => NotBuilt.Call();

    /// <summary>
    /// party_update_type tells how to read the member list, and the party index comes last, without
    /// an error value.
    /// </summary>
    public void Send_UpdatePartyMemberDatas(
        PartyUpdateType party_update_type,
        List<PartyMemberData> party_member_datas,
        int partyUIDX
    ) => NotBuilt.Call();
}
