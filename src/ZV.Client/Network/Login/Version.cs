namespace ZV;

/// <summary>
/// The client's version as it is shown and sent. It is empty until <see cref="init"/>, which needs the design data.
/// </summary>
public abstract class Version : AppVersion
{
    public static string Simple { get; set; } = "";
    public static int BuildNumber { get; set; }
    public static int PIDL { get; set; }
    public static string ZParam { get; set; } = "";
    public static int Revision { get; set; }
    public static string Full { get; set; } = "";
    public static string Internal { get; set; } = "";

    public static void init()
    {
        (Simple, BuildNumber, PIDL, Revision) = (bundleVersion, bundleBuildNo, PIDLVersion.Major, revision);
        ZParam = ZV.ZParam.Version;
        Internal = $"{BuildNumber}.{PIDL}.{ZParam}.{Revision}";
        Full = $"{Simple} ({Internal})";
    }
}
