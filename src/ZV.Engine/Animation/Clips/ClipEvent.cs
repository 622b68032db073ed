namespace ZV.Engine;

/// <summary>
/// A call, at a time of a clip, to the method of that name on each component of the animated object. The method takes
/// nothing, one of the three arguments, or the event itself.
/// </summary>
public sealed class ClipEvent
{
    public float Time { get; set; }
    public string Call { get; set; } = "";
    public int Int { get; set; }
    public float Float { get; set; }
    public string Text { get; set; } = "";
}
