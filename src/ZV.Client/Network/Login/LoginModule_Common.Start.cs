/*
 * Takes the player from the start button to a stored account. _onStartGame checks maintenance of
 * the region, then of the group; Enter tests for room, logs in and asks the contents server for
 * the accounts, and ReceiveAccounts stores them and calls LoginCompletedCallback. The login and
 * account requests each begin a wait and clear a timeout flag; their answers end the wait before
 * reading that flag, so a late answer is dropped without leaving the wait open.
 */
using SharedWeb;
using ZV.UI;
using ServerGroup = SharedWeb.ResGetServerGroupInfos_ServerGroupData;

namespace ZV;

// From the start button to the account's heroes.
public abstract partial class LoginModule_Common
{
    /// <summary>
    /// Set by _resLogin and read by StoreAccounts, which logs a new user only once the accounts
    /// have arrived.
    /// </summary>
    private bool _is_first_login;

    /// <summary>Fetches the accounts of the chosen group again.</summary>
    public void ConnectToContentsServer() =>
        CheckGroupNextFrame(() =>
        {
            // Looked up after the maintenance check, so a group that has left the list by then
            // opens no connection. No new login is made: the request carries the Me.LoginKey
            // already held.
            if (FindGroup(_selectServerGroupID) is { } group)
                _connectToContentsServer(group.URL);
        });

    protected void AwaitLogin()
    {
        // Pairs with the EndWait in _resLogin, so an override must call this only when it is sure
        // to send the request; returning early afterwards would leave the wait open.
        Prompts.BeginWait(timed: false);
        _login_server_timeout_flag = false;
    }

    protected void _resLogin(
        Action loginSuccessCallback,
        Error_Login error_result,
        bool is_first_login,
        int login_key,
        int response_code
    )
    {
        Prompts.EndWait();
        // True after a timeout, or after _connectToLoginServer has started over.
        if (_login_server_timeout_flag)
            return;

        HideError();
        if (error_result == Error_Login.SUCCESS)
        {
            (Me.LoginKey, _is_first_login) = (login_key, is_first_login);
            // The key must be stored by now: the callback leads to RequestAccounts, which sends
            // Me.LoginKey.
            loginSuccessCallback();
            return;
        }

        _login_server_timeout_flag = error_result == Error_Login.FAILED_TIMEOUT;
        ShowLoginError(error_result, response_code);
        ReportFailure();
    }

    private void ShowLoginError(Error_Login result, int responseCode)
    {
        switch (result)
        {
            // The guard covers both results: with a listener they show no box, and only the
            // caller's ReportFailure tells of them. It must stay above the two plain cases, which
            // serve when there is no listener.
            case Error_Login.FAILED_IN_BLACK_LIST
            or Error_Login.FAILED_CHANGING_DATA when _autoReloginListner is not null:
                break;
            case Error_Login.FAILED_IN_BLACK_LIST:
                ShowError(result, T_MESSAGE_BOX_BLOCKED_USER, BackToTouch);
                break;
            case Error_Login.FAILED_CHANGING_DATA:
                ShowError(result, T_MB_LOGIN_CHANGING_DATA, BackToTouch);
                break;
            case Error_Login.FAILED_DISCARD_VERSION:
                ShowError(result, T_MB_TITLE_LOGIN_DISCARD_VERSION, BackToTouch);
                break;
            case Error_Login.FAILED_ACCOUNT_CREATE_LIMITED:
                ShowError(result, T_MB_LOGIN_CREATE_LIMITED, BackToTouch);
                break;
            // The touch screen returns at once and closing the box opens the region list; the
            // cases above return to the touch screen only on closing.
            case Error_Login.FAILED_DURING_MAINTENANCE:
                BackToTouch();
                ShowError(result, T_MB_LOGIN_MAINTENANCE, BackToRegionList);
                break;
            case Error_Login.FAILED_TIMEOUT:
                BackToTouch();
                ShowError(responseCode, T_MB_LOGIN_TIMEOUT, BackToRegionList);
                break;
            // A response code of 503 is shown as 503, while with 200 the number of the result is
            // shown.
            default:
                ShowError(LoginSteps.ShownCode(result, responseCode), T_MB_LOGIN_FAILED, BackToTouch);
                break;
        }
    }

    private void _onStartGame()
    {
        if (ZaltMain.PlayerInfo is null)
            _startAuthProcess(force_select_provider: true);
        else if (
            FindGroup(_selectServerGroupID) is { } group
            && ServerGroups.RowOf(group.ID) is { } row
            && CanStart(row)
        )
            _CheckMaintenance_Region(() => CheckGroupNextFrame(() => Enter(group)));
        else
            NoticeBox.Show(T_MB_NO_SERVER_AVAILABLE);
    }

    private void CheckGroupNextFrame(Action open)
    {
        Prompts.BeginWait(timed: false);
        CoroutineDelegate.Instance.nextFrame(() => _CheckMaintenance_Inside(open));
    }

