/*
 * Performs a dodge on entry, in a direction taken from the reserved avoidance method, and advances
 * it in update until it is finished. The dodge itself is done by a SpecialMove object, chosen by
 * hero.
 */
using ZV.UI;
using static ZParam3.ZParamData_Ziv;

namespace ZV.AI;

/// <summary>A hero in a deathmatch dodges; a mage does so by teleport.</summary>
public sealed class LowState_H_SpecialMove() : LowState(Type.HSpecialMove)
{
    private SpecialMove? _specialMove;

    public override void enter(Type prev_state)
    {
        _specialMove =
            Owner.ZParamID == (int)_ID_Hero.H_Mage
                ? new SpecialMove_Teleport(Property.Owner, Config.SpecialMoveDist, Config.SpecialMoveSpeed)
                : new SpecialMove_Ani(Property.Owner, Config.SpecialMoveDist, Config.SpecialMoveSpeed);
        _specialMove.start();

        // The side is drawn at random and signs the angle: AM_Side gives 90 or -90 degrees from
        // the target direction, while AM_Rear gives the same direction either way.
        var side = Rng.Range(0, 2) == 0 ? 1 : -1;
        Owner.setDirection(
            Quaternion.AngleAxis(side * AngleOf(Property.ReservedData_SpecialMove.avoidanceMethod), Vector3.Up)
                * Owner.getTargetDirection()
        );
        if (IsMyHero(Owner))
            WorldScreen.Controls?.startSpecialMoveCooltime();
    }

    public override void update(float elapsed_time)
    {
        _specialMove?.update(elapsed_time);
        // A missing move counts as finished, so the step cannot hang.
        if (_specialMove?.isFinished() != false)
            ReserveNext(Type.Idle);
    }

    private static float AngleOf(AvoidanceMethod method) =>
        method switch
        {
            AvoidanceMethod.AM_DiagonalFront => 45,
            AvoidanceMethod.AM_Side => 90,
            AvoidanceMethod.AM_DiagonalRear => 135,
            AvoidanceMethod.AM_Rear => 180,
            _ => 0,
        };
}
