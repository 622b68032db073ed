/*
 * Builds the static player state that account tests start from and offers helpers to change it
 * without a server. The constructor creates the singletons, fills in the hero and then prepares
 * the containers. Record makes an item as the server would describe it, Own puts one in the bag,
 * and Give, SetServerClock and Total cover currency and time.
 */
using Shared;
using ZV.Network;

namespace ZV.Tests;

/// <summary>A client whose level-10 Verere warrior has just entered the world, with every container empty.</summary>
public abstract class AccountTest : ClientTest
{
    protected const long HeroIdx = 77;

    /// <summary>
    /// Gives each record its own index within a test; xUnit creates a new instance for every test,
    /// so counting restarts at 1.
    /// </summary>
    private long _nextIdx = 1;

    /// <param name="design">Rows to add to the sample's, or to replace.</param>
    protected AccountTest(string? design = null)
        : base(design)
    {
        Account._createSingleton();
        ContentsVersionController._createSingleton();
        ContentsHideInfo._createSingleton();
        Me.CurrentAlliance = AllianceType.Verere;
        Me.CurrentHeroID = _ID_Hero.H_Warrior;
        Me.CurrentHeroData = new()
        {
            HIDX = HeroIdx,
            ZParamID = (int)_ID_Hero.H_Warrior,
            Level = 10,
        };
        Me.CurrentHeroList = [];
        // Comes after the hero and alliance are set, so that data is in place when the containers
        // are prepared.
        Me.prepareContainers(reconnectionProcess: false);
    }

    protected static ItemContainer Bag => Holdings.Bag;

    /// <summary>
    /// The name must exist in the design tables, because its row is read to choose the state:
    /// jewellery goes to the jewel box, everything else to the inventory.
    /// </summary>
    protected virtual ItemData Record(string name, int stack = 1, int level = 0, int breaks = 0) =>
        new()
        {
            ItemIdx = _nextIdx++,
            ZParamID = Id(name),
            ItemStack = stack,
            EnchantLevel = (short)level,
            BreakCount = (byte)breaks,
            ItemState =
                Design.GetData_Item(Id(name))!.Middle == IC_Middle_jewellery ? ItemState.JewelBox : ItemState.Inven,
        };

    /// <summary>
    /// Adds to the bag directly, so no request or reward message is involved. It goes through
    /// Record, so an override there applies here too.
    /// </summary>
    protected Item Own(string name, int stack = 1, int level = 0, int breaks = 0)
    {
        Item item = new(Record(name, stack, level, breaks));
        Bag.AddItem(item);
        return item;
    }

    /// <summary>
    /// Sets the amount and does not add to it: giving 0 InventorySize leaves no room at all.
    /// </summary>
    protected static void Give(CurrencyType type, int amount) =>
        Me.CurrencyContainer.SetCurrency(type, amount, _ID_XRL_Action_ID.XRL_ACTION_NONE, 0);

    /// <param name="untilReset">Seconds until the daily reset.</param>
    protected static void SetServerClock(DateTime now, int untilReset = 0) =>
        Me.TimeContainer.SetDailyResetTimeInfo(
            new()
            {
                Year = now.Year,
                Month = now.Month,
                Day = now.Day,
                Hour = now.Hour,
                Min = now.Minute,
                Sec = now.Second,
                RemainTimeDailyToReset = untilReset,
            }
        );

    /// <summary>What the server tells after a change: how much of it there is now.</summary>
    protected static List<CostData> Total(CurrencyType type, int amount) =>
        [new() { CostSet = CostSets.Of(type, amount) }];

    /// <summary>
    /// Keeps the dictionary's enumeration order, which matters when the array is compared with an
    /// expected list.
    /// </summary>
    protected static (_ID_StatInfo, int)[] Stats(Dictionary<_ID_StatInfo, int> sums) =>
        [.. sums.Select(sum => (sum.Key, sum.Value))];
}
