namespace ZV.GameMode;

/// <summary>Something that a mode does once, after some seconds of its own time.</summary>
internal sealed class DelayAction(float delayTime, Action destAction)
{
    private readonly Action _destAction = destAction;
    private float _delayTime = delayTime;

    public static void Advance(ref DelayAction? pending, float elapsed_time)
    {
        if (pending is not { } due || (due._delayTime -= elapsed_time) > 0)
            return;

        pending = null;
        due._destAction();
    }
}
