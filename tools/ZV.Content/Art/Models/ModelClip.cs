namespace ZV.Content.Art;

/// <summary>A clip as evenly spaced samples.</summary>
public sealed record ModelClip(string Name, float Length, bool Loops, IReadOnlyList<ModelClip.Track> Tracks)
{
    public enum Property
    {
        Translation,
        Rotation,
        Scale,
    }

    /// <param name="Samples">Local values, two or more, from the clip's start to its end.</param>
    public sealed record Track(ModelNode Node, Property Property, Vector4[] Samples);
}
