/*
 * Keeps the board and the storage as two lists, plus a snapshot of the board and the player's
 * current selection. Additions and removals go through Change, which picks the list by storage
 * type and, for the board, has Logic.Talisman update the hero's stats. Input_Data swaps both lists
 * without that update. Sorting reorders the two lists in place, so lists handed out earlier change
 * with them.
 */
using Shared;
using ZV.UI;

namespace ZV;

/// <summary>The talismans on the hero's board and in the talisman storage.</summary>
public sealed class TalismanContainer
{
    /// <summary>
    /// A list separate from the board, so talismans added to or taken off the board later do not
    /// alter the snapshot.
    /// </summary>
    private readonly List<TalismanData> _list_db_data_equip_prv = [];
    private readonly List<TalismanData> _listSelectTalisman = [];
    private List<TalismanData> _list_db_data_equip = [];
    private List<TalismanData> _list_db_data_inven = [];

    /// <summary>The number of open cells on the board.</summary>
    public int EquipSize { get; set; }
    public int InvenSize { get; set; }

    /// <summary>Talismans on the board take up storage too.</summary>
    public int GetRemainInvenSize() => InvenSize - _list_db_data_inven.Count - _list_db_data_equip.Count;

    /// <summary>
    /// Takes over the given list objects themselves, so the caller's later changes to them show
    /// here and bypass the stat update in Change.
    /// </summary>
    public void Input_Data(List<TalismanData> list_db_data_equip, List<TalismanData> list_db_data_inven) =>
        (_list_db_data_equip, _list_db_data_inven) = (list_db_data_equip, list_db_data_inven);

    public List<TalismanData> GetEquipList() => _list_db_data_equip;

    public List<TalismanData> GetInvenList() => _list_db_data_inven;

    /// <summary>The board as it was when its stats were last put on the hero.</summary>
    public List<TalismanData> GetEquipPrvList() => _list_db_data_equip_prv;

    public void SetEquipPrvList() => _list_db_data_equip_prv.Replace(_list_db_data_equip);

    public void AddData(TalismanStorageType storage_type, TalismanData data) =>
        Change(storage_type, list => list.Add(data));

    /// <summary>
    /// The error reports a storage type that has no list. An index that is not found goes
    /// unreported, and on the board it still sets off the stat update.
    /// </summary>
    public void RemoveData(TalismanStorageType storage_type, long idx)
    {
        if (!Change(storage_type, list => list.RemoveOne(talisman => talisman.ItemIdx == idx)))
            Logger.error("TalismanStorageType이 {0}인데, 데이터 제거를 시도했다!", storage_type);
    }

    /// <summary>In two steps, so that the old record's stats leave the hero before the new one's arrive.</summary>
    public void ChangeData(TalismanData talismanData)
    {
        // The old record is looked for in the new record's storage, so both must have the same
        // StorageType. If there is none, the call amounts to an add; otherwise the new record
        // moves to the end of the list.
        Change(talismanData.StorageType, list => list.RemoveOne(talisman => talisman.ItemIdx == talismanData.ItemIdx));
        AddData(talismanData.StorageType, talismanData);
    }

    public List<TalismanData> GetSelectTalisman() => _listSelectTalisman;

    public void AddSelectTalisman(TalismanData talismanData)
    {
        if (!_listSelectTalisman.Contains(talismanData))
            _listSelectTalisman.Add(talismanData);
    }

    /// <summary>
    /// Null adds nothing. Unlike the overload for one talisman, this one does not check for
    /// duplicates.
    /// </summary>
    public void AddSelectTalisman(List<TalismanData>? talismanDataList) =>
        _listSelectTalisman.AddRange(talismanDataList ?? []);

    public void RemoveSelectTalisman(TalismanData talismanData) => _listSelectTalisman.Remove(talismanData);

    public void ClearSelectTalisman() => _listSelectTalisman.Clear();

    public List<long> GetSelectTalismanUIDsList() => _listSelectTalisman.ConvertAll(talisman => talisman.ItemIdx);

