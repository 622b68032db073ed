using ZV.GameMode;
using ZV.UI;
using static ZV.Scenarios.FightSteps;

namespace ZV.Scenarios;

/// <summary>
/// From the village through the warp, into the story dungeon, through its rooms to the boss, and home again.
/// </summary>
public sealed class DungeonRun : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        player.WaitUntil(() => NowPlaying && World.Instance.IsInTown);
        Assert.Equal(7, NpcManager.Instance.GetNpcList().Count);
        player.Shot("village");

        Player.StandAt("Warp_Town");
        player.WaitUntil(() => Vector3.Distance(MyHero!.getPosition(), Player.PlaceOf("Arrive_Outpost")) < 1);
        player.WaitUntil(() => !World.Instance.IsInTown && Player.HasControl);

        var (entrance, gold) = (MyHero!.getPosition(), Holdings.Gold);
        Assert.True(Logic.Map.checkEnterDungeon(_ID_DungeonInfo.Grass_0101_Normal));
        Dungeon_Single.Request_SingleGame((int)_ID_DungeonInfo.Grass_0101_Normal);
        player.WaitForRun();

        foreach (var (room, door) in new[] { ("Room1", "Door1"), ("Room2", "Door2") })
        {
            Assert.False(DoorManager.Instance.GetDoor(door)!.IsOpenDoor());
            Clear(player, room);
            player.WaitUntil(() => DoorManager.Instance.GetDoor(door)!.IsOpenDoor());
        }

        player.Receiver.Send_State_DoorList([new() { sDoorName = "Door1", bOnOff = false }]);
        Assert.False(DoorManager.Instance.GetDoor("Door1")!.IsOpenDoor());

        player.Click("autoBattleButton");
        Clear(player, "Room3");
        var run = Mode<Dungeon_Single>()!;
        player.WaitUntil(run.IsFinishState);
        var result = Me.DungeonManager.ResultData!;
        Assert.Equal((DungeonResult.DisplayType.Clear, Holdings.Gold - gold), (result.DisplayType, result.GainGold));
        player.Wait(2);
        Assert.False(player.Sees(T_AUTOPLAY_RESUMED.Text()));
        player.Wait(2);
        player.Shot("cleared");

        Logic.Map.exitSingleDungeon(Dungeon_Single.OverReason.MonsterKill);
        player.WaitForMode<Field>();
        Assert.True(Player.IsOn(_ID_Map.WM_Grass_01));
        Assert.True(Vector3.Distance(entrance, MyHero!.getPosition()) < 1);
    }

    private static void Clear(Player player, string room)
    {
        Player.StandAt(room);
        player.WaitUntil(() => Foes.Any() && Foes.All(foe => !foe.isExcludedSearching()));
        player.Wait(2);
        player.Shot(room);
        Slay(Foes);
    }
}
