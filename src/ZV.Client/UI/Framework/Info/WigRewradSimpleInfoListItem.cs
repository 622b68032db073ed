/*
 * Writes a range of floors and its reward into two labels, with the words taken from the string
 * table.
 */
namespace ZV.UI;

/// <summary>A range of the tower's floors and what it pays.</summary>
public sealed class WigRewradSimpleInfoListItem : Component
{
    private Label _label_FloorRange = null!;
    private Label _label_RewardInfo = null!;

    public void SetFloorRewardInfo(int startFloor, int endFloor, string rewardTxt)
    {
        // An end below 1 means no upper bound: 0 gives the open-end text, 10 gives ~ and floor 10.
        var end = endFloor < 1 ? StringTable.GetString(T_RANGE_OPEN_END) : $"~ {Floor(endFloor)}";
        _label_FloorRange.Text = $"{StringTable.GetString(T_WINDOW_INFINITY_FLOOR_TEXT)} {Floor(startFloor)} {end}";
        _label_RewardInfo.Text = rewardTxt;

        static string Floor(int number) => StringTable.GetString(T_WINDOW_INFINITY_FLOOR_VALUE, number);
    }
}
