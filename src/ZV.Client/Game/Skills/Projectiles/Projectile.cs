/*
 * Flies a template copy from launch to removal. Each update ages the projectile, moves its
 * trajectory, poses the copy, sweeps the step for hits, and then checks whether the flight has
 * reached its end. A hit or an end of flight goes to Collided, whose true answer leads to destroy.
 * That either starts a fade, which later updates count down, or goes straight to destroyImmediate,
 * which tells the owner and gives the copy back. launch must come before update, which does
 * nothing without data.
 */
namespace ZV;

/// <summary>One flying projectile, which drives its own copy of a template.</summary>
public sealed partial class Projectile(int handle)
{
    private const float DefaultLifeSeconds = 15;
    private const float GroundSearchDist = 5;

    private readonly List<DamagedUnitInfo> _damaged_by_projectile_units = [];
    private ProjectileData? _data;
    private Trajectory? _trajectory;
    private UnitRef _ignore_unit = UnitRef.Null;
    private UnitRef? _target_unit;
    private FactionRelationType _ignoreRelationType = FactionRelationType.FRT_Friendly;
    private float _elapsed_time;
    private float _flying_dist;

    /// <summary>Where the next sweep starts.</summary>
    private Vector3 _current;
    private bool _destroyed;
    /// <summary>
    /// Decided once at launch; when true, the first update ends the flight even if its sweep finds
    /// nothing.
    /// </summary>
    private bool _isInside;
    private float _disappearTime;

    public delegate void DestroyCallback(Projectile projectile);

    /// <returns>True to end the projectile.</returns>
    public delegate bool CollisionCallback(CollisionData collision_data);

    public int Handle { get; } = handle;
    public float MAX_LIFE_TIME { get; set; } = DefaultLifeSeconds;
    public DestroyCallback? Destroyed { get; set; }
    public CollisionCallback? Collided { get; set; }

    /// <summary>Kept for the skill that launched it.</summary>
    public int EffectIndex { get; set; }
    public bool IgnoreEffectIndex { get; set; }
    /// <summary>
    /// Turns false once destroyImmediate has dropped the data.
    /// </summary>
    public bool IsPenetration => _data?.penetration == true;

    public void launch(
        ProjectileData data,
        Vector3 first_check_point,
        Vector3 start,
        Vector3 start_direction,
        Vector3 target_pos,
        SceneObject? target_go,
        UnitRef? target_unit,
        UnitRef? ignore_unit,
        FactionRelationType ignoreRelationType
    )
    {
        _data = data;
        _ignore_unit = ignore_unit ?? UnitRef.Null;
        _target_unit = target_unit;
        _ignoreRelationType = ignoreRelationType;
        _trajectory = data.GetComponentInChildren<TrajectoryData>()?.CreateTrajectory();
        _trajectory?.start(start, start_direction, target_pos, target_go);
        // The first step is measured from here too, so a check point behind the muzzle adds that
        // gap to the flown distance.
        _current = first_check_point != Vector3.Zero ? first_check_point : start;
        // Meant: the distance is squared and the radius is not, so a large unit is only hit at once from well within.
        _isInside =
            target_unit.InWorld() is { } target
            && Vector3.DistanceSquared(start, target.getPosition()) < target.getRadius();

        Pose(data, start, start_direction);
        playStartFX(start);
    }

    public void update(float elapsed_time)
    {
        if (_data is null)
            return;

        if (_destroyed)
        {
            // While fading, it neither moves nor sweeps; only the countdown runs.
            _disappearTime -= elapsed_time;
            if (_disappearTime <= 0)
                destroyImmediate();
            return;
        }

        _elapsed_time += elapsed_time;
        // Running out of life ends it without an end effect or a report, unlike reaching maxDist
        // below.
        if (_elapsed_time >= MAX_LIFE_TIME || _trajectory is null || _data.OrNull() is not { } data)
        {
            destroy();
            return;
        }

        // Done before the sweep, so that a unit whose time is up can be hit again in this same
        // update.
        ForgetOldHits(data.initTargetingTime);
        _trajectory.calculate(elapsed_time);
        var position = getPosition();
        _flying_dist += Vector3.Distance(_current, position);
        Pose(data, position, _trajectory.getDirection());
        if (data.checkCollision)
            Sweep(data, position);

        // Moved on only after the sweep, which needs the old position as its start.
        _current = position;
        // A sweep that already ended the projectile must not be followed by a second, empty
        // report.
        if (_destroyed || !(_flying_dist >= data.maxDist || _isInside || HasReachedCorpse(data)))
            return;

        playEndFX(position);
        Report(UnitRef.Null, position, Vector3.Zero);
    }

