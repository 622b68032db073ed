/*
 * Groups static ride calls that take their unit or hero as an argument and keep no state here.
 */
namespace ZV.Logic;

public static class Ride
{
    public static string GetAnimationName(string charAnimationName, HeroRef targetHero) => NotBuilt.Value<string>();

    public static void ReserveLoadRide(UnitRef unit, Data_RideInfo rideInfo, bool isPlayFx) => NotBuilt.Call();

    public static void UnLoadRide(UnitRef unit, bool isPlayFx) => NotBuilt.Call();

    /// <summary>
    /// Takes a long ride index, where the other unload call takes a unit.
    /// </summary>
    public static void ReqUnLoadRideImmediate(long rideIdx) => NotBuilt.Call();
}
