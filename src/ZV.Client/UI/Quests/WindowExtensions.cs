namespace ZV.UI;

/// <summary>Small things that the quest, option and map windows do alike.</summary>
internal static class WindowExtensions
{
    /// <summary>Hides a popup; false when it was hidden already.</summary>
    public static bool Dismiss(this SceneObject popup)
    {
        bool wasOpen = popup.ActiveSelf;
        popup.SetActive(false);
        return wasOpen;
    }

    /// <summary>The sprite stays as laid out where the language has no picture of its own.</summary>
    public static void ShowLocalized(this Sprite sprite, _ID_ResourceLocalization resource)
    {
        if (
            Design.GetData_ResourceLocalization(resource) != null
            && Utility.GetResourceLocalizationString(resource) is { Length: > 0 } name
        )
            sprite.SpriteName = name;
    }

    public static ButtonHandler OnButton(this SceneObject node, Action clicked) =>
        ButtonHandler.Click(node, _ => clicked())!;

    /// <summary>Gives a button another caption and face. The accent face takes dark lettering.</summary>
    public static void Dress(this SceneObject button, _ID_TextTable caption, string face, bool enabled = true)
    {
        var handler = button.GetOrAddComponent<ButtonHandler>();
        var label = button.GetComponentInChildren<Label>(includeInactive: true)!;
        handler.IsEnabledWithColor = true;
        button.GetComponent<Sprite>()!.SpriteName = face;
        (label.Text, label.Color) = (
            StringTable.GetString(caption),
            face == ButtonFace.Accent ? Color.Black : Color.White
        );
        handler.SetupUIWidget();
        handler.IsEnabledWithColor = enabled;
    }

    /// <summary>Shows other records without losing the place to which the list was scrolled.</summary>
    public static void ReplaceItems(this UIReuseGrid grid, IEnumerable<IReuseCellData> records)
    {
        List<IReuseCellData> list = [.. records];
        if (list.Count > 0 && list.Count == grid.MaxCellData)
        {
            grid.ChangeItem(list);
            grid.UpdateAllCellData(true);
            return;
        }

        var view = grid.m_ScrollView!;
        Vector3? place = grid.MaxCellData > 0 ? view.Transform.LocalPosition : null;
        grid.SetItems(list);
        if (place is not { } before)
            return;

        view.MoveRelative(before - view.Transform.LocalPosition);
        view.RestrictWithinBounds(instant: true);
    }

    public static void DestroyChildren(this Transform parent)
    {
        foreach (var child in parent.Children.ToList())
            child.SceneObject.DestroyNow();
    }
}
