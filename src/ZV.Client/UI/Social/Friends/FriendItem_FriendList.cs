/*
 * Shows a friend with buttons whose state depends on whether the friend is online and on the
 * friend point timers. Bind sets what changes with the data, while update follows the countdown to
 * the next gift.
 */
namespace ZV.UI;

/// <summary>A friend, to whisper to, invite, trade friend points with or part from.</summary>
public sealed class FriendItem_FriendList() : FriendItem(UpdateType.Update)
{
    private SceneObject _buttonWhisper = null!;
    private SceneObject _buttonInvite = null!;
    private SceneObject _buttonGiftSend = null!;
    private SceneObject _buttonGiftReceive = null!;
    private SceneObject _buttonDelete = null!;
    private Label _timer = null!;
    private BadgeItem _badgeItem = null!;
    private FriendInfo? _friend;
    /// <summary>
    /// The wait now on display. It starts as null, which equals no number, so the first update with
    /// a friend draws even a wait of 0.
    /// </summary>
    private int? _shownWait;

    public override void update(float elapsed_time)
    {
        if (_friend is not { SendFriendPointRemainTime: var wait } || wait == _shownWait)
            return;

        _shownWait = wait;
        _buttonGiftSend.SetUsable(wait == 0, why: T_REFUSED_WAIT);
        _timer.Text = wait == 0 ? "" : Utility.GetRemainTime_Short(wait);
        // At 0 this friend can be sent a gift again, which may make the window's button for
        // sending to all usable too.
        if (wait == 0)
            GetComponentInParent<WinFriend>()?.RefreshGiftButtonUI();
    }

    protected override void InitButtons()
    {
        _buttonWhisper.OnTap(() => Logic.Friend.OpenWhisperUI(HeroIdx));
        _buttonInvite.OnTap(() => Logic.Party.RequestInviteToParty(HeroIdx, null));
        _buttonGiftSend.OnTap(() => Logic.Friend.ReqSendFriendPoint(HeroIdx)).SetExceptionWidget(_timer);
        _buttonGiftReceive.OnTap(() => Logic.Friend.ReqReceiveFriendPoint(HeroIdx));
        _buttonDelete.OnTap(() => Logic.Friend.DeleteFriend(HeroIdx));
    }

    protected override void Bind()
    {
        base.Bind();
        _friend = Me.FriendContainer.GetFriendInfoByIndex(HeroIdx);
        if (_friend is null)
        {
            Logger.error("친구리스트에 인덱스:{0} 인 데이터가 없다.", HeroIdx);
            return;
        }

        // A zone of 0 means the friend is not in the game, so whispering and inviting are refused.
        var isOnline = _friend.ZoneZParamID != 0;
        _badgeItem.SetBadge(NewUnlessSeen(BadgeType.FriendList));
        _buttonGiftReceive.SetUsable(_friend.IsReceiveAbleFriendPoint, why: T_REFUSED_NOTHING_TO_TAKE);
        _buttonWhisper.SetUsable(isOnline, why: T_REFUSED_AWAY);
        // Being away is the reason given first; the closed party feature is named only for a
        // friend who is online.
        _buttonInvite.SetUsable(
            isOnline && ContentsGate.IsOpen(ContentsType.Party, false),
            why: isOnline ? T_REFUSED_NOT_OPEN : T_REFUSED_AWAY
        );
    }
}
