using GroupType = ZParam3.ZParamData_Ziv.GroupType;

namespace ZV.UI;

// Giving up items, or diamonds, for an entry.
public sealed partial class WinCollectionDetail
{
    private WigScrollView _wig_have_item = null!;
    private WigCounter _wig_counter = null!;
    private SceneObject _btnConfirm = null!;
    private Data_CollectionInfo? _cur_collection_data;
    private ItemCollectionCellData? _cur_have_item_data;
    private int _apply_count = 1;

    private static IEnumerable<ItemCollectionCellData> _Build_Have_Item(Data_CollectionInfo row)
    {
        Me.CollectionContainer.Build_Collection_HaveItems();
        return Me.CollectionContainer.GetCollectionHaveItemList().Where(item => CollectionContainer.Accepts(row, item));
    }

    private static void _OnUpdate_ItemSlot_HaveItem(UIReuseScrollViewCell cell, IReuseCellData data)
    {
        var (slot, owned) = ((ItemSlot)cell, (ItemCellData)data);
        slot.ShowTalisman(Me.TalismanContainer.GetTalismanDataByIdx(owned.refItemIdx));
        if (Holdings.Bag.GetItemByIdx(owned.refItemIdx) is { } item)
            slot.ShowPlain(item);
        slot.SetSelected(data.Selected);
    }

    private static void _CheckMessagebox(Data_CollectionInfo row)
    {
        var head = Me.CollectionContainer.IsAllComplete(row.Index)
            ? Me.CollectionContainer.GetMainItemByGroupIndex(row.GroupIndex)
            : null;
        if (head is not null && (GroupType)row.GroupType != GroupType.GroupType_Sub)
            AnnounceGroup();
        else if (Me.CollectionContainer.IsSingleOrSubComplete(row.Index))
            Announce(
                row,
                T_COLLECTION_POPUP_TITLE_SUBCLASS_LIST_COMPLETE,
                T_COLLECTION_POPUP_DESC_SUBCLASS_LIST_COMPLETE
            )
                ?.setButtonInfo(MessageBox.ButtonType._1, head is null ? null : AnnounceGroup);

        void AnnounceGroup() =>
            Announce(head!, T_COLLECTION_POPUP_TITLE_SUBCLASS_COMPLETE, T_COLLECTION_POPUP_DESC_SUBCLASS_COMPLETE);

        static MessageBox? Announce(Data_CollectionInfo entry, _ID_TextTable title, _ID_TextTable text)
        {
            var box = Prompts.Show<MessageBoxCollectionRegistResult>(
                eMessageBox.CollectionRegistResult,
                title,
                text.Text()
            );
            box?.SetRewardInfo(entry);
            box?.ShowFX(Constants.FX_UI_Antiquity_Open);
            return box;
        }
    }

    private void _OnClick_ItemSlot_Register(Data_CollectionInfo row)
    {
        _cur_collection_data = row;
        _wig_have_item.Open();
        _wig_have_item.SetScrollviewSlotCallback(_OnClick_ItemSlot_HaveItem, _OnUpdate_ItemSlot_HaveItem);
        _cur_have_item_data = null;
        ListOwned();
    }

    /// <summary>The chosen item stays so while there is as much of it as when it was chosen, or more.</summary>
    private void ListOwned()
    {
        List<ItemCollectionCellData> owned = [.. _Build_Have_Item(_cur_collection_data!)];
        var chosen = owned.Find(item =>
            item.refItemIdx == _cur_have_item_data?.refItemIdx && item.have_count >= _cur_have_item_data.have_count
        );
        _wig_have_item.BuildHaveItemGrid(owned);
        if (chosen is null)
            Choose(null);
        else
            (_cur_have_item_data, chosen.Selected) = (chosen, true);
        _wig_have_item.UpdateAllCellData();
    }

    private void Choose(ItemCollectionCellData? owned)
    {
        (_cur_have_item_data, _apply_count) = (owned, 1);
        _wig_have_item.DeselectAll();
        _btnConfirm.SetUsable(false, why: T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED);
        _wig_counter.UpdateEnable(owned is not null);
    }

    private void _OnClick_ItemSlot_HaveItem(UIReuseScrollViewCell cell, IReuseCellData? data)
    {
        if (data is not ItemCollectionCellData { have_count: > 0 } owned || _cur_collection_data is not { } row)
            return;

        Choose(owned);
        data.Selected = true;
        cell.SetSelected(true);
        var max = Math.Min(owned.have_count, row.DemandValue - Me.CollectionContainer.GetRegisterdCount(row.Index));
        _btnConfirm.SetUsable(max > 0, why: T_REFUSED_DONE);
        if (Holdings.Bag.GetItemByIdx(owned.refItemIdx) is { IsEquipment: true } gear)
            ItemHelper.ShowItemDetailView(gear, null, WinID.NONE, Constants.DEPTH_ITEM_TOOLTIP, StartCounting);
        else
            StartCounting();

        void StartCounting() => _wig_counter.Input_Data(Math.Min(1, max), max, count => _apply_count = count);
    }

    private void _OnClick_Register_Confirm()
    {
        if (_cur_collection_data is not { } row || _cur_have_item_data is not { } owned)
            return;
        if (Holdings.Bag.GetItemByIdx(owned.refItemIdx) is { } item)
            _Register_Item(row, item, _apply_count);
        else if (Me.TalismanContainer.GetTalismanDataByIdx(owned.refItemIdx) is not null)
            Apply(row, owned.refItemIdx, 1, useDia: false);
        else
            Logger.error(
                "아이템도 아니고 탈리스만도 아닌데, 도감에 등록하려 함 : {0}",
                Names.Item((int)owned.zParamID)
            );
    }

    private void _Register_Item(Data_CollectionInfo row, Item item, int count)
    {
        if (item.DBData is { JewelLinkList: [], OptionSkillDataList: [], UniqueOptionDataList: [] })
            Send();
        else
            Prompts.Ask(T_COLLECTION_POPUP_TITLE_REGISTRATION, T_COLLECTION_WARNING_JEWELLERY_DRAGONBLOOD, Send);

        void Send() => Apply(row, item.Idx, count, useDia: false);
    }

    private void _OnClick_ItemSlot_DiaComplete(Data_CollectionInfo row)
    {
        var price = DiaPriceOf(row);
        Prompts.Ask(
            T_COMMON_NOTICE,
            T_COLLECTION_POPUP_DESC_USE_DIA.Text(Formats.Grouped(price)),
            () => Apply(row, Constants.INVALID_ITEM_IDX, price, useDia: true)
        );
    }

    private void Apply(Data_CollectionInfo row, long itemIdx, int count, bool useDia) =>
        Logic.Collection.Req_ApplyCollection(
            row.Index,
            itemIdx,
            count,
            useDia,
            () =>
            {
                _wig_have_item.Close();
                Refresh();
                _CheckMessagebox(row);
            }
        );
}
