using Shared;

namespace ZV.UI;

// Buying board cells and bag slots.
public sealed partial class WinTalisman
{
    private static int INVEN_MAX_SIZE =>
        Logic.Talisman.UITest ? 500 : Constant(_ID_ShareConstant.TALISMAN_MAX_INVENTORY_SIZE);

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
                (Me.TalismanContainer.EquipSize, Me.TalismanContainer.InvenSize) = (boardSize, bagSize);
                Prompts.Notice(title, report())?.ShowFX(Constants.FX_UI_Charged_Contents);
                _SetPage(_currentPage, false);
                BuildHaveItemGrid();
            }
        );

    private void _OnTouch_Charge_BoardSlot(int page) =>
        SlotPurchase.OfferForBoard(
            MessageBoxChargeSlotType.Talisman,
            page,
            CellsFrom(page),
            PageCells,
            count =>
                Extend(
                    TalismanStorageType.Equip,
                    count,
                    T_WINDOW_TITLE_TALISMAN_EQUIP_INVENTORY_EXTEND_02,
                    () => T_WINDOW_DESC_TALISMAN_EQUIP_INVENTORY_EXTEND_02.Text(page, CellsFrom(page))
                )
        );

    private void _OnTouch_Charge_InvenSlot()
    {
        var size = Me.TalismanContainer.InvenSize;
        if (size >= INVEN_MAX_SIZE)
            Prompts.Notice(T_WINDOW_TITLE_TALISMAN_INVENTORY_EXTEND_01, T_WINDOW_DESC_TALISMAN_INVENTORY_EXTEND_03);
        else
            SlotPurchase.Offer(
                _ID_ContentsCostInfo.CostOpenTalismanInventorySlot,
                T_WINDOW_TITLE_TALISMAN_INVENTORY_EXTEND_01.Text(),
                T_WINDOW_DESC_TALISMAN_INVENTORY_EXTEND_01.Text(),
                size,
                INVEN_MAX_SIZE,
                count =>
                    Extend(
                        TalismanStorageType.Inven,
                        Math.Min(
                            count * StepOf(_ID_ContentsCostInfo.CostOpenTalismanInventorySlot),
                            INVEN_MAX_SIZE - size
                        ),
                        T_WINDOW_TITLE_TALISMAN_INVENTORY_EXTEND_01,
                        () => T_WINDOW_DESC_TALISMAN_INVENTORY_EXTEND_02.Text(Me.TalismanContainer.InvenSize)
                    )
            );
    }
}
