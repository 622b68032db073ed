using System.Text;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace ZV.Engine.Tests;

/// <summary>Gives each test a fresh headless engine without content, and fails it on errors that it did not take.</summary>
public abstract class EngineTest : IDisposable
{
    private readonly List<string> _errors = [];

    protected EngineTest()
    {
        Log.ConsoleLevel = null;
        Log.Written += Collect;
        Host = new HeadlessHost(new HostOptions { ContentFolders = [] });
    }

    protected HeadlessHost Host { get; private set; }

    protected List<string> Warnings { get; } = [];

    public void Dispose()
    {
        Host.Dispose();
        Log.Written -= Collect;
        Assert.Empty(_errors);
    }

    protected static AssetFile FileOf(string path, string text) => new(path, () => Encoding.UTF8.GetBytes(text));

    protected void Restart(HostOptions options) => Host = new HeadlessHost(options);

    protected List<string> TakeErrors()
    {
        List<string> errors = [.. _errors];
        _errors.Clear();
        return errors;
    }

    private void Collect(LogEntry entry)
    {
        if (entry.Severity == LogSeverity.Error)
            _errors.Add(entry.ToString());
        else if (entry.Severity == LogSeverity.Warning)
            Warnings.Add(entry.Message);
    }
}
