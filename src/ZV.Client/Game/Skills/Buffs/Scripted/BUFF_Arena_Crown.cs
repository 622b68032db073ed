/*
 * Shows a crown effect that tracks the wearer's root transform. activate takes the effect and
 * places it, update moves it each frame after the base has run, and deactivate destroys it. An
 * owner that is gone ends the buff at once, while a missing transform or effect is logged and
 * leaves the buff running without a crown.
 */
namespace ZV.Buff;

/// <summary>The arena's crown, which floats over its wearer in place of the row's own effects.</summary>
public sealed class BUFF_Arena_Crown(UnitRef owner, UnitRef caster) : Base(owner, caster)
{
    private const string CROWN_BUFF_FX_NAME = "FX_Event_Arena_Crown";

    private HeldFX _buffFX;
    private Transform? _targetTrans;

    public override void activate(Property property)
    {
        base.activate(property);
        if (Owner is not { } unit)
        {
            Logger.error("왕관 버프가 생성 됬는데 버프 주인의 Ref.Check = false 이다");
            deactivate();
            return;
        }

        _targetTrans = unit.getRootTransform();
        if (_targetTrans == null)
        {
            Logger.error("왕관 버프가 생성 됬는데 오너의 RootTransform을 가져오는데 실패했다.");
            return;
        }

        _buffFX = new(FXHelper.Take(CROWN_BUFF_FX_NAME, eFxLodLevel.High, force: true));
        if (_buffFX.Playing is null)
            Logger.error("왕관 버프가 생성 됬는데 왕관 버프의 fx생성 실패 FXName : {0}", CROWN_BUFF_FX_NAME);
        Follow();
    }

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        Follow();
    }

    public override void deactivate()
    {
        base.deactivate();
        _buffFX.Destroy();
    }

    /// <summary>
    /// With no body here, effects named in the design row do not start; the crown is handled
    /// outside this hook.
    /// </summary>
    protected override void _startFX(Property.FXData fx_data, bool is_loop) { }

    private void Follow()
    {
        if (_targetTrans != null)
            _buffFX.Playing?.setPosition(_targetTrans.Position);
    }
}
