namespace ZV.UI;

/// <summary>A box for developer options, which its user fills with copies of the two templates.</summary>
public sealed class MessageBoxDevOption : MessageBox
{
    public ScrollView scrollView = null!;
    public Grid grid = null!;
    public SceneObject buttonGroupGO = null!;
    public SceneObject sliderGroupGO = null!;
}
