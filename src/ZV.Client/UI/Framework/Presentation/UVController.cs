namespace ZV.UI;

/// <summary>Flips a picture between the two frames that lie side by side in its texture.</summary>
public sealed class UVController() : ManagedBehaviour(UpdateType.Update)
{
    private const float SecondFrameX = 0.47f;

    public float period = 1;

    private Ticker _currTime;

    public override void update(float elapsed_time)
    {
        if (_currTime.Ticks(elapsed_time, period) && GetComponent<Picture>() is { } picture)
            picture.UvRect = picture.UvRect with { X = picture.UvRect.X > 0 ? 0 : SecondFrameX };
    }
}
