namespace ZV;

public static class AppVersion
{
    public const string bundleVersion = "1.1.00";
    public const int bundleBuildNo = 110;
}
