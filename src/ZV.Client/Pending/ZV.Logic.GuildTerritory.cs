namespace ZV.Logic;

public static class GuildTerritory
{
    public static void prepare() => NotBuilt.Call();

    public static void RefreshRaidBossWindow(UI.WindowBase window) => NotBuilt.Call();
}
