/*
 * StartBlur and EndBlur set the state, and each Draw moves the fade on through Fade and scales
 * strength and radius by the share it returns. The picture is then blurred across at a reduced
 * size, blurred down, and joined with the sharp source in the last pass. A finished fade turns
 * ToBlur into Blured, and ToNone into None.
 */
namespace ZV;

/// <summary>Blurs the whole picture, fading in and out. The stack does not draw it.</summary>
public sealed class ZvBlurComponent() : ZvPostFxPass("Hidden/ZvBlur")
{
    /// <summary>A shorter fade is none.</summary>
    private const float ShortestFade = 0.1f;

    /// <summary>
    /// Seconds of fade reached so far. It is kept between fades, so one turned back early returns
    /// from there: EndBlur at 0.4 of 1 second needs 0.4 seconds.
    /// </summary>
    private float m_accBlurTimer;

    public enum eBlurState
    {
        None,
        ToBlur,
        Blurring,
        Blured,
        ToNone,
    }

    private enum Pass
    {
        Finish,
        Across,
        Down,
        TintOnly,
    }

    public eBlurState m_blurState { get; private set; }
    public bool m_activeBlur => m_blurState != eBlurState.None;

    protected override BlurModel Model => m_context.m_data._blur;

    public override void UpdateContext() => m_material!.SetColor(PropertyId.Color, Model.color);

    public void StartBlur() => m_blurState = Model.timer <= ShortestFade ? eBlurState.Blured : eBlurState.ToBlur;

    public void EndBlur() => m_blurState = Model.timer <= ShortestFade ? eBlurState.None : eBlurState.ToNone;

    /// <summary>Moves the fade on, and gives its share.</summary>
    internal float Fade(float delta)
    {
        if (m_blurState is not (eBlurState.ToBlur or eBlurState.ToNone))
            return m_activeBlur ? 1 : 0;

        var rising = m_blurState == eBlurState.ToBlur;
        m_accBlurTimer = Math.Clamp(m_accBlurTimer + (rising ? delta : -delta), 0, Model.timer);
        // The exact comparison works because Clamp returns the bound itself once it is reached or
        // passed.
        if (m_accBlurTimer == (rising ? Model.timer : 0))
            m_blurState = rising ? eBlurState.Blured : eBlurState.None;
        return m_accBlurTimer / Model.timer;
    }

    protected override bool Draw(RenderTexture source, RenderTexture? destination, Material material)
    {
        // Comes before the noBlur branch, so the fade also moves on when only the tint is drawn.
        var share = Fade(Time.Delta);
        material.SetFloat("_Intensity", Model.intensity * share);
        material.SetFloat("_Radius", Model.radius * share);
        if (Model.noBlur)
        {
            Graphics.Blit(source, destination, material, (int)Pass.TintOnly);
            return true;
        }

        var divisor = ZvBloomComponent.Divisor(Model.m_textureSize);
        material.SetFloat("_BlurScale", divisor);
        var across = Through(source, (int)Pass.Across, source.Width / divisor, source.Height / divisor);
        // The first pass has already shrunk the picture, so the second no longer needs the
        // divisor.
        material.SetFloat("_BlurScale", 1);
        var blurred = Onward(across, (int)Pass.Down);
        material.SetTexture("_Sharp", source);
        Graphics.Blit(blurred, destination, material, (int)Pass.Finish);
        RenderTexture.ReleaseTemporary(blurred);
        return true;
    }
}
