/*
 * Sends the talisman requests to the server and applies the answers to the player's container,
 * items, currency and window. Enchanting, succession, selling and decomposing stop at a refusal,
 * and otherwise change the data and refresh what is shown; moving, locking and extending leave the
 * answer to the caller's callback. Stats are handled apart from the requests:
 * UpdateTalismanStatToMainHero compares the board with the one applied last time and passes only
 * the difference to the main hero.
 */
using Shared;
using ZV.UI;
using static Shared.TalismanMessage;
using static Shared.TalismanStorageType;

namespace ZV.Logic;

/// <summary>The requests of the talisman window, and the stats of the talismans on the board.</summary>
public static class Talisman
{
    /// <summary>
    /// Sizes that the container gets when the window is tried alone, in place of those from the
    /// server.
    /// </summary>
    private const int TestBoardSize = 25;
    private const int TestStorageSize = 500;

    /// <summary>
    /// Tells OpenWindow that a window has been registered or opened already; the answers of the
    /// server go through Window instead.
    /// </summary>
    private static WinTalisman? _win_talisman;

    /// <summary>
    /// Set by the developer screen that tries the window alone: the list and moves are answered here.
    /// </summary>
    public static bool UITest { get; set; }

    /// <summary>
    /// Looked up anew at each use. When it is null, the answers still change the data and only the
    /// redraw is skipped.
    /// </summary>
    private static WinTalisman? Window => WorldScreen.Window<WinTalisman>();

    public static void SetWindow(WindowBase win)
    {
        // A window of another type is logged and leaves the registered one in place.
        if (win is WinTalisman window)
            _win_talisman = window;
        else
            Logger.error("탈리스만 윈도우를 등록 해줘야 함.");
    }

    public static void OpenWindow()
    {
        // A window registered through SetWindow counts as open, so it is not opened a second time.
        if (_win_talisman != null)
            return;

        _win_talisman = Window;
        _win_talisman?.Open(WinID.NONE, recvEscape: true, 0, useEmptyEscape: false);
    }

    /// <summary>Calls back at once: loading does not wait for the talismans.</summary>
    public static void Req_TalismanListInStorage(Action? callback)
    {
        // The container gets its empty lists and sizes before the window opens, so the window does
        // not start on older data.
        if (UITest)
        {
            Store([], [], TestBoardSize, TestStorageSize);
            OpenWindow();
        }
        else
        {
            Server.Req_TalismanListInStorage(
                (_, board, stored, boardSize, storageSize) => Store(board, stored, boardSize, storageSize)
            );
        }
        callback?.Invoke();

        static void Store(List<TalismanData> board, List<TalismanData> stored, int boardSize, int storageSize)
        {
            Me.TalismanContainer.Input_Data(board, stored);
            (Me.TalismanContainer.EquipSize, Me.TalismanContainer.InvenSize) = (boardSize, storageSize);
        }
    }

    /// <summary>
    /// Entering a map counts as having a new hero with nothing applied, so the whole board is
    /// added.
    /// </summary>
    public static void ApplyStatAfterMapLoading() => UpdateTalismanStatToMainHero(is_world_enter: true);

    /// <summary>Applies what changed on the board since the last call, or all of it to a new hero.</summary>
    public static void UpdateTalismanStatToMainHero(bool is_world_enter)
    {
        // Leaving before SetEquipPrvList keeps the difference in place, and a later call that
        // finds a hero applies it.
        if (MyHero is null)
            return;

        // With A and B applied and B and C now on the board, C is added, A is taken off and B is
        // not touched. On entering the world the applied list is empty, so B and C are both added
        // and nothing is taken off.
        var applied = is_world_enter ? [] : Me.TalismanContainer.GetEquipPrvList();
        _ChangeStat(Me.TalismanContainer.GetEquipList(), except: applied, is_add: true);
        _ChangeStat(applied, except: Me.TalismanContainer.GetEquipList(), is_add: false);
        // Makes the present board the base for the next call. Done before the two changes, it
        // would make both lists equal and the difference would be lost.
        Me.TalismanContainer.SetEquipPrvList();
        MainHero.Recalculate();
    }

    /// <summary>The room that a talisman takes on the board, and what its options are drawn from.</summary>
    internal static Data_TalismanBase? BaseOf(int itemID) =>
        Design.GetAllData_TalismanBase().Values.FirstOrDefault(row => row.TalismanItemID == itemID);

