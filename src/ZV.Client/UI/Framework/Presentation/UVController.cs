namespace ZV.UI;

/// <summary>Flips a picture between the two frames that lie side by side in its texture.</summary>
public sealed class UVController() : ManagedBehaviour(UpdateType.Update)
{
    private const float SecondFrameX = 0.47f;

    public float period = 1;

    private float _currTime;

    public override void update(float elapsed_time)
    {
        _currTime += elapsed_time;
        if (_currTime < period || GetComponent<Picture>() is not { } picture)
            return;

        _currTime -= period;
        picture.UvRect = picture.UvRect with { X = picture.UvRect.X > 0 ? 0 : SecondFrameX };
    }
}
