/*
 * Applies the stats of equipment to a hero and works out which armour sets a list of items forms.
 * Both the path for one item and the path for sets end in Change, so whatever was added has to be
 * taken off later with the same lines. Two static dictionaries answer lookups by hero and by
 * piece. BuildSetItemDictionary must run first; until then those lookups give null and 0.
 */
namespace ZV;

public static partial class ItemHelper
{
    private const int ArmorSlots = 4;

    private static Dictionary<int, List<int>>? setItemDictForHero;
    private static Dictionary<(int Hero, int Item), int>? setItemDictForItem;

    /// <summary>
    /// Adds the item's stats to the hero when it is equipped, else takes them off. The caller recalculates.
    /// </summary>
    public static void ChangeStatByEquipment(HeroRef? hero, Item item) =>
        ChangeStatByEquipment(hero, item, item.IsEquipped());

    /// <summary>
    /// Takes the direction from the caller instead of the item's own state. A hero who is not in
    /// the world is left alone, and only the player's own hero has a second stat object to keep in
    /// step.
    /// </summary>
    public static void ChangeStatByEquipment(HeroRef? hero, Item item, bool add)
    {
        if (hero.InWorld() is not { } wearer)
            return;

        var lines = item.GetAllStatInfoList();
        wearer.getStat().Change(lines, add);
        if (IsMyHero(wearer))
            wearer._StatForBattlePower?.Change(lines, add);
    }

    /// <summary>What these pieces of equipment give, each and as sets.</summary>
    public static List<ItemStatInfo> StatsOfWorn(List<Item> equipped) =>
        [
            .. equipped.Where(item => item.IsEquipment).SelectMany(item => item.GetAllStatInfoList()),
            .. CheckSetItemInfo(equipped).SelectMany(set => set.Bonuses()),
        ];

    public static void ChangeStatBySetItem(UnitStat stat, UnitStat? battlePowerStat, List<Item> equipped, bool add)
    {
        // Made into a list once because it may be applied twice. Removal needs the same pieces as
        // the earlier addition, since the bonuses are worked out afresh from the list.
        var bonuses = CheckSetItemInfo(equipped).SelectMany(set => set.Bonuses()).ToList();
        stat.Change(bonuses, add);
        battlePowerStat?.Change(bonuses, add);
    }

    /// <summary>The sets of which two pieces or more are among the items.</summary>
    public static List<CompleteSetItemInfo> CheckSetItemInfo(List<Item> items)
    {
        List<CompleteSetItemInfo> tallies = [.. Enumerable.Range(0, ArmorSlots).Select(_ => new CompleteSetItemInfo())];
        // Exists stops at the first tally that accepts the piece, so no piece goes into two sets.
        // A piece that all the tallies refuse is dropped.
        foreach (var armor in items.Where(item => item.MiddleCategory == IC_Middle_Armor))
            _ = tallies.Exists(tally => tally.CheckAndPush(armor));
        return tallies.FindAll(tally => tally.CompleteCount > 1);
    }

    public static void BuildSetItemDictionary()
    {
        if (setItemDictForHero is not null)
            return;

        var sets = Design.GetAllData_SetItemInfo().Values;
        setItemDictForHero = sets.GroupBy(set => set.BindHero, set => set.Index)
            .ToDictionary(hero => hero.Key, hero => hero.ToList());
        setItemDictForItem = [];
        foreach (var set in sets)
        {
            // TryAdd keeps the first set when a hero's piece occurs in several, and a repeated key
            // does not throw.
            foreach (var piece in (int[])[set.SetBoots, set.SetChest, set.SetGlove, set.SetHead])
                setItemDictForItem.TryAdd((set.BindHero, piece), set.Index);
        }
    }

    public static List<int>? GetSetItemList(int heroID) => setItemDictForHero?.GetValueOrDefault(heroID);

    public static int GetSetId(int heroID, int itemID) => setItemDictForItem?.GetValueOrDefault((heroID, itemID)) ?? 0;

    /// <summary>Adds or subtracts stat lines without recalculating.</summary>
    public static void Change(this UnitStat stat, IEnumerable<ItemStatInfo> lines, bool add)
    {
        foreach (var (type, value) in lines)
        {
            if (add)
                stat.increase(type, value);
            else
                stat.decrease(type, value);
        }
    }
}
