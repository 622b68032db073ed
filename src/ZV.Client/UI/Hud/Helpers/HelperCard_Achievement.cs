/*
 * Shows one achievement with its task. Init sets the id and the title, then HelperInfoUpdate
 * writes the task and, for the Achieve state, sets the complete icon that ShowsCompletion looks
 * for.
 */
namespace ZV.UI;

/// <summary>The card of an achievement whose reward can be collected.</summary>
public sealed class HelperCard_Achievement : HelperCard
{
    private Sprite _stateIcon = null!;
    private Label labelTitle = null!;
    private Label labelDesciption = null!;
    private int _zparamId;

    public Sprite StateIcon => _stateIcon;

    internal override bool ShowsCompletion => _stateIcon.SpriteName == CompleteIcon;

    public int GetAchievementID() => _zparamId;

    public void Init(string title, int zparamId)
    {
        _zparamId = zparamId;
        labelTitle.Text = $"{title} {T_HUD_CARD_ACHIEVEMENT.Text()}";
        labelTitle.Color = Constants.COLOR_ACHIEVEMENT;
    }

    public void HelperInfoUpdate(QuestState state, string desc)
    {
        ShowTask(labelTitle, labelDesciption, desc);
        // Other states are logged after the task text has already been replaced; icon and
        // visibility stay as they were.
        if (state != QuestState.Achieve)
        {
            Logger.error("헬퍼아이콘, 표시 할수 없는 상태를 호출함");
            return;
        }
        _stateIcon.SpriteName = CompleteIcon;
        this.SetShown(true);
        WorldScreen.Widget<WigMainHelper>()?.AchieveIcon.SetActive(WigMainHelper.IsFolded);
    }
}
