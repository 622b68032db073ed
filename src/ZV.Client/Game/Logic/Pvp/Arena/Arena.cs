using Shared;
using ZV.Network;
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.Logic;

/// <summary>Turns the server's word on an arena match into changes of its mode, players and score board.</summary>
public static class Arena
{
    private const int CrownOnItsStand = 100;

    private static GameMode.Arena? Battle => Mode<GameMode.Arena>();
    private static WigArenaPlayInfo? Board => WorldScreen.Widget<WigArenaPlayInfo>();

    public static void Req_MatchingArena(_ID_Map mapId, Action? sucessCallback) =>
        PvpMatch.Search(DesignMapType.MT_Arena, mapId, sucessCallback);

    public static void RefreshArenaUI() => WorldScreen.IfOpen<WinArena>()?.RefreshUI();

    public static bool Check_MatchingGroupCreate() =>
        PvpMatch.CheckOpen(ContentsType.TeamBattle, DesignMapType.MT_Arena);

    public static void Req_Obj_Handling_Action(
        int gimmickIdx,
        int gimmickZParamId,
        Obj_Handing_Action actionType,
        Action<ErrorResult>? callback
    ) => GameMode.GimmickWork.Request(gimmickIdx, gimmickZParamId, actionType, callback);

    public static void Received_EnterArena(
        string ip,
        int port,
        int zone_idx,
        byte mapType,
        long hero_idx,
        int unit_idx,
        List<HeroSimpleData2> arkHero,
        List<HeroSimpleData2> belHero
    )
    {
        MessageBoxManager.Instance?.Clear();
        GameReceiver.Send_ServerLoadCompleteCallback = hero =>
        {
            Me.ArenaContainer.InitPlayerInfo(arkHero, belHero);
            Map.ShowLoadingScreen(
                Loading.Type.Arena,
                true,
                new ArenaLoadingData { TeamData_Verere = arkHero, TeamData_Zivaradi = belHero }
            );
            Map.prepareEnterMultiMapWithoutRequest(
                _ID_Map.WM_Arena,
                GameMode.Type.Arena,
                hero_idx,
                unit_idx,
                hero,
                null
            );
        };
    }

    public static void Received_Arena_Progress_State(Arena_ModeState nState, int nRemainSec)
    {
        if (Battle is not { } mode || nState == Arena_ModeState.None)
            return;

        Action<int> phase = nState switch
        {
            Arena_ModeState.EnterWaiting => mode.enterWaiting,
            Arena_ModeState.PlanReadying => mode.readyGame,
            Arena_ModeState.StartGameing => mode.startGame,
            Arena_ModeState.GameEnding => mode.ending,
            Arena_ModeState.GameEnd => mode.endGame,
            _ => _ => Logger.error("The arena has no phase {0}.", nState),
        };
        phase(nRemainSec);
    }

    public static void Received_ArenaScore(byte alliance_type, int Score) =>
        Board?.SetScore((AllianceType)alliance_type, Score);

    public static void Received_Arena_Result(string guid_matchid, List<ArenaResult> result_datas, int playTimeSec)
    {
        Ui?.CloseViewMode();
        if (Battle is not { } mode)
        {
            Logger.error("An arena result came in the mode {0}.", ModeType);
        }
        else if (result_datas.Exists(team => team.ClearType == (byte)GameClearType.GCT_NoGame))
        {
            PvpMatch.LeaveCanceledMatch(mode.IsReadyGame);
        }
        else
        {
            WorldScreen.Main?.HideUIWhenDungeonEnd();
            var window = WorldScreen.Open<WinArenaResult>();
            window?.SetResult(guid_matchid, result_datas, playTimeSec);
        }
    }

    public static void Received_Arena_PlayingInfo(List<ArenaResult> result_datas)
    {
        if (Battle is not { } mode)
            return;

        foreach (var team in result_datas)
        {
            Received_ArenaScore(team.AllianceType, team.Score);
            team.ArenaHeroList.ForEach(Me.ArenaContainer.UpdatePlayerInfo);
        }
        if (MyHero is not { } hero)
            return;

        mode.NoteEntryLevel(hero);
        hero.setLevel(SharedConstants.RVR_ARENA_CALIBRATE_LEVEL, true);
        // Who returns after a lost connection, with the fight on, may be hurt.
        if (mode.IsGameEnd)
            hero.resetHP();
        Heroes.refreshMainHeroLevelAndExp(true);
    }

    public static void Receive_Arena_PlayerConnectState(long heroIdx, ConnectState state)
    {
        if (state == ConnectState.DisConnect)
            WorldScreen.MemberList?.Logout(heroIdx);
    }

