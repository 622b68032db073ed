/*
 * Answers the talisman requests with success replies built on the spot. Handlers that change a
 * talisman look it up in the hero's container, alter a copy and send that copy to the receiver,
 * with used-up talismans going along as copies whose stack is 0. Enchanting, succession and
 * extending settle a Bill first and reply only if it settles. Selling and decomposing use the
 * talismans up first and work out the gain from the returned copies.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// Nothing that is left to chance on a server fails here.
public sealed partial class GameSender_Internal
{
    /// <summary>
    /// These two sizes serve only when there is no stored progress; otherwise the sizes kept there
    /// are sent.
    /// </summary>
    private const int ReadyTalismanBoard = 25;
    private const int ReadyTalismanBag = 500;

    /// <summary>
    /// The callback is invoked directly and within the same call, so a caller gets the lists before
    /// this method returns. The spreads build new lists, but the sizes are narrowed to short.
    /// </summary>
    public override void Req_TalismanListInStorage(
        Action<TalismanMessage, List<TalismanData>, List<TalismanData>, short, short>? callback
    )
    {
        var kept =
            OfflineAccount.Progress?.Talismans
            ?? new() { EquipSize = ReadyTalismanBoard, InvenSize = ReadyTalismanBag };
        callback?.Invoke(
            TalismanMessage.TALISMAN_SUCCESS,
            [.. kept.GetEquipList()],
            [.. kept.GetInvenList()],
            (short)kept.EquipSize,
            (short)kept.InvenSize
        );
    }

    public override void Req_TalismanDecompose(
        List<long> itemUIDs,
        Action<TalismanMessage, List<TalismanData>, List<ItemData>, List<CostData>>? callback
    ) =>
        NextFrame(() =>
        {
            // The copies differ from the originals in nothing but the stack count, so the level
            // group and enchant level needed for the ink can still be read from them.
            var broken = UseUp(itemUIDs);
            // Talismans sharing an ink are added up before Gains is called: levels 1 and 3 give 4
            // + 8 = 12 of it.
            var inks = broken.GroupBy(InkOf).SelectMany(kind => Gains(kind.Key, kind.Sum(InksIn)));
            Park(ref Res_TalismanDecomposeCallback, callback)
                .Res_TalismanDecompose(TalismanMessage.TALISMAN_SUCCESS, broken, [.. inks], []);
        });

    public override void Req_TalismanMoveItem(
        TalismanStorageType toStorageType,
        TalismanStorageType fromStorageType,
        int TalismanIndex,
        byte InvenPage,
        byte posX,
        byte posY,
        long moveItemUID,
        Action<TalismanMessage, List<TalismanData>>? callback
    ) =>
        With(
            () => Me.TalismanContainer.GetTalismanDataByIdx(moveItemUID),
            talisman =>
            {
                // Only the storage type, page and position change. The talisman is found by
                // moveItemUID alone, so fromStorageType and TalismanIndex are not read.
                var moved = talisman.Copy(copy =>
                    (copy.StorageType, copy.InvenPage, copy.PosX, copy.PosY) = (toStorageType, InvenPage, posX, posY)
                );
                Park(ref Res_TalismanMoveItemCallback, callback)
                    .Res_TalismanMoveItem(TalismanMessage.TALISMAN_SUCCESS, [moved]);
            }
        );

    public override void Req_TalismanEnchant(
        long itemUID,
        List<long> materialList,
        int round,
        Action<TalismanMessage, List<byte>, List<TalismanData>, List<ItemData>, List<CostData>>? callback
    ) =>
        With(
            () => Me.TalismanContainer.GetTalismanDataByIdx(itemUID),
            target =>
            {
                // Without a next step there is nothing to price, so the request is refused before
                // any bill is made. The materials are used up while the reply is being built, so a
                // bill that does not settle leaves them alone. The reply holds a single result,
                // whatever round says.
                if (TalismanPrices.StepOf(target) is not { } step)
                    Refuse();
                else if (new Bill().Add(TalismanPrices.ForEnchant(step)).Settle(out var stones, out var gold))
                    Park(ref Res_TalismanEnchantCallback, callback)
                        .Res_TalismanEnchant(
                            TalismanMessage.TALISMAN_SUCCESS,
                            [(byte)TalismanEnchantResult.TALISMAN_ENCAHNT_SUCCESS],
                            [target.Copy(copy => copy.EnchantLevel++), .. UseUp(materialList)],
                            stones,
                            gold
                        );
            }
        );

    public override void Req_TalismanSuccession(
        long successionItemUID,
        long resourceItemUID,
        int successionProbUpItemUID,
        List<TalismanExchangeOptionData> talismanExchangeOptionDatas,
        Action<
            TalismanMessage,
            List<TalismanSuccessionResult>,
            List<TalismanData>,
            List<ItemData>,
            List<CostData>
        >? callback
    ) =>
        With(
            () => Me.TalismanContainer.GetTalismanDataByIdx(successionItemUID),
            target =>
            {
                // Terms come from the pair of talismans, the resource first and the target second.
                // Null terms, or a list that does not hold exactly one swap, are refused before
                // anything is billed.
                var terms = TalismanPrices.TermsOf(Me.TalismanContainer.GetTalismanDataByIdx(resourceItemUID), target);
                if (terms is null || talismanExchangeOptionDatas is not [var swap])
                {
                    Refuse();
                    return;
                }
                var bill = new Bill().Add(TalismanPrices.ForSuccession(terms));
                // An ID of 0 means that no extra item is spent; any other ID puts one piece of it
                // on the same bill, so it is paid together with the rest.
                if (successionProbUpItemUID != 0)
                    bill.Add((successionProbUpItemUID, 1));
                // ConvertAll builds a new list, so the target's own list stays as it was. Order is
                // kept: with options 1, 2 and 3 and a swap aimed at 2, the source option takes the
                // middle place and the other two stay.
                var options = target.TalismanOptionDataList.ConvertAll(option =>
                    option.OptionIndex == swap.targetOptionData.OptionIndex ? swap.sourceOptionData : option
                );
                // The resource talisman is used up only here, once the bill has settled. The
                // result entry names the source option's index, since that is the option now on
                // the target.
                if (bill.Settle(out var stacks, out var gold))
                    Park(ref Res_TalismanSuccessionCallback, callback)
                        .Res_TalismanSuccession(
                            TalismanMessage.TALISMAN_SUCCESS,
                            [new() { OptionIndex = swap.sourceOptionData.OptionIndex, IsSuccess = true }],
                            [target.Copy(copy => copy.TalismanOptionDataList = options), .. UseUp([resourceItemUID])],
                            stacks,
                            gold
                        );
            }
        );

    public override void Req_TalismanSell(
        List<long> sell_item_UIDs,
        Action<TalismanMessage, int, List<TalismanData>>? callback
    ) =>
        NextFrame(() =>
        {
            var sold = UseUp(sell_item_UIDs);
            // The sum can follow UseUp because the copies keep their sell price. Each talisman
            // adds its price once, and an empty list adds up to 0.
            var gold = Plus(CurrencyType.Gold, sold.Sum(talisman => talisman.SellPrice));
            Park(ref Res_TalismanSellCallback, callback).Res_TalismanSell(TalismanMessage.TALISMAN_SUCCESS, gold, sold);
        });

    public override void Req_TalismanExtendStorage(
        TalismanStorageType StorageType,
        ushort ExtendCount,
        Action<TalismanMessage, List<CostData>, short, short>? callback
    ) =>
        NextFrame(() =>
        {
            // Exactly one storage grows and the other gets 0: a count of 10 gives (10, 0) for the
            // equip board and (0, 10) for any other type.
            var (board, bag) = StorageType == TalismanStorageType.Equip ? ((int)ExtendCount, 0) : (0, (int)ExtendCount);
            // The single Dia price covers both parts. The sizes in the reply are new totals, the
            // current size plus the growth, and the part that did not grow is sent unchanged.
            if (new Bill().Add(CurrencyType.Dia, PriceOfRoom(board, bag)).Settle(out _, out var purse))
                Park(ref Res_TalismanExtendStorageCallback, callback)
                    .Res_TalismanExtendStorage(
                        TalismanMessage.TALISMAN_SUCCESS,
                        (short)(Me.TalismanContainer.EquipSize + board),
                        (short)(Me.TalismanContainer.InvenSize + bag),
                        purse
                    );
        });

    /// <summary>
    /// The IDs are not looked up, so each one gets a record in the reply, known or not. Only the
    /// index and the lock flag are set on it; the other fields hold their defaults and say nothing
    /// about the talisman.
    /// </summary>
    public override void Req_TalismanLock(
        bool isLock,
        List<long> lockItemUIDs,
        Action<TalismanMessage, List<TalismanData>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_TalismanLockCallback, callback)
                .Res_TalismanLock(
                    TalismanMessage.TALISMAN_SUCCESS,
                    lockItemUIDs.ConvertAll(idx => new TalismanData { ItemIdx = idx, IsLock = isLock })
                )
        );

    /// <summary>
    /// Takes the first step with the same level group and reads the first material of its price,
    /// which must therefore exist. A talisman without a matching step gives 0, and so falls into a
    /// group of its own kind when inks are added up.
    /// </summary>
    private static int InkOf(TalismanData talisman) =>
        Design
            .GetAllData_TalismanEnchantInfo()
            .Values.FirstOrDefault(step => step.TalismanLvGroup == talisman.TalismanLvGroup)
            is { } step
            ? TalismanPrices.ForEnchant(step).Materials[0].ItemID
            : 0;

    /// <summary>Two, and two more for each level that was put into it.</summary>
    private static int InksIn(TalismanData talisman) => 2 * (talisman.EnchantLevel + 1);

    /// <summary>
    /// IDs without a talisman are left out, while an ID given twice comes back twice. The zero that
    /// marks a talisman as spent goes on a copy, so the looked-up object keeps its count.
    /// </summary>
    private static List<TalismanData> UseUp(List<long> talismanIdxs) =>
        [
            .. talismanIdxs
                .Select(Me.TalismanContainer.GetTalismanDataByIdx)
                .OfType<TalismanData>()
                .Select(talisman => talisman.Copy(copy => copy.StackCount = 0)),
        ];

    /// <summary>
    /// Bag slots are priced by their number alone, board cells also by how large the board already
    /// is. As the caller passes 0 for one of the two, the sum is right only as long as a count of 0
    /// costs nothing.
    /// </summary>
    private static long PriceOfRoom(int boardCells, int bagSlots) =>
        ServicePrices.ForSlots(_ID_ContentsCostInfo.CostOpenTalismanInventorySlot, bagSlots).Money
        + TalismanPrices.ForCells(Me.TalismanContainer.EquipSize, boardCells);
}
