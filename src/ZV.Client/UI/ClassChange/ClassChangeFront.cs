namespace ZV.UI;

/// <summary>The banner that announces a new second class. It removes itself when its tween ends.</summary>
public sealed class ClassChangeFront : Behaviour
{
    private Label _label_ClassName = null!;
    private Label _label_ClassDesc = null!;

    public void SetName(string name) => _label_ClassName.Text = name;

    public void SetDesc(string desc) => _label_ClassDesc.Text = desc;

    protected override void OnStart()
    {
        GetComponent<Panel>()?.Alpha = 0;
        GetComponent<AlphaTween>()?.Finished = () => SceneObject.Destroy();
    }
}
