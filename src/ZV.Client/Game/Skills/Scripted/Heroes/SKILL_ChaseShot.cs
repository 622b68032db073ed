/*
 * Chooses, once the first shot's animation ends, between rushing ahead and going straight to the
 * last shot. The slide itself is done by the base class, using Velocity, until the "MoveEnd" point
 * stops it.
 */
namespace ZV.Skill;

/// <summary>A shot, a rush after a target that is far, and a last shot.</summary>
public sealed class SKILL_ChaseShot(UnitRef caster, CastingInfo casting_info, Property property)
    : SlidingShot(caster, casting_info, property)
{
    private const string MoveEndPoint = "MoveEnd";
    private const float DefaultMoveSeconds = 0.3f;

    /// <summary>
    /// Captured at construction, so the rush keeps its heading even if the caster turns later.
    /// </summary>
    private readonly Vector3 _dir = caster.get().getDirection();

    public override void customPoint(SkillCustomPoint point)
    {
        if (point.StringParam_1 == MoveEndPoint)
            _sliding = false;
    }

    protected override void _updateInstant(float elapsed_time)
    {
        // Decided before the base update, which can then move the caster in this same frame.
        if (_state == State.Instant_Start && IsAniFinished)
            _ActionFirstShotEnd();
        base._updateInstant(elapsed_time);
    }

    /// <summary>
    /// Covers Stride in the row's time, or in 0.3 s if the row gives 0: a Stride of 3 then means 10
    /// units per second.
    /// </summary>
    protected override Vector3 Velocity(Unit unit) =>
        _dir * Stride / (Row.CustomParam_3 == 0 ? DefaultMoveSeconds : Row.CustomParam_3.Unscaled());

    private void _ActionFirstShotEnd()
    {
        // A missing target counts as far, so the caster rushes anyway.
        _sliding =
            _casting_info.PinnedTarget.InWorld() is not { } target
            || Vector3.Distance(target.getPosition(), _caster.get().getPosition()) > Row.CustomParam_2.Unscaled();
        if (!_sliding)
            Enter(State.Instant_End, EndAni);
    }
}
