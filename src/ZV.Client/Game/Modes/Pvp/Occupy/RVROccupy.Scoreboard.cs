/*
 * Keeps the scoreboard of the occupation war: one result per realm, each with a line per hero.
 * SetPlayingInfo supplies the whole state, SetOccupyBoard rebuilds the lines, and smaller updates
 * change single lines in between. The leader is stored as a flag on the lines, which SetLeader
 * keeps in step with the crowns on the labels. DragonPointUpdate handles the victory points and
 * their sounds. SetFinalResult freezes points, flags and leader, then ends the game.
 */
using Shared;
using ZV.UI;

namespace ZV.GameMode;

// Both realms' heroes and points, and who leads them.
public sealed partial class RVROccupy
{
    private const string LeaderIcon = "Occupy/ETC_Occupy_Crown";

    private List<OccupyResult> _resultDataList = [];
    private bool _isGameEnd;
    /// <summary>
    /// Set once the final result is in. PlayPointUpdate, SetOurGimmickBonus and SetLeader check it
    /// and then change nothing.
    /// </summary>
    private bool _stopUiRefresh;
    /// <summary>
    /// The highest mark already passed by the player's own realm, so that each sound is played
    /// once.
    /// </summary>
    private PER_STATE _currentPER_STATE;
    private float _leaderOrderTimer;
    /// <summary>
    /// The hero named by the last accepted SetLeader call, whichever realm it was for.
    /// </summary>
    private long _currentLeaderheroIdx;

    /// <summary>The share of the victory points, in percent, that was last sounded.</summary>
    public enum PER_STATE
    {
        NONE = 0,
        PER_80 = 80,
        PER_90 = 90,
    }

    public int EnterPriviousLevel { get; private set; } = 1;
    public int EnterPriviousExp { get; private set; }
    public int EnterPriviousAwakenLevel { get; private set; } = 1;
    public long EnterPriviousAwakenExp { get; private set; }
    public IReadOnlyList<OccupyResult> Scores => _resultDataList;

    /// <summary>
    /// The goal depends on whether this is a guild war, so percentages must go through this value.
    /// </summary>
    private int VictoryPoints => Logic.RVROccupy.VictoryPoints(_isGuilwar);
    private OccupyResult? OurResult => ResultOf(Me.CurrentFactionType);
    /// <summary>
    /// Evaluated lazily over the live lists, so no line may be added or removed while it is being
    /// walked.
    /// </summary>
    private IEnumerable<OccupyHeroResult> Lines => _resultDataList.SelectMany(realm => realm.OccupyHeroList);

    public override bool IsGameEnd() => _isGameEnd;

    public override bool IsLeader(long heroIdx) => Lines.FirstOrDefault(line => line.HIDX == heroIdx)?.bLeader == true;

    public long GetCurrentLeaderHeroIdx() => _currentLeaderheroIdx;

    public OccupyHeroResult? GetRVRHeroInfo(int unitIdx) => Lines.FirstOrDefault(line => line.UnitIdx == unitIdx);

    /// <summary>
    /// 100f makes the calculation a float one. With a goal of 2000, 1600 points give 80.
    /// </summary>
    public float GetPointToPercent(int point) => point * 100f / VictoryPoints;

    public void SetEnterPriviousLevel(int level, int exp, int awakenLevel, long awakenExp)
    {
        EnterPriviousLevel = level;
        EnterPriviousExp = exp;
        EnterPriviousAwakenLevel = awakenLevel;
        EnterPriviousAwakenExp = awakenExp;
    }

    public override void HeroKillUpdate(int unitIdx) => Credit(unitIdx, line => line.KillCount++);

    public override void HeroAssistUpdate(int unitIdx) => Credit(unitIdx, line => line.AssistCount++);

