/*
 * Manages unit labels. They are added from a UnitRef, then found, updated and deleted by integer
 * tag index.
 */
namespace ZV.UI;

public class UnitLabelManager : Behaviour
{
    public UnitLabel? AddLabel(UnitRef unit) => NotBuilt.Value<UnitLabel?>();

    /// <summary>
    /// Text goes to one label type per call, and guild data may be null.
    /// </summary>
    public void UpdateLabel(int tagIdx, LabelType type, string contents, Shared.GuildSimpleData? guildSimpleData) =>
        NotBuilt.Call();

    public void UpdateLabelColor(int tagIdx, long guildIdx) => NotBuilt.Call();

    public void lateUpdate(float elapsed_time) => NotBuilt.Call();

    public void ShowAll() => NotBuilt.Call();

    public void HideAll() => NotBuilt.Call();

    public void ClearAllLabel() => NotBuilt.Call();

    /// <summary>
    /// The result is nullable, so callers must allow for a tag index without a label.
    /// </summary>
    public UnitLabel? GetUnitLabel(int tagIdx) => NotBuilt.Value<UnitLabel?>();

    public void DeleteLabel(int tagIdx) => NotBuilt.Call();

    public void UpdateIcon(int tagIdx, IconType type, string[] textureNames) => NotBuilt.Call();

    public void ApplyOptionTag(UnitRef unit, UnitLabel label) => NotBuilt.Call();
}
