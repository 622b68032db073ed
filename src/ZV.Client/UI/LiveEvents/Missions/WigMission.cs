/*
 * Runs a mission event of several days, with rewards for single missions, for whole days and for
 * the event. OnCreate builds tabs and slots, and Refresh redraws the tabs, the chosen day in _day
 * and the final reward from the design tables and the synced progress. Claims go out through Claim
 * or the event button, and the display is refreshed after the answer. EventID must be set before
 * OnCreate, which already looks up titles and days by it.
 */
using Shared;

namespace ZV.UI;

/// <summary>A mission event: days of missions, a reward for each day and one for them all.</summary>
public sealed class WigMission : WigEvents
{
    /// <summary>
    /// Also the highest Order that can be shown, as slot i displays Order i + 1.
    /// </summary>
    private const int MissionsPerDay = 10;

    // The flags hold a bit for each day from 1 on; the one for "day 0" is the final reward.
    private const int FinalReward = 0;
    private List<SceneObject> _tab = [];
    private EventMissionSlot _daliyMissionSlot = null!;
    private EventMissionSlot _missionSlot_prefab = null!;
    private SceneObject _eventImage = null!;
    private SceneObject _eventButton = null!;
    private Grid _mission_grid = null!;
    private ItemSlot _eventRewardSlot = null!;
    private Label _evetName = null!;
    private Label _eventDesc = null!;
    private Label _progressLabel = null!;
    private Label _buttonLabel = null!;
    private ProgressBar _eventProgress = null!;
    private int _day = 1;

    [Runtime]
    private List<EventMissionSlot> _missionSlotList = [];

    /// <summary>
    /// Looked up anew at each use, which is why methods that need it repeatedly keep a local copy.
    /// </summary>
    private Data_EventMissionTitle Title => Design.GetData_EventMissionTitle(EventID) ?? new();

    private List<Data_EventMissionDay> Days => [.. Logic.Events.MissionDaysOf(EventID)];

    /// <summary>
    /// Capped by the tabs and by the days in the design. With 7 tabs, 5 days and 3 attended, 3 are
    /// open; if AttendCheckUnable is 1 attendance does not count and all 5 are. Without mission
    /// data the attendance is 0.
    /// </summary>
    private int OpenDays =>
        Math.Min(
            Math.Min(_tab.Count, Days.Count),
            Title.AttendCheckUnable == 1 ? _tab.Count : Me.EventContainer.GetMissionData(EventID)?.Attend ?? 0
        );

    public override void Refresh(bool initTab)
    {
        // A fresh opening goes to the latest open day, or to day 1 if none is open. Other
        // refreshes keep the day that the player chose.
        if (initTab)
            _day = Math.Max(1, OpenDays);
        _tab.TurnOn(_day - 1);
        foreach (var (i, tab) in _tab.Index())
            ShowTab(tab, i + 1);
        _refreshDay();
        _refreshEventInfo();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _eventButton.OnTap(() =>
            Logic.Events.ReqGetEventMissionReward(EventID, FlagOf(FinalReward), 0, 0, AfterClaim(ShowFinalReward))
        );
        foreach (var (i, tab) in _tab.Index())
        {
            // Tabs beyond the days of this event are hidden.
            tab.SetActive(i < Days.Count);
            tab.SetCaption(T_WINDOW_EVENT_MISSION_DAY_NAME.Text(i + 1));
            tab.HookTab(() => _touchTab(i + 1));
        }

        _daliyMissionSlot.SetReceiveRewardCallback(Claim);
        _missionSlotList = _mission_grid.Fill(
            _missionSlot_prefab,
            Enumerable.Range(0, MissionsPerDay),
            (slot, i) =>
            {
                slot.SceneObject.Name = $"mission_slot_{i}";
                slot.SetReceiveRewardCallback(Claim);
            }
        );

        var title = Title;
        if (!string.IsNullOrEmpty(title.ImagePrefabName))
            _eventImage.LoadLayout($"{Manager.UIPrefabPath}/{title.ImagePrefabName}");
        _evetName.Text = TextInfo.EventMissionTitle.Name.Of(EventID);
        _eventDesc.Text = TextInfo.EventMissionTitle.Desc.Of(EventID);
    }

    /// <summary>
    /// Day 0 gives 1, day 1 gives 2 and day 3 gives 8. A byte has room up to day 7; for day 8 the
    /// cast would leave 0.
    /// </summary>
    private static byte FlagOf(int day) => (byte)(1 << day);

    private bool IsTaken(int day) =>
        ((Me.EventContainer.GetMissionData(EventID)?.RewardPerDayFlags ?? 0) & FlagOf(day)) != 0;

    private List<EventMissionSyncData> EntriesOf(int day) =>
        Me.EventContainer.GetMissionSyncDataList(EventID, day) ?? [];

    private void ShowTab(SceneObject tab, int day)
    {
        var isOpen = day <= OpenDays;
        var entries = EntriesOf(day);
        var allReceived = entries.TrueForAll(entry => entry.State == AchievementState.Received);
        tab.SetUsable(isOpen, why: T_REFUSED_LATER_DAY);
        // The badge calls for a claim on an open day: a finished mission, or the day's own reward
        // once all its missions are received.
        tab.GetComponentInChildren<BadgeItem>()
            ?.SetBadge(
                awaits: isOpen
                    && (
                        entries.Exists(entry => entry.State == AchievementState.Completed)
                        || (allReceived && !IsTaken(day))
                    )
            );
        tab.GetComponentInChildren<Label>()?.Tint =
            !isOpen ? Config.EventMissionTabColorClose
            : allReceived && IsTaken(day) ? Config.EventMissionTabColorComplete
            : Config.EventMissionTabColorOpen;
    }

