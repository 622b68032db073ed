using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// What the game modes share: the way back to the field, raid doors, gimmick notices and open events.
/// </summary>
public static partial class GameModeCommon
{
    public static void prepare() => WigModeIcon.IconButtonCallback = _ModeIconButtonCallback;

    public static void resetSkillChargeCount() => MySkills?.ResetAllCharge();

    public static GameMode.Type GetGameModeType(DesignMapType mapType)
    {
        var mode = mapType switch
        {
            DesignMapType.MT_DeathMatch => GameMode.Type.PVP_Multi,
            DesignMapType.MT_Occupy => GameMode.Type.RVROccupy,
            DesignMapType.MT_DeathMatchAI => GameMode.Type.PVP_Single,
            DesignMapType.MT_Arena => GameMode.Type.Arena,
            DesignMapType.MT_GreatBattle => GameMode.Type.HeadBattle,
            DesignMapType.MT_PartyRaid => GameMode.Type.MultiRaid,
            DesignMapType.MT_GuildDungeon => GameMode.Type.Dungeon_Guild,
            _ => GameMode.Type.None,
        };
        if (mode == GameMode.Type.None)
            Logger.error("정의되지 않은 RVR 존타입, {0}", mapType);
        return mode;
    }

    public static void Received_ModeReturnToZone()
    {
        // Without the load that ends it, a reconnection would hold on to the mode for good.
        var isReconnecting = Here is { AutoReconnEnterZone: true };
        if (!isReconnecting && Loading.Instance?.IsShow() == true)
            Loading.Instance.LoadCancel();

        var mode = ModeType;
        // A lost connection takes the countdown away, and some modes have no other way out.
        if (!isReconnecting)
            Mode<GameMode.PVP>()?.IsLeaving = true;
        if (Mode<GameMode.Dungeon_Elite>() is { } elite)
        {
            elite.ReserveExit = true;
            if (isReconnecting)
                return;
        }

        var text = Mode<GameMode.MultiRaid>() is { IsReceiveResult: false }
            ? T_MB_MESSAGE_RAIDDUNGEON_PARTY_BREAKUP
            : T_WINDOW_MESSAGE_OVERTIME_TOWORLD;
        var box = Prompts.CountDown(
            T_COMMON_NOTICE.Text(),
            text.Text(),
            Config.ModeReturnToZonePopupTime,
            buttonCount: 2,
            () => _returnToZoneProc(mode),
            showButtons: false
        );
        if (box is null)
            _returnToZoneProc(mode);
    }

    public static void Received_MultiDoorList(List<DoorState> doorList)
    {
        doorList.ForEach(door => Received_MultiDoorSet(door.sDoorName, door.bOnOff, formField: true));
        var isRaiding = Here?.getGameMode() switch
        {
            GameMode.MultiRaid raid => !raid.IsGameEnd(),
            GameMode.Dungeon_Guild dungeon => !dungeon.IsGameEnd(),
            _ => false,
        };
        if (isRaiding && doorList.Exists(door => door.bOnOff))
            Prompts.Tell(T_SYSTEM_MESSAGE_RAIDDUNGEON_OPEN_DOOR);
    }

    public static void Received_MultiDoorSet(string doorName, bool OnOff, bool formField)
    {
        if (!DoorManager.Exists)
        {
            Logger.error("멀티문 조작 명령 받았는데 DoorManager가 null이다 ");
        }
        else if (DoorManager.Instance.GetDoor(doorName) is not { } door)
        {
            Logger.error("멀티문 조작 명령 받았는데 {0} 으로 된 문을 못찾았다. ", doorName);
        }
        else if (!OnOff)
        {
            door.Close();
        }
        else
        {
            door.Open();
            if (!formField)
                Prompts.Tell(T_SYSTEM_MESSAGE_RAIDDUNGEON_OPEN_DOOR);
        }
    }

    public static void Received_Gimmick_HitUpdate(
        int nGimmickIdx,
        int nTargetZParamID,
        int nActorObj,
        int nAddHit,
        int nCurHit
    )
    {
        if (ModeType == GameMode.Type.RVROccupy)
            RVROccupy.Received_Gimmick_HitUpdate(nGimmickIdx, nTargetZParamID, nActorObj, nAddHit, nCurHit);
        else if (ModeType == GameMode.Type.Arena)
            Arena.Received_Gimmick_HitUpdate(nGimmickIdx, nTargetZParamID, nActorObj, nAddHit, nCurHit);
    }

    public static void Received_Obj_StateUpdate(
        int nGimmickIdx,
        int nTargetObj,
        int nActorObj,
        byte factionType,
        Obj_Handing_State handingState,
        int nValue
    )
    {
        if (ModeType == GameMode.Type.RVROccupy)
            RVROccupy.Received_Obj_StateUpdate(nGimmickIdx, nTargetObj, nActorObj, factionType, handingState, nValue);
        else if (ModeType == GameMode.Type.Arena)
            Arena.Received_Obj_StateUpdate(nGimmickIdx, nTargetObj, nActorObj, factionType, handingState, nValue);
    }

    public static void Received_Obj_Handling_Action(
        int nActorObj,
        int nGimmickIdx,
        int nTargetZParamID,
        Obj_Handing_Action eAction
    )
    {
        Action<int, int, int, Obj_Handing_Action>? receiver = ModeType switch
        {
            GameMode.Type.Dungeon_Guild => GuildDungeon.Received_Obj_Handling_Action,
            GameMode.Type.RVROccupy => RVROccupy.Received_Obj_Handling_Action,
            GameMode.Type.Arena => Arena.Received_Obj_Handling_Action,
            GameMode.Type.MultiRaid => MultiRaid.Received_Obj_Handling_Action,
            _ => null,
        };
        receiver?.Invoke(nActorObj, nGimmickIdx, nTargetZParamID, eAction);
    }

    public static void Receive_ModePauseState(
        DesignMapType mapType,
        bool bPause,
        int nLeftTimeMS,
        int nConnectWaitTimeMS
    )
    {
        if (mapType == DesignMapType.MT_DeathMatch)
            Deathmatch.Receive_ModePauseState(
                bPause,
                Utility.FullSeconds(nLeftTimeMS),
                Utility.FullSeconds(nConnectWaitTimeMS)
            );
    }

    public static void Req_ClosiongContentsData(ClosingContentsType type, Action<RankContainer.ResetData>? callback) =>
        Server.Req_ClosiongContentsDatas(
            type,
            Prompts.Awaiting<ClosingContentsData>(answer =>
            {
                var reset = Me.RankContainer.AddOrUpdateResetData(type, answer.NextClosingRemainTime);
                callback?.Invoke(reset);
            })
        );

    private static void _returnToZoneProc(GameMode.Type gameModeType)
    {
        if (gameModeType == GameMode.Type.MultiRaid)
            Map.prepareChangeField(MultiRaid.WayOut, "");
        else if (gameModeType == GameMode.Type.RVROccupy)
            RVROccupy.LeaveOccupy();
        else
            Map.ReturnToLastField();
    }
}
