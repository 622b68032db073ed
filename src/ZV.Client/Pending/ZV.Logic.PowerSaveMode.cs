namespace ZV.Logic;

public static class PowerSaveMode
{
    public static float _requireTime;
    public static bool isOnPowerSave;
}
