namespace ZV.UI;

/// <summary>The banner that names a map when play starts on it, and then fades away.</summary>
public sealed class MapTitle : Behaviour
{
    private Label _labelMapName = null!;

    public void SetMapName(string name) => _labelMapName.Text = name;

    protected override void OnStart() => GetComponent<AlphaTween>()?.Finished = () => SceneObject.Destroy();
}
