namespace ZV.UI;

/// <summary>A hero without a party, who can be invited.</summary>
public sealed class ListLine_PartyRecommandHero : PartyListLine
{
    private SceneObject _objButtonInvite = null!;
    private Label _labelZoneName = null!;
    private Label _labelPower = null!;

    protected override void Bind()
    {
        base.Bind();
        _labelZoneName.Text = ZoneName;
        _labelPower.Text = Formats.Grouped(Entry.battlePower);
        _objButtonInvite.SetUsable(!Entry.inviteOrJoinRequested, why: T_REFUSED_ASKED);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objButtonInvite.OnTap(_OnTouchHeroInvite);
    }

    private void _OnTouchHeroInvite()
    {
        _objButtonInvite.SetUsable(false, why: T_REFUSED_ASKED);
        Logic.Party.RequestInviteToParty(RefHeroIdx, null);
    }
}
