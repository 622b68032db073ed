/*
 * Shows the channels and asks the channel logic to move the hero to the chosen one. Opening the
 * window either requests a fresh list or just marks the present channel. A tap on a row stores the
 * index in the channel logic and comes back to Mark, and Confirm later sends that stored index.
 * The window closes only when the move request calls back.
 */
namespace ZV.UI;

/// <summary>Lists the channels of the map with their crowding, and moves the hero to another.</summary>
public sealed class WinChannelSelector() : WindowBase(ID), IWindow
{
    private const float FadeSeconds = 0.25f;

    private UIReuseGrid _reuseGrid = null!;
    private Label _labelRefreshTimer = null!;
    private SceneObject _btnRefresh = null!;
    private SceneObject _btnCancel = null!;
    private SceneObject _btnOk = null!;

    public static WinID ID => WinID.Channel;

    /// <summary>Until a server names the channel, it is the first.</summary>
    internal static int CurrentChannel => Math.Max(0, Logic.Channel.CurrentChannelIndex);

    /// <summary>
    /// Each row is given Mark as its handler, which is how a tap reaches the confirm button.
    /// </summary>
    public void SetData(List<Shared.ChannelInfo> channelInfoList) =>
        _reuseGrid.SetItems(channelInfoList.Select(channel => new ChannelSelectorItemCellData(channel, Mark)));

    /// <summary>
    /// At zero or below the label is emptied and the refresh button becomes ready.
    /// </summary>
    public void UpdateRefreshTimerUI(float refreshTimer)
    {
        _labelRefreshTimer.Text = refreshTimer > 0 ? Utility.GetRemainTime(refreshTimer) : "";
        _btnRefresh.SetReady(refreshTimer <= 0);
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        Logic.Channel.IsFirstOpen = true;
        if (Logic.Channel.IsOkForReqChannelInfo())
            AskForList();
        else
            Mark(CurrentChannel, saturated: false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnRefresh.OnTap(AskForList);
        _btnCancel.OnTap(() => Close());
        _btnOk.OnTap(Confirm).AnswerTo(Key.Enter);
        _btnOk.SetUsable(false, why: T_REFUSED_CHOOSE_CHANNEL);
    }

    private void AskForList() =>
        Logic.Channel.ReqChannelInfo(() =>
        {
            Logic.Channel.RefreshTimer();
            // Marks the present channel again after each answer, which also makes the confirm
            // button unusable until another row is tapped.
            Mark(CurrentChannel, saturated: false);
        });

    private void Mark(int channelIndex, bool saturated)
    {
        _reuseGrid.Select<ChannelSelectorItemCellData>(record => record.ChannelInfo.channelIndex == channelIndex);
        // From channel 0, a tap on channel 2 allows confirming unless it is full, while a tap on
        // channel 0 does not.
        _btnOk.SetUsable(!saturated && channelIndex != CurrentChannel, why: T_REFUSED_CHOOSE_CHANNEL);
    }

    private void Confirm()
    {
        var hero = MyHero;
        if (hero is null)
            Logger.error("메인히어로가 null이다!!! - _OnTouchOk");

        if (hero?.IsFighting == true)
            Prompts.Tell(T_SYSTEM_MESSAGE_CHANGECHANNEL_CANT_INBATTLE);
        else if (hero is not null && Logic.DuelPVP.IsDuel())
            Prompts.Tell(T_SYSTEM_MESSAGE_CHANGECHANNEL_CANT_DUEL);
        else
            Logic.Channel.ReqChannelMove(Logic.Channel.SelectedChannelIndex, Leave);
    }

    private void Leave()
    {
        Close();
        // The cover is taken away from the callback of its own fade, so the two fades run one
        // after the other.
        Manager.Instance.ShowFadingCover(false, FadeSeconds, () => Manager.Instance.HideFadingCover(FadeSeconds));
    }
}
