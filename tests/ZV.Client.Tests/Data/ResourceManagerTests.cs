/*
 * Checks how ResourceManager hands out templates, texts, icons and bundled assets, and how
 * AssetLoader behaves when it is dropped early. Tests add small in-memory files and load them by
 * path. The bundle tests first call UseBundles, which writes packed bundles to local storage and
 * restarts the manager in bundle mode. Asynchronous loads finish only as Host steps frames, so
 * LoadAsync steps before it returns its results.
 */
using System.Text;

namespace ZV.Tests;

public sealed class ResourceManagerTests : ClientTest
{
    /// <summary>
    /// Filled by the progress callback. The index is the last argument given to LoadAsync, which is
    /// 4 in these tests.
    /// </summary>
    private readonly List<(int, float, bool)> _reports = [];

    public ResourceManagerTests()
    {
        DropSampleContent();
        ResourceManager.LoadingProgressCallback = (index, progress, done) => _reports.Add((index, progress, done));
    }

    /// <summary>
    /// Read afresh on each use because UseBundles destroys and recreates the singleton; a stored
    /// reference would point at the old manager.
    /// </summary>
    private static ResourceManager Assets => ResourceManager.Instance;

    [Fact]
    public void TemplatesAreCopiedAndTextsShared()
    {
        AddContent("UI/Prefabs/Box.xml", "<Light/>");
        AddContent("GameData/Notes.json", "{ broken");

        // Case and extension do not matter in a path, so both calls reach Box.xml. Each gives its
        // own copy, hence two lights in the scene.
        Assert.NotSame(Assets.Load("ui/prefabs/box"), Assets.Load("UI/Prefabs", "Box.prefab"));
        Assert.Equal(2, Scenes.FindAll<Light>().Count);
        Assert.Null(Assets.Load<Camera>("UI/Prefabs/Box"));
        Assert.Equal("Box", Assets.Load<Light>("UI/Prefabs/Box")!.Name);
        // Texts, unlike templates, come back as the same object. Broken JSON gives null and logs
        // an error that names the asset.
        Assert.Same(Assets.Load("GameData/Notes.txt"), Assets.Load<TextAsset>("GameData", "Notes"));
        Assert.Null(Assets.LoadJson<object[]>("GameData", "Notes"));
        TakeError("Notes");
    }

    [Fact]
    public void IconsOfOneNameInTwoFoldersStayApartAndAreCounted()
    {
        foreach (var path in new[] { "Item/x", "Skill/x", "Item/TempIcon" })
            Resources.Add(new AssetFile($"Icons/{path}.png", new PixelTexture(1, 1).EncodePng));

        var icon = Assets.GetIcon("Item", "X");
        Assert.NotSame(icon, Assets.GetIcon("Skill/x"));
        Assert.Same(icon, Assets.GetIcon("item/x"));
        Assert.Equal("TempIcon", Assets.GetIcon("Item/unknown")!.Name);

        // The icon was fetched twice, as Item/X and item/x, so it holds two references. The first
        // unload leaves all 3 textures, the second removes this one, and the third changes
        // nothing.
        Assets.unloadTexture(icon);
        Assert.Equal(3, Assets.TextureList.Count);
        Assets.unloadTexture(icon);
        Assets.unloadTexture(icon);
        Assert.Equal(["icons/item/tempicon", "icons/skill/x"], Assets.TextureList.Keys.Order());
    }

    /// <summary>
    /// The last column is the references left after one load: 1 normally, 0 when unloading is
    /// forced, and 0 for the GameData path even without force. In the third row the bundle is named
    /// by repeating its folder name.
    /// </summary>
    [Theory]
    [InlineData("FX/Prefabs/Spark", "fx/prefabs/spark", false, 1)]
    [InlineData("FX/Prefabs/Spark", "fx/prefabs/spark", true, 0)]
    [InlineData("UI/Prefabs/Box", "ui/prefabs/prefabs", false, 1)]
    [InlineData("GameData/Curve/Set", "gamedata/curve/set", false, 0)]
    public void ABundleAndItsDependencyStayOpenUnlessReleased(string path, string bundle, bool forceUnload, int kept)
    {
        UseBundles(bundle, path);

        Assert.IsType<SceneObject>(Assets.Load(path, forceUnload));
        Assert.Equal((kept, kept), (Assets.HandleOf(bundle)!.RefCount, Assets.HandleOf("common")!.RefCount));

        Assert.IsType<SceneObject>(Assert.Single(LoadAsync(path, forceUnload)));
        // A second, asynchronous load adds another reference when bundles are kept, so common goes
        // from 1 to 2. With nothing kept, the handle still exists but its bundle is closed.
        Assert.Equal(
            (2 * kept, kept > 0),
            (Assets.HandleOf("common")!.RefCount, Assets.HandleOf(bundle)!.Bundle is not null)
        );
    }

    [Fact]
    public void ABundleThatCannotBeOpenedCallsBackWithNothingAndCanBeTriedAgain()
    {
        UseBundles("fx/prefabs/spark", "FX/Prefabs/Spark");
        var file = AssetBundleDownloader.ConvertStoragePath("common");
        var good = File.ReadAllBytes(file);
        // Only the dependency is damaged, yet the whole load fails: one callback with null, and
        // progress still reported as finished.
        File.WriteAllText(file, "damaged");

        Assert.Null(Assert.Single(LoadAsync("FX/Prefabs/Spark")));
        TakeError("AssetLoadFromFileAsync fail");
        Assert.Equal([(4, 1, true)], _reports);

        File.WriteAllBytes(file, good);
        Assert.NotNull(Assert.Single(LoadAsync("FX/Prefabs/Spark")));
    }

    [Fact]
    public void AModelGivenUpWhileLoadingNeverAppears()
    {
        AddContent("Items/Prefabs/Sword.xml", "<MeshRenderer/>");
        var calls = 0;
        var (kept, dropped) = (
            new AssetLoader("Sword", "Items", true, () => calls++),
            new AssetLoader("Sword", "Items", true, () => calls++)
        );
        // Starting the same loader twice brings one callback, and the loader destroyed before the
        // first frame brings none, yet it counts as completed.
        kept.StartLoading();
        kept.StartLoading();
        dropped.StartLoading();
        dropped.Destroy();
        Host.Step(3);

        Assert.Equal((1, true), (calls, dropped.isLoadCompleted()));
        Assert.False(Assert.Single(Scenes.FindAll<MeshRenderer>()).Enabled);
    }

    private static void UseBundles(string bundle, string assetPath)
    {
        var manifest = new BundleManifest();
        var packed = Bundle.Pack(new AssetFile($"{assetPath}.xml", () => Encoding.UTF8.GetBytes("<Node/>")));
        manifest.Add(bundle, packed, "common", "shader/shader");
        manifest.Add("common", []);
        LocalFiles.Write(AssetBundleDownloader.ConvertStoragePath(bundle), packed);
        LocalFiles.Write(AssetBundleDownloader.ConvertStoragePath("common"), Bundle.Pack());

        (Config.USE_ASSET_BUNDLE, ResourceManager.downloadedBundleManifest) = (true, manifest);
        // The manager is recreated once the bundle switch and manifest are set, and its
        // dependencies are built after that.
        ResourceManager._destroySingleton();
        ResourceManager._createSingleton();
        Assets.InitDependancyDictionary();
    }

    private List<EngineObject?> LoadAsync(string path, bool forceUnload = false)
    {
        // A list, not a single value, lets callers check that the callback ran exactly once.
        List<EngineObject?> results = [];
        Assets.LoadAsync(path, results.Add, forceUnload, 4);
        Host.Step(20);
        return results;
    }
}
