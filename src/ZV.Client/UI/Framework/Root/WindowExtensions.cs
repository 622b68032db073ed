namespace ZV.UI;

/// <summary>Small things that the windows of several features do alike.</summary>
internal static class WindowExtensions
{
    /// <summary>Hides a popup; false when it was hidden already.</summary>
    public static bool Dismiss(this SceneObject popup)
    {
        var wasOpen = popup.ActiveSelf;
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

    public static void DestroyChildren(this Transform parent)
    {
        foreach (var child in parent.Children.ToList())
            child.SceneObject.DestroyNow();
    }
}
