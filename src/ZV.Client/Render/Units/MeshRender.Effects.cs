namespace ZV;

public partial class MeshRender
{
    private readonly StatueTransition _statue = new();
    private bool _changed_dissolve;
    private bool _dissolve_started;
    private float _dissolve_time;
    private float _dissolve_start_time;
    private float _hit_timer;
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
        if (_changed_dissolve)
        {
            _dissolve_time += elapsedTime;
            if (!_dissolve_started && _dissolve_time >= _dissolve_start_time)
                StartDissolve();
        }

        switch (_material_effect_type)
        {
            case eMaterialEffectType.Hit:
                _hit_timer -= elapsedTime;
                ChangeHitValue(HitIntensity(_hit_timer));
                if (_hit_timer <= 0)
                    _material_effect_type = eMaterialEffectType.None;
                break;
            case eMaterialEffectType.Dissolve:
                var seconds = _dissolve_time - _dissolve_start_time;
                ChangeDissoveValue(m_dissoveSettingData?.GetDissolveValue(seconds) ?? seconds);
                break;
        }

        // Not among the effects above, where a new one ends the last: a hit must not leave a unit half turned to
        // stone.
        _statue.Advance(elapsedTime);
    }

    public void ToStatueMode(bool isStatue, float changeTime)
    {
        if (!_dissolve_started)
            _statue.Start(isStatue, changeTime);
    }

    public void ResetManagerParam()
    {
        (_changed_dissolve, _dissolve_started, _dissolve_time, _dissolve_start_time) = (false, false, 0, 0);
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

    internal static float HitIntensity(float secondsLeft) =>
        secondsLeft > 0 ? Config.HitBrightingValue * secondsLeft / Config.HitBrightingTime : 0;

    private void StartHit()
    {
        if (_dissolve_started || m_renderState is eRenderState.Hidden or eRenderState.Dissolved)
            return;

        (_material_effect_type, _hit_timer) = (eMaterialEffectType.Hit, Config.HitBrightingTime);
        m_matData.ForEach(part => part.beHit());
    }

    private void RequestDissolve(float clipLength, GlobalFxSettingData.DissolveSettingData? look)
    {
        m_dissoveSettingData = look;
        if (m_renderState == eRenderState.Hidden)
        {
            (_material_effect_type, m_renderState) = (eMaterialEffectType.None, eRenderState.Dissolved);
            return;
        }

        _changed_dissolve = true;
        _dissolve_start_time = look?.GetDissolveStartTime(clipLength) ?? clipLength;
        if (look is not null)
            m_targetUnit.InWorld()?.ChangeCurrentAniSpeed(look.m_animationSpeed);
    }

    private void StartDissolve()
    {
        ChangeAllMaterialsToDissolve(m_dissolveShader);
        (_dissolve_started, _material_effect_type) = (true, eMaterialEffectType.Dissolve);

        if (m_dissoveSettingData?.m_fxFileName?.Trim() is not { Length: > 0 } name || m_model == null)
            return;

        var centre =
            m_targetUnit.InWorld()?.getDummyPosition(DummyBone.DummyBoneType.Center) ?? m_model.Transform.Position;
        FXHelper.startFX(name, centre, eFxLodLevel.High, force: false);
    }
}
