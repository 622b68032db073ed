namespace ZV.Logic;

public static class GuildTerritory
{
    public static void prepare() => NotBuilt.Call();
}
