namespace ZV;

/// <summary>How much of an effect is shown.</summary>
public enum eFxLodLevel
{
    High,
    High_Simple,
    Low,
    None,
}
