/*
 * Checks three chat rules that need no connection: reading an item link, spotting a flood of lines
 * and fitting speech into a bubble. Each test hands text or times straight to the rule and
 * compares what comes back.
 */
using ZV.UI;

namespace ZV.Tests;

public sealed class ChatRuleTests : ClientTest
{
    private const string Head = "T:1|ID:7|Enchant:5|BreakLimit:2|";
    private const string Tail =
        "UniqueOptionCount:0|UniqueSkillCount:0|ExtraSocketCount:0|JewelCount:0|GrowthAttributeCount:0|SubGrade:1|AcquireType:0|ExtraLevel:3";

    [Fact]
    public void ALinkGivesItsItemBack()
    {
        var item = LinkedItem.Parse(Head + "OptionCount:1|OptionLinkID0:11|OptionRatio0:900|" + Tail)!.Data;
        Assert.Equal((7, 5, 2, 3), (item.ZParamID, item.EnchantLevel, item.BreakCount, item.ExtraLevel));
        Assert.Equal([(11, 900)], item.itemOptionDataList.Select(option => (option.ZParamID, option.Ratio)));
        // The short form carries its enchant level as ilv.
        Assert.Equal(4, LinkedItem.Parse("item_zparam_id:7|ilv:4")!.Data.EnchantLevel);
    }

    [Theory]
    [InlineData("")]
    [InlineData(Head)]
    [InlineData(Head + "OptionCount:2000000000|" + Tail)]
    [InlineData(Head + "OptionCount:2|OptionLinkID0:11|OptionRatio0:900|" + Tail)]
    [InlineData("item_zparam_id:7|ilv:4|ibc:1|iopid1:11")]
    public void ALinkThatPromisesMoreThanItHoldsIsIgnored(string url) => Assert.Null(LinkedItem.Parse(url));

    /// <summary>
    /// Lines at 0, 1 and 2 earn a ban on the third, and the one at 3 doesn't earn another. After
    /// the pause from 1 to 6, the ban comes at 9.
    /// </summary>
    [Theory]
    [InlineData("0 1 2 3", "--B-")]
    [InlineData("0 1 6 7 8 9", "-----B")]
    public void AFloodEarnsABan(string seconds, string bans)
    {
        var guard = new FloodGuard(3, 5);
        Assert.Equal(
            bans,
            string.Concat(
                seconds.Split().Select(at => guard.Count(DateTime.UnixEpoch.AddSeconds(int.Parse(at))) ? 'B' : '-')
            )
        );
    }

    /// <summary>
    /// The first line breaks at a space or after ten characters; a second line that is too long
    /// keeps nine and three dots.
    /// </summary>
    [Theory]
    [InlineData("0123456789", "0123456789")]
    [InlineData("0123456789a", "0123456789\na")]
    [InlineData("0123456789abcdefghijklmno", "0123456789\nabcdefghi...")]
    [InlineData("good morning all", "good\nmorning all")]
    public void ABubbleHoldsTwoShortLines(string said, string shown) =>
        Assert.Equal(shown, UnitChatBubbleManager.Shorten(said));
}
