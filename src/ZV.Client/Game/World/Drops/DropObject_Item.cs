/*
 * Takes a dropped item through three stages in Step: the fall with one bounce, a wait under the
 * flare, and the shrink that ends in its deletion. CreateItemObject must come first, since it sets
 * up the base, the arc and the timer and ends a flare left from an earlier use. The flare and the
 * bounce arc are made at the first landing.
 */
namespace ZV;

/// <summary>
/// A dropped item: it hops, flares in its grade's colour and shrinks away while its sphere flies to the hero.
/// </summary>
public abstract class DropObject_Item : DropObject_Thrown
{
    private FXHelper? _LightFX;
    private float _fxDurationTimer;

    public void CreateItemObject(
        Vector3 startPos,
        Vector3 controlPoint,
        Vector3 endPos,
        int targetHeroIdx,
        int gradeNumber,
        Action? finishCallback
    )
    {
        _init(startPos, targetHeroIdx, gradeNumber, finishCallback);
        Throw(new(startPos, controlPoint, endPos));
        _fxDurationTimer = 0;
        EndEffect(ref _LightFX);
    }

    public override void DeleteDropObject()
    {
        EndEffect(ref _LightFX);
        base.DeleteDropObject();
    }

    protected override void Step(float elapsed_time)
    {
        if (!IsResting)
        {
            Fall(Config.DropObjSpeedFactorByItemBounce);
            return;
        }

        _fxDurationTimer += elapsed_time;
        if (_fxDurationTimer <= Config.DropObjFlareFXTime)
            return;

        _finish();
        // Clamped at 0, so that the exact test below is met: a scale of 0.05 less a step of 0.08
        // gives 0, not -0.03.
        var scale = Math.Max(Transform.LocalScale.X - elapsed_time * Config.DropObjItemDecreaseScaleSpeed, 0);
        Transform.LocalScale = new(scale);
        if (scale == 0)
            DeleteDropObject();
    }

    protected override void OnFirstLanding()
    {
        _playDropObjectSound(Constants.DROPOBJECT_ITEM_DROPSOUND);
        _LightFX = AttachGradeEffect("FX_Item_Drop_Flare");
        _arc = _arc.Bounce(Vector3.Zero, 0, Config.DropObjHeightFactorByItemBounce);
    }
}
