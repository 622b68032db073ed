/*
 * Joins the design rows of the collection book with the server's records of what the player
 * registered. Init must run first, since the group queries read the dictionaries it builds and
 * find nothing before that. Input_Data_Collections_Current then brings in the records, from which
 * counts, completion and diamond prices are worked out on each call. The granted stats are not:
 * they change only when Build_Completed_Collection_Stat is called after new records arrive.
 */
using Shared;
using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>The collection book: its entries, what has been registered in them, and the stats they grant.</summary>
public sealed partial class CollectionContainer
{
    /// <summary>
    /// Kept apart from the current records, so a new server list leaves it alone until
    /// UpdatePrvCollection is called.
    /// </summary>
    private readonly List<Collection> _list_db_collection_for_stat_calc = [];
    private readonly StatTotals _offered = new();
    private readonly StatTotals _granted = new();
    private List<Collection> _list_db_collection_current = [];
    private int _NextUpdateUnixTime;

    /// <summary>Every row of each group, its head included.</summary>
    public Dictionary<int, List<Data_CollectionInfo>> Dic_Group_Collection_List { get; private set; } = [];

    /// <summary>The entries of each type, without the group heads.</summary>
    public Dictionary<CollectionType, List<Data_CollectionInfo>> Dic_Collectiontype_List { get; private set; } = [];
    public Dictionary<_ID_StatInfo, int> Dic_Completed_Collection_Stat => _granted.Overall;
    public Dictionary<_ID_StatInfo, int> Dic_Total_Collection_Stat => _offered.Overall;

    private static IEnumerable<Data_CollectionInfo> AllRows => Design.GetAllData_CollectionInfo().Values;

    public void Init()
    {
        Dic_Group_Collection_List = AllRows
            .GroupBy(row => row.GroupIndex)
            .ToDictionary(rows => rows.Key, rows => rows.ToList());
        // Heads are filtered after the grouping, so a type that has only heads still gets a key,
        // with an empty list.
        Dic_Collectiontype_List = AllRows
            .GroupBy(row => (CollectionType)row.CollectionType)
            .ToDictionary(rows => rows.Key, rows => rows.Where(IsEntry).ToList());
        _offered.Rebuild(AllRows);
    }

    public void Input_Data_Collections_Current(List<Collection> collection_list, int NextUpdateUnixTime)
    {
        // Keeps the caller's list itself, so later changes to that list show up here.
        _list_db_collection_current = collection_list;
        // Zero or a negative time means no news; the earlier time stays.
        if (NextUpdateUnixTime > 0)
            _NextUpdateUnixTime = NextUpdateUnixTime;
    }

    /// <summary>
    /// A completed record whose index has no design row gives null, which OfType drops.
    /// </summary>
    public void Build_Completed_Collection_Stat() =>
        _granted.Rebuild(
            _list_db_collection_current
                .Where(record => record.complete)
                .Select(record => Design.GetData_CollectionInfo(record.index))
                .OfType<Data_CollectionInfo>()
        );

    /// <summary>Remembers the records whose stats are now on the hero.</summary>
    public void UpdatePrvCollection(List<Collection> list_collection) =>
        _list_db_collection_for_stat_calc.Replace(list_collection);

    public void ClearPrvCollectionList() => _list_db_collection_for_stat_calc.Clear();

    public List<Collection> GetDBCollectionList() => _list_db_collection_current;

    public List<Collection> GetDBPrvCollectionList() => _list_db_collection_for_stat_calc;

    public int GetNextUpdateUnixTime() => _NextUpdateUnixTime;

    public Dictionary<_ID_StatInfo, int>? GetTotaCollectionDic(CollectionType collection_type) =>
        _offered.ByType.GetValueOrDefault(collection_type);

    public Dictionary<_ID_StatInfo, int>? GetCompletedCollectionDic(CollectionType collection_type) =>
        _granted.ByType.GetValueOrDefault(collection_type);

    /// <summary>
    /// An entry without a record counts as 0 registered.
    /// </summary>
    public int GetRegisterdCount(int index) => RecordOf(index)?.count ?? 0;

    public bool IsSingleOrSubComplete(int index) => RecordOf(index)?.complete == true;

