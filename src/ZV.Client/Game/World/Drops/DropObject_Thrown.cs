/*
 * Moves a drop along two arcs: Throw sets the first, Fall advances along it, and OnFirstLanding
 * swaps in the bounce. _boundCnt counts the landings and tells the stages apart.
 */
namespace ZV;

/// <summary>A drop that is thrown to the ground and bounces once.</summary>
public abstract class DropObject_Thrown : DropObject
{
    public Curve _dropSpeedCurve = Curve.Constant(1);
    public float _dropSpeedCurveTime = 1;
    public float _dropSpeedCurveTimeOffset;

    private protected DropArc _arc;

    private int _boundCnt;

    protected bool HasBounced => _boundCnt > 0;
    protected bool IsResting => _boundCnt > 1;

    /// <summary>Sets the arc of the bounce.</summary>
    protected abstract void OnFirstLanding();

    private protected void Throw(DropArc arc)
    {
        (_arc, _boundCnt) = (arc, 0);
        StartFlight(_dropSpeedCurveTime, _dropSpeedCurveTimeOffset);
    }

    protected void Fall(float bounceHaste)
    {
        var progress = Progress(_dropSpeedCurve, HasBounced ? bounceHaste : 1);
        Transform.Position = _arc.PointAt(progress);
        // The first landing makes the count 1 and restarts the clock for the bounce; the second
        // makes it 2, and IsResting turns true.
        if (progress <= 1 || ++_boundCnt > 1)
            return;

        _elapsed_time = 0;
        OnFirstLanding();
    }
}
