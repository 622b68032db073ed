namespace ZV.UI;

/// <summary>A friend, to whisper to, invite, trade friend points with or part from.</summary>
public sealed class FriendItem_FriendList() : FriendItem(UpdateType.Update)
{
    private SceneObject _button_Whisper = null!;
    private SceneObject _button_Invite = null!;
    private SceneObject _button_Gift_Send = null!;
    private SceneObject _button_Gift_Receive = null!;
    private SceneObject _button_Delete = null!;
    private Label _timer = null!;
    private BadgeItem _badgeItem = null!;
    private FriendInfo? _friend;
    private int? _shownWait;

    public override void update(float elapsed_time)
    {
        if (_friend is not { SendFriendPointRemainTime: var wait } || wait == _shownWait)
            return;
        _shownWait = wait;
        _button_Gift_Send.SetUsable(wait == 0, why: T_REFUSED_WAIT.Text());
        _timer.Text = wait == 0 ? "" : Utility.GetRemainTime_Short(wait);
    }

    protected override void InitButtons()
    {
        _button_Whisper.OnTap(() => Logic.Friend.OpenWhisperUI(HeroIdx));
        _button_Invite.OnTap(() => Logic.Party.RequestInviteToParty(HeroIdx, null));
        _button_Gift_Send.OnTap(() => Logic.Friend.ReqSendFriendPoint(HeroIdx)).SetExceptionWidget(_timer);
        _button_Gift_Receive.OnTap(() => Logic.Friend.ReqReceiveFriendPoint(HeroIdx));
        _button_Delete.OnTap(() => Logic.Friend.DeleteFriend(HeroIdx));
    }

    protected override void Bind()
    {
        base.Bind();
        _friend = Friends.GetFriendInfoByIndex(HeroIdx);
        if (_friend is null)
        {
            Logger.error("친구리스트에 인덱스:{0} 인 데이터가 없다.", HeroIdx);
            return;
        }

        var isOnline = _friend.ZoneZParamID != 0;
        _badgeItem.SetBadge(NewUnlessSeen(BadgeType.FriendList));
        _button_Gift_Receive.SetUsable(_friend.IsReceiveAbleFriendPoint, why: T_REFUSED_NOTHING_TO_TAKE.Text());
        _button_Whisper.SetUsable(isOnline, why: T_REFUSED_AWAY.Text());
        _button_Invite.SetUsable(
            isOnline
                && ContentsVersionController.Instance.IsOpenContents(
                    ContentsVersionController.ContentsType.Party,
                    false
                ),
            why: (isOnline ? T_REFUSED_NOT_OPEN : T_REFUSED_AWAY).Text()
        );
    }
}
