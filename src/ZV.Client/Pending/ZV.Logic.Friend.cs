namespace ZV.Logic;

public static class Friend
{
    public static void Update(float elapsed_time) => NotBuilt.Call();

    public static void ReqBlockedHeroes(Action? callback) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
