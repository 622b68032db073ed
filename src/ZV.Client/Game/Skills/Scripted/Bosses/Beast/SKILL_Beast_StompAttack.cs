/*
 * Waits for the first custom point, which starts the collapse, and then runs two independent
 * timers in Step. One alternates between warning of a place and dropping a damaging rock there;
 * the other showers harmless rocks around the points of the room. _fallingRockCount decides the
 * end: collisionProjectile and failed shots lower it, and Step finishes the skill once it is below
 * 1.
 */
namespace ZV.Skill;

/// <summary>
/// Stamps until the roof comes down: marked rocks on the target, and harmless ones all over the room.
/// </summary>
public sealed class SKILL_Beast_StompAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const float _fallingRockIntervalTime = 1;
    private const float _fallingNoDmgRockIntervalTime = 0.75f;
    private const int DefaultRockCount = 3;
    private const float WarningLift = 0.05f;
    private const float ShowerSpread = 3;
    private const float ShowerSeconds = 2.5f;

    private Ticker _fallingRockElapsedTime;
    private Ticker _fallingNoDmgRockElapsedTime;
    private bool _collapseStart;
    /// <summary>
    /// Damaging rocks still to come down. It falls when a rock lands and not when it is let go, so
    /// more rocks than this can be dropped while others are in the air.
    /// </summary>
    private int _fallingRockCount;

    /// <summary>The place that has been warned of, until its rock is let go.</summary>
    private Vector3? _fallingRockPos;

    protected override bool ClearsReservation => true;

    private string Rock => Text("FallingRockPrefab");

    public override void startInstant()
    {
        base.startInstant();
        _fallingRockCount = Whole("FallingRockCount", DefaultRockCount);
    }

    public override void customPoint(SkillCustomPoint point)
    {
        // The effect on the caster itself starts with the first custom point only. Later points
        // just shake the camera rig, if they name a shake.
        if (!_collapseStart && Caster is { } unit)
            startEffect(1, _casting_info, [unit.getHandle()]);
        _collapseStart = true;
        if (point.StringParam_1.Length > 0)
            Rig?.shake(point.StringParam_1);
    }

    /// <summary>
    /// Called for the damaging rocks only. A rock that strikes no unit lowers the count by one; one
    /// that does strike starts the impact and sets the count to 0, so the next Step ends the skill
    /// however many rocks were left.
    /// </summary>
    public override bool collisionProjectile(CollisionData collision_data)
    {
        _fallingRockCount--;
        if (Caster is null || collision_data.Unit.InWorld() is not { } struck)
            return true;

        collision_data.ThisProjectile.playEndFX(struck.getPosition());
        StartImpact(collision_data.ThisProjectile, collision_data.Unit, collision_data.ContactPoint);
        _fallingRockCount = 0;
        return true;
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (!_collapseStart)
            return;
        if (_fallingRockCount < 1)
        {
            _state = State.Instant_End;
            return;
        }

        if (_fallingRockElapsedTime.Ticks(elapsed_time, Number("FallingRockIntervalTime", _fallingRockIntervalTime)))
            WarnOrDrop();
        if (
            _fallingNoDmgRockElapsedTime.Ticks(
                elapsed_time,
                Number("FallingNoDmgRockIntervalTime", _fallingNoDmgRockIntervalTime)
            )
        )
            BossRoom.Points.ForEach(Shower);
        // Starts the stamping again, as the count and not the animation decides how long the skill
        // lasts.
        if (IsAniFinished)
            TryPlay(StartAni);
    }

    /// <summary>
    /// Stands in for collisionProjectile on the harmless rocks, so they neither start an impact nor
    /// change the count.
    /// </summary>
    private static bool Crumble(CollisionData collision)
    {
        if (Ref.check(collision.Unit))
            return false;

        collision.ThisProjectile.playEndFX(collision.ContactPoint);
        return true;
    }

    /// <summary>
    /// Every other call drops a rock, so an interval of 1 second gives one rock every 2 seconds.
    /// The place is remembered from the warning, which leaves the target one interval to step away.
    /// </summary>
    private void WarnOrDrop()
    {
        if (_fallingRockPos is not { } place)
        {
            _fallingRockPos = TargetPosition;
            Hold(
                FXHelper.startFX(
                    Text("FallingRockWarningFX"),
                    TargetPosition + Vector3.Up * WarningLift,
                    eFxLodLevel.High,
                    false
                )
            );
            return;
        }

        _fallingRockPos = null;
        // A shot that could not be made will never report a collision, so it is counted here.
        // Without this the skill would not end if the rock failed to load.
        if (
            Shoot(Rock, place + Vector3.Up * DropHeight, Vector3.Down, place, collisionProjectile, lod: eFxLodLevel.Low)
            is null
        )
            _fallingRockCount--;
    }

    /// <summary>
    /// Starts the rock up to ShowerSpread units from the point, in a random direction that may also
    /// be up or down, and aims it straight down.
    /// </summary>
    private void Shower(Vector3 point)
    {
        var start =
            point
            + Quaternion.Euler(Rng.Range(-90f, 90f), Rng.Range(0f, 360f), 0)
                * Vector3.Forward
                * Rng.Range(0, ShowerSpread);
        Shoot(
            Rock,
            start,
            Vector3.Down,
            start + Vector3.Down * 2 * DropHeight,
            Crumble,
            lod: eFxLodLevel.Low
        )?.MAX_LIFE_TIME = ShowerSeconds;
    }
}
