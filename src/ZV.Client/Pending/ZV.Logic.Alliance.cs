namespace ZV.Logic;

public static class Alliance
{
    public static void RefreshAliianceFX(HeroRef heroRef) => NotBuilt.Call();
}
