/*
 * Runs the chosen checks, or all when none is named, one after another in name order. FaultsOf
 * merges the lines a check returns with the errors logged meanwhile. The exit code is 0 without
 * faults, 1 with any and 2 for an unknown name.
 */
using ZV.Engine;

namespace ZV.Dev;

/// <summary>Loads the content with the game's own loaders and lists what is wrong with it.</summary>
internal sealed class CheckCommand : ICommand
{
    public string Name => "check";

    public string Usage => "[CHECK...]";

    public int Run(string[] args)
    {
        var checks = Discovery.All<ICheck>().OrderBy(check => check.Name).ToList();
        if (args.Except(checks.Select(check => check.Name)).FirstOrDefault() is { } unknown)
        {
            Console.Error.WriteLine(
                $"No check '{unknown}'. There are: {string.Join(", ", checks.Select(check => check.Name))}"
            );
            return 2;
        }

        Log.ConsoleLevel = null;
        var failed = false;
        foreach (var check in checks.Where(check => args is [] || args.Contains(check.Name)))
        {
            var faults = FaultsOf(check);
            faults.ForEach(Console.Error.WriteLine);
            Console.WriteLine($"{check.Name}: {(faults.Count == 0 ? "ok" : $"{faults.Count} faults")}");
            failed |= faults.Count > 0;
        }
        return failed ? 1 : 0;
    }

    private static List<string> FaultsOf(ICheck check)
    {
        List<string> faults = [];
        // Subscribed before the host starts and removed after it is disposed, so errors from both
        // ends count.
        Log.Written += Collect;
        Guard.Run(() =>
        {
            using var host = new HeadlessHost();
            // Checks may be lazy, so they are enumerated while the host still lives.
            foreach (var fault in check.Run())
                faults.Add(fault);
        });
        Log.Written -= Collect;
        // A message repeated three times counts as one fault.
        return [.. faults.Distinct()];

        void Collect(LogEntry entry)
        {
            if (entry.Severity == LogSeverity.Error)
                faults.Add(entry.ToString());
        }
    }
}
