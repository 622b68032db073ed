namespace ZV;

/// <summary>Moves some values of a map's look to their targets, and then removes itself.</summary>
public abstract class EnvironmentTween : Behaviour
{
    private readonly SortedList<int, (EnvironmentTweenValue Value, Action<EnvironmentTweenValue> Write)> _slots = [];

    protected virtual float Delta => Time.Delta;

    /// <summary>The object's tween of that kind, so that a change under way is redirected.</summary>
    protected static T? On<T>(SceneObject? go, string kind)
        where T : EnvironmentTween
    {
        if (go == null)
            Logger.error("{0}, 트윈 gameObject가 null", kind);
        return go.OrNull()?.GetOrAddComponent<T>();
    }

    protected void Set(int slot, EnvironmentTweenValue value, Action<EnvironmentTweenValue> write) =>
        _slots[slot] = (value, write);

    protected override void OnUpdate()
    {
        var moved = false;
        for (var i = 0; i < _slots.Count; i++)
        {
            var (value, write) = _slots.GetValueAtIndex(i);
            if (value.IsFinished)
                continue;

            value.Update(Delta);
            write(value);
            moved = true;
        }

        // At once, or a change begun later in this frame would go with it.
        if (!moved)
            this.DestroyNow();
    }
}
