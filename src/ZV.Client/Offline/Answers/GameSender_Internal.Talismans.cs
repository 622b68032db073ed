using Shared;
using static ZV.Network.GameReceiver;
using CostType = ZParam3.ZParamData_Ziv.CostType;

namespace ZV.Network;

// Work on talismans, relic slots and spell patterns. Nothing that is left to chance on a server fails here.
public sealed partial class GameSender_Internal
{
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
            () => Talismans.GetTalismanDataByIdx(moveItemUID),
            talisman =>
            {
                (talisman.StorageType, talisman.InvenPage, talisman.PosX, talisman.PosY) = (
                    toStorageType,
                    InvenPage,
                    posX,
                    posY
                );
                Park(ref Res_TalismanMoveItemCallback, callback)
                    .Res_TalismanMoveItem(TalismanMessage.TALISMAN_SUCCESS, [talisman]);
            }
        );

    public override void Req_TalismanEnchant(
        long itemUID,
        List<long> materialList,
        int round,
        Action<TalismanMessage, List<byte>, List<TalismanData>, List<ItemData>, List<CostData>>? callback
    ) =>
        With(
            () => Talismans.GetTalismanDataByIdx(itemUID),
            target =>
            {
                if (TalismanPrices.StepOf(target) is not { } step)
                    Refuse();
                else if (new Bill().Add(TalismanPrices.ForEnchant(step)).Settle(out var stones, out var gold))
                    Park(ref Res_TalismanEnchantCallback, callback)
                        .Res_TalismanEnchant(
                            TalismanMessage.TALISMAN_SUCCESS,
                            [(byte)TalismanEnchantResult.TALISMAN_ENCAHNT_SUCCESS],
                            [CopyOf(target, copy => copy.EnchantLevel++), .. UseUp(materialList)],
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
            () => Talismans.GetTalismanDataByIdx(successionItemUID),
            target =>
            {
                var terms = TalismanPrices.TermsOf(Talismans.GetTalismanDataByIdx(resourceItemUID), target);
                if (terms is null || talismanExchangeOptionDatas is not [var swap])
                {
                    Refuse();
                    return;
                }
                var bill = new Bill().Add(TalismanPrices.ForSuccession(terms));
                if (successionProbUpItemUID != 0)
                    bill.Add(0, (successionProbUpItemUID, 1));
                var options = target.TalismanOptionDataList.ConvertAll(option =>
                    option.OptionIndex == swap.targetOptionData.OptionIndex ? swap.sourceOptionData : option
                );
                if (bill.Settle(out var stacks, out var gold))
                    Park(ref Res_TalismanSuccessionCallback, callback)
                        .Res_TalismanSuccession(
                            TalismanMessage.TALISMAN_SUCCESS,
                            [new() { OptionIndex = swap.sourceOptionData.OptionIndex, IsSuccess = true }],
                            [
                                CopyOf(target, copy => copy.TalismanOptionDataList = options),
                                .. UseUp([resourceItemUID]),
                            ],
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
            var gold = Plus(
                CurrencyType.Gold,
                sold.Sum(talisman => ItemHelper.SaleValueOf(Design.GetData_Item(talisman.ZParamID)))
            );
            Park(ref Res_TalismanSellCallback, callback).Res_TalismanSell(TalismanMessage.TALISMAN_SUCCESS, gold, sold);
        });

    public override void Req_TalismanExtendStorage(
        TalismanStorageType StorageType,
        ushort ExtendCount,
        Action<TalismanMessage, List<CostData>, short, short>? callback
    ) =>
        NextFrame(() =>
        {
            var (board, bag) = StorageType == TalismanStorageType.Equip ? ((int)ExtendCount, 0) : (0, (int)ExtendCount);
            Park(ref Res_TalismanExtendStorageCallback, callback)
                .Res_TalismanExtendStorage(
                    TalismanMessage.TALISMAN_SUCCESS,
                    (short)(Talismans.EquipSize + board),
                    (short)(Talismans.InvenSize + bag),
                    [Changed(CurrencyType.Dia, -PriceOfRoom(board, bag))]
                );
        });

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

    public override void ReqSetTimeInTimeSlot(byte SlotIdx, long itemIDx) =>
        WithItem(
            itemIDx,
            relic =>
                _receiver.ResSetItemInTimeSlot(
                    new()
                    {
                        SlotIdx = SlotIdx,
                        ItemZParamID = relic.ZParamID,
                        RemainTime = ItemHelper.GetRelicNeedTimeSeconds(relic.ZParamID),
                    },
                    [WithStack(relic, relic.ItemStack - 1)]
                )
        );

    public override void ReqOpenTimeSlot(byte SlotIdx, bool useDia) =>
        With(
            () => Bag.relicRegisterSlots.ElementAtOrDefault(SlotIdx - 1),
            slot =>
            {
                var price = useDia ? ItemHelper.GetCurrentNeedCost(slot.ItemZParamID, slot.RemainTime) : 0;
                if (!Affords(CurrencyType.Dia, price))
                    return;

                var parcel = Parcel.Of(
                    ContentsOf(Lot((int)CostType.CT_Item, slot.ItemZParamID, 1)),
                    price == 0 ? [] : [Amount(CurrencyType.Dia, price)]
                )!;
                _receiver.ResOpenTimeSlot(parcel.Items, parcel.Costs);
            }
        );

    public override void ReqExtandTimeSlot() =>
        With(
            () => ServicePrices.Of(_ID_ContentsCostInfo.CostOpenTimeSlot),
            price =>
            {
                if (Affords(price.Currency, price.Money))
                    _receiver.ResExtandTimeSlot(
                        new() { SlotIdx = (byte)(Bag.relicRegisterSlots.Count + 1) },
                        [Changed(price.Currency, -price.Money)]
                    );
            }
        );

    public override void ReqLockSpellPattern(byte page, byte index, bool isLock, Action<Error_SpellPattern>? callback)
    {
        Log("마법 문양 잠금 요청!");
        NextFrame(() =>
            Park(ref ResLockSpellPatternCallback, callback).Res_LockSpellPattern(Error_SpellPattern.SUCCESS)
        );
    }

    public override void ReqTurnSpellPattern(
        byte page,
        SpellPatternCost costType,
        Action<List<ItemData>, List<CostData>>? callback
    )
    {
        Log("마법 문양 각인 요청!");
        With(
            () => Me.CurrentHeroSpellPatternData.ElementAtOrDefault(page - 1),
            held =>
            {
                var prices = Design.GetData_SpellPatternPage(page)!;
                var price = PatternProgress.SealPrice(
                    prices,
                    costType,
                    PatternProgress.Of(page, held.AccEXP)!.Row.Level,
                    held.Stones.Count(stone => stone.IsLock)
                );
                var currency = Enum.Parse<CurrencyType>($"{costType}");
                List<ItemData> stacks = [];
                if (
                    costType == SpellPatternCost.Item
                        ? new Bill().Add(0, (prices.ItemID, price)).Settle(out stacks, out _)
                        : Affords(currency, price)
                )
                    Park(ref ResTurnSpellPatternsCallback, callback)
                        .Res_TurnSpellPatterns(
                            Turned(held, prices.AddExp),
                            stacks,
                            costType == SpellPatternCost.Item ? [] : [Changed(currency, -price)]
                        );
            }
        );
    }

    private static long PriceOfRoom(int boardCells, int bagSlots) =>
        ServicePrices.ForSlots(_ID_ContentsCostInfo.CostOpenTalismanInventorySlot, bagSlots).Money
        + TalismanPrices.ForCells(Talismans.EquipSize, boardCells);

    private static SpellPatternData Turned(SpellPatternData page, int gainedExp)
    {
        var pool = ZParam.FindDataList(Design.GetAllData_SpellPattern(), row => row.Page == page.PageNum);
        var exp = page.AccEXP + gainedExp;
        var stones = Numbered(
            0,
            PatternProgress.Of(page.PageNum, exp)!.Row.OpenSlot,
            i =>
                page.Stones.ElementAtOrDefault(i) is { IsLock: true } pinned
                    ? pinned
                    : new SpellPatternStone { Index = (byte)i, ZParamID = Draw() }
        );
        var sum = stones.Sum(stone => Design.GetData_SpellPattern(stone.ZParamID)?.Grade ?? 0);
        return new()
        {
            PageNum = page.PageNum,
            AccEXP = exp,
            HighestGradeSum = (byte)Math.Max(sum, page.HighestGradeSum),
            Stones = stones,
        };

        int Draw()
        {
            var roll = Rng.Range(0, pool.Sum(row => row.Prop));
            return pool.First(row => (roll -= row.Prop) < 0).ID;
        }
    }

    private static TalismanData CopyOf(TalismanData held, Action<TalismanData> change)
    {
        TalismanData copy = new()
        {
            ItemIdx = held.ItemIdx,
            ZParamID = held.ZParamID,
            TalismanIndex = held.TalismanIndex,
            InvenPage = held.InvenPage,
            PosX = held.PosX,
            PosY = held.PosY,
            IsLock = held.IsLock,
            StackCount = held.StackCount,
            TalismanLvGroup = held.TalismanLvGroup,
            EnchantLevel = held.EnchantLevel,
            StorageType = held.StorageType,
            TalismanOptionDataList = held.TalismanOptionDataList,
        };
        change(copy);
        return copy;
    }
}
