/*
 * Fills a popup once, at creation, with a row for each range of tower floors. Summarize merges the
 * design rows that share a GroupTxtID, and each resulting GuideInfo becomes a list item.
 */
namespace ZV.UI;

/// <summary>Lists the rewards of the endless tower by ranges of floors.</summary>
public sealed class WigRewardSimpleInfo : Popup
{
    private SceneObject _objBtnOK = null!;
    private Grid _gridObj = null!;
    private WigRewradSimpleInfoListItem _prefab_InfoFloorRange = null!;

    /// <summary>One range for each group of rows.</summary>
    public static IEnumerable<GuideInfo> Summarize(IEnumerable<Data_InfinityReward> rows) =>
        from row in rows
        group row by row.GroupTxtID into range
        select new GuideInfo(
            range.Key,
            range.Min(row => row.StartStage),
            range.Any(row => row.EndStage == 0) ? 0 : range.Max(row => row.EndStage),
            range.Select(row => row.SimpleInfo_TxtID).LastOrDefault(text => text != 0)
        );

    protected override void OnCreate()
    {
        base.OnCreate();
        _objBtnOK.OnTap(Close).AnswerTo(Key.Enter);
        // Design rows for floors 1 to 10 and 11 to 20 in one group give the range 1 to 20. If
        // either row ended at 0, the whole range would be open. The text is the group's last
        // non-zero one, and a group without any shows Formats.Unknown.
        _gridObj.Fill(
            _prefab_InfoFloorRange,
            Summarize(Design.GetAllData_InfinityReward().Values),
            (row, range) =>
                row.SetFloorRewardInfo(
                    range.startFloor,
                    range.endFloor,
                    range.txtID == 0 ? Formats.Unknown : StringTable.GetString(range.txtID)
                )
        );
    }

    /// <param name="endFloor">0 for a range without an end.</param>
    public sealed record GuideInfo(int groupNumber, int startFloor, int endFloor, int txtID);
}
