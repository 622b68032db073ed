namespace ZV;

/// <summary>The file that remembers when which build was installed.</summary>
public sealed class InstallTimeData
{
    public int BuildNumber;
    public string Time = "";
}
