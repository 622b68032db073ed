using ZV.Network;
using ZV.Sdk;
using ZV.UI;

namespace ZV;

/// <summary>The title screen's road: sign in, choose a server group, log in to it and fetch the accounts.</summary>
public abstract partial class LoginModule_Common(TitleUI? title_ui) : LoginModule
{
    protected readonly TitleUI? _title_ui = title_ui;
    protected short _selectServerGroupID;
    protected ReLoginListener? _autoReloginListner;

    // While one is set, answers of its kind are stale and ignored.
    private bool _server_list_timeout_flag;
    private bool _login_server_timeout_flag;
    private bool _contents_server_timeout_flag;

    private Action? LoginCompletedCallback;

    public void setup(Action? completed_callback, ReLoginListener? listener = null)
    {
        (LoginCompletedCallback, _autoReloginListner) = (completed_callback, listener);
        TitleUI.OnClickServerChangedCallback = _onClickServerChanged;
        TitleUI.ServerSelectedCallback = _onServerChanged;
        TitleUI.OnClickStartGameCallback = _onStartGame;
        TitleUI.OnChangeLoginInfoCallback = _connectToLoginServer;
        _connectToLoginServer();
    }

    public void refreshServerList() => _initServerList(with_start: false);

    /// <summary>
    /// Asks for the server groups, and passes the answer to the callback that <see cref="AwaitServerList"/> gives.
    /// </summary>
    protected abstract void _getSeverList(Action callback);

    /// <summary>
    /// Logs in to the chosen group, after <see cref="AwaitLogin"/>, and passes the answer to <see cref="_resLogin"/>.
    /// </summary>
    protected abstract void _loginToLoginServer(Action loginSuccessCallback);

    protected void BackToTouch() => _title_ui?.ShowTouchScreen(true);

    protected void ShowError(object? error, _ID_TextTable text, Action? closed = null)
    {
        if (_title_ui != null)
            LoginSteps.ShowError(error, text, closed);
    }

    protected void ReportFailure() => _autoReloginListner?.WorkingFail();

    private void BackToRegionList() => _title_ui?.ShowServiceRegionChange();

    private void HideError()
    {
        if (_title_ui != null)
            Logic.MaintenancePopup.HidePopup();
    }

    private void ShowStep(_ID_TextTable text)
    {
        // Hiding the button hides the step message too, so it comes first.
        _title_ui?.ShowTouchScreen(false);
        _title_ui?.ShowStepMessage(true, text.Text());
    }

    private void _connectToLoginServer()
    {
        _server_list_timeout_flag = _login_server_timeout_flag = _contents_server_timeout_flag = true;
        LoginSteps.ConnectAnew(Main.LoginServerIP);
        _startAuthProcess(force_select_provider: false);
    }

    private void _startAuthProcess(bool force_select_provider)
    {
        Prompts.BeginWait(timed: false);
        ShowStep(T_TITLE_STEP_SERVER_LIST);
        if (!ZaltMain.startAuthProcess((result, _) => OnSignedIn(result, force_select_provider), force_select_provider))
            OnSignedIn(ResultCode.NOT_INITIALIZED, false);
    }

    private void OnSignedIn(ResultCode result, bool with_start)
    {
        Prompts.EndWait();
        if (result != ResultCode.SUCCESS)
            BackToTouch();
        _initServerList(with_start && result == ResultCode.SUCCESS);
        if (result is ResultCode.SUCCESS or ResultCode.CANCELED)
            return;

        if (_autoReloginListner is null)
            NoticeBox.ShowPublisherError(T_MB_SIGN_IN_FAILED, result, T_MB_TITLE_NOTICE);
        ReportFailure();
    }

    /// <summary>Goes on only when the region or the group is open.</summary>
    private void _checkMaintenance(ZaltUtil.ServerType type, Action? open)
    {
        Prompts.BeginWait(timed: false);
        ZaltUtil.checkMaintenance(
            type,
            (duringMaintenance, _, _) =>
            {
                Prompts.EndWait();
                if (!duringMaintenance)
                {
                    open?.Invoke();
                    return;
                }

                if (type == ZaltUtil.ServerType.Region)
                    ShowError(null, T_MB_LOGIN_MAINTENANCE, BackToRegionList);
                else
                    ShowError(null, T_MB_ACCOUNT_MAINTENANCE);
                ReportFailure();
            }
        );
    }

    private void _CheckMaintenance_Region(Action open) => _checkMaintenance(ZaltUtil.ServerType.Region, open);

    private void _CheckMaintenance_Inside(Action? open) => _checkMaintenance(ZaltUtil.ServerType.Inside, open);
}
