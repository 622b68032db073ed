/*
 * Sets label texts and button looks from code, and times effects. The two button methods share one
 * pair of looks, each a sprite colour with a label colour, so a change there reaches every button
 * painted here. The method for several labels runs the one for a single label first, for the
 * sprite and its name, and then paints all the labels it finds. Widgets are looked up under the
 * given object on each call, and a missing one is skipped without a report.
 */
using ZV.UI;

namespace ZV;

public static partial class Utility
{
    private static readonly (Color Sprite, Color Label) _enabledLook = (
        hexToColor(Formats.White),
        hexToColor("000000ff")
    );
    private static readonly (Color Sprite, Color Label) _disabledLook = (
        hexToColor("646464ff"),
        hexToColor(Formats.Inactive)
    );

    public static void SetLabelValue(Label parent, string childLabelObjName, string value) =>
        SetLabelValue(parent.SceneObject, childLabelObjName, value);

    /// <summary>
    /// The search includes inactive children, so a label can be filled before it is shown. With no
    /// such child the assignment is skipped and the value is not even read.
    /// </summary>
    public static void SetLabelValue(SceneObject parent, string childLabelObjName, string value) =>
        findChildComponent<Label>(parent, childLabelObjName, includeInactive: true)?.Text = value;

    /// <summary>Only the look: the button still reacts to touches.</summary>
    public static void SetColorAtButtonSpriteAndLabel(
        SceneObject button,
        bool isActive,
        bool isChangeSprite = false,
        string enableSpriteName = "",
        string disableSpriteName = ""
    )
    {
        var look = isActive ? _enabledLook : _disabledLook;
        button.GetComponentInChildren<Label>()?.Color = look.Label;
        // The label has its colour by now, so a button without a sprite still changes its text
        // colour.
        if (button.GetComponentInChildren<Sprite>() is not { } sprite)
            return;

        sprite.Color = look.Sprite;
        // Both names are needed when isChangeSprite is true, because the defaults are empty
        // strings and would be assigned as they stand.
        if (isChangeSprite)
            sprite.SpriteName = isActive ? enableSpriteName : disableSpriteName;
    }

    /// <summary>Only the look of the button, with all its labels: it still reacts to touches.</summary>
    public static void SetColorAtButtonSpriteAndLabels(
        SceneObject button,
        bool isActive,
        bool isChangeSprite = false,
        string enableSpriteName = "",
        string disableSpriteName = ""
    )
    {
        SetColorAtButtonSpriteAndLabel(button, isActive, isChangeSprite, enableSpriteName, disableSpriteName);
        foreach (var label in button.GetComponentsInChildren<Label>())
            label.Color = (isActive ? _enabledLook : _disabledLook).Label;
    }

    /// <summary>How long the longest of the effect's particle systems and tweens runs; of a loop, one round.</summary>
    public static float GetFXDuration(SceneObject? fxRootObj) =>
        fxRootObj == null
            ? 0
            : fxRootObj
                .GetComponentsInChildren<ParticleSystem>()
                .Select(system => system.Duration)
                .Concat(fxRootObj.GetComponentsInChildren<Tween>().Select(tween => tween.Delay + tween.Duration))
                .Append(0)
                .Max();
}
