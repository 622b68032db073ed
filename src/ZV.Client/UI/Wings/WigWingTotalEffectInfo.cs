/*
 * SetTotalEffectInfo finds the step that the level sum has reached, draws it beside the next one,
 * and adds the bonuses for the number of wings. The drawer starts shut at -380 and moves without
 * animation, as its duration is 0.
 */
namespace ZV.UI;

/// <summary>What all the wings give together: by the sum of their levels, and by their number.</summary>
public sealed class WigWingTotalEffectInfo() : WingDrawer(startsOpen: false, -MoveHeight, moveDuration: 0)
{
    private const float MoveHeight = 380;

    private SceneObject _currentStatRoot = null!;
    private Label _currentTotalLevel = null!;
    private Label _currentStep = null!;
    private List<StatInfo> _currentStats = [];
    private SceneObject _nextStatRoot = null!;
    private Label _nextTotalLevel = null!;
    private Label _nextStep = null!;
    private List<StatInfo> _nextStats = [];
    private SceneObject _notHaveWingLabel = null!;
    private SceneObject _maxTotalLevelLabel = null!;
    private SceneObject _scrollRoot = null!;
    private Grid _bonusStatGrid = null!;
    private StatInfo _bonusStatPrefab = null!;
    private Label _bonusCntLabel = null!;

    public void SetTotalEffectInfo(int totalLevel, int possessionCnt)
    {
        _scrollRoot.ShowInsteadOf(_notHaveWingLabel, totalLevel > 0);
        _currentStatRoot.SetActive(totalLevel > 0);
        // With a sum of 0 the label for having no wings is already up, and nothing further is
        // drawn.
        if (totalLevel == 0 || Logic.Wing.StatEffectAt(totalLevel) is not { } step)
            return;

        ShowStep(step, totalLevel, _currentTotalLevel, _currentStep, _currentStats);
        // The next step is the row numbered one higher: from step 3 it looks for 4. Finding none
        // means that the last step is reached, and the label for the maximum appears instead.
        var next = Design
            .GetAllData_WingStatEffect()
            .Values.FirstOrDefault(row => row.LevelEffectStep == step.LevelEffectStep + 1);
        _nextStatRoot.ShowInsteadOf(_maxTotalLevelLabel, next is not null);
        // The current step shows the player's actual sum, while the next shows the smallest sum
        // that reaches it.
        if (next is not null)
            ShowStep(next, next.MinLevelSum, _nextTotalLevel, _nextStep, _nextStats);
        ShowBonus(possessionCnt);
    }

    private static void ShowStep(Data_WingStatEffect row, int totalLevel, Label level, Label step, List<StatInfo> stats)
    {
        level.Text = T_WING_SUM_LEVEL.Text(totalLevel);
        step.Text = T_WING_LEVEL_STAT_EFFECT_STEP.Text(row.LevelEffectStep);
        // Zip ends with the shortest of the three, so surplus lines stay untouched and surplus
        // stats are not shown.
        foreach (var (line, stat, value) in stats.Zip(row.EffectStats, row.EffectStatValues))
            line.SetInfo((_ID_StatInfo)stat, value);
    }

    private void ShowBonus(int possessionCnt)
    {
        // Bonuses are added up per stat first, so that each stat takes a single line.
        var sums = StatSums.Of(Logic.Wing.BonusesFor(possessionCnt));
        _bonusCntLabel.Text = Formats.Grouped(possessionCnt);
        _bonusStatGrid.Fill(_bonusStatPrefab, sums, (line, sum) => line.SetInfo(sum.Key, sum.Value));
    }
}
