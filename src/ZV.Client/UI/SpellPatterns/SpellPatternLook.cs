namespace ZV.UI;

/// <summary>How a stone of a spell pattern looks, in its slot and in its box.</summary>
internal static class SpellPatternLook
{
    public const string FXPath = "FX/Prefabs/FXUI/";
    public const string IconPath = "Pattern/";
    public const string GradeIconPath = "Pattern/grade_pattern_";
    public const string Paragraph = "\n\n";

    public static WinSpellPattern? Window => WorldScreen.IfOpen<WinSpellPattern>();

    public static Color ColorOf(Data_SpellPattern row) =>
        Utility.hexToColor(Config.TxtGradeColors[Math.Min(row.Grade / 2, Config.TxtGradeColors.Count - 1)]);

    public static List<(string Name, string Value)> StatsOf(Data_SpellPattern row) =>
        [
            .. row
                .StatIDs.Cast<_ID_StatInfo>()
                .Zip(row.StatValues)
                .Where(stat => stat.Second != 0)
                .Select(stat => (Names.Stat(stat.First), Utility.GetStatValueToString(stat.First, stat.Second))),
        ];

    public static void ShowIcons(Data_SpellPattern row, Picture icon, Picture grade)
    {
        icon.ShowIcon(IconPath + row.Icon);
        grade.ShowIcon($"{GradeIconPath}{row.Grade:00}");
        icon.Enabled = grade.Enabled = true;
    }

    /// <summary>A new effect, playing. Lesser stones have none.</summary>
    public static InterfaceEffect? Effect(Data_SpellPattern row, string suffix, Picture icon)
    {
        if (string.IsNullOrEmpty(row.FX))
            return null;

        InterfaceEffect effect = new(row.FX + suffix);
        effect.Show(icon);
        return effect;
    }
}
