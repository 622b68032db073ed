namespace ZV.Logic;

public static class RefreshUI
{
    public static Action<UI.BadgeState>? MainMenuBadge { get; set; }

    public static Action<UI.BadgeState>? ContentsNaviBadge { get; set; }

    public static Action<bool>? SetBeyondExpButtonState { get; set; }

    public static Action? BattlePowerCallback { get; set; }

    public static void mainHeroHP() => NotBuilt.Call();

    public static void MainHeroBattlePower() => NotBuilt.Call();
}