    /// <summary>
    /// Takes the index of any row in the group, not the group index. The head must be complete as
    /// well. The non-empty pattern matters because TrueForAll is true for an empty list, which
    /// would make an unknown index complete.
    /// </summary>
    public bool IsAllComplete(int index) =>
        GroupOfRow(index) is [_, ..] rows && rows.TrueForAll(row => IsSingleOrSubComplete(row.Index));

    public int GetChildCompleteCount(int index) => GroupOfRow(index).Count(row => IsSingleOrSubComplete(row.Index));

    /// <summary>
    /// Counts every row, head included, as GetChildCompleteCount does, so the two numbers can be
    /// compared.
    /// </summary>
    public int GetTotalChildItemCountByGroupIndex(int group_index) => Group(group_index).Count;

    /// <summary>
    /// A Single entry has no separate head and stands for its own group; null when the group is
    /// unknown.
    /// </summary>
    public Data_CollectionInfo? GetMainItemByGroupIndex(int group_index) =>
        Group(group_index)
            .Find(row => (GroupType)row.GroupType is GroupType.GroupType_Main or GroupType.GroupType_Single);

    /// <summary>
    /// The diamonds that finish an entry: its price less the share already registered, and 1 at the least.
    /// </summary>
    public int GetSubDiaDemand(int index)
    {
        // An unknown row or a zero demand costs nothing; the latter would otherwise divide by
        // zero.
        if (Design.GetData_CollectionInfo(index) is not { DemandValue: not 0 } row)
            return 0;

        // With 1 of 4 registered and DiaValue 50 the price is 37.5, cut to 37. With 3 of 4 and
        // DiaValue 2 it is 0.5, raised to 1 so that an unfinished entry is not free. A full entry
        // gives 0.
        var price = (1f - (float)GetRegisterdCount(index) / row.DemandValue) * row.DiaValue;
        return price is > 0f and < 1f ? 1 : (int)price;
    }

    /// <summary>
    /// Each entry is rounded before the sum, so prices of 37.5 and 0.5 add up to 37 + 1 = 38.
    /// </summary>
    public int GetMainItemDiaDemand(int group_index) =>
        Group(group_index).Where(IsEntry).Sum(row => GetSubDiaDemand(row.Index));

    private static bool IsEntry(Data_CollectionInfo row) => (GroupType)row.GroupType != GroupType.GroupType_Main;

    private Collection? RecordOf(int index) => _list_db_collection_current.Find(record => record.index == index);

    /// <summary>
    /// An unknown group gives an empty list, which spares callers a null check.
    /// </summary>
    private List<Data_CollectionInfo> Group(int groupIndex) =>
        Dic_Group_Collection_List.GetValueOrDefault(groupIndex) ?? [];

    private List<Data_CollectionInfo> GroupOfRow(int index) =>
        Design.GetData_CollectionInfo(index) is { } row ? Group(row.GroupIndex) : [];

    /// <summary>
    /// Sums the stats of a set of rows, overall and by type; one instance serves the whole book,
    /// another the completed entries.
    /// </summary>
    private sealed class StatTotals
    {
        public Dictionary<_ID_StatInfo, int> Overall { get; } = [];
        public Dictionary<CollectionType, Dictionary<_ID_StatInfo, int>> ByType { get; } =
            Enum.GetValues<CollectionType>().ToDictionary(type => type, _ => new Dictionary<_ID_StatInfo, int>());

        public void Rebuild(IEnumerable<Data_CollectionInfo> rows)
        {
            // Cleared in place rather than replaced, because callers may hold these dictionaries
            // through the public getters.
            Overall.Clear();
            foreach (var sums in ByType.Values)
                sums.Clear();

            foreach (var row in rows.Where(row => row.StatID != 0))
            {
                Overall.AddStat((_ID_StatInfo)row.StatID, row.StatValue);
                // A type outside the enum is logged and missing from ByType, but its stat is
                // already in Overall.
                if (ByType.TryGetValue((CollectionType)row.CollectionType, out var sums))
                    sums.AddStat((_ID_StatInfo)row.StatID, row.StatValue);
                else
                    Logger.error("지원하지 않는 CollectionType : {0}", row.CollectionType);
            }
        }
    }
}
