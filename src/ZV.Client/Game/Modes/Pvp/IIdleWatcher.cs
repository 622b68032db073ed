namespace ZV.GameMode;

/// <summary>A mode that sends idle players away, and so must hear of every touch: the realm battles.</summary>
public interface IIdleWatcher
{
    void ResetAfkUserTimer();
}
