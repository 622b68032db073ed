namespace ZV.Engine;

/// <summary>The usual places in the drawing order. Lower queues are drawn first.</summary>
public static class RenderQueues
{
    public const int Opaque = 2000;
    public const int Cutout = 2450;
    public const int Sky = 2480;
    public const int Projector = 2490;

    /// <summary>Up to here things are drawn from near to far, beyond it from far to near.</summary>
    public const int LastOpaque = 2500;
    public const int Water = 2900;
    public const int Transparent = 3000;
}
