/*
 * Tests how the main menu follows the open windows, scrolls to a chosen feature, treats locked
 * features and sums up badges on its corner button. The constructor runs before each test, as
 * xUnit creates a new instance for each, and sets up the content versions before it shows the
 * menu. Windows opened by code and taps on the menu both have to leave the menu in the same state.
 */
using ZV.Toolkit;
using ZV.UI;

namespace ZV.Tests;

public sealed class MainMenuTests : HudTest
{
    private readonly WigMainMenu _menu;

    public MainMenuTests()
    {
        ContentsVersionController.Instance.Init();
        _menu = Show<WigMainMenu>("WigRightTopField");
    }

    [Fact]
    public void TheMenuFollowsItsWindowsAndRemembersTheLast()
    {
        var corner = Node("buttonMainMenu");
        Screen.GetWindow(WinID.Options)!.Open();
        Host.Run(0.5f);
        Assert.Equal((true, false), (WigMainMenu.IsMenuOpen, corner.ActiveInHierarchy));

        Tap("mainButtonList4");
        Tap("buttonRanking");
        Assert.Equal([WinID.Ranking], Screen.GetWindowManager().GetOpenWindowList());
        Assert.True(WigMainMenu.IsMenuOpen);

        PressBack();
        Tap(corner);
        Assert.Equal((false, true), (WigMainMenu.IsMenuOpen, corner.ActiveInHierarchy));

        Host.Run(0.5f);
        Tap(corner);
        // The menu reopens Ranking, the window shown last, and not Options, with which it was
        // first opened.
        Assert.True(Screen.IsActiveWindow(WinID.Ranking));
    }

    [Fact]
    public void ALongCategoryScrollsToTheChosenFeature()
    {
        Screen.GetWindow(WinID.Options)!.Open();
        Host.Run(0.5f);
        var view = Node("subContainer").GetComponent<ScrollView>()!;
        Assert.False(view.ShouldMove);

        var tile = Node("buttonOption");
        var row = tile.GetComponentInParent<Grid>()!;
        // Each copy goes in at index 0, which pushes the option tile three places back and makes
        // the category too long for its view.
        for (var i = 0; i < 3; i++)
            Node("buttonMail").CopyUnder(row.Transform).Transform.SiblingIndex = 0;
        // Going through Ranking makes the menu choose Options afresh, now with the longer row in
        // place.
        Screen.GetWindow(WinID.Ranking)!.Open();
        Screen.GetWindow(WinID.Options)!.Open();
        Host.Run(0.5f);
        Assert.True(view.ShouldMove);
        // The hit test returns the tile only if it has been scrolled to where a pointer can reach
        // it.
        Assert.Same(tile, Pointer.HitAt(Canvas.WorldToScreen(tile.Transform.Position)));
    }

    [Fact]
    public void ALockedFeatureLeavesNoEmptyMenuBehind()
    {
        Assert.True(_menu.TryOpenMainMenu(WinID.ClassChange, 0));
        Assert.False(WigMainMenu.IsMenuOpen);
    }

    [Fact]
    public void BadgesFoldUpwardsAndNewWins()
    {
        var corner = Node("badgeMainMenu").GetComponent<BadgeItem>()!;
        _menu.SetBadge(WinID.Bag, BadgeState.Always);
        _menu.SetBadge(WinID.Mail, BadgeState.New);
        // New outranks Always on the corner, and once Mail is hidden the corner falls back to the
        // Always of Bag.
        Assert.Equal(BadgeState.New, corner.State);
        _menu.SetBadge(WinID.Mail, BadgeState.Hide);
        Assert.Equal(BadgeState.Always, corner.State);

        // The hall of heroes is still locked at this level.
        _menu.SetBadge(WinID.Bag, BadgeState.Hide);
        _menu.SetBadge(WinID.HallOfHero, BadgeState.New);
        _menu.UpdateContentsVersionUIs();
        Assert.Equal(BadgeState.Hide, corner.State);
    }
}
