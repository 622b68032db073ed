/*
 * Answers requests about the bag and the purse: listing, wearing, selling, taking apart, opening
 * and using items, and enlarging storage. Most handlers find their items when the answer runs,
 * build changed records with WithStack or Worn, and pass them to the receiver with the new
 * currency totals. Prices go through a Bill, which must settle before anything is granted. Two
 * internal methods work differently: they alter the results of an attack in place. Journal keeps
 * what outlasts a request, such as quest counts, shown looks and gold still to be reported.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    /// <summary>
    /// ReqCostDatas falls back on these amounts when the account has no saved progress. They also
    /// serve there as the held amounts from which recharging tickets are refilled.
    /// </summary>
    private static readonly Dictionary<CurrencyType, int> _startingPurse = new()
    {
        [CurrencyType.Dia] = 9999,
        [CurrencyType.Ruby] = 9999,
        [CurrencyType.Gold] = 99999999,
        [CurrencyType.FirstSkillPoint] = 50,
        [CurrencyType.InventorySize] = 999,
        [CurrencyType.JewelBoxSize] = 200,
        [CurrencyType.PassiveSkillPoint] = 0,
        [CurrencyType.BloodWing] = 999,
        [CurrencyType.ChallengeTicket] = 999,
        [CurrencyType.GoldTicket] = 999,
        [CurrencyType.ExpTicket] = 999,
        [CurrencyType.GolemTicket] = 999,
        [CurrencyType.InfinityTicket] = 999,
        [CurrencyType.EliteTickets] = 999,
        [CurrencyType.RaidTicket] = 999,
        [CurrencyType.EventTicket] = 999,
        [CurrencyType.FieldBossCoin] = 999,
        [CurrencyType.DeathMatchPVPTicket] = 5,
        [CurrencyType.WarehouseSize] = 5,
        [CurrencyType.WarehouseJewelBoxSize] = 50,
        [CurrencyType.FriendMember] = 50,
    };

    // Currencies that were full already are left out: the client would refuse them as too much.
    public override void ReqUpdateChargedCosts(Action<List<CostData>>? callback) =>
        Park(ref ResUpdateChargedCostsCallback, callback)
            .ResUpdateChargedCosts(
                Journal
                    .Tickets.Refill(Me.getCurrency)
                    .FindAll(cost =>
                        !Me.CurrencyContainer.IsCurrencyFull(CurrencyContainer.ConvertToCurrencyType(cost.CostSet))
                    )
            );

    public override void ReqCostDatas(Action<List<CostData>>? callback)
    {
        // Currencies that recharge are filtered out of the plain totals and come from
        // Tickets.Refill instead, which reads its held amounts from this same purse. Without the
        // filter they would be listed twice.
        var purse = OfflineAccount.Progress?.Currencies ?? _startingPurse;
        Park(ref ResCostDataCallback, callback)
            .ResCostDatas([
                .. purse
                    .Where(held => !CurrencyContainer.IsRecharged(held.Key))
                    .Concat(OfflineAccount.AccountJournal.WarehouseSizes)
                    .Select(held => Total(held.Key, held.Value)),
                .. Journal.Tickets.Refill(ticket => purse.GetValueOrDefault(ticket)),
            ]);
    }

    public override void ReqEquipItem(long itemIdx, Action<List<ItemData>>? callback) =>
        WithItem(
            itemIdx,
            item =>
            {
                // At most one worn piece of the same sub-category comes off: with two worn, the
                // first in the list makes way. The item itself is excluded, or it would be
                // reported as both worn and taken off.
                var replaced = Bag
                    .refEquipItemList.Where(worn => worn != item && worn.SubCategory == item.SubCategory)
                    .Take(1);
                Park(ref ResEquipItemCallback, callback)
                    .ResEquipItem([Worn(item, true), .. replaced.Select(worn => Worn(worn, false))]);
            }
        );

    public override void ReqUnEquipItem(long itemIdx, Action<List<ItemData>>? callback) =>
        WithItem(itemIdx, item => Park(ref ResUnEquipItemCallback, callback).ResUnEquipItem([Worn(item, false)]));

    public override void ReqChangeItemQuickSlot(List<int> link_ids) =>
        NextFrame(() => _receiver.ResChangeItemQuickSlot(link_ids));

    public override void ReqSellItem(long sell_item_idx, int sell_item_stack, byte npc_zparam_id) =>
        WithItem(
            sell_item_idx,
            item =>
            {
                // Clamping keeps the remainder from going below zero or above the stack: asked to
                // sell 8 of 5, it sells 5 and leaves 0.
                var sold = Math.Clamp(sell_item_stack, 0, item.ItemStack);
                Journal.Did(QuestTargetType.ItemSell, item.ZParamID);
                _receiver.ResSellItem(
                    Plus(CurrencyType.Gold, ItemHelper.SaleValueOf(item.Data, sold)),
                    [WithStack(item, item.ItemStack - sold)]
                );
            }
        );

    public override void ReqMultiSellItem(List<long> sell_item_idxs, byte npc_link_id) =>
        NextFrame(() =>
        {
            var sold = Held(sell_item_idxs);
            Journal.Did(QuestTargetType.ItemSell, amount: sold.Count);
            // Gold from earlier sales that the held amount does not show yet is added in, or this
            // total would drop it. The cast to long makes the sum run in 64 bits.
            var total = Plus(
                CurrencyType.Gold,
                Journal.GoldNotYetShown + sold.Sum(item => (long)ItemHelper.SaleValueOf(item.Data, item.ItemStack))
            );
            _receiver.ResMultiSellItem(total, sold.ConvertAll(item => WithStack(item, 0)));
            // This has to follow the answer, since it compares the total just sent with the gold
            // held afterwards. If 1300 was sent and 1000 is still held, 300 is carried into the
            // next sale; if the holdings have caught up, nothing is.
            Journal.GoldNotYetShown = total - Holdings.Gold;
        });

    public override void ReqDecomposeItem(List<long> try_decompose_item_idx_list, Action<List<ItemData>>? callback) =>
        NextFrame(() =>
        {
            var broken = Held(try_decompose_item_idx_list);
            // Remains are summed by item before they are granted, so two pieces that leave 2 and 3
            // of one stone give a single gain of 5. Building the list runs RemainsOf once for a
            // piece, so its dice are rolled once.
            Park(ref ResDecomposeItemCallback, callback)
                .ResDecomposeItem([
                    .. broken.Select(item => WithStack(item, 0)),
                    .. broken
                        .SelectMany(RemainsOf)
                        .GroupBy(remains => remains.ItemID)
                        .SelectMany(kind => Gains(kind.Key, kind.Sum(remains => remains.Count))),
                ]);
            Journal.Did(QuestTargetType.ItemDecompose, amount: broken.Count);
        });

    public override void ReqIdentifyItem(
        int selectedIdx,
        long try_item_idx,
        int stack,
        Action<List<ItemData>, List<CostData>, List<TalismanData>>? callback
    ) =>
        WithItem(
            try_item_idx,
            box =>
            {
                // The same cost entry decides the contents and is charged as the price, so the
                // number of boxes opened and the number used up cannot differ. A request for 0
                // opens one, and one beyond the stack opens the whole stack.
                var opened = CostSets.Of((int)CostType.CT_Item, box.ZParamID, Math.Clamp(stack, 1, box.ItemStack));
                var parcel = Parcel.HandOver(ContentsOf(opened, selectedIdx), [opened])!;
                Park(ref ResIdentifyItemCallback, callback)
                    .ResIdentifyItem(parcel.Items, parcel.Costs, parcel.Talismans);
            }
        );

    public override void ReqLockItemsInInventory(bool is_lock, List<long> lock_item_idxs, Action? callback) =>
        Park(ref ResOLockItemsInInventoryCallback, callback).ResLockItemsInInventory();

    public override void ReqUseItem(long use_item_idx, Action<List<ItemData>, ErrorResult>? callback) =>
        NextFrame(() =>
        {
            var (used, result) = UseOne(Bag.GetItemByIdx(use_item_idx));
            Park(ref ResUseItemCallback, callback).ResUseItem(used, result);
        });

    public override void ReqUseItem_QuickSlot(int itemZParamID, Action<List<ItemData>, ErrorResult>? callback) =>
        NextFrame(() =>
        {
            // A quick slot names a kind of item rather than a record in the bag, hence the lookup
            // by ZParam.
            var (used, result) = UseOne(Bag.GetItemByZParam(itemZParamID));
            Park(ref ResUseItem_QuickSlotCallback, callback).ResUseItem_QuickSlot(used, result);
        });

    /// <summary>
    /// No stone is taken here. SpendMagicStone takes it when an attack hurts someone.
    /// </summary>
    public override void ReqUseItem_MagicStone(int itemLinkID, Action? callback)
    {
        Log("마력수정 사용 요청! ItemLinkId {0}", itemLinkID);
        Park(ref ResUseItem_MagicStoneCallback, callback).ResUseItem_MagicStone();
    }

    /// <summary>An attack that hurts someone spends one of the chosen stones, and strikes harder for it.</summary>
    internal static void SpendMagicStone(List<SkillEffectResult> results)
    {
        var hits = HitsAmong(results);
        // An attack without a hit, a missing stone or a stone without a skill row ends here,
        // before anything is spent or strengthened.
        if (
            hits.Count == 0
            || Bag.GetItemByZParam(Holdings.MagicStone) is not { } stone
            || Design.GetData_Skill(stone.Data.SkillID) is not { } skill
        )
            return;

        // A missing effect row counts as 0 percent, though the stone is still spent. At 20 percent
        // a hit of 150 becomes 180, with fractions cut off. One stone covers the whole attack,
        // however many it hits.
        var percent = Design.GetData_SkillEffect(skill.Effect_1_1)?.EffectParam_2 * Constants.DIVIDE_VALUE ?? 0;
        hits.ForEach(hit => hit.EffectValue += (int)(hit.EffectValue * percent / 100));
        Logic.Items.ReceiveItemList([WithStack(stone, stone.ItemStack - 1)]);
    }

    /// <summary>Immortal blood in a worn accessory strengthens some blows of the skill that it names.</summary>
    internal static void StirImmortalBlood(_ID_Skill skill, List<SkillEffectResult> results)
    {
        var source = (int)Logic.ChangeClass.SourceOf(skill);
        // Of the options that carry an element and name this skill's source, the one with the
        // highest level counts; the others add nothing. MaxBy gives null when none match.
        var blood = MyHeroData
            .EquippedItemList.SelectMany(item => item.OptionSkillDataList)
            .Where(option => option.elememtal != 0 && option.ZParamID == source)
            .MaxBy(option => option.Level);
        // One roll decides for the whole attack, so its hits are strengthened together or not at
        // all.
        if (blood is null || !DesignUnits.Rolls(blood.Prop))
            return;

        var percent = blood.EffectValues.FirstOrDefault() * Constants.DIVIDE_VALUE;
        foreach (var hit in HitsAmong(results))
        {
            hit.EffectValue += (int)(hit.EffectValue * percent / 100);
            hit.ElementalType = blood.elememtal;
        }
    }

    public override void ReqUseChangeCustomizingItem(Action<List<ItemData>>? callback) =>
        UseTicket(
            _ID_Item.Consume_Ticket_Appearance,
            hero => hero.IsOwnerShapeDataChange = 1,
            spent => Park(ref ResUseChangeCustomizingItemCallback, callback).ResUseChangeCustomizingItem(spent)
        );

    /// <summary>
    /// The flag is set on the account's own hero record, and UseTicket does so after the ticket has
    /// been paid.
    /// </summary>
    public override void ReqUseChangeHeroNameItem(Action<List<ItemData>>? callback) =>
        UseTicket(
            _ID_Item.Consume_Ticket_Rename,
            hero => hero.IsOwnerHeroNameChange = 1,
            spent => Park(ref ResUseChangeHeroNameItemCallback, callback).Res_UseChangeHeroNameItem(spent)
        );

    public override void Req_DisplayItemInfo(Action<List<ByteLongPair>>? callback) =>
        NextFrame(() =>
            Park(ref Res_DisplayItemInfoCallback, callback)
                .Res_DisplayItemInfo([
                    .. Journal.CompanionLooks.Select(look => new ByteLongPair
                    {
                        First = (byte)look.Key,
                        Second = look.Value,
                    }),
                ])
        );

    /// <summary>To ask for the look that is shown already is to take it off.</summary>
    public override void Req_ChangeDisplayItem(ItemType itemType, long DisplayItemIdx, Action<bool>? callback) =>
        NextFrame(() =>
        {
            // Zero means no look, and a missing entry also reads as zero. With look 42 shown,
            // asking for 42 stores 0, while asking for 43 replaces it.
            var isShown = Journal.CompanionLooks.GetValueOrDefault(itemType) == DisplayItemIdx;
            Journal.CompanionLooks[itemType] = isShown ? 0 : DisplayItemIdx;
            Park(ref Res_ChangeDisplayItemCallback, callback).Res_ChangeDisplayItem(true);
        });

    public override void ReqItemListInInventory(
        Action<List<ItemData>, int, int, int>? send_item_list_ininventory_callback,
        Action? res_item_list_ininventory_callback
    ) =>
        NextFrame(() =>
        {
            // Both callbacks are in place a frame before the list is sent, so the receiver finds
            // them when it handles the list. Without saved progress the list is empty.
            Send_ItemListInInventorySlice_Callback = send_item_list_ininventory_callback;
            Res_ItemListInInventoryCallback = res_item_list_ininventory_callback;
            NextFrame(() => _receiver.ResItemListInInventory(OfflineAccount.Progress?.ListBag() ?? []));
        });

    /// <param name="unit">Steps of some slots each.</param>
    public override void ReqExtandItemStorage(ItemState item_state, int unit, Action<List<CostData>>? callback)
    {
        // A state that has no storage of its own is treated as the warehouse.
        var storage = ItemStorage.Of(item_state) ?? ItemStorage.Of(ItemState.Warehouse)!;
        var service = storage.IsWarehouse
            ? _ID_ContentsCostInfo.CostOpenWarehouseSlot
            : _ID_ContentsCostInfo.CostOpenInvenSlot;
        // Slots and price grow by the same unit: if a step is worth 5 slots, a unit of 2 adds 10
        // slots for twice the price.
        var slots = unit * Design.GetData_ContentsCostInfo(service)!.GoodsAmount;
        var price = ServicePrices.Of(service)!.Times(unit);
        if (new Bill().Add(price).Settle(out _, out var purse))
            Park(ref ResExtandItemStorageCallback, callback)
                .ResExtandItemStorage([Changed(storage.Size, slots), .. purse]);
    }

    /// <summary>
    /// The list is new but the results in it are the caller's own objects, which is how the two
    /// methods above can strengthen hits by writing to them. Evaded and harmless results are left
    /// out.
    /// </summary>
    private static List<SkillEffectResult> HitsAmong(List<SkillEffectResult> results) =>
        results.FindAll(result =>
            result is { EffectType: ZParamData_Ziv.SkillEffectType.SET_DamageHP, IsEvade: false, EffectValue: > 0 }
        );

    /// <summary>Lets the lobby change the hero once, for a ticket.</summary>
    private static void UseTicket(_ID_Item ticket, Action<SharedWeb.HeroData> allow, Action<List<ItemData>> answer) =>
        With(
            () => OfflineAccount.Find(Me.ConnectedHeroIdx),
            hero =>
            {
                // The ticket is paid for first; if the bill cannot be settled, the hero's flag
                // stays as it was.
                if (!new Bill().Add(((int)ticket, 1)).Settle(out var stacks, out _))
                    return;

                allow(hero);
                answer(stacks);
            }
        );

    /// <summary>What a piece leaves when it is taken apart: stones of its own kind.</summary>
    private static IEnumerable<(int ItemID, int Count)> RemainsOf(Item item)
    {
        // A grade without a row leaves nothing. The two rolls below are independent, so a piece
        // may leave both kinds of stone, one or neither.
        if (Design.GetData_ItemDecompse(item.Data.Grade) is not { } row)
            yield break;

        if (DesignUnits.Rolls(row.G1_EnchantStoneProb_1))
            yield return (
                ItemHelper.GetMatchEnchantStone(item, IC_Middle_EnchantStone_Grade1),
                Rng.Range(row.G1_EnchantStoneMin_1, row.G1_EnchantStoneMax_1 + 1)
            );
        if (DesignUnits.Rolls(row.GradeStoneProb) && SmithyPrices.ForPromotion(item) is { } price)
            yield return (price.Materials[0].ItemID, Rng.Range(row.GradeStoneMin, row.GradeStoneMax + 1));
    }

    /// <summary>Answers on the next frame, or refuses if the bag no longer holds the item by then.</summary>
    private static void WithItem(long itemIdx, Action<Item> answer) => With(() => Bag.GetItemByIdx(itemIdx), answer);

    /// <summary>
    /// Repeated indices are dropped, or an item listed twice would be paid for twice. Indices that
    /// the bag does not hold are passed over silently.
    /// </summary>
    private static List<Item> Held(List<long> itemIdxs) =>
        [.. itemIdxs.Distinct().Select(Bag.GetItemByIdx).OfType<Item>()];

    private static ItemData Worn(Item item, bool worn) => item.DBData.Copy(copy => copy.IsEquipped = worn);

    private static (List<ItemData> Used, ErrorResult Result) UseOne(Item? item)
    {
        // A missing or used-up item fails with an empty list and leaves the journal untouched.
        // Both ways of using an item share this, and both still answer on failure.
        if (item is not { ItemStack: > 0 })
            return ([], ErrorResult.FAILED);

        Journal.Did(QuestTargetType.ItemUse, item.ZParamID);
        Journal.Blessings.Note(item.Data.SkillID);
        return ([WithStack(item, item.ItemStack - 1)], ErrorResult.SUCCESS);
    }
}
