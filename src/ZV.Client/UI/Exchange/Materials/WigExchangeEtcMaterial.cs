/*
 * Lets the player pick a held material, then an offer that takes it, then a number of exchanges in
 * the popup. OnTouchMaterial sets the material and rebuilds the offers; _OnExcangeSlotTouch sets
 * the offer and enables the button; BeginExchange opens the popup, whose confirmation sends the
 * request. Each rebuild of the offers makes new cells and drops the chosen one. Purchase counts
 * come from a history list that is replaced whole by each reply, so the offers must be rebuilt
 * after it changes.
 */
using Shared;

namespace ZV.UI;

/// <summary>The exchange's page of materials: choose one, then what to get for it.</summary>
public sealed class WigExchangeEtcMaterial : Widget
{
    private WigHaveItemArea_ExchangeEtc _haveItemArea = null!;
    private WigExchangeModeUIMaterial _wigExchaneModeUI = null!;
    private UIReuseGrid _TargetGrid = null!;
    private SceneObject _BtnBeginExchange = null!;
    private SceneObject _BtnGetRoute = null!;
    private SceneObject _dimmed = null!;
    private Label _label_exchange_desc = null!;
    private Label _lbael_material_desc = null!;
    private Data_Item? _cur_material_item;
    private ExchangeCellData? _cur_exchange_data;
    private List<ExchangeCellData> _list_exchange_data = [];
    private List<ExtraExchangeHistory> _list_exchange_history_data = [];

    /// <summary>
    /// Id 0 stands in when no material is chosen.
    /// </summary>
    private Data_ItemExchangeGetInfo? Source => Design.GetData_ItemExchangeGetInfo(_cur_material_item?.ID ?? 0);

    public void SetActive(bool active)
    {
        this.SetShown(active);
        if (!active)
            return;

        _SetData_MaterialItemArea();
        _SetData_ExchangeArea();
    }

    /// <summary>Shows what is held now, and leaves what is chosen.</summary>
    public void Redraw()
    {
        // Remembered first, because rebuilding the offers clears the choice. The new cells are
        // other objects, so the old choice is found again by its row; with no earlier choice
        // nothing matches.
        var offer = _cur_exchange_data?.Data;
        _SetData_MaterialItemArea();
        _SetData_ExchangeArea();
        if (_list_exchange_data.Find(entry => entry.Data == offer) is { } chosen)
            _OnExcangeSlotTouch(chosen);
    }

    public override void OnOpenWindowDone()
    {
        Clear();
        // The page is drawn before the reply with the history it already has, then the offers are
        // drawn again with the new one.
        AskForHistory();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _BtnBeginExchange.OnTap(BeginExchange);
        _BtnGetRoute.OnTap(_OnClick_BtnGetRoute);
    }

    private static void DrawMaterial(ItemSlot slot)
    {
        // Emptied first so that a reused slot without a cell shows nothing of its last item.
        slot.EmptySlot();
        if (slot.RefItemCellData is not { isEmpty: false } cell)
            return;

        slot.SetInfo((int)cell.zParamID, cell.have_count);
        slot.SetCountLabelZeroDisplay(cell.have_count);
        slot.SetSelected(cell.selected);
    }

    private void AskForHistory() =>
        Logic.Logic_Exchange.Req_ExtraExchangePurchaseInfo(history =>
        {
            _list_exchange_history_data = history ?? [];
            // The reply may come after the widget is destroyed, when there is nothing left to draw
            // on.
            if (!IsDestroyed)
                _SetData_ExchangeArea();
        });

    private void Clear()
    {
        _cur_material_item = null;
        _SetData_MaterialItemArea();
        _SetData_ExchangeArea();
    }

    private void _SetData_MaterialItemArea()
    {
        // Several offers can take the same material, so each id is listed once. Ids without an
        // item row are dropped.
        var materials = Design
            .GetAllData_ItemExchangeETCInfo()
            .Values.Select(offer => offer.PriceParam)
            .Distinct()
            .Select(Design.GetData_Item)
            .OfType<Data_Item>();
        _haveItemArea.SetSlotCallback(OnTouchMaterial, DrawMaterial);
        _haveItemArea.BuildItemGrid([
            .. materials.Select(row => new Item_Data_Have_Count { Data = row, Have_Count = Holdings.CountOf(row.ID) }),
        ]);
        _haveItemArea.Select(_cur_material_item?.ID);
    }

