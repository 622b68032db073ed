/*
 * Flies a glow along a HeroChase until it reaches the hero or the hero is gone. CreateSphereObject
 * starts the flight clock and the chase; Step then turns the clock into progress through
 * _chaseSpeedCurve and lets Advance move the object. On arrival it calls _finish, snaps to the
 * goal, starts the pick-up effect and deletes itself.
 */
namespace ZV;

/// <summary>The glow that an item turns into to fly to its hero.</summary>
public sealed class DropObject_Sphere : DropObject
{
    public Curve _chaseSpeedCurve = Curve.Constant(1);
    public float _chaseSpeedCurveTime = 1;
    public float _chaseSpeedCurveTimeOffset;

    private HeroChase? _chase;
    private FXHelper? _gradeFX;

    /// <summary>The chest or bag that it came from.</summary>
    public int ParentHandle { get; private set; } = -1;

    public void SetParentHandle(int handle) => ParentHandle = handle;

    public void CreateSphereObject(
        Vector3 startPoint,
        Vector3 startOffset,
        Vector3 endOffset,
        int targetHeroIdx,
        int gradeNumber,
        Action? finishCallback
    )
    {
        _init(startPoint, targetHeroIdx, gradeNumber, finishCallback);
        StartFlight(_chaseSpeedCurveTime, _chaseSpeedCurveTimeOffset);
        _chase = HeroChase.Begin(targetHeroIdx, startPoint, startOffset, endOffset);
        // With the hero gone there is no chase, so glow and sound are left out and the first Step
        // goes straight to DeleteDropObject, without _finish.
        if (_chase is null)
            return;

        _gradeFX = AttachGradeEffect("FX_Item_Drop_Glow");
        _gradeFX?.setPosition(startPoint);
        _gradeFX?.ClearAllPaticles();
        _playDropObjectSound(Constants.DROPOBJECT_ITEM_GETSOUND);
    }

    public override void DeleteDropObject()
    {
        // Left behind, so that its trail can fade where it is.
        _gradeFX.OrNull()?.setParent(null);
        _gradeFX.OrNull()?.setPosition(Transform.Position);
        EndEffect(ref _gradeFX);
        base.DeleteDropObject();
    }

    protected override void Step(float elapsed_time)
    {
        if (_chase is { IsTargetGone: false })
        {
            if (_chase.Advance(Transform, Progress(_chaseSpeedCurve)))
                return;

            _finish();
            // Advance leaves the object at its last point when it returns false, so the rest of
            // the way is covered here.
            Transform.Position = _chase.Goal;
            FXHelper.startFX("FX_Item_Drop_GetItem", Transform.Position, eFxLodLevel.High, false);
        }
        DeleteDropObject();
    }
}
