namespace ZV;

/// <summary>The authored field-of-view zooms, by name.</summary>
public sealed class CameraFOVZoomContainer() : NamedAssetContainer<CameraFOVZoomContainer, CameraFOVZoomData>(Folder)
{
    public const string Folder = "GameData/CameraFOVZoom";

    public CameraFOVZoomData? getData(string name) => Find(name);
}
