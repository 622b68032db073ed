using SkiaSharp;

namespace ZV.Engine;

/// <summary>Decodes an animated WebP or GIF, one frame at a time.</summary>
internal sealed class VideoFrames : IDisposable
{
    private const int MaxSide = 8192;
    private const float UntimedFrameSeconds = 0.1f;

    private readonly SKCodec _codec;
    private readonly SKImageInfo _info;
    private readonly SKCodecFrameInfo[] _frames;
    private readonly float[] _endTimes;

    private VideoFrames(SKCodec codec)
    {
        _codec = codec;
        _info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        _frames = codec.FrameInfo;
        _endTimes = new float[_frames.Length];
        for (int i = 0; i < _frames.Length; i++)
            _endTimes[i] = Duration += _frames[i].Duration > 0 ? _frames[i].Duration / 1000f : UntimedFrameSeconds;
        Pixels = new byte[_info.BytesSize];
    }

    public int Width => _info.Width;
    public int Height => _info.Height;
    public float Duration { get; }

    /// <summary>The frame that <see cref="Pixels"/> holds, or -1.</summary>
    public int Current { get; private set; } = -1;

    /// <summary>RGBA, top row first.</summary>
    public byte[] Pixels { get; }

    /// <summary>Null when the bytes are not an animation.</summary>
    public static VideoFrames? Open(byte[] bytes)
    {
        using var data = SKData.CreateCopy(bytes);
        var codec = SKCodec.Create(data);
        if (
            codec is
            {
                EncodedFormat: SKEncodedImageFormat.Webp or SKEncodedImageFormat.Gif,
                FrameCount: > 0,
                Info: { Width: <= MaxSide, Height: <= MaxSide },
            }
        )
            return new VideoFrames(codec);

        codec?.Dispose();
        return null;
    }

    public int FrameAt(float time)
    {
        int found = Array.BinarySearch(_endTimes, time);
        return Math.Min(found < 0 ? ~found : found + 1, _frames.Length - 1);
    }

    public unsafe bool Decode(int frame)
    {
        // A frame is drawn over earlier ones; without a usable one in the buffer the codec goes back for them.
        int required = _frames[frame].RequiredFrame;
        bool buildsOnCurrent =
            required >= 0
            && required <= Current
            && Current < frame
            && _frames[Current].DisposalMethod != SKCodecAnimationDisposalMethod.RestorePrevious;
        var options = new SKCodecOptions(frame, buildsOnCurrent ? Current : -1);
        fixed (byte* pixels = Pixels)
            Current = _codec.GetPixels(_info, (nint)pixels, options) == SKCodecResult.Success ? frame : -1;
        return Current == frame;
    }

    public void Dispose() => _codec.Dispose();
}
