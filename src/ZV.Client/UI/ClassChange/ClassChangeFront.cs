namespace ZV.UI;

/// <summary>The banner that announces a new second class. It removes itself when its tween ends.</summary>
public sealed class ClassChangeFront : Behaviour
{
    private static ClassChangeFront? _shown;

    private Label _label_ClassName = null!;
    private Label _label_ClassDesc = null!;

    public static bool IsAnyShown => _shown.OrNull() is not null;

    public void SetName(string name) => _label_ClassName.Text = name;

    public void SetDesc(string desc) => _label_ClassDesc.Text = desc;

    protected override void OnStart()
    {
        _shown = this;
        GetComponent<Panel>()?.Alpha = 0;
        GetComponent<AlphaTween>()?.Finished = () => SceneObject.Destroy();
    }
}
