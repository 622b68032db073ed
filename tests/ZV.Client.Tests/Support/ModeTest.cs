using System.Numerics;
using Shared;
using ZV.Network;

namespace ZV.Tests;

/// <summary>A world in play, with an interface, a map script register and a server that only takes notes.</summary>
public abstract class ModeTest : SkillTest
{
    protected ModeTest()
    {
        UITest.StartInterface();
        Event.Register._createSingleton();
        PacketChecker._createSingleton();
        Interface.register<IGame>(new Game_Internal());
        Interface.register<IGameSender>(Server);
        Me.AwakenData = new();
        Target.setupRelationData();
        TheWorld.ChangeMainSkillPropertyContainer(
            Skill.PropertyContainer.Create(Me.CurrentHeroID, [], [.. new int[8]])
        );
        TheWorld.CurrentMapInfo = ChangeMapInfo.ForField(Design.GetData_Map(_ID_Map.WM_Grass_01)!);
        TheWorld._gamemode = new GameMode.Field();
        TheWorld.NowPlaying = true;
        Me.CurrentAlliance = AllianceType.Verere;
        EachFrame(PacketChecker.Instance.update);
    }

    protected static UI.MessageBox? Box => UI.MessageBoxManager.Instance.GetTop();

    protected NotingServer Server { get; } = new();

    protected GameMode.Dungeon_Single EnterDungeon()
    {
        var mode = new GameMode.Dungeon_Single();
        TheWorld.CurrentMapInfo = ChangeMapInfo.ForSingleDungeon(
            Design.GetData_DungeonInfo(_ID_DungeonInfo.Grass_0101_Normal)!
        );
        TheWorld._gamemode = mode;
        EachFrame(mode.update);
        return mode;
    }

    protected sealed class NotingServer : SilentGameSender
    {
        public List<string> Sent { get; } = [];
        public Action<Error_MoveZone, SubError_MoveZone, int>? AnswerMove { get; private set; }
        public MoveHeroPortalCallback? AnswerPortal { get; private set; }
        public Action<ErrorResult, GameResult>? AnswerRun { get; private set; }

        public override void Req_MoveZone(
            int zoneZParamID,
            MoveZoneType move_type,
            Action<Error_MoveZone, SubError_MoveZone, int>? move_zone_callback,
            Action<HeroData>? ServerLoadCompleteCallback
        ) => AnswerMove = Note($"move {move_type}", move_zone_callback);

        public override void ReqMoveHeroPortal(
            int link_mapZParamID,
            int portal_id,
            MoveHeroPortalCallback? callback,
            string spawn_point_name
        ) => AnswerPortal = Note("portal", callback);

        public override void ReqClearSingleGame(
            int dungeon_zparam_id,
            int selectFloor,
            byte clearRank,
            Action<ErrorResult, GameResult>? callback
        ) => AnswerRun = Note("clear", callback);

        public override void ReqGiveUpSingleGame(int dungeon_zparam_id, Action<ErrorResult, GameResult>? callback) =>
            AnswerRun = Note("give up", callback);

        public override void SendStartSingleGame() => Sent.Add("start");

        public override void SendMonListSingleGame(cMonListSingleGame monsterList) => Sent.Add("spawn");

        public override void Sync_HeroSkillAttackList(
            long hero_idx,
            int attack_id,
            int skillZparamId,
            int skill_effect_zparam_id,
            int subSkillEffectZparamId,
            bool isFirstEffect,
            List<int> targetUnitIdxList,
            Vector3 target_pos
        ) => Sent.Add($"hits {targetUnitIdxList.Count}");

        private T Note<T>(string request, T callback)
        {
            Sent.Add(request);
            return callback;
        }
    }
}
