namespace ZV.UI;

/// <summary>A row whose value runs from 0 to 100.</summary>
public sealed class OptionForm_Slider : OptionForm
{
    private OptionSlider _control = null!;

    public override void Init(Data_Options row)
    {
        base.Init(row);
        _control.SetCallback(Report);
    }

    public override void Refresh(int select) => _control.SetValue(select);
}
