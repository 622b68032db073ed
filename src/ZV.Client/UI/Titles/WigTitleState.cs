/*
 * Shows the progress in each title category and, on a tap, a popup with its bonus steps. Callers
 * pass a zero-based index, which picks the widgets directly and becomes category index + 1 when
 * bonuses are looked up. SetTitleCurrentState and _setPopup each read the bonus rows afresh, so
 * neither depends on the other having run.
 */
namespace ZV.UI;

/// <summary>The title worn, and for each category how many are owned and what bonus that brings.</summary>
public sealed class WigTitleState : Widget
{
    private const int STEP = 5;
    private const float ShareOfStep = 0.2f;
    private const float ShareBetweenSteps = 0.094f;

    private static readonly string[] _colors = [Formats.Own, Formats.Special, Formats.Lacking, Formats.Gain];

    private Label CurrentTitle = null!;
    private List<ProgressBar> _gradeGraph = [];
    private List<Sprite> _spriteGraphPoint = [];
    private List<Label> _labelPercent = [];
    private List<Label> _labelTitleCount = [];
    private List<SceneObject> _btnTitleInfo = [];
    private List<Label> _labelBounsName = [];
    private List<Label> _labelStatBount = [];
    private SceneObject _stepPopup = null!;
    private Label PopupName = null!;
    private List<Label> _labelStep_popup = [];
    private List<Label> _labelStatName_popup = [];
    private List<Label> _labelStatValue_popup = [];

    public void SetCurrentTitle(string title) => CurrentTitle.Text = title;

    public void SetTitleCurrentState(int index, int currentTitleCount, int max)
    {
        // An empty category shows 0%. Halves round to the even number, so 1 of 8, which is 12.5,
        // shows 12%.
        _labelPercent[index].Text = $"{(max == 0 ? 0 : Math.Round(100.0 * currentTitleCount / max))}%";
        _labelTitleCount[index].Text = Formats.OutOf(currentTitleCount, max);

        var rows = BonusesOf(index);
        var step = Logic.Title.CalcStatBonusStep(index + 1, currentTitleCount);
        var reached = TermsOf(step);
        // The number of counts strictly between two steps. With step 2 at 10 titles, step 3 at 20
        // and 15 owned, it is 9 and the bar stands at 0.4 + 5 * 0.094 / 9, about 0.45. Past the
        // last step TermsOf gives 0, this turns negative, and only the share of the step remains.
        var between = TermsOf(step + 1) - reached - 1;
        _gradeGraph[index].Value =
            step * ShareOfStep + (between >= 1 ? (currentTitleCount - reached) * ShareBetweenSteps / between : 0);
        // Each category has five consecutive sprites, so index 1 uses 5 to 9; step 0 lights none.
        for (var point = 0; point < STEP; point++)
            _spriteGraphPoint[index * STEP + point].Enabled = step == point + 1;

        var earned = rows.FindAll(row => row.Step <= step);
        // Shown only if there are as many rows up to the step as its number; the sum takes in the
        // bonuses of the earlier steps too.
        if (rows.Count > 0 && earned.Count == step)
            ShowBonus(_labelBounsName[index], _labelStatBount[index], rows[0].StatType, earned.Sum(row => row.Bonus));

        int TermsOf(int wanted) => rows.Find(row => row.Step == wanted)?.Terms ?? 0;
    }

    /// <summary>False when the popup was not open.</summary>
    public bool CloseByEsc() => _stepPopup.Dismiss();

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (index, button) in _btnTitleInfo.Index())
            button.OnTap(() => _setPopup(index));
    }

    private static List<Data_TitleBonus> BonusesOf(int index) => [.. Logic.Title.BonusesOf(category: index + 1)];

    private static void ShowBonus(Label name, Label value, int stat, int amount)
    {
        Utility.GetStatNameAndValueToStringFormat((_ID_StatInfo)stat, amount, out var statName, out var statValue);
        (name.Text, value.Text) = (statName, $"+ {statValue}");
    }

    private void _onClickPopup() => _stepPopup.SetActive(false);

    private void _setPopup(int index)
    {
        var rows = BonusesOf(index);
        _stepPopup.SetActive(rows.Count == STEP);
        if (rows.Count != STEP)
            return;

        PopupName.Text = T_WINDOW_TITLE_POPUP_NAME.Text(TextInfo.TitleBonus.CategoryName.Of(rows[0].Index));
        var sum = 0;
        foreach (var (i, row) in rows.Index())
        {
            _labelStep_popup[i].Text = T_WINDOW_TITLE_POPUP_STEP.Text(row.Step, row.Terms);
            // A running total: bonuses of 1, 2 and 3 are shown as 1, 3 and 6.
            sum += row.Bonus;
            ShowBonus(_labelStatName_popup[i], _labelStatValue_popup[i], row.StatType, sum);
            _labelStatName_popup[i].Tint = _labelStatValue_popup[i].Tint = _colors[index];
        }
    }
}
