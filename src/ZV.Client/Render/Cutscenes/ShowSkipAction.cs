namespace ZV;

/// <summary>Offers the button that skips the cut scene, from its moment until the end.</summary>
public sealed class ShowSkipAction : SequenceItem
{
    public bool ShowButton;
    public SceneObject? button;

    public bool TouchedSkip { get; private set; }

    public void Show(bool show) => button.OrNull()?.SetActive(show);

    protected override void OnBegin() => Show(ShowButton);

    private void OnSkip()
    {
        TouchedSkip = true;
        Sequence.Skip();
    }
}
