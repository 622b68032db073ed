/*
 * Runs a flight as a state machine: InitCurveMove enters TAKE_OFF, a timer leads to FLYING after 4
 * seconds, a waypoint event leads to LANDING, and 6 seconds later the state is NONE and WhenFlyEnd
 * is called. OnUpdate runs the step of the current state, then updates the mount, the levelling
 * and the camera. Init must come before InitCurveMove, and the route needs at least two waypoints.
 */
namespace ZV;

/// <summary>Flies a mount and its rider along a route: the take-off, the flight and the landing.</summary>
public sealed partial class SplinePointSteering : Behaviour
{
    private const float WYVERN_RUSH_TIME = 4;
    private const float LAND_ANI_LENGTH = 6;
    private const float TAKE_OFF_RANDOM = 1;
    /// <summary>
    /// The dot product of two rotations is the cosine of half the angle between them, so this value
    /// means about 0.16 degrees.
    /// </summary>
    private const float ROTATIONTHRESHOLD = 0.999999f;
    private const float FollowRate = 10;

    /// <summary>Times the flight and writes the result to the route.</summary>
    public bool _is_calc_flight_total_time;
    public float _equlibrium_speed = 1;

    private SplineMover? _spline_move;
    private SplinePath? _path_manager;
    private CurveData? _curve_data;
    private RideObject? _rideobject;
    private FlyingFollowCamera? _flying_camera;
    private HeroRef heroRef = HeroRef.Null;
    private float _flightStartTime;
    private float _flying_speed;
    private float _target_flying_speed = 15;
    /// <summary>
    /// Seconds into the take-off or the landing; both start it from 0 and read their curve with it.
    /// </summary>
    private float _curve_time_accum;
    private bool _is_equlibrium;
    private Vector3 _init_flying_dir = Vector3.Forward;
    private Vector3 _init_pos;
    private Vector3 _landing_event_pos;
    private Vector3 _follow_pos;

    public enum STATE
    {
        NONE,
        TAKE_OFF,
        FLYING,
        LANDING,
    }

    public STATE State { get; private set; }
    public Action<SplinePointSteering, HeroRef>? WhenFlyEnd { get; set; }

    private SplineMover Mover => _spline_move ??= this.GetOrAddComponent<SplineMover>();

    public void Init(SplinePath path_manager, RideObject? rideObject)
    {
        (Mover.Path, _path_manager, _rideobject) = (path_manager, path_manager, rideObject);
        _curve_data = GetComponentInChildren<CurveData>(includeInactive: true);
        // Attached once, since a further notifier would replace this one in the field and
        // OnDestroy would no longer remove it.
        if (_event_notify == null)
            ListenToWaypoints(path_manager);
    }

    /// <summary>Takes off.</summary>
    public void InitCurveMove(int unit_index = 0)
    {
        var route = _path_manager!;
        (State, _curve_time_accum, _flightStartTime) = (STATE.TAKE_OFF, 0, Time.Real);
        // Off during the take-off, when the curve sets the position; StartFlying turns it on.
        Mover.Enabled = false;
        _rideobject?.SetAnimation(Constants.FLYING_ANI_START, false);
        heroRef.InWorld()?.playAni(Constants.FLYING_ANI_START);

        _init_flying_dir = (route.Waypoints[1].Position - route.Waypoints[0].Position).Flat.Normalized;
        Transform.Rotation = Quaternion.LookRotation(_init_flying_dir);
        // The smoothed position starts at the same place, or SetPosition would glide there from
        // the previous one. The shift is at most 1 along x and z.
        _follow_pos = _init_pos =
            route.InitPos + TAKE_OFF_RANDOM * new Vector3(Rng.Range(-1f, 1f), 0, Rng.Range(-1f, 1f));
        SetPosition(_init_pos);
        _flying_camera?.InitPos();
        After(WYVERN_RUSH_TIME, StartFlying);
    }

    public void SetHero(HeroRef hero) => heroRef = hero;

    public void SetCamera(FlyingFollowCamera? camera) => _flying_camera = camera;

    public Vector3 GetPosition() => heroRef.InWorld()?.getFlyingPosition() ?? Transform.Position;

    public SplinePath? GetPathManager() => Mover.Path;

    public void StartMove() => Mover.StartMove();

    public void StopMove() => Mover.Stop();

    /// <summary>Draws the route afresh, from where the mount is and through slightly shifted waypoints.</summary>
    public void Reposition()
    {
        var route = _path_manager!;
        // The take-off has lifted the mount off the first waypoint, so the route must begin where
        // it is now to avoid a jump.
        route.Waypoints[0].Position = GetPosition();
        // The last waypoint stays as laid out. The shifts start from the position stored at
        // creation, so they do not add up over flights.
        foreach (var waypoint in route.Waypoints.Skip(1).SkipLast(1))
            waypoint.Position =
                waypoint.GetComponent<SplinePointRadiusForRandom>()?.GetRandomPos() ?? waypoint.Position;
        route.Rebuild();
        Mover.SetPath(route);
    }

