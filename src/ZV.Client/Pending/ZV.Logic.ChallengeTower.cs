namespace ZV.Logic;

public static class ChallengeTower
{
    public static void prepare() => NotBuilt.Call();
}
