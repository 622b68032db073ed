/*
 * Takes the same constructor arguments as SpecialMove_Ani, so callers can swap them.
 */
namespace ZV;

public class SpecialMove_Teleport : SpecialMove
{
    public SpecialMove_Teleport(UnitRef owner, float move_dist, float move_speed) => NotBuilt.Call();
}
