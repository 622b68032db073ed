/*
 * Walks a guide of three blocks from its first reward to its end, raising the hero's level in
 * between to open the rest. The rows are listed out of order, and the blocks are expected by
 * ContentsBlockIndex.
 */
namespace ZV.Tests;

public sealed class ContentsNaviTests : AccountTest
{
    [Fact]
    public void TheGuideEndsWhenEverythingInItIsOpen()
    {
        TestDesign.UseOnly(
            """
            ContentsControll: [{ ID: 1, ContentsType: _CT_Wing, OpenLV: 5 }, { ID: 2, ContentsType: _CT_Ride, OpenLV: 20 }]
            ContentsBlockInfo:
              - columns: [Index, ContentsGroup, ContentsBlockIndex, ContentsBlockID]
              - [1, 1, 3, 0]
              - [2, 1, 1, 1]
              - [3, 1, 2, 2]
            """
        );
        ContentsVersionController.Instance.Init();
        var guide = Me.ContentsNaviContainer;
        guide.Init();
        IEnumerable<bool> Claimable() =>
            guide.ContentsNaviGroups[1].contentsNaviBlocks.Select(block => block.IsRewardable());
        List<bool> completions = [];
        Assert.Equal([true, false, false], Claimable());

        guide.UpdateContentsNaviReward(1, 1, completions.Add);
        MyHeroData.Level = 40;
        Assert.Equal([false, true, true], Claimable());

        // Block 4 does not exist and is reported as an error. Claiming block 3, the closing one
        // with content id 0, ends the guide although block 2 was not claimed.
        guide.UpdateContentsNaviReward(1, 4, completions.Add);
        TakeError("GroupIndex 1");
        guide.UpdateContentsNaviReward(1, 3, completions.Add);
        Assert.Equal([false, true], completions);
        Assert.False(guide.IsRewardable());
    }
}