    /// <summary>
    /// To be read before a change and handed to ShowBattlePowerStatFXByTalisman after it, as
    /// Replace does.
    /// </summary>
    public static int GetPrevBattlePowerStat() => MainHero.Power;

    public static void ShowBattlePowerStatFXByTalisman(int prev_battle_power)
    {
        // Only a gain is shown; equal or lower power shows nothing. The test uses MainHero.Power,
        // while the figure shown as the new power comes from the hero's GetBattlePowerSync.
        if (prev_battle_power < MainHero.Power && MyHero is { } hero)
            Heroes.BattlePowerFX(prev_battle_power, (int)hero.GetBattlePowerSync(), null);
    }

    /// <summary>The caller applies the answer.</summary>
    public static void Req_TalismanMoveItem(
        TalismanStorageType toStorageType,
        TalismanStorageType fromStorageType,
        int TalismanIndex,
        byte InvenPage,
        byte posX,
        byte posY,
        long moveItemUID,
        Action<TalismanMessage, List<TalismanData>> callback
    )
    {
        // With the server, the answer goes to the caller unchanged. The rest of the method plays
        // the server's part from the local container.
        if (!UITest)
        {
            Server.Req_TalismanMoveItem(
                toStorageType,
                fromStorageType,
                TalismanIndex,
                InvenPage,
                posX,
                posY,
                moveItemUID,
                (message, moved) => callback(message, moved)
            );
            return;
        }

        // Finds the list that holds the talisman before the move: the board for a move to storage
        // or within the board, the storage for a move onto the board. Other pairs give no records.
        var source = (toStorageType, fromStorageType) switch
        {
            (Inven, _) or (Equip, Equip) => Me.TalismanContainer.GetEquipList(),
            (Equip, Inven) => Me.TalismanContainer.GetInvenList(),
            _ => [],
        };
        // FindAll makes a new list, so the caller gets just the moved talisman. If the source does
        // not hold the UID, the list is empty and the message still says success.
        var records = source.FindAll(talisman => talisman.ItemIdx == moveItemUID);
        // Only a talisman put on the board is given a page and a cell; one that goes to storage
        // keeps its old values.
        if (toStorageType == Equip)
            records.ForEach(talisman => (talisman.InvenPage, talisman.PosX, talisman.PosY) = (InvenPage, posX, posY));
        callback(TALISMAN_SUCCESS, records);
    }

    /// <summary>
    /// Costs and items are applied as soon as the answer arrives, the talismans through
    /// ApplyEnchant: from the panel's callback when the panel is there, and at once when it is not.
    /// An answer that finds the window closed therefore still updates the container.
    /// </summary>
    public static void Req_TalismanEnchant(long itemUID, List<long> materialTalismanUIDs, int round) =>
        Server.Req_TalismanEnchant(
            itemUID,
            materialTalismanUIDs,
            round,
            Prompts.Awaiting<TalismanMessage, List<byte>, List<TalismanData>, List<ItemData>, List<CostData>>(
                (message, results, talismans, items, costs) =>
                {
                    // A refusal leaves currency, items and talismans as they were.
                    if (message != TALISMAN_SUCCESS)
                        return;

                    // These are totals: applied later, they would undo what comes in meanwhile.
                    Items.updateCurrency(costs, XRL_ACTION_EQUIPMENT_ENHANCEMENT);
                    Items.updateItems(items, goodItemPopup: false);
                    // The panel reveals the outcome, so the talismans wait for it.
                    if (Window?.FindWidgetInChildren<WigTalismanEnchant>() is { } panel)
                        panel.OnReceiveEnchantResult(talismans, results, () => ApplyEnchant(talismans));
                    else
                        ApplyEnchant(talismans);
                }
            )
        );

    public static void Req_TalismanSuccession(
        long successionItemUID,
        long resourceItemUID,
        int successionProbUpItemID,
        List<TalismanExchangeOptionData> talismanExchangeOptionDatas
    ) =>
        Server.Req_TalismanSuccession(
            successionItemUID,
            resourceItemUID,
            successionProbUpItemID,
            talismanExchangeOptionDatas,
            Prompts.Awaiting<
                TalismanMessage,
                List<TalismanSuccessionResult>,
                List<TalismanData>,
                List<ItemData>,
                List<CostData>
            >(ReceiveSuccession)
        );

