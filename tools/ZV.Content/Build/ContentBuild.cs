/*
 * Run collects the jobs of each step, hashes each job's version and inputs, and skips a job when
 * the ledger of the last run holds the same hash and its outputs still exist. Jobs run in parallel
 * and share only the concurrent dictionary, the fault queue and the counter. Stale outputs are
 * deleted once all jobs have ended, and the ledger is written last, so an interrupted run leaves
 * the old ledger and its changed jobs run again.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace ZV.Content;

/// <summary>Brings the output folder up to date, running only the jobs whose inputs or code changed.</summary>
public sealed class ContentBuild(string contentRoot, string outputRoot, IEnumerable<ContentStep> steps)
{
    private const char Separator = '\t';

    // Beside the output rather than in it, where the game would take it for an asset.
    private readonly string _ledgerPath = Path.TrimEndingDirectorySeparator(outputRoot) + ".ledger";

    public sealed record Result(int Compiled, int Unchanged, IReadOnlyList<ContentFault> Faults);

    private sealed record Entry(string Fingerprint, string[] Outputs);

    public Result Run()
    {
        var before = ReadLedger();
        var after = new ConcurrentDictionary<string, Entry>();
        var faults = new ConcurrentQueue<ContentFault>();
        var jobs = steps.SelectMany(step => step.Jobs(contentRoot), (step, job) => (step.Version, Job: job)).ToList();
        var compiled = 0;

        Parallel.ForEach(
            jobs,
            work =>
            {
                var fingerprint = Fingerprint(work.Version, work.Job);
                var entry = before.GetValueOrDefault(work.Job.Name);
                // With no earlier entry the first test is already true, so the second never meets
                // a null. That second test reruns a job whose output was removed by hand.
                if (entry?.Fingerprint != fingerprint || !entry.Outputs.All(file => File.Exists(OutputPath(file))))
                {
                    Interlocked.Increment(ref compiled);
                    // A failed job keeps its earlier output list, so the last good files are not
                    // deleted as stale. The new fingerprint is not recorded for it, so the next
                    // run compiles it and reports its faults again.
                    entry = Compile(work.Job, faults) is { } files
                        ? new(fingerprint, files)
                        : new("", entry?.Outputs ?? []);
                }
                after[work.Job.Name] = entry;
            }
        );

        // This compares the lists of all jobs together, so a file that moved from one job to
        // another stays. It has to wait for the loop, because until then the new lists are
        // incomplete.
        foreach (
            var stale in Outputs(before.Values).Except(Outputs(after.Values)).Select(OutputPath).Where(File.Exists)
        )
            File.Delete(stale);
        WriteLedger(after);
        // A job that failed counts as compiled, since the counter rises before the job runs.
        return new(
            compiled,
            jobs.Count - compiled,
            [.. faults.Distinct().OrderBy(fault => (fault.Place.File, fault.Place.Line))]
        );
    }

    private static IEnumerable<string> Outputs(IEnumerable<Entry> entries) =>
        entries.SelectMany(entry => entry.Outputs);

    /// <summary>A running game, or an interrupted build, never sees half a file.</summary>
    private static void Replace(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        // The temporary file lies in the target's own folder, so the move is a rename within one
        // volume. The process id keeps two builds from writing the same one.
        var partial = $"{path}.{Environment.ProcessId}.tmp";
        File.WriteAllBytes(partial, bytes);
        File.Move(partial, path, overwrite: true);
    }

    /// <summary>The files written, or null when the job found faults.</summary>
    private string[]? Compile(ContentJob job, ConcurrentQueue<ContentFault> faults)
    {
        var output = new JobOutput();
        job.Run(output);
        output.Faults.ForEach(faults.Enqueue);
        if (output.Faults.Count > 0)
            return null;

        foreach (var (file, bytes) in output.Files)
            Replace(OutputPath(file), bytes);
        return [.. output.Files.Keys];
    }

    private string OutputPath(string file) => Path.Combine(outputRoot, file);

    /// <summary>
    /// Inputs are hashed in the order listed, so a step must list them in a stable order. Paths are
    /// taken relative to the content root: moving the whole checkout changes nothing, but renaming
    /// an input reruns the job.
    /// </summary>
    private string Fingerprint(string version, ContentJob job)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Encoding.UTF8.GetBytes(version));
        foreach (var input in job.Inputs)
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(contentRoot, input)));
            hash.AppendData(File.ReadAllBytes(input));
        }
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    /// <summary>
    /// A line holds the job's name, its fingerprint and then any number of outputs, parted by tabs.
    /// A name that occurs twice would throw here.
    /// </summary>
    private Dictionary<string, Entry> ReadLedger() =>
        (File.Exists(_ledgerPath) ? File.ReadAllLines(_ledgerPath) : [])
            .Select(line => line.Split(Separator))
            .ToDictionary(fields => fields[0], fields => new Entry(fields[1], fields[2..]));

    private void WriteLedger(IEnumerable<KeyValuePair<string, Entry>> entries)
    {
        var lines = entries.Select(job =>
            string.Join(Separator, [job.Key, job.Value.Fingerprint, .. job.Value.Outputs])
        );
        // Sorting makes the ledger independent of the order in which the parallel jobs ended.
        Replace(_ledgerPath, Encoding.UTF8.GetBytes(string.Join('\n', lines.Order())));
    }
}
