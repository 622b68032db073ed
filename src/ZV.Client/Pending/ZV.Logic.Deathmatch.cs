namespace ZV.Logic;

public static class Deathmatch
{
    public static void prepare() => NotBuilt.Call();
}
