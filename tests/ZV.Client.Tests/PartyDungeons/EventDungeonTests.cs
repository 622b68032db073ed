using ZV.Logic;

namespace ZV.Tests;

public sealed class EventDungeonTests() : SocialTest(Rows)
{
    private const string Rows = """
        EventCollabo: [{ Index: 1, EventDungeonIndex: 7 }, { Index: 2 }]
        DungeonInfo: [{ ID: First 11, Type: Elite }, { ID: Second 12, Type: Elite }]
        EventDungeonGroupInfo:
          - { Index: 1, EventDungeonIndex: 7, Order: 2, DungeonInfoID: 12 }
          - { Index: 2, EventDungeonIndex: 7, Order: 1, DungeonInfoID: 11 }
        """;

    [Fact]
    public void AnEventSaysOnceThatItsNextStageIsOpen()
    {
        Me.CollaboEventContainer.SetCollaboEventList([1]);

        Assert.Equal([true, false], Enumerable.Range(0, 2).Select(_ => Notice()));

        static bool Notice() => Assert.Single(EventDungeon.GetEventDungeonData()).IsShowNewOpenStage;
    }

    [Fact]
    public void AnEventListsItsStagesInOrderAndSaysOnceThatAllAreCleared()
    {
        Me.CollaboEventContainer.SetCollaboEventList([1, 2]);
        EventDungeon.SetAllClearDungeon((_ID_DungeonInfo)11);
        Assert.False(EventDungeon.GetEventDungeonData()[0].IsShowAllClearStage);
        EventDungeon.SetAllClearDungeon((_ID_DungeonInfo)12);

        var dungeon = Assert.Single(EventDungeon.GetEventDungeonData());
        Assert.Equal([11, 12], dungeon.StageDungeonIDList);
        Assert.True(dungeon.IsShowAllClearStage);
        EventDungeon.SetAllClearDungeon((_ID_DungeonInfo)12);
        Assert.False(EventDungeon.GetEventDungeonData()[0].IsShowAllClearStage);
    }
}
