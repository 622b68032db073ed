/*
 * Measures nested sections on a stack: StartCheck pushes a name and a time, and EndCheck pops the
 * newest entry, so sections must end in the reverse order of their start. Sections of at least
 * SlowMilliseconds become lines held in memory, which are appended to the file once LinesPerWrite
 * is reached, after a mismatch or on SaveFile. Without an instance nothing is recorded and
 * EndCheck returns true.
 */
using System.Text;

namespace ZV;

/// <summary>
/// Times named sections and writes the slow ones to a file. It records only once a developer calls
/// <c>_createSingleton</c>.
/// </summary>
public sealed class SimpleProfiler : Singleton<SimpleProfiler>
{
    private const double SlowMilliseconds = 0.05;
    private const int LinesPerWrite = 100;

    private readonly Stack<ProfileInfo> infos = new();
    private readonly List<string> logs = [];
    private readonly DateTime startTime = DateTime.Now;

    public static void StartCheck(string name) =>
        Instance?.infos.Push(new ProfileInfo(Time.Now, name, DateTime.UtcNow));

    /// <returns>False when this is not the section that was started last.</returns>
    public static bool EndCheck(string name) => Instance?.End(name) ?? true;

    public static void SaveFile() => Instance?.Save();

    private bool End(string name)
    {
        // The popped entry is gone even on a mismatch: with A and B open, ending A removes B and
        // fails, and A stays on the stack.
        if (!infos.TryPop(out var info) || info.name != name)
        {
            logs.Add($"EndCheck Fail!!!!!!({name})");
            Save();
            return false;
        }

        var milliseconds = (DateTime.UtcNow - info.time).TotalMilliseconds;
        if (milliseconds >= SlowMilliseconds)
            logs.Add($"Name({name}) FrameBeginTime({info.frameBeginTime}) ProcessingTime({milliseconds})");
        if (logs.Count >= LinesPerWrite)
            Save();
        return true;
    }

    private void Save()
    {
        var folder = Directory.CreateDirectory($"{Utility.GetMiscPath()}/SimpleProfile").FullName;
        File.AppendAllText(
            $"{folder}/{startTime.Year}-{startTime.Hour:00}-{startTime.Minute:00}-{startTime.Second:00}.txt",
            string.Concat(logs.Select(line => line + "\r\n")),
            Encoding.Unicode
        );
        logs.Clear();
    }

    private readonly record struct ProfileInfo(float frameBeginTime, string name, DateTime time);
}
