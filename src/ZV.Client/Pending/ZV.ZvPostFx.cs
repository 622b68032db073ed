/*
 * Switches screen effects between lobby, game and cut scene states, with further toggles for
 * single effects. CutsceneManager uses it on entering and leaving a cut scene.
 */
namespace ZV;

public class ZvPostFx : Behaviour
{
    public void ChangeCutsceneState() => NotBuilt.Call();

    /// <summary>
    /// CutsceneManager enables the component for a cut scene regardless, then leaves it disabled
    /// afterwards if this is true.
    /// </summary>
    public bool m_forceDisable;

    public void SetGraphicsOption(
        bool v_bloom,
        bool v_motionBlur,
        bool v_dof,
        bool v_colorGrading,
        bool v_vignette,
        bool v_grain
    ) => NotBuilt.Call();

    public void SetEnableAndEtc(bool v) => NotBuilt.Call();

    public void SetActiveFxForCutScene(bool v) => NotBuilt.Call();

    public void ChangeIngameState() => NotBuilt.Call();

    public void ChangeLobbyState() => NotBuilt.Call();

    public void SetFocalTransform(Transform focus) => NotBuilt.Call();

    public void ChangeBlurMode(bool on) => NotBuilt.Call();

    public void ChangeBloomMode(bool on) => NotBuilt.Call();

    public void SetActiveFxTemporary(bool on) => NotBuilt.Call();
}
