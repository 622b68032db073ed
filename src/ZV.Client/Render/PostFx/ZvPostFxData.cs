namespace ZV;

/// <summary>The settings of a stack's effects. They start as the game's look, which markup may change.</summary>
public sealed class ZvPostFxData : Component
{
    /// <summary>Takes the lobby's bloom and grading instead.</summary>
    public bool isLobby;

    /// <summary>Set it after a change, for the stack to take that up.</summary>
    [Runtime]
    public bool isDirty;

    public BloomModel _bloom = new();
    public BlurModel _blur = new();
    public MotionBlurModel _motionBlur = new();
    public DepthOfField _depthOfField = new();
    public GrainModel _grain = new();
    public ColorGrading _colorGrading = new();
    public VignetteModel _vignette = new();

    public ZvPostFxData()
    {
        _bloom.ResetIngame();
        _blur.Reset();
        _grain.Reset();
        _colorGrading.ResetIngame();
        _vignette.Reset();
    }

    protected override void OnCreate()
    {
        if (!isLobby)
            return;

        _bloom.ResetLobby();
        _colorGrading.ResetLobby();
    }
}
