using System.Globalization;

namespace ZV;

/// <summary>When this build was installed: bundles downloaded before then lose against those it came with.</summary>
public static class InstallTime
{
    private const string FilePath = "install_time";

    public static DateTime Time { get; set; }

    /// <summary>Reads the record. One that is missing, damaged or an older build's is replaced by today's.</summary>
    public static void Load()
    {
        var record = Json.Load<InstallTimeData>(FilePath) is { BuildNumber: >= AppVersion.bundleBuildNo } kept
            ? kept
            : new()
            {
                BuildNumber = AppVersion.bundleBuildNo,
                Time = Engine.Time.LocalNow.ToString("O", CultureInfo.InvariantCulture),
            };
        LocalFiles.TryWrite(FilePath, Json.Serialize(record));
        // Older versions wrote the time in the system's own form.
        if (DateTime.TryParse(record.Time, out var time))
            Time = time;
    }
}
