using System.Security.Cryptography.X509Certificates;
using Shared;

namespace ZV.Network;

/// <summary>The fixed settings of the connections, and what the servers have said about this client.</summary>
public static class Setting
{
    public static readonly Guid LobbyProtocolVersion = new("07ACEB4D-BA85-42CF-958D-CCE55D4630C3");
    public static readonly Guid ZoneProtocolVersion = LobbyProtocolVersion;
    public static readonly Guid LoginProtocolVersion = LobbyProtocolVersion;
    public static readonly Guid HeroProtocolVersion = LobbyProtocolVersion;
    public static readonly Guid GameProtocolVersion = new(ShareConstants.GAME_PROTOCOL_VERSION);
    public static readonly Guid ChatProtocolVersion = new(ShareConstants.CHAT_PROTOCOL_VERSION);

    public const int PacketWaitTimeForCallbackMS = 30000;

    // In seconds.
    public const float MoveSyncInterval = 0.2f;
    public const float ReplayDelayTime = 0.3f;
    public const float GameServerSendPingInterval = 3;
    public const float ConnectWaitingTime = 35;

    /// <summary>Why the server is about to close the connection.</summary>
    public static ClientExpelReason ExpelCode;
    public static string ExpelComment = "";

    public static string PublicIP = "";

    /// <summary>Devices at these addresses are also shown the regions that are not open yet.</summary>
    public static string[]? WhiteIPList;

    /// <summary>The deployment's own authority for the game and chat servers, trusted beside the system's.</summary>
    public static X509Certificate2? TrustedCertificate =>
        ServiceAddresses.Current.ServerCertificate is { Length: > 0 } pem ? X509Certificate2.CreateFromPem(pem) : null;

    public static bool Contain_WhiteList(string ip) => WhiteIPList?.Contains(ip) == true;

    public static void clearExpelInfo() => (ExpelCode, ExpelComment) = (ClientExpelReason.None, "");
}
