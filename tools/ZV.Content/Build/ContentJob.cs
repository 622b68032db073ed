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
}
