/*
 * Samples two curves over time into X and Y of the material's _Move vector; an axis that is
 * switched off keeps its value, as do the other components.
 */
namespace ZV;

/// <summary>Slides a decal's mask along curves.</summary>
public sealed class Decal_Mask : DecalAnimation
{
    private static readonly PropertyId _move = "_Move";

    public bool _UseX = true;
    public Curve _DirectionX = new();
    public bool _UseY = true;
    public Curve _DirectionY = new();

    /// <summary>
    /// Unscaled time keeps the mask moving at its own pace when game time is slowed.
    /// </summary>
    protected override float Delta => Time.UnscaledDelta;

    protected override void Animate(float time, Material material)
    {
        var move = material.GetVector(_move);
        material.SetVector(
            _move,
            move with
            {
                X = _UseX ? _DirectionX.Evaluate(time) : move.X,
                Y = _UseY ? _DirectionY.Evaluate(time) : move.Y,
            }
        );
    }
}
