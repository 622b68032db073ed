namespace ZV.GameMode;

/// <summary>The base of the modes that are declared for their callers but not written yet.</summary>
public abstract class UnbuiltMode(Type type) : Base(type)
{
    public override void update(float elapsed_time) => NotBuilt.Call();

    public override void prepare() => NotBuilt.Call();

    public override void clear() => NotBuilt.Call();

    public override void loadMainUI(Action? completeCallback) => NotBuilt.Call();

    public override void mapLoadCompleted() => NotBuilt.Call();
}
