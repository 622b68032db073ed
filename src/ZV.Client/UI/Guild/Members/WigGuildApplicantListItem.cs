using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>An applicant, whom an officer accepts or rejects.</summary>
public sealed class WigGuildApplicantListItem : GuildHeroCell
{
    private Label lblApplicationDate = null!;
    private SceneObject _btnReject = null!;
    private SceneObject _btnAccept = null!;
    private Action? _onClickAccept;
    private Action? _onClickReject;

    public override void UpdateData(IReuseCellData cellData)
    {
        if (
            cellData is not GuildApplicantListItemData cell
            || Guilds.GetGuildApplicantList(cell.Index) is not { } applicant
        )
            return;
        (_onClickAccept, _onClickReject) = (cell.OnClickAccept, cell.OnClickReject);
        ShowHero(applicant, BadgeType.GuildRequest);
        lblApplicationDate.Text = Utility.GetRemainTime_Short(SecondsSince(applicant.UnixTime));
        _btnAccept.SetUsable(cell.ButtonEnable, ButtonFace.Accent, why: T_REFUSED_OFFICERS_ONLY.Text());
        _btnReject.SetUsable(cell.ButtonEnable, why: T_REFUSED_OFFICERS_ONLY.Text());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnAccept.OnTap(() => Logic.Guild.ReqAcceptGuildApplication(Shown.HeroDisplayData.HIDX, _onClickAccept));
        _btnReject.OnTap(() => Logic.Guild.ReqDeclineGuildApplication(Shown.HeroDisplayData.HIDX, _onClickReject));
    }
}
