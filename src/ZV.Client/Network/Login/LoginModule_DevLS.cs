/*
 * Uses Main.LoginAuthKey both to ask for the server groups and to log in to the chosen one. The
 * answers go back to the base class, through AwaitServerList and _resLogin, which handle waiting,
 * errors and the next step.
 */
using ZV.UI;

namespace ZV;

/// <summary>Logs in with the sign-in key: the channel's user id on a phone, a random key on a desktop.</summary>
public sealed class LoginModule_DevLS(TitleUI? title_ui) : LoginModule_Common(title_ui)
{
    protected override void _getSeverList(Action callback) =>
        LoginSteps.LoginService.ReqGetServerGroupInfos(Main.LoginAuthKey, AwaitServerList(callback));

    protected override void _loginToLoginServer(Action loginSuccessCallback)
    {
        // Checked before AwaitLogin, because without a request no answer would come to end the
        // wait.
        if (string.IsNullOrEmpty(Main.LoginAuthKey))
        {
            Logger.error("로그인 서버에 로그인 하려는 인증키가 비었다..(LoginModule_DevLS)");
            BackToTouch();
            ReportFailure();
            return;
        }

        AwaitLogin();
        Preferences.SetString(Constants.PLAYER_PREFS__LOGIN_AUTH_KEY, Main.LoginAuthKey);
        LoginSteps.LoginService.ReqLogin(
            SharedWeb.LoginType.Wq,
            Main.LoginAuthKey,
            _selectServerGroupID,
            answer =>
                _resLogin(
                    loginSuccessCallback,
                    answer.ErrorResult,
                    answer.FirstLogin,
                    answer.LoginKey,
                    answer.ResponseCode
                )
        );
    }
}
