namespace ZV;

/// <summary>
/// Circles the own hero before a deathmatch, watches the fighters from the side, and orbits the winner of a lost one.
/// </summary>
public sealed class CameraOffset_Deathmatch(CameraAnchor rig) : CameraOffset(rig)
{
    private const string RotateSpeedCurve = "PVPCameraRotateSpeedCurve";
    private const float AroundRadius_Min = 2;
    private const float AroundRadius_Max = 3;
    private const float AroundTime = 3;
    private const float AroundAngle = 300;
    private const float AroundAngleUp = 90;
    private const float LookAwayAngle = 270;
    private const float BeginSeconds = 1;
    private const float BeginTurnRate = 0.5f;
    private const float DefeatOrbitSpeed = 3;
    private const float PitchTolerance = 1;

    private CurveData? _rotateSpeedCurveData;
    private Vector3 _currentCameraDir = Vector3.Right;
    private Vector3 _targetCameraDir;
    private float _currentCameraHeight;
    private float _currentAngleFromHorizon;
    private Ticker _dirCheckIntervalTime;
    private Vector3 _tempPosition = Vector3.Right;
    private Quaternion _tempRotation = Quaternion.Identity;
    private Transform? _myTrans;
    private Transform? _targetTrans;
    private Vector3 _initDir = Vector3.Forward;
    private State _state;
    private float _elasped_time;
    private bool _clockwise;
    private Vector3 _startRotVector;
    private float _rotAngle;

    public enum State
    {
        Ready,
        Around,
        BattleBegin,
        Battle,
        BattleResultFail,
    }

    public override void setup(Camera camera, SceneObject offset, CameraValues values)
    {
        base.setup(camera, offset, values);
        _myTrans = MyHero?.getRootTransform();
        _rotateSpeedCurveData = CurveDataContainer.Instance.getCurve(RotateSpeedCurve);
        (_state, _elasped_time) = (State.Ready, 0);
    }

    public Transform? GetTargetTrans() => _targetTrans;

    public void SetTargetTrans(Transform? target) => _targetTrans = target;

    public void SetRotationDirection(bool clockwise) => _clockwise = clockwise;

    public void SetInitDirection(Vector3 direction) => _initDir = direction;

    public void StartAround() => Begin(State.Around, nameof(StartAround));

    public void StartBattle(bool immediately) =>
        Begin(immediately ? State.Battle : State.BattleBegin, nameof(StartBattle));

    public void SetGameClearFail()
    {
        if (_targetTrans == null)
            return;

        _startRotVector = Transform.Position - _targetTrans.Position;
        _state = State.BattleResultFail;
        CameraAnchor.HideUI();
    }

    public override void update(float elapsed_time)
    {
        switch (_state)
        {
            case State.Ready when _myTrans != null:
                Circle(0);
                break;
            case State.Around when _myTrans != null:
                Circle(elapsed_time);
                break;
            case State.BattleBegin when _myTrans != null:
                SwingOut(elapsed_time);
                break;
            case State.Battle:
                FindBattlePose(elapsed_time);
                Transform.LocalPosition = _tempPosition;
                Transform.Rotation = _tempRotation;
                break;
            case State.BattleResultFail when _targetTrans != null:
                Transform.Position = _targetTrans.Position + Turned(_startRotVector, _rotAngle);
                Transform.LookAt(_targetTrans.Position);
                _rotAngle += elapsed_time * DefeatOrbitSpeed;
                break;
        }
    }

    private void Begin(State state, string request)
    {
        if (_targetTrans == null)
            Logger.error("데스매치카메라의 타겟이 설정되지 않았는데 {0}를 호출했다.", request);
        else
            (_state, _elasped_time) = (state, 0);
    }

    private void Circle(float elapsed_time)
    {
        _elasped_time += elapsed_time;
        var progress = Maths.Clamp01(_elasped_time / AroundTime);
        var angle = AroundAngle * progress;
        var sense = _clockwise ? -1 : 1;
        var outwards = Turned(_initDir, sense * angle);
        Transform.LocalPosition = outwards * Maths.Lerp(AroundRadius_Max, AroundRadius_Min, progress);
        Transform.LocalRotation = Quaternion.LookRotation(
            angle < LookAwayAngle ? -outwards : Turned(_initDir, sense * AroundAngleUp)
        );
    }

    private void SwingOut(float elapsed)
    {
        FindBattlePose(elapsed);
        _elasped_time += elapsed;
        Transform.LocalPosition = Vector3.MoveTowards(
            Transform.LocalPosition,
            _tempPosition,
            _values.FollowSpeed * elapsed
        );
        Transform.LocalRotation = Quaternion.Lerp(
            Transform.LocalRotation,
            _tempRotation,
            Maths.Clamp01(_elasped_time * BeginTurnRate)
        );
        if (_elasped_time <= BeginSeconds)
            return;

        _state = State.Battle;
        _rig.EnableDeathmatchCameraUpdate();
    }

    private void FindBattlePose(float elapsed)
    {
        if (_myTrans == null || _targetTrans == null)
            return;

        if (_dirCheckIntervalTime.Ticks(elapsed, Config.PVPCameraCheckIntervalTime))
        {
            var side = Turned((_myTrans.Position - _targetTrans.Position).Flat.Normalized, 90);
            _targetCameraDir = Vector3.Dot(side, _currentCameraDir) > 0 ? side : -side;
        }

        if (_targetCameraDir != Vector3.Zero)
            TurnToSide(elapsed);
        if (Math.Abs(_values.AngleFromHorizon - _currentAngleFromHorizon) > PitchTolerance)
            _currentAngleFromHorizon = Maths.MoveTowards(
                _currentAngleFromHorizon,
                _values.AngleFromHorizon,
                Config.PVPCameraHorizonRotateSpeed * elapsed
            );

        // The rig keeps the gap between the fighters in the values' distance.
        _target_to_dist = Maths.Lerp(
            Config.PVPCameraMinHeight,
            Config.PVPCameraMaxHeight,
            _values.TargetToDist / Config.PVPCameraMaxDist
        );
        var speed = Maths.Lerp(
            Config.PVPCameraMinMoveSpeed,
            Config.PVPCameraMaxMoveSpeed,
            Math.Abs(_target_to_dist - _currentCameraHeight) / Config.PVPCameraMaxDist
        );
        _currentCameraHeight = Maths.MoveTowards(_currentCameraHeight, _target_to_dist, speed * elapsed);

        var towardsCamera = Raised(_currentCameraDir, _currentAngleFromHorizon);
        _tempPosition = towardsCamera * _currentCameraHeight;
        _tempRotation = Quaternion.LookRotation(-towardsCamera);
    }

    private void TurnToSide(float elapsed)
    {
        var remaining = Utility.rotationAngle(_currentCameraDir, _targetCameraDir);
        var urgency = _rotateSpeedCurveData?.evaluate_1(Math.Abs(remaining) / Config.PVPCameraMaxRotateAngle) ?? 0;
        var speed = Maths.Lerp(Config.PVPCameraMinRotateSpeed, Config.PVPCameraMaxRotateSpeed, urgency);
        _currentCameraDir = Turned(_currentCameraDir, Maths.MoveTowards(0, remaining, speed * elapsed)).Normalized;
    }
}
