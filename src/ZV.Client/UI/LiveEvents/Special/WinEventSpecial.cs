/*
 * Draws a row of check-in days and, on the day's first visit, plays today's stamp before the
 * reward popup. SetInputData must come before OnOpenWindow, which draws from the attendance data
 * and reward rows stored there. A tap or the back key leads to Touch, which closes the window or
 * starts the stamp and schedules Reward. Reward closes the window, opens the popup and calls
 * AddAttendCountAfterReward last, after its own reads of AttendCount.
 */
using Shared;

namespace ZV.UI;

/// <summary>A week of special check-ins. The day's first visit stamps today and hands out its reward.</summary>
public sealed class WinEventSpecial() : WindowBase(ID), IWindow
{
    private const float StampSeconds = 2;
    private Label _event_title = null!;
    private Label _event_desc = null!;
    private Label _remain_time = null!;
    private Label _copy_right = null!;
    private Picture _back_tex = null!;
    private SceneObject _btn_window_touch = null!;
    private SceneObject _closeButton = null!;
    private List<EventSpecialItem> _days = [];
    private string _popup_start_fx = "";
    private string _popup_loop_fx = "";
    private string _reward_item_fx = "";
    private AttendEventData _attend_event_data = new();
    private List<Data_SpecialAttendReward> _list_special_attend_reward = [];
    private bool _is_first_open;
    private bool _is_window_clicked;
    private InterfaceEffect? _fx_reward_item;

    public static WinID ID => WinID.EventSpecial;

    /// <summary>
    /// AttendCount doubles as the zero-based index of the next day to stamp: after 3 check-ins it
    /// picks the fourth slot. Past the last slot this is null, hence the null checks of its users.
    /// </summary>
    private EventSpecialItem? Today => _days.ElementAtOrDefault(_attend_event_data.AttendCount);

    protected override bool DimsScreen => true;

    public void SetInputData(AttendEventData attend_event_data, bool is_first_open)
    {
        (_attend_event_data, _is_first_open) = (attend_event_data, is_first_open);
        _list_special_attend_reward = [.. Logic.EventSpecial.DaysOf(attend_event_data.EventID)];
    }

    public void CompleteMark() => Today?.EnableCompleteComponent();

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        _is_window_clicked = false;
        // On a first visit the close button is hidden, so that a tap has to go through Touch and
        // its stamp.
        _closeButton.SetActive(!_is_first_open);
        var (rows, attend) = (_list_special_attend_reward, _attend_event_data);
        foreach (var (day, slot) in _days.Index())
            slot.Show(rows.ElementAtOrDefault(day), day < attend.AttendCount);
        if (rows.Count == 0)
            return;

        // Held to the last reward, then to the rows that exist: 7 check-ins of 7 rewards give row
        // 6, and an empty reward list gives -1, raised to 0. The return above keeps the upper
        // bound from falling below 0.
        var row = rows[Math.Clamp(Math.Min(attend.AttendCount, attend.Rewards.Count - 1), 0, rows.Count - 1)];
        _event_title.Text = TextInfo.SpecialAttendReward.EventTitle.Of(row.Index);
        _event_desc.Text = TextInfo.SpecialAttendReward.EventDesc.Of(row.Index);
        _copy_right.Text = row.CopyRight == 0 ? "" : StringTable.GetString(row.CopyRight);
        _back_tex.ShowArt(rows[0].BackImage);
        // On a first visit today is still uncounted, so the next day lies one further: with
        // AttendCount 2 it is row 3, otherwise row 2. Null is passed when no day is left.
        _remain_time.Show(
            rows.ElementAtOrDefault(attend.AttendCount + (attend.First ? 1 : 0)) is { } next
                ? T_MESSAGE_EVENT_TIME_LEFT.Text(
                    Utility.GetRemainTime(attend.NextAttendRemainTime),
                    TextInfo.SpecialAttendReward.Desc.Of(next.Index)
                )
                : null
        );
        if (!attend.First || Today?.GetTopWidget() is not { } icon)
            return;

        // Kept in a field so that OnCloseWindow can destroy it.
        _fx_reward_item = new(_reward_item_fx, InterfaceEffect.Behind);
        _fx_reward_item.Show(icon);
    }

    public override void OnCloseWindow()
    {
        _fx_reward_item?.Destroy();
        base.OnCloseWindow();
    }

    public override void OnEscapeKeyByListner() => Touch();

    protected override void OnCreate()
    {
        base.OnCreate();
        _btn_window_touch.OnTap(Touch, offset: false);
        _closeButton.OnTap(() => Close());
    }

    private void Touch()
    {
        if (!_is_first_open)
        {
            Close();
        }
        else if (_attend_event_data.AttendCount >= _attend_event_data.Rewards.Count)
        {
            // All rewards are already taken, so there is nothing to stamp: the banner is updated
            // and the window closes.
            Logic.Events.UpdateEventBanner(EventType.EventType_SpecialAttend, false);
            Close();
        }
        else if (!_is_window_clicked)
        {
            // Raised before the wait, or a second tap within the two seconds would schedule Reward
            // twice. OnOpenWindow lowers it again.
            _is_window_clicked = true;
            CallLater(StampSeconds, Reward);
            Today?.Complete();
        }
    }

    private void Reward()
    {
        Close();
        if (
            _list_special_attend_reward.ElementAtOrDefault(_attend_event_data.AttendCount) is { } row
            && Prompts.Show<MessageBoxEventSpecial>(eMessageBox.EventSpecial, T_COMMON_NOTICE, "") is { } box
        )
        {
            box.setTitle(_event_title.Text);
            box.ShowReward(
                EventSpecialItem.LookOf(row),
                T_MESSAGE_SPECIALEVENT_DESC.Text(TextInfo.SpecialAttendReward.Desc.Of(row.Index)),
                _popup_start_fx,
                _popup_loop_fx
            );
            // Waits for the popup to close before opening a further event that still has a first
            // visit today. The world is checked then because it may be gone by that time.
            box.SetCallbackCloseFinished(() =>
            {
                if (World.Exists && Logic.EventSpecial.GetTodayFirstOpenIndex() >= 0)
                    Logic.EventSpecial.OpenSpecialEventWindow();
            });
        }
        // Runs even when no row or popup was available, so the check-in is counted without the
        // popup too.
        Logic.EventSpecial.AddAttendCountAfterReward();
    }
}
