namespace ZV.Sdk;

/// <summary>How a call to the publisher or its store went.</summary>
public enum ResultCode
{
    SUCCESS,
    NOT_OWNED,
    NOT_SUPPORTED,
    CANCELED,
    NEED_RESTORE,
    IN_PROGRESS,
    NOT_INITIALIZED = -1,
}
