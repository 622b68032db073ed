/*
 * Runs the named benchmarks, or all of them when none is named, and prints the figures as lines or
 * as one JSON object keyed by benchmark. A single named benchmark runs in this process. Otherwise
 * RunApart starts this program again for each one, with --json and that one name, and reads the
 * figures back from its output.
 */
using System.Diagnostics;
using System.Text.Json;

namespace ZV.Dev;

/// <summary>Runs the benchmarks and prints their figures against their budgets.</summary>
internal sealed class BenchCommand : ICommand
{
    private const string JsonOption = "--json";

    public string Name => "bench";

    public string Usage => $"[{JsonOption}] [BENCHMARK...]";

    public int Run(string[] args)
    {
        var names = args.Where(arg => arg != JsonOption).ToList();
        var benchmarks = Discovery.All<IBenchmark>().OrderBy(benchmark => benchmark.Name).ToList();
        // Checked before anything runs; the first unknown name ends the command with 2.
        if (names.Except(benchmarks.Select(benchmark => benchmark.Name)).FirstOrDefault() is { } unknown)
        {
            Console.Error.WriteLine(
                $"No benchmark '{unknown}'. There are: {string.Join(", ", benchmarks.Select(benchmark => benchmark.Name))}"
            );
            return 2;
        }

        // The single-name case also ends the recursion, since a child is given exactly one name.
        var results = benchmarks
            .Where(benchmark => names is [] || names.Contains(benchmark.Name))
            .ToDictionary(
                benchmark => benchmark.Name,
                benchmark => names is [_] ? [.. benchmark.Run()] : RunApart(benchmark)
            );
        Console.WriteLine(
            args.Contains(JsonOption)
                ? JsonSerializer.Serialize(results, JsonSerializerOptions.Web)
                : string.Join(
                    '\n',
                    results.SelectMany(result => result.Value, (result, figure) => $"{result.Key}: {Describe(figure)}")
                )
        );
        return 0;
    }

    /// <summary>
    /// A figure equal to its budget is within it: 0 bytes against a budget of 0 passes.
    /// </summary>
    private static string Describe(Measurement figure) =>
        $"{figure.What}: {figure.Value:0.##} {figure.Unit}"
        + (
            figure.Budget is { } budget
                ? $" ({(figure.Value > budget ? "OVER" : "within")} its budget of {budget:0.##})"
                : ""
        );

    /// <summary>In a process of its own, so that it starts cold and finds no other's memory.</summary>
    private List<Measurement> RunApart(IBenchmark benchmark)
    {
        using var process = Process.Start(
            new ProcessStartInfo(Environment.ProcessPath!, [Name, JsonOption, benchmark.Name])
            {
                RedirectStandardOutput = true,
            }
        )!;
        // The child writes its JSON last and on one line, so anything printed before it is
        // skipped. Both sides must use the same serializer options.
        var figures = process.StandardOutput.ReadToEnd().Trim().Split('\n')[^1];
        return JsonSerializer.Deserialize<Dictionary<string, List<Measurement>>>(figures, JsonSerializerOptions.Web)![
            benchmark.Name
        ];
    }
}
