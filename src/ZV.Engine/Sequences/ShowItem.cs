namespace ZV.Engine;

/// <summary>
/// Shows an object, such as the camera of a shot, an effect or a sound, for its duration; without one, for good.
/// </summary>
public sealed class ShowItem : SequenceItem
{
    /// <summary>The actor when empty.</summary>
    [Authored]
    public SceneObject? Shown { get; set; }

    /// <summary>Hides the object instead.</summary>
    [Authored]
    public bool Hide { get; set; }

    protected override void OnBegin() => Show(!Hide);

    protected override void OnEnd()
    {
        if (Duration > 0)
            Show(Hide);
    }

    private void Show(bool shown) => (Shown ?? Actor?.SceneObject)?.SetActive(shown);
}
