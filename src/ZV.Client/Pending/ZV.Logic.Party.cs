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
}
