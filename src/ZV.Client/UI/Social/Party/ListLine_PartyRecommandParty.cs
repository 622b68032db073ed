namespace ZV.UI;

/// <summary>A party that the player can ask to join, shown by its leader.</summary>
public sealed class ListLine_PartyRecommandParty : PartyListLine
{
    private SceneObject _objButtonJoin = null!;
    private SceneObject _objRaidIcon = null!;
    private Label _labelMemberCount = null!;
    private Label _labelLimitLevel = null!;
    private Label _labelComment = null!;

    protected override void Bind()
    {
        if (Entry.partyInfo is not { PartyInfoBase: var settings } party)
            return;

        ShowHero(party.OwnerHIDX, party.OwnerHeroName, party.OwnerHeroZParamID, party.OwnerHeroLevel);
        _labelComment.Text = settings.PartyComment;
        _labelLimitLevel.Text = T_WINDOW_PARTYFIND_PARTY_LIMIT_LEVEL.Text(settings.AcceptableLevel);
        _labelMemberCount.Text = T_WINDOW_PARTYFIND_PARTY_MEMBER.Text(
            party.PartyMemberCount,
            SharedConstants.MAX_PARTY_MEMBER
        );
        _objRaidIcon.SetActive(settings.MapType == (byte)WinPartyFind.FilterType.Raid);
        _objButtonJoin.SetUsable(!Entry.inviteOrJoinRequested, why: T_REFUSED_ASKED);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objButtonJoin.OnTap(_OnTouchPartyJoin);
    }

    private void _OnTouchPartyJoin()
    {
        _objButtonJoin.SetUsable(false, why: T_REFUSED_ASKED);
        Logic.Party.RequestJoinToParty(Entry.partyIDX, RefHeroIdx);
    }
}
