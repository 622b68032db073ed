/*
 * Holds the requests and notices that keep the hero's class and rank current, and manages the
 * effect that shows a class in the world. Answers are stored in Me first, and callbacks run last,
 * so a callback can read the new values. SetAllianceFX replaces a hero's effect and hands over to
 * RefreshAliianceFX, which can also be called alone when only height or visibility may have
 * changed. Per-hero preferences remember which season was already handled.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// The hero's standing in its realm: class, ranking and season, and the class's effect over heroes' heads.
/// </summary>
public static partial class Alliance
{
    private const string RankerCheckedKey = "preAllianceRankClosingTime";

    internal static bool MapShowsClassEffects => MapRow?.EnableAllianceFX == 1;

    public static void prepare() => WinAlliance.ChangedTabCallback = _RefreshAllianceWindow;

    public static void Req_AllianceInfo(Action? callback) =>
        Server.ReqAllianceInfo(data =>
        {
            // Compared before the held record is replaced, as the old class is lost afterwards.
            // The first answer has nothing to compare with and leaves the label alone.
            if (Me.CurrentHeroAllianceData is { } held && held.ClassesZParamID != data.ClassesZParamID)
                ShowClassOnLabel(data.ClassesZParamID);
            Me.CurrentHeroAllianceData = data;
            if (MapShowsClassEffects && MyHeroRef is { } hero)
                SetAllianceFX(hero, data.ClassesZParamID);
            callback?.Invoke();
        });

    public static void Req_GetMyAllianceRankData(Action? callback) =>
        Server.ReqGetMyAllianceRankData(
            Prompts.Awaiting<int, int, int, int, int>(
                (rank, classID, lastHonor, totalRanker, closingUnixTime) =>
                {
                    // Uses the closing time from this answer to decide, once a season, whether the
                    // ranker title is due.
                    NoteSeasonResult(classID, closingUnixTime);
                    var mine = new AllianceRankData
                    {
                        Rank = rank,
                        ClassesZParamID = classID,
                        LastWeekHonor = lastHonor,
                        HeroDisplayData = MainHero.Display,
                    };
                    Me.RankContainer.SetMyAllianceRankData(mine, totalRanker);
                    RefreshBadge();
                    callback?.Invoke();
                }
            )
        );

    public static void ReqClosingData() =>
        GameModeCommon.Req_ClosiongContentsData(ClosingContentsType.Alliance, _ => RefreshBadge());

    /// <summary>
    /// Needs a record from an earlier Req_AllianceInfo; without one the notice is dropped. The
    /// label is redrawn only for a different class, but the popup appears whenever the class has a
    /// row.
    /// </summary>
    public static void Received_ChangeAllianceClasses(int classID)
    {
        if (Me.CurrentHeroAllianceData is not { } held)
            return;

        if (held.ClassesZParamID != classID)
            ShowClassOnLabel(classID);
        held.ClassesZParamID = classID;
        if (Design.GetData_AllianceClasses(classID) is not { } row)
            return;

        Ui?.AlarmPopupManager?.AddAllianceClassUpAlaram(
            row.IconName,
            row.IconFrameName,
            Names.RealmClass(row.ID),
            false
        );
    }

    public static void SetAllianceFX(HeroRef hero, int classesZParamID)
    {
        if (hero.InWorld() is not { } member)
            return;

        // The old effect goes before the new class is looked up, so a class without an effect
        // leaves the hero with none.
        member.DestroyAllianceFX();
        if (Design.GetData_AllianceClasses(classesZParamID) is not { ClassFX: not "" and var name })
            return;

        var effect = FXHelper.Take(name, eFxLodLevel.High, force: true);
        effect?.setParent(member.getRootObject());
        // Must come before RefreshAliianceFX, which fetches the effect back from the member and
        // gives up if there is none.
        member.SetAllianceFX(effect);
        RefreshAliianceFX(hero);
    }

    public static void RefreshAliianceFX(HeroRef? hero)
    {
        if (hero.InWorld() is not { } member || member.GetAllianceFX().OrNull() is not { } effect)
            return;
        if (UnitWorld.Tags?.GetUnitTagBase(member.UnitTagIdx) is not { } tag)
            return;

        // Other heroes' effects ignore the option and the ride mode; only the player's own is
        // hidden by the option or while flying. A cutscene or the Npc camera hides them all.
        var wanted =
            !IsMyHero(member) || (Options.IsEnableAllianceFX() && member.GetRideMode() != UnitState.RideMode.flying);
        effect.setOffset(Vector3.Up * tag.OffsetY);
        var isHidden = InCutscene || Rig?.getCurrentMode() == CameraMode.Npc;
        effect.SetShown(wanted && !isHidden);
    }

    /// <summary>
    /// Puts the hero's index in front, so heroes on one device keep separate marks: index 42 gives
    /// "42preAllianceRankClosingTime".
    /// </summary>
    private static string KeyOfHero(string suffix) => $"{MyHeroData.HIDX}{suffix}";

    private static void ShowClassOnLabel(int classID)
    {
        if (MyHero is { } hero)
            Logic.RefreshUI.RefreshUnittagIcon(hero.UnitTagIdx, classID, MyHeroData.GuildSimpleData);
    }

    // A ranker is shown the title once for each season that closes.
    private static void NoteSeasonResult(int classID, int closingUnixTime)
    {
        if (Preferences.GetInt(KeyOfHero(RankerCheckedKey), -1) >= closingUnixTime)
            return;

        if (Design.GetData_AllianceClasses(classID) is { IsRankerLevel: 1 })
            Me.RankContainer.IsShowAlliancePeerageTitle = true;
        // Saved for heroes below ranker level too, so reaching that level later in the same season
        // does not raise the title. With 1000 saved, only a closing time above 1000 is looked at
        // again.
        Preferences.SetInt(KeyOfHero(RankerCheckedKey), closingUnixTime);
    }

    private static void _Req_GetAllianceRankDataList(int start_num, int count, Action? callback)
    {
        // Page one starts the list over, and later pages are appended. The list stays empty until
        // the answer arrives.
        if (start_num == 1)
            Me.RankContainer.ClearAllianceRankList();
        Server.ReqGetAllianceRankDataList(
            start_num,
            count,
            Prompts.Awaiting<List<AllianceRankData>>(rankers =>
            {
                rankers.ForEach(Me.RankContainer.AddAllianceRankData);
                callback?.Invoke();
            })
        );
    }
}
