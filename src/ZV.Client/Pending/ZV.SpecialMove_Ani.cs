/*
 * Specialises SpecialMove for an owner, distance and speed, adding only a constructor.
 */
namespace ZV;

public class SpecialMove_Ani : SpecialMove
{
    public SpecialMove_Ani(UnitRef owner, float move_dist, float move_speed) => NotBuilt.Call();
}
