/*
 * Checks what a repeated content build compiles, removes and keeps, using text files in a
 * temporary folder. xUnit makes a new instance for each test, so the constructor writes two
 * sources and runs a first build before each test body. Build then makes a fresh ContentBuild over
 * the same folders and the same step, so a later run differs only by what the test changed in
 * between.
 */
namespace ZV.Content.Tests;

public sealed class ContentBuildTests : IDisposable
{
    private readonly string _root = Directory.CreateTempSubdirectory("zv-content").FullName;
    private readonly CopyStep _step = new();

    public ContentBuildTests()
    {
        Directory.CreateDirectory(Source(""));
        File.WriteAllText(Source("a.txt"), "one");
        File.WriteAllText(Source("b.txt"), "two");
        Build();
    }

    public void Dispose() => Directory.Delete(_root, recursive: true);

    [Fact]
    public void OnlyWhatChangedIsCompiledAgain()
    {
        Assert.Equal(0, Build().Compiled);

        // "new" is as long as "one", so comparing file lengths alone would miss this change.
        File.WriteAllText(Source("a.txt"), "new");
        Assert.Equal(1, Build().Compiled);
        Assert.Equal("new", File.ReadAllText(Output("a.txt")));

        File.Delete(Output("b.txt"));
        Assert.Equal(1, Build().Compiled);

        // Version is built from Revision, so raising it outdates both files although neither
        // source changed.
        _step.Revision++;
        Assert.Equal(2, Build().Compiled);
    }

    [Fact]
    public void OutputGoesWithItsSource()
    {
        File.Delete(Source("a.txt"));
        Build();

        Assert.Equal([Output("b.txt")], Directory.GetFiles(Output("")));
    }

    [Fact]
    public void FaultKeepsTheLastGoodOutputAndIsReportedUntilMended()
    {
        File.WriteAllText(Source("a.txt"), "");

        Assert.Single(Build().Faults);
        // The second run has no new edit to react to, yet must report the fault again.
        Assert.Single(Build().Faults);
        Assert.Equal("one", File.ReadAllText(Output("a.txt")));
    }

    private string Source(string name) => Path.Combine(_root, "content", name);

    private string Output(string name) => Path.Combine(_root, "built", name);

    private ContentBuild.Result Build() => new ContentBuild(Source(""), Output(""), [_step]).Run();

    /// <summary>Copies each text file, and faults an empty one.</summary>
    private sealed class CopyStep : ContentStep
    {
        public int Revision { get; set; }

        public override string Version => $"{Revision}";

        public override IEnumerable<ContentJob> Jobs(string contentRoot) =>
            Files(contentRoot, "", "*.txt").Select(file => new ContentJob(file, [file], output => Copy(file, output)));

        private static void Copy(string file, JobOutput output)
        {
            // The bytes are handed over before the fault is added, so the build itself has to
            // discard a faulty job's output.
            var bytes = output.Files[Path.GetFileName(file)] = File.ReadAllBytes(file);
            if (bytes.Length == 0)
                output.Faults.Add(new(new(file, 1), "empty"));
        }
    }
}
