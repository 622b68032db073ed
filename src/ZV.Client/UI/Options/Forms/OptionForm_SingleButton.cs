namespace ZV.UI;

/// <summary>A row with one button that does something, rather than setting a value.</summary>
public sealed class OptionForm_SingleButton : OptionForm
{
    private SceneObject _btn = null!;

    public override void Init(Data_Options row)
    {
        base.Init(row);
        _btn.OnTap(() => Report(0)).Label = CaptionsOf(row).FirstOrDefault("");
    }
}
