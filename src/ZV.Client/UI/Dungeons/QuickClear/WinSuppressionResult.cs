/*
 * Lists a quick clear's rewards in rows and highlights the rounds one after another. SetReward
 * builds the rows and totals, StartEffect queues the first row of each round, and update moves to
 * the next when a highlight ends. Until the queue is empty, _effectFinished is false and the
 * window can be neither confirmed nor left with Escape.
 */
namespace ZV.UI;

/// <summary>What a quick clear brought, shown round by round.</summary>
public sealed class WinSuppressionResult() : WindowBase(ID, UpdateType.Update), IWindow
{
    private const int SlotsPerRow = 6;

    [Runtime]
    private List<SuppressionResultList> _resultItemList = [];

    private readonly InterfaceEffect _background = new("FX_UI_subjugation_1_3", InterfaceEffect.Behind);
    private readonly Queue<SuppressionResultList> _roundsToShow = [];

    private Sprite _mainFrame = null!;
    private ResultGains _group1 = null!;
    private ResultGains _group2 = null!;
    private SuppressionResultList _resultListPrefab = null!;
    private Grid _resultListGrid = null!;
    private ScrollView _itemRootScrollView = null!;
    private SceneObject _skipBtn = null!;
    private SceneObject _confirmBtn = null!;
    private bool _effectFinished = true;

    public static WinID ID => WinID.SuppressionResult;

    public void SetReward(int exp, int beyondExp, int gold, List<Shared.QuickClearReward> rewards)
    {
        // A round with 14 rewards gives rows of 6, 6 and 2 with indexes 0, 1 and 2, and only row 0
        // shows the round's number. Gold takes a place in its chunk though AddReward leaves it
        // out, so such a row shows fewer items. A round without rewards gets no row.
        var lines =
            from round in rewards
            from line in round.Rewards.Chunk(SlotsPerRow).Index()
            select (round.Round, line.Index, Rewards: line.Item);
        _resultItemList = _resultListGrid.Fill(
            _resultListPrefab,
            lines,
            (row, line) =>
            {
                Array.ForEach(line.Rewards, row.AddReward);
                row.RefreshUI();
                row.SetCount(line.Round);
                row.SetFirst(line.Index == 0);
            }
        );

        var totals = ResultGains.Choose(_group1, _group2, beyondExp);
        totals.Prepare(gold, exp, beyondExp, Hud.HeroHas(_ID_Buff.BUFF_HotTime_ExpBoost));
        totals.Complete();
        _itemRootScrollView.ResetPosition();
    }

    public void StartEffect()
    {
        _roundsToShow.Clear();
        // Only the first row of a round is ever highlighted; its further rows stay unlit.
        _resultItemList.FindAll(row => row.IsFirst).ForEach(_roundsToShow.Enqueue);
        SetFinished(false);
        // With nothing queued, the next update finds the queue empty and finishes.
        if (_roundsToShow.TryPeek(out var first))
            first.StartFX();
    }

    public void FinishEffect() => SetFinished(true);

    public override void update(float elapsed_time)
    {
        if (_effectFinished)
            return;

        // The row being highlighted stays at the head of the queue until it is done. Once the last
        // is removed, the following update ends the effect.
        if (!_roundsToShow.TryPeek(out var row))
        {
            FinishEffect();
        }
        else if (row.IsFxFinish())
        {
            _roundsToShow.Dequeue();
            if (_roundsToShow.TryPeek(out var next))
                next.StartFX();
        }
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        _background.Show(_mainFrame);
        _confirmBtn.SetUsable(false, ButtonFace.Accent, why: T_REFUSED_WAIT);
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        _background.Hide();
        // Stops update from advancing the queue while the window is closed and its rows are gone.
        _effectFinished = true;
        _resultListGrid.RemoveRows();
        _resultItemList.Clear();
    }

    public override void OnEscapeKeyByListner()
    {
        if (_effectFinished)
            Close();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Every row is told, so those still waiting play briefly when their turn comes. They still
        // run one after another.
        _skipBtn.OnTap(() => _resultItemList.ForEach(row => row.Hurry()));
        _confirmBtn.OnTap(() => Close()).AnswerTo(Key.Enter);
    }

    private void SetFinished(bool finished)
    {
        _effectFinished = finished;
        _skipBtn.SetUsable(!finished, why: T_REFUSED_DONE);
        _confirmBtn.SetUsable(finished, ButtonFace.Accent, why: T_REFUSED_WAIT);
        // The list's touch box is off during the effect, while StartFX may be moving the view
        // itself.
        _itemRootScrollView.GetComponent<TouchBox>()?.Enabled = finished;
    }
}
