/*
 * Casting bar that runs on a casting time or is driven by a current and maximum value.
 */
namespace ZV.UI;

public class WigCastingBar : Widget
{
    public enum BarType
    {
        None,
        CastingTime,
        ByTwoValue,
    }

    public BarType GetBarType() => NotBuilt.Value<BarType>();

    /// <summary>
    /// Takes no casting time, so progress has to come from SetSliderBar.
    /// </summary>
    public void Enable(string title, string gaugeName) => NotBuilt.Call();

    public void Disable() => NotBuilt.Call();

    public void SetSliderBar(float current, float max, bool animation) => NotBuilt.Call();

    /// <summary>
    /// Adds a skip time and an optional callback to the four-argument form.
    /// </summary>
    public void Enable(
        string title,
        string gaugeName,
        float castingTime,
        bool disableWhenFinish,
        float castingSkipTime,
        Action? callback
    ) => NotBuilt.Call();

    public void Enable(string title, string gaugeName, float castingTime, bool disableWhenFinish) => NotBuilt.Call();
}
