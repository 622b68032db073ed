/*
 * Shows how each growth attribute would change and sends the feeding on confirmation. The caller
 * opens the popup, sets the slot and the item pair, and passes the experience to SetChangeInfo. OK
 * sends the pair's indexes and closes; cancel just closes. OnClosed drops the pair, so it must be
 * set again for each opening.
 */
using Shared;

namespace ZV.UI;

/// <summary>Previews what a feeding would make of each growth attribute, and sends it when confirmed.</summary>
public sealed class WigGrowthAttributeEnchantResult : WorkPopup
{
    private readonly InterfaceEffect _objBackFX = new("FX_UI_Succession_Result", InterfaceEffect.Behind);
    private ItemSlot _slot = null!;
    private Label _itemName = null!;
    private SceneObject _objButtonOK = null!;
    private SceneObject _objButtonCancel = null!;
    private Grid _grid = null!;
    private GrowthChangeInfo _changeInfoPrefab = null!;
    private Item? _targetItem;
    private Item? _rscItem;

    public void SetTargetItemSlot(Item target)
    {
        _slot.ShowNamed(_itemName, target);
        _itemName.Tint = target.Data.Grade >= ItemHelper.CelestialGrade ? Formats.Celestial : Formats.White;
    }

    public void SetTargetRscItemInfo(Item target, Item material) => (_targetItem, _rscItem) = (target, material);

    public void ClearTargetRscItemInfo() => _targetItem = _rscItem = null;

    /// <summary>
    /// Each attribute is predicted with the full addExp; it is not divided among them. The
    /// prediction hands level, percentage and top flag to that attribute's row.
    /// </summary>
    public void SetChangeInfo(List<GrowthAttributeData> targetData, int addExp) =>
        _grid.Fill(
            _changeInfoPrefab,
            targetData,
            (row, attribute) =>
                Logic.Items.PredictGrowthItemForExp(
                    attribute,
                    addExp,
                    (level, percent, atTop) => row.SetChangeInfo(attribute, level, percent, atTop)
                )
        );

    public void ActiveWorkEffect() => _objBackFX.Show(_slot.GetFrameSprite());

    public void ShowResult(ItemData growthItemData)
    {
        ActiveWorkEffect();
        Prompts
            .Show<MessageBoxItemGrowthResult>(
                eMessageBox.ItemGrowthResult,
                T_POPUP_TITLE_EQUIPMENT_GROWTH_01,
                T_POPUP_DESC_EQUIPMENT_GROWTH_02.Text()
            )
            ?.SetChangeInfo(growthItemData);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objButtonCancel.OnTap(Close);
        _objButtonOK.OnTap(() =>
        {
            // The pair is null once the popup has closed, so a further tap sends nothing.
            if (_targetItem is null || _rscItem is null)
                return;

            // Sent before Close, because closing clears the two items whose indexes are needed
            // here.
            Logic.Items.Req_GrowthItem(_targetItem.Idx, _rscItem.Idx);
            Close();
        });
    }

    protected override void OnClosed()
    {
        _objBackFX.Hide();
        ClearTargetRscItemInfo();
        base.OnClosed();
    }
}
