/*
 * Holds the fixed start and bends of a flight whose end is read from the target anew at each call,
 * so the curve follows a moving hero. Begin picks the target, the hero's Center bone or else the
 * root, and the drop's Step calls Advance with its progress.
 */
namespace ZV;

/// <summary>A drop's last flight, which keeps bending towards its hero.</summary>
internal sealed class HeroChase(Transform target, Vector3 start, Vector3 startOffset, Vector3 endOffset)
{
    private readonly Vector3 _start = start;
    private Vector3 _prePos = start;

    public bool IsTargetGone => target == null;

    public Vector3 Goal => target.Position;

    public static (Vector3 StartOffset, Vector3 EndOffset) RandomBends() =>
        (
            DropArc.Scatter(Config.DropObjStartOffsetXZ)
                + Vector3.Up * Rng.Range(Config.DropObjStartOffsetYMin, Config.DropObjStartOffsetYMax),
            Vector3.Up * Rng.Range(Config.DropObjEndOffsetYMin, Config.DropObjEndOffsetYMax)
        );

    /// <summary>Null when the hero has left.</summary>
    public static HeroChase? Begin(int heroIdx, Vector3 start, Vector3 startOffset, Vector3 endOffset)
    {
        if (UnitWith(heroIdx) is not { } hero)
            return null;

        var center = hero.getDummy(DummyBone.DummyBoneType.Center).OrNull();
        if (center is null)
            Logger.error("_targetTrans == null, 히어로의 DummyBone - Center가 존재하지 않는다.");
        return new(center?.Transform ?? hero.getRootTransform(), start, startOffset, endOffset);
    }

    /// <summary>Moves the drop. False once it has reached or passed the hero.</summary>
    public bool Advance(Transform drop, float progress)
    {
        var next = Utility.Bezier(_start, _start + startOffset, Goal + endOffset, Goal, progress);
        // Both vectors point to the goal until a step passes it. From 1 before the goal to 0.5
        // beyond it, the product is 1 * -0.5, which is negative, so the flight ends without moving
        // the drop.
        if (progress > 1 || Vector3.Dot(Goal - _prePos, Goal - next) < 0)
            return false;

        drop.Position = _prePos = next;
        return true;
    }
}
