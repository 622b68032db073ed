using ZV.UI;

namespace ZV;

/// <summary>The name tags and effects of the world, as units see them: absent in the lobby and between maps.</summary>
internal static class UnitWorld
{
    public static GlobalFxSettingData? FxSettings => Here?.m_fxSettingData;
    public static UnitTagManager? Tags => UnitTagManager.Exists ? UnitTagManager.Instance : null;

    /// <summary>In the lobby, before a hero is chosen, every unit counts as the player's.</summary>
    public static bool IsOwnUnit(int unitIdx) =>
        Me is not { CurrentHeroData: not null } account || unitIdx == account.CurrentUnitIdx;

    /// <summary>Gives a unit a name tag, with a title line unless <paramref name="title"/> is null.</summary>
    public static void ShowName(Unit unit, string? title)
    {
        var reference = new UnitRef(unit);
        Tags?.AddUnitTag(reference);
        if (Ui?.UnitLabelManager is not { } labels)
            return;

        labels.AddLabel(reference);
        labels.UpdateLabel(unit.UnitTagIdx, LabelType.Name, unit.Name, null);
        if (title is not null)
            labels.UpdateLabel(unit.UnitTagIdx, LabelType.Title, title, null);
        labels.UpdateLabelColor(unit.UnitTagIdx, 0);
    }
}
