using ZV.Wq;

namespace ZV.Sdk;

/// <summary>
/// The regional channel: its account, payments and exit dialog. It answers the listener on the main thread.
/// </summary>
public interface IChannelSdk
{
    string DeviceId { get; }

    void Init(SDKListener listener);
    void Login();
    void Logout();
    void ReportRole(ChannelRole role);
    void Pay(ChannelPayment payment);
    void AskToExit();
    void Destroy();
}

/// <summary>A channel login, with the signature by which the login service checks it.</summary>
public sealed record ChannelLogin(
    string UserId,
    string PlatformUserId,
    string PlatformId,
    string Timestamp,
    string Sign
);

/// <summary>What the channel is told about the hero in play.</summary>
public sealed record ChannelRole(
    int InfoType,
    string RoleId,
    string RoleName,
    string RoleLevel,
    string ServerId,
    string ServerName,
    string CreateRoleTime,
    string Balance,
    string PartyName,
    string RoleUpLevelTime
);

/// <summary>An order for the channel to collect.</summary>
public sealed record ChannelPayment(
    string RoleId,
    string RoleName,
    string CallBackStr,
    string ProductId,
    int Money,
    string ProductName,
    int Rate,
    string GameGold,
    int PayType = 1,
    int MoreCharge = 0
);
