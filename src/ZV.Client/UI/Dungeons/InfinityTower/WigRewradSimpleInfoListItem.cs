/*
 * Writes a range of floors and its reward text into two labels.
 */
namespace ZV.UI;

/// <summary>A range of the tower's floors and what it pays.</summary>
public sealed class WigRewradSimpleInfoListItem : Component
{
    private Label _label_FloorRange = null!;
    private Label _label_RewardInfo = null!;

    public void SetFloorRewardInfo(int startFloor, int endFloor, string rewardTxt)
    {
        // An end below 1 means an open range: 1 and 20 give both floors joined by "~", while 21
        // and 0 give the open-end text.
        var end = endFloor < 1 ? T_RANGE_OPEN_END.Text() : $"~ {Floor(endFloor)}";
        _label_FloorRange.Text = $"{T_WINDOW_INFINITY_FLOOR_TEXT.Text()} {Floor(startFloor)} {end}";
        _label_RewardInfo.Text = rewardTxt;

        static string Floor(int number) => T_WINDOW_INFINITY_FLOOR_VALUE.Text(number);
    }
}
