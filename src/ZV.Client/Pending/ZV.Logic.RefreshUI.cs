namespace ZV.Logic;

public static class RefreshUI
{
    public static Action<UI.BadgeState>? MainMenuBadge { get; set; }

    public static Action<UI.BadgeState>? ContentsNaviBadge { get; set; }

    public static Action<bool>? SetBeyondExpButtonState { get; set; }
}
