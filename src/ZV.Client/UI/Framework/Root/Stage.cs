namespace ZV.UI;

/// <summary>
/// Clears the screen for a dialogue or a cut scene, and tells whether and where notices may be shown.
/// </summary>
internal static class Stage
{
    // From the screen's right edge: left of two purses, and on a narrow screen of one.
    private const float TitleX = 591;
    private const float NarrowTitleX = 395;

    // From its left edge, while the chat window or a dungeon's result is open.
    private const float ChatTitleX = 275;
    private const float TitleY = 335;

    // On a narrow screen, two purses leave room only below them.
    private const float BelowPursesY = 295;

    /// <summary>The world is seen: neither the menu with its windows nor the power-save screen hides it.</summary>
    public static bool IsWatched => !Logic.PowerSaveMode.isOnPowerSave && !WigMainMenu.IsMenuOpen;

    /// <summary>
    /// A window or a box is open, perhaps with a letter half written: no talk and no dungeon's window may take its
    /// place. The power-save screen does not count, as the hero plays on behind it.
    /// </summary>
    public static bool IsWindowOpen =>
        WigMainMenu.IsMenuOpen
        || (
            WorldScreen.TopWindow is { } window and not (WinPowerSave or WinQuestInfo { IsInPlay: true })
            && window.IsActive()
        )
        || MessageBoxManager.IsAnyOpen
        || (MyHero?.isCorpse() == true && WorldScreen.RevivalScreen != null);

    /// <summary>The player sees the world, with no window, large map, box or talk before it.</summary>
    public static bool IsClear =>
        !IsWindowOpen
        && WorldScreen.Main is not { IsHidden: true }
        && WorldScreen.Minimap?.IsFullScreen != true
        && TalkBoxManager.Instance?.IsBoxOpenExceptBubbleType() != true;

    /// <summary>
    /// Where a notice fits into an open window's title bar, between its name and its purses; null while the world is
    /// seen.
    /// </summary>
    public static Vector3? TitleBar =>
        IsClear ? null
        : WorldScreen.TopWindow is WinChatting || WorldScreen.Main is { IsHidden: true }
            ? new(ChatTitleX - Canvas.Width / 2, TitleY, 0)
        : !NarrowOffset.IsNarrow ? new(Canvas.Width / 2 - TitleX, TitleY, 0)
        : new(Canvas.Width / 2 - NarrowTitleX, HasTwoPurses ? BelowPursesY : TitleY, 0);

    private static bool HasTwoPurses =>
        WorldScreen.TopWindow?.GetComponentInChildren<WindowFrame>()?.GetComponentsInChildren<WigNewCurrencyUI>()
            is [_, _, ..];

    public static void HideInterface()
    {
        if (Ui is { } hud)
        {
            hud.UnitLabelManager?.HideAll();
            hud.QuestMarkManager?.HideAll();
            hud.SimpleTargetManager?.Clear(true);
            hud.UIBase.OrNull()?.Hide();
        }
        WorldScreen.CloseWindows(WinID.PowerSave);
        DetailPopups.CloseAll();
    }

    public static void ShowInterface()
    {
        if (Ui is not { } hud)
            return;

        hud.UnitLabelManager?.ShowAll();
        hud.QuestMarkManager?.ShowAll();
        hud.SimpleTargetManager?.Show();
        hud.UIBase.OrNull()?.Show();
    }
}
