namespace ZV;

public class ChatData
{
    public bool isHistory { get; set; }

    public bool isMine { get; set; }

    public long refHeroIdx { get; set; }

    public string senderName { get; set; } = "";

    public string srcMessage { get; set; } = "";

    public string languageType { get; set; } = "";

    public ChatMsgType messageType { get; set; }

    public DateTime recvClientTime { get; set; }
}
