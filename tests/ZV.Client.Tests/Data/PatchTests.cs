/*
 * Runs the bundle downloader against a local content server that can be told to fail. Publish puts
 * a zip on the server and adds its line to the version document; Patch plays one start of the
 * client and gives its outcome as text. The tests then compare the server's requests, written as
 * name@offset, the finished groups and the files in the cache. Requests and groups are cleared at
 * each Patch, while published entries and cached files remain, so a second Patch acts like a
 * restart.
 */
using System.IO.Compression;
using System.Text;
using static ZV.Tests.ContentServer.Fault;

namespace ZV.Tests;

public sealed class PatchTests : ClientTest
{
    private const string Done = "done";

    private readonly ContentServer _server = new();
    private readonly List<string> _entries = [];
    private readonly List<int> _finishedGroups = [];
    /// <summary>
    /// Replaced by each Patch and null before the first, so it may only be read after or during
    /// one.
    /// </summary>
    private AssetBundleDownloader_Rel _downloader = null!;

    public PatchTests() => ServiceAddresses.Current = new() { BundleDomain = _server.Address };

    private static string VersionFile => InCache(AssetBundleDownloader.VersionInfoFileName);

    public override void Dispose()
    {
        _server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void AFirstStartTakesTheCompleteSetAndLaterOnesOnlyNewPatchesInOrder()
    {
        // A minor of -1 marks the complete set, other numbers a patch to it. The first start skips
        // b1.zip, because a new client needs only the complete files.
        Publish(1, "a.zip", -1, Zip("ui/a", new string('a', 3000)));
        Publish(2, "b.zip", -1, Zip("b", "complete"));
        Publish(2, "b1.zip", 1, Zip("b", "one"));

        Assert.Equal(Done, Patch("3,1"));
        // Sorted, since this test leaves open which group is requested first.
        Assert.Equal(["a.zip@0", "b.zip@0"], _server.Requests.Order());
        // All groups from 1 to 99 are reported, including those without any file.
        Assert.Equal(Enumerable.Range(1, 99), _finishedGroups.Order());
        Assert.Equal(
            (1f, 100f),
            (_downloader.GetTotalProgressRate(), MathF.Round(_downloader.GetCurrentDownProgressPercent()))
        );
        // The zip is removed once its contents are unpacked.
        Assert.Equal(("complete", false), (File.ReadAllText(InCache("b")), File.Exists(InCache("b.zip"))));

        // Published in the wrong order on purpose: patch 2 has to be fetched and unpacked before
        // patch 3, or b would end as two. The requests are compared unsorted for that reason.
        Publish(2, "b3.zip", 3, Zip("b", "three"));
        Publish(2, "b2.zip", 2, Zip("b", "two"));
        Assert.Equal(Done, Patch("3,3"));
        Assert.Equal(["b2.zip@0", "b3.zip@0"], _server.Requests);
        Assert.Equal("three", File.ReadAllText(InCache("b")));

        Assert.Equal(Done, Patch("3,3"));
        Assert.Empty(_server.Requests);
    }

    [Fact]
    public void PatchesLargerThanTheCompleteSetGiveWayToIt()
    {
        Publish(1, "a.zip", -1, Zip("a", "small"));
        Patch("3,1");
        // The patch holds 3000 uncompressed bytes, far more than the complete zip, so the complete
        // one is fetched again in its place.
        Publish(1, "a2.zip", 2, Zip("a", new string('x', 3000)));

        Assert.Equal(Done, Patch("3,2"));
        Assert.Equal(["a.zip@0"], _server.Requests);
    }

    /// <summary>
    /// The first answer breaks off half-way, so each later request starts at half the length. A
    /// server error costs one more request from the same offset. When the server ignores the range
    /// and sends everything, the half already stored must not stay in front of it.
    /// </summary>
    [Theory]
    [InlineData(None, 2)]
    [InlineData(IgnoreRange, 2)]
    [InlineData(ServerError, 3)]
    internal void ACutDownloadIsResumedWhateverTheServerAnswersNext(ContentServer.Fault next, int requests)
    {
        var zip = Publish(1, "a.zip", -1, Zip("a", "contents"));
        _server.Faults.Enqueue(CutHalfway);
        _server.Faults.Enqueue(next);

        Assert.Equal(Done, Patch());
        Assert.Equal(["a.zip@0", .. Enumerable.Repeat($"a.zip@{zip.Length / 2}", requests - 1)], _server.Requests);
        Assert.Equal("contents", File.ReadAllText(InCache("a")));
    }

    [Fact]
    public void AFileThatKeepsFailingEndsTheRunAndTheNextStartResumesIt()
    {
        var zip = Publish(1, "a.zip", -1, Zip("a", "contents"));
        // The run gives up within these 60 errors. The half received before them is kept, so the
        // next start needs one request from the middle.
        foreach (var fault in Enumerable.Repeat(ServerError, 60).Prepend(CutHalfway))
            _server.Faults.Enqueue(fault);

        Assert.StartsWith("HTTP Response Code : - 500", Patch());
        TakeError("500");

        Assert.Equal(Done, Patch());
        Assert.Equal([$"a.zip@{zip.Length / 2}"], _server.Requests);
    }

    [Theory]
    [InlineData("not a zip", "::UnZip")]
    [InlineData("flipped bit", "damaged")]
    [InlineData("swollen", "more than it can hold")]
    [InlineData("../escaped", "leave the target folder")]
    [InlineData("..\\escaped", "leave the target folder")]
    public void ABadZipFailsTheRunAndIsFetchedAgainNextTime(string fault, string message)
    {
        // The swollen zip packs a million equal letters into a small file. The other cases carry a
        // fault in the entry's name or get one bit changed below.
        var zip = fault switch
        {
            "not a zip" => new byte[50],
            "swollen" => Zip(fault, new string('a', 1_000_000), CompressionLevel.Optimal),
            _ => Zip(fault, "contents"),
        };
        // The entry is stored without compression, so its text can be found in the raw bytes. One
        // changed bit breaks the checksum but not the zip's structure.
        if (fault == "flipped bit")
            zip[zip.AsSpan().IndexOf("contents"u8)] ^= 1;
        Publish(1, "a.zip", -1, zip);

        // The second start must ask again from offset 0, which shows that the bad zip was neither
        // kept nor resumed.
        for (var start = 0; start < 2; start++)
        {
            Assert.Contains(message, Patch());
            TakeError(message);
            Assert.Equal(["a.zip@0"], _server.Requests);
        }
        Assert.DoesNotContain(1, _finishedGroups);
        Assert.False(File.Exists(InCache("../escaped")));
        // The failed file is saved with a size of 0 instead of the announced one, so it does not
        // pass for finished.
        Assert.StartsWith("3,-1\n1,a.zip,-1,0,", File.ReadAllText(VersionFile));
    }

    /// <summary>
    /// Both spellings have to be found, also on a file system that tells upper from lower case.
    /// </summary>
    [Theory]
    [InlineData("movies")]
    [InlineData("Movies")]
    public void DownloadedMoviesAreFoundWhateverTheCaseOfTheirFolder(string folder)
    {
        Publish(1, "movies.zip", -1, Zip($"{folder}/title.mp4", "contents"));
        Patch();

        Assert.Equal(
            AssetBundleOperation.PathLocation.DownCache,
            AssetBundleOperation.WhereBundleLocation(false, "", MovieManager.Folder)
        );
    }

    [Fact]
    public void AnUpdateLeavesThePlayersOwnFilesAlone()
    {
        Preferences.SetString("key", "mine");
        // The entry carries the name of the player's own settings file, yet it must not end up in
        // its place.
        Publish(1, "a.zip", -1, Zip("preferences.json", "{}"));

        Assert.Equal(Done, Patch());
        Assert.Contains("mine", File.ReadAllText(LocalFiles.PathOf("preferences.json")));
    }

    [Fact]
    public void ADownloadEndsAtItsAnnouncedSize()
    {
        // The zip is larger than the 1000 bytes announced. The download stops there, and the cut
        // zip then fails to unpack.
        Publish(1, "a.zip", -1, Zip("a", new string('a', 3000)), announcedSize: 1000);

        Assert.Contains("::UnZip", Patch());
        TakeError("UnZip");
    }

    [Theory]
    [InlineData(long.MaxValue)]
    [InlineData(-1)]
    public void SizesThatCannotBeRightAreRefused(long size)
    {
        // Two files of the largest size also make their sum overflow, so a check of the total
        // alone could be passed. The run ends before anything is requested.
        Publish(1, "a.zip", -1, Zip("a", ""), announcedSize: size);
        Publish(1, "b.zip", -1, Zip("b", ""), announcedSize: size);

        Assert.Contains("cannot be right", Patch());
        TakeError("cannot be right");
        Assert.Empty(_server.Requests);
    }

    /// <summary>
    /// A parent folder, an absolute path and a path that climbs out after entering a folder are all
    /// refused before the first request.
    /// </summary>
    [Theory]
    [InlineData("../a.zip")]
    [InlineData("/tmp/a.zip")]
    [InlineData("x/../..")]
    public void AFileNameThatLeavesTheCacheIsRefused(string name)
    {
        Publish(1, name, -1, Zip("a", "contents"));

        Assert.Contains("leads out of", Patch());
        TakeError(name);
        Assert.Empty(_server.Requests);
    }

    [Fact]
    public void AStopKeepsTheFinishedDownloadForTheNextStart()
    {
        Publish(1, "a.zip", -1, Zip("a", "contents"));

        // Stop is called right after the downloads begin. The zip is still received in full but
        // not unpacked, so the next start has only the unpacking left to do.
        Assert.Equal("stopped", Patch(started: () => _downloader.Stop()));
        Assert.False(File.Exists(InCache("a")));

        Assert.Equal(Done, Patch());
        Assert.Empty(_server.Requests);
        Assert.True(File.Exists(InCache("a")));
    }

    [Fact]
    public void TheAddressDocumentGivesThisBuildItsAddressAndRegions()
    {
        Network.Setting.PublicIP = "1.2.3.4";
        const string Document = """
            { "Info_old": { "version": "1.0.00", "build": 100, "bundles_url_windows": "http://old" },
              "Info_now": { "version": "1.1.00", "build": 110, "bundles_url_windows": "http://live",
                "display_info_name_windows": "set", "ServerRegionDisplayInfo": { "set": { "EU": [4, 5] } },
                "bundle_url_change_in_white": { "comment": "x", "1.2.3.4": "http://test" } } }
            """;

        Assert.True(AssetBundleDownloader._CreateBundleAndRegionInfo(Document, out _));
        Assert.Equal("http://test/Android/", AssetBundleDownloader.GetBundleUrl());
        Assert.Equal([4, 5], Assert.Single(AssetBundleDownloader.ServerDisplayData!).zparamIDList);
        Assert.False(AssetBundleDownloader._CreateBundleAndRegionInfo("""{ "x": {} }""", out var error));
        Assert.Equal("Not Contain Key - Info_", error);
    }

    [Fact]
    public void AVersionFileKeepsItsGroupsAndDropsOtherOrders()
    {
        var version = new BundleVersionInfo();
        // Order 100 is dropped, and the size oops is logged and read as 0.
        version.ImportFromString("3,12\n2,c,5,1\n2,a.zip,3,10\n2,d,0,1\n100,x,1,1\n1,b,-1,oops,7,abc\n");
        TakeError("File Size");
        Assert.Equal(
            [5, 5, 0],
            version.GetDownloadFileInfoList().Where(file => file.DownloadOrder == 2).Select(file => file.LastMinor)
        );

        version.ExportToInfoFile(AssetBundleDownloader.BundleDataPath, AssetBundleDownloader.VersionInfoFileName);
        // Lines come out by order and then by minor, so d, a.zip and c change places, and missing
        // last fields are filled with 0 and an empty hash.
        Assert.Equal("3,12\n1,b,-1,0,7,abc\n2,d,0,1,0,\n2,a.zip,3,10,0,\n2,c,5,1,0,\n", File.ReadAllText(VersionFile));
    }

    /// <summary>
    /// Units change at each thousand, not at 1024. Kilobytes are cut to whole numbers, so 999,999
    /// reads 999.00 KB and not 1000, while larger units keep their fraction.
    /// </summary>
    [Theory]
    [InlineData(999, "999 Bytes")]
    [InlineData(2048, "2.00 KB")]
    [InlineData(999_999, "999.00 KB")]
    [InlineData(1_500_000, "1.50 MB")]
    [InlineData(2_500_000_000, "2.50 GB")]
    public void SizesReadInThousands(long size, string text) =>
        Assert.Equal(text, AssetBundleDownloader.ConvertSizeToString(size));

    private static string InCache(string name) => AssetBundleDownloader.ConvertStoragePath(name);

    /// <summary>
    /// Leaves the text uncompressed unless told otherwise, so the size of the zip follows the
    /// length of the text.
    /// </summary>
    private static byte[] Zip(string entry, string text, CompressionLevel compression = CompressionLevel.NoCompression)
    {
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        using (var stream = zip.CreateEntry(entry, compression).Open())
            stream.Write(Encoding.UTF8.GetBytes(text));
        // The zip's directory is written only when the archive is disposed, so the bytes are taken
        // after the using block; ToArray still works on the closed stream.
        return bytes.ToArray();
    }

    /// <summary>
    /// Makes a file known under its group's order number. A negative minor goes to the Complete
    /// folder, others to Minor_n. The announced size changes only the version line, never the bytes
    /// that are served.
    /// </summary>
    private byte[] Publish(int order, string name, int minor, byte[] zip, long? announcedSize = null)
    {
        _entries.Add($"{order},{name},{minor},{announcedSize ?? zip.Length},7,hash");
        return _server.Files[$"/Shipping/Test/Major_3/{(minor < 0 ? "Complete" : $"Minor_{minor}")}/Android/{name}"] =
            zip;
    }

    /// <summary>One start of the client. Gives how it ended: done, stopped or the failure's text.</summary>
    private string Patch(string header = "3,-1", Action? started = null)
    {
        // Rebuilt at each start, so files published since the last one are included. The header
        // gives the major and the newest minor version.
        _server.Files["/Shipping/VersionInfo_Android.Info"] = Encoding.UTF8.GetBytes(
            string.Join('\n', [header, .. _entries])
        );
        _server.Requests.Clear();
        _finishedGroups.Clear();

        string? outcome = null;
        // A fresh component for each start keeps the progress of an earlier downloader out of this
        // one.
        _downloader = new SceneObject().AddComponent<AssetBundleDownloader_Rel>();
        _downloader.OnStoppedAllThread = () => outcome = "stopped";
        // The version document is fetched first and only then does Download start the files. Each
        // way to end sets outcome, which stops the loop below.
        _downloader.Start_BundleInfos_Download(Download, message => outcome = message);

        // Extraction runs on the real clock, so the stepped one must not run out first.
        Assert.True(Host.RunUntil(() => outcome is not null, maxSeconds: 1e6f));
        return outcome!;

        void Download()
        {
            _downloader.StartBundleFilesDownload(
                _finishedGroups.Add,
                () => outcome = Done,
                message => outcome = message
            );
            started?.Invoke();
        }
    }
}
