namespace ZV.Engine;

/// <summary>The keys of one property of one object.</summary>
public sealed class ClipTrack
{
    public const string Position = "Position";
    public const string Rotation = "Rotation";
    public const string Scale = "Scale";
    public const string Active = "Active";

    /// <summary>Followed by the name of a blend shape.</summary>
    public const string ShapePrefix = "Shape.";

    /// <summary>
    /// The name of a node under the animated object, or a path down to one; empty for the object itself.
    /// </summary>
    public string Target { get; set; } = "";

    /// <summary>One of the constants, or a member of a component, such as "Light.Intensity".</summary>
    public string Property { get; set; } = Position;

    public ClipKeys Keys { get; set; } = new([], []);

    public ClipEase Ease { get; set; }
}
