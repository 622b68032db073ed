namespace ZV.Logic;

public static class Heroes
{
    public static void BattlePowerFX(int prevBattlePower, int currentBattlePower, Action? callback) => NotBuilt.Call();
}
