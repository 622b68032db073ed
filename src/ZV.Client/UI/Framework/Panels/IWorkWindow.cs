namespace ZV.UI;

/// <summary>A window that takes no touches from the start of a work until the popup with its result closes.</summary>
public interface IWorkWindow
{
    void SetShield(bool enable);
}
