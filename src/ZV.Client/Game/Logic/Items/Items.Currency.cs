/*
 * Applies currency totals from the server, notifies watchers and refreshes the badges that depend
 * on them. updateCurrency is the checked route, with the cap test and recharge times, and stores
 * each accepted total through SetCurrency. ReceivedUpdateCostDataList wraps it for answers whose
 * gold may count towards a finished dungeon, and must measure that gain before the total is
 * stored.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

// The amount of a cost entry is the currency's new total, never a difference.
public static partial class Items
{
    /// <summary>Applies the changed currencies of an answer.</summary>
    public static void updateCurrency(List<CostData> cost_data_list, _ID_XRL_Action_ID action_id, int item_id = 0)
    {
        // Collects only accepted currencies, so that each badge is refreshed at most once, after
        // all totals are in place.
        HashSet<CurrencyType> changed = [];
        foreach (var cost in cost_data_list)
        {
            var type = CurrencyContainer.ConvertToCurrencyType(cost.CostSet);
            if (type == CurrencyType.Item)
            {
                // Items are logged and skipped here; updateItems handles them.
                Logger.error("재화 업데이트인데 아이템타입이 왔네...?{0} {1}", cost.CostSet.Param, cost.CostSet.Amount);
            }
            else if (cost.CostSet.Amount >= Holdings.Of(type) && Me.CurrencyContainer.IsCurrencyFull(type))
            {
                // A full currency still accepts a lower total, so spending works at the cap. With
                // 100 held at the cap, a total of 80 is stored, while 100 or 120 only shows this
                // message.
                Prompts.Tell(T_SYSTEM_MESSAGE_FULLCURRENCY, Names.Currency(type));
            }
            else
            {
                NoteRecharge(cost);
                SetCurrency(type, cost.CostSet.Amount, action_id, item_id);
                changed.Add(type);
            }
        }

        if (changed.Contains(CurrencyType.BloodWing) && Options.AllowsReminders)
            ZaltNotifications.SetLocalPush_Ticket(true);
        if (changed.Contains(CurrencyType.Gold))
        {
            RefreshCompanionBadges();
            ActiveSkill.RefreshSkillBadge();
        }
        if (changed.Contains(CurrencyType.Ether))
            Wing.RefreshBadge();
        if (changed.Contains(CurrencyType.EventTicket))
            EventDungeon.RefreshEventDungeonUI();
        Shop.CheckBadge();
    }

    public static void ReceivedUpdateCostDataList(List<CostData> costDataList, _ID_XRL_Action_ID action_id)
    {
        // GainsOf is lazy and reads the holdings as it is enumerated, so this loop has to finish
        // before updateCurrency. With 300 gold held, a total of 450 counts as 150. Only the first
        // gold entry is counted.
        foreach (var gold in GainsOf(costDataList, CurrencyType.Gold).Take(1))
            CountFinishGold(gold);
        updateCurrency(costDataList, action_id);
        // This pass also reaches entries that updateCurrency turned away at the cap, so their
        // recharge times are still passed on.
        costDataList.ForEach(NoteRecharge);
    }

    /// <summary>Sets a total and tells its watchers, without the cap test and the badges.</summary>
    internal static void SetCurrency(CurrencyType type, int amount, _ID_XRL_Action_ID action, int itemID = 0)
    {
        // The total is stored before the notification, so that watchers reading the container see
        // the new amount. The cast relies on both enums using the same numbers for a currency.
        Me.CurrencyContainer.SetCurrency(type, amount, action, itemID);
        ValueNotification.Notification((ValueNotification.Type)type, amount);
    }

    /// <summary>Says so when the currency is at its cap; the text takes the currency's name.</summary>
    public static bool RefusesFull(CurrencyType currency, _ID_TextTable title, _ID_TextTable text)
    {
        if (!Me.CurrencyContainer.IsCurrencyFull(currency))
            return false;

        Prompts.Notice(title, text.Text(Names.Currency(currency)));
        return true;
    }

    public static bool RefusesRewardOverflow(CurrencyType currency) =>
        RefusesFull(currency, T_MB_MESSAGE_TITLE_RECEIPT_COSTOVER, T_MB_MESSAGE_DONT_RECEIPT_COSTOVER);

    private static List<CostData> TotalOf(CurrencyType type, int amount) =>
        [new() { CostSet = CostSets.Of(type, amount) }];

    private static IEnumerable<int> GainsOf(List<CostData> unapplied, CurrencyType type) =>
        unapplied
            .Where(cost => CurrencyContainer.ConvertToCurrencyType(cost.CostSet) == type)
            .Select(cost => cost.CostSet.Amount - Holdings.Of(type));

    private static void NoteRecharge(CostData cost)
    {
        var type = CurrencyContainer.ConvertToCurrencyType(cost.CostSet);
        if (CurrencyContainer.IsRecharged(type))
            Me.DungeonManager.UpdateChargedRemainTime(type, cost.ChargedRemainTime);
    }

    private static void CountFinishGold(int gold)
    {
        // Gold counts only once the elite dungeon or raid has ended; in other modes, or while play
        // goes on, it is ignored here.
        if (Mode<GameMode.Dungeon_Elite>() is { _gameEnd: true } elite)
            elite.AddGainGoldAtDungeonFinish(gold);
        else if (Mode<GameMode.MultiRaid>() is { } raid && raid.IsGameEnd())
            raid.AddGainGoldAtDungeonFinish(gold);
    }
}
