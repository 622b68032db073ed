/*
 * Offers a place in a battle for INVITE_WAIT_TIME seconds and sends the player's answer. Show
 * keeps the mode and zone, starts the countdown and makes the reward slot. Either button closes
 * the popup and sends a request, while running out of time only closes it.
 */
using Shared;

namespace ZV.UI;

/// <summary>
/// Asks the player to join a battle that is short of fighters. Left alone, it goes without an answer.
/// </summary>
public sealed class WigInviteRVR() : Popup(UpdateType.Update)
{
    private const int INVITE_WAIT_TIME = 10;
    private const float SlotScale = 0.8f;

    private Label _desc = null!;
    private Label _lblAccept = null!;
    private SceneObject _btnAccept = null!;
    private SceneObject _btnClose = null!;
    private Transform _itemSlotTrans = null!;
    private SecondsCountdown _timeLeft;
    private byte _modeType;
    private int _zoneZParamID;

    [Runtime]
    private ItemSlot? _itemSlot;

    public void Show(byte modeType, int zoneZParamID, string modeName, CostSet costSet)
    {
        // An invitation that arrives while another is shown, or during power saving, is dropped
        // without an answer.
        if (this.IsShown() || Logic.PowerSaveMode.isOnPowerSave)
            return;

        Open();
        (_modeType, _zoneZParamID, _timeLeft) = (modeType, zoneZParamID, new(INVITE_WAIT_TIME));
        _desc.Text = T_WINDOW_MACHING_INVITE_NOTICE.Text(modeName);
        ShowSeconds(INVITE_WAIT_TIME);
        _itemSlot = ItemHelper.CreateItemSlot(_itemSlotTrans, SlotScale);
        _itemSlot.ShowReward(costSet);
    }

    public override void Close()
    {
        base.Close();
        // The slot belongs to one invitation and is destroyed with it, so that the next Show does
        // not leave two. It is null when Close runs without a Show before it, as OnCreate allows.
        _itemSlot?.SceneObject.Destroy();
        _itemSlot = null;
    }

    public override void update(float elapsed_time)
    {
        // A second that has begun counts.
        if (_timeLeft.Tick(elapsed_time))
            ShowSeconds(_timeLeft.Seconds + 1);
        if (_timeLeft.IsOver)
            Close();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnAccept.OnTap(() => _ReqMatchingRecruitInviteHero(true));
        _btnClose.OnTap(() => _ReqMatchingRecruitInviteHero(false));
        Close();
    }

    private void ShowSeconds(int seconds) => _lblAccept.Text = T_COMMON_ACCEPT_TIMER.Text(seconds);

    private void _ReqMatchingRecruitInviteHero(bool isAccept)
    {
        // Closing leaves the mode and zone fields as they are, so the request can still read them.
        Close();
        Logic.MultiMatch.ReqMatchingRecruitInviteHero(_modeType, _zoneZParamID, isAccept, null);
    }
}
