namespace ZV.UI;

/// <summary>An invitation or a request to join, until it is answered or runs out.</summary>
public sealed class ListLine_PartyQuickMessage : PartyListLine
{
    private const string PartyColor = "0054ff";

    private SceneObject _objButtonAccept = null!;
    private SceneObject _objButtonRefuse = null!;
    private Label _labelMsg_ContentsType = null!;
    private Label _labelMsg_MsgType = null!;
    private Label _labelRemainTimeToDelete = null!;
    private int? _shownSeconds;

    private bool IsJoin => Entry.quickMessageType == PartyData.QuickMsgType.Join;

    public void SetRemainTime(float remaining)
    {
        var seconds = Math.Max(0, (int)remaining);
        if (seconds == _shownSeconds)
            return;

        _shownSeconds = seconds;
        _labelRemainTimeToDelete.Text = T_DEATHMATCH_REMAINTIME.Text(Utility.GetRemainTime(seconds));
    }

    public void ShowRemainTime() => SetRemainTime(Entry.remainMilliSecTime);

    public void SetMessage(string name, PartyData.PartyContentsType contentsType, PartyData.QuickMsgType msgType)
    {
        var isGuild = contentsType == PartyData.PartyContentsType.Guild;
        var isInvite = msgType == PartyData.QuickMsgType.Invite;
        var message = (isGuild, isInvite) switch
        {
            (true, true) => T_HELPER_CARD_RECV_GUILD_INVITE,
            (true, false) => T_HELPER_CARD_RECV_GUILD_ENTERREQUEST,
            (false, true) => T_HELPER_CARD_RECV_PARTY_INVITE,
            _ => T_HELPER_CARD_RECV_PARTY_ENTERREQUEST,
        };
        _labelHeroName.Text = message.Text(name);
        _labelMsg_ContentsType.Text = (isGuild ? T_COMMON_GUILD : T_COMMON_PARTY).Text();
        _labelMsg_ContentsType.Tint = isGuild ? Formats.Full : PartyColor;
        _labelMsg_MsgType.Text = (isInvite ? T_COMMON_INVITE : T_COMMON_APPLY).Text();
    }

    protected override void Bind()
    {
        base.Bind();
        SetMessage(Entry.heroName, Entry.partyContentsType, Entry.quickMessageType);
        ShowRemainTime();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objButtonAccept.OnSingleTap(() => Logic.Party.RequestAcceptToParty(IsJoin, Entry.heroIdx));
        _objButtonRefuse.OnSingleTap(() => Logic.Party.RequestRefuseToParty(IsJoin, Entry.heroIdx, 0, null));
    }
}