    /// <summary>
    /// The selection is read when the request is made. The answer works from the talismans that the
    /// server returns, so clearing the selection in GiveUpSelection does not disturb it.
    /// </summary>
    public static void Req_TalismanDecompose(Action? callback) =>
        Server.Req_TalismanDecompose(
            Me.TalismanContainer.GetSelectTalismanUIDsList(),
            Prompts.Awaiting<TalismanMessage, List<TalismanData>, List<ItemData>, List<CostData>>(
                (message, talismans, items, costs) =>
                {
                    // Has to come first: it removes the decomposed talismans from storage, which
                    // the grid is rebuilt from further down.
                    if (!GiveUpSelection(message, talismans))
                        return;

                    // CollectYield fills this list from the items received, and the dialog at the
                    // end shows it.
                    List<ItemData> gains = [];
                    Items.CollectYield(items, gains);
                    Items.updateCurrency(costs, XRL_ACTION_TALISMAN_DECOMPOSE);
                    Window?.BuildHaveItemGrid();
                    callback?.Invoke();
                    // The dialog comes after the caller's callback. If it cannot be shown, the
                    // gains are already booked and only the listing is missing.
                    Prompts
                        .ListItems(
                            T_WINDOW_TITLE_TALISMAN_DECOMPOSE_COMPLETE,
                            T_WINDOW_DESC_TALISMAN_DECOMPOSE_COMPLETE,
                            Constants.FX_UI_Gear_Dismantle
                        )
                        ?.SetData(gains);
                }
            )
        );

    /// <summary>
    /// Works like decomposing, except that the answer carries a gold total in place of items and
    /// costs.
    /// </summary>
    public static void Req_TalismanSell(Action? callback) =>
        Server.Req_TalismanSell(
            Me.TalismanContainer.GetSelectTalismanUIDsList(),
            Prompts.Awaiting<TalismanMessage, int, List<TalismanData>>(
                (message, gold, talismans) =>
                {
                    if (!GiveUpSelection(message, talismans))
                        return;

                    // The server sends the new total, not the proceeds, so the gain has to be
                    // worked out before SetCurrency overwrites the old holding: 1,500 now and
                    // 1,200 before makes 300.
                    var gain = gold - Holdings.Gold;
                    Items.SetCurrency(CurrencyType.Gold, gold, XRL_ACTION_TALISMAN_SELL);
                    Window?.BuildHaveItemGrid();
                    callback?.Invoke();

                    // Shows the gain and not the total. Without a box the sale stands and just the
                    // notice is left out.
                    var box = Prompts.Show<MessageBoxUseCost>(eMessageBox.UseCost, T_COMMON_NOTICE, "");
                    box?.SetButtonCount(1);
                    box?.init(CurrencyType.Gold, gain, T_WINDOW_DESC_TALISMAN_SELL_COMPLETE.Text(), true, "");
                    box?.ShowFX(Constants.FX_UI_Antiquity_Open);
                }
            )
        );

    /// <summary>The callback gets the costs and the new sizes of board and storage.</summary>
    public static void Req_TalismanExtendStorage(
        TalismanStorageType storageType,
        int extendCount,
        Action<TalismanMessage, List<CostData>, short, short> callback
    )
    {
        // In the window test nothing is sent and the callback is not called. The count goes out as
        // a ushort and the sizes come back as shorts, so the count has to lie within 0 to 65,535
        // and the sizes must not exceed 32,767.
        if (!UITest)
            Server.Req_TalismanExtendStorage(
                storageType,
                (ushort)extendCount,
                (message, costs, boardSize, storageSize) =>
                    callback(message, costs, (short)boardSize, (short)storageSize)
            );
    }

    public static void Req_TalismanLock(
        bool isLock,
        List<long> talismanUIDs,
        Action<TalismanMessage, List<TalismanData>> callback
    ) => Server.Req_TalismanLock(isLock, talismanUIDs, Prompts.Awaiting<TalismanMessage, List<TalismanData>>(callback));

    /// <summary>
    /// New talismans go to storage and not to the board, so the hero's stats do not change here.
    /// </summary>
    public static void ReceiverTalisman(List<TalismanData>? talismanDatas)
    {
        // Null and an empty list both mean that nothing came in, and the menu gets no badge.
        if (talismanDatas is null or [])
            return;

        talismanDatas.ForEach(talisman => Me.TalismanContainer.AddData(Inven, talisman));
        SetTalismanBadge(BadgeState.New);
    }

