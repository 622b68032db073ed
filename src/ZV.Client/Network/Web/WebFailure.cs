namespace ZV.Network;

/// <summary>Why a web request brought no record.</summary>
/// <param name="ResponseCode">The HTTP status: 408 for a time-out, 0 when nothing answered.</param>
public readonly record struct WebFailure(bool TimedOut, int ResponseCode, string Error)
{
    // In the order of CIWebError. Whatever is none of them is the value before the first, ETC.
    private static readonly string[] _knownStatuses = ["400", "401", "403", "404", "500", "502", "503", "504"];

    public CIWebError Kind =>
        TimedOut ? CIWebError.TIME_OUT : CIWebError.E400 + Array.FindIndex(_knownStatuses, Error.Contains);
}
