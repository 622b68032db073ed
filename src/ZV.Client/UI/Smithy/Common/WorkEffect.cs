namespace ZV.UI;

/// <summary>An interface effect that is made when it is first shown, in front of an element or behind it.</summary>
public sealed class WorkEffect(string name, int renderQueueOffset = 1)
{
    public const int Behind = -1;

    private SceneObject? _effect;

    public float Duration => Utility.GetFXDuration(_effect);

    public void Show(Element at, bool shown = true)
    {
        if (shown)
            _effect ??= FXUIHelper.GetFxUI($"FX/Prefabs/FXUI/{name}", at.Transform, at, 0, renderQueueOffset);
        _effect.OrNull()?.SetActive(shown);
    }

    public void Hide() => _effect.OrNull()?.SetActive(false);
}
