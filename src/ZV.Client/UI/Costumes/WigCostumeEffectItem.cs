/*
 * Shows one costume stat as a row; AddLines appends rows without clearing the list, so callers can
 * stack several groups and must remove old rows themselves.
 */
namespace ZV.UI;

/// <summary>One stat that costumes give.</summary>
public sealed class WigCostumeEffectItem : Widget
{
    private StatInfo _StatInfo = null!;
    private SceneObject _imgIcon = null!;

    public static void AddLines(WigCostumeEffectItem template, Arranger list, IEnumerable<CostumeEffectData> effects)
    {
        foreach (var effect in effects)
            list.AddRow(template).SetData(effect);
        list.Reposition();
    }

    public void SetData(CostumeEffectData? effect)
    {
        // A null effect compares as false here, so the icon is hidden too.
        _imgIcon.SetActive(effect?.statZParamID == (int)STAT_BattlePower);
        if (effect is null)
            _StatInfo.SetValue(0);
        else
            _StatInfo.SetInfo((_ID_StatInfo)effect.statZParamID, effect.statValue);
    }
}
