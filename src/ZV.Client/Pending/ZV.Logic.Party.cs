/*
 * Covers the party exchange from request to reply, along with refreshes of member UI and map
 * objects. The Receive handlers mostly take an Error_Party first, followed by whatever data the
 * reply carries. No party list is kept here, so each call works only from its own arguments.
 */
namespace ZV.Logic;

public static class Party
{
    public static void InviteAndJoinListModified() => NotBuilt.Call();

    /// <summary>
    /// join and receiveType appear again in ReceiveRefuseToParty, so the reply can be matched to
    /// its kind of refusal.
    /// </summary>
    public static void RequestRefuseToParty(bool join, long target_hero_idx, byte receiveType, Action? callback) =>
        NotBuilt.Call();

    public static void RequestGetPartyInfo(Action? callback) => NotBuilt.Call();

    public static void RefreshMemberUI(bool updateMinimap) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    /// <summary>
    /// Identifies the member by long heroIdx, whereas UpdatePartyMemberHpData uses an int unitIdx.
    /// An int widens to long implicitly, so passing a unit index here by mistake compiles.
    /// </summary>
    public static void UpdatePartyPortraitLv(long heroIdx, int level) => NotBuilt.Call();

    public static void UpdatePartyMemberHpData(int unitIdx, long hp) => NotBuilt.Call();

    public static void ReceiveGetPartyInfo(
        Shared.Error_Party error,
        List<Shared.PartyMemberData> members,
        int partyUIDX,
        Shared.PartyInfoBase info
    ) => NotBuilt.Call();

    /// <summary>
    /// Returns what NotBuilt.Value yields; data is not read.
    /// </summary>
    public static Shared.PartyMemberData PartyDataToPartyMemberData(PartyData data) =>
        NotBuilt.Value<Shared.PartyMemberData>();

    public static void AllCancelInviteRequest() => NotBuilt.Call();

    public static void RefreshAllMapPartyObject() => NotBuilt.Call();

    public static void RequestFromPartyCallback(Action<Shared.Error_Party>? callback) => NotBuilt.Call();

    public static void ReceiveInviteToParty(Shared.Error_Party error, int joinable_party_uidx) => NotBuilt.Call();

    public static void ReceiveJoinToParty(Shared.Error_Party error) => NotBuilt.Call();

    public static void ReceiveRefuseToParty(Shared.Error_Party error, bool join, byte receiveType) => NotBuilt.Call();

    /// <summary>
    /// join and bChannelMove are adjacent bools, so name them at the call.
    /// </summary>
    public static void ReceiveAcceptToParty(Shared.Error_Party error, bool join, bool bChannelMove) => NotBuilt.Call();

    public static void ReceiveLeaveFromParty(Shared.Error_Party error) => NotBuilt.Call();

    public static void ReceiveTurnOverPartyOwner(Shared.Error_Party error) => NotBuilt.Call();

    public static void ReceiveExpelFromParty(Shared.Error_Party error) => NotBuilt.Call();

    public static void ReceiveGetRecommendPartyHero(
        Shared.Error_Party error,
        List<Shared.PartyHeroRecommendData> party_hero_recommned_data_list
    ) => NotBuilt.Call();

    /// <summary>
    /// Has the same parameter types as ReceiveGetRecommendPartyHero, so a reply routed to the wrong
    /// one still compiles.
    /// </summary>
    public static void ReceiveFindPartyHeroByName(
        Shared.Error_Party error,
        List<Shared.PartyHeroRecommendData> party_hero_recommned_data_list
    ) => NotBuilt.Call();

    public static void ReceiveGetRecommendParty(
        Shared.Error_Party error,
        List<Shared.PartyInfoData> party_data_info_list
    ) => NotBuilt.Call();

    /// <summary>
    /// Shares its parameter types with ReceiveGetRecommendParty; only the method name separates
    /// search results from recommendations.
    /// </summary>
    public static void ReceiveFindPartyByComment(
        Shared.Error_Party error,
        List<Shared.PartyInfoData> party_data_info_list
    ) => NotBuilt.Call();

    public static void ReceivePartySetting(Shared.Error_Party error) => NotBuilt.Call();

    /// <summary>
    /// Unlike the reply handlers, this takes no error; party_update_type says what kind of change
    /// arrived.
    /// </summary>
    public static void Received_UpdatePartyMemberDatas(
        Shared.PartyUpdateType party_update_type,
        List<Shared.PartyMemberData> party_member_datas,
        int partyUIDX,
        bool refreshUI
    ) => NotBuilt.Call();
}
