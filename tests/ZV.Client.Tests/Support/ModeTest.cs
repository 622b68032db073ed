/*
 * Turns the skill fixture into a running game on a field map, with a recording server in the
 * sender's place. The constructor builds the interface and singletons first, then sets map, game
 * mode and the playing flag on the world. A test acts on the world and compares Sent, where NoteOf
 * has turned the recorded requests into short notes. EnterDungeon swaps map and mode for those of
 * a single-player dungeon.
 */
using ZV.Network;
using ZV.UI;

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
        Server = RecordingServer.Register<IGameSender>();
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

    protected static MessageBox? Box => MessageBoxManager.Instance.GetTop();

    protected RecordingServer Server { get; }

    /// <summary>What the server was asked for, without the hero's steps and the like.</summary>
    protected List<string> Sent => [.. Server.Requests.Select(NoteOf).OfType<string>()];

    /// <summary>
    /// Unlike the field mode set in the constructor, this one is updated every frame. The callback
    /// is never taken off, so a second call would leave both dungeon modes running.
    /// </summary>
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

    /// <summary>
    /// A null drops the request from Sent, so a test sees a new kind of request only after it gets
    /// a case here. A skill attack whose first list of integers has three entries becomes "hits 3".
    /// </summary>
    private static string? NoteOf(RecordingServer.Request request) =>
        request.Name switch
        {
            nameof(IGameSender.Req_MoveZone) => $"move {request.Arguments[1]}",
            nameof(IGameSender.ReqMoveHeroPortal) => "portal",
            nameof(IGameSender.ReqClearSingleGame) => "clear",
            nameof(IGameSender.ReqGiveUpSingleGame) => "give up",
            nameof(IGameSender.SendStartSingleGame) => "start",
            nameof(IGameSender.SendMonListSingleGame) => "spawn",
            nameof(IGameSender.Sync_HeroSkillAttackList) =>
                $"hits {request.Arguments.OfType<List<int>>().First().Count}",
            _ => null,
        };
}
