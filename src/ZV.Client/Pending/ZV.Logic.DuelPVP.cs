namespace ZV.Logic;

public static class DuelPVP
{
    public static bool _isDuel;
}
