namespace ZV.UI;

/// <summary>The outcome of a deathmatch: the streak, the change of rank points and the coins earned.</summary>
public sealed class DeathMatchResult() : ManagedBehaviour(UpdateType.Update), IEscapeKeyListener
{
    private const int FirstCountingStep = 2;

    private Sprite _win = null!;
    private Sprite _spriteAniResult = null!;
    private Label _remainTime = null!;
    private ClipPlayer? _animation = null;
    private DungeonResult_AnimationController _animationController = null!;
    private SceneObject _objRightForAnimation = null!;
    private AutoIncreaseNumber _labelWinningState = null!;
    private AutoIncreaseNumber _labelRankScore = null!;
    private AutoIncreaseNumber _labelGetMedal = null!;
    private Picture _textureMedalIcon = null!;
    private SceneObject _exit = null!;
    private Action? _callBackResultTextAniDone;
    private SecondsCountdown _remain_time;
    private int _gainGamePoint;
    private EscapeListenerInfo? _escapeInfo;

    public void SetGainGamePint(int gamePoint) => _gainGamePoint = gamePoint;

    public void SetTimer(float remain_time) => _remain_time = new(remain_time);

    public void SetResult(Shared.DeathMatchResult deathMatchResult, Action? firstAniStepDonCallback)
    {
        _callBackResultTextAniDone = firstAniStepDonCallback;
        var outcome = (GameClearType)deathMatchResult.ClearType;
        _spriteAniResult.SpriteName = _win.SpriteName = PvpLook.TitleOf(
            outcome,
            "데스매치 결과 - 클리어 타입이 {0}로 날라왔다"
        );
        ShowStreak(outcome, deathMatchResult.Winningstreak);
        _labelRankScore.SetCustomFormat(deathMatchResult.ClearPoint < 0 ? "-{0}" : "+{0}");
        _labelRankScore.SetData(Math.Abs(deathMatchResult.ClearPoint), PvpLook.CountSeconds);
        _labelGetMedal.SetData(_gainGamePoint, PvpLook.CountSeconds);
        if (_animation == null)
            Array.ForEach([_labelWinningState, _labelGetMedal, _labelRankScore], counter => counter.Increase());
        else
            Animate(outcome == GameClearType.GCT_Win);
    }

    public void OnTouchEscapeKey()
    {
        WorldScreen.DestroyOnTop<DeathMatchResult>();
        Logic.Deathmatch.Leave();
        BackKey.Release(ref _escapeInfo);
    }

    public override void update(float elapsed_time)
    {
        if (_remain_time.Tick(elapsed_time))
            _remainTime.Text = T_DEATHMATCH_RESULT_AUTO_CLOSE_TIME.Text(_remain_time.Seconds);
        _remainTime.Enabled = _remain_time.Seconds > 0;
    }

    protected override void OnCreate()
    {
        _exit.OnTap(OnTouchEscapeKey).AnswerTo(Key.Enter);
        _textureMedalIcon.ShowCoin(CurrencyType.AllianceCoin);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _escapeInfo = BackKey.Listen(this);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BackKey.Release(ref _escapeInfo);
    }

    private void ShowStreak(GameClearType outcome, int streak)
    {
        _labelWinningState.SetData(streak, PvpLook.CountSeconds);
        _labelWinningState.Enabled = streak > 1 && outcome is GameClearType.GCT_Win or GameClearType.GCT_Lose;
        if (_labelWinningState.Enabled)
            _labelWinningState.SetCustomFormat(
                (
                    outcome == GameClearType.GCT_Win
                        ? T_WINDOW_DM_WINNINGSTREAK_SUCCESS
                        : T_WINDOW_DM_WINNINGSTREAK_FAIL
                ).Text()
            );
        else
            _labelWinningState.GetComponent<Label>()?.Text = T_WINDOW_DM_WINNINGSTREAK_NONE.Text();
    }

    private void Animate(bool isWin)
    {
        _animationController.InitAniData(_animation);
        ResultTitle.PlayOpening(_animationController, isWin, Reveal);
        _spriteAniResult.Enabled = true;
        _objRightForAnimation.SetActive(false);
        SoundHelper.startSound(Constants.SINGLE_RESULT_SHOW_PANEL);
        (AutoIncreaseNumber? Counter, string? Sound)[] steps =
        [
            (_labelWinningState, Constants.SINGLE_RESULT_SHOW_GAIN_ITEM),
            (_labelRankScore, Constants.SINGLE_RESULT_SHOW_GAIN_GOLD),
            (_labelGetMedal, Constants.SINGLE_RESULT_SHOW_GAIN_EXP),
            (null, null),
            (null, Constants.SINGLE_RESULT_SHOW_EXIT_BUTTON),
        ];
        foreach (var (index, step) in steps.Index().Where(each => each.Item.Sound is not null))
        {
            _animationController.AddAniStepEndCallback(
                FirstCountingStep + index,
                () =>
                {
                    step.Counter?.Increase();
                    SoundHelper.startSound(step.Sound);
                }
            );
        }
    }

    private void Reveal()
    {
        _objRightForAnimation.SetActive(true);
        _spriteAniResult.Enabled = false;
        OneShot.Run(ref _callBackResultTextAniDone);
    }
}
