namespace ZV;

public static class ZaltMain
{
    public static void startup() => NotBuilt.Call();
}