    public static void SetTalismanBadge(BadgeState state) => WorldScreen.Menu?.SetBadge(WinID.Talisman, state);

    /// <summary>
    /// Passes on the stats of the talismans that the other list lacks. They are matched by ItemIdx
    /// alone, so a talisman in both lists counts as unchanged even if its options differ.
    /// </summary>
    private static void _ChangeStat(List<TalismanData> talismans, List<TalismanData> except, bool is_add) =>
        MainHero.Change(
            talismans
                .Where(talisman => !except.Exists(other => other.ItemIdx == talisman.ItemIdx))
                .SelectMany(ItemHelper.GetTalismanStatInfoList)
                .ToList(),
            is_add
        );

    private static void Replace(TalismanData talisman)
    {
        // The power is read before the container changes, because the effect compares it with the
        // power afterwards.
        var before = GetPrevBattlePowerStat();
        Me.TalismanContainer.ChangeData(talisman);
        ShowBattlePowerStatFXByTalisman(before);
    }

    private static void ApplyEnchant(List<TalismanData> talismans)
    {
        foreach (var talisman in talismans)
        {
            // A count above 0 means that the talisman still exists, and its stored record is
            // replaced. At 0 it is used up and leaves storage.
            if (talisman.StackCount > 0)
                Replace(talisman);
            else
                Me.TalismanContainer.RemoveData(Inven, talisman.ItemIdx);
        }
        // The grid and the hero are redrawn once, after the whole list is in place, and not for
        // each talisman.
        Window?.BuildHaveItemGrid();
        MainHero.Redraw();
        BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_UpgradeTalisman, [talismans]);
    }

    /// <summary>
    /// Applies the answer to a succession: talismans first, then items and currency, and the result
    /// panel last. The panel may be missing, and the data is applied all the same.
    /// </summary>
    private static void ReceiveSuccession(
        TalismanMessage message,
        List<TalismanSuccessionResult>? results,
        List<TalismanData> talismans,
        List<ItemData> items,
        List<CostData> costs
    )
    {
        var panel = Window?.FindWidgetInChildren<WigTalismanSuccessionResult>();
        // A refusal goes to the panel and changes nothing else.
        if (message != TALISMAN_SUCCESS)
            panel?.OnReceiveSuccessionError();
        if (message != TALISMAN_SUCCESS || results is null)
            return;

        foreach (var talisman in talismans)
        {
            // Used-up talismans leave storage whether the succession worked or not. Those that
            // remain are replaced only if the first result is a success; a failed first result or
            // an empty result list leaves them as they are.
            if (talisman.StackCount == 0)
            {
                Me.TalismanContainer.RemoveData(Inven, talisman.ItemIdx);
            }
            else if (results is [{ IsSuccess: true }, ..])
            {
                Replace(talisman);
                // The window gets the new record after the container has it, so both hold the same
                // data.
                Window?.ChangeData(talisman);
            }
        }
        Items.updateItems(items, goodItemPopup: false);
        Items.updateCurrency(costs, XRL_ACTION_TALISMAN_SUCCESSION);
        // Called when container, items and currency are up to date. The last argument joins the
        // options of the remaining talismans into one flat list, in the order of the talismans:
        // two of them with 3 and 2 options give 5 entries.
        panel?.OnReceiveSuccessionResult(
            talismans,
            results,
            [
                .. talismans
                    .Where(talisman => talisman.StackCount > 0)
                    .SelectMany(talisman => talisman.TalismanOptionDataList),
            ]
        );
    }

    /// <summary>The common start of the answers to selling and decomposing; false when the server refused.</summary>
    private static bool GiveUpSelection(TalismanMessage message, List<TalismanData> changed)
    {
        // The selection is cleared even after a refusal, so the player has to choose again before
        // the next try.
        Me.TalismanContainer.ClearSelectTalisman();
        if (message != TALISMAN_SUCCESS)
            return false;

        foreach (var talisman in changed)
        {
            // A talisman with none left is removed. One that remains is added only if storage has
            // no entry with its ItemIdx, which keeps it from being listed twice.
            if (talisman.StackCount == 0)
                Me.TalismanContainer.RemoveData(Inven, talisman.ItemIdx);
            else if (!Me.TalismanContainer.GetInvenList().Exists(stored => stored.ItemIdx == talisman.ItemIdx))
                Me.TalismanContainer.AddData(Inven, talisman);
        }
        return true;
    }
}
