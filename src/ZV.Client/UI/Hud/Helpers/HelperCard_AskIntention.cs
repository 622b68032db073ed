namespace ZV.UI;

/// <summary>A card that asks for a yes or a no before its time runs out.</summary>
public sealed class HelperCard_AskIntention() : HelperCard(UpdateType.Update | UpdateType.WithAlwaysUpdate)
{
    private const float DefaultSeconds = 10.25f;
    private const float ExtraSeconds = 10;

    /// <summary>Runs once. It may set the card up for the next question.</summary>
    public Action? ActionDisplaytimeOver;

    private Label _labelDescFirst = null!;
    private Label _labelDescSecond = null!;
    private SceneObject _objBtnAccept = null!;
    private SceneObject _objBtnRefuse = null!;
    private SceneObject? _objBtnPartAlarms = null;
    private Sprite _spriteRemainTimeCircle = null!;
    private float DISPLAY_TIME = DefaultSeconds;
    private float _remainTime = DefaultSeconds;
    private bool _activeTimer = true;

    public Action? ActionAccept { get; set; }

    public Action? ActionRefuse { get; set; }

    public Action? ActionShowAlarms { get; set; }

    public void SetDescription(string first, string second) =>
        (_labelDescFirst.Text, _labelDescSecond.Text) = (first, second);

    /// <summary>Says the question, too, while a window or a talk covers the card, whose time runs on.</summary>
    public void TellIfCovered()
    {
        if (!Stage.IsClear || WorldScreen.TopWindow is WinQuestInfo)
            Prompts.Announce(_labelDescSecond.Text == "" ? _labelDescFirst.Text : _labelDescSecond.Text);
    }

    public void SetRemainTime(float remainT, float dispalyT)
    {
        (_remainTime, DISPLAY_TIME) = (remainT, dispalyT);
        Updater.Instance.Start(this);
    }

    /// <summary>Makes the countdown ten seconds longer than that in all, keeping the time that has passed.</summary>
    public void SetRemainTime(float time) =>
        SetRemainTime(time + ExtraSeconds - DISPLAY_TIME + _remainTime, time + ExtraSeconds);

    public void SetActiveTimer(bool active)
    {
        _activeTimer = active;
        if (!active)
            _remainTime = DISPLAY_TIME;
    }

    public void SetActiveButtons(bool active)
    {
        _objBtnAccept.SetActive(active);
        _objBtnRefuse.SetActive(active);
    }

    public void SetAlarmIcon(bool shown) => _objBtnPartAlarms?.SetActive(shown);

    public override void update(float elapsed_time)
    {
        if (!_activeTimer)
            return;

        _remainTime = Math.Max(0, _remainTime - elapsed_time);
        _spriteRemainTimeCircle.FillAmount = DISPLAY_TIME > 0 ? _remainTime / DISPLAY_TIME : 0;
        if (_remainTime == 0)
            OneShot.Run(ref ActionDisplaytimeOver);
    }

    protected override void OnCreate()
    {
        _objBtnAccept.OnTap(_OnTouchAccept);
        _objBtnRefuse.OnTap(() => ActionRefuse?.Invoke());
        _objBtnPartAlarms?.OnTap(() => ActionShowAlarms?.Invoke());
    }

    private void _OnTouchAccept()
    {
        var isFighting = MyHero?.IsFighting == true;
        if (isFighting)
            Prompts.Notice(T_SYSTEM_MESSAGE_PARTY_DONT_INVITE_IN_BATTLE);
        (isFighting ? ActionRefuse : ActionAccept)?.Invoke();
    }
}
