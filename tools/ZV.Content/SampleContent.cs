using System.Reflection;

namespace ZV.Content;

/// <summary>Where the sample game lies in the checkout that built this tool.</summary>
public static class SampleContent
{
    public static string Source { get; } = Folder("ContentRoot");
    public static string Compiled { get; } = Folder("CompiledContent");

    private static string Folder(string key) =>
        typeof(SampleContent)
            .Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
            .Single(entry => entry.Key == key)
            .Value!;
}
