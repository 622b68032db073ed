using Shared;

namespace ZV.UI;

// The grid of owned talismans, and choosing targets and materials from it.
public sealed partial class WinTalisman
{
    private const int TypedConfirmationLevel = 5;

    private SceneObject _noItems = null!;
    private long _selected_enchant_talismanIdx;
    private long _selected_enchant_material_talismanIdx;
    private long _selected_succession_talismanIdx;
    private long _selected_succession_meterial_talismanIdx;

    private (long Target, long Material) Chosen =>
        _current_widgetState switch
        {
            WigState.Enchant => (_selected_enchant_talismanIdx, _selected_enchant_material_talismanIdx),
            WigState.Succession => (_selected_succession_talismanIdx, _selected_succession_meterial_talismanIdx),
            _ => default,
        };

    public void BuildHaveItemGrid()
    {
        var sorting = _sorts[_current_widgetState];
        Me.TalismanContainer.GetSortBySortType(sorting.Type, sorting.Order > 0);
        var (target, material) = (
            Me.TalismanContainer.GetTalismanDataByIdx(Chosen.Target),
            Me.TalismanContainer.GetTalismanDataByIdx(Chosen.Material)
        );
        var others = Me
            .TalismanContainer.GetEquipList()
            .Concat(Me.TalismanContainer.GetInvenList())
            .Where(talisman => !_HaveItemGridBlockCheck(talisman, target, material))
            .ToList();
        _noItems.SetActive(others.Count == 0 && target is null);
        _item_area.Fill(
            ItemTalismanHaveCellData.For(new[] { target, material }.OfType<TalismanData>().Concat(others)),
            _OnUpdate_HaveItem,
            _OnClick_HaveItem,
            _OnPress_HaveItem
        );
        _SetStorageSize(
            TalismanStorageType.Inven,
            Me.TalismanContainer.GetInvenList().Count + Me.TalismanContainer.GetEquipList().Count,
            Me.TalismanContainer.InvenSize
        );
    }

    public void Set_TalismanEnchant(TalismanData talisman, bool enchantUItoggleOn)
    {
        if (_current_widgetState == WigState.Enchant)
        {
            EnchantData_Clear();
        }
        else
        {
            _SetWigArea(WigState.Enchant);
            _enchant_btn.TurnOn(enchantUItoggleOn);
        }
        if (Me.TalismanContainer.GetTalismanDataByIdx(talisman.ItemIdx) is not { } target)
            return;

        _selected_enchant_talismanIdx = target.ItemIdx;
        BuildHaveItemGrid();
        _enchant_area.SetTalismanEnchantInfo(target);
    }

    public void Set_TalismanSuccession(TalismanData talisman)
    {
        _SetWigArea(WigState.Succession);
        _selected_succession_talismanIdx = talisman.ItemIdx;
        BuildHaveItemGrid();
        _succession_area.SetItemSlot(talisman, false);
    }

    public void Set_TalismanMaterial(TalismanData material)
    {
        if (_current_widgetState == WigState.Succession)
        {
            _succession_area.SetItemSlot(material, true);
            _selected_succession_meterial_talismanIdx = material.ItemIdx;
            BuildHaveItemGrid();
        }
        else if (_current_widgetState != WigState.Enchant)
        {
            Logger.error(
                "현재 위젯 상태가 {0}이다. 강화나 계승 상태일 경우에만 재료 설정을 할 수 있다.",
                _current_widgetState
            );
        }
        else if (Me.TalismanContainer.GetTalismanDataByIdx(_selected_enchant_talismanIdx) is { } target)
        {
            ConfirmMaterial(target, material, () => _Set_TalismanMaterial_Data(material));
        }
        else
        {
            Logger.error("강화할 탈리스만 데이터가 없다");
        }
    }

    public void EnchantData_Clear()
    {
        _enchant_area.Clear();
        _selected_enchant_talismanIdx = _selected_enchant_material_talismanIdx = Constants.INVALID_ITEM_IDX;
    }

    public void SuccessionData_Clear()
    {
        _succession_area.Clear(null);
        Set_Succession_TalismanIdx(isTargetClear: true, isMeterialClear: true);
    }

    public void Set_Succession_TalismanIdx(bool isTargetClear, bool isMeterialClear)
    {
        if (isTargetClear)
            _selected_succession_talismanIdx = Constants.INVALID_ITEM_IDX;
        if (isMeterialClear)
            _selected_succession_meterial_talismanIdx = Constants.INVALID_ITEM_IDX;
    }

    private static void ConfirmMaterial(TalismanData target, TalismanData material, Action use)
    {
        if (material.EnchantLevel >= TypedConfirmationLevel)
            ConfirmByTyping(use);
        else if (material.EnchantLevel > 0)
            Prompts.Ask(T_COMMON_MATERIAL_REGIST, T_WINDOW_DESC_TALISMAN_ENCHANT_MARTERIAL_REGIST_ENCHANT_CHECK, use);
        else if (material.TalismanLvGroup > target.TalismanLvGroup)
            Prompts.Ask(T_COMMON_MATERIAL_REGIST, T_WINDOW_DESC_TALISMAN_ENCHANT_MARTERIAL_REGIST_GRADE_CHECK, use);
        else
            use();
    }

