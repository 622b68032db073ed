/*
 * Covers how content is found across folders and bundles, and how preferences live through
 * restarts. Tests write real files, then load them through Resources, Bundle or Preferences. Those
 * that need folders of their own create temporary ones and delete them at the end.
 */
namespace ZV.Engine.Tests;

public sealed class StorageTests : EngineTest
{
    [Fact]
    public void ContentIsLayeredAndFoundInAnyCase()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        LocalFiles.Write($"{folder}/top/Data/A.json", "top");
        LocalFiles.Write($"{folder}/under/data/a.json", "under");
        LocalFiles.Write($"{folder}/under/data/a.xml", "<Node/>");
        // Earlier folders win over later ones, and a folder that does not exist is passed over.
        Resources.Mount($"{folder}/top", $"{folder}/under", $"{folder}/absent");

        var text = Resources.Load<TextAsset>("DATA/a")!;
        // The name keeps the spelling of the file, not that of the request.
        Assert.Equal(("A", "top"), (text.Name, text.Text));
        // Without a type or extension, the XML file in the lower folder is chosen over the JSON
        // file in the upper one.
        Assert.IsType<Template>(Resources.Load("data/a"));
        // A path cannot climb out of the mounted folders.
        Assert.Null(Resources.Load("../under/data/a"));
        Resources.Unload(text);
        Assert.Same(text, Resources.Load("data/a.json"));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void ALayoutIsFoundByItsNameWhateverItsFolder()
    {
        Resources.Add(FileOf("ui/Prefabs/Shop/Boxes/Crate.xml", "<Node/>"));
        // Below ui/Prefabs only the file name has to match, even if the requested subfolder does
        // not exist. Outside that folder the full path counts, hence the null for UI/Crate.
        var crate = Resources.Load<Template>("UI/Prefabs/Crate");
        Assert.NotNull(crate);
        Assert.Same(crate, Resources.Load("UI/Prefabs/Component/crate"));
        Assert.Equal("ui/Prefabs/Shop/Boxes/Crate.xml", Resources.FindFile("UI/Prefabs/Crate.xml")!.Path);
        Assert.Null(Resources.Load("UI/Crate"));

        Resources.Add(FileOf("ui/Prefabs/Crate.xml", "<Node/>"));
        // A second layout with the same name is ambiguous, and the error names the one added
        // earlier.
        TakeError("ui/Prefabs/Shop/Boxes/Crate.xml");
    }

    [Fact]
    public void BundlesReferToEachOtherAndTheManifestListsThem()
    {
        var manifest = new BundleManifest();
        // The two bundles depend on each other, so collecting dependencies has to cope with a
        // circle.
        Add("ui/box", FileOf("UI/Box.xml", "<Node><Include src='Parts/Lid'/></Node>"), "parts/lid");
        Add("parts/lid", FileOf("Parts/Lid.xml", "<Node/>"), "shader", "ui/box");
        LocalFiles.Write("all", Bundle.Pack(manifest.ToFile()));
        LocalFiles.Write("torn", "PK");

        var read = Open("all")!.Load<BundleManifest>(BundleManifest.AssetName)!;
        // The list includes indirect dependencies and leaves out the bundle that was asked about.
        Assert.Equal(["parts/lid", "shader"], read.DependenciesOf("ui/box"));
        Assert.True(read.HashOf("ui/box") is not null && read.HashOf("other") is null);
        Assert.Null(Open("torn") ?? Open("absent"));

        // Both bundles are opened before the template is loaded, because the box includes the lid
        // from the other one.
        var (box, _) = (Open("ui/box")!, Open("parts/lid"));
        var template = box.Load<Template>("box")!;
        box.Close();
        Assert.Null(box.Load("box") ?? Resources.Load("UI/Box"));
        // A template already loaded stays usable after its bundle is closed, although new loads
        // from that bundle give null.
        Assert.NotNull(template.Instantiate().Transform.Find("Lid"));

        void Add(string name, AssetFile file, params string[] dependencies)
        {
            LocalFiles.Write(name, Bundle.Pack(file));
            manifest.Add(name, Bundle.Pack(file), dependencies);
        }

        static Bundle? Open(string name) => Bundle.Open(LocalFiles.PathOf(name));
    }

    [Fact]
    public void PreferencesLastAndACorruptFileIsSetAside()
    {
        var parent = Directory.CreateTempSubdirectory().FullName;
        var options = new HostOptions { ContentFolders = [], DataFolder = $"{parent}/player" };
        Restart(options);
        Preferences.SetInt("volume", 7);
        Preferences.SetString("name", "Ada");
        var (file, id) = (LocalFiles.PathOf("preferences.json"), Device.Id);
        // Widens the rights on purpose, so that the next start has something to narrow. Windows
        // has no Unix file modes.
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(file, File.GetUnixFileMode(file) | UnixFileMode.OtherRead);

        Restart(options);
        if (!OperatingSystem.IsWindows())
        {
            const UnixFileMode Owner = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            Assert.Equal(Owner | UnixFileMode.UserExecute, File.GetUnixFileMode(options.DataFolder));
            Assert.Equal(Owner, File.GetUnixFileMode(file));
        }
        // Reading a text value as a number gives the fallback, here -1, and the device id stays
        // the same across restarts.
        Assert.Equal(
            (7, "Ada", -1, id),
            (Preferences.GetInt("volume"), Preferences.GetString("name"), Preferences.GetInt("name", -1), Device.Id)
        );

        // JSON cut off in the middle makes the next start begin with empty preferences and keep
        // the bad file under another name.
        LocalFiles.Write("preferences.json", "{\"volume\": ");
        Restart(options);
        Assert.False(Preferences.Has("volume"));
        Assert.True(File.Exists(LocalFiles.PathOf("preferences.json.corrupt")));
        Directory.Delete(parent, recursive: true);
    }
}
