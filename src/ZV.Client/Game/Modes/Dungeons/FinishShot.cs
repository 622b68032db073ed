namespace ZV.GameMode;

/// <summary>The lens of the boss-finish cut scene: it closes in on the last blow and opens again.</summary>
public sealed class FinishShot : SequenceItem
{
    /// <summary>The field of view as a share of the camera's own, over the shot's time.</summary>
    public Curve? zoom;

    /// <summary>The time-scale curve that slows the last blow.</summary>
    public string slowness = "";

    private float _fieldOfView;

    public Camera? Camera { get; set; }

    protected override void OnBegin()
    {
        _fieldOfView = Camera?.FieldOfView ?? 0;
        if (TimeScaleDataContainer.Instance?.getData(slowness) is { } curve)
            TimeScaleManager.Instance?.SetTimeScale(curve);
    }

    protected override void OnProgress(float elapsed) =>
        Camera.OrNull()?.FieldOfView = _fieldOfView * (zoom?.Evaluate(elapsed) ?? 1);

    protected override void OnEnd() => Camera.OrNull()?.FieldOfView = _fieldOfView;
}
