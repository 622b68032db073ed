namespace ZV;

/// <summary>How a projectile template flies. The subclass picks the kind.</summary>
public abstract class TrajectoryData : Component
{
    /// <summary>Metres a second; at 0 the projectile stands still.</summary>
    public float speed = 10;

    // Meant: a template may carry this curve and its time, but its flight keeps an even speed.
    public float speedCurveTime;
    public Curve speedCurve = Curve.Constant(1);

    public abstract Trajectory.Type Type { get; }

    public void SetSpeed(float value) => speed = value;

    internal abstract Trajectory CreateTrajectory();
}

/// <summary>A straight flight, lifted by a curve.</summary>
public sealed class TrajectoryData_Direct : TrajectoryData
{
    public float offsetY;
    public float offsetYCurveTime;
    public Curve offsetYCurve = Curve.Constant(1);

    public override Trajectory.Type Type => Trajectory.Type.Direct;

    internal override Trajectory CreateTrajectory() => new Trajectory_Direct(this);
}

/// <summary>A flight that turns toward its target.</summary>
public sealed class TrajectoryData_Homming : TrajectoryData
{
    /// <summary>Degrees a frame.</summary>
    public float maxAngle;

    // Meant: these two have no effect either; the limit stays the same all the way.
    public float maxAngleCurveTime;
    public Curve maxAngleCurve = Curve.Constant(1);

    public override Trajectory.Type Type => Trajectory.Type.Homming;

    internal override Trajectory CreateTrajectory() => new Trajectory_Homming(this);
}

/// <summary>A lob. Angle and power give only its upward speed.</summary>
public sealed class TrajectoryData_Parabola : TrajectoryData
{
    public float angle = 45;
    public float power = 7;

    public override Trajectory.Type Type => Trajectory.Type.Parabola;

    internal override Trajectory CreateTrajectory() => new Trajectory_Parabola(this);
}
