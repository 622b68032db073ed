using System.ComponentModel;

namespace ZV.Network.Soap;

/// <summary>How a started call has ended.</summary>
public sealed class SoapCompletedEventArgs<T>(T? result, Exception? error, bool canceled, object? userState)
    : AsyncCompletedEventArgs(error, canceled, userState)
{
    /// <summary>Throws for a call that failed or was cancelled.</summary>
    public T? Result
    {
        get
        {
            RaiseExceptionIfNecessary();
            return result;
        }
    }
}
