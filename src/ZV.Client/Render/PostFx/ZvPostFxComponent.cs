namespace ZV;

/// <summary>One effect of the stack.</summary>
public abstract class ZvPostFxComponent
{
    /// <summary>It was switched on and supported at the last check.</summary>
    public bool m_availablity { get; private set; }

    protected ZvPostFxContext m_context { get; private set; } = null!;

    protected abstract ZvPostFxModel Model { get; }

    public void SetContext(ZvPostFxContext v_context) => m_context = v_context;

    /// <summary>Takes up the model's values. Only an available effect is asked to.</summary>
    public virtual void UpdateContext() { }

    public bool CheckAvailablity() => m_availablity = Model.enabled && IsSupportDevice();

    public virtual bool IsSupportDevice() => true;

    public virtual void StackDisabled() { }

    public virtual void StackDestroyed() { }

    public virtual DepthTextures GetCameraFlags() => DepthTextures.None;

    protected static bool IsSupportShader(string v_shaderName) => Shader.Find(v_shaderName) is { IsSupported: true };

    protected static Material? GetMaterial(string v_shaderName) =>
        IsSupportShader(v_shaderName) ? new(Shader.Find(v_shaderName)) : null;
}
