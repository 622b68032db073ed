/*
 * Keeps the player's collection records current and turns completed entries into stats on the
 * hero. Replies and server pushes go through Store, which loads the records into the container,
 * rebuilds what is derived from them and then adds stats. The container holds a current and a
 * previous list, and only entries complete in the first but not in the second are added. Clearing
 * the previous list therefore adds everything again, which is right only for a hero without those
 * stats.
 */
using ZV.UI;

namespace ZV.Logic;

/// <summary>Collections, which the player fills with items, talismans or diamonds for a lasting stat.</summary>
public static class Collection
{
    /// <summary>
    /// Passed as the next update time where the message brings none.
    /// </summary>
    private const int KeepUpdateTime = -1;

    public static void prepare() => Me.CollectionContainer.Init();

    /// <summary>With the reset, every completed entry's stat is added again, as a newly built hero needs.</summary>
    public static void Req_CollectionInfo(bool is_reset_prv_colleciton_list, Action? callback) =>
        Server.Req_CollectionInfo(
            Prompts.Awaiting<List<Shared.Collection>, int>(
                (records, nextUpdate) =>
                {
                    // Without a hero the records are dropped, but the callback still runs, so a
                    // caller waiting on it can go on.
                    if (MyHero is not null)
                    {
                        // Has to come before Store, which compares against the previous list and
                        // then overwrites it.
                        if (is_reset_prv_colleciton_list)
                            Me.CollectionContainer.ClearPrvCollectionList();
                        Store(records, nextUpdate);
                    }
                    callback?.Invoke();
                }
            )
        );

    public static void Req_ApplyCollection(int Index, long ItemIDX, int Count, bool UseDia, Action? callback) =>
        Server.Req_ApplyCollection(
            Index,
            UseDia ? Constants.INVALID_ITEM_IDX : ItemIDX,
            Count,
            UseDia,
            Prompts.Awaiting<
                List<Shared.CostData>,
                List<Shared.ItemData>,
                List<Shared.TalismanData>,
                List<Shared.Collection>
            >(
                (costs, items, talismans, records) =>
                {
                    Items.updateCurrency(costs, XRL_ACTION_ITEM_USE);
                    Items.updateItems(items);
                    // Only talismans whose stack is used up leave the inventory here.
                    foreach (var spent in talismans.Where(talisman => talisman.StackCount == 0))
                        Me.TalismanContainer.RemoveData(Shared.TalismanStorageType.Inven, spent.ItemIdx);
                    Store(records, KeepUpdateTime);
                    if (records is [var first, ..] && Design.GetData_CollectionInfo(first.index) is { } row)
                        BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_FillCollect, [row.SubCategoryType]);
                    callback?.Invoke();
                }
            )
        );

    public static void Send_CollectionInfo(List<Shared.Collection> list)
    {
        Store(list, KeepUpdateTime);
        WorldScreen.IfOpen<WinCollectionDetail>()?.Refresh();
    }

    public static void ApplyStatAfterMapLoading() => _UpdateCollectionStatToMainHero();

    private static void Store(List<Shared.Collection> records, int nextUpdate)
    {
        // The records go in first, since both builds and the stat step work from what the
        // container holds.
        Me.CollectionContainer.Input_Data_Collections_Current(records, nextUpdate);
        Me.CollectionContainer.Build_Collection_HaveItems();
        Me.CollectionContainer.Build_Completed_Collection_Stat();
        _UpdateCollectionStatToMainHero();
    }

    /// <summary>Adds the stats of the entries completed since the last call.</summary>
    private static void _UpdateCollectionStatToMainHero()
    {
        // Leaving before the previous list is updated keeps the new entries pending, so a later
        // call, such as the one after map loading, can still add them.
        if (MyHero is null)
            return;

        // With entries 3, 5 and 8 complete now and 3 and 5 complete before, only 8 is left to add.
        var completed = CompleteIn(Me.CollectionContainer.GetDBCollectionList())
            .Except(CompleteIn(Me.CollectionContainer.GetDBPrvCollectionList()));
        var rows = completed
            .Select(Design.GetData_CollectionInfo)
            .OfType<Data_CollectionInfo>()
            .Where(row => row.StatID != 0);
        MainHero.Change(rows.Select(row => new ItemStatInfo(row.StatID, row.StatValue)).ToList(), add: true);
        MainHero.Recalculate();
        // Done last: once the lists match, a repeated call finds no difference and adds no stat
        // twice.
        Me.CollectionContainer.UpdatePrvCollection(Me.CollectionContainer.GetDBCollectionList());

        static IEnumerable<int> CompleteIn(List<Shared.Collection> records) =>
            records.Where(record => record.complete).Select(record => record.index);
    }
}