    private void OnTouchMaterial(ItemSlot slot)
    {
        if (slot.RefItemCellData is not { isEmpty: false } cell)
            return;

        _cur_material_item = Design.GetData_Item((int)cell.zParamID);
        _haveItemArea.Select(_cur_material_item?.ID);
        _SetData_ExchangeArea();
    }

    private void _SetData_ExchangeArea()
    {
        var material = _cur_material_item;
        _label_exchange_desc.Text = (
            material is null ? T_MESSAGE_EXCHANGE_ETC_NO_SELECT : T_MESSAGE_EXCHANGE_ETC_BASE_NO_SELECT
        ).Text();
        _lbael_material_desc.Text = material is null ? T_MESSAGE_SELECT_EXCHANGE_ITEM.Text() : Names.Item(material.ID);
        // Dimmed unless the material's source row has ButtonOnOff 1, so also when no material is
        // chosen or it has no row.
        _dimmed.SetActive(Source?.ButtonOnOff != 1);
        // Without a material the comparison with null matches no offer and the list is empty. An
        // offer missing from the history counts as taken 0 times. False sorts before true, so
        // finished offers go last and the rest keep their order.
        _list_exchange_data =
        [
            .. Design
                .GetAllData_ItemExchangeETCInfo()
                .Values.Where(offer => offer.PriceParam == material?.ID)
                .Select(offer => new ExchangeCellData(
                    offer,
                    _list_exchange_history_data.Find(record => record.Index == offer.Index)?.PurchaseCount ?? 0,
                    _OnExcangeSlotTouch
                ))
                .OrderBy(entry => entry.IsFinished),
        ];
        // The old choice points at a cell that is no longer listed, so the button stays off until
        // an offer is touched.
        _cur_exchange_data = null;
        _BtnBeginExchange.SetUsable(false, ButtonFace.Accent, why: T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED);
        _TargetGrid.SetItems(_list_exchange_data);
    }

    private void _OnExcangeSlotTouch(ExchangeCellData picked)
    {
        _cur_exchange_data = picked;
        _TargetGrid.Select(picked);
        _BtnBeginExchange.SetUsable(
            MaterialExchange.PriceOf(picked.Data).IsAffordable,
            ButtonFace.Accent,
            why: T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL
        );
    }

    private void BeginExchange()
    {
        // Needs a chosen offer, a chosen material and a row for the goods; otherwise the tap does
        // nothing.
        if (
            _cur_exchange_data is not { Data: var offer } entry
            || _cur_material_item is not { } material
            || Design.GetData_Item(offer.ItemID) is not { } goods
        )
            return;

        var most = MaterialExchange.MaxExchanges(offer, entry.PurchaseCount);
        var price = MaterialExchange.PriceOf(offer);
        // The 1 is what a single exchange yields. The callbacks keep this offer and these goods,
        // so the result does not depend on what is chosen later.
        _wigExchaneModeUI.Input_Data(
            new(material, price.Materials[0].Count, goods, 1, offer.CostType, offer.CostSubType, price.Money, most),
            count =>
                Logic.Logic_Exchange.Req_ExtraExchangedItem(
                    offer.Index,
                    count,
                    (result, history) => _wigExchaneModeUI.Input_Result(result, () => ShowResult(goods, count, history))
                )
        );
    }

    private void ShowResult(Data_Item goods, int count, List<ExtraExchangeHistory>? history)
    {
        GetComponentInParent<WinExchange>()!.ShowMaterialResult(goods, count);
        // Set before Clear, which rebuilds the offers from it. Clear also drops the material, so
        // the next exchange starts from a new choice.
        _list_exchange_history_data = history ?? [];
        Clear();
    }

    private void _OnClick_BtnGetRoute()
    {
        if (Source is { } source)
            Prompts.Notice(T_POPUP_TITLE_EXCHANGE_ITEM_HOW_TO_GET, (_ID_TextTable)source.TextID);
        else
            Prompts.Tell(T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED);
    }

    /// <summary>An offer, and how often the player has taken it.</summary>
    public sealed class ExchangeCellData(
        Data_ItemExchangeETCInfo data,
        int purchaseCount,
        Action<ExchangeCellData> touched
    ) : IReuseCellData
    {
        public Data_ItemExchangeETCInfo Data => data;

        public int PurchaseCount => purchaseCount;

        public Action<ExchangeCellData> Callback_Touch => touched;

        /// <summary>
        /// A BuyLimitType of 0 means no limit. With a limit of 5, the offer is open after 4
        /// purchases and finished after 5.
        /// </summary>
        public bool IsFinished => data.BuyLimitType != 0 && purchaseCount >= data.BuyLimitValue;
    }
}
