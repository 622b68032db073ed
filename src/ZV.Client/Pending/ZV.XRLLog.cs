namespace ZV;

public static class XRLLog
{
    public static void FinishedBundleDownload() => NotBuilt.Call();
}
