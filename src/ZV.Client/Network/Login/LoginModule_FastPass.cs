/*
 * Runs the whole login unattended: setup connects and asks for the groups, ReceiveGroups picks
 * one, ReceiveLogin stores the key and ReceiveAccounts enters the first account and calls the
 * completion callback. The static RegionServerID and ServerGroupID steer it, so they must be set
 * before setup. Any failing step ends in Fail, whose box restarts the client when closed.
 */
using SharedWeb;
using ZV.UI;
using ServerGroup = SharedWeb.ResGetServerGroupInfos_ServerGroupData;

namespace ZV;

/// <summary>
/// Logs in again after an account change, without asking the player anything. A failure restarts the client.
/// </summary>
public sealed class LoginModule_FastPass : LoginModule
{
    private const int None = -1;

    /// <summary>The region to go to, or -1 to stay.</summary>
    public static int RegionServerID = None;

    /// <summary>The group to go to, or -1 for the one last used.</summary>
    public static int ServerGroupID = None;

    private Action? LoginCompletedCallback;

    /// <summary>
    /// Looked up afresh on each use, so RegionServerID must keep its value until ReceiveAccounts
    /// has read it.
    /// </summary>
    private static Data_LoginServerRegion? TargetRegion => Design.GetData_LoginServerRegion(RegionServerID);

    /// <summary>Null without a token from the publisher; the sign-in key serves then.</summary>
    private static ZaltPlayerInfo? TokenHolder =>
        ZaltMain.PlayerInfo is { playerToken.Length: > 0 } player ? player : null;

    /// <summary>
    /// The two ids are static and outlive the module, so without this call a later run would go to
    /// the same target.
    /// </summary>
    public static void clearServerID() => RegionServerID = ServerGroupID = None;

    public void setup(Action? completed_callback, Network.ReLoginListener? listener = null)
    {
        LoginCompletedCallback = completed_callback;
        // The address must be changed before ConnectAnew reads it; without a target region the
        // current address is used again.
        if (TargetRegion is { } region)
        {
            Preferences.SetInt(Constants.PLAYER_PREFS__LOBBY_SERVER_REGION_ID, RegionServerID);
            Main.LoginServerIP = region.IP;
        }

        LoginSteps.ConnectAnew(Main.LoginServerIP);
        if (TokenHolder is { } player)
            LoginSteps.LoginService.ReqGetServerGroupInfosByZalt(
                player.playerToken,
                LoginSteps.PackageId,
                player.did,
                player.playerId,
                ReceiveGroups
            );
        else
            LoginSteps.LoginService.ReqGetServerGroupInfos(Main.LoginAuthKey, ReceiveGroups);
    }

    public void refreshServerList() { }

    public void ConnectToContentsServer() { }

    private static void Fail(object error, _ID_TextTable text = T_MB_ACCOUNT_CHANGE_FAILED) =>
        LoginSteps.ShowError(error, text, Main.Restart)?.bringOnTop();

    private void ReceiveGroups(ResGetServerGroupInfos answer)
    {
        Prompts.EndWait();
        // A null id equals no group's id, and a missing list gives null as well, so both count as
        // not found.
        ServerGroup? Find(int? id) => answer.ServerGroupList?.Find(group => group.ID == id);

        // A player who is new to the service has no last group, and stays in the one chosen on the title screen.
        var target =
            ServerGroupID != None
                ? Find(ServerGroupID)
                : Find(answer.LastSGID) ?? Find(WigCharacterSelectAlliance.SelectSererGroupData?.ID);
        // An explicitly chosen group that is not in the list ends here, with no fallback. With
        // ServerGroupID 12 and groups 1 and 3, the login fails even if 3 was used last; with -1 it
        // would go to 3.
        if (target is null)
            Fail(answer.ResponseCode);
        else
            _loginToLoginServer(target);
    }

    private void _loginToLoginServer(ServerGroup group)
    {
        // The same choice as in setup, made again at this moment: token login if there is a token,
        // otherwise the sign-in key.
        if (TokenHolder is { } player)
            LoginSteps.LoginWithToken(
                player,
                group.ID,
                Prompts.Awaiting<ResLoginByZALT>(answer =>
                    ReceiveLogin(group, answer.ErrorResult, answer.FirstLogin, answer.LoginKey, answer.ResponseCode)
                )
            );
        else
            LoginSteps.LoginService.ReqLogin(
                LoginType.Wq,
                Main.LoginAuthKey,
                group.ID,
                Prompts.Awaiting<ResLogin>(answer =>
                    ReceiveLogin(group, answer.ErrorResult, answer.FirstLogin, answer.LoginKey, answer.ResponseCode)
                )
            );
    }

    private void ReceiveLogin(ServerGroup group, Error_Login result, bool isFirstLogin, int loginKey, int responseCode)
    {
        if (result != Error_Login.SUCCESS)
        {
            Fail(
                LoginSteps.ShownCode(result, responseCode),
                result == Error_Login.FAILED_TIMEOUT ? T_MB_LOGIN_TIMEOUT : T_MB_ACCOUNT_CHANGE_FAILED
            );
            return;
        }

        // Stored before RequestAccounts, which sends it to the contents server.
        Me.LoginKey = loginKey;
        XRLLog.Login(XRLLog.Now);
        if (isFirstLogin)
            XRLLog.NewUser();

        // Remembered so that a later run can fall back on this group when the service names no
        // last one.
        WigCharacterSelectAlliance.SelectSererGroupData = group;
        LoginSteps.RequestAccounts(group.URL, Prompts.Awaiting<ResAccountInfo>(ReceiveAccounts));
    }

    private void ReceiveAccounts(ResAccountInfo answer)
    {
        // Takes the first account and does not look at the one last used, unlike the title
        // screen's login.
        var first = answer.AccountDataList?.FirstOrDefault();
        if (first is null)
            LoginSteps.LogMissingAccounts(answer);
        // Both conditions are tested before anything is stored, so a refused answer leaves the
        // account data in Me as it was.
        if (first is null || answer.ErrorResult != Error_ContetntsServer.SUCCESS)
        {
            var isDuplicate = answer.ErrorResult == Error_ContetntsServer.FAILED_DUPLICATION_LOGIN;
            Fail(answer.ErrorResult, isDuplicate ? T_DUPLILOGIN_POPUP_DESC2 : T_MB_ACCOUNT_CHANGE_FAILED);
            return;
        }

        LoginSteps.StoreAccounts(answer, first);
        // Without a target region the current region data stays.
        Me.CurrentRegionData = TargetRegion ?? Me.CurrentRegionData;
        Logger.warn("Me.AccountIDX = {0}", first.AIDX);
        LoginSteps.EnterAccount(first, answer.IsPreOpenCustomize == 1);
        LoginCompletedCallback?.Invoke();
    }
}
