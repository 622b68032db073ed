namespace ZV.Engine;

/// <summary>Receives the body of an <see cref="HttpRequest"/> piece by piece, on a background thread.</summary>
public interface IResponseSink
{
    /// <param name="rangeStart">Where a partial body begins within the whole.</param>
    /// <returns>False to leave the body unread.</returns>
    bool Begin(int statusCode, long? contentLength, long? rangeStart);

    /// <returns>False to break the request off.</returns>
    bool ReceiveData(ReadOnlySpan<byte> data);
}
