namespace ZV.UI;

/// <summary>The banner that names a map when play starts on it, and then fades away.</summary>
public sealed class MapTitle : Behaviour
{
    private static MapTitle? _shown;

    private Label _labelMapName = null!;

    public static bool IsAnyShown => _shown.OrNull() is not null;

    public void SetMapName(string name) => (_shown, _labelMapName.Text) = (this, name);

    protected override void OnStart() => GetComponent<AlphaTween>()?.Finished = () => SceneObject.Destroy();
}
