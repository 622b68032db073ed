/*
 * Runs all the servers from one loop on the main thread until Ctrl+C, after printing the command
 * that starts a client against them.
 */
using ZV.Engine;

namespace ZV.TestServer;

/// <summary>Serves the sample game on this machine, for trying <c>./run --online</c> by hand.</summary>
internal static class Program
{
    private static readonly TimeSpan _tick = TimeSpan.FromMilliseconds(5);

    private static void Main()
    {
        var stopping = false;
        // Cancelling the key press keeps the process alive, so the loop can end and the servers be
        // disposed.
        Console.CancelKeyPress += (_, press) => press.Cancel = stopping = true;

        using var servers = new Servers(Servers.SampleWebPort);
        var layers = new HostOptions().ContentFolders.Prepend(servers.SettingsFolder);
        Console.WriteLine($"./run --online {string.Join(' ', layers.Select(folder => $"--content '{folder}'"))}");
        while (!Volatile.Read(ref stopping))
        {
            servers.Pump();
            Thread.Sleep(_tick);
        }
    }
}
