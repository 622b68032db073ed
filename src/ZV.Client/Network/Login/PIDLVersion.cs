namespace ZV;

/// <summary>The version of the protocol definitions.</summary>
public static class PIDLVersion
{
    public const int Major = 687;
}
