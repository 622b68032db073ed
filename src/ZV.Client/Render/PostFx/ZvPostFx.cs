/*
 * Runs the effect stack of one camera. The presets only set flags in ZvPostFxData;
 * SetActiveFxForCutScene ties that data and the camera to the shared context and sets
 * m_forceUpdate, and the next OnPreCull turns the flags into available effects and material
 * values. OnRenderImage then draws the available passes in a fixed order: bloom, motion blur,
 * depth of field. Colour grading and vignette are folded into one of those passes. A changed flag
 * shows only after OnPreCull has run with isDirty or m_forceUpdate set.
 */
namespace ZV;

/// <summary>Post-processes its camera's picture. Bloom is the base of the chain: without it nothing is drawn.</summary>
public sealed class ZvPostFx : Behaviour, IImageEffect
{
    /// <summary>The camera of a talking model, which always has the cut scenes' effects.</summary>
    public bool m_npcCamara;
    public ZvPostFxData? m_data;

    /// <summary>The graphics options have switched the stack off.</summary>
    [Runtime]
    public bool m_forceDisable;

    private readonly ZvPostFxContext m_context = new();
    private readonly ZvBloomComponent m_bloom = new();
    private readonly ZvBlurComponent m_blur = new();
    private readonly ZvMotionBlurComponent m_motionBlur = new();
    private readonly ZvDepthOfFieldComponent m_depthOfField = new();
    private readonly ZvColorGradingComponent m_colorGrading = new();
    private readonly ZvVignetteComponent m_vignetteComponent = new();
    private readonly List<ZvPostFxComponent> m_components;
    private bool m_active;
    private bool m_forceUpdate;

    public ZvPostFx()
    {
        m_components = [m_bloom, m_blur, m_motionBlur, m_depthOfField, m_colorGrading, m_vignetteComponent];
        m_components.ForEach(effect => effect.SetContext(m_context));
    }

    /// <summary>
    /// Static, so the presets are shared by all stacks. Until SetGraphicsOption has run, each
    /// preset is all false, and choosing it switches the six flags off.
    /// </summary>
    public static GraphicsOpionsInfo m_ingame_opions { get; private set; }
    public static GraphicsOpionsInfo m_lobby_opions { get; private set; }
    public static GraphicsOpionsInfo m_cutscene_opions { get; private set; }

    public void SetGraphicsOption(
        bool v_bloom,
        bool v_motionBlur,
        bool v_dof,
        bool v_colorGrading,
        bool v_vignette,
        bool v_grain
    )
    {
        m_ingame_opions = m_lobby_opions = new(v_bloom, v_motionBlur, v_dof, v_colorGrading, v_vignette, v_grain);
        // Grain is copied as given, but with motion blur and depth of field both false OnPreCull
        // clears it too, so six times true leaves bloom, grading and vignette in a cut scene.
        m_cutscene_opions = m_ingame_opions with { m_motionBlur = false, m_dof = false };
    }

    public void ChangeIngameState() => Choose(m_ingame_opions);

    public void ChangeLobbyState() => Choose(m_lobby_opions);

    public void ChangeCutsceneState() => Choose(m_cutscene_opions);

    public void ChangeState(bool v, bool v_bloom, bool v_motionBlur, bool v_dof, bool v_colorGrading)
    {
        if (m_data is { } data)
            Choose(new(v_bloom, v_motionBlur, v_dof, v_colorGrading, data._vignette.enabled, data._grain.enabled));
    }

    public void SetEnableAndEtc(bool v)
    {
        AllowHdr(v && Main.s_hdrSupportPixelCheckPass);
        Enabled = v;
    }

    /// <summary>Starts or stops the processing. A start also takes up the settings again.</summary>
    public void SetActiveFxForCutScene(bool v)
    {
        AllowHdr(Main.s_hdrSupportPixelCheckPass);
        // Without data or a camera SetCameraAndFxData returns false and the stack stays inactive.
        // With v false it is not called, so the context keeps its last data and camera.
        m_active = m_forceUpdate = v && SetCameraAndFxData();
    }

    /// <summary>Accepted, and without effect, like the two below.</summary>
    public void SetActiveFxTemporary(bool v) { }

    public void ChangeBloomMode(bool v_active) { }

    public void ChangeBlurMode(bool v_active) { }

    public void SetFocalTransform(Transform? v_transform) => m_context.m_focalTransform = v_transform;

    public void AllowHdr(bool v) => GetComponent<Camera>()?.AllowHdr = v;

    public bool IsReady() => m_context.m_data is not null;

    public void ToggleActive() => Enabled = !Enabled;

