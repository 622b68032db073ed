/*
 * Exercises the wing logic and the player's wing container: feeding ether, promotion, swapping,
 * and the merging of wings that belong to one group. In the first two tests requests are captured
 * and Answer plays the server's reply, after which stats and currency are compared. The last test
 * replaces the design tables and works on the container directly.
 */
using ZV.Logic;

namespace ZV.Tests;

public sealed class WingsTests : ItemTest
{
    private const _ID_StatInfo Might = (_ID_StatInfo)1;
    private const _ID_StatInfo Guard = (_ID_StatInfo)2;

    [Fact]
    public void HoldingTheFeedButtonStopsAtTheHighestLevelAndSendsOneSum()
    {
        var id = Id("Wing_01_1");
        Wing.WingUpdate([
            new()
            {
                WingIdx = 7,
                ZParamID = id,
                IsEquipped = true,
            },
        ]);
        Wing.ApplyStatAfterMapLoading();
        Assert.Equal(12 + 3, Stat(STAT_AttackAdd));

        Give(CurrencyType.Ether, 5000);
        Wing.OnPressEtherBtn_Start(id);
        // 200 steps are more than the wing can take. The hold stops by itself, and Finish sends a
        // single request for wing 7 with the sum of 1000, although 5000 was available.
        for (var step = 0; step < 200; step++)
            Wing.OnPressEtherBtn_Interval(id);
        Wing.OnPressEtherBtn_Finish(id);
        Assert.Equal([7L, 1000], Assert.Single(Sent).Arguments[..2]);

        // The reply carries the new ether total of 4000 along with the wing's accumulated 1000.
        Answer(
            "ReqEnchantWing",
            new Shared.WingData
            {
                WingIdx = 7,
                ZParamID = id,
                IsEquipped = true,
                AccEther = 1000,
            },
            4000
        );
        Assert.Equal(
            (20 + 12, 80 + 50, 4000),
            (Stat(STAT_AttackAdd), Stat(STAT_MaxHPAdd), Holdings.Of(CurrencyType.Ether))
        );

        var wing = Me.WingContainer.GetEquippedWing();
        Give(CurrencyType.Gold, 20000);
        // Gold alone is not enough; the same check passes once the feathers are owned.
        Assert.False(Wing.PromotionChecker(wing, true));
        Own("Material_Feather", 10);
        Assert.True(Wing.PromotionChecker(wing, true));
    }

    [Fact]
    public void SwappingWingsTakesOneOffAndThenPutsTheOtherOn()
    {
        Wing.WingUpdate([Pair(1, true), Pair(2, false)]);
        Wing.ApplyStatAfterMapLoading();
        var (attack, defence) = (Stat(STAT_AttackAdd), Stat(STAT_DefenceAdd));

        Wing.OnClickEquipBtn(Id("Wing_02_1"));
        // The second request depends on the first reply: the worn wing comes off, and only then is
        // the other put on.
        Answer("ReqUnEquipWing", ListOf(Pair(1, false)));
        Answer("ReqEquipWing", ListOf(Pair(2, true)));
        Assert.Equal((attack - 12, defence + 12), (Stat(STAT_AttackAdd), Stat(STAT_DefenceAdd)));

        Shared.WingData Pair(int line, bool isWorn) =>
            new()
            {
                WingIdx = line,
                ZParamID = Id($"Wing_0{line}_1"),
                IsEquipped = isWorn,
            };
    }

    [Fact]
    public void AWingShowsLaterStatsClosedAndNeverLosesAGrade()
    {
        TestDesign.UseOnly(
            """
            WingInfo:
              - { ID: 1, ListGroup: 1, Grade: 1, MaxLevel: 10, TranscendenceResultID: 2, BasicOption: 1, BasicOptionValue: 100, BasicOptionValueAdd: 20 }
              - { ID: 3, ListGroup: 2, Grade: 1 }
              - { ID: 2, ListGroup: 1, Grade: 2, SubOption_1: 2, SubOptionValue_1: 7, SubOptionValueAdd_1: 1 }
            WingLevel: [{ Level: 1, Ether: 100 }]
            """
        );
        // The containers are rebuilt after the table swap, so that the wing container starts from
        // the new rows.
        Me.removeContainers(false);
        Me.prepareContainers(false);
        var wings = Me.WingContainer;
        wings.InitAllWingData();
        var wing = wings.GetWingDataByGroupID(1)!;
        // The wing is not owned yet, so both stats are closed. Might is 100 + 20 × 1 = 120; Guard
        // comes from the grade 2 row and is 7 + 1 × 10 = 17.
        Assert.Equal(
            [(Might, 120, 1, false), (Guard, 17, 2, false)],
            wing.GetWingEquipStatInfoList().Select(stat => (stat.StatType, stat.Value, stat.OpenGrade, stat.IsOpen))
        );
        Assert.Equal(0, wings.GetTotalWingLevel());

        // Grade 2 arrives first and grade 1 of the same group second. The group keeps ZParamID 2
        // and counts as one possession.
        wings.UpdateWingData([new() { WingIdx = 8, ZParamID = 2 }, new() { WingIdx = 9, ZParamID = 1 }]);
        wings.SetDisplayWingByItemIdx(8);
        Assert.Equal((2, 2, 1), (wing.ZParamID, (int)wings.DISPLAY_WING_ID, wings.PossessionCount()));
        // The grade 2 row has no basic option, so Guard is the one stat left, now open.
        Assert.True(Assert.Single(wing.GetWingEquipStatInfoList()).IsOpen);
    }
}
