/*
 * Joins the settings view and the applicant list in one tab. Init fetches the applicants only
 * where they are needed and then fills both views; a saved setting later refreshes the list
 * through ApplicantListChange.
 */
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>The management tab: the guild's settings beside its applicants.</summary>
public sealed class WigGuildManager : GuildPage
{
    private WigGuildManagerView _wigGuildManagerView = null!;
    private WigGuildApplicantListView _wigGuildApplicantListView = null!;

    public override void Init()
    {
        this.SetShown(true);
        _wigGuildManagerView.ApplicantListChange = _wigGuildApplicantListView.Refresh;
        // Only an administrator of a guild that accepts by hand needs the list, so Fill waits for
        // the reply.
        if (Me.GuildContainer.IsAdministrator && !MyGuild.IsAutoAccepted)
        {
            Logic.Guild.ReqGetMyGuildApplicantList(Fill);
            return;
        }
        // With automatic acceptance the applicants held locally are dropped, so that Fill does not
        // show an outdated list.
        if (Me.GuildContainer.IsAdministrator)
            Me.GuildContainer.ClearGuildApplicantList();
        Fill();
    }

    public override void Leave()
    {
        _wigGuildManagerView.Leave();
        ShowViews(false);
    }

    public void SaveGuildSetting() => _wigGuildManagerView.SaveGuildSetting();

    private void Fill()
    {
        ShowViews(true);
        _wigGuildManagerView.Init();
        _wigGuildApplicantListView.Refresh();
    }

    private void ShowViews(bool shown)
    {
        _wigGuildManagerView.SetShown(shown);
        _wigGuildApplicantListView.SetShown(shown);
    }
}
