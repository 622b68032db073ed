using ZV.Engine;

namespace ZV.Tests;

/// <summary>Collects what is logged while a test runs. Errors that the test did not take fail it at the end.</summary>
public sealed class ErrorLog : IDisposable
{
    private readonly List<string> _errors = [];

    public ErrorLog() => Log.Written += Collect;

    public List<string> Warnings { get; } = [];

    /// <summary>The errors so far, which then no longer fail the test.</summary>
    public List<string> Take()
    {
        lock (_errors)
        {
            List<string> errors = [.. _errors];
            _errors.Clear();
            return errors;
        }
    }

    /// <summary>Expects that one error has been logged, and that it holds this text.</summary>
    public void Take(string text) => Xunit.Assert.Contains(text, Xunit.Assert.Single(Take()));

    public void Dispose()
    {
        Log.Written -= Collect;
        Xunit.Assert.True(_errors.Count == 0, string.Join("\n\n", ["Errors were logged:", .. _errors]));
    }

    private void Collect(LogEntry entry)
    {
        lock (_errors)
        {
            if (entry.Severity == LogSeverity.Error)
                _errors.Add(entry.ToString());
            else if (entry.Severity == LogSeverity.Warning)
                Warnings.Add(entry.Message);
        }
    }
}
