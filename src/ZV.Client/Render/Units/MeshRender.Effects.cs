/*
 * Runs the timed material effects of a unit. StartMaterialFx begins a hit flash at once, but for a
 * dissolve it only sets a clock; update_materialFx, called from Update, ticks that clock, swaps
 * the materials when it fires and then writes the new values each frame. Hit and dissolve share
 * _material_effect_type, so one replaces the other, while the statue change runs beside them.
 */
namespace ZV;

public partial class MeshRender
{
    private readonly StatueTransition _statue = new();
    private DissolveClock _dissolve;
    private HitFlash _hit;
    private GlobalFxSettingData.DissolveSettingData? m_dissoveSettingData;

    public eMaterialEffectType _material_effect_type { get; private set; }

    /// <param name="value">For a dissolve, the length of the death clip.</param>
    public void StartMaterialFx(
        eMaterialEffectType type,
        float value,
        GlobalFxSettingData.DissolveSettingData? dissolve
    )
    {
        if (type == eMaterialEffectType.Hit)
            StartHit();
        else if (type == eMaterialEffectType.Dissolve)
            RequestDissolve(value, dissolve);
    }

    public virtual void update_materialFx(float elapsedTime)
    {
        // Ticked before the switch, so a dissolve that starts now gets its first clip value in the
        // same frame.
        if (_dissolve.Tick(elapsedTime))
            StartDissolve();

        switch (_material_effect_type)
        {
            case eMaterialEffectType.Hit:
                // Brightness falls linearly: with half the time left it is half of
                // HitBrightingValue. The last call yields 0, which clears the flash before the
                // effect ends.
                ChangeHitValue(_hit.Fade(elapsedTime));
                if (_hit.IsOver)
                    _material_effect_type = eMaterialEffectType.None;
                break;
            case eMaterialEffectType.Dissolve:
                // Without settings, the clock's seconds serve directly as the clip amount.
                ChangeDissoveValue(m_dissoveSettingData?.GetDissolveValue(_dissolve.Seconds) ?? _dissolve.Seconds);
                break;
        }

        // Not among the effects above, where a new one ends the last: a hit must not leave a unit half turned to
        // stone.
        _statue.Advance(elapsedTime);
    }

    public void ToStatueMode(bool isStatue, float changeTime)
    {
        if (!_dissolve.Started)
            _statue.Start(isStatue, changeTime);
    }

    /// <summary>
    /// Clears effect state only; the worn materials and m_renderState stay as they are.
    /// </summary>
    public void ResetManagerParam()
    {
        _dissolve = default;
        _material_effect_type = eMaterialEffectType.None;
        _statue.Stop();
    }

    public void ChangeAllMaterialsToDissolve(Shader? shader) =>
        m_matData.ForEach(part => part.ChangeMaterialToDissolve(shader, m_dissoveTexture, m_dissoveSettingData));

    public void ChangeDissoveValue(float value)
    {
        foreach (var part in m_matData)
            part.ChangeDissoveValue(value);
    }

    public void ChangeHitValue(float value)
    {
        foreach (var part in m_matData)
            part.ChangeHitValue(value);
    }

    private void StartHit()
    {
        // A hit would take over _material_effect_type and so halt a dissolve under way.
        if (_dissolve.Started || m_renderState is eRenderState.Hidden or eRenderState.Dissolved)
            return;

        _material_effect_type = eMaterialEffectType.Hit;
        _hit.Start();
        m_matData.ForEach(part => part.beHit());
    }

    private void RequestDissolve(float clipLength, GlobalFxSettingData.DissolveSettingData? look)
    {
        m_dissoveSettingData = look;
        // There is nothing to see dissolve, so the end state is set at once and the clock is left
        // alone.
        if (m_renderState == eRenderState.Hidden)
        {
            (_material_effect_type, m_renderState) = (eMaterialEffectType.None, eRenderState.Dissolved);
            return;
        }

        // Without settings, the dissolve waits for the whole death clip.
        _dissolve.Set(look?.GetDissolveStartTime(clipLength) ?? clipLength);
        if (look is not null)
            m_targetUnit.InWorld()?.ChangeCurrentAniSpeed(look.m_animationSpeed);
    }

    private void StartDissolve()
    {
        // Uses the settings stored by RequestDissolve, so those must be in place before the clock
        // fires.
        ChangeAllMaterialsToDissolve(m_dissolveShader);
        _material_effect_type = eMaterialEffectType.Dissolve;

        if (m_dissoveSettingData?.m_fxFileName?.Trim() is not { Length: > 0 } name || m_model == null)
            return;

        // Falls back to the model's own position when the unit is not in the world or gives no
        // centre.
        var center =
            m_targetUnit.InWorld()?.getDummyPosition(DummyBone.DummyBoneType.Center) ?? m_model.Transform.Position;
        FXHelper.startFX(name, center, eFxLodLevel.High, force: false);
    }
}