    private void Enter(ServerGroup group)
    {
        // A group without any places, whose ratio is no number, is full too.
        var hasRoom = (float)group.CurUser / group.MaxUser <= Config.ServerCongestionStateMaxRate;
        // Testing for ratio > limit instead would let the player in at 0 / 0, since any such
        // comparison with NaN is false.
        if (!hasRoom)
        {
            if (_autoReloginListner is null)
                NoticeBox.Show(T_MB_SERVER_FULL);
            ReportFailure();
            return;
        }

        ShowStep(T_TITLE_STEP_LOGIN);
        // Must precede the login: the callback below reads group.URL only when it runs, and so
        // gets the developer address.
        ApplyDeveloperAddress(group);
        if (_autoReloginListner is null)
            WigCharacterSelectAlliance.SelectSererGroupData = group;
        _loginToLoginServer(() => _connectToContentsServer(group.URL));
    }

    private void ApplyDeveloperAddress(ServerGroup group)
    {
        if (_title_ui == null)
            return;

        var isUsed = _title_ui.GetDevIP(out var ip);
        if (isUsed)
            group.URL = $"http://{ip}:30200/";
        Preferences.SetString(Constants.PLAYER_PREFS__DEV_IP, ip);
        Preferences.SetInt(Constants.PLAYER_PREFS__DEV_IP_TOGGLE, isUsed ? 1 : 0);
    }

    private void _connectToContentsServer(string url)
    {
        Prompts.BeginWait(timed: false);
        _contents_server_timeout_flag = false;
        LoginSteps.RequestAccounts(url, ReceiveAccounts);
    }

    private void ReceiveAccounts(ResAccountInfo answer)
    {
        Prompts.EndWait();
        if (_contents_server_timeout_flag)
            return;

        // Without a title screen this result still ends in RefuseAccounts, through one of the two
        // checks below.
        if (answer.ErrorResult == Error_ContetntsServer.FAILED_INACTIVE_ACCOUNT && _title_ui != null)
        {
            BackToTouch();
            NoticeBox.Show(T_MB_ACCOUNT_INACTIVE);
            return;
        }

        HideError();
        // A SUCCESS without accounts is refused too, with the default text.
        if (answer.AccountDataList is not { Count: > 0 })
        {
            LoginSteps.LogMissingAccounts(answer);
            RefuseAccounts(answer.ErrorResult);
            return;
        }

        // Needs a list that is not empty. It runs before the result is checked, so a refused
        // answer that has accounts still fills Me.
        var chosen = StoreAccounts(answer);
        if (answer.ErrorResult != Error_ContetntsServer.SUCCESS)
        {
            RefuseAccounts(answer.ErrorResult);
            return;
        }

        Me.LoginKey = answer.LoginKey;
        LoginSteps.EnterAccount(chosen, answer.IsPreOpenCustomize != 0);
        LoginCompletedCallback?.Invoke();
    }

    private AccountData StoreAccounts(ResAccountInfo answer)
    {
        var lastUsed = Preferences.GetString(Constants.PLAYER_PREFS__LASTEST_SELECT_ACCOUNT_IDX, "0");
        // Compared as text, as the preference is a string: with accounts 7 and 42, a saved "42"
        // picks 42, while "99" or the default "0" falls back to 7.
        var chosen =
            answer.AccountDataList.FindLast(account => $"{account.AIDX}" == lastUsed) ?? answer.AccountDataList[0];
        Me.RepresentationAccountIDX = answer.RepresentationAccountIDX;
        Me.RepresentationServerGroupID = answer.RepresentationServerGroupID;
        LoginSteps.StoreAccounts(answer, chosen);
        if (_is_first_login)
            XRLLog.NewUser();
        return chosen;
    }

    private void RefuseAccounts(Error_ContetntsServer result)
    {
        var text = result switch
        {
            Error_ContetntsServer.FAILED_LOGINKEY => T_MB_INVALID_LOGIN_KEY,
            Error_ContetntsServer.FAILED_DURING_MAINTENANCE => T_MB_ACCOUNT_MAINTENANCE,
            Error_ContetntsServer.FAILED_IN_BLACK_LIST => T_MESSAGE_BOX_BLOCKED_USER,
            Error_ContetntsServer.FAILED_DUPLICATION_LOGIN => T_DUPLILOGIN_POPUP_DESC2,
            Error_ContetntsServer.FAILED_TIMEOUT => T_MB_ACCOUNT_TIMEOUT,
            _ => T_MB_ACCOUNT_FAILED,
        };
        // Makes a late answer be ignored until _connectToContentsServer clears the flag.
        _contents_server_timeout_flag = result == Error_ContetntsServer.FAILED_TIMEOUT;
        BackToTouch();
        ShowError(result, text);
        ReportFailure();
    }
}
