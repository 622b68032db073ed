namespace ZV;

/// <summary>One kept chat line, shared by the channel lists and the widgets that show it.</summary>
public sealed class ChatData
{
    /// <summary>The server's running number of a guild line; 0 for the others.</summary>
    public long chatIndex;
    public bool isMine;
    public bool alreadyRead;
    public string senderName = "";
    public string srcMessage = "";

    /// <summary>Whom the player's own whisper went to.</summary>
    public string destHeroName = "";
    public long refHeroIdx;

    /// <summary>Local time.</summary>
    public DateTime recvServerTime;

    /// <summary>UTC.</summary>
    public DateTime recvClientTime;
    public ChatMsgType messageType;
    public string languageType = "";
    public int UIDepth = Constants.DEPTH_WORLD_MAIN;
    public bool isHistory;
}
