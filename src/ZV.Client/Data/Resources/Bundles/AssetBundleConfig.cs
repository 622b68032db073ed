/*
 * Answers, for a folder path, whether its assets share one bundle and whether that bundle is given
 * back right after a load. ResourceManager strips the asset name from a path before it asks here;
 * FolderOf then walks bundleDestFolders from the top, so the order of the entries is part of the
 * result. The exclusion tests are separate lookups in name sets that ignore case. The set of asset
 * names can change at run time and, being static, keeps its names until it is reset.
 */
using static ZV.eBundleOption;

namespace ZV;

/// <summary>The layout of the bundles. The first folder that covers a path answers for it.</summary>
public static class AssetBundleConfig
{
    private const SearchOption All = SearchOption.AllDirectories;
    private const SearchOption Top = SearchOption.TopDirectoryOnly;

    /// <summary>
    /// Order decides where entries overlap. "Icons/UI" contains both "icons" and "ui"; Icons comes
    /// first, so the folder counts as NORMAL. With UI above it, the folder would become one
    /// integration bundle, and loads would ask for other bundle names.
    /// </summary>
    public static readonly BundleFolderInfo[] bundleDestFolders =
    [
        new("Shader", All, INTEGRATION),
        new("Characters/PC/Prefabs", Top),
        new("Characters/NPC/Prefabs", Top, immediatlyUnload: true),
        new("Characters/Monster/Prefabs", Top),
        new("Characters/SetupData/Timeline", Top, immediatlyUnload: true),
        new("Characters/SetupData/MoveData", Top),
        new("FX/Prefabs", All),
        new("GameData", All, immediatlyUnload: true),
        new("Icons", All),
        new("Items/Prefabs", All),
        new("Items/Common", Top, INTEGRATION),
        new("Items/Warrior/setFace/Materials/Texture", Top, INTEGRATION),
        new("Items/Assassin/setFace/Materials/Texture", Top, INTEGRATION),
        new("Items/Mage/setFace/Materials/Texture", Top, INTEGRATION),
        new("Items/Gunslinger/setface/Materials/Texture", Top, INTEGRATION),
        new("MiniMap", All, immediatlyUnload: true),
        new("Maps", Top, immediatlyUnload: true),
        new("Maps/Gimmick/Quest/Prefab", Top, immediatlyUnload: true),
        new("Sound/Prefabs", All),
        new("UI", All, INTEGRATION),
        new("Projectile/Prefabs", Top, immediatlyUnload: true),
        new("Cutscene/Prefabs", Top, immediatlyUnload: true),
        new("Etc/Prefabs", All, immediatlyUnload: true),
        new("Maps", Top, isResourceFolder: false),
        new("Movies", Top, streamAsset: true),
    ];

    // What a bundle build leaves out.
    private static readonly HashSet<string> excludeExtensions = NameSet(".meta", ".FBX", ".exr");
    private static readonly HashSet<string> excludeAssetNames = NameSet();
    private static readonly HashSet<string> excludeSceneNames = NameSet(
        "DM_Test1",
        "DM_Test2",
        "DM_Test2_01",
        "Test_Light",
        "WM_TestMap",
        "WM_TestMap_02",
        "WM_RVRTEST",
        "DM_QuestGimmickCheck",
        "WM_Monster_test_01",
        "WM_Grass_01_Occuude",
        "DM_Narrbless_01_Type01"
    );

    /// <summary>
    /// Expects the folder without the asset name, since a Top entry must equal the whole path:
    /// "Items/Common" matches, "Items/Common/x" does not. A folder that no entry covers gives
    /// false.
    /// </summary>
    public static bool IsIntegrationFolder(string path) => FolderOf(path) is { integration: INTEGRATION };

    public static bool IsImmediatlyUnload(string path) => FolderOf(path) is { immediatlyUnload: true };

    /// <summary>
    /// The extension needs its leading dot, as in ".fbx".
    /// </summary>
    public static bool IsExcludeExtension(string extension) => excludeExtensions.Contains(extension);

    public static bool IsExcludeSceneName(string sceneName) => excludeSceneNames.Contains(sceneName);

    public static bool IsExcludeAsset(string assetName) => excludeAssetNames.Contains(assetName);

    public static void AddExcludeAsset(string assetName) => excludeAssetNames.Add(assetName);

    public static void ResetExcludeAsset() => excludeAssetNames.Clear();

    private static BundleFolderInfo? FolderOf(string path) => bundleDestFolders.Find(folder => folder.Covers(path));

    private static HashSet<string> NameSet(params string[] names) => new(names, StringComparer.OrdinalIgnoreCase);
}
