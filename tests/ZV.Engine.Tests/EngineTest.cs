using System.Text;
using ZV.Tests;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace ZV.Engine.Tests;

/// <summary>
/// Gives each test a fresh headless engine without content, and fails it on errors that it did not take.
/// </summary>
public abstract class EngineTest : IDisposable
{
    private readonly ErrorLog _log = new();

    protected EngineTest()
    {
        Log.ConsoleLevel = null;
        Host = new HeadlessHost(new HostOptions { ContentFolders = [] });
    }

    protected HeadlessHost Host { get; private set; }

    protected List<string> Warnings => _log.Warnings;

    public void Dispose()
    {
        Host.Dispose();
        _log.Dispose();
    }

    protected static AssetFile FileOf(string path, string text) => new(path, () => Encoding.UTF8.GetBytes(text));

    protected void Restart(HostOptions options) => Host = new HeadlessHost(options);

    protected List<string> TakeErrors() => _log.Take();

    /// <inheritdoc cref="ErrorLog.Take(string)"/>
    protected void TakeError(string text) => _log.Take(text);
}
