namespace ZV;

/// <summary>A channel as the chat service describes it.</summary>
public sealed class ChannelData
{
    public int created_at;
    public int listeners_count;
    public string name = "";
    public int subscribers_count;
    public string type = "";
    public int updated_at;

    public Shared.ChannelType GetChannelType() => WebsocketUtilty.StringToEunm<Shared.ChannelType>(type);
}
