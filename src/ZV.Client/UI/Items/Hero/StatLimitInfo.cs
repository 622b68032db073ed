namespace ZV.UI;

/// <summary>A row with a stat's name and its upper limit.</summary>
public sealed class StatLimitInfo : Component
{
    private Label _label_StatName = null!;
    private Label _fixedLabel_Limit = null!;
    private Label _label_Value = null!;

    public void SetInfo(string statName, string limitValue)
    {
        _label_StatName.Text = statName;
        _fixedLabel_Limit.Text = T_STAT_LIMIT_CAPTION.Text();
        _label_Value.Text = limitValue;
    }
}
