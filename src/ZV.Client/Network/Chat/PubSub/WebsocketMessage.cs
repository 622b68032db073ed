/*
 * Maps between the service's JSON and the game's Shared.ChatData. ConvertChatData reads the
 * fields, checks the type names through WebsocketUtilty and takes the region prefix off the
 * sender; ConvertChatDataFromJson parses the text first, and SetAndToJson goes the other way, from
 * values to JSON.
 */
using System.Globalization;

namespace ZV;

/// <summary>A chat line as the web-socket service carries it. The field names are its JSON keys.</summary>
public sealed class WebsocketMessage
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

    /// <summary>
    /// The JSON literal null gives an empty message, whose message_type "" matches no member, so
    /// the conversion throws an ArgumentException.
    /// </summary>
    public static void ConvertChatDataFromJson(string? JsonText, ref Shared.ChatData chatData) =>
        (Json.Deserialize<WebsocketMessage>(JsonText ?? "") ?? new()).ConvertChatData(ref chatData);

    public string SetAndToJson(
        string from_client,
        string from_client_name,
        string to_client,
        string to_client_name,
        string channel,
        string data,
        Shared.ChatType chatType,
        Shared.ChannelType channelType,
        byte langaugeType
    )
    {
        (this.from_client, this.from_client_name) = (from_client, from_client_name);
        (this.to_client, this.to_client_name) = (to_client, to_client_name);
        (this.channel, this.data, langauge_type) = (channel, data, langaugeType);
        message_type = WebsocketUtilty.EnumToString(chatType);
        channel_type = WebsocketUtilty.EnumToString(channelType);
        return Json.Serialize(this);
    }

    /// <summary>Throws for an unknown type, or a sender id that is no number.</summary>
    public void ConvertChatData(ref Shared.ChatData chatData)
    {
        // The types are assigned first, so a bad sender id throws when chatData is already partly
        // filled.
        chatData.ChatType = WebsocketUtilty.StringToEunm<Shared.ChatType>(message_type);
        chatData.ChannelType = WebsocketUtilty.StringToEunm<Shared.ChannelType>(channel_type);
        chatData.FromHeroName = from_client_name ?? "";
        // With the prefix "7", "7123" becomes 123. An empty sender throws a FormatException, a
        // number too large for a long an OverflowException.
        chatData.FromHIDX = long.Parse(
            WebSocketMessenger.TrimRegionPrefix(from_client ?? ""),
            CultureInfo.InvariantCulture
        );
        chatData.Content = data ?? "";
    }
}
