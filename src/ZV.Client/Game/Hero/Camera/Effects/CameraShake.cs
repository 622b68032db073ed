namespace ZV;

/// <summary>
/// One running jitter of the camera. Its position and its rotation each move from one random target to the next.
/// </summary>
public sealed class CameraShake
{
    public const int PRIORITY_NONE = (int)Priority.None;
    public const int PRIORITY_LOW = (int)Priority.Low;
    public const int PRIORITY_MEDIUM = (int)Priority.Mid;
    public const int PRIORITY_HIGH = (int)Priority.High;

    /// <summary>
    /// Powers are written in thousandths of a unit or of a degree, and speeds in tenths of a step a second.
    /// </summary>
    internal const float PowerScale = 0.001f;
    internal const float SpeedScale = 0.1f;

    private int _index;
    private State _state;
    private int _priority;
    private CameraShakeData? _shake_data;
    private Range _power;
    private Range _rotatePower;
    private float _speed;
    private float _rotate_speed;

    /// <summary>What is left of the ranges while the shake fades out.</summary>
    private float _strength;
    private float _t;
    private float _r_t;
    private Vector3 _old_offset;
    private Vector3 _target_offset;
    private Quaternion _old_rot = Quaternion.Identity;
    private Quaternion _target_rot = Quaternion.Identity;
    private float _elapsed_time;
    private float _shake_time;
    private float _stop_time;

    public enum Priority
    {
        None = 0,
        Low = 10,
        Mid = 20,
        High = 30,
    }

    public enum State
    {
        Idle,
        Shaking,
        Stopping,
    }

    public Vector3 Offset { get; private set; }
    public Quaternion Rotation { get; private set; } = Quaternion.Identity;

    public bool IsStateIdle() => _state == State.Idle;

    public void SetIndex(int index) => _index = index;

    public bool EqualIndex(int index) => _index == index;

    /// <param name="time">Seconds until it fades out over <paramref name="stop_time"/>; 0 for never.</param>
    public void start(
        int priority,
        Vector3 minpower,
        Vector3 maxpower,
        float speed,
        Vector3 minrotate_power,
        Vector3 maxrotate_power,
        float rotate_speed,
        float time,
        float stop_time
    )
    {
        if (priority < _priority)
            return;

        _shake_data = null;
        _power = new(minpower * PowerScale, maxpower * PowerScale);
        _rotatePower = new(minrotate_power * PowerScale, maxrotate_power * PowerScale);
        (_speed, _rotate_speed) = (speed * SpeedScale, rotate_speed * SpeedScale);
        Begin(priority, time, stop_time);
    }

    public void start(CameraShakeData? data)
    {
        if (data == null || (int)data.Priority < _priority)
            return;

        _shake_data = data;
        FollowCurves(data, 0);
        Begin((int)data.Priority, data.Time, 0);
    }

    /// <param name="time">Seconds to fade out over; 0 ends it at once.</param>
    public void stop(float time)
    {
        if (time > 0)
            (_state, _stop_time) = (State.Stopping, time);
        else
            (_state, _priority, Offset, Rotation) = (State.Idle, PRIORITY_NONE, Vector3.Zero, Quaternion.Identity);
    }

    public void update(float elapsed_time)
    {
        _elapsed_time += elapsed_time;
        if (_state == State.Shaking && _shake_data is { } data)
            FollowCurves(data, _elapsed_time);
        if (_state == State.Stopping)
            Fade(elapsed_time);
        if (_state == State.Idle)
            return;

        _t = Math.Min(1, _t + _speed * elapsed_time);
        Offset = Vector3.Lerp(_old_offset, _target_offset, _t);
        if (_t >= 1)
            NextOffset(Offset);

        _r_t = Math.Min(1, _r_t + _rotate_speed * elapsed_time);
        Rotation = Quaternion.Lerp(_old_rot, _target_rot, _r_t);
        if (_r_t >= 1)
            NextRotation(Rotation);

        if (_state == State.Shaking && _shake_time > 0 && _elapsed_time >= _shake_time)
            stop(_stop_time);
    }

    private void Begin(int priority, float time, float stop_time)
    {
        _state = State.Shaking;
        _priority = priority;
        _shake_time = time;
        _stop_time = stop_time;
        _elapsed_time = 0;
        _strength = 1;
        NextOffset(Vector3.Zero);
        NextRotation(Quaternion.Identity);
    }

    private void FollowCurves(CameraShakeData data, float time)
    {
        _power = new(data.getMinPowerCur(time), data.getMaxPowerCur(time));
        _rotatePower = new(data.getMinRotatePower(time), data.getMaxRotatePower(time));
        (_speed, _rotate_speed) = (data.getSpeedCur(time), data.getRotSpeedCur(time));
    }

    private void Fade(float elapsed)
    {
        _strength -= elapsed / _stop_time;
        if (_strength <= 0 || (_power == default && _rotatePower == default))
            stop(0);
    }

    private void NextOffset(Vector3 from) => (_old_offset, _target_offset, _t) = (from, _power.Draw() * _strength, 0);

    private void NextRotation(Quaternion from) =>
        (_old_rot, _target_rot, _r_t) = (from, Quaternion.Euler(_rotatePower.Draw() * _strength), 0);

    /// <summary>Sizes for each axis. What is drawn has a random sign.</summary>
    private readonly record struct Range(Vector3 Min, Vector3 Max)
    {
        public Vector3 Draw() => new(Draw(Min.X, Max.X), Draw(Min.Y, Max.Y), Draw(Min.Z, Max.Z));

        private static float Draw(float min, float max) =>
            Rng.Range(Math.Abs(min), Math.Abs(max)) * (Rng.Range(0, 2) == 1 ? 1 : -1);
    }
}
