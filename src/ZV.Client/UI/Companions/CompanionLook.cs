namespace ZV.UI;

/// <summary>What the fairy, mount and wing windows write and open in the same way.</summary>
internal static class CompanionLook
{
    /// <summary>The colour of a grade. Items have <see cref="Formats.GradeHex"/>, which leaves out the last.</summary>
    public static string GradeTint(int grade) => Config.TxtGradeColors.ElementAtOrDefault(grade - 1) ?? Formats.White;

    public static string Graded(int grade, string text) => text.Tinted(GradeTint(grade));

    /// <summary>A mount's essence by its level and name.</summary>
    public static string EssenceTitle(Data_RideEssence row) =>
        Graded(
            row.EssenceStar,
            $"{T_TEXT_LEVEL_TEXT_DEFAULT.Text(row.EssenceEnchant + 1)} {StringTable.GetString(row.EssenceName)}"
        );

    public static string GoldPrice(long gold) => Formats.Price(gold, Holdings.Gold >= gold);

    public static void ShowStars(Grid stars, int grade)
    {
        stars.Transform.Children.Select(star => star.SceneObject).ShowFirst(grade);
        stars.Reposition();
    }

    public static T? ShowResultBox<T>(eMessageBox kind, _ID_TextTable title, Action confirmed)
        where T : MessageBox
    {
        var box = Prompts.Show<T>(kind, title, "");
        box?.setButtonInfo(MessageBox.ButtonType._1, confirmed);
        return box;
    }
}
