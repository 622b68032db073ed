using ZV.UI;

namespace ZV.Tests;

public sealed class MainMenuTests : HudTest
{
    private readonly WigMainMenu _menu;

    public MainMenuTests()
    {
        AddContent("UI/Prefabs/UIPrefab_WinOptions.xml", $"""<Window with="{nameof(EmptyOptionsWindow)}" />""");
        AddContent("UI/Prefabs/UIPrefab_WinRanking.xml", $"""<Window with="{nameof(EmptyRankingWindow)}" />""");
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
        Assert.True(Screen.IsActiveWindow(WinID.Ranking));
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
        _menu.SetBagBadge(BadgeState.Always);
        _menu.SetMailBadge(BadgeState.New);
        Assert.Equal(BadgeState.New, corner.State);
        _menu.SetMailBadge(BadgeState.Hide);
        Assert.Equal(BadgeState.Always, corner.State);

        // The hall of heroes is still locked at this level.
        _menu.SetBagBadge(BadgeState.Hide);
        _menu.SetHallOfHeroBadge(BadgeState.New);
        _menu.UpdateContentsVersionUIs();
        Assert.Equal(BadgeState.Hide, corner.State);
    }
}

public sealed class EmptyOptionsWindow() : WindowBase(WinID.Options);

public sealed class EmptyRankingWindow() : WindowBase(WinID.Ranking);
