using Shared;

namespace ZV.UI;

/// <summary>The items chosen to feed a fairy, over all the tabs of the bag.</summary>
public sealed class FairyMeal
{
    private readonly Dictionary<(int ZParamID, long Idx), Course> _courses = [];

    public int Pieces => _courses.Values.Sum(course => course.Count);
    public int Energy => _courses.Values.Sum(course => course.Count * course.FeedValue);

    public void Clear() => _courses.Clear();

    public int CountOf(EnergyChargeItemInfo entry) => _courses.GetValueOrDefault(entry.Key).Count;

    public int EntriesOn(BagTab tab) => _courses.Values.Count(course => course.Tab == tab);

    /// <summary>How many pieces may be added.</summary>
    public int RoomFor(EnergyChargeItemInfo entry, int missingEnergy) =>
        Logic.Fairy.PiecesItTakes(entry.FeedValue, missingEnergy - Energy, Pieces);

    public void Set(BagTab tab, EnergyChargeItemInfo entry, int count)
    {
        if (count > 0)
            _courses[entry.Key] = new(tab, count, entry.FeedValue);
        else
            _courses.Remove(entry.Key);
    }

    /// <summary>Single items come first; a kind of item goes by the first of its stacks.</summary>
    public List<FairyFeedItemData> ToRequest() =>
        [
            .. _courses
                .OrderBy(course => (course.Key.ZParamID != 0, course.Value.Tab))
                .Select(course => new FairyFeedItemData
                {
                    ItemIdx = Holdings.Bag.GetItemByZParam(course.Key.ZParamID)?.Idx ?? course.Key.Idx,
                    stack = course.Value.Count,
                }),
        ];

    private readonly record struct Course(BagTab Tab, int Count, int FeedValue);
}
