using Shared;
using static ZV.Scenarios.RaidSteps;
using MapKind = ZParam3.ZParamData_Ziv.MapType;

namespace ZV.Scenarios;

/// <summary>An elite dungeon is entered from its window and won; an event dungeon is lost on time.</summary>
public sealed class EliteRun : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        MyHeroData.Level = 44;
        var server = player.Receiver;
        player.OpenHub();
        player.Click("Elite_Dungeon");
        player.Click("dungeonDifficultList3");
        Assert.False(player.CanClick("EnterButton_1") || player.CanClick("EnterButton_2"));
        player.Click("dungeonDifficultList1");
        player.Wait(1);
        player.Shot("window");
        player.Click("EnterButton_1");
        player.Wait(1);
        if (player.Sees("Proceed"))
            player.ClickText("Proceed");

        player.AdmitToElite(MapKind.MT_EliteDungeon, _ID_DungeonInfo.Elite_02);
        server.Send_EliteDungeon_Progress_State(EliteDungeon_ModeState.Readying, 1);
        server.Send_EliteDungeon_Progress_State(EliteDungeon_ModeState.StartGameing, 600);
        player.Challenge("Furnace Hound");
        player.Shot("fight");

        // Low enough for the result to bring several levels.
        MyHeroData.Level = 30;
        var hero = MyHero!;
        hero.setLevel(30, calc: true);
        hero.setExp(hero.getStartExp());
        server.Send_EliteDungeon_Progress_State(EliteDungeon_ModeState.GameEnding, 3);
        server.SendEliteDungeonResult(
            "",
            BestRank,
            95_000,
            [
                new()
                {
                    HIDX = Me.ConnectedHeroIdx,
                    Ranking = 1,
                    AddExp = 70_000,
                    AddEther = 12,
                    ExpLevelData = new(),
                },
            ]
        );
        player.Wait(1);
        player.Shot("victory");
        player.WaitUntil(() => player.Find("levelUpContainer") is not null);
        player.Wait(0.6f);
        player.Shot("level-up");
        player.Wait(5);
        player.Shot("result");
        Assert.True(player.Sees("70,000"));
        player.ClickText("Dungeon list");
        player.WaitForMap(_ID_Map.WM_Grass_01);
        player.WaitUntil(() => player.CanClick("EnterButton_2"));
        Assert.True(player.Sees("Ashen Kennels"));
        player.Click("objBackButton");
        player.Wait(1);
        player.Press(Key.Escape);
        player.Wait(1);

        var stage = (_ID_DungeonInfo)Design.GetAllData_EventDungeonGroupInfo().Values.First().DungeonInfoID;
        player.OpenFromMenu("buttonEventDungeon");
        player.ClickText("Confirm");
        player.Wait(2);
        player.Shot("event");
        if (player.CanClick("btnPrev"))
            player.Click("btnPrev");

        player.Wait(1);
        player.Click("btnEnter");
        player.AdmitToElite(MapKind.MT_EventEliteDungeon, stage);
        server.Send_EventDungeon_Progress_State(EventDungeon_ModeState.StartGameing, 5);
        player.Wait(1);
        server.SendEventDungeonResult(
            "",
            0,
            0,
            [
                new()
                {
                    HIDX = Me.ConnectedHeroIdx,
                    ClearType = GameMode.RunReport.TimeOver,
                    ExpLevelData = new(),
                },
            ]
        );
        player.Wait(8);
        player.Shot("event-lost");
        Assert.False(player.Sees("Dungeon list"));
        player.LeaveResult();
    }
}