    private static void ConfirmByTyping(Action use) =>
        Prompts
            .ConfirmByTyping(
                T_COMMON_MATERIAL_REGIST,
                T_WINDOW_DESC_TALISMAN_ENCHANT_MARTERIAL_REGIST_ENCHANT_CHECK_02.Text(),
                T_COMMON_MATERIAL_REGIST.Text(),
                use,
                () => Prompts.Notice(T_COMMON_MATERIAL_REGIST, T_MASSAGE_DELETE_CONFIRM_FAILED),
                T_COMMON_CONFIRM,
                T_COMMON_CANCEL
            )
            ?.SetDefaultString(T_MB_TALISMAN_ENCHANT_MATRERIAL_TEXT_CHECK.Text());

    private void _Set_TalismanMaterial_Data(TalismanData? material)
    {
        _selected_enchant_material_talismanIdx = material?.ItemIdx ?? Constants.INVALID_ITEM_IDX;
        BuildHaveItemGrid();
        _enchant_area.SetTalismanMaterialInfo(material);
    }

    private void _Refresh_Enchant_Material_Talisman() => _Set_TalismanMaterial_Data(null);

    private void DropEnchantTarget()
    {
        EnchantData_Clear();
        BuildHaveItemGrid();
    }

    /// <summary>Whether a talisman is left out of the grid, as being of no use for the work in hand.</summary>
    private bool _HaveItemGridBlockCheck(TalismanData talisman, TalismanData? target, TalismanData? material) =>
        talisman == target
        || talisman == material
        || _current_widgetState switch
        {
            WigState.Enchant when target is null => talisman.EnchantLevel == TalismanRules.MaxEnchant,
            WigState.Enchant => talisman.TalismanLvGroup < target.TalismanLvGroup || !talisman.IsSpare,
            WigState.Succession when material is null => !talisman.IsSpare,
            WigState.Succession => talisman.TalismanLvGroup < material.TalismanLvGroup
                || target is null
                    && material.TalismanOptionDataList.All(option =>
                        talisman.TalismanOptionDataList.Exists(own => own.ZParamID == option.ZParamID)
                    ),
            _ => false,
        };

    private void _OnUpdate_HaveItem(UIReuseScrollViewCell cell, IReuseCellData data)
    {
        var (slot, talisman) = ((ItemSlot)cell, (data as ItemTalismanHaveCellData)?.TalismanData);
        slot.ShowTalisman(talisman);
        slot.GetOrAddComponent<DragStarter>().Started = () =>
        {
            // Up and down scrolls the list.
            if (Math.Abs(Pointer.Current.TotalDelta.X) > Math.Abs(Pointer.Current.TotalDelta.Y))
                _OnPress_HaveItem(cell, data);
        };
        if (talisman is null)
            return;

        var selecting = OpenSelection is not null;
        slot.SetChecked(
            selecting
                ? Me.TalismanContainer.GetSelectTalismanUIDsList().Contains(talisman.ItemIdx)
                : talisman.ItemIdx == Chosen.Target
        );
        slot.SetChecked_2(!selecting && talisman.ItemIdx == Chosen.Material);
        slot.SetDimmed(selecting && !talisman.IsSpare);
    }

    private void _OnClick_HaveItem(UIReuseScrollViewCell cell, IReuseCellData? data)
    {
        if (data is not ItemTalismanHaveCellData { ZParamData: not null, TalismanData: { } talisman })
            return;
        if (OpenSelection is { } panel)
            panel.Toggle(talisman);
        else
            _Show_Item_DetailInfo(talisman);
    }

    private void _OnPress_HaveItem(UIReuseScrollViewCell cell, IReuseCellData? data)
    {
        if (
            _current_widgetState == WigState.Equip
            && OpenSelection is null
            && data is ItemTalismanHaveCellData { TalismanData: { } talisman }
            && BlockOf(talisman) is { } block
        )
            _OnBoardSlotLongPress(block);
    }

    private void _Show_Item_DetailInfo(TalismanData talisman)
    {
        var (target, material) = Chosen;
        var growable = talisman.EnchantLevel < TalismanRules.MaxEnchant;
        switch (_current_widgetState)
        {
            case WigState.Equip:
                TalismanDetailInfo
                    .Show(talisman, TalismanDetailInfo.DISPLAY_MODE.DM_TALISMAN_ITEM)
                    ?.ForceBtnEnchantEnable(growable);
                break;
            case WigState.Enchant when talisman.ItemIdx == target:
                DropEnchantTarget();
                break;
            case WigState.Enchant when talisman.ItemIdx == material:
                _Refresh_Enchant_Material_Talisman();
                break;
            case WigState.Enchant:
                var popup = TalismanDetailInfo.Show(talisman, TalismanDetailInfo.DISPLAY_MODE.DM_TALISMAN_ENCHANT);
                popup?.ForceBtnEnchantRegistEnable(growable && material == 0);
                popup?.ForceBtnMaterialRegistEnable(talisman.IsSpare && target != 0);
                break;
            case WigState.Succession:
                popup = TalismanDetailInfo.Show(talisman, TalismanDetailInfo.DISPLAY_MODE.DM_TALISMAN_SUCCESSION);
                popup?.ForceBtnMaterialRegistEnable(talisman.IsSpare && material == 0);
                popup?.ForceBtnSuccessionRegistEnable(
                    material != 0 && talisman.ItemIdx != target && talisman.ItemIdx != material
                );
                break;
        }
    }
}
