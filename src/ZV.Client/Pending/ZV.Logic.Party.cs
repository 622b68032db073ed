namespace ZV.Logic;

public static class Party
{
    public static void InviteAndJoinListModified() => NotBuilt.Call();

    public static void RequestRefuseToParty(bool join, long target_hero_idx, byte receiveType, Action? callback) =>
        NotBuilt.Call();

    public static void RequestGetPartyInfo(Action? callback) => NotBuilt.Call();

    public static void RefreshMemberUI(bool updateMinimap) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void UpdatePartyPortraitLv(long heroIdx, int level) => NotBuilt.Call();

    public static void UpdatePartyMemberHpData(int unitIdx, long hp) => NotBuilt.Call();

    public static void ReceiveGetPartyInfo(
        Shared.Error_Party error,
        List<Shared.PartyMemberData> members,
        int partyUIDX,
        Shared.PartyInfoBase info
    ) => NotBuilt.Call();

    public static Shared.PartyMemberData PartyDataToPartyMemberData(PartyData data) =>
        NotBuilt.Value<Shared.PartyMemberData>();

    public static void AllCancelInviteRequest() => NotBuilt.Call();

    public static void RefreshAllMapPartyObject() => NotBuilt.Call();

    public static void RequestFromPartyCallback(Action<Shared.Error_Party>? callback) => NotBuilt.Call();
}
