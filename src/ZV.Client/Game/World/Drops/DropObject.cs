/*
 * Carries what all drops share: handle, target, grade, clock and finish callback. A subclass calls
 * _init for each use and StartFlight for each flight, and lateUpdate then runs its Step while the
 * object is active. Switching the object off is the signal for the pool to take it back, so a show
 * ends through DeleteDropObject.
 */
namespace ZV;

/// <summary>One thrown thing. It switches its object off when its show ends, and its pool takes it back.</summary>
public abstract class DropObject : Component
{
    protected float _elapsed_time;
    protected float _speedCurveTime;

    private Action? _finishCallback;

    public int Handle { get; private set; } = -1;
    public int TargetIdx { get; private set; }

    /// <summary>From 0 to 7.</summary>
    public int ItemGrade { get; private set; }

    public void lateUpdate(float elapsed_time)
    {
        _elapsed_time += elapsed_time;
        // StartFlight sets the clock to zero, so this limit counts from the latest flight.
        if (_elapsed_time >= Config.DropObjMaintainTime)
            DeleteDropObject();
        // The limit above may just have switched the object off.
        if (SceneObject.ActiveSelf)
            Step(elapsed_time);
    }

    public virtual void DeleteDropObject() => SceneObject.SetActive(false);

    /// <summary>Heard at the player's own hero, whoever the drop is for.</summary>
    protected static void _playDropObjectSound(string soundName)
    {
        if (MyHero is { } hero)
            SoundHelper.startSound(soundName, hero.getDummyPosition(DummyBone.DummyBoneType.Headup));
    }

    protected static void EndEffect(ref FXHelper? effect)
    {
        effect.OrNull()?.destroy(false);
        effect = null;
    }

    protected abstract void Step(float elapsed_time);

    protected void _init(Vector3 position, int targetHeroIdx, int gradeNumber, Action? finishCallback)
    {
        // A new number for each use, so a handle kept from an earlier use no longer fits a reused
        // object.
        Handle = DropObjectManager.GetHandle;
        TargetIdx = targetHeroIdx;
        ItemGrade = gradeNumber;
        _finishCallback = finishCallback;
        (Transform.Position, Transform.LocalScale) = (position, Vector3.One);
    }

    /// <summary>
    /// The callback is cleared before it is called, so it runs once at most per use.
    /// </summary>
    protected void _finish()
    {
        (var callback, _finishCallback) = (_finishCallback, null);
        callback?.Invoke();
    }

    protected void StartFlight(float seconds, float spread) =>
        (_elapsed_time, _speedCurveTime) = (0, seconds + DropArc.Spread(spread));

    /// <summary>How far the flight has come; it is over beyond 1.</summary>
    protected float Progress(Curve speed, float haste = 1)
    {
        // After 1 of 2 seconds, time is 0.5; a curve value of 0.8 there gives a progress of 0.4.
        var time = _elapsed_time / _speedCurveTime * haste;
        return time * speed.Evaluate(time);
    }

    protected FXHelper? AttachGradeEffect(string prefix)
    {
        var effect = FXHelper.Take($"{prefix}_{ItemGrade + 1:00}", eFxLodLevel.High);
        effect?.setParent(SceneObject);
        return effect;
    }
}
