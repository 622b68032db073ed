/*
 * Lists the materials for raising the selected costume by one level, with the held count against
 * the needed one. It hides itself for a null card, for one that is not active and for one at its
 * top level, which is why closing the window passes null.
 */
namespace ZV.UI;

/// <summary>The materials of the selected costume's next level.</summary>
public sealed class WigCostumeEnchantMaterialViewer : Widget
{
    private Grid _grid = null!;
    private ItemSlot _itemSlot = null!;

    public void SetData(CostumeCardItemData? card)
    {
        this.SetShown(card is { isActive: true, isEnchantMax: false });
        if (!this.IsShown())
            return;

        _grid.Fill(
            _itemSlot,
            card!.PriceOfNext(1).Materials,
            (slot, material) =>
            {
                var (id, need) = material;
                slot.SetInfo(id, 0);
                slot.SetCountCheckLabel(Holdings.CountOf(id), need, false, Formats.White, Formats.Lacking);
                slot.SetCallbackWhenTouch((ItemSlot _) => ItemHelper.ShowSimpleView(Design.GetData_Item(id)));
            }
        );
    }

    public override void OnCloseWindowDone() => SetData(null);
}
