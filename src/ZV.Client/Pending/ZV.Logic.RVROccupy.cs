namespace ZV.Logic;

public static class RVROccupy
{
    public static void RefreshBadge() => NotBuilt.Call();

    public static void OpenCatapultSelectMode(Gimmick_Catapult catapult) => NotBuilt.Call();

    public static void CloseCatapultMode() => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void SetSupplyBuff(bool on) => NotBuilt.Call();

    public static void Received_Occupy_Result(
        string guid,
        List<Shared.OccupyResult> results,
        int playTimeSec,
        Shared.Guild_Contents contents
    ) => NotBuilt.Call();
}