    private void _refreshDay()
    {
        var missions = Design
            .GetAllData_EventMission()
            .Values.Where(row => row.EventID == EventID && row.Day == _day)
            .ToList();
        var entries = EntriesOf(_day);
        if (Days.Find(row => row.Day == _day) is { } day)
        {
            var received = entries.Count(entry => entry.State == AchievementState.Received);
            // Taken is tested first, since the flag decides whatever the counts say. The day is
            // complete when its missions' rewards have been received, not merely when the goals
            // are met: 9 received of 10 is still proceeding.
            var state =
                IsTaken(_day) ? AchievementState.Received
                : received < missions.Count ? AchievementState.Proceeding
                : AchievementState.Completed;
            // Index 0 marks this slot as the day itself, which Claim relies on; missions count
            // from 1.
            _daliyMissionSlot.SetInfo(
                0,
                CurrencyContainer.ConvertToCurrencyType((CostType)day.RewardType, day.RewardParam),
                day.RewardParam,
                day.RewardAmount,
                T_WINDOW_EVENT_MISSION_DAY_NAME.Text(_day),
                received,
                missions.Count,
                state
            );
            // Repeats the button setup because SetInfo treats the day as open.
            _daliyMissionSlot.SetButton(state, _day <= OpenDays);
        }

        foreach (var (i, slot) in _missionSlotList.Index())
        {
            var row = missions.Find(row => row.Order == i + 1);
            slot.SetShown(row is not null);
            if (row is null)
                continue;

            // A mission without synced progress is shown from a blank entry.
            var entry = entries.Find(entry => entry.Order == row.Order) ?? new();
            slot.SetInfo(
                row.Order,
                CurrencyContainer.ConvertToCurrencyType((CostType)row.RewardType, row.RewardParam),
                row.RewardParam,
                row.RewardAmount,
                string.Format(TextInfo.EventMission.Title.Of(row.Index), row.ConditionAmount),
                entry.Progress,
                row.ConditionAmount,
                entry.State
            );
        }
        // Follows the loop, because hidden slots change which places the grid has to fill.
        _mission_grid.Reposition();
    }

    private void _refreshEventInfo()
    {
        var title = Title;
        var total = Days.Count;
        // Starts at 1 to leave out bit 0, the final reward. Flags of 7 (binary 111) mean that days
        // 1 and 2 and the final reward are taken.
        var complete = Enumerable.Range(1, total).Count(IsTaken);
        var type = CurrencyContainer.ConvertToCurrencyType((CostType)title.RewardType, title.RewardParam);
        _eventRewardSlot.ShowGoods(type, title.RewardParam, title.RewardAmount);
        _eventRewardSlot.SetCallbackWhenTouch(
            (ItemSlot _) => ItemHelper.ShowSimpleView(type, title.RewardParam, title.RewardAmount)
        );
        _progressLabel.Text = $"{complete} / {total}";
        _eventProgress.Value = (float)complete / Math.Max(1, total);
        _buttonLabel.Text = (IsTaken(FinalReward) ? T_COMMON_COMPLETE_REWARD : T_COMMON_GET_REWARD).Text();
        _eventButton.SetUsable(
            !IsTaken(FinalReward) && complete >= total,
            ButtonFace.Accent,
            why: IsTaken(FinalReward) ? T_REFUSED_TAKEN : T_REFUSED_GOAL_FIRST
        );
    }

    private void _touchTab(int day)
    {
        if (day == _day || Logic.Events.IsCloseEvent(Type, EventID, true))
            return;

        Clear();
        _day = day;
        // Passing false matters: true would jump back to the latest open day.
        Refresh(false);
    }

    /// <summary>
    /// Serves the day slot, with order 0, and the mission slots. A mission must also be completed
    /// in the synced data, which is read again at the tap.
    /// </summary>
    private void Claim(int order)
    {
        var isDay = order == 0;
        if (
            Logic.Events.IsCloseEvent(Type, EventID, true)
            || !(
                isDay || Me.EventContainer.GetMissionSyncData(EventID, _day, order)?.State == AchievementState.Completed
            )
        )
            return;

        // Slots stand in the order of their missions, so order 1 is at position 0.
        var slot = isDay ? _daliyMissionSlot : _missionSlotList[order - 1];
        // A day is requested by its flag with order 0, a mission by its order with flag 0. The
        // final reward, requested in OnCreate, sends its flag with day 0 and order 0. The inner
        // AfterClaim delays the refresh until the slot's flash has ended.
        Logic.Events.ReqGetEventMissionReward(
            EventID,
            isDay ? FlagOf(_day) : (byte)0,
            _day,
            order,
            AfterClaim(() => slot.ShowRewardComplete(AfterClaim(() => Refresh(false))))
        );
    }

    private void ShowFinalReward()
    {
        // Redrawn before the box opens, so the button behind it already reflects the claim.
        _refreshEventInfo();
        var title = Title;
        var type = CurrencyContainer.ConvertToCurrencyType((CostType)title.RewardType, title.RewardParam);
        // Rewards of type Item get an extra line of text.
        var post = type == CurrencyType.Item ? $"\n{T_KIKIASSIST_DESC_REWARD_POST.Text()}" : "";
        var box = Prompts.Show<MessageBoxItemConfirm>(
            eMessageBox.ItemConfirm,
            T_POST_TITLE_12,
            T_MB_MESSAGE_EVENT_DESC.Text() + post,
            buttonCount: 1
        );
        box?.SetInfo(type, title.RewardParam, title.RewardAmount);
        box?.ShowFX(Constants.FX_UI_KiKiAssist_Reward_L);
    }
}
