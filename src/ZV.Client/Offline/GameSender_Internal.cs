using Shared;
using ZV.Rmi;
using ZV.UI;

namespace ZV.Network;

/// <summary>
/// The game server of offline play. It builds each answer from the client's own model and hands it to the receiver's
/// handler, so the rest of the game cannot tell. The answers are in Answers/, by topic.
/// </summary>
public sealed partial class GameSender_Internal : SilentGameSender
{
    /// <summary>What a match or a run takes to begin, and to end.</summary>
    private const int ReadySeconds = 3;
    private const int EndingSeconds = 2;

    private static long ITEM_IDX = 1;

    private LoggingCallback? _logger;

    private GameReceiver _receiver = null!;

    private static ItemContainer Bag => Holdings.Bag;
    private static HeroJournal Journal => HeroJournal.Current;
    private static RunLog Runs => Journal.DungeonRuns;

    public static ItemData _createItem(Data_Item row) => CreateItem(row.ID);

    public override void init(RmiProxy? proxy, IsConnected connected_callback, LoggingCallback logging_callback)
    {
        _logger = logging_callback;
        Log("Internal Sender Initialized !!!");
    }

    public override void setReceiver(IReceiver receiver) => _receiver = (GameReceiver)receiver;

    /// <summary>Answers carry a currency's new total, never the change.</summary>
    internal static CostData Total(CurrencyType currency, int total) =>
        new()
        {
            CostSet = CostSets.Of(currency, total),
            ChargedRemainTime = CurrencyContainer.IsRecharged(currency)
                ? HeroJournal.Current.Tickets.SecondsToRefill(currency, total)
                : 0,
        };

    internal static CostData Changed(CurrencyType currency, long change) => Total(currency, Plus(currency, change));

    private static void NextFrame(Action answer) => CoroutineDelegate.Instance.nextFrame(answer);

    /// <summary>
    /// Never comes if the hero leaves the map first. What must find it anywhere goes through
    /// <see cref="HeroJournal.Pending"/>.
    /// </summary>
    private static void After(float seconds, Action notice) => CoroutineDelegate.Instance.startTimer(seconds, notice);

    /// <summary>
    /// Turns down a request whose answer has no way to say no: the wait ends, and the player is told why.
    /// </summary>
    private static void Refuse(_ID_TextTable reason = T_OFFLINE_UNAVAILABLE)
    {
        Prompts.EndWait();
        Prompts.Tell(reason);
    }

    /// <summary>Answers on the next frame about what is found then, or refuses when nothing is.</summary>
    private static void With<T>(Func<T?> find, Action<T> answer)
        where T : class =>
        NextFrame(() =>
        {
            if (find() is { } found)
                answer(found);
            else
                Refuse();
        });

    private static List<T> Numbered<T>(int first, int count, Func<int, T> make) =>
        [.. Enumerable.Range(first, Math.Max(0, count)).Select(make)];

    /// <summary>A new stack, or a new piece with options of its own.</summary>
    private static ItemData CreateItem(int itemID, int stack = 1)
    {
        var row = Design.GetData_Item(itemID) ?? new();
        return new()
        {
            ItemIdx = ITEM_IDX++,
            ZParamID = itemID,
            ItemStack = stack,
            ItemState = row.IsJewel ? ItemState.JewelBox : ItemState.Inven,
            SubGrade = (byte)row.EquipmentSubGrade,
            RemainTime = row.PeriodOfUse * Constants.MINUTE_TO_SECOND,
            itemOptionDataList = DrawOptions(row.RandOptionGroupID, row.RandOptionCount, []),
            GrowthAttributeDataList = FirstGrowthOf(row),
        };
    }

    private static ItemData WithStack(Item item, int stack) => item.DBData.Copy(copy => copy.ItemStack = stack);

    private static int Plus(CurrencyType currency, long change) =>
        (int)Math.Clamp(Holdings.Of(currency) + change, 0, int.MaxValue);

    /// <summary>Leaves the callback where the live sender would, for the handler that is called next.</summary>
    private GameReceiver Park<T>(ref T? slot, T? callback)
        where T : Delegate
    {
        slot = callback;
        return _receiver;
    }

    private void Log(string format, params object?[] args) => _logger?.Invoke(format, args);
}
