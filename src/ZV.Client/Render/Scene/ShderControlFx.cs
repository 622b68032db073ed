namespace ZV;

/// <summary>Runs each named property of a material along its own curve.</summary>
public sealed class ShderControlFx : MaterialCurvePlayer
{
    public Material? controlMaterial;
    public Curve?[] curveTime = [];
    public string[] names = [];

    protected override void OnStart()
    {
        if (curveTime.Length > 0)
            Wear(controlMaterial);
    }

    protected override void Apply(float share)
    {
        for (var i = 0; i < Math.Min(curveTime.Length, names.Length); i++)
            Write(names[i], curveTime[i], share);
    }
}
