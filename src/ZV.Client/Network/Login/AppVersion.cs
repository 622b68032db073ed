namespace ZV;

/// <summary>The numbers of this build.</summary>
public abstract class AppVersion
{
    public const string bundleVersion = Application.Version;
    public const int bundleBuildNo = 110;
    public const int revision = 169044;
}
