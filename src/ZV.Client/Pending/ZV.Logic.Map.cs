namespace ZV.Logic;

public static class Map
{
    public static void RequestUpdateChargedCosts(Action? callback) => NotBuilt.Call();

    public static bool IsOurAllianceMap() => NotBuilt.Value<bool>();

    public static bool IsPrepareChangeFieldByPortal;
}
