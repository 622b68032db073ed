using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void Req_ExchangedPieceItem(
        int consumePiece,
        int targetPiece,
        int exchangeCount,
        Action<Error_Exchange, List<ItemData>, List<CostData>>? callback
    ) =>
        With(
            () => PieceTrade.Of(targetPiece, consumePiece),
            terms =>
            {
                if (new Bill().Add(terms.Price.Times(exchangeCount)).Settle(out var stacks, out var purse))
                    Park(ref Res_ExchangedPieceItemCallback, callback)
                        .Res_ExchangedPieceItem(
                            Error_Exchange.SUCCESS,
                            [.. Gains(targetPiece, exchangeCount), .. stacks],
                            purse
                        );
            }
        );

    public override void Req_ExchangedPlusItem(
        long itemIdx,
        Action<Error_Extra, List<ItemData>, List<CostData>>? callback
    ) =>
        WithItem(
            itemIdx,
            item =>
            {
                if (SmithyPrices.ExchangeOf(item) is not { } row || SmithyPrices.ForExchange(item) is not { } price)
                {
                    Park(ref Res_ExchangedPlusItemCallback, callback)
                        .Res_ExchangedPlusItem(Error_Extra.FAILED_ETC, [], []);
                    return;
                }
                if (!new Bill().Add(price).Settle(out var stacks, out var purse))
                    return;

                ItemChanges changes = new();
                changes.Take([itemIdx, .. item.FilledSockets.Select(link => link.ItemIdx)]);
                changes.GiveReward(row.RewardGroup);
                Park(ref Res_ExchangedPlusItemCallback, callback)
                    .Res_ExchangedPlusItem(Error_Extra.SUCCESS, [.. changes.Records, .. stacks], purse);
            }
        );

    public override void Req_DragonBlood_Synthesis(
        List<long> dragoonblood_idx_list,
        Action<Error_DragonBlood, List<ItemData>, List<CostData>, List<ItemData>>? callback
    ) =>
        WithItem(
            dragoonblood_idx_list.FirstOrDefault(),
            first =>
            {
                var level = (int)
                    dragoonblood_idx_list
                        .Select(Bag.GetItemByIdx)
                        .OfType<Item>()
                        .Average(SmithyPrices.SynthesisLevelOf);
                if (SmithyPrices.SynthesisAt(level) is not { } row)
                {
                    Refuse();
                    return;
                }
                if (!new Bill().Add(SmithyPrices.ForSynthesis(row)).Settle(out var stacks, out var purse))
                    return;

                ItemChanges changes = new();
                changes.Take([.. dragoonblood_idx_list]);
                changes.GiveReward(
                    first switch
                    {
                        { MiddleCategory: IC_Middle_Unique_Immortal_Arm } => row.ArmSynthesisRewardGroup,
                        { MiddleCategory: IC_Middle_Unique_Immortal_Wea }
                        or { SubCategory: IC_Sub_Unique_DragonBlood } => row.WeaSynthesisRewardGroup,
                        _ => row.AccSynthesisRewardGroup,
                    }
                );
                Park(ref Res_DragonBlood_SynthesisCallback, callback)
                    .Res_DragonBlood_Synthesis(Error_DragonBlood.SUCCESS, [.. changes.Records, .. stacks], purse, []);
            }
        );

    public override void Req_ExtraExchangePurchaseInfo(Action<List<ExtraExchangeHistory>>? callback) =>
        NextFrame(() =>
            Park(ref Req_ExtraExchangePurchaseInfoCallback, callback).Res_ExtraExchangePurchaseInfo(MaterialExchanges())
        );

    public override void Req_ExtraExchangedItem(
        int changeIndex,
        int exchangeCount,
        Action<Error_Exchange, List<ItemData>, List<CostData>, List<ExtraExchangeHistory>>? callback
    ) =>
        With(
            () => Design.GetData_ItemExchangeETCInfo(changeIndex),
            offer =>
            {
                var bought = Journal.Exchanges.CountOf(changeIndex);
                if (exchangeCount < 1 || exchangeCount > MaterialExchange.MaxExchanges(offer, bought))
                {
                    Park(ref Req_ExtraExchangedItemCallback, callback)
                        .Res_ExtraExchangedItem(Error_Exchange.FAILED_ITEM_EXCHANGE_COUNT, [], [], []);
                    return;
                }

                if (
                    !new Bill()
                        .Add(MaterialExchange.PriceOf(offer).Times(exchangeCount))
                        .Settle(out var stacks, out var purse)
                )
                    return;

                Journal.Exchanges.Take(changeIndex, offer.BuyLimitType, exchangeCount);
                Park(ref Req_ExtraExchangedItemCallback, callback)
                    .Res_ExtraExchangedItem(
                        Error_Exchange.SUCCESS,
                        [.. Gains(offer.ItemID, exchangeCount), .. stacks],
                        purse,
                        MaterialExchanges()
                    );
            }
        );

    private static List<ExtraExchangeHistory> MaterialExchanges() =>
        [
            .. Journal.Exchanges.Offers.Select(offer => new ExtraExchangeHistory
            {
                Index = offer,
                PurchaseCount = Journal.Exchanges.CountOf(offer),
            }),
        ];
}
