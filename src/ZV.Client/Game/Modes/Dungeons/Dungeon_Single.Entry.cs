using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.GameMode;

public sealed partial class Dungeon_Single
{
    /// <summary>Asks to enter; a hero in battle first casts a portal.</summary>
    public static void Request_SingleGame(int dungeonZParamID)
    {
        if (
            !World.Instance.StartSkillAction_PortalCasting(
                new() { Arguments = [dungeonZParamID], EndAction = _Action_PortalSkill_End }
            )
        )
            _Action_PortalSkill_End();
    }

    public static void _Action_PortalSkill_End()
    {
        var arguments = World.Instance.AfterAction_PortalCasting?.Arguments;
        Skill.SKILL_InvasionPortal.FinishedCallback = null;
        World.Instance.AfterAction_PortalCasting = null;
        if (arguments is not [int id] || Design.GetData_DungeonInfo(id) is not { } dungeon)
            return;

        if (dungeon.Type == (int)DungeonType.InfinityTower)
            Server.Req_EnterSingleGame_Infinity(
                Me.SelectInfinityTowerFloor,
                Prompts.Awaiting<ErrorResult, List<CostData>>((result, _) => OnEntryAnswer(result, clearCount: 1))
            );
        else
            Server.ReqEnterSingleGame(
                id,
                (byte)Me.DungeonManager.GetCurrentDungeonTicketClearCount(dungeon),
                Prompts.Awaiting<ErrorResult, List<CostData>, byte>(
                    (result, _, clearCount) => OnEntryAnswer(result, clearCount)
                )
            );
    }

    public static void Receive_SendEnterSingleGame(
        string ip,
        int port,
        int zoneZParamID,
        int zone_idx,
        long hero_idx,
        int unit_idx
    )
    {
        MessageBoxManager.Instance?.CloseAndNextBoxOpen();
        Logic.Party.AllCancelInviteRequest();
        Loading.Instance.Show(Loading.Type.Normal, true, Logic.Map.LoadingDataFor(zoneZParamID));
        GameReceiver.Send_ServerLoadCompleteCallback = hero =>
        {
            Logic.Map.AdoptHeroRecord(hero);
            Logic.Map.prepareEnterSingleDungeon(
                (_ID_DungeonInfo)zoneZParamID,
                () => Me.DungeonManager.SetCurrenctPlayDungeon(zoneZParamID)
            );
        };
    }

    public static void ReceiveStartSingleGame(int dungeonZParamID)
    {
        Logic.WorldSync.sendPrepare();
        MessageCenter.Instance.Post(Here, new Message_LoadCompleted());
        MessageCenter.Instance.Post(
            Here,
            new Message_HeroLevelUp { IsInit = true, HeroLevel = Me.CurrentHeroTotalLevel }
        );
        Mode<Dungeon_Single>()?.RecvServerStarted = true;
    }

    private static void OnEntryAnswer(ErrorResult result, int clearCount)
    {
        if (result == ErrorResult.SUCCESS)
        {
            CurrDungeon_ClearCount = clearCount;
            return;
        }

        var text =
            result == ErrorResult.FAILED_NOT_CONTENT_USAGE_CONDITIONS
                ? T_MB_MESSAGE_DUNGEON_ERROR_CONDITION.Text()
                : result.ToString();
        var box = Prompts.Notice(T_MB_MESSAGE_DUNGEON_ERROR_CONDITION_TITLE, text);
        if (ModeType == Type.Dungeon_Single)
            box?.OnDismissed(Logic.Map.ReturnToLastField);
    }
}
