namespace ZV.Logic;

public static class SocialAction
{
    public static void prepare() => NotBuilt.Call();
}
