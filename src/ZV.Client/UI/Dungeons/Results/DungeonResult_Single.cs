/*
 * Shows the result of a solo run and adds tower floors, sounds and ticket multipliers to the
 * shared screen. SetResultInfo is the entry: it lets Present fill the screen, adjusts it for
 * towers, starts the steps, and then sets up the buttons and the delayed exit. As the steps end,
 * OnTitleEnd starts the automatic continuation and OnStepEnd plays the sounds.
 */
namespace ZV.UI;

/// <summary>The result of a dungeon that is played alone.</summary>
public sealed partial class DungeonResult_Single : DungeonResult
{
    private const string Gilding = "FBC541";

    /// <summary>
    /// Keyed by the step that ends, while the sound belongs to what appears next: the end of RANK
    /// brings the sound for the play time.
    /// </summary>
    private static readonly Dictionary<ANI_STEP, string> _stepSounds = new()
    {
        [ANI_STEP.RANK] = Constants.SINGLE_RESULT_SHOW_PLAY_TIME,
        [ANI_STEP.NEW_RECORD] = Constants.SINGLE_RESULT_SHOW_GAIN_GOLD,
        [ANI_STEP.GAIN_GOLD] = Constants.SINGLE_RESULT_SHOW_GAIN_EXP,
        [ANI_STEP.THIRD_CURRENCY] = Constants.SINGLE_RESULT_SHOW_GAIN_ITEM,
        [ANI_STEP.BUTTON] = Constants.SINGLE_RESULT_SHOW_EXIT_BUTTON,
    };

    private SceneObject _objPlayTimeRoot = null!;
    private Sprite _objSuccessAndFailRoot = null!;
    private Label _labelItemRate = null!;
    private bool _existNext;
    private bool _currInfinityTower;
    private bool _isExitBeforStartGame;

    protected override IReadOnlyList<Shared.CostSet> ListedCurrencies => _resultData.GainRewardList;

    private bool IsChallengeTower => Dungeon.Type == (int)DungeonType.ChallengeTower;

    public void SetIsExitBeforStart(bool state) => _isExitBeforStartGame = state;

    public void SetResultInfo(
        Data resultData,
        Action? clearOrFailAniEndcallback,
        Action<int>? levelUpFXCallback,
        Action<int>? awakenLevelUpFXCallback
    )
    {
        Present(resultData, clearOrFailAniEndcallback, levelUpFXCallback, awakenLevelUpFXCallback);
        // Without a clear, the general repeat is switched off, so it does not carry on into later
        // runs.
        if (!IsClear)
            WigAutoRepeat.IsChosen = false;

        // Must come before _SetAniData, which may start the third counter at once, and before
        // _OnActiveButtons, which reads _existNext.
        ShowTowerDetails();
        _SetAniData();
        SoundHelper.startSound(Constants.SINGLE_RESULT_SHOW_PANEL);
        _OnActiveButtons();
        _labelAutoRepeat.SetShown(false);
        // Hidden until the title ends, when _autoBtnProc decides anew from the buttons that
        // _OnActiveButtons has switched.
        _autoBtnRoot.SetActive(false);
        Postpone(AUTO_EXIT_TIME, _OnExit);
    }

    /// <summary>Marks the gains of a run for which several tickets were spent.</summary>
    public void SetRewardMagnificationLabel(int clearCount)
    {
        var rate = Gilded($"X{clearCount}");
        _resultGroup1.ShowRate(rate);
        _resultGroup2.ShowRate(rate);
        _labelItemRate.Text = Gilded(T_COMMON_DUNGEON_TICKET_MULTIPLE_USE_RESULT_01.Text(clearCount));

        // A count of 3 gives a coloured X3; a count of 1 or less gives empty text, which clears
        // the labels.
        string Gilded(string text) => clearCount > 1 ? text.Tinted(Gilding) : "";
    }

    protected override int SpanOf(int level) => Logic.Heroes.SpanOf(level);

    protected override void OnTitleEnd()
    {
        base.OnTitleEnd();
        // Runs after the base has revealed the right side of the screen.
        _autoBtnProc();
    }

    protected override void OnStepEnd(ANI_STEP step)
    {
        base.OnStepEnd(step);
        // The third counter starts one step after the experience counter, and the bar follows at
        // the end of THIRD_CURRENCY.
        if (step == ANI_STEP.GAIN_EXP)
            Gains.Third?.Increase();
        if (_stepSounds.TryGetValue(step, out var sound))
            SoundHelper.startSound(sound);
    }

    /// <summary>
    /// The floor is the row's place in the list, counted from 1; a dungeon that is not in it gives
    /// -1 + 1 = 0.
    /// </summary>
    private static int _GetDungeonFloor(int dungeonID) =>
        DungeonHelper.RowsOf(DungeonType.ChallengeTower).ToList().FindIndex(row => row.ID == dungeonID) + 1;

    private void ShowTowerDetails()
    {
        var dungeon = Dungeon;
        _existNext = dungeon.NextDungeonID > 0;
        if (dungeon.Type == (int)DungeonType.InfinityTower)
        {
            // Replaces the heading that Present has set, so it must run after it.
            _labelDungeonName.Text = Utility.GetInfinityTowerFloorName(Me.SelectInfinityTowerFloor, true);
        }
        else if (IsChallengeTower)
        {
            var floor = _GetDungeonFloor(dungeon.ID);
            _labelDungeonName.Text = T_WINDOW_CHALLENGETOWER_FLOOR.Text(floor);
            // A next row alone is not enough: with 10 floors offered, floor 9 may lead on and
            // floor 10 may not.
            _existNext &= floor < ContentsGate.DungeonsOffered(ContentName.CN_ChallengeTower);
        }

        Gains.PrepareThird(IsChallengeTower, _resultData.GainTowerPoint);
        _objPlayTimeRoot.SetActive(!_currInfinityTower);
        // In the infinity tower a success or fail sprite is shown and the play time is hidden,
        // except that a plain Result shows neither.
        _objSuccessAndFailRoot.SetShown(_currInfinityTower && _resultData.DisplayType != DisplayType.Result);
        _objSuccessAndFailRoot.SpriteName = IsClear ? "Sucess_txt" : "Fail_txt";
    }
}
