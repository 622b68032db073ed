namespace ZV;

/// <summary>Whether each asset of a folder is a bundle, or each directory.</summary>
public enum eBundleOption
{
    NORMAL,
    INTEGRATION,
}

/// <summary>How one content folder is packed into bundles.</summary>
public sealed record BundleFolderInfo(
    string destPath,
    SearchOption searchOption,
    eBundleOption integration = eBundleOption.NORMAL,
    bool immediatlyUnload = false,
    bool isResourceFolder = true,
    bool streamAsset = false
)
{
    public const string RESOURCE_FOLDER = "Assets/Resources_ForAssetBundle/";
    public const string SCENE_FOLDER = "Assets/Scenes/";

    public string path => (isResourceFolder ? RESOURCE_FOLDER : SCENE_FOLDER) + destPath;

    public string resourceUnderPath { get; } = destPath.ToLowerInvariant();

    public bool Covers(string folder) =>
        searchOption == SearchOption.AllDirectories
            ? folder.Contains(resourceUnderPath, StringComparison.OrdinalIgnoreCase)
            : folder.Equals(resourceUnderPath, StringComparison.OrdinalIgnoreCase);
}
