/*
 * Holds the sub heroes' skill buttons in a container that slides in and out. Other code takes the
 * buttons through GetQuickSlotButtonList and reports a hero's death or return by slot index
 * through StateChange.
 */
namespace ZV.UI;

/// <summary>The drawer with the skills of the sub heroes in the infinity tower.</summary>
public sealed class WigSubHeroSkillQuickSlot : Widget
{
    private const float OPEN_SLIDE_POS = 0;
    private const float CLOSE_SLIDE_POS = 183.9f;
    private const float SlideSeconds = 0.18f;

    private List<QuickslotButton> slotButtonList = [];
    private SceneObject slideContainer = null!;
    private SceneObject btnSlide = null!;
    private Sprite spriteArrow = null!;
    /// <summary>
    /// Must match the container's initial place, since the first tap flips this to false and slides
    /// to CLOSE_SLIDE_POS.
    /// </summary>
    private bool _bSlideOpen = true;

    /// <summary>
    /// Returns a new list, so adding or removing entries there does not touch this drawer, though
    /// the buttons are the same objects.
    /// </summary>
    public List<QuickslotButton> GetQuickSlotButtonList() => [.. slotButtonList];

    public void StateChange(int index, bool alive)
    {
        // An index below 0 or past the end yields null, which is logged and otherwise ignored.
        if (slotButtonList.ElementAtOrDefault(index) is not { } button)
        {
            Logger.error("서브 히어로 스킬슬롯 인덱스 초과 : {0}", index);
            return;
        }
        button.SetTextureGray(!alive);
        if (alive)
            button.Enable();
        else
            button.Disable();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        slotButtonList.ForEach(button => button.SceneObject.OnTap(null, sound: false));
        btnSlide.OnTap(Slide, offset: false);
    }

    private void Slide()
    {
        _bSlideOpen = !_bSlideOpen;
        spriteArrow.Flip = _bSlideOpen ? Flip.None : Flip.Vertical;
        // Only X changes; the other coordinates keep their current values.
        var place = slideContainer.Transform.LocalPosition with { X = _bSlideOpen ? OPEN_SLIDE_POS : CLOSE_SLIDE_POS };
        PositionTween.Begin(slideContainer, SlideSeconds, place).Easing = Easing.CubicIn;
    }
}
