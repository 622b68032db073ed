using Shared;
using ZV.UI;
using Card = Shared.PassiveCard;

namespace ZV.Logic;

/// <summary>Two-faced passive cards.</summary>
public static partial class PassiveCard
{
    private static WigPassiveCardList? CardList =>
        ActiveSkill.OpenSkillWindow is null ? null : WorldScreen.Widget<WigPassiveCardList>();
    private static WigPassiveCardEffectViewer? SetViewer =>
        ActiveSkill.OpenSkillWindow is null ? null : WorldScreen.Widget<WigPassiveCardEffectViewer>();

    public static void ReqPassiveCardInfo(Action? callback) =>
        Server.Req_PassiveCardInfo(
            Prompts.Awaiting<List<Card>>(cards =>
            {
                Me.PassiveCardList = cards;
                callback?.Invoke();
            })
        );

    public static void ReqPassiveCardActivation(int cardOrder, int cardDirection, Action<List<Card>>? callback) =>
        Server.Req_PassiveCardActivation(
            cardOrder,
            cardDirection,
            Prompts.Awaiting<List<Card>, List<ItemData>, List<CostData>>(PayThen(callback))
        );

    /// <param name="round">How many enchants to try at once.</param>
    public static void ReqPassiveCardEnchant(
        int cardOrder,
        int cardDirection,
        int round,
        Action<List<IntPair>, List<Card>>? callback
    ) =>
        Server.Req_PassiveCardEnchant(
            cardOrder,
            cardDirection,
            round,
            Prompts.Awaiting<List<IntPair>, List<Card>, List<ItemData>, List<CostData>>(
                (results, cards, items, costs) =>
                {
                    Pay(items, costs);
                    callback?.Invoke(results, cards);
                }
            )
        );

    public static void ReqPassiveCardReset(
        int cardOrder,
        int cardDirection,
        PassiveCardResetType costType,
        Action<List<Card>>? callback
    ) =>
        Server.Req_PassiveCardReset(
            cardOrder,
            cardDirection,
            costType,
            Prompts.Awaiting<List<Card>, List<ItemData>, List<CostData>>(PayThen(callback))
        );

    /// <summary>Flips a card.</summary>
    public static void ReqPassiveCardChange(int cardOrder, int cardDirection, Action<List<Card>>? callback) =>
        Server.Req_PassiveCardChange(
            cardOrder,
            cardDirection,
            Prompts.Awaiting<List<Card>>(cards => callback?.Invoke(cards))
        );

    /// <summary>Takes over an answer's cards, whether or not the window is still open.</summary>
    public static void UpdateUI(List<Card> passiveCardList)
    {
        var power = MainHero.Power;
        ApplyPassiveCardStat(false);
        Me.PassiveCardList = passiveCardList;
        CardList?.RefreshUI(passiveCardList);
        SetViewer?.InitPassiveCardEffectList();
        ApplyPassiveCardStat(true);
        MainHero.ShowPowerRise(power);
    }

    public static int GetWindowDepth() => ActiveSkill.OpenSkillWindow?.PanelDepth ?? 0;

    public static void OpenPassiveCardActivateUI(int cardOrder, int CardDirection) =>
        CardList?.OpenPassiveCardActivateUI(cardOrder, CardDirection);

    public static void OpenPassiveCardEnchantUI(int cardOrder, int cardDirection, int level) =>
        CardList?.OpenPassiveCardEnchantUI(cardOrder, cardDirection, level);

    public static void OpenPassiveCardEnchantResultUI(
        int cardOrder,
        int cardDirection,
        int level,
        List<IntPair> resultList
    )
    {
        CardList?.OpenPassiveCardEnchantResultUI(cardOrder, cardDirection, level, resultList);
        SetViewer?.InitPassiveCardEffectList();
    }

    public static void OpenPassiveCardResetUI(int cardOrder, int CardDirection, int level) =>
        CardList?.OpenPassiveCardResetUI(cardOrder, CardDirection, level);

    public static void ShowPassiveCardActivateFX(int cardOrder, int CardDirection, Action? callback) =>
        Play(board => board.ShowPassiveCardActivateFX(cardOrder, CardDirection, callback), callback);

    public static void ShowPassiveCardEnchantFX(int cardOrder, int CardDirection, bool multiple, Action? callback) =>
        Play(board => board.ShowPassiveCardEnchantFX(cardOrder, CardDirection, multiple, callback), callback);

    public static void ShowPassiveCardResetFX(int cardOrder, int CardDirection, Action? callback) =>
        Play(board => board.ShowPassiveCardResetFX(cardOrder, CardDirection, callback), callback);

    private static Action<List<Card>, List<ItemData>, List<CostData>> PayThen(Action<List<Card>>? callback) =>
        (cards, items, costs) =>
        {
            Pay(items, costs);
            callback?.Invoke(cards);
        };

    private static void Pay(List<ItemData> items, List<CostData> costs)
    {
        Items.updateCurrency(costs, XRL_ACTION_AWAKEN_LEVEL_REWARD);
        Items.ReceiveItemList(items);
    }

    // The callback lifts the input shield or sends the request, so it runs without a board too.
    private static void Play(Action<WigPassiveCardList> effect, Action? callback)
    {
        if (CardList is { } board)
            effect(board);
        else
            callback?.Invoke();
    }
}
