using ZV.Network;
using ZV.UI;
using ZV.Wq;

namespace ZV.Sdk;

/// <summary>A desktop has no channel: logins succeed, payments fail, and the exit dialog is the game's own.</summary>
public sealed class DesktopChannel : IChannelSdk
{
    private const int Stayed = 1;
    private const int NoOrder = -34;

    private SDKListener _listener = new();
    private MessageBox? _exitQuestion;

    public string DeviceId => Device.Id;

    public void Init(SDKListener listener)
    {
        _listener = listener;
        MainThread.Post(() => listener.onInit(SDKListener.Success));
    }

    public void Login()
    {
        var user = string.IsNullOrEmpty(Main.LoginAuthKey) ? DeviceId : Main.LoginAuthKey;
        MainThread.Post(() =>
            _listener.onLogin(new ChannelLogin(user, user, Constants.ALL_000000, "", ""), SDKListener.Success)
        );
    }

    public void Logout() => MainThread.Post(() => _listener.onLogout(SDKListener.Success));

    public void ReportRole(ChannelRole role) { }

    public void Pay(ChannelPayment payment) => MainThread.Post(() => _listener.onPay(NoOrder));

    public void AskToExit()
    {
        if (_exitQuestion.OrNull() is not null)
            return;

        var question = OfflineAccount.HasHeroes ? T_OFFLINE_ASK_QUIT : T_MB_MESSAGE_ASK_QUIT_GAME;
        if (NoticeBox.Show(question, kind: eMessageBox.YesNo) is not { } box)
        {
            _listener.onExit(SDKListener.Success);
            return;
        }

        _exitQuestion = box;
        // Whoever presses the back key once too often goes on with the enter key, which leads through every talk.
        box.EnterButton = MessageBox.ButtonType._2;
        box.SetButtons(() => _listener.onExit(SDKListener.Success), () => _listener.onExit(Stayed));
        box.SetCallbackTouchEscape(() => _listener.onExit(Stayed));
    }

    public void Destroy() { }
}
