using Cards = ZV.Logic.PassiveCard;

namespace ZV.UI;

// What the upper face gives, now and at its next level.
public sealed partial class PassiveCardItem
{
    /// <summary>From the best grade to the worst, as the appraisal rows are numbered.</summary>
    private static readonly _ID_TextTable[] _appraisals =
    [
        T_WINDOW_SKILL_PASSIVECARD_APPRAISAL5,
        T_WINDOW_SKILL_PASSIVECARD_APPRAISAL4,
        T_WINDOW_SKILL_PASSIVECARD_APPRAISAL3,
        T_WINDOW_SKILL_PASSIVECARD_APPRAISAL2,
        T_WINDOW_SKILL_PASSIVECARD_APPRAISAL1,
    ];

    private Label _labelName = null!;
    private Label _labelLevel = null!;
    private Label _labelValuation = null!;
    private List<Label> _labelStats = [];
    private List<Label> _labelStatValues = [];
    private Label _labelNextLevel = null!;
    private List<Label> _labelNextStats = [];
    private List<Label> _labelNextStatValues = [];
    private SceneObject _labelMaxLevel = null!;
    private List<Label> _labelStats_Inactive = [];

    private static string LevelText(int level) => T_WINDOW_SKILL_SKILLINFOLEVELFORMAT.Text(level);

    private void ShowAppraisal(Shared.PassiveCard card, Data_PassiveCardInfo face)
    {
        _labelLevel.Text = LevelText(card.Lv);
        _labelValuation.Text = "";
        var valuation = Cards.GetValuation(card.Lv, face.EnchantGroup, card.Value1, card.Value2);
        var reached = Design
            .GetAllData_PassiveCardAppraisal()
            .Values.FirstOrDefault(row => valuation >= row.AppraisalPercentMin.Unscaled());
        if (reached is null || reached.Index < 1 || reached.Index > _appraisals.Length)
            return;

        _labelValuation.Text = _appraisals[reached.Index - 1].Text(Math.Truncate(valuation * 1000) / 10);
        _objFrames[Direction - 1].ShowIcon($"Pattern/card_frame_0{_appraisals.Length + 1 - reached.Index}");
    }

    private void _SetStatsAndValues(Shared.PassiveCard card, Data_PassiveCardInfo face)
    {
        var (first, second) = (Names.Stat(card.Stat1), Names.Stat(card.Stat2));
        var climbed = CardRows.Steps(face.EnchantGroup).Where(step => step.CardLevel <= card.Lv).ToList();
        _labelStats.ShowPair(first, second);
        _labelStatValues.ShowPair(
            $"{card.Value1} / {climbed.Sum(step => step.CardStatValue01_Max)}",
            $"{card.Value2} / {climbed.Sum(step => step.CardStatValue02_Max)}"
        );

        var atTop = card.Lv >= Cards.GetMaxPassiveCardLevel();
        _labelMaxLevel.SetActive(atTop);
        if (atTop || CardRows.Step(face.EnchantGroup, card.Lv + 1) is not { } next)
        {
            _labelNextLevel.Text = "";
            _labelNextStats.ShowPair("", "");
            _labelNextStatValues.ShowPair("", "");
            return;
        }

        _labelNextLevel.Text = LevelText(card.Lv + 1);
        _labelNextStats.ShowPair(first, second);
        _labelNextStatValues.ShowPair(
            $"{card.Value1 + next.CardStatValue01_Min}~{card.Value1 + next.CardStatValue01_Max}",
            $"{card.Value2 + next.CardStatValue02_Min}~{card.Value2 + next.CardStatValue02_Max}"
        );
    }

    private void _SetStatsInactive(Data_PassiveCardInfo face)
    {
        var step = CardRows.Steps(face.EnchantGroup).FirstOrDefault();
        _labelStats_Inactive.ShowPair(Names.Stat(step?.CardStatID01), Names.Stat(step?.CardStatID02));
    }
}
