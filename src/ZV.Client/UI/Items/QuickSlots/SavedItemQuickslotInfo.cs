namespace ZV.UI;

/// <summary>Whether a quick slot is used automatically, and below what percentage of health.</summary>
public sealed class SavedItemQuickslotInfo
{
    public bool IsAuto;
    public int AutoRatio;
}
