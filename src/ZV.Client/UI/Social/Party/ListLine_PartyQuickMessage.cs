namespace ZV.UI;

/// <summary>An invitation or a request to join, until it is answered or runs out.</summary>
public sealed class ListLine_PartyQuickMessage : PartyListLine
{
    private SceneObject _objButtonAccept = null!;
    private SceneObject _objButtonRefuse = null!;
    private Label _labelMsg_ContentsType = null!;
    private Label _labelMsg_MsgType = null!;
    private Label _labelRemainTimeToDelete = null!;
    private int? _shownSeconds;

    private bool IsJoin => Entry.quickMessageType == PartyData.QuickMsgType.Join;

    public void ShowRemainTime()
    {
        int seconds = Math.Max(0, (int)Entry.remainMilliSecTime);
        if (seconds == _shownSeconds)
            return;
        _shownSeconds = seconds;
        _labelRemainTimeToDelete.Text = StringTable.GetString(T_DEATHMATCH_REMAINTIME, Utility.GetRemainTime(seconds));
    }

    protected override void Bind()
    {
        base.Bind();
        bool isGuild = Entry.partyContentsType == PartyData.PartyContentsType.Guild;
        var message = (isGuild, IsJoin) switch
        {
            (true, true) => T_HELPER_CARD_RECV_GUILD_ENTERREQUEST,
            (true, false) => T_HELPER_CARD_RECV_GUILD_INVITE,
            (false, true) => T_HELPER_CARD_RECV_PARTY_ENTERREQUEST,
            _ => T_HELPER_CARD_RECV_PARTY_INVITE,
        };
        _labelHeroName.Text = StringTable.GetString(message, Entry.heroName);
        _labelMsg_ContentsType.Text = StringTable.GetString(isGuild ? T_COMMON_GUILD : T_COMMON_PARTY);
        _labelMsg_ContentsType.Color = Utility.hexToColor(isGuild ? "ff0000" : "0054ff");
        _labelMsg_MsgType.Text = StringTable.GetString(IsJoin ? T_COMMON_APPLY : T_COMMON_INVITE);
        ShowRemainTime();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objButtonAccept.OnTap(() => Logic.Party.RequestAcceptToParty(IsJoin, Entry.heroIdx));
        _objButtonRefuse.OnTap(() => Logic.Party.RequestRefuseToParty(IsJoin, Entry.heroIdx, 0, null));
    }
}
