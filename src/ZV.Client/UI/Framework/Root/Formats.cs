namespace ZV.UI;

/// <summary>
/// How the interface writes and colours numbers and names. Its colours are those of the theme with a meaning.
/// </summary>
public static partial class Formats
{
    private const int GradesWithoutUniqueFrame = 3;

    public const string White = "FFFFFFFF";

    /// <summary>Stands for a figure or a name that there is none of.</summary>
    public const string None = "-";

    /// <summary>Stands for what is not known, or not chosen yet.</summary>
    public const string Unknown = "- - -";

    /// <summary>The heroes of the player's realm, and those of the other.</summary>
    public const string Ally = Gain;
    public const string Rival = Lacking;

    /// <summary>The text as a label's markup colours it.</summary>
    public static string Tinted(this string? text, string color) => $"[{color}]{text}[-]";

    public static string Grouped(long number) => number.ToString("N0", Utility.GetCultureInfo());

    /// <summary>How much there is of a whole.</summary>
    public static string OutOf(long part, long whole) => $"{Grouped(part)} / {Grouped(whole)}";

    public static string GroupedOrNone(long number) => number < 1 ? None : Grouped(number);

    public static string Percent(double percent) => string.Create(Utility.GetCultureInfo(), $"{percent:F2}%");

    /// <summary>A share in percent, cut off after two digits, so that no level reads as full before it is.</summary>
    public static double CutPercent(double share) => Math.Truncate(share * 10000) / 100;

    /// <summary>White for a grade that has no colour in use.</summary>
    public static string GradeHex(int grade)
    {
        var index = ItemHelper.GetItemGradeNumberZeroBase((ItemGrade)grade);
        return index < Math.Min(Config.Max_Item_Active_Grade, Config.TxtGradeColors.Count)
            ? Config.TxtGradeColors[index]
            : White;
    }

    /// <summary>The sprite that frames an icon in its grade's colour. Unique pieces have frames of their own.</summary>
    public static string FrameOf(int grade, int subGrade = 0) =>
        HasUniqueFrame(subGrade) ? $"unique_slot_{grade - GradesWithoutUniqueFrame}" : $"window_slot_{grade}";

    public static bool HasUniqueFrame(int subGrade) =>
        (EquipmentSubGrade)subGrade
            is ESG_Unique
                or ESG_Plus
                or ESG_Trans_Unique
                or ESG_Celestial_Unique
                or ESG_Celestial_Plus;

    /// <summary>The sprite of an arrow for what gets better, stays or gets worse by that much.</summary>
    public static string ArrowOf(long gain) =>
        gain > 0 ? "icon_up"
        : gain < 0 ? "icon_down"
        : "icon_equal";

    /// <summary>An amount to pay, in red where the player lacks it.</summary>
    public static string Price(long amount, bool affordable) => affordable ? Grouped(amount) : Unmet(Grouped(amount));

    /// <summary>A cost in a slot: white, or red where the player lacks it.</summary>
    public static string Cost(long amount, bool affordable) => Grouped(amount).Tinted(affordable ? White : Short);

    /// <summary>What is held over what is needed, with the first in red while it is too little.</summary>
    public static string Held(long held, long needed, string over = "/", string lack = Short, string enough = White) =>
        Grouped(held).Tinted(held >= needed ? enough : lack) + over + Grouped(needed);

    public static Color MetColor(bool met) => Utility.hexToColor(met ? White : Lacking);

    /// <summary>The text in the red of what the player lacks.</summary>
    public static string Unmet(string text) => text.Tinted(Lacking);

    /// <summary>The text in the pure red of a warning, of a full bag, and of what companions lack.</summary>
    public static string Alert(string text) => text.Tinted(Full);

    /// <summary>How much room is taken, with the count in red once nothing more fits.</summary>
    public static string Filled(int count, int capacity) =>
        count < capacity ? $"{count} / {capacity}" : $"{$"{count}".Tinted(Full)} / {capacity}";

    /// <summary>How much room a board's small counter shows as taken. It turns red as a whole.</summary>
    public static void ShowFilled(this Label counter, int count, int capacity) =>
        (counter.Text, counter.Tint) = ($"{count}/{capacity}", count < capacity ? White : Full);
}
