/*
 * Shows the applicants held in the guild container, with their count and a button that rejects
 * them all. Refresh rebuilds the rows from the container without a request of its own, and serves
 * as the callback of each decision, so the list follows the reply.
 */
namespace ZV.UI;

/// <summary>The heroes who have applied to the guild.</summary>
public sealed class WigGuildApplicantListView : Widget
{
    private UIReuseGrid _grid = null!;
    private Label _lblApplicantCount = null!;
    private SceneObject _btnAllReject = null!;
    private Label _lblGuildEmpty = null!;

    public void Refresh()
    {
        var applicants = Me.GuildContainer.GetGuildApplicantList();
        _lblGuildEmpty.SetShown(applicants.Count == 0);
        _lblApplicantCount.Text = Formats.OutOf(applicants.Count, SharedConstants.MAX_APPLY_TO_GUILD);
        // Accepting and rejecting single heroes is open to administrators, while the button for
        // all of them below is for the master alone.
        _grid.SetItems(
            applicants.Select(applicant => new GuildApplicantListItemData
            {
                HeroIdx = applicant.HeroDisplayData.HIDX,
                ButtonEnable = Me.GuildContainer.IsAdministrator,
                OnClickAccept = Refresh,
                OnClickReject = Refresh,
            })
        );
        _btnAllReject.SetUsable(Me.GuildContainer.IsGuildMaster, why: T_REFUSED_MASTER_ONLY);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnAllReject.OnTap(() =>
        {
            // The count is read at the tap, so an empty list gives a message and sends no request.
            if (Me.GuildContainer.GetGuildApplicantList().Count > 0)
                Logic.Guild.ReqAllDeclineGuildApplication(_ => Refresh());
            else
                Prompts.Tell(T_FRIENDWIN_NO_REQUESTS);
        });
    }
}
