using System.Net.Sockets;
using System.Security.Authentication;

namespace ZV.Rmi;

/// <summary>What happened to a connection; the detail is the socket's own reason, where it gave one.</summary>
public sealed record ErrorInfo(ErrorKind Kind, string Comment = "", SocketError Detail = SocketError.Success)
{
    public static ErrorInfo Success { get; } = new(ErrorKind.Success);

    internal static ErrorInfo From(Exception exception, ErrorKind otherwise)
    {
        var kind = exception switch
        {
            OperationCanceledException => ErrorKind.TimeOut,
            AuthenticationException => ErrorKind.SecurityFailure,
            InvalidDataException => ErrorKind.BadFrame,
            _ => otherwise,
        };
        var detail = (exception.GetBaseException() as SocketException)?.SocketErrorCode ?? SocketError.Success;
        return new(kind, exception.Message, detail);
    }
}
