namespace ZV;

public abstract partial class AssetBundleDownloader
{
    public const int MIN_ORDER_INDEX = 1;
    public const int MAX_ORDER_INDEX = 99;

    /// <summary>The minor of a file that belongs to a major version's complete set.</summary>
    public const int COMPLETE_MINOR = -1;
    public const int DEV_MINOR_IDENTIFIER = 0;

    public const string VERSION_INFO_FILE = "VersionInfo_{0}.Info";
    public const string ZParamVer_InfoFileName = "ZParamVer.Info";
    public const string DefineTag = "Shipping";

    private static BundleURLInfo? _bundleURLInfo;

    /// <summary>The content server, for when no address document has been read.</summary>
    public static string BundleDomain => ServiceAddresses.Current.BundleDomain;

    public static bool HasContentServer => BundleDomain.Length > 0 || ExistBundleFrontAsset();

    /// <summary>The download cache, apart from the player's own files, which no update may replace.</summary>
    public static string BundleDataPath => LocalFiles.PathOf("Bundles");

    public static string BundleDataPathStatic => BundleDataPath;

    /// <summary>The bundles that ship with the program.</summary>
    public static string BundleStreamingFolder => $"{Application.PackageFolder}/FullAssetBundles";

    public static string VersionInfoFileName => string.Format(VERSION_INFO_FILE, Platform);

    private static string Platform => Config.RuntimePlatformName();

    /// <summary>The address below which this build's files lie, with its closing slash.</summary>
    private static string BaseAddress => _bundleURLInfo is { } info ? $"{info.BundleAddress}/" : URLToDefineTag();

    /// <summary>The built-in text that holds the address of the address document.</summary>
    public static string GetBundleInfoFrontFileName() => "bundle_info_front_shipping";

    public static bool ExistBundleFrontAsset() => Resources.Exists(GetBundleInfoFrontFileName());

    public static string ConvertStoragePath(string assetPath) => $"{BundleDataPath}/{assetPath}";

    public static string URLToDefineTag() => $"{BundleDomain}/{DefineTag}/Test/";

    public static string GetBundleUrl() =>
        _bundleURLInfo is null ? BaseAddress + Platform : $"{BaseAddress}{Platform}/";

    protected static string _GetVersionInfoURL() =>
        $"{_bundleURLInfo?.BundleAddress ?? $"{BundleDomain}/{DefineTag}"}/{VersionInfoFileName}";

    protected static string FileAddress(int major, DownloadFileInfo file) =>
        $"{BaseAddress}Major_{major}/{(file.Minor == COMPLETE_MINOR ? "Complete" : $"Minor_{file.Minor}")}/{Platform}/{file.FileName}";

    /// <summary>The entry of the address document that serves this build.</summary>
    private sealed record BundleURLInfo(string Name, string Version, int BuildNum, string BundleAddress);
}
