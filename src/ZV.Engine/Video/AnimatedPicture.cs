/*
 * Finds the frame that a moment falls in and decodes it only when it is not the one already held.
 * The constructor sums the frame durations into end times, PictureAt searches them, and Decode
 * draws into a single pixel buffer. That buffer is reused, so a returned picture lasts only until
 * the next decode. The instance owns the codec and releases it in Dispose.
 */
using SkiaSharp;

namespace ZV.Engine;

/// <summary>An animated WebP or GIF, decoded one frame at a time.</summary>
internal sealed class AnimatedPicture : IVideoSource
{
    private const int MaxSide = 8192;
    private const float UntimedFrameSeconds = 0.1f;

    private readonly SKCodec _codec;
    private readonly SKImageInfo _info;
    private readonly SKCodecFrameInfo[] _frames;
    private readonly float[] _endTimes;
    private readonly byte[] _pixels;

    // The frame that the pixels hold, or -1.
    private int _current = -1;

    private AnimatedPicture(SKCodec codec)
    {
        _codec = codec;
        _info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        _frames = codec.FrameInfo;
        _endTimes = new float[_frames.Length];
        // Durations come in milliseconds: frames of 100, 0 and 50 end at 0.1, 0.2 and 0.25
        // seconds.
        for (var i = 0; i < _frames.Length; i++)
            _endTimes[i] = Duration += _frames[i].Duration > 0 ? _frames[i].Duration / 1000f : UntimedFrameSeconds;
        _pixels = new byte[_info.BytesSize];
    }

    public int Width => _info.Width;
    public int Height => _info.Height;
    public float Duration { get; }

    /// <summary>Null when the file is no animation.</summary>
    public static AnimatedPicture? Open(string path)
    {
        var codec = SKCodec.Create(path);
        if (
            codec is
            {
                EncodedFormat: SKEncodedImageFormat.Webp or SKEncodedImageFormat.Gif,
                FrameCount: > 0,
                Info: { Width: <= MaxSide, Height: <= MaxSide },
            }
        )
            return new AnimatedPicture(codec);

        // No instance has taken the codec over, so it is released here.
        codec?.Dispose();
        return null;
    }

    public ReadOnlySpan<byte> PictureAt(float time)
    {
        var found = Array.BinarySearch(_endTimes, time);
        // An end time already belongs to the next frame: with ends at 0.1 and 0.2, time 0.1 gives
        // frame 1. Past the end the last frame stays.
        var frame = Math.Min(found < 0 ? ~found : found + 1, _frames.Length - 1);
        if (frame == _current)
            return [];
        if (!Decode(frame))
            throw new InvalidDataException($"Its frame {frame} is damaged.");
        return _pixels;
    }

    public void Dispose() => _codec.Dispose();

    private unsafe bool Decode(int frame)
    {
        // A frame is drawn over earlier ones; without a usable one in the buffer the codec goes back for them.
        var required = _frames[frame].RequiredFrame;
        // A frame that requires frame 2 can be drawn over 2 or any later one before it. Going back
        // to an earlier frame fails the third test. At -1 the second test fails, so the array is
        // not indexed with it.
        var buildsOnCurrent =
            required >= 0
            && required <= _current
            && _current < frame
            && _frames[_current].DisposalMethod != SKCodecAnimationDisposalMethod.RestorePrevious;
        var options = new SKCodecOptions(frame, buildsOnCurrent ? _current : -1);
        // After a failure the buffer cannot be relied on; -1 keeps it from serving as a base and
        // makes the next request decode again.
        fixed (byte* pixels = _pixels)
            _current = _codec.GetPixels(_info, (nint)pixels, options) == SKCodecResult.Success ? frame : -1;
        return _current == frame;
    }
}
