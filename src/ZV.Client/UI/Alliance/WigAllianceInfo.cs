/*
 * Shows the hero's class, a progress bar with an outlook on what comes next, and the kills,
 * assists and points of the day and the week. Refresh hands the class part to ShowClass, which
 * first draws a full bar and then picks one of three outlooks. Unless the hero is ranked in the
 * top classes, ShowHonor then replaces the full bar with the honor earned within the current step.
 */
using Shared;

namespace ZV.UI;

/// <summary>The hero's class in the realm, the way to the next one, and recent deeds.</summary>
public sealed class WigAllianceInfo : Widget
{
    private Label _title = null!;
    private Picture _classIcon = null!;
    private Picture _classIconBG = null!;
    private ProgressBar _slider = null!;
    private Sprite _slideForground = null!;
    private Label _slideLable = null!;
    private Picture _allianceImg = null!;
    private Label _todayKill = null!;
    private Label _todayAss = null!;
    private Label _todayPoint = null!;
    private Label _weeksKill = null!;
    private Label _weeksAss = null!;
    private Label _weeksPoint = null!;
    private Label _labelNextAlliance = null!;
    private Label _labelCenterAllianceTitle = null!;
    private Label _labelBottomAllianceTitle = null!;

    public void Refresh(int totalRanker, AllianceData data, AllianceRankData rankData)
    {
        // A class without a row is logged and leaves the class part as it was, but the figures
        // below are still updated.
        if (Design.GetData_AllianceClasses(data.ClassesZParamID) is { } row)
            ShowClass(row, data.AccHonor, rankData.Rank, totalRanker);
        else
            Logger.error("AllianceClasses zparam 데이타를 찾을수 없다, {0}", data.ClassesZParamID);
        (_todayKill.Text, _todayAss.Text, _todayPoint.Text) = Figures(data.ToDay);
        (_weeksKill.Text, _weeksAss.Text, _weeksPoint.Text) = Figures(data.Weekly);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The crest is drawn once, for the realm that the player belongs to when the widget is
        // created.
        _allianceImg.ShowCrest(Me.CurrentAlliance);
        if (!Me.CurrentAlliance.IsRealm)
            Logger.error("진영을 알 수 없다. type:{0}", Me.CurrentAlliance);
    }

    private static (string, string, string) Figures(PVPActivity deeds) =>
        (Formats.Grouped(deeds.KillCount), Formats.Grouped(deeds.AssistCount), Formats.Grouped(deeds.Param1));

    private void ShowClass(Data_AllianceClasses row, int honor, int rank, int totalRanker)
    {
        RealmStanding.ShowClass(row, _classIcon, _title);
        _classIconBG.ShowIcon(row.IconFrameName);
        (_slider.Value, _slideForground.SpriteName, _slideLable.Text) = (1, "window_15", "MAX");
        // Classes are compared by Index, not by ID. Should AllianceClass_10 have no row, the
        // comparison with null is false and the class is treated as a top one.
        if (row.Index < Design.GetData_AllianceClasses(_ID_AllianceClasses.AllianceClass_10)?.Index)
        {
            // The next class is the one whose Index is one higher; if there is none, the text for
            // the highest class stands in its place.
            var next = Design.GetAllData_AllianceClasses().Values.FirstOrDefault(other => other.Index == row.Index + 1);
            ShowOutlook(
                T_WINDOW_ALLIANCE_WAR_POINT_SCORE,
                T_WINDOW_ALLIANCE_NEXT_CLASS,
                next is null ? T_WINDOW_ALLIANCE_MAX_CLASS.Text() : Names.RealmClass(next.ID)
            );
        }
        else if (rank < 1)
        {
            // A top class without a rank is told to wait for the ranking, and its bar still goes
            // on to show honor.
            ShowOutlook(
                T_WINDOW_ALLIANCE_MAX_CLASS,
                T_WINDOW_ALLIANCE_NEXT_ALLIANCE_CLASS,
                T_WINDOW_CONFIRM_AFTER_RANKING_DONE.Text()
            );
        }
        else
        {
            ShowOutlook(
                T_WINDOW_ALLIANCE_MAX_CLASS,
                T_WINDOW_ALLIANCE_PRE_RANK,
                RealmStanding.Describe(rank, totalRanker)
            );
            // A ranked hero keeps the full bar and the MAX text set above.
            return;
        }
        ShowHonor(row.ID, honor);
    }

    private void ShowOutlook(_ID_TextTable center, _ID_TextTable bottom, string next)
    {
        _labelCenterAllianceTitle.Text = center.Text();
        _labelBottomAllianceTitle.Text = bottom.Text();
        _labelNextAlliance.Text = next;
    }

    private void ShowHonor(int classID, int honor)
    {
        var steps = Design.GetAllData_AllianceHonor();
        // A class without an honor step also keeps the full bar.
        if (steps.Values.FirstOrDefault(row => row.LinkedClass == classID) is not { } step)
            return;

        // Honor is a running total, so a step begins where the one before it ended, and the first
        // begins at 0. If the previous step ends at 1000, this one at 3000 and the hero has 1500,
        // then 500 of 2000 are earned and the bar stands at 0.25.
        var start =
            step.Index < 2 ? 0 : steps.Values.FirstOrDefault(row => row.Index == step.Index - 1)?.NextAccHonor ?? 0;
        var (earned, needed) = (honor - start, step.NextAccHonor - start);
        // A step of no width would divide by zero, so its bar is drawn full.
        _slideLable.Text = Formats.OutOf(earned, needed);
        (_slider.Value, _slideForground.SpriteName) = (needed > 0 ? (float)earned / needed : 1, "window_10");
    }
}
