namespace ZV.UI;

/// <summary>A row of three ticks. Its value has a bit set for each one that is off.</summary>
public sealed class OptionForm_Toggle : OptionForm
{
    private OptionToggle _control = null!;

    public override void Init(Data_Options row)
    {
        base.Init(row);
        _control.SetLabel(CaptionsOf(row));
        _control.SetCallback(Report);
    }

    public override void Refresh(int select) => _control.SetValues(select);

    public override void Dim(bool flag)
    {
        base.Dim(flag);
        _control.Dim(_disabled || flag);
    }
}
