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

    public static T Part<T>(this SceneObject node, string name)
        where T : Component =>
        node.GetComponentsInChildren<T>(includeInactive: true).First(part => part.SceneObject.Name == name);

    public static bool HasSpecialCharacter(this string text) =>
        Utility.CheckString(text, CheckValidString.CHECK_SPECIAL_CHARACTER) == CheckValidString.CHECK_SPECIAL_CHARACTER;
}
