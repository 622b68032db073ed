using System.Text;
using System.Xml.Linq;

namespace ZV.Content;

/// <summary>Work that is redone when one of its input files changes. Jobs run in parallel.</summary>
/// <param name="Name">Unique among all jobs.</param>
public sealed record ContentJob(string Name, IReadOnlyList<string> Inputs, Action<JobOutput> Run);

/// <summary>What a job made. Its files are written only if it found no fault.</summary>
public sealed class JobOutput
{
    /// <summary>By path within the output folder.</summary>
    public Dictionary<string, byte[]> Files { get; } = [];

    public List<ContentFault> Faults { get; } = [];

    /// <summary>A scene or a template, by the path that the game loads.</summary>
    public void AddMarkup(string path, XElement root) =>
        Files[path + Engine.Markup.Extension] = Encoding.UTF8.GetBytes(root.ToString());
}