    public void PlayPointUpdate(Occupy_PlayPoint points)
    {
        if (_stopUiRefresh)
            return;

        // Only the player's own realm is searched, so points for an enemy hero end in the error
        // below.
        if (OurResult?.OccupyHeroList.Find(line => line.UnitIdx == points.objIdx) is not { } own)
        {
            Logger.error("점령전 포인트를 업데이트할 유닛을 찾을수 없다, UnitIdx:{0}", points.objIdx);
            return;
        }

        (own.battlePoint, own.occupyPoint) = (points.battlePoint, points.occupyPoint);
        (own.supportPoint, own.joinPoint) = (points.supportPoint, points.joinPoint);
    }

    public override void SetOurGimmickBonus()
    {
        if (_stopUiRefresh)
            return;

        var held = GimmickManager
            .Instance.GetGimmickList<Gimmick_BasePoint>()
            .Count(point => point.IsOurStateUnionType());
        // The number of base points held is a figure of the whole realm, so each of its heroes
        // gets the same count.
        OurResult?.OccupyHeroList.ForEach(line => line.FlagCount = (short)held);
    }

    public void SetOccupyBoard(List<Occupy_Board_Member> members)
    {
        // The first result is taken as team A's and the second as team B's. With fewer than two
        // the board is ignored.
        if (_resultDataList is not [var first, var second, ..])
            return;

        foreach (var (realm, team) in ((OccupyResult, TeamCode)[])[(first, TeamCode._A), (second, TeamCode._B)])
        {
            // The new list is complete before it replaces the old one, so UpdatedLine still finds
            // the former lines. Heroes missing from the board drop out.
            realm.OccupyHeroList =
            [
                .. members.Where(member => member.TeamCode == team).Select(member => UpdatedLine(realm, member)),
            ];
            _SortByKillAndAssist(realm);
        }
    }

    public void SetPlayingInfo(List<OccupyResult> results)
    {
        // Must come first, because SetLeader and DragonPointUpdate look up their realm in this
        // list.
        _resultDataList = results;
        foreach (var realm in results)
        {
            var faction = (FactionGroupType)realm.AllianceType;
            // SetLeader changes flags on the lines during this lazy walk but not the list itself,
            // so the enumeration stays valid.
            foreach (var leader in realm.OccupyHeroList.Where(line => line.bLeader))
                SetLeader(faction, leader.HIDX);
            DragonPointUpdate(faction, realm.TotalDragonBloodPoint);
        }
        // DragonPointUpdate climbs one mark per call. For a realm that is already at 92 percent,
        // the loop moves NONE to PER_80 and this moves it on to PER_90, so the next update does
        // not sound the second mark. Below 80 the state is kept.
        _currentPER_STATE = GetPointToPercent(OurResult?.TotalDragonBloodPoint ?? 0) switch
        {
            >= (int)PER_STATE.PER_90 => PER_STATE.PER_90,
            >= (int)PER_STATE.PER_80 => PER_STATE.PER_80,
            _ => _currentPER_STATE,
        };
    }

    /// <summary>False, and nothing changes, once the final result is in.</summary>
    public bool SetLeader(FactionGroupType faction, long heroIdx)
    {
        if (_stopUiRefresh)
            return false;

        _currentLeaderheroIdx = heroIdx;
        // Goes through all lines of the realm, so the former leader loses the flag and crown in
        // the same pass.
        if (ResultOf(faction) is { } realm)
            realm.OccupyHeroList.ForEach(line => Crown(line, line.HIDX == heroIdx));
        else
            Logger.error("리더가 설정되었는데 Type : {0}의 Shared.OccupyResult = null 이다.", faction);

        var ownIdx = MyHeroData.HIDX;
        if (faction == Me.CurrentFactionType)
        {
            StatusWindow?.EnableLeaderMark(heroIdx == ownIdx);
            // IsLeader reads the flags that were just rewritten, so this has to come after the
            // crowning.
            Frame?.EnableLeaderOrder(IsLeader(ownIdx));
        }
        if (heroIdx == ownIdx)
            Ui?.AlarmPopupManager?.AddLeaderAlaram();
        return true;
    }

