/*
 * A tappable entry for one day, which reports that day to its callback and keeps the dungeon ids
 * belonging to it. Init must run first, because the day comparison, the badge test and the list
 * handed out all read what it stores. RefreshUI then marks whether the day is today, and
 * ShowTimeLeft relies on that mark.
 */
using DailyOrder = ZParam3.ZParamData_Ziv.DailyOrder;

namespace ZV.UI;

/// <summary>One day of the daily dungeons' week.</summary>
public sealed class DailyDungeonInfo : Component
{
    private Label _dailyOrderName = null!;
    private Picture _representTex = null!;
    private Sprite _selectMark = null!;
    private BadgeItem _badge = null!;
    private Label _remainTimeLabel = null!;
    private DailyOrder _dailyOrder;
    private List<_ID_DungeonInfo> _dungeonList = [];

    public void Init(DailyOrder day, List<_ID_DungeonInfo> dungeons, Action<DailyOrder> selectCallback)
    {
        (_dailyOrder, _dungeonList, _dailyOrderName.Text) = (day, dungeons, Utility.GetStringByDailyOrder(day));
        SceneObject.OnTap(() => selectCallback(day), offset: false);
        // An empty list looks up the default id; when no row comes back, the picture gets an empty
        // name.
        _representTex.ShowArt(Design.GetData_DungeonInfo(dungeons.FirstOrDefault())?.RepresentTexture ?? "");
    }

    public List<_ID_DungeonInfo> GetDungeonList() => _dungeonList;

    public bool DailyOrderCheck(DailyOrder order) => order == _dailyOrder;

    /// <summary>
    /// The label's visibility doubles as the "is today" flag, so hiding the label for another
    /// reason would also stop its countdown.
    /// </summary>
    public bool IsActivated() => _remainTimeLabel.Enabled;

    public void SetSelect(bool isSelect) => _selectMark.Enabled = isSelect;

    public void RefreshUI(DailyOrder today) =>
        (_remainTimeLabel.Enabled, _representTex.Gray) = (today == _dailyOrder, today != _dailyOrder);

    public void RefreshBadge() =>
        _badge.SetBadge(isNew: _dungeonList.Exists(id => BadgeManager.Contain(BadgeType.Dungeon_Daily, (long)id)));

    public void ShowTimeLeft(DateTime now)
    {
        // Other days are skipped, since the time counted is that until the next 00:00.
        if (IsActivated())
            _remainTimeLabel.Text = T_CONTENTS_CLOSE_TIME.Text(
                Utility.GetRemainTime(Utility.GetClosestRemainTime_TimeOfDay(now, 0, 0).TotalSeconds)
            );
    }
}
