/*
 * Holds the connection's state and the entry points for the chat. Init sets the region prefix and
 * the history handler, and has to come before ConnectToServer, because client ids and channel
 * names start with the prefix. ConnectToServer stores the hero, readies the socket and starts
 * Connect, which on success leads to ConnectedToServer and opens the socket with the record's
 * token. Live lines then come through MessageHandler and MessageReceiver, and history comes
 * through OnReceivedHistory.
 */
using System.Text.Json;
using Shared;
using ZV.WebSocketMessage;

namespace ZV;

/// <summary>
/// The chat's other transport: a publish/subscribe web service that pushes lines over a web socket. It only listens.
/// </summary>
public sealed partial class WebSocketMessenger : SingletonMB<WebSocketMessenger>
{
    private readonly AudienceData audienceData = new();
    private ChatSocket? _socket;

    /// <summary>Null until the service has answered.</summary>
    private ClientData? heroClientData;

    public delegate void ReceivedHistory(ChannelHistoryResponse response);

    public static event ReceivedHistory? OnReceivedHistory;

    /// <summary>The service region's id, which leads every client id and channel name.</summary>
    public static string RegionPrefix { get; set; } = "";

    /// <summary>
    /// Reads the field, as the Socket property would create the components just to answer.
    /// </summary>
    public bool IsConnected => _socket?.IsConnected == true;

    private string uniqueHeroID => convertToServerID(audienceData.HIDX);

    private ChatSocket Socket
    {
        get
        {
            if (_socket is null)
            {
                _socket = SceneObject.AddComponent<ChatSocket>();
                // The handler is added before the receiver, which looks for it in OnEnable.
                SceneObject.AddComponent<MessageHandler>();
                SceneObject.AddComponent<MessageReceiver>();
            }
            return _socket;
        }
    }

    /// <summary>
    /// Undoes convertToServerID: with the prefix "7", "7123" gives "123". A value without the
    /// prefix comes back whole.
    /// </summary>
    public static string TrimRegionPrefix(string value) =>
        value.StartsWith(RegionPrefix, StringComparison.Ordinal) ? value[RegionPrefix.Length..] : value;

    public void Init()
    {
        // The event is static, so the handler is removed before it is added; a second Init would
        // otherwise deliver each history line twice.
        OnReceivedHistory -= receivedHistoryHandler;
        OnReceivedHistory += receivedHistoryHandler;
        RegionPrefix = $"{Me.CurrentRegionData?.ID}";
    }

    /// <summary>
    /// Ends in the open or the error callback. The channels are those of the hero's record at the service.
    /// </summary>
    public void ConnectToServer(
        string IP,
        int port,
        long accountIdx,
        long heroIdx,
        string heroName,
        AllianceType allianceType,
        int partyUID,
        long guildUID,
        int zoneZParamID,
        byte langaugeType,
        Action? openCallback,
        Action? closeCallback,
        Action? errorCallback
    )
    {
        // A hero with neither alliance nor name is refused before any state changes; one of the
        // two is enough to go on.
        if (allianceType == AllianceType.None && string.IsNullOrEmpty(heroName))
        {
            errorCallback?.Invoke();
            return;
        }

        histroyChannelList.Clear();
        (audienceData.AIDX, audienceData.HIDX, audienceData.HeroName) = (accountIdx, heroIdx, heroName);
        (Socket.Address, Socket.Port, Socket.UserID) = (IP, port, uniqueHeroID);
        // Set before Connect starts, since a failed health check there calls Socket.Fail.
        Socket.SetCallbacks(openCallback, closeCallback, errorCallback);
        StartRoutine(Connect());
    }

    public void ConnectedToServer()
    {
        if (heroClientData is null || IsConnected)
            return;

        // The record's token replaces whichever one the socket held, and has to be in place before
        // Open.
        Socket.Token = heroClientData.token ?? "";
        Socket.Open();
    }

    public void DisconnectServer() => _socket?.Close();

    public void UpdateUserChannels(int partyUID, long guildUID) => StartRoutine(JoinChannels());

    public void addChannelByType(ChannelType type, List<ChannelRequest> channelList)
    {
        var channel = new ChannelRequest(channelToName(type), WebsocketUtilty.EnumToString(type));
        if (!channelList.Contains(channel))
            channelList.Add(channel);
    }

    /// <summary>
    /// With the prefix "7", Guild gives "7guild", and Field under AllianceType.None gives
    /// "7nonefield".
    /// </summary>
    public string channelToName(ChannelType channelType)
    {
        var realm = allianceTypeToChannelName((AllianceType)audienceData.AllianceType);
        return RegionPrefix
            + channelType switch
            {
                ChannelType.Alliance => realm,
                ChannelType.Field => realm + "field",
                _ => channelType.ToString().ToLowerInvariant(),
            };
    }

    public string convertToServerID(long heroID) => RegionPrefix + heroID;

    public string allianceTypeToChannelName(AllianceType allianceType) => allianceType.ToString().ToLowerInvariant();

    // The service offers no way to publish, so what is said over this transport goes nowhere.
    public void sendChannelMessage(ChatType chat_type, ChannelType channel_type, string content) { }

    public void sendDirectMessage(string to_hero_name, long to_hero_idx, string content) { }

    public void sendBoastingMessage(long allianceType, string content) { }

    private static void receivedHistoryHandler(ChannelHistoryResponse response)
    {
        var line = new Shared.ChatData();
        foreach (var entry in response.contents ?? [])
        {
            // Each entry has its own try, so one that cannot be read is skipped and the rest are
            // still delivered.
            try
            {
                WebsocketMessage.ConvertChatDataFromJson(entry, ref line);
            }
            catch (Exception exception)
                when (exception is JsonException or ArgumentException or FormatException or OverflowException)
            {
                Logger.warn("Dropped a chat message: {0}", exception.Message);
                continue;
            }
            MessageReceiver.Deliver(line);
        }
    }
}
