namespace ZV.Logic;

public static class FieldRaid
{
    public static void prepare() => NotBuilt.Call();
}
