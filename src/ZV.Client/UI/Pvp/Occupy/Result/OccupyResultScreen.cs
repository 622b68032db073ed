/*
 * Builds the result from the realms' records and runs its later stages. Present sorts the records
 * into ours and theirs, fills both tabs and returns the outcome, which a subclass can use for its
 * score. StartCounting, OnBodyShown and Leave override steps of TabbedResult and act on the result
 * tab, so they rely on Present having filled it.
 */
using Shared;

namespace ZV.UI;

/// <summary>What the results of an occupation war and of a guild war have in common.</summary>
public abstract class OccupyResultScreen : TabbedResult
{
    private const int _playTimeAndGauzeBarUpSec = 3;

    private WigRVROccupyResult_Right _wigDetailTab = null!;
    private WigRVROccupyResult_Left _wigResultTab = null!;

    public Transform GetMinimapRootTransform() => _wigResultTab.GetMinimapRootTransform();

    public void Clear() => _wigResultTab.Clear();

    /// <returns>How the war ended for the player's side.</returns>
    protected GameClearType Present(List<OccupyResult> realms, int playTimeSec, bool isGuildWar)
    {
        // With fewer than two realms these blank results and empty titles stay in use, and the
        // outcome comes from the blank record's ClearType.
        var (ours, theirs, ourTitle, theirTitle) = (new OccupyResult(), new OccupyResult(), "", "");
        if (realms.Count > 1)
        {
            // Puts Verere's realm first, in the caller's own list. Given [other, Verere] it
            // becomes [Verere, other]; a player of FGT_PC_2 then has realms[1] as ours, anyone
            // else realms[0].
            if (realms[0].AllianceType != (byte)AllianceType.Verere)
                (realms[0], realms[1]) = (realms[1], realms[0]);
            (ours, theirs) =
                Me.CurrentFactionType == FactionGroupType.FGT_PC_2 ? (realms[1], realms[0]) : (realms[0], realms[1]);
            (ourTitle, theirTitle) = (GetSpriteName(ours), GetSpriteName(theirs));
        }
        var outcome = (GameClearType)ours.ClearType;
        ShowTitle(ourTitle, outcome);
        _objResultTab.SetActive(true);
        _objDetailTab.SetActive(true);
        _wigDetailTab.SetData(ours.OccupyHeroList, theirs.OccupyHeroList, ourTitle, theirTitle);
        // A player missing from our side's list gets a blank record, so the tab always has one to
        // show.
        _wigResultTab.SetData(
            ours.TotalDragonBloodPoint,
            theirs.TotalDragonBloodPoint,
            ours.GuildTotalScore,
            ours.GuildAddScore,
            ours.OccupyHeroList.Find(member => IsMyHero(member.HIDX)) ?? new(),
            ourTitle,
            playTimeSec,
            isGuildWar
        );
        _wigResultTab.SetBuffIconState(
            Hud.HeroHas(_ID_Buff.BUFF_HotTime_ExpBoost),
            Hud.HeroHas(_ID_Buff.BUFF_HotTime_BeyondExpBoost)
        );
        _OnClickResultTab();
        // With animation the experience bar stays hidden here until OnBodyShown turns it on.
        if (IsAnimated)
            _wigResultTab.SetActiveExpProgressBar(false);
        _SetAniData(outcome);
        WigMainMenu.ExitClickAction = null;
        return outcome;
    }

    protected override void StartCounting()
    {
        _wigResultTab.SetCompletePlayTime();
        _wigResultTab.IncreaseGauzeBar();
        _wigResultTab.SetSpeedGauzeBar(_playTimeAndGauzeBarUpSec);
        _wigResultTab.IncreaseTeamScoreNumber();
        _wigResultTab.SetSpeedTeamScoreNumber(_playTimeAndGauzeBarUpSec);
    }

    protected override void OnBodyShown(GameClearType outcome)
    {
        if (outcome == GameClearType.GCT_Draw)
            _wigResultTab.SetPositionDrawImage();
        _wigResultTab.SetActiveExpProgressBar(true);
    }

    protected override void Leave()
    {
        Clear();
        Logic.RVROccupy.LeaveOccupy();
    }

    private static string GetSpriteName(OccupyResult realm) =>
        PvpLook.TitleOf((GameClearType)realm.ClearType, PvpLook.UnknownOutcome);
}
