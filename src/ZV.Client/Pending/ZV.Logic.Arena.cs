namespace ZV.Logic;

public static class Arena
{
    public static void prepare() => NotBuilt.Call();
}
