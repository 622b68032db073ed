namespace SharedWeb;

/// <summary>The limits that the client and the web services agree on.</summary>
public static class ShareWebConstants
{
    public const int MAX_TEXT = 3;
    public const int MAX_CHAT_LOG_REQUEST = 100;
}
