using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using static System.FormattableString;

namespace ZV.Engine;

/// <summary>
/// A movie of any kind that an installed ffmpeg reads. A thread of its own decodes it, a few pictures ahead.
/// </summary>
internal sealed class Movie : IDisposable
{
    private const int PicturesAhead = 4;
    private const float MaxRate = 60;
    private const float UnknownRate = 30;
    private const float SecondsToStart = 1;
    private const float MissingSeconds = 0.5f;

    private static readonly Vector2 _maxSize = new(1920, 1080);

    // A movie may name further files to read, but none on the web.
    private static readonly string[] _input = ["-v", "quiet", "-protocol_whitelist", "file", "-i"];

    private readonly string _url;
    private readonly CancellationTokenSource _closed = new();
    private readonly BlockingCollection<byte[]> _spare = [];
    private readonly BlockingCollection<Picture> _decoded = [];
    private Picture? _shown;
    private Picture? _next;
    private string _failure = "";
    private float _rate;
    private float _pictureSeconds;

    // The movie is decoded over and over, so that it can start again without a pause. This is the round on the screen.
    private volatile int _round;

    public Movie(string path)
    {
        // With its scheme, a path cannot pass for a web address.
        _url = $"file:{path}";
        new Thread(Decode) { IsBackground = true, Name = nameof(Movie) }.Start();
    }

    // These are known once there is a first picture.
    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>In seconds.</summary>
    public float Duration { get; private set; }
    public AudioClip? Sound { get; private set; }

    /// <summary>
    /// The picture of a moment, RGBA with the top row first, until the next call. It is empty while the picture before
    /// still holds, or when none is ready.
    /// </summary>
    /// <exception cref="InvalidDataException">The file is damaged or no movie.</exception>
    public ReadOnlySpan<byte> PictureAt(float time)
    {
        var before = _shown;
        while (Next() is { } next && (next.Round, next.Time).CompareTo((_round, time)) <= 0)
        {
            if (_shown is not null)
                _spare.Add(_shown.Pixels);
            (_shown, _next) = (next, null);
        }
        return _shown == before || _shown?.Round != _round ? [] : _shown.Pixels;
    }

    /// <summary>Goes back to the first picture; until then the moments only move on.</summary>
    public void Rewind()
    {
        if (_shown?.Round == _round)
            _round++;
    }

    public void Dispose() => _closed.Cancel();

    private static void End(Process? process)
    {
        process?.Kill();
        process?.Dispose();
    }

    private static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    private Picture? Next()
    {
        if (_next is null && !_decoded.TryTake(out _next, Host.Current.Patience) && _decoded.IsCompleted)
            throw new InvalidDataException(_failure);

        return _next;
    }

    private void Decode()
    {
        try
        {
            Examine();
            for (var i = 0; i < PicturesAhead; i++)
                _spare.Add(new byte[Width * Height * 4]);
            ReadPictures();
        }
        catch (OperationCanceledException) { }
        catch (Win32Exception)
        {
            _failure = "It takes ffmpeg, which is not installed.";
        }
        catch (Exception error)
        {
            _failure = error.Message;
        }
        _decoded.CompleteAdding();
    }

    private void Examine()
    {
        const string Entries = "stream=width,height,avg_frame_rate,duration:format=duration";
        using var process = Start("ffprobe", $"-select_streams v:0 -show_entries {Entries} -of default=nw=1:nk=1");
        var facts = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        if (facts is not [var width, var height, var rate, var pictures, .., var whole] || Number(whole) <= 0)
            throw new InvalidDataException("There is no movie in it that ffmpeg can read.");

        var size = new Vector2(Number(width), Number(height));
        size *= Math.Min(1, Math.Min(_maxSize.X / size.X, _maxSize.Y / size.Y));
        (Width, Height) = ((int)size.X, (int)size.Y);
        (Duration, _pictureSeconds) = (Number(whole), Number(pictures));
        _rate =
            rate.Split('/') is [var frames, var seconds] && Number(frames) > 0
                ? Math.Min(Number(frames) / Number(seconds), MaxRate)
                : UnknownRate;
    }

    private void ReadSound()
    {
        using var process = Start("ffmpeg", $"-vn -ac 2 -ar {Mixer.SampleRate} -f wav -");
        var file = new MemoryStream();
        process.StandardOutput.BaseStream.CopyTo(file);
        if (file.Length > 0)
            Sound = AudioClip.Decode(file.ToArray());
    }

    private Process Start(string program, string options) =>
        Process.Start(
            new ProcessStartInfo(program, [.. _input, _url, .. options.Split(' ')])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                CreateNoWindow = true,
            }
        )!;

    private Process StartPictures() =>
        Start("ffmpeg", Invariant($"-map 0:v:0 -r {_rate} -s {Width}x{Height} -pix_fmt rgba -f rawvideo -"));

    private void ReadPictures()
    {
        var decoders = new Queue<Process>([StartPictures()]);
        try
        {
            // The pictures' decoder gets ready meanwhile.
            ReadSound();
            for (var round = 0; ; round++)
            {
                ReadRound(round, decoders);
                End(decoders.Dequeue());
            }
        }
        finally
        {
            foreach (var decoder in decoders)
                End(decoder);
        }
    }

    /// <summary>Decodes the movie once, unless the player goes back to its start meanwhile.</summary>
    private void ReadRound(int round, Queue<Process> decoders)
    {
        var stream = decoders.Peek().StandardOutput.BaseStream;
        var count = 0;
        for (; _round <= round; count++)
        {
            if (decoders.Count == 1 && count / _rate >= Duration - SecondsToStart)
                decoders.Enqueue(StartPictures());

            var pixels = _spare.Take(_closed.Token);
            if (stream.ReadAtLeast(pixels, pixels.Length, throwOnEndOfStream: false) < pixels.Length)
            {
                _spare.Add(pixels);
                break;
            }
            _decoded.Add(new Picture(pixels, round, count / _rate));
        }
        if (_round <= round && (count == 0 || count / _rate < _pictureSeconds - MissingSeconds))
            throw new InvalidDataException("Its pictures end too early.");
        if (decoders.Count == 1)
            decoders.Enqueue(StartPictures());
    }

    private sealed record Picture(byte[] Pixels, int Round, float Time);
}
