/*
 * Fills one attribute row in either of two forms. SetChangeInfo writes the present state to the
 * prev labels and the predicted one to the next labels; SetInfo blanks the prev labels and puts
 * the present state in the next ones. The prev labels may be absent, the next ones are required.
 * Wording and colours come from GrowthTexts.
 */
using Shared;

namespace ZV.UI;

/// <summary>One growth attribute, as it is or before and after a feeding.</summary>
public sealed class GrowthChangeInfo : Component
{
    private Label? _prevAttributeText = null;
    private Label? _prevName = null;
    private Label? _prevDesc = null;
    private Label _nextAttributeText = null!;
    private Label _nextName = null!;
    private Label _nextDesc = null!;

    public void SetChangeInfo(GrowthAttributeData targetData, int nextLv, float nextExp_percentage, bool isMaximumLv)
    {
        if (ItemHelper.GrowthInfoOf(targetData) is not { } row)
            return;

        _prevAttributeText?.Text = GrowthTexts.Group(row);
        _prevName?.Text = ProgressOf(row, targetData);
        _prevDesc?.Text = GrowthTexts.Description(row) ?? _prevDesc.Text;
        var next = ItemHelper.GrowthInfoAt(row.GrowthGroup, nextLv);
        // At the top level, or when the group has no row for nextLv, there is nothing to compare,
        // so a single message takes the place of the next state.
        if (isMaximumLv || next is null)
        {
            _nextAttributeText.Text = "";
            _nextName.Text = T_POPUP_DESC_EQUIPMENT_GROWTH_03.Text();
            _nextDesc.Text = "";
            return;
        }

        // The level is tinted only when it rises: from 3 to 5 it is coloured, while gaining
        // experience within 3 leaves it plain.
        var level = nextLv > targetData.GrowthLevel ? $"{nextLv}".Tinted(Formats.Gain) : $"{nextLv}";
        ShowNext(
            next,
            GrowthTexts.Progress(next, level, nextExp_percentage),
            GrowthTexts.Improves(row, next) ? Formats.Gain : null
        );
    }

    public void SetInfo(GrowthAttributeData resultData)
    {
        Array.ForEach([_prevAttributeText, _prevName, _prevDesc], label => label?.Show(null));
        if (ItemHelper.GrowthInfoOf(resultData) is { } row)
            ShowNext(row, ProgressOf(row, resultData), GrowthTexts.ColorOf(row));
    }

    internal static string ProgressOf(Data_GrowthAttributeInfo row, GrowthAttributeData attribute)
    {
        float progress = 0;
        // Predicting with 0 added experience yields the present percentage. The callback has to
        // run before the call returns, as progress is read on the next line.
        Logic.Items.PredictGrowthItemForExp(attribute, 0, (_, percent, _) => progress = percent);
        return GrowthTexts.Progress(row, $"{attribute.GrowthLevel}", progress);
    }

    private void ShowNext(Data_GrowthAttributeInfo row, string progress, string? valueColor)
    {
        _nextAttributeText.Text = GrowthTexts.Group(row);
        _nextName.Text = progress;
        _nextDesc.Text = GrowthTexts.Description(row, valueColor) ?? _nextDesc.Text;
    }
}
