/*
 * Displays one option's name and value, with an optional check box and a preview mark. Both
 * setters store the plain texts, which SetStatSelected tints afresh on each change of selection,
 * so a setter has to run before it.
 */
using ZV.UI;

namespace ZV;

/// <summary>The row of one random option in a reroll.</summary>
public sealed class OptionChangeStatInfo : Component
{
    private const string colorCode_green = Formats.Gain;
    private const string colorCode_yellow = Formats.Attribute;
    private const string colorCode_disable = Formats.Muted;

    private Label _lblStatName = null!;
    private Label _lblValue = null!;
    private Label _lblPreviewValue = null!;
    private SceneObject _objCheckBox = null!;
    private SceneObject _checkMark = null!;
    private string _currStatType = "";
    private string _str_currStatValue = "";

    public int ItemOptionDataID { get; set; }

    public void SetAllChangeInfo(_ID_StatInfo statType, int statValue, bool isPreview)
    {
        // Comes first because it blanks the preview label; in the other order the question mark
        // would be lost.
        SetSelectChangeInfo(statType, statValue, false);
        _lblPreviewValue.Show(isPreview ? $"→  {"?".Tinted(colorCode_green)}" : null);
    }

    public void SetSelectChangeInfo(_ID_StatInfo statType, int statValue, bool isPreview)
    {
        (_currStatType, _str_currStatValue) = statType.Texts(statValue);
        _lblPreviewValue.Show(null);
        // In preview the row starts unselected with its check box shown; otherwise it is
        // highlighted and has no box.
        SetCheckBox(isPreview);
        SetStatSelected(!isPreview);
    }

    public void SetStatSelected(bool isSelect)
    {
        _lblStatName.Text = _currStatType.Tinted(isSelect ? colorCode_yellow : colorCode_disable);
        _lblValue.Text = _str_currStatValue.Tinted(isSelect ? colorCode_green : colorCode_disable);
        _checkMark.SetActive(isSelect);
    }

    public void SetCheckBox(bool active) => _objCheckBox.SetActive(active);
}
