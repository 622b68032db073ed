namespace ZV.UI;

/// <summary>Points at the first potion slot until it drinks by itself; a tap on the highlight makes it do so.</summary>
public sealed class NewbieGuide_UsePotion : NewbieGuide
{
    private const QuickslotID Slot = QuickslotID._0;

    public override void Update(float elapsed_time)
    {
        if (WorldScreen.QuickSlotBar is not { } slots || slots.GetItemQuickslotBtn(0) is not { } button)
            return;

        if (_fxHighlight == null)
        {
            _fxHighlight = CreateHighlightFX(FXType.Circle_Potion, button.SceneObject);
            _fxHighlight?.OnTap(() =>
            {
                slots.SetAutoEffect(Slot, true);
                slots.SetAutoInfo(Slot, true);
                slots.RefreshIconAndStack();
            });
        }

        _fxHighlight?.SetActive(
            slots.GetAutoInfo(Slot) is { IsAuto: false }
                && Holdings.QuickSlots is [not 0 and var potion, ..]
                && Holdings.Bag.IsHaveItem(potion)
        );
    }
}
