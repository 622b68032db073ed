using Shared;
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.Logic;

/// <summary>Carries a great battle from its matching to its result. The mode holds the state.</summary>
public static partial class HeadBattle
{
    private const int Heads = 2;

    private static GameMode.HeadBattle? Battle => Mode<GameMode.HeadBattle>();

    public static void Req_MatchingGroup_Create(Action? sucessCallback) =>
        PvpMatch.Search(DesignMapType.MT_GreatBattle, _ID_Map.WM_GreatBattle, sucessCallback);

    public static bool Check_MatchingGroupCreate() =>
        PvpMatch.CheckOpen(ContentsType.HeadBattle, DesignMapType.MT_GreatBattle);

    public static void Received_EnterHeadBattle(byte mapType, long hero_idx, int unit_idx) =>
        PvpMatch.EnterRealmBattle(_ID_Map.WM_GreatBattle, mapType, hero_idx, unit_idx);

    public static void Request_GreatBattle_Board() => Server.Req_GreatBattle_Board();

    public static void Received_GreatBattle_Board(
        GreatBattle_ModeState state,
        int remainTime,
        List<IntLongPair> bossHPs,
        List<long> bossMaxHPs,
        List<GreatBattle_Board_Rank> ranks
    )
    {
        if (ModeFor("board") is not { } mode)
            return;

        foreach (var (health, full) in bossHPs.Zip(bossMaxHPs).Take(Heads))
        {
            if (UnitWith(health.First) is { } head)
                _SetHeadHPInfo(mode, head, health.Second, full);
        }
        UpdateScores(ranks.Select(rank => rank.Point));
        Received_Sync_ModeState((byte)state, remainTime);
    }

    public static void Received_Sync_ModeState(byte nState, int nRemainSec)
    {
        if (Battle is not { } mode)
            return;

        Action<int> phase = (GreatBattle_ModeState)nState switch
        {
            GreatBattle_ModeState.None => mode.enterWaiting,
            GreatBattle_ModeState.Ready => mode.readyGame,
            GreatBattle_ModeState.Start => mode.startGame,
            GreatBattle_ModeState.Stop => mode.stopGame,
            GreatBattle_ModeState.End => mode.endGame,
            _ => _ => Logger.error("The great battle has no phase {0}.", nState),
        };
        phase(nRemainSec);
        if (nState == (byte)GreatBattle_ModeState.End)
            Request_GreatBattle_Result();
    }

    public static void Received_Sync_GreatBattle_TargetKill(
        int deathUnitIDX,
        int killUnitIDX,
        List<GreatBattle_Board_Point> updatePointList
    )
    {
        UpdateScores(updatePointList);
        var (killer, victim) = (UnitWith(killUnitIDX), UnitWith(deathUnitIDX));
        if (victim is not Monster monster || (killer is not Monster && monster.Kind != MonsterType.MONSTER_BOSS))
            PvpMatch.LogKill(killer, victim);
    }

    /// <summary>False for a unit that the kill log does not mention.</summary>
    public static bool GetUnitPortraitIconAndName(UnitRef unit, out string iconName, out string unitName)
    {
        (iconName, unitName) = ("", "");
        switch (unit.get())
        {
            case Hero hero:
                iconName = Heroes.GetHeroPortraitIconName(hero.HeroID, hero.SecondClassID);
                break;
            case Monster monster when monster.Kind is MonsterType.MONSTER_ELITE or MonsterType.MONSTER_BOSS:
                iconName = Utility.GetPortraitIcoNameByMonsterID((_ID_Monster)monster.ZParamID);
                break;
            case Monster:
                return false;
            case var other:
                Logger.error("The kill log has no portrait for the {0} {1}.", other?.getType(), other?.Name);
                return false;
        }
        unitName = Utility.GetUnitNameWithColor_ForKillLog(unit);
        return true;
    }

    public static void Sync_GreateBattle_BossDamage(int AttackUnitIDX, long TotalDamage)
    {
        Battle?.BossDamageUpdate(AttackUnitIDX, TotalDamage);
        _Refresh_StateUI();
    }

    public static void Received_Sync_ObjectHP(int objectIDX, long hp, long maxHp)
    {
        if (UnitWith(objectIDX) is not { } head)
            Logger.error("Health was reported for the absent unit {0}.", objectIDX);
        else if (ModeFor("head") is { } mode)
            _SetHeadHPInfo(mode, head, hp, maxHp);
    }

    public static void Open_Battle_State_Window()
    {
        if (WorldScreen.Window<WinHeadBattleState>() is { } window && !window.IsActive())
            window.Open();
        ModeFor("state window")?.ChangeMovingUIRoot_WinState();
        _Refresh_StateUI();
    }

    public static void CloseStateWindow()
    {
        WorldScreen.CloseWindow(WinID.HeadBattleState);
        ModeFor("state window")?.ChangeMinimapRoot_HUD();
    }

    private static GameMode.HeadBattle? ModeFor(string subject)
    {
        if (Battle is null)
            Logger.error("The mode {0} has no great battle {1}.", ModeType, subject);
        return Battle;
    }

    private static void _SetHeadHPInfo(GameMode.HeadBattle mode, Unit head, long hp, long maxHp) =>
        mode.Set_HeadHP_Info(IsOnOurSide(head) == Me.IsTeamA, hp, maxHp, head.Name, RelationTo(head));

    private static void UpdateScores(IEnumerable<GreatBattle_Board_Point> counts)
    {
        foreach (var count in counts)
            Battle?.PlayPointDataUpdate(new(count));
        Battle?.PlayPointDataSortByTotalPoint();
        _Refresh_StateUI();
    }

    private static void _Refresh_StateUI()
    {
        if (WorldScreen.TopWindow is not WinHeadBattleState || Battle is not { } mode)
            return;

        var isTeamA = Me.IsTeamA;
        WorldScreen
            .Widget<WigHeadBattle_State_RankInfo>()
            ?.BuildRankListInfo(mode.GetPointDataTeamList(isTeamA), mode.GetPointDataTeamList(!isTeamA));
        if (WorldScreen.Widget<WigHeadBattle_State_Info>() is not { } panel)
            return;

        if (mode.GetPointInfoData(Me.CurrentUnitIdx) is not { } own)
        {
            Logger.error("_Refresh_StateUI::내 포인트 정보를 얻지 못해서 0 세팅!!!");
            own = new(new());
        }
        panel.SetPointInfo(
            own.PointPlayerKill,
            own.PointPlayerAssist,
            own.PointGuardKill,
            own.PointGuardAssist,
            own.GetTotalPoint()
        );
        panel.SetBossDamagePoint(own.PointBossDamage);
    }
}
