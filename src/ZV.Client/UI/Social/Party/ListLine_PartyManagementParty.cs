namespace ZV.UI;

/// <summary>A member of the player's party, with the leader's tools.</summary>
public sealed class ListLine_PartyManagementParty : PartyListLine
{
    private SceneObject _objIcon_Leader = null!;
    private Label _labelZoneName = null!;
    private Label _labelPower = null!;
    private SceneObject _objButton_Kick = null!;
    private SceneObject _objButton_Mandate = null!;
    private SceneObject _objButton_Leave = null!;

    protected override void Bind()
    {
        base.Bind();
        var isMine = IsMyHero(Entry.heroIdx);
        var mayManage = !isMine && Me.PartyDataContainer.IsPartyLeader();
        _objButton_Leave.SetActive(isMine);
        _objButton_Mandate.SetActive(mayManage);
        _objButton_Kick.SetActive(mayManage);
        if (mayManage)
            _objButton_Kick.SetUsable(Logic.MultiRaid.KickablePartyMember(Entry.heroIdx), why: T_REFUSED_IN_BATTLE);
        _objIcon_Leader.SetActive(Me.PartyDataContainer.IsPartyLeader(Entry.heroIdx));
        _texHeroFace.Gray = Entry.state == PartyMemberPortrait.State.Die;
        _labelZoneName.Text = isMine && Here?.CurrentMapInfo is { } here ? here.MapName : ZoneName;
        _labelPower.Text = Formats.Grouped(isMine ? MainHero.Power : Entry.battlePower);
        _labelHeroName.Tint = _labelZoneName.Tint = _labelPower.Tint = isMine ? Formats.Notice : Formats.White;
    }

    protected override void OpenHeroMenu()
    {
        if (Me.PartyDataContainer.IsPartyMember(Entry.heroIdx))
        {
            base.OpenHeroMenu();
            return;
        }

        Logger.error("WinPartyFind::_OnTouchPartyMemberList 파티 정보가 없음 - {0}", Entry.heroIdx);
        Logic.Party.ErrorHandle_NotFound_Member();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objButton_Kick.OnTap(() => Logic.Party.KickPartyMember(Entry.heroIdx, Entry.heroName));
        _objButton_Mandate.OnTap(() => Logic.Party.MandatePartyLeader(Entry.heroIdx, Entry.heroName));
        _objButton_Leave.OnTap(Logic.Party.ReqPartyLeavePopup);
    }
}