    public void ClickMinimapObjectByrOrder(int gimmickIdx, int gimmickZParamID)
    {
        // Clears the mark of the previous order first, so that only the newest one is shown.
        Minimap?.HideLeaderEffectAll();
        Minimap?.ClickMinimapObjectByrOrder(gimmickIdx, gimmickZParamID);
        ResetLeaderOrderTime();
    }

    public void ResetLeaderOrderTime() => _leaderOrderTimer = Config.LeaderOrder_CoolTime;

    /// <summary>
    /// 1 right after an order and 0 when the next one is allowed. The check avoids a division by
    /// zero when no cooldown is configured.
    /// </summary>
    public override float GetLeaderCooltimeByRatio() =>
        Config.LeaderOrder_CoolTime > 0 ? _leaderOrderTimer / Config.LeaderOrder_CoolTime : 0;

    public void DragonPointUpdate(FactionGroupType faction, int point)
    {
        // The next mark to sound. At PER_90 it equals the current state, which silences all later
        // updates.
        var next = _currentPER_STATE == PER_STATE.NONE ? PER_STATE.PER_80 : PER_STATE.PER_90;
        // From NONE, 82 percent sounds PER_80, and a later 91 sounds PER_90. The other realm's
        // points never sound, but are still stored and shown below.
        if (faction == Me.CurrentFactionType && next != _currentPER_STATE && GetPointToPercent(point) >= (int)next)
        {
            _currentPER_STATE = next;
            SoundHelper.startSound(Constants.TEAMBATTLE_GAUGE_SATISFY_SOUND_NAME);
        }
        ResultOf(faction)?.TotalDragonBloodPoint = point;
        Frame?.SetScore(faction, point, VictoryPoints);
        WorldScreen.Widget<WigRVROccupyCatapultSelect>()?.SetScore(faction, point, VictoryPoints);
    }

    public void SetFinalResult(string guid_matchid, List<OccupyResult> results, int playTimeSec, bool isGuildWar)
    {
        // Set before the windows open, so that late updates cannot alter the points that the
        // result is shown with.
        _stopUiRefresh = true;
        Logic.RVROccupy.CloseCatapultMode();
        Logic.RVROccupy.CloseRVRWindow();
        Logic.RVROccupy.OpenRVRFinalResultWindow(guid_matchid, results, playTimeSec, isGuildWar);
        WorldScreen.Window<WinRVROccupy>()?.Refresh(results, true, playTimeSec, isGuildWar);
        _isGameEnd = true;
    }

    private static OccupyResult _CreateResult(FactionGroupType faction) =>
        new()
        {
            AllianceType = (byte)faction,
            OccupyHeroList =
            [
                .. UnitManager
                    .Instance.Heroes.Where(hero => IsEnemy(hero) == (faction != Me.CurrentFactionType))
                    .Select(_CreateHeroResult),
            ],
        };

    /// <summary>
    /// Points, kills and role stay at their defaults until a board or an update fills them in.
    /// </summary>
    private static OccupyHeroResult _CreateHeroResult(Hero hero) =>
        new()
        {
            HIDX = hero.HeroIdx,
            HeroZParamID = hero.ZParamID,
            HeroName = hero.Name,
            UnitIdx = hero.UnitIdx,
        };

    /// <summary>
    /// b stands before a, so the order is descending, with assists deciding equal kills: 5 and 2
    /// comes before 5 and 1, which comes before 4 and 9.
    /// </summary>
    private static void _SortByKillAndAssist(OccupyResult realm) =>
        realm.OccupyHeroList.Sort((a, b) => (b.KillCount, b.AssistCount).CompareTo((a.KillCount, a.AssistCount)));

