namespace ZV.Logic;

public static class GuildDungeon
{
    public static void prepare() => NotBuilt.Call();
}