    public void OnPreCull()
    {
        if (m_data is not { } data || !IsReady() || !(data.isDirty || m_forceUpdate))
            return;

        data.isDirty = m_forceUpdate = false;
        // Without HDR, motion blur, depth of field and grain all go off, and since the flags are
        // overwritten in the data they stay off until set again. With HDR, motion blur alone
        // switches depth of field on. Grain comes last because it reads the depth of field flag
        // just worked out.
        data._motionBlur.enabled &= m_context.isHdr;
        data._depthOfField.enabled = m_context.isHdr && (data._depthOfField.enabled || data._motionBlur.enabled);
        data._grain.enabled &= data._depthOfField.enabled;

        // Collected anew from the available effects, so that the camera does not keep a depth
        // texture for one that has gone off.
        m_context.m_camera.DepthTextures = DepthTextures.None;
        foreach (var effect in m_components)
        {
            if (!effect.CheckAvailablity())
                continue;

            m_context.m_camera.DepthTextures |= effect.GetCameraFlags();
            effect.UpdateContext();
        }
        FoldGradingIntoLastPass();
    }

    public void OnRenderImage(RenderTexture source, RenderTexture? destination)
    {
        ReadOnlySpan<ZvPostFxPass> passes = [m_bloom, m_motionBlur, m_depthOfField];
        // The last running pass is found first so that it can draw straight into destination. With
        // bloom and depth of field, bloom draws source into a temporary, and depth of field draws
        // that into destination.
        ZvPostFxPass? last = null;
        foreach (var pass in passes)
        {
            if (Runs(pass))
                last = pass;
        }
        if (last is null)
        {
            Graphics.Blit(source, destination);
            return;
        }

        var image = source;
        foreach (var pass in passes)
        {
            if (!Runs(pass))
                continue;

            var next = pass == last ? destination : GetTempRenderTarget(source.Width, source.Height);
            if (!pass.OnRenderImage(image, next))
                Graphics.Blit(image, next);
            // The source belongs to the caller, so only temporaries made in this loop are
            // released, once the next pass has read them.
            if (image != source)
                RenderTexture.ReleaseTemporary(image);
            image = next!;
        }
    }

    public static RenderTexture GetTempRenderTarget(int width, int height) => RenderTexture.GetTemporary(width, height);

    protected override void OnEnable()
    {
        if (m_npcCamara)
            ChangeCutsceneState();
        SetActiveFxForCutScene(true);
    }

    protected override void OnDisable()
    {
        // With data and a camera, OnEnable sets m_forceUpdate, so the next OnPreCull asks for the
        // needed textures again.
        GetComponent<Camera>()?.DepthTextures = DepthTextures.None;
        m_components.ForEach(effect => effect.StackDisabled());
    }

    protected override void OnDestroy() => m_components.ForEach(effect => effect.StackDestroyed());

    private bool Runs(ZvPostFxPass pass) => m_active && pass.m_availablity && m_bloom.m_availablity;

    private void Choose(GraphicsOpionsInfo preset)
    {
        if (m_data is { } data)
            (
                data._bloom.enabled,
                data._motionBlur.enabled,
                data._depthOfField.enabled,
                data._colorGrading.enabled,
                data._vignette.enabled,
                data._grain.enabled
            ) = preset;
    }

    private bool SetCameraAndFxData()
    {
        if (m_data is null)
            return false;

        if (GetComponent<Camera>() is not { } camera)
        {
            Logger.error("PostFx None Camera Comp ");
            return false;
        }
        m_context.Reset(m_data, camera);
        return true;
    }

    /// <summary>Grading and vignette have no passes of their own.</summary>
    private void FoldGradingIntoLastPass()
    {
        // Depth of field draws after bloom, so it carries the grading when available; otherwise
        // bloom does. Both flags are cleared first, or the colours would be graded twice after the
        // carrier changes.
        ZvPostFxPass carrier = m_depthOfField.m_availablity ? m_depthOfField : m_bloom;
        m_bloom.m_colorGrading = m_depthOfField.m_colorGrading = false;
        if (!m_colorGrading.m_availablity || carrier.m_material is not { } material)
            return;

        (carrier.m_colorGrading, carrier.m_vignette) = (true, m_vignetteComponent.m_availablity);
        m_colorGrading.UpdateMaterialShaderParameters(material);
        if (carrier.m_vignette)
            m_vignetteComponent.UpdateMaterialShaderParameters(material);
    }

    /// <summary>Which effects are switched on.</summary>
    public readonly record struct GraphicsOpionsInfo(
        bool m_bloom,
        bool m_motionBlur,
        bool m_dof,
        bool m_colorGrading,
        bool m_vignette,
        bool m_grain
    );
}
