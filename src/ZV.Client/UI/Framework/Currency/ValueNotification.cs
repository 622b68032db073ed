/*
 * Passes new values to callbacks registered under a currency type or an item number. The two kinds
 * have separate Topics, so equal numbers do not meet, and each Notification calls the listeners of
 * its key at once, in the order they registered. The lists are static and hold their callbacks
 * until Unregister or Clear, so a widget has to unregister before it goes away.
 */
namespace ZV.UI;

/// <summary>Tells the widgets that show a currency, a count or an item's total that it has changed.</summary>
public static class ValueNotification
{
    private static readonly Topics<Type> _notiCurrncyDict = new();
    private static readonly Topics<int> _notiItemDict = new();

    /// <summary>A currency has the number of its <see cref="CurrencyType"/>.</summary>
    public enum Type
    {
        None = 0,
        Dia = 513,
        /// <summary>
        /// Members without a number count on from the one above: this is 514, and GuildCoin is
        /// 1282. A new one in the middle shifts those after it, and breaks the cast from
        /// CurrencyType.
        /// </summary>
        Ruby,
        Gold = 768,
        BloodWing = 1025,
        GoldTicket,
        ExpTicket,
        GolemTicket,
        ChallengeTicket,
        EliteTickets,
        RaidTicket,
        DeathMatchAITicket,
        DeathMatchPVPTicket,
        EventTicket = 1036,
        FriendPoint = 1281,
        GuildCoin,
        AllianceCoin,
        Ether,
        FieldBossCoin,
        OutLawPoint,
        EnchantLV,
        BaseStat1,
        BaseStat2,
        BaseStat3,
        BaseStat4,
        RandomStat1,
        RandomStat2,
        RandomStat3,
        RandomStat4,
        RandomStat5,
        DungeonEnterCount,
        DungeonClearRank,
        DungeonRemainTime,
        ChallengeTowerClear,
        Max,
        FriendMember = 1537,
        InventorySize,
        WarehouseSize,
        PassiveSkillPoint = 1793,
        FirstSkillPoint,
        Mileage = 3328,
    }

    public static void Register(Type destType, Action<int> callbackAction) =>
        _notiCurrncyDict.Add(destType, callbackAction);

    public static void Register(int itemID, Action<int> callbackAction) => _notiItemDict.Add(itemID, callbackAction);

    public static void Unregister(Type destType, Action<int> callbackAction) =>
        _notiCurrncyDict.Remove(destType, callbackAction);

    public static void Unregister(int itemID, Action<int> callbackAction) =>
        _notiItemDict.Remove(itemID, callbackAction);

    public static void Notification(Type destType, int finalValue) => _notiCurrncyDict.Tell(destType, finalValue);

    public static void Notification(int itemID, int finalValue) => _notiItemDict.Tell(itemID, finalValue);

    public static void Clear()
    {
        _notiCurrncyDict.Clear();
        _notiItemDict.Clear();
    }

    private sealed class Topics<TKey>
        where TKey : notnull
    {
        private readonly Dictionary<TKey, List<Action<int>>> _listeners = [];

        public void Add(TKey key, Action<int> callback)
        {
            _listeners.TryAdd(key, []);
            // A callback is kept once per key, so registering twice needs only one removal.
            if (!_listeners[key].Contains(callback))
                _listeners[key].Add(callback);
        }

        public void Remove(TKey key, Action<int> callback) => _listeners.GetValueOrDefault(key)?.Remove(callback);

        public void Clear() => _listeners.Clear();

        // Listeners may come and go meanwhile.
        public void Tell(TKey key, int value)
        {
            if (!_listeners.TryGetValue(key, out var listeners))
                return;

            // If A in [A, B, C] removes itself, B moves to index 0; the mismatch steps i back and
            // B is still called. Count is read anew each time, so a listener added meanwhile is
            // reached in the same round.
            for (var i = 0; i < listeners.Count; i++)
            {
                var listener = listeners[i];
                listener(value);
                if (i < listeners.Count && listeners[i] != listener)
                    i--;
            }
        }
    }
}
