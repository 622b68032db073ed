namespace ZV;

/// <summary>When this build was installed: bundles downloaded before then lose against those it came with.</summary>
public static class InstallTime
{
    public static DateTime Time { get; set; }

    private static string FilePath => LocalFiles.PathOf("install_time");

    /// <summary>Reads the record. One that is missing, damaged or an older build's is replaced by today's.</summary>
    public static void Load()
    {
        var record = Read() is { BuildNumber: >= AppVersion.bundleBuildNo } kept
            ? kept
            : new() { BuildNumber = AppVersion.bundleBuildNo, Time = Engine.Time.LocalNow.ToString() };
        LocalFiles.TryWrite(FilePath, Json.Serialize(record));
        if (DateTime.TryParse(record.Time, out var time))
            Time = time;
    }

    private static InstallTimeData? Read()
    {
        try
        {
            return File.Exists(FilePath) ? Json.Deserialize<InstallTimeData>(File.ReadAllText(FilePath)) : null;
        }
        catch (Exception exception) when (exception is IOException or System.Text.Json.JsonException)
        {
            return null;
        }
    }
}
