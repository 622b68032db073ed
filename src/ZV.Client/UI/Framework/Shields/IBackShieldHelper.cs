namespace ZV.UI;

/// <summary>Something that wants the back shield right behind it.</summary>
public interface IBackShieldHelper
{
    /// <summary>Null for no shield.</summary>
    UIBackShield.DisplayInfo? GetDisplayInfo();
}
