/*
 * Checks which raids are requested from the server for the player's alliance, and that a raid's
 * badge goes out only once its announced time has passed.
 */
using Shared;
using ZV.Logic;
using ZV.UI;

namespace ZV.Tests;

public sealed class FieldRaidTests() : SocialTest(Rows)
{
    private const string Rows = """
        BossEventInfo:
          - { ID: Union 1, Type: BET_FIELD_UNIONRAID, NotifyAlliance: 2 }
          - { ID: OurRaid 2, Type: BET_FIELD_RAID, NotifyAlliance: 1 }
          - { ID: TheirRaid 3, Type: BET_FIELD_RAID, NotifyAlliance: 2 }
          - { ID: Boss 4, Type: BET_FIELD_BOSS }
        """;

    [Fact]
    public void OurRaidsAndAllUnionRaidsAreAskedForAndABadgeOutlastsTheCloseNotice()
    {
        Me.CurrentAlliance = AllianceType.Verere;
        FieldRaid.Req_BossEvents(null);
        // The sample has raids of its own.
        Assert.Equal([2, 1], ((List<int>)Sent[^1].Arguments[1]!).Where(id => id <= 4));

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
        // The same close notice is applied twice: with time left from the 2 seconds it keeps the
        // badge lit, and after 3 seconds it puts it out.
        BossEventData closed = new() { BossEventID = 2, BossEventState = BossEventState.Close };
        FieldRaid.UpdateBadge(closed);
        Assert.True(BadgeManager.GetEvents(2).Active);
        Host.Run(3);
        FieldRaid.UpdateBadge(closed);
        Assert.False(BadgeManager.GetEvents(2).Active);
    }
}
