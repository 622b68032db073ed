namespace ZV;

/// <summary>The authored shakes, by name.</summary>
public sealed class CameraShakeContainer() : NamedAssetContainer<CameraShakeContainer, CameraShakeData>(Folder)
{
    public const string Folder = "GameData/CameraShake";

    public CameraShakeData? getData(string name) => Find(name);
}
