/*
 * Draws a daily quest in the list for automatic runs and passes taps on its tick to the window.
 * Draw derives the state text, its colour and _mayChoose from the record and the quest's present
 * state. A tap does not change the record here: it asks WinAutoProgressDailyQuest to flip it, and
 * the window then updates the cell.
 */
namespace ZV.UI;

/// <summary>A daily quest with the tick that chooses it for an automatic run.</summary>
public sealed class QuestAutoProgressItem : QuestDailyCell<QuestAutoProgressCellData>
{
    private Label _questStateLabel = null!;
    private SceneObject _checkAutoProgressQuestButton = null!;
    private SceneObject _checkAutoProgressQuestIcon = null!;
    private SceneObject _checkIcon = null!;
    private Sprite _backGroundImg = null!;
    private bool _mayChoose;

    protected override void OnCreate()
    {
        base.OnCreate();
        // Attached once, but reads the current record at the time of the tap, so it acts on
        // whatever quest the row shows by then.
        _checkAutoProgressQuestButton.OnTap(() =>
        {
            if (_mayChoose && _currentCellData is { } record)
                GetComponentInParent<WinAutoProgressDailyQuest>()
                    ?.CheckAutoProgressQuest(!record.IsAutoProgress, record.Index);
        });
    }

    protected override void Draw(QuestAutoProgressCellData record)
    {
        if (Me.QuestContainer.Find(record.SimpleInfo) is not { } quest)
            return;

        Describe(quest);
        // The first match wins: a quest that cannot run by itself reads as impossible even when
        // completed, and a completed one reads as complete even if the run is still at it.
        var (text, color) = (record, quest.ShownState) switch
        {
            ({ EnableAutoProgress: false }, _) => (T_COMMON_AUTOPROGRESS_IMPOSSIBLE, Formats.Lacking),
            (_, QuestState.Achieve or QuestState.Completed) => (T_COMMON_COMPLETE, Formats.Gain),
            ({ IsAutoProcessing: true }, _) => (T_COMMON_PROCESSING, Formats.Notice),
            _ => (T_COMMON_PROGRESS_POSSIBLE, Formats.White),
        };
        (_questStateLabel.Text, _questStateLabel.Tint) = (text.Text(), color);
        // Records built for a run in progress leave EnableTouchButton false, which locks the ticks
        // until the run ends.
        _mayChoose =
            record is { EnableAutoProgress: true, EnableTouchButton: true } && quest.ShownState == QuestState.Progress;
        _checkAutoProgressQuestButton.SetActive(record.EnableAutoProgress);
        _checkAutoProgressQuestIcon.SetActive(record.IsAutoProgress);
        _backGroundImg.Color = record.IsAutoProgress ? Color.White : Color.Gray;
        _checkIcon.SetActive(record.IsAutoProcessing);
    }
}
