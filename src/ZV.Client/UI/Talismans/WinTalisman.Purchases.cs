using Shared;

namespace ZV.UI;

// Buying board cells and bag slots.
public sealed partial class WinTalisman
{
    private static int INVEN_MAX_SIZE =>
        Logic.Talisman.UITest ? 500 : Constant(_ID_ShareConstant.TALISMAN_MAX_INVENTORY_SIZE);

    private static void Offer(
        _ID_ContentsCostInfo goods,
        _ID_TextTable title,
        _ID_TextTable question,
        int current,
        int max,
        int? page,
        Action<int> buy
    )
    {
        if (
            ServicePrices.Of(goods) is not { } price
            || Prompts.Show<MessageBoxChargeSlot>(eMessageBox.ChargeSlot, title, question.Text()) is not { } box
        )
            return;
        box.Init(
            question.Text(),
            T_WINDOW_BAG_SLOT_CHARGE_INFO.Text(max),
            current,
            StepOf(goods),
            T_WINDOW_BAG_SLOT_CHARGE_CHANGE_TEXT.Text(),
            max,
            price.Currency,
            page is null ? price.Money : 0,
            page ?? 1,
            page is null ? MessageBoxChargeSlotType.Normal : MessageBoxChargeSlotType.Talisman
        );
        box.setButtonInfo(MessageBox.ButtonType._2, T_COMMON_CANCEL);
        box.setButtonInfo(
            MessageBox.ButtonType._1,
            T_COMMON_CONFIRM,
            () =>
            {
                if (
                    Holdings.Of(price.Currency)
                    < (page is null ? price.Times(box.GetCount()).Money : box.GetTotalCost())
                )
                    Logic.Shop.OfferDiamonds();
                else
                    buy(box.GetCount());
            }
        );
    }

    private static int StepOf(_ID_ContentsCostInfo goods) => Design.GetData_ContentsCostInfo(goods)?.GoodsAmount ?? 0;

    private void Extend(TalismanStorageType storage, int count, _ID_TextTable title, Func<string> report) =>
        Logic.Talisman.Req_TalismanExtendStorage(
            storage,
            count,
            (message, costs, boardSize, bagSize) =>
            {
                if (message != TalismanMessage.TALISMAN_SUCCESS)
                    return;
                Logic.Items.updateCurrency(costs, XRL_ACTION_TALISMAN_INVEN_EXPANSION);
                (Owned.EquipSize, Owned.InvenSize) = (boardSize, bagSize);
                Prompts.Notice(title, report())?.ShowFX(Constants.FX_UI_Charged_Contents);
                _SetPage(_currentPage, false);
                BuildHaveItemGrid();
            }
        );

    private void _OnTouch_Charge_BoardSlot(int page)
    {
        var open = CellsFrom(page);
        if (open < 0)
            RefusePage();
        else if (open >= PageCells)
            Prompts.Notice(
                T_WINDOW_TITLE_TALISMAN_EQUIP_INVENTORY_EXTEND_02,
                T_WINDOW_DESC_TALISMAN_EQUIP_INVENTORY_EXTEND_03.Text(page)
            );
        else
            Offer(
                _ID_ContentsCostInfo.CostOpenTalismanEquipSlot,
                T_WINDOW_TITLE_TALISMAN_EQUIP_INVENTORY_EXTEND_01,
                T_WINDOW_DESC_TALISMAN_EQUIP_INVENTORY_EXTEND_01,
                open,
                PageCells,
                page,
                count =>
                    Extend(
                        TalismanStorageType.Equip,
                        count,
                        T_WINDOW_TITLE_TALISMAN_EQUIP_INVENTORY_EXTEND_02,
                        () => T_WINDOW_DESC_TALISMAN_EQUIP_INVENTORY_EXTEND_02.Text(page, CellsFrom(page))
                    )
            );
    }

    private void _OnTouch_Charge_InvenSlot()
    {
        var size = Owned.InvenSize;
        if (size >= INVEN_MAX_SIZE)
            Prompts.Notice(T_WINDOW_TITLE_TALISMAN_INVENTORY_EXTEND_01, T_WINDOW_DESC_TALISMAN_INVENTORY_EXTEND_03);
        else
            Offer(
                _ID_ContentsCostInfo.CostOpenTalismanInventorySlot,
                T_WINDOW_TITLE_TALISMAN_INVENTORY_EXTEND_01,
                T_WINDOW_DESC_TALISMAN_INVENTORY_EXTEND_01,
                size,
                INVEN_MAX_SIZE,
                null,
                count =>
                    Extend(
                        TalismanStorageType.Inven,
                        Math.Min(
                            count * StepOf(_ID_ContentsCostInfo.CostOpenTalismanInventorySlot),
                            INVEN_MAX_SIZE - size
                        ),
                        T_WINDOW_TITLE_TALISMAN_INVENTORY_EXTEND_01,
                        () => T_WINDOW_DESC_TALISMAN_INVENTORY_EXTEND_02.Text(Owned.InvenSize)
                    )
            );
    }
}
