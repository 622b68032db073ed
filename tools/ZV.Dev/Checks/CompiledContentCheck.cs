using ZV.Content;

namespace ZV.Dev;

/// <summary>Compiles whatever changed since the build, so that content can be checked without building.</summary>
internal sealed class CompiledContentCheck : ICheck
{
    public string Name => "compile";

    public IEnumerable<string> Run() =>
        new ContentBuild(SampleContent.Source, SampleContent.Compiled, ContentSteps.All)
            .Run()
            .Faults.Select(fault => fault.ToString());
}