    protected override void OnCreate()
    {
        CoroutineDelegate._createSingleton();
        // Starts by itself only if the mover already has a route; otherwise the owner calls Init
        // and InitCurveMove.
        if (Mover.Path is not { } route)
            return;

        Init(route, null);
        InitCurveMove();
    }

    protected override void OnUpdate()
    {
        var delta = Time.SmoothDelta;
        if (State == STATE.TAKE_OFF)
            StepTakeOff(delta);
        else if (State == STATE.FLYING)
            StepFlight(delta);
        else if (State == STATE.LANDING)
            StepLanding(delta);

        _rideobject?.update(delta);
        // Levelling towards its own forward direction takes out the roll and keeps the heading;
        // the flag drops once the rotation is close enough.
        if (_is_equlibrium)
            _is_equlibrium = TurnTowards(Transform.Forward, delta) < ROTATIONTHRESHOLD;
        _flying_camera?.Process(State);
    }

    protected override void OnDestroy()
    {
        _spline_move.Destroy();
        _event_notify.Destroy();
    }

    private void StartFlying()
    {
        (State, Mover.Enabled) = (STATE.FLYING, true);
        Reposition();
    }

    private void StartLanding()
    {
        (State, _curve_time_accum, _target_flying_speed) = (STATE.LANDING, 0, 0);
        // The glide continues from here by StepLanding alone, so the mover is stopped.
        _landing_event_pos = Transform.Position;
        StopMove();
    }

    private void StepTakeOff(float elapsed)
    {
        _curve_time_accum += elapsed;
        SetPosition(_init_pos + Vector3.Up * (_curve_data?.evaluate_1(_curve_time_accum) ?? 0));
        Transform.Rotation = Quaternion.LookRotation(_init_flying_dir);
    }

    private void StepFlight(float elapsed)
    {
        // Set before the events are processed, so a speed event counts from the next update at the
        // earliest.
        Mover.Speed = EaseSpeed(elapsed);
        _event_notify?.Process(Mover.CurrentPoint);
        // The mover has placed the transform; this passes the position on to the rider.
        SetPosition(Transform.Position);
    }

    private void StepLanding(float elapsed)
    {
        var heading = Transform.Forward.Flat.Normalized;
        TurnTowards(heading, elapsed);
        _curve_time_accum += elapsed;
        if (_curve_time_accum < LAND_ANI_LENGTH)
        {
            // Tracks the glide without the drop. The curve gives the whole drop since the landing
            // began, so subtracting it from the lowered position would count it repeatedly.
            _landing_event_pos += heading * EaseSpeed(elapsed) * elapsed;
            Transform.Position = _landing_event_pos + Vector3.Down * (_curve_data?.evaluate_2(_curve_time_accum) ?? 0);
            SetPosition(Transform.Position);
            return;
        }

        // Set before the callback, so that a new flight started there keeps its TAKE_OFF state.
        State = STATE.NONE;
        if (_is_calc_flight_total_time)
            _path_manager?.flightTotalTime = Time.Real - _flightStartTime;
        WhenFlyEnd?.Invoke(this, heroRef);
    }

    /// <summary>
    /// Closes a share of the gap equal to the elapsed seconds: from 0 towards 15 with steps of 0.1,
    /// the speed becomes 1.5, then 2.85.
    /// </summary>
    private float EaseSpeed(float elapsed) => _flying_speed = Maths.Lerp(_flying_speed, _target_flying_speed, elapsed);

    /// <returns>How alike the rotation now is to the level one; 1 when they are the same.</returns>
    private float TurnTowards(Vector3 heading, float elapsed)
    {
        var level = Quaternion.LookRotation(heading);
        Transform.Rotation = Quaternion.SlerpClamped(Transform.Rotation, level, elapsed * _equlibrium_speed);
        // A quaternion and its negative are the same rotation, hence the absolute value.
        return Math.Abs(Quaternion.Dot(Transform.Rotation, level));
    }

    private void SetPosition(Vector3 position)
    {
        // At 0.02 seconds an update this covers a fifth of the gap, and from 0.1 seconds all of
        // it. Only a rider gets the smoothed position; without one the transform takes the exact
        // one.
        _follow_pos = Vector3.LerpClamped(_follow_pos, position, Time.SmoothDelta * FollowRate);
        if (heroRef.InWorld() is { } rider)
            rider.setFlyingPosition(_follow_pos);
        else
            Transform.Position = position;
    }
}
