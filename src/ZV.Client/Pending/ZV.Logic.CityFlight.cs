/*
 * Flight hooks; flightRoute and remote_unit_idx are adjacent ints, so order matters.
 */
namespace ZV.Logic;

public static class CityFlight
{
    public static void AttachFlyingComponent(HeroRef heroRef, int flightRoute, int remote_unit_idx) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();
}
