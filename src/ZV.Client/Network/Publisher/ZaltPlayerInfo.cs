using ZV.Sdk;

namespace ZV;

/// <summary>The signed-in player, with the facts about the hero that the regional channel asks for.</summary>
public sealed class ZaltPlayerInfo : PublisherPlayer
{
    /// <summary>Made without the publisher's data, as every record of this edition is.</summary>
    public bool Dev;
    public Texture? ProfileImage;
    public string playerImageUrl_Converted = "";

    /// <summary>The player's id at the contents service and the game server.</summary>
    public string playerIDText;

    public string Wq_RoleId;
    public string Wq_RoleName;
    public string Wq_RoleLevel = "0";
    public string Wq_ServerId;
    public string Wq_ServerName;
    public string Wq_CreateRoleTime = "10";
    public string Wq_RoleUpLevelTime = "10";
    public string Wq_Balance = "0";
    public string Wq_NoticeURL = "notice url";
    public string Wq_PartyName;

    public ZaltPlayerInfo()
        : this("Dev", Main.LoginAuthKey) => (Dev, did) = (true, DeviceID.GetDeviceUniqueIdentifier());

    /// <param name="profileImageLoaded">Runs a frame later; this edition downloads no picture.</param>
    public ZaltPlayerInfo(PublisherPlayer player, Action? profileImageLoaded = null)
        : this("Shipping", $"{player.playerId}")
    {
        (did, playerId, playerToken) = (player.did, player.playerId, player.playerToken);
        CoroutineDelegate.Instance.nextFrame(profileImageLoaded);
    }

    /// <summary>The moment at which the hero's facts are reported.</summary>
    public enum WqInfoType
    {
        CHARACTER_CREATE,
        CHARACTER_ENTER,
        CHARACTER_LEVELUP,
    }

    /// <summary>For the hero in play.</summary>
    public void SetWqRoleInfo(Shared.CH_PayRoleInfo role) =>
        SetWqRoleInfo(
            new()
            {
                Level = role.Level,
                ServerID = role.ServerID,
                ServerName = role.ServerName,
                CreateHeroUnixTime = role.CreateHeroUnixTime,
                HeroLevelUpUnixTime = role.HeroLevelUpUnixTime,
                RemainDia = role.RemainDia,
                PayNoticeURL = role.PayNoticeURL,
                PartyName = role.PartyName,
            },
            MyHeroData.HIDX,
            MyHeroData.HeroName
        );

    public void SetWqRoleInfo(SharedWeb.ResCNPayRoleInfo role, long hIdx, string heroName)
    {
        (Wq_RoleId, Wq_RoleName, Wq_RoleLevel) = ($"{hIdx}", heroName, $"{role.Level}");
        (Wq_ServerId, Wq_ServerName) = ($"{role.ServerID}", role.ServerName);
        (Wq_CreateRoleTime, Wq_RoleUpLevelTime) = ($"{role.CreateHeroUnixTime}", $"{role.HeroLevelUpUnixTime}");
        (Wq_Balance, Wq_NoticeURL, Wq_PartyName) = ($"{role.RemainDia}", role.PayNoticeURL, role.PartyName);
    }

    public bool isSigned(ProviderType provider) => providerInfoData.ContainsKey(provider);

    public bool isGuest() => Dev || providerInfoData.Count == 0;

    public void destroy()
    {
        ProfileImage?.DestroyNow();
        ProfileImage = null;
    }

    private ZaltPlayerInfo(string build, string id)
    {
        playerIDText = id;
        (Wq_RoleId, Wq_RoleName) = ($"Wq {build} Account ID", $"Wq {build} Account Name");
        (Wq_ServerId, Wq_ServerName) = ($"Wq {build} Server ID", $"Wq {build} Server Name");
        Wq_PartyName = $"Wq {build} Party Name";
    }
}
