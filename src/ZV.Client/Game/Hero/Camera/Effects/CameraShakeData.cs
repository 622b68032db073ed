namespace ZV;

/// <summary>
/// An authored shake. Powers are in thousandths of a unit or of a degree, speeds in tenths of a step a second.
/// </summary>
public sealed class CameraShakeData : Component
{
    public CameraShake.Priority priority = CameraShake.Priority.Mid;
    public Vector3 minPower;
    public Vector3 maxPower;
    public float speed;
    public Vector3 minRotatePower;
    public Vector3 maxRotatePower;
    public float rotateSpeed;

    /// <summary>Seconds; 0 is endless.</summary>
    public float time = 1;
    public Curve speedCurve = Curve.Constant(1);
    public Curve powerCurve = Curve.Constant(1);

    public CameraShake.Priority Priority => priority;
    public Vector3 MinPower => minPower * CameraShake.PowerScale;
    public Vector3 MaxPower => maxPower * CameraShake.PowerScale;
    public Vector3 MinRotatePower => minRotatePower * CameraShake.PowerScale;
    public Vector3 MaxRotatePower => maxRotatePower * CameraShake.PowerScale;
    public float Speed => speed * CameraShake.SpeedScale;
    public float RotateSpeed => rotateSpeed * CameraShake.SpeedScale;
    public float Time => time;

    public Vector3 getMinPowerCur(float t) => MinPower * _getPowerCur(t);

    public Vector3 getMaxPowerCur(float t) => MaxPower * _getPowerCur(t);

    public Vector3 getMinRotatePower(float t) => MinRotatePower * _getPowerCur(t);

    public Vector3 getMaxRotatePower(float t) => MaxRotatePower * _getPowerCur(t);

    public float getSpeedCur(float t) => Speed * _getSpeedCur(t);

    public float getRotSpeedCur(float t) => RotateSpeed * _getSpeedCur(t);

    private float _getPowerCur(float t) => time > 0 ? powerCurve.Evaluate(t / time) : 1;

    private float _getSpeedCur(float t) => time > 0 ? speedCurve.Evaluate(t / time) : 1;
}
