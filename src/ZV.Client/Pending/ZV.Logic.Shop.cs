namespace ZV.Logic;

public static class Shop
{
    public static void CheckBadge() => NotBuilt.Call();
}
