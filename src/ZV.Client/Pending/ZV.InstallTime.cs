/*
 * Holds one process-wide time, which is DateTime.MinValue until a caller sets it.
 */
namespace ZV;

public static class InstallTime
{
    public static DateTime Time { get; set; }
}
