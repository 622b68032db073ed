/*
 * Holds the connection, request and storing steps shared by the title screen's login and the
 * unattended one. The order matters: ConnectAnew, then a login whose key the caller puts in
 * Me.LoginKey, then RequestAccounts, StoreAccounts and, for a successful answer only,
 * EnterAccount. The results are kept in the static Me, not here.
 */
using System.Net;
using SharedWeb;
using ZV.Network;
using ZV.UI;

namespace ZV;

/// <summary>What the login modules do alike.</summary>
internal static class LoginSteps
{
    /// <summary>The installed package's identifier, by which the login service knows the game.</summary>
    public static string PackageId => ServiceAddresses.Current.PackageId;

    public static ILoginSender LoginService => Interface.sender<ILoginSender>();

    /// <summary>
    /// Drops the contents connection as well, so nothing stays connected to the group used before.
    /// </summary>
    public static void ConnectAnew(string address)
    {
        Interface.client<IContents>().disconnect();
        Interface.client<ILogin>().disconnect();
        Interface.client<ILogin>().connect(address);
    }

    /// <summary>
    /// Gathers the device's details for the service. The ZALT user id is sent as an empty string
    /// when that provider is not linked, while the names of the linked providers go into
    /// LinkedAccountInfo.
    /// </summary>
    public static void LoginWithToken(ZaltPlayerInfo player, int serverGroupId, Action<ResLoginByZALT> callback)
    {
        var device = new DeviceInfo
        {
            DeviceID = player.did,
            ZaltID = player.providerInfoData.GetValueOrDefault(Sdk.ProviderType.ZALT)?.UserId ?? "",
            LinkedAccountInfo = [.. player.providerInfoData.Keys.Select(provider => $"{provider}")],
            DeviceInfoStr = Device.Model,
            ClientVer = Application.Version,
            OS = Device.OperatingSystem,
            Country = ZaltUtil.getCountryCode(),
            GraphicsVersion = Device.GraphicsVersion,
        };
        LoginService.ReqLoginByZalt(
            player.playerToken,
            PackageId,
            player.did,
            player.playerId,
            serverGroupId,
            device,
            callback
        );
    }

    /// <summary>An HTTP failure says more than the result that stands in for it.</summary>
    public static int ShownCode(Error_Login result, int responseCode) =>
        result == Error_Login.FAILED_TIMEOUT || responseCode >= (int)HttpStatusCode.MultipleChoices
            ? responseCode
            : (int)result;

    public static MessageBox? ShowError(object? error, _ID_TextTable text, Action? closed) =>
        Logic.MaintenancePopup.ShowPopup(MessageBoxErrorLogOK.Sector.Login, error, text, closed);

    /// <summary>
    /// Connects before sending, and expects Me.LoginKey to hold the key from the login. Without a
    /// publisher's player the sign-in key names the user.
    /// </summary>
    public static void RequestAccounts(string url, Action<ResAccountInfo> callback)
    {
        Interface.client<IContents>().connect(url);
        Interface
            .sender<IContentsSender>()
            .ReqAccountInfo(ZaltMain.PlayerInfo?.playerIDText ?? Main.LoginAuthKey, Me.LoginKey, callback);
    }

    /// <summary>
    /// Meant for a list that is null or empty: anything not null is logged as empty without being
    /// counted.
    /// </summary>
    public static void LogMissingAccounts(ResAccountInfo answer)
    {
        if (answer.AccountDataList is null)
            Logger.error("result.AccountDataList is null error_code: {0}", answer.ErrorResult);
        else
            Logger.error("result.AccountDataList.Length == 0.");
    }

    /// <summary>
    /// The list must not be null, and chosen should come from it. Only the id of the chosen account
    /// is set here; its data follows in EnterAccount.
    /// </summary>
    public static void StoreAccounts(ResAccountInfo answer, AccountData chosen)
    {
        WigCharacterSelectAlliance.IslimitVerereAlliance = answer.IsLimetedVerereAliiance;
        WigCharacterSelectAlliance.IslimitZivaradiAlliance = answer.IsLimetedZivaradiAliiance;
        WigCharacterSelectAlliance.recommendAlliance = (AllianceType)answer.RecommendedAlliance;

        // A new list, so adding or removing entries leaves the answer alone, though the account
        // objects are shared.
        Me.AccountDataList = [.. answer.AccountDataList];
        Me.AccountHeroDictionary = [];
        // Assigning by key lets a repeated account id overwrite the earlier entry where Add would
        // throw. An account without a hero list gets an empty one.
        foreach (var data in answer.AccountDataList)
            Me.AccountHeroDictionary[data.AIDX] = [.. (data.HeroList ?? []).Select(Utility.converter)];
        Me.AccountIDX = chosen.AIDX;
        XRLLog.Login(XRLLog.Now);
    }

    public static void EnterAccount(AccountData chosen, bool isPreOpenCustomize)
    {
        Me.CurrentAccountData = chosen;
        Me.AwakenData = new() { AwakenLevel = chosen.AwakenLevel, AwakenExp = chosen.AwakenExp };
        Logic.Account.CalculateAwakenExp(chosen.AwakenLevel);
        Me.IsPreOpenCustomize = isPreOpenCustomize;
        ContentsVersionController.Instance?.Init();
    }
}
