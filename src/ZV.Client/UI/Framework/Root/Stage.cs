namespace ZV.UI;

/// <summary>Clears the screen for a dialogue or a cut scene, and brings the interface back afterwards.</summary>
internal static class Stage
{
    /// <summary>The player sees the world, with no window, box or talk before it.</summary>
    public static bool IsClear =>
        !SystemMessageDeliverer.IsSystemLineCovered
        && WorldScreen.Main is not { IsHidden: true }
        && TalkBoxManager.Instance?.IsBoxOpenExceptBubbleType() != true;

    public static void HideInterface()
    {
        if (Ui is { } hud)
        {
            hud.UnitLabelManager?.HideAll();
            hud.QuestMarkManager?.HideAll();
            hud.SimpleTargetManager?.Clear(true);
            hud.UIBase.OrNull()?.Hide();
        }
        WorldScreen.Main?.GetWindowManager().CloseWindowAll(WinID.PowerSave);
        WorldScreen.DestroyPopup<ItemDetailInfo>();
        WorldScreen.DestroyPopup<PotionDetailInfo>();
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
