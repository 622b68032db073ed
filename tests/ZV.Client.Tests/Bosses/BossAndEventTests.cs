/*
 * Checks field raid requests and badges, and the one-time notices of event dungeons. The rows
 * given to the base class define four bosses and one event with two stages. Raid tests send a
 * request, answer it by name and then feed in state changes, while dungeon tests set the running
 * events and read the computed list repeatedly, since reading and clearing both affect what is
 * announced.
 */
using Shared;
using ZV.Logic;
using ZV.UI;

namespace ZV.Tests;

public sealed class BossAndEventTests() : SocialTest(Rows)
{
    private const string Rows = """
        BossEventInfo:
          - { ID: Union 1, Type: BET_FIELD_UNIONRAID, NotifyAlliance: 2 }
          - { ID: OurRaid 2, Type: BET_FIELD_RAID, NotifyAlliance: 1 }
          - { ID: TheirRaid 3, Type: BET_FIELD_RAID, NotifyAlliance: 2 }
          - { ID: Boss 4, Type: BET_FIELD_BOSS }
        EventCollabo: [{ Index: 1, EventDungeonIndex: 7 }, { Index: 2 }]
        DungeonInfo: [{ ID: First 11, Type: Elite }, { ID: Second 12, Type: Elite }]
        EventDungeonGroupInfo:
          - { Index: 1, EventDungeonIndex: 7, Order: 2, DungeonInfoID: 12 }
          - { Index: 2, EventDungeonIndex: 7, Order: 1, DungeonInfoID: 11 }
        """;

    [Fact]
    public void OurRaidsAndAllUnionRaidsAreAskedForAndABadgeOutlastsTheCloseNotice()
    {
        Me.CurrentAlliance = AllianceType.Verere;
        FieldRaid.Req_BossEvents(null);
        // Raid 2 matches our alliance and union raid 1 is asked for in spite of the other
        // alliance. Raid 3 and field boss 4 are left out.
        Assert.Equal([2, 1], ((List<int>)Sent[^1].Arguments[1]!).Where(id => id <= 4)); // The sample has raids of its own.

        Answer(
            "ReqBossEvents",
            ListOf(
                new BossEventData
                {
                    BossEventID = 2,
                    BossEventState = BossEventState.Open,
                    RemainTime = 2,
                }
            )
        );
        Assert.Single(Me.BossEventContainer.FindBossEventInfoList(BossEventType.BET_FIELD_RAID));
        BossEventData closed = new() { BossEventID = 2, BossEventState = BossEventState.Close };
        // The raid was opened with 2 seconds left, so the close notice alone must not clear the
        // badge. After 3 seconds the same notice does.
        FieldRaid.UpdateBadge(closed);
        Assert.True(BadgeManager.GetEvents(2).Active);
        Host.Run(3);
        FieldRaid.UpdateBadge(closed);
        Assert.False(BadgeManager.GetEvents(2).Active);
    }

    [Fact]
    public void AnEventSaysOnceThatItsNextStageIsOpen()
    {
        Me.CollaboEventContainer.SetCollaboEventList([1]);

        // Reading the data uses up the notice, so the second read no longer shows it.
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

        // Event 2 names no dungeon and is skipped. Stages follow Order, which puts 11 before 12
        // although its row comes second.
        var dungeon = Assert.Single(EventDungeon.GetEventDungeonData());
        Assert.Equal([11, 12], dungeon.StageDungeonIDList);
        Assert.True(dungeon.IsShowAllClearStage);
        // Clearing the last stage again must not repeat the notice.
        EventDungeon.SetAllClearDungeon((_ID_DungeonInfo)12);
        Assert.False(EventDungeon.GetEventDungeonData()[0].IsShowAllClearStage);
    }
}