    /// <summary>Ends it, with a fade if the template has one.</summary>
    public void destroy()
    {
        if (_destroyed)
            return;

        _destroyed = true;
        // A fading projectile can thus no longer report a hit.
        Collided = null;
        if (_data.OrNull() is { immediatelyDisappearBody: false } data)
        {
            _disappearTime = data.disappearTime;
            data.Fade();
        }
        // Without a fade the time is still 0, so the projectile goes at once.
        if (_disappearTime <= 0)
            destroyImmediate();
    }

    public void destroyImmediate()
    {
        _destroyed = true;
        Collided = null;
        // ProjectileLauncher only notes the handle here and removes it at its next update, so this
        // may run while it loops over its projectiles.
        Destroyed?.Invoke(this);
        if (_data is not null)
            ProjectileContainer.Instance?.ReturnProjectileData(_data);
        // Null data marks the projectile as finished and makes any later update return at once.
        _data = null;
    }

    public Vector3 getPosition() => _trajectory?.getPosition() ?? _current;

    public void changeTarget(Vector3 pos) => _trajectory?.changeTarget(pos);

    public void changeTarget(SceneObject? target_go) => _trajectory?.changeTarget(target_go);

    /// <summary>
    /// The trajectory reads the speed from this component at each step, so a change takes effect in
    /// mid-flight and for this copy alone.
    /// </summary>
    public void SetSpeed(float speed) => _data.OrNull()?.GetComponentInChildren<TrajectoryData>()?.SetSpeed(speed);

    public void playStartFX(Vector3 pos) => playFX(_data?.startFX, pos);

    public void playEndFX(Vector3 pos)
    {
        // The effect keeps the projectile's own X and Z and takes only its height from the ground.
        // With no ground within GroundSearchDist, the given position stands.
        if (
            _data is { endFXGroundPos: true }
            && Utility.closestPointOnNavi(getPosition(), GroundSearchDist, out var ground)
        )
            pos = getPosition() with { Y = ground.Y };
        playFX(_data?.endFX, pos);
    }

    public void playFX(string? name, Vector3 pos) => UnitEffects.Take(name, _ignore_unit)?.setPosition(pos);

    public void addDamagedUnitHandle(int handle)
    {
        // A repeated hit keeps its first time, which also keeps the list ordered from oldest to
        // newest.
        if (!isDamagedUnit(handle))
            _damaged_by_projectile_units.Add(new(_elapsed_time, handle));
    }

    public bool isDamagedUnit(int handle) => _damaged_by_projectile_units.Exists(hit => hit.Handle == handle);

    public List<int> getDamagedUnitHandle() => _damaged_by_projectile_units.ConvertAll(hit => hit.Handle);

    private static void Pose(ProjectileData data, Vector3 position, Vector3 direction)
    {
        data.Transform.Position = position;
        // A zero direction gives no heading, so the copy keeps the rotation it had.
        if (data.rotateFromDirection && direction != Vector3.Zero)
            data.Transform.Rotation = Quaternion.LookRotation(direction);
    }

    private void ForgetOldHits(float after)
    {
        // The list is in order of time, so checking the front is enough. With a limit of 0.5, a
        // hit at age 1.0 is dropped at age 1.5.
        while (
            after > 0 && _damaged_by_projectile_units is [var oldest, ..] && _elapsed_time - oldest.DamagedTime >= after
        )
            _damaged_by_projectile_units.RemoveAt(0);
    }

    /// <summary>A unit that was hit, and the projectile's age then.</summary>
    public readonly record struct DamagedUnitInfo(float DamagedTime, int Handle);
}
