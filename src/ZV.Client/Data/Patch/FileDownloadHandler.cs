using System.Net;

namespace ZV;

/// <summary>Writes a response straight into a file. Error pages and wrong ranges never reach it.</summary>
/// <param name="offset">How much of the file is there already; the request asks for the rest.</param>
/// <param name="size">The file's announced size. What a server sends beyond it is turned away.</param>
public sealed class FileDownloadHandler(string filepath, long offset, long size) : IResponseSink
{
    private const int BufferSize = 256 * 1024;

    private readonly Lock _lock = new();
    private FileStream? fileStream;
    private long expected = -1;
    private long received;
    private long _room;
    private bool canceled;

    /// <summary>0 when the server never answered.</summary>
    public int StatusCode { get; private set; }

    /// <summary>The answer was the file, or the part of it that was asked for.</summary>
    public bool Accepted { get; private set; }

    public string? WriteError { get; private set; }

    /// <summary>The file's length when it was closed, which is where the next attempt starts.</summary>
    public long LastStreamSize { get; private set; } = offset;

    public float GetProgress() => expected <= 0 ? 0 : (float)received / expected;

    public bool Begin(int statusCode, long? contentLength, long? rangeStart)
    {
        (StatusCode, expected) = (statusCode, contentLength ?? -1);
        var status = (HttpStatusCode)statusCode;
        var continues = status == HttpStatusCode.PartialContent && rangeStart == LastStreamSize;

        // A server that ignores the range sends the whole file, which then replaces what is there.
        Accepted = continues || status == HttpStatusCode.OK;
        if (Accepted)
            return Write(() => Open(continues ? LastStreamSize : 0));

        if (status is HttpStatusCode.PartialContent or HttpStatusCode.RequestedRangeNotSatisfiable)
            LastStreamSize = 0;
        return false;
    }

    public bool ReceiveData(ReadOnlySpan<byte> data)
    {
        var block = data[..(int)Math.Min(data.Length, _room)].ToArray();
        (received, _room) = (received + block.Length, _room - block.Length);
        return Write(() => fileStream!.Write(block)) && block.Length == data.Length;
    }

    /// <summary>Closes the file and keeps it; whatever arrives later is turned away.</summary>
    public void CompleteContent()
    {
        Write(Close);
        lock (_lock)
        {
            canceled = true;
            try
            {
                fileStream?.Dispose();
            }
            catch (IOException e)
            {
                WriteError ??= e.Message;
            }
        }
    }

    private void Open(long position)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(filepath)!);
        fileStream = new FileStream(filepath, FileMode.OpenOrCreate, FileAccess.Write, FileShare.Read, BufferSize);
        fileStream.SetLength(position);
        fileStream.Position = position;
        _room = size - position;
    }

    private void Close()
    {
        fileStream?.Flush();
        LastStreamSize = fileStream?.Length ?? LastStreamSize;
    }

    private bool Write(Action change)
    {
        lock (_lock)
        {
            if (canceled)
                return false;

            try
            {
                change();
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                (WriteError, canceled) = (e.Message, true);
            }
            return !canceled;
        }
    }
}