    /// <summary>A hero who is already listed keeps the points that the board does not carry.</summary>
    private static OccupyHeroResult UpdatedLine(OccupyResult realm, Occupy_Board_Member member)
    {
        var who = (member.HIDX, member.UnitIDX, member.HeroName);
        // All three values must match. A hero who returns under another unit index therefore gets
        // a new line without the former points.
        var line = realm.OccupyHeroList.Find(held => (held.HIDX, held.UnitIdx, held.HeroName) == who) ?? new();
        (line.HIDX, line.UnitIdx, line.HeroName) = who;
        line.HeroZParamID = member.HeroZParamID;
        line.KillCount = member.KillCount;
        line.AssistCount = member.AssistCount;
        (line.bLeader, line.nRole) = (member.IsLeader, (byte)member.Role);
        return line;
    }

    private static void Crown(OccupyHeroResult line, bool leads)
    {
        // Set before the early return, so the flag is right even if the hero has no unit or label
        // at the moment.
        line.bLeader = leads;
        if (UnitWith(line.UnitIdx) is not { } unit || Ui?.UnitLabelManager is not { } labels)
            return;

        labels.UpdateIcon(unit.UnitTagIdx, IconType.RVRLeader, leads ? LeaderIcon : "");
        // A member of the player's guild gets the guild's index passed on, anyone else 0.
        labels.UpdateLabelColor(
            unit.UnitTagIdx,
            Me.GuildContainer.IsGuildMember(line.HIDX) ? MyHero?.GuildIDX ?? 0 : 0
        );
    }

    private OccupyResult? ResultOf(FactionGroupType faction) =>
        _resultDataList.Find(realm => realm.AllianceType == (byte)faction);

    private void _JoinHero(Hero hero)
    {
        var icons = Ui?.UnitNameTagIconManager;
        icons?.Add(new UnitRef(hero));
        if (icons?.GetNameTagIcon(hero.UnitTagIdx) is { } loading)
        {
            loading.SetIcon(
                "Occupy/ETC_Occupy_Loading",
                rotationAni: false,
                "Occupy/ETC_Occupy_Loading_s",
                rotationAni2: true
            );
            // A model that was at hand has reported its load already, and nothing would hide the mark.
            if (hero.Model == null)
                loading.Show();
            else
                loading.Hide();
        }
        // The player's own hero only gets the loading mark; their line is not added here. Without
        // a result for the hero's realm there is nothing to add to.
        if (IsMyHero(hero) || ResultOf(hero.getFaction()) is not { } realm)
            return;

        // A board may have listed the hero before the unit appeared, and a second line would be
        // counted twice.
        if (realm.OccupyHeroList.Exists(line => line.UnitIdx == hero.UnitIdx))
        {
            Logger.error("이미 존재하는 유닛인데, UnitIdx:{0}", hero.UnitIdx);
            return;
        }

        realm.OccupyHeroList.Add(_CreateHeroResult(hero));
        if (realm == OurResult)
            Prompts.Tell(T_SYSTEM_MESSAGE_JOIN_BATTLEFIELD, hero.Name);
    }

    private void _LeaveHero(Hero hero)
    {
        Ui?.UnitNameTagIconManager?.RemoveNameTagIcon(hero.UnitTagIdx);
        // The player's own line stays, so that their points survive the unit's removal.
        if (IsMyHero(hero))
            return;

        foreach (var realm in _resultDataList)
        {
            // RemoveAll tells whether a line was there, so the message appears only for a listed
            // hero of the player's own realm.
            if (realm.OccupyHeroList.RemoveAll(line => line.UnitIdx == hero.UnitIdx) > 0 && realm == OurResult)
                Prompts.Tell(T_SYSTEM_MESSAGE_LEAVE_BATTLEFIELD, hero.Name);
        }
    }

    /// <summary>
    /// Shared by kills and assists. A unit without a line is ignored.
    /// </summary>
    private void Credit(int unitIdx, Action<OccupyHeroResult> count)
    {
        if (GetRVRHeroInfo(unitIdx) is not { } line)
            return;

        count(line);
        // Only the realm that holds the line is sorted again. First cannot fail, because the line
        // was just found in one of these lists.
        _SortByKillAndAssist(_resultDataList.First(realm => realm.OccupyHeroList.Contains(line)));
    }
}
