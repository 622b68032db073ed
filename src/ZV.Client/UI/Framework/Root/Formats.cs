namespace ZV.UI;

/// <summary>How the interface writes and colours numbers and names.</summary>
public static class Formats
{
    public const string White = "FFFFFFFF";

    /// <summary>The green of what is gained or in force.</summary>
    public const string Good = "41B98F";

    /// <summary>The light green of what gets better.</summary>
    public const string Better = "79F773";

    /// <summary>The bright green of what a bonus adds to a level or a stock.</summary>
    public const string Added = "00FF00";

    /// <summary>The same for enchant points and a raised chance.</summary>
    public const string Points = "00FF5A";

    /// <summary>The gold of an item's own skill, and of a count that is not full yet.</summary>
    public const string Special = "FFD908";

    /// <summary>The orange of what is chosen or to be noticed.</summary>
    public const string Accent = "FF8A00";

    /// <summary>The blue of the player's own name among others.</summary>
    public const string Own = "32B0D9";

    /// <summary>The dim blue of a caption beside its value.</summary>
    public const string Caption = "7190CA";

    /// <summary>The grey of what is not chosen, not owned or not in force.</summary>
    public const string Inactive = "787878";

    /// <summary>The lighter grey of what can't be used or reached.</summary>
    public const string Disabled = "808080";

    /// <summary>The red of an amount that the player lacks.</summary>
    public const string Lacking = "FE5D5DFF";

    /// <summary>The lighter red of a cost that is not covered, and of what gets worse.</summary>
    public const string Short = "F77373FF";

    /// <summary>The heroes of the player's realm, and those of the other.</summary>
    public const string Ally = Good;
    public const string Rival = Lacking;

    private const string Full = "FF0000FF";

    /// <summary>The text as a label's markup colours it.</summary>
    public static string Tinted(this string? text, string color) => $"[{color}]{text}[-]";

    public static string Grouped(long number) => number.ToString("N0", Utility.GetCultureInfo());

    public static string Percent(double percent) => string.Create(Utility.GetCultureInfo(), $"{percent:F2}%");

    /// <summary>White for a grade that has no colour in use.</summary>
    public static string GradeHex(int grade)
    {
        var index = ItemHelper.GetItemGradeNumberZeroBase((ZParamData_Ziv.ItemGrade)grade);
        return index < Math.Min(Config.Max_Item_Active_Grade, Config.TxtGradeColors.Count)
            ? Config.TxtGradeColors[index]
            : White;
    }

    public static Color GradeColor(int grade) => Utility.hexToColor(GradeHex(grade));

    /// <summary>An amount to pay, in red where the player lacks it.</summary>
    public static string Price(long amount, bool affordable) => affordable ? Grouped(amount) : Unmet(Grouped(amount));

    /// <summary>A cost in a slot: white, or red where the player lacks it.</summary>
    public static string Cost(long amount, bool affordable, string lack = Short) =>
        Grouped(amount).Tinted(affordable ? White : lack);

    /// <summary>What is held over what is needed, with the first in red while it is too little.</summary>
    public static string Held(long held, long needed, string over = "/", string lack = Short) =>
        Cost(held, held >= needed, lack) + over + Grouped(needed);

    public static Color PriceColor(bool affordable) => Utility.hexToColor(affordable ? White : Lacking);

    /// <summary>The text in the red of what the player lacks.</summary>
    public static string Unmet(string text) => text.Tinted(Lacking);

    /// <summary>The text in the pure red of a warning, of a full bag, and of what companions lack.</summary>
    public static string Alert(string text) => text.Tinted(Full);

    /// <summary>How much room is taken, with the count in red once nothing more fits.</summary>
    public static string Filled(int count, int capacity) =>
        count < capacity ? $"{count} / {capacity}" : $"{$"{count}".Tinted(Full)} / {capacity}";

    /// <summary>The same on a board's small counter, which turns red as a whole.</summary>
    public static void ShowFilled(this Label counter, int count, int capacity) =>
        (counter.Text, counter.Color) = ($"{count}/{capacity}", Utility.hexToColor(count < capacity ? White : Full));
}
