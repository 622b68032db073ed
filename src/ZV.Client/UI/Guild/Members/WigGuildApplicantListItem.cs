/*
 * Draws one applicant and sends the officer's decision. The buttons are hooked once in OnCreate
 * and read the shown hero and the callbacks at the tap, so Draw must renew both each time the row
 * is reused.
 */
namespace ZV.UI;

/// <summary>An applicant, whom an officer accepts or rejects.</summary>
public sealed class WigGuildApplicantListItem : GuildHeroCell<GuildApplicantListItemData>
{
    private Label lblApplicationDate = null!;
    private SceneObject _btnReject = null!;
    private SceneObject _btnAccept = null!;
    private Action? _onClickAccept;
    private Action? _onClickReject;

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnAccept.OnSingleTap(() => Logic.Guild.ReqAcceptGuildApplication(Shown.HeroDisplayData.HIDX, _onClickAccept));
        _btnReject.OnSingleTap(() =>
            Logic.Guild.ReqDeclineGuildApplication(Shown.HeroDisplayData.HIDX, _onClickReject)
        );
    }

    protected override void Draw(GuildApplicantListItemData cell)
    {
        // The applicant is looked up by the row's position in the container's list, not by
        // HeroIdx. If nothing is found there, the row keeps what it showed before.
        if (Me.GuildContainer.GetGuildApplicantList(cell.Index) is not { } applicant)
            return;

        (_onClickAccept, _onClickReject) = (cell.OnClickAccept, cell.OnClickReject);
        ShowHero(applicant, BadgeType.GuildRequest);
        // Shows how long ago the hero applied, not a time remaining.
        lblApplicationDate.Text = Utility.GetRemainTime_Short(Utility.TimeSince(applicant.UnixTime).TotalSeconds);
        _btnAccept.SetUsable(cell.ButtonEnable, ButtonFace.Accent, why: T_REFUSED_OFFICERS_ONLY);
        _btnReject.SetUsable(cell.ButtonEnable, why: T_REFUSED_OFFICERS_ONLY);
    }
}
