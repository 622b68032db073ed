namespace ZV.UI;

/// <summary>Shows whether a panoramic video is being recorded.</summary>
public sealed class WigVRCapture() : Widget(UpdateType.Update)
{
    private SceneObject _widget = null!;
    private SceneObject _on = null!;
    private SceneObject _off = null!;
    private SceneObject? _btnApply = null;
    private TextInput? _urlText = null;
    private Label? _onLabel = null;
    private Label? _offLabel = null;

    /// <summary>Set by a host that can record. Without one, the widget shows that nothing is being recorded.</summary>
    public static IPanoramaRecorder? Recorder { get; set; }

    public void SetOnAir(bool isOn) => _on.ShowInsteadOf(_off, isOn);

    public void _OnTouchApply()
    {
        if (_urlText != null)
            Logger.debug("Url Apply - {0}", _urlText.Text);
    }

    public override void update(float elapsed_time)
    {
        if (Recorder is { KindText: var kind })
        {
            _onLabel?.Text = kind;
            _offLabel?.Text = kind;
        }

        SetOnAir(Recorder?.IsRecording == true);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _widget.SetActive(false);
        _btnApply?.OnTap(_OnTouchApply);
    }
}
