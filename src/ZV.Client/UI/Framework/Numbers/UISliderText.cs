namespace ZV.UI;

/// <summary>A progress bar that spells out its figures.</summary>
public sealed class UISliderText : Behaviour
{
    private Label _label = null!;

    public void UpdateProgress(int cur_value, int max_value)
    {
        GetComponent<ProgressBar>()!.Value = max_value > 0 ? (float)cur_value / max_value : 0;
        _label.Text = $"{cur_value} / {max_value}";
    }
}
