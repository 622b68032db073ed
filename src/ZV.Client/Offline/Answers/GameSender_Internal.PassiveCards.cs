using Shared;
using static ZV.Network.GameReceiver;
using PassiveCard = Shared.PassiveCard;

namespace ZV.Network;

// Every answer carries all the cards, as the board expects; they stay as they are when nobody pays.
public sealed partial class GameSender_Internal
{
    public override void Req_PassiveCardActivation(
        int cardOrder,
        int cardDirection,
        Action<List<PassiveCard>, List<ItemData>, List<CostData>>? callback
    )
    {
        var face = CardRows.Face(cardOrder, cardDirection) ?? new();
        var isPaid = new Bill().Add(CardPrices.ForActivation(face)).Settle(out var stacks, out var purse);
        Park(ref Res_PassiveCardActivationCallback, callback)
            .Res_PassiveCardActivation(
                isPaid ? WithNewCard(cardOrder, cardDirection) : [.. Me.PassiveCardList],
                isPaid ? stacks : [],
                isPaid ? purse : []
            );
    }

    public override void Req_PassiveCardEnchant(
        int cardOrder,
        int cardDirection,
        int round,
        Action<List<IntPair>, List<PassiveCard>, List<ItemData>, List<CostData>>? callback
    )
    {
        var cards = CardsTurnedTo(cardOrder, cardDirection);
        var raised = CardAt(cards, cardOrder, cardDirection);
        var isPaid = new Bill()
            .Add(CardPrices.ForEnchant(raised?.Lv ?? 0, round))
            .Settle(out var stacks, out var purse);
        var gains = isPaid && raised is not null ? Numbered(0, round, _ => RaiseCard(raised)) : [];
        Park(ref Res_PassiveCardEnchantCallback, callback)
            .Res_PassiveCardEnchant(
                gains,
                isPaid ? cards : [.. Me.PassiveCardList],
                isPaid ? stacks : [],
                isPaid ? purse : []
            );
    }

    public override void Req_PassiveCardReset(
        int cardOrder,
        int cardDirection,
        PassiveCardResetType costType,
        Action<List<PassiveCard>, List<ItemData>, List<CostData>>? callback
    )
    {
        var level = CardAt(Me.PassiveCardList, cardOrder, cardDirection)?.Lv;
        var isPaid = new Bill()
            .Add(CardPrices.ForReset(level ?? 0, costType) ?? new(0))
            .Settle(out var stacks, out var purse);
        Park(ref Res_PassiveCardResetCallback, callback)
            .Res_PassiveCardReset(
                isPaid ? WithNewCard(cardOrder, cardDirection) : [.. Me.PassiveCardList],
                isPaid ? stacks : [],
                isPaid ? purse : []
            );
    }

    public override void Req_PassiveCardChange(int cardOrder, int cardDirection, Action<List<PassiveCard>>? callback) =>
        Park(ref Res_PassiveCardChangeCallback, callback)
            .Res_PassiveCardChange(CardsTurnedTo(cardOrder, cardDirection));

    public override void Req_PassiveCardInfo(Action<List<PassiveCard>>? callback) =>
        Park(ref Res_PassiveCardInfoCallback, callback)
            .Res_PassiveCardInfo([.. OfflineAccount.Progress?.PassiveCards ?? []]);

    private static PassiveCard? CardAt(List<PassiveCard> cards, int order, int direction) =>
        cards.Find(card => card.CardOrder == order && card.Direction == direction);

    private static List<PassiveCard> CardsTurnedTo(int order, int direction)
    {
        var cards = Me.PassiveCardList.ConvertAll(card => card.Copy());
        foreach (var card in cards.Where(card => card.CardOrder == order))
            card.IsUsed = card.Direction == direction;
        return cards;
    }

    private static List<PassiveCard> WithNewCard(int order, int direction)
    {
        var fresh = new PassiveCard
        {
            CardOrder = order,
            Direction = (byte)direction,
            IsUsed = true,
        };
        RaiseCard(fresh);
        return [.. CardsTurnedTo(order, direction).Where(card => card.CardOrder != order || !card.IsUsed), fresh];
    }

    /// <summary>Adds a level, with gains drawn from its ranges.</summary>
    private static IntPair RaiseCard(PassiveCard card)
    {
        var group = CardRows.Face(card.CardOrder, card.Direction)?.EnchantGroup ?? 0;
        if (CardRows.Step(group, card.Lv + 1) is not { } step)
            return new();

        var gains = new IntPair
        {
            First = Rng.Range(step.CardStatValue01_Min, step.CardStatValue01_Max + 1),
            Second = Rng.Range(step.CardStatValue02_Min, step.CardStatValue02_Max + 1),
        };
        (card.Lv, card.Stat1, card.Stat2) = (step.CardLevel, step.CardStatID01, step.CardStatID02);
        card.Value1 += gains.First;
        card.Value2 += gains.Second;
        return gains;
    }
}
