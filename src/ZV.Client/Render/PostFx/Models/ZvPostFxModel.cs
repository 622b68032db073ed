namespace ZV;

/// <summary>The settings of one effect.</summary>
[Authored]
public abstract class ZvPostFxModel
{
    public bool enabled;

    public abstract void Reset();
}
