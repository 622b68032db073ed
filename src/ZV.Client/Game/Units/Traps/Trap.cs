/*
 * Keeps one cool-down timer with its callback. TrapManager sets both through SetCoolTime after a
 * cast, then steps the timer from its lateUpdate.
 */
namespace ZV;

/// <summary>An invisible unit through which a map casts a skill.</summary>
public sealed class Trap : Unit
{
    private float _cooldownTimer;
    private Action<TrapRef>? _coolTimeCallback;

    public Trap(int handle)
        : base(handle, UnitType.Trap) => _meshRender = new UnitRender();

    public override void appear(UnitDescription desc, bool async, ModelLoadCompleteCallback? callback)
    {
        Name = desc.Name;
        base.appear(desc, async, callback);
    }

    public void SetCoolTime(float seconds, Action<TrapRef>? callback) =>
        (_cooldownTimer, _coolTimeCallback) = (seconds, callback);

    public void UpdateCoolTime(float elapsed_time)
    {
        // The clamp makes the equality test below exact. At zero the callback stays set, so
        // TrapManager ends the calls by taking the trap off its cooling list.
        _cooldownTimer = Math.Max(0, _cooldownTimer - elapsed_time);
        if (_cooldownTimer == 0)
            _coolTimeCallback?.Invoke(new TrapRef(this));
    }

    protected override void _modelLoadCompleted(SceneObject? asset)
    {
        if (TryAdopt(asset, _isFieldUnit))
            UpdateVisibleState();
    }
}
