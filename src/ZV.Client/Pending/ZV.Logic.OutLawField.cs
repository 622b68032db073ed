namespace ZV.Logic;

public static class OutLawField
{
    public static void prepare() => NotBuilt.Call();
}
