namespace ZV.UI;

/// <summary>Small things that the display's parts do to their nodes.</summary>
internal static class HudExtensions
{
    /// <summary>Switches the component's whole node.</summary>
    public static void SetShown(this Component component, bool shown) => component.SceneObject.SetActive(shown);

    public static bool IsShown(this Component component) => component.SceneObject.ActiveSelf;

    /// <summary>The component of a new, active copy of the node.</summary>
    public static T CopyAs<T>(this SceneObject master, Transform parent)
        where T : Component => master.CopyUnder(parent).GetComponent<T>()!;

    /// <summary>Starts the bar and its trail afresh at a unit's health.</summary>
    public static void Restart(this SpriteHPAnimation animation, Sprite bar, Sprite trail, long health, long maxHealth)
    {
        animation.Reset();
        animation.InitHP(bar, trail, health, maxHealth);
    }
}
