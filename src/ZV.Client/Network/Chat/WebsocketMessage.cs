using System.Globalization;

namespace ZV;

/// <summary>A chat line as the web-socket service carries it. The field names are its JSON keys.</summary>
public sealed partial class WebsocketMessage
{
    public string from_client = "";
    public string from_client_name = "";
    public string to_client = "";
    public string to_client_name = "";
    public string channel = "";
    public string data = "";
    public string message_type = "";
    public string channel_type = "";
    public byte langauge_type;

    /// <summary>Throws for an unknown type, or a sender id that is no number.</summary>
    public void ConvertChatData(ref Shared.ChatData chatData)
    {
        chatData.ChatType = Enum.Parse<Shared.ChatType>(message_type);
        chatData.ChannelType = Enum.Parse<Shared.ChannelType>(channel_type);
        chatData.FromHeroName = from_client_name ?? "";
        chatData.FromHIDX = long.Parse(
            WebSocketMessenger.TrimRegionPrefix(from_client ?? ""),
            CultureInfo.InvariantCulture
        );
        chatData.Content = data ?? "";
    }
}
