namespace ZV;

/// <summary>A pair of authored curves, such as a camera's height and distance over its zoom.</summary>
public sealed class CurveData : Component
{
    /// <summary>Where the initial values lie, as a share of each curve's length.</summary>
    public float initRatio;
    public Curve curve1 = Curve.Linear(0, 0, 1, 1);
    public Curve curve2 = Curve.Linear(0, 0, 1, 1);

    public float InitRatio => initRatio;
    public float TotalTime_1 => EndOf(curve1);
    public float TotalTime_2 => EndOf(curve2);
    public float InitValue_1 => evaluate_1(TotalTime_1 * initRatio);
    public float InitValue_2 => evaluate_2(TotalTime_2 * initRatio);

    public float evaluate_1(float time) => curve1.Evaluate(time);

    public float evaluate_2(float time) => curve2.Evaluate(time);

    private static float EndOf(Curve curve) => curve.Keys.Count > 0 ? curve.Keys[^1].Time : 0;
}
