namespace ZV.Logic;

public static class FieldBoss
{
    public static void prepare() => NotBuilt.Call();
}
