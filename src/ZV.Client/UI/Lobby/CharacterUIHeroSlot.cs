/*
 * Shows one hero class as a card with an opened and a closed face. setInfo fills both faces and
 * decides by level which one is visible, while select slides the card sideways and swaps the
 * sprites of both. The two calls are independent: select works from heroID and the remembered
 * selection, not from what setInfo was given.
 */
namespace ZV.UI;

/// <summary>A hero as a card that slides out when it is selected; closed while the class has no hero.</summary>
public sealed class CharacterUIHeroSlot : Component
{
    private const float SlideDistance = 90;
    private const float SlideSeconds = 0.3f;

    public _ID_Hero heroID;
    public Sprite openedGO = null!;
    public Sprite closedGO = null!;
    public Label openedLevelLabel = null!;
    public Label openedNameLabel = null!;
    public Label openedLastZoneNameLabel = null!;
    public Label closedNameLabel = null!;
    public Label closedLastZoneNameLabel = null!;

    private bool _selected;

    public _ID_Hero HeroID => heroID;
    public long HeroIdx { get; private set; }

    /// <param name="level">0 for a class without a hero.</param>
    public void setInfo(long hero_idx, int level, string name, string last_zone_name)
    {
        HeroIdx = hero_idx;
        // Both faces get the texts below, but only one is visible: level 0 shows the closed face,
        // level 12 the opened one.
        openedGO.SetShown(level != 0);
        closedGO.SetShown(level == 0);
        openedLevelLabel.Text = T_TEXT_LEVEL_TEXT_DEFAULT.Text(level);
        openedNameLabel.Text = closedNameLabel.Text = name;
        openedLastZoneNameLabel.Text = closedLastZoneNameLabel.Text = last_zone_name;
    }

    public void select(bool selected)
    {
        // The slide is relative to the current position, so a repeated call with the same value
        // would push the card another 90 units.
        if (_selected == selected)
            return;

        _selected = selected;
        PositionTween
            .Begin(
                SceneObject,
                SlideSeconds,
                Transform.LocalPosition + Vector3.UnitX * (selected ? -SlideDistance : SlideDistance)
            )
            .Easing = Easing.CubicOut;
        // A selected card gets "button_character_select" plus the class's ending; without class
        // data the ending is left out.
        var ending = (selected ? "_select" : "") + Logic.HeroClass.Of(heroID)?.CardEnding;
        (openedGO.SpriteName, closedGO.SpriteName) = ("button_character" + ending, "button_character_lock" + ending);
    }
}
