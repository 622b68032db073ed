namespace ZV;

/// <summary>Destroys an effect of the interface once all its tweens have ended for good.</summary>
public sealed class Tween_AutoDestruction : Behaviour
{
    private Tween[] _allTween = [];

    protected override void OnCreate() => _allTween = GetComponentsInChildren<Tween>();

    protected override void OnUpdate()
    {
        if (Array.TrueForAll(_allTween, static tween => !tween.Enabled && tween.Style == TweenStyle.Once))
            SceneObject.Destroy();
    }
}
