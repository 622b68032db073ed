namespace ZV.UI;

/// <summary>What the social windows' lists and buttons have in common.</summary>
internal static class SocialExtensions
{
    /// <summary>Drops the records and goes back to the top; the cells stay for the next list.</summary>
    public static void Rewind(this UIReuseGrid grid)
    {
        grid.ClearItem();
        if (!grid.IsInit())
            return;
        grid.UpdateAllCellData();
        grid.m_ScrollView?.ResetPosition();
    }

    public static void OnTabChosen(this SceneObject tab, Action chosen) => tab.OnTap(chosen).UseTab();

    public static void MarkTab(this SceneObject tab) => tab.GetComponent<Toggle>()?.Set(true, notify: true);

    /// <summary>A main button that loses its accent while there is nothing to do.</summary>
    public static void SetInviting(this SceneObject button, bool usable)
    {
        button.SetUsable(usable);
        Utility.SetColorAtButtonSpriteAndLabel(button, usable, true, "button_1_3", "button_1_2");
    }

    public static T Part<T>(this SceneObject node, string name)
        where T : Component =>
        node.GetComponentsInChildren<T>(includeInactive: true).First(part => part.SceneObject.Name == name);

    public static bool HasSpecialCharacter(this string text) =>
        Utility.CheckString(text, CheckValidString.CHECK_SPECIAL_CHARACTER) == CheckValidString.CHECK_SPECIAL_CHARACTER;
}
