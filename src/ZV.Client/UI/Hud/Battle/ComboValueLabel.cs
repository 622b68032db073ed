namespace ZV.UI;

/// <summary>The combo's number, in a lettering that grows with each step.</summary>
public sealed class ComboValueLabel : Component
{
    private Label? countLabel = null;
    private List<Label> _labelValueList = [];
    private Sprite _spriteMax = null!;
    private ClipPlayer _apperAnimation = null!;

    public void setCount(int count) => countLabel?.Text = $"{count}";

    public void setCount(int step, int count)
    {
        var current = _labelValueList.ElementAtOrDefault(step);
        _labelValueList.ForEach(label => label.Enabled = label == current);
        current?.Text = $"{count}";
        _spriteMax.Enabled = current is null;
        _apperAnimation.Rewind();
        _apperAnimation.Play(current is null ? "ComboMaxAppear" : "ComboLabelAppear");
    }
}
