namespace ZV.Engine;

/// <summary>An open video. All else is known once it has given its first picture.</summary>
internal interface IVideoSource : IDisposable
{
    int Width { get; }

    int Height { get; }

    /// <summary>In seconds.</summary>
    float Duration { get; }

    AudioClip? Sound => null;

    /// <summary>
    /// The picture of a moment, RGBA with the top row first, until the next call. It is empty while the picture before
    /// still holds, or when none is ready.
    /// </summary>
    /// <exception cref="InvalidDataException">The file is damaged or no video.</exception>
    ReadOnlySpan<byte> PictureAt(float time);

    /// <summary>Goes back to the first picture; until then the moments only move on.</summary>
    void Rewind() { }
}