    /// <summary>
    /// Searches the storage first and then the board; null if neither holds the index.
    /// </summary>
    public TalismanData? GetTalismanDataByIdx(long talismanIdx) =>
        _list_db_data_inven.Concat(_list_db_data_equip).FirstOrDefault(talisman => talisman.ItemIdx == talismanIdx);

    public bool ExistsInvenByZParamID(int zparamID) => GetHaveTalismanByZParamID(zparamID) is not null;

    /// <summary>
    /// Looks in the storage alone, so a talisman placed on the board does not count as one in hand.
    /// </summary>
    public TalismanData? GetHaveTalismanByZParamID(int zparamID) =>
        _list_db_data_inven.Find(talisman => talisman.ZParamID == zparamID);

    /// <summary>
    /// Returns nothing despite its name: it sorts the board and the storage in place.
    /// </summary>
    public void GetSortBySortType(ItemSortType sortType, bool descending)
    {
        // Grade takes this sign as it is, while the other keyed sorts take it negated: descending
        // gives Grade -1 and Name 1. Basic ignores the direction.
        var order = descending ? -1 : 1;
        var byKey = sortType switch
        {
            ItemSortType.Grade => Comparisons.By((TalismanData talisman) => talisman.TalismanLvGroup, order),
            ItemSortType.Name => Comparisons.By((TalismanData talisman) => Names.Item(talisman.ZParamID), -order),
            ItemSortType.Stat => Comparisons.ByCostly<TalismanData, int>(ItemHelper.GetBattlePowerByTalisman, -order),
            ItemSortType.Basic => GetDefaultSortByTalisman,
            ItemSortType.OptionCount => Comparisons.By(
                (TalismanData talisman) => talisman.TalismanOptionDataList.Count,
                -order
            ),
            ItemSortType.TalismanSize => Comparisons.By<TalismanData, int>(CellsOf, -order),
            _ => null,
        };
        // An unknown sort type leaves both lists in their present order.
        if (byKey is null)
            return;

        // List.Sort does not keep equal entries in order, so ties on the chosen key fall through
        // to the default order, which ends with the item index.
        var comparison = Comparisons.Chain(byKey, GetDefaultSortByTalisman);
        _list_db_data_equip.Sort(comparison);
        _list_db_data_inven.Sort(comparison);
    }

    /// <summary>
    /// Highest grade first, then enchant level, then option count, by placing b's values on the
    /// left. ItemIdx is not swapped, so the lower index wins a tie. For grades 3 (a) and 5 (b),
    /// comparing 5 with 3 is positive and b comes first.
    /// </summary>
    public int GetDefaultSortByTalisman(TalismanData a, TalismanData b) =>
        (b.TalismanLvGroup, b.EnchantLevel, b.TalismanOptionDataList.Count, a.ItemIdx).CompareTo(
            (a.TalismanLvGroup, a.EnchantLevel, a.TalismanOptionDataList.Count, b.ItemIdx)
        );

    public TalismanData Cheat_CreateTalismanData(long idx, int id) => new() { ItemIdx = idx, ZParamID = id };

    /// <summary>
    /// The area on the board: a talisman 2 wide and 3 high counts 6 cells. One without a design row
    /// counts 0.
    /// </summary>
    private static int CellsOf(TalismanData talisman) =>
        Design.GetData_TalismanBase(talisman.TalismanIndex) is { } row ? row.TalismanWidth * row.TalismanHeight : 0;

    /// <summary>
    /// Returns false, without running the change, for a storage type that has no list here.
    /// </summary>
    private bool Change(TalismanStorageType storage, Action<List<TalismanData>> change)
    {
        switch (storage)
        {
            case TalismanStorageType.Inven:
                change(_list_db_data_inven);
                return true;
            case TalismanStorageType.Equip:
                change(_list_db_data_equip);
                // Comes after the change, so that the update finds the board as it now stands.
                Logic.Talisman.UpdateTalismanStatToMainHero(is_world_enter: false);
                return true;
            default:
                return false;
        }
    }
}
