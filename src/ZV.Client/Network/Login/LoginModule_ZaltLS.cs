/*
 * Identifies the player by the publisher's token, device id and player id, both for the group list
 * and for the login. Waiting, errors and the step to the accounts are left to the base class,
 * through AwaitServerList and _resLogin.
 */
using ZV.UI;

namespace ZV;

/// <summary>Logs in with the publisher's token.</summary>
public sealed class LoginModule_ZaltLS(TitleUI? title_ui) : LoginModule_Common(title_ui)
{
    protected override void _getSeverList(Action callback)
    {
        // OnSignedIn goes on to _initServerList even after a failed sign-in, so there may be no
        // player yet; a new, unfilled one stands in.
        var player = ZaltMain.PlayerInfo ?? new Sdk.PublisherPlayer();
        LoginSteps.LoginService.ReqGetServerGroupInfosByZalt(
            player.playerToken,
            ZaltMain.AppID,
            player.did,
            player.playerId,
            AwaitServerList(callback)
        );
    }

    protected override void _loginToLoginServer(Action loginSuccessCallback)
    {
        // Refused before AwaitLogin, since no answer would follow to end the wait. The box appears
        // only with a title screen, but a listener is told in either case.
        if (ZaltMain.PlayerInfo is not { playerToken.Length: > 0 } player)
        {
            Logger.error("The publisher has given no token to log in with.");
            BackToTouch();
            ShowError(0, T_MB_LOGIN_NO_TOKEN);
            ReportFailure();
            return;
        }

        AwaitLogin();
        LoginSteps.LoginWithToken(
            player,
            _selectServerGroupID,
            answer =>
            {
                // Set before _resLogin looks at the result, so it is already in place when the
                // success callback runs.
                Logic.Events.SelectServerGroupID = _selectServerGroupID;
                _resLogin(
                    loginSuccessCallback,
                    answer.ErrorResult,
                    answer.FirstLogin,
                    answer.LoginKey,
                    answer.ResponseCode
                );
            }
        );
    }
}
