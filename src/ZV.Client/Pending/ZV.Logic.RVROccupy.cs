namespace ZV.Logic;

public static class RVROccupy
{
    public static void RefreshBadge() => NotBuilt.Call();

    public static void OpenCatapultSelectMode(Gimmick_Catapult catapult) => NotBuilt.Call();

    public static void CloseCatapultMode() => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void SetSupplyBuff(bool on) => NotBuilt.Call();
}
