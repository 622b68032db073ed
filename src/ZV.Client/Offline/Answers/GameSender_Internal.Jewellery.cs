/*
 * Answers requests about jewels: opening sockets, fitting and extracting, enchanting, composing,
 * and the jewellery box. A handler that has a price settles a Bill first, and one that alters
 * items then gathers its edits in an ItemChanges, whose records form the answer. Several edits to
 * one item end up in one record, so the order of Take, Stack, Raise and Link within a handler
 * matters. Box answers carry the whole list of slots rather than the difference.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    /// <summary>
    /// New sockets get one of this many consecutive socket types, counted from Quadrangle.
    /// </summary>
    private const int SocketShapes = 3;

    public override void ReqJewelSocketOpen(
        long itemIdx,
        List<int> openSockets,
        Action<Error_Jewel, List<ItemData>, List<CostData>>? callback
    )
    {
        Log("보석 세공 소켓 오픈 요청!");
        WithItem(
            itemIdx,
            item =>
            {
                var price = JewelPrices.ForSockets(item, openSockets);
                if (!new Bill().Add(price).Settle(out var stacks, out var purse))
                    return;

                ItemChanges changes = new();
                // Link edits the record already gathered for the item, so opening two sockets
                // sends one record with both links. The last argument, 0, leaves a socket empty.
                foreach (var socket in openSockets)
                    changes.Link(item, socket, (int)SocketType.Quadrangle + Rng.Range(0, SocketShapes), 0);
                Park(ref ResJewelSocketOpenCallback, callback)
                    .Res_JewelSocketOpen(Error_Jewel.SUCCESS, [.. changes.Records, .. stacks], purse);
            }
        );
    }

    public override void ReqJewelInsertSocket(
        long itemIdx,
        byte soket,
        long jewelIdx,
        Action<Error_Jewel, List<ItemData>>? callback
    )
    {
        Log("보석 세공 보석 장착 요청!");
        WithBoth(
            itemIdx,
            jewelIdx,
            (item, jewel) =>
            {
                // A socket without a link yet is treated as a blank one.
                var link = item.DBData.JewelLinkList.Find(each => each.Socket == soket) ?? new();
                ItemChanges changes = new();
                // The jewel already in the socket is taken along with the new one and is not
                // stacked back, so replacing a jewel uses it up. From a stack of 3, one is taken
                // and 2 stay; the fitted jewel becomes a record of its own with a new index, which
                // the link then points to.
                changes.Take(link.ItemIdx, jewelIdx);
                changes.Link(
                    item,
                    soket,
                    link.SocketType,
                    changes.Give(ItemChanges.OneOf(jewel, fitted: true)).ItemIdx
                );
                Park(ref ResJewelInsertSocketCallback, callback)
                    .Res_JewelInsertSocket(Error_Jewel.SUCCESS, changes.Records);
            }
        );
    }

    public override void ReqJewelItemExtract(
        long itemIdx,
        long jewelIdx,
        Action<Error_Jewel, List<ItemData>, List<CostData>>? callback
    )
    {
        Log("보석 세공 보석 추출 요청!");
        WithBoth(
            itemIdx,
            jewelIdx,
            (item, jewel) =>
            {
                if (!new Bill().Add(JewelPrices.ForExtraction(jewel)).Settle(out _, out var purse))
                    return;

                ItemChanges changes = new();
                changes.Take(jewelIdx);
                // The fitted record is used up and a loose single with a new index takes its
                // place, joining a stack of its likes if one has room.
                changes.Stack(ItemChanges.OneOf(jewel));
                // The socket keeps its type and stays open; just the jewel index is cleared.
                foreach (var link in item.FilledSockets.Where(link => link.ItemIdx == jewelIdx))
                    changes.Link(item, link.Socket, link.SocketType, 0);
                Park(ref ResJewelItemExtractCallback, callback)
                    .Res_JewelItemExtract(Error_Jewel.SUCCESS, changes.Records, purse);
            }
        );
    }

    /// <summary>Offline, every attempt succeeds.</summary>
    public override void ReqEnchantJewel(
        long enchantJewelIdx,
        List<LongPair> stuffJewelList,
        Action<List<byte>, List<ItemData>, List<CostData>>? callback
    )
    {
        Log("보석 세공 보석 강화 요청!");
        WithItem(
            enchantJewelIdx,
            jewel =>
            {
                // Steps beyond the highest level are dropped before pricing, so their jewels are
                // neither taken nor charged for. With a maximum of 10, a jewel at 8 uses 2 of 5
                // offered pairs.
                List<LongPair> steps =
                [
                    .. stuffJewelList.Take(Logic.Jewellery.GetMaxJewelEnchantLv() - jewel.EnchantLV),
                ];
                var gold = new JewelEnchantRules(jewel, false, steps.Count, 0).GoldFor(steps.Count);
                if (!new Bill().Add(CurrencyType.Gold, gold).Settle(out _, out var purse))
                    return;

                ItemChanges changes = new();
                // Each step uses up two jewels. Should a stack of 5 hold both the jewel and its
                // materials, two steps take 4 and Raise takes the last one, which becomes the
                // raised jewel.
                steps.ForEach(step => changes.Take(step.First, step.Second));
                changes.Raise(jewel, jewel.EnchantLV + steps.Count);
                // The client expects a result for each step, so the list of successes is as long
                // as the steps made.
                Park(ref ResEnchantJewelCallback, callback)
                    .ResEnchantJewel(steps.ConvertAll(_ => (byte)Error_Jewel.SUCCESS), changes.Records, purse);
                Journal.Count(AchievementMission.AM_EnchantjewelCount, amount: steps.Count);
            }
        );
    }

    public override void ReqConfirmedEnchantJewel(
        long jewelIdx,
        List<long> stuffJewelIdx,
        List<long> corrJewelIdx,
        Action<Error_Jewel, List<ItemData>, List<CostData>>? callback
    )
    {
        Log("보석 확정 강화 요청!");
        WithItem(
            jewelIdx,
            jewel =>
            {
                // The recipe goes by the jewel's present level. Without one the request is refused
                // before anything is charged or taken.
                var recipe = JewelEnchantRules.RecipeFor(jewel.EnchantLV);
                if (recipe is null)
                {
                    Refuse();
                    return;
                }
                if (!new Bill().Add(JewelPrices.ForSureEnchant(recipe)).Settle(out _, out var purse))
                    return;

                ItemChanges changes = new();
                changes.Take([.. stuffJewelIdx, .. corrJewelIdx]);
                // The recipe names the level reached, so it is set outright rather than counted up
                // from the present one.
                changes.Raise(jewel, recipe.EnchantLv);
                Park(ref ResConfirmedEnchantJewelCallback, callback)
                    .Res_ConfirmedEnchantJewel(Error_Jewel.SUCCESS, changes.Records, purse);
                Journal.Count(AchievementMission.AM_EnchantjewelCount);
            }
        );
    }

    public override void ReqJewelSynthesis(
        List<long> jewelIdxList,
        Action<Error_Jewel, List<ItemData>, List<CostData>, List<ItemData>>? callback
    )
    {
        Log("보석 세공 합성 요청!");
        With(
            () => Design.GetData_JewelleryCompose(jewelIdxList.Count),
            recipe =>
            {
                if (!new Bill().Add(JewelPrices.ForComposing(jewelIdxList.Count)).Settle(out _, out var purse))
                    return;

                ItemChanges changes = new();
                changes.Take([.. jewelIdxList]);
                var made = Numbered(0, recipe.RewardValue, _ => CreateItem(RewardsOf(recipe.RewardGroup)[0].Param));
                // Stack adds a copy or raises a count, so the list of made jewels stays as it is.
                // Two alike may share one record in the changes while the answer still names both.
                made.ForEach(changes.Stack);
                Park(ref ResJewelSynthesisCallback, callback)
                    .Res_JewelSynthesis(Error_Jewel.SUCCESS, changes.Records, purse, made);
            }
        );
    }

    public override void ReqJewelleryInsertBox(
        long itemIdx,
        byte page,
        Action<JewelleryBoxMessage, List<ItemData>, List<JewellerySlotData>>? callback
    )
    {
        Log("보석함 장착 요청!");
        WithItem(
            itemIdx,
            jewel =>
            {
                ItemChanges changes = new();
                changes.Take(itemIdx);
                // The box gets a single jewel with a new index, while the bag's stack loses one.
                JewellerySlotData slot = new() { jewelleryItemData = ItemChanges.OneOf(jewel), page = page };
                Park(ref ResJewelleryInsertBoxCallback, callback)
                    .Res_JewelleryInsertBox(
                        JewelleryBoxMessage.JEWELLERY_BOX_SUCCESS,
                        changes.Records,
                        [.. Bag.JewelleryBoxSlotDatas, slot]
                    );
            }
        );
    }

    public override void ReqJewelleryExtractBox(
        long itemIdx,
        Action<JewelleryBoxMessage, List<ItemData>, List<JewellerySlotData>>? callback
    )
    {
        Log("보석함 장착 해제 요청!");
        // The jewel is looked up among the box's slots, not in the bag, so the index must be the
        // one it was given when it was put in.
        With(
            () => Bag.JewelleryBoxSlotDatas.Find(slot => slot.jewelleryItemData.ItemIdx == itemIdx),
            slot =>
            {
                ItemChanges changes = new();
                changes.Stack(slot.jewelleryItemData);
                Park(ref ResJewelleryExtractBoxCallback, callback)
                    .Res_JewelleryExtractBox(
                        JewelleryBoxMessage.JEWELLERY_BOX_SUCCESS,
                        changes.Records,
                        [.. Bag.JewelleryBoxSlotDatas.Except([slot])]
                    );
            }
        );
    }

    public override void ReqJewelleryBoxData(Action<List<JewellerySlotData>, int>? callback)
    {
        Log("보석함 정보 요청!");
        // Progress is read when the request is made, not when it is answered. Without it, the
        // bag's present slots and the starting size are used.
        var kept = OfflineAccount.Progress;
        NextFrame(() =>
            Park(ref ResJewelleryBoxDataCallback, callback)
                .Res_JewelleryBoxData(
                    [.. kept?.JewelleryBox ?? Bag.JewelleryBoxSlotDatas],
                    kept?.JewelleryBoxSize ?? FirstBelongings.JewelBoxSize
                )
        );
    }

    public override void ReqJewelleryBoxSizeUp(
        int jewelleryBoxPlusSize,
        Action<JewelleryBoxMessage, int, List<CostData>>? callback
    )
    {
        Log("보석함 확장 요청!");
        NextFrame(() =>
        {
            // The price depends on how many cells are open already, and the answer carries the new
            // total: 20 open and 10 more give 30.
            var open = Bag.JewelleryBoxEquipCount;
            if (
                new Bill()
                    .Add(CurrencyType.Dia, JewelPrices.ForCells(open, jewelleryBoxPlusSize))
                    .Settle(out _, out var purse)
            )
                Park(ref ResJewelleryBoxSizeUpCallback, callback)
                    .Res_JewelleryBoxSizeUp(
                        JewelleryBoxMessage.JEWELLERY_BOX_SUCCESS,
                        jewelleryBoxPlusSize + open,
                        purse
                    );
        });
    }

    private static void WithBoth(long itemIdx, long jewelIdx, Action<Item, Item> answer) =>
        With(
            () => Bag.GetItemByIdx(jewelIdx) is null ? null : Bag.GetItemByIdx(itemIdx),
            item => answer(item, Bag.GetItemByIdx(jewelIdx)!)
        );
}
