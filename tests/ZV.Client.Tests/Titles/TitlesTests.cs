/*
 * Tests the stat bonus that a collection of titles gives, and how the worn title is chosen. Lists
 * and answers from the server are fed in by hand, and the results are read from the hero's stats,
 * the sent requests and the title container.
 */
using ZV.Logic;

namespace ZV.Tests;

public sealed class TitlesTests : ItemTest
{
    [Fact]
    public void TitlesAddEachBonusStepOnce()
    {
        Title.ReceiveTitleList([1], 1);
        Title.ApplyStatAfterMapLoading();
        // Title 1 was already received, so listing it again must not count its bonus twice.
        Title.SendHeroTitleList([1, 2]);
        Assert.Equal(20, Stat(STAT_MaxHPAdd));
        // The steps add up to 120, and the -1 adds nothing.
        Title.SendHeroTitleList([3, 4, 5, -1]);
        Assert.Equal(20 + 40 + 60, Stat(STAT_MaxHPAdd));

        Me.TitleContainer.SelectedTitle = false;
        Title.ReqSelectTitle();
        Assert.Equal([false, 1], Sent[^1].Arguments[..2]);
        Answer("ReqSelectTitle");
        Assert.DoesNotContain(Me.TitleContainer.GetTitleList(), title => title.Select);

        // The next choice is made while the answer to the last is on its way.
        (Me.TitleContainer.SelectedTitle, Me.TitleContainer.TempTitleZParamID) = (true, 2);
        Title.ReqSelectTitle();
        Me.TitleContainer.TempTitleZParamID = 3;
        Answer("ReqSelectTitle");
        // The answer for title 2 finds 3 as the wanted title, so a second request has gone out by
        // itself.
        Assert.Equal([true, 3], Sent[^1].Arguments[..2]);
        Answer("ReqSelectTitle");
        Assert.Equal(3, Me.TitleContainer.GetCurrentTitle()?.ID);
    }

    [Fact]
    public void OnlyAnAcquiredTitleIsWorn()
    {
        var titles = Me.TitleContainer;
        titles.AddTitleInfo(new(5, "", 1, 0, select: true, isAcquired: false));
        Assert.Null(titles.GetCurrentTitle());

        titles.AddTitleInfo(new(9, "", 1, 0, select: true, isAcquired: true));
        titles.AddTitleInfo(new(2, "", 1, 0, select: false, isAcquired: true));
        Assert.Equal(9, titles.GetCurrentTitle()!.ID);
        // Acquired titles come first, 2 before 9 although 9 is selected, and the unacquired 5 is
        // last.
        Assert.Equal([2, 9, 5], titles.SortTitleList(titles.GetTitleList()).Select(title => title.ID));
    }
}
