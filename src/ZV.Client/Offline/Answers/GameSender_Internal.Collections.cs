/*
 * Answers requests to read the collection book and to register items in it, paid for with the item
 * itself or with dia. A registration works on a copy of the records: it fills the chosen entries,
 * completes the group's head if it can, gathers rewards and then packs them with the price. Only
 * when that succeeds is the whole copy sent.
 */
using Shared;
using static ZParam3.ZParamData_Ziv;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// Every answer carries all the records of the collection book.
public sealed partial class GameSender_Internal
{
    /// <summary>The book as it stands, or as the hero left it.</summary>
    private static List<Collection> Records =>
        Me.CollectionContainer.GetDBCollectionList() is [_, ..] current
            ? current
            : OfflineAccount.Progress?.Collections ?? [];

    public override void Req_CollectionInfo(Action<List<Collection>, int>? callback) =>
        NextFrame(() =>
            Park(ref Res_CollectionInfoCallback, callback).Res_CollectionInfo([.. Records], NextUpdateUnixTime: 0)
        );

    public override void Req_ApplyCollection(
        int Index,
        long ItemIDX,
        int Count,
        bool UseDia,
        Action<List<CostData>, List<ItemData>, List<TalismanData>, List<Collection>>? callback
    ) =>
        With(
            () => Design.GetData_CollectionInfo(Index),
            row =>
            {
                // Asking for a group's head stands for all its unfinished entries, without the
                // head itself; any other row stands for itself alone.
                List<Data_CollectionInfo> entries =
                    row.GroupType == (int)GroupType.GroupType_Main
                        ?
                        [
                            .. Me
                                .CollectionContainer.Dic_Group_Collection_List[row.GroupIndex]
                                .Where(entry =>
                                    !Me.CollectionContainer.IsSingleOrSubComplete(entry.Index) && entry != row
                                ),
                        ]
                        : [row];
                // Dia pays for what each entry still lacks, summed over the entries; paying with
                // the item costs no dia.
                var price = UseDia ? entries.Sum(entry => Me.CollectionContainer.GetSubDiaDemand(entry.Index)) : 0;
                // The spread makes a new list, so the book's own list is not altered if the
                // payment falls through.
                List<Collection> records = [.. Records];
                // Dia fills an entry to its full demand, while an item adds just the count given.
                foreach (var entry in entries)
                    Register(records, entry, UseDia ? entry.DemandValue : Count);
                CompleteGroup(records, row.GroupIndex);
                // Completion is read from the updated records, so an entry that is still partly
                // filled yields no reward.
                var rewards = entries.Where(entry => IsComplete(records, entry)).SelectMany(RewardsOf);
                // Without a parcel no answer is sent, and the records prepared above are dropped.
                if (PackForDia(rewards, price) is not { } parcel)
                    return;

                // The item and talisman named by ItemIDX are used up only when dia did not pay;
                // spent stacks are listed ahead of the rewards.
                Park(ref Req_ApplyCollectionCallback, callback)
                    .Res_ApplyCollection(
                        Error_Collection.SUCCESS,
                        parcel.Costs,
                        [.. UseDia ? [] : Spent(ItemIDX, Count), .. parcel.Items],
                        UseDia ? [] : UseUp([ItemIDX]),
                        records
                    );
            }
        );

    private static IEnumerable<CostSet> RewardsOf(Data_CollectionInfo entry) =>
        CostSets.Of(entry.RewardTypes, entry.RewardParams, entry.RewardValues);

    private static void Register(List<Collection> records, Data_CollectionInfo entry, int count)
    {
        // The count is capped at the demand: 3 held plus 4 given for a demand of 5 makes 5, which
        // is complete. The earlier count comes from the container and not from the list, so
        // registering one entry twice in a request would not add up.
        var registered = Math.Min(Me.CollectionContainer.GetRegisterdCount(entry.Index) + count, entry.DemandValue);
        // The old record goes first, so that an entry has one record at most.
        records.RemoveAll(record => record.index == entry.Index);
        records.Add(
            new()
            {
                index = entry.Index,
                count = registered,
                complete = registered >= entry.DemandValue,
            }
        );
    }

    /// <summary>The head of a group is complete with the last of its entries.</summary>
    private static void CompleteGroup(List<Collection> records, int group)
    {
        var rows = Me.CollectionContainer.Dic_Group_Collection_List[group];
        // The head is passed over in its own test, as it would otherwise wait for itself. A group
        // without a head is left as it is.
        if (
            rows.Find(row => row.GroupType == (int)GroupType.GroupType_Main) is { } head
            && rows.TrueForAll(row => row == head || IsComplete(records, row))
        )
            Register(records, head, head.DemandValue);
    }

    /// <summary>
    /// An entry without a record counts as incomplete.
    /// </summary>
    private static bool IsComplete(List<Collection> records, Data_CollectionInfo entry) =>
        records.Exists(record => record.index == entry.Index && record.complete);
}