    /// <summary>The crown's stand has hit points while the crown lies on it.</summary>
    public static void Received_Gimmick_HitUpdate(
        int gimmickIdx,
        int gimmickZparamId,
        int unitIdx,
        int addHitPoint,
        int currHitPoint
    )
    {
        PvpMatch.StrategyObject(gimmickIdx, gimmickZparamId)?.HitPointUpdate(unitIdx, addHitPoint, currHitPoint);
        if (currHitPoint != 0)
            Battle?.ResetCrownHero();
        else if (UnitWith(unitIdx) is Hero taker)
            Battle?.SetCrownHero(taker.HeroIdx);
    }

    public static void Received_Obj_Handling_Action(
        int unitIdx,
        int gimmickIdx,
        int gimmickZParamId,
        Obj_Handing_Action actionType
    )
    {
        PvpMatch.StrategyObject(gimmickIdx, gimmickZParamId)?.HandleEvent(unitIdx, actionType);
        GameMode.GimmickWork.EndOwnWork(unitIdx, actionType);
    }

    public static void Received_Obj_StateUpdate(
        int gimmickIdx,
        int gimmickZParamId,
        int unitIdx,
        byte factionType,
        Obj_Handing_State handingState,
        int remainSec
    ) =>
        PvpMatch
            .StrategyObject(gimmickIdx, gimmickZParamId)
            ?.StateUpdate(unitIdx, (FactionGroupType)factionType, handingState, remainSec);

    /// <summary>Puts units where the server says, in any mode.</summary>
    public static void Sync_ObjectPosData(List<PosSyncData> syncDatas)
    {
        foreach (var place in syncDatas)
        {
            if (UnitWith(place.ObjectIDX) is not { } unit)
                continue;

            unit.setPosition(Utility.ConvertPos_XZToVector(place.PosX, place.PosZ), immediatlyUpdate: true);
            unit.setDirection(Utility.ConvertDir_ByteToVector(place.DirAngle), immediate: true);
            if (!IsMyHero(unit))
                continue;

            WorldSync.sendMoveStop();
            Rig?.setFollowTarget(MyHeroRef, true);
            Rig?.setDofHeroFocus(MyHero);
            Rig?.enableUpdate();
        }
    }

    /// <summary>Catches up with the crown, the scores and the clock after a reconnection.</summary>
    public static void Req_SyncArena()
    {
        if (
            Here is not { LoadCompleted: true }
            || Battle is null
            || PacketChecker.Instance.IsLock(PacketCheckType.SyncArena)
        )
            return;

        PacketChecker.Instance.ForceLock(PacketCheckType.SyncArena);
        Server.Req_SyncArena(
            Prompts.Awaiting<Arena_ModeState, int, int, int, int>(
                (_, remainSec, crownOwner, verere, zivaradi) =>
                {
                    PacketChecker.Instance.UnLock(PacketCheckType.SyncArena);
                    if (Here is not { LoadCompleted: true })
                        return;

                    RestoreCrown(crownOwner);
                    Board?.StartTimer(remainSec);
                    Board?.SetScore(AllianceType.Verere, verere);
                    Board?.SetScore(AllianceType.Zivaradi, zivaradi);
                }
            )
        );
    }

    private static void RestoreCrown(int ownerUnitIdx)
    {
        var owner = UnitWith(ownerUnitIdx) as Hero;
        Board?.SetCrown(owner?.GetAllianceType() ?? AllianceType.None);
        foreach (var hero in UnitManager.Instance.Heroes.Where(hero => hero != owner))
            hero.getBuffManager().deactivate(_ID_Buff.BUFF_Arena_Crown);
        if (Battle is null)
            return;

        Received_Gimmick_HitUpdate(
            GameMode.Arena.CrownGimmickIdx,
            (int)_ID_Gimmick.GM_Arena_Crown,
            owner?.UnitIdx ?? 0,
            0,
            owner is null ? CrownOnItsStand : 0
        );
        if (owner is null)
            return;

        Buff.Manager.AddBuff(
            new UnitRef(owner),
            new()
            {
                BuffZParamID = (int)_ID_Buff.BUFF_Arena_Crown,
                SkillZParamID = (int)_ID_Skill.SKILL_Arena_Crown,
                SkillEffectZParamID = (int)_ID_SkillEffect.SE_Arena_Crown,
                CasterObjIdx = ownerUnitIdx,
                Level = 1,
                StackCount = 1,
            }
        );
    }
}
