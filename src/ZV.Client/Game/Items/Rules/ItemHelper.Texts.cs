/*
 * Turns item data into what the player reads: names of grades and categories, grade colours,
 * binding state and time left. It also converts grades and talisman groups, which count from 1,
 * into list indices that count from 0. Most methods answer unknown input with a fixed word or an
 * empty string instead of throwing. Those fallback words differ from method to method, so a caller
 * that compares against one must check which it gets.
 */
using static ZParam3.ZParamData_Ziv.BelongingAction;
using static ZParam3.ZParamData_Ziv.BelongingType;

namespace ZV;

public static partial class ItemHelper
{
    /// <summary>
    /// Ordered by grade, with grade 1 at index 0. It ends at grade 8, so grade 9 reads as "None"
    /// although _gradeColors has an entry for it.
    /// </summary>
    private static readonly _ID_TextTable[] _gradeNames =
    [
        T_COMMON_ITEM_GRADE1,
        T_COMMON_ITEM_GRADE2,
        T_COMMON_ITEM_GRADE3,
        T_COMMON_ITEM_GRADE4,
        T_COMMON_ITEM_GRADE5,
        T_COMMON_ITEM_GRADE6,
        T_COMMON_ITEM_GRADE7,
        T_COMMON_ITEM_GRADE8,
    ];

    /// <summary>
    /// The order is the grade order and the length sets the upper clamp in GetItemGradeToColorHex,
    /// so a new colour belongs at the end.
    /// </summary>
    private static readonly Color32[] _gradeColors =
    [
        Constants.COLOR_GRADE_1,
        Constants.COLOR_GRADE_2,
        Constants.COLOR_GRADE_3,
        Constants.COLOR_GRADE_4,
        Constants.COLOR_GRADE_5,
        Constants.COLOR_GRADE_6,
        Constants.COLOR_GRADE_7,
        Constants.COLOR_GRADE_8,
        Constants.COLOR_GRADE_9,
    ];

    public static string GetStringGrade(int itemID) =>
        Design.GetData_Item(itemID) is { } row ? GetStringGrade((ItemGrade)row.Grade) : "NULL";

    public static string GetStringGrade(ItemGrade grade) => TextAt(_gradeNames, (int)grade - 1);

    /// <summary>
    /// The middle category matters only for consumables. One that is no package box, punitive
    /// ticket or randomize box falls through to "None".
    /// </summary>
    public static string GetStringItemType(Data_Item row) =>
        (row.Main, row.Middle) switch
        {
            (IC_Main_Equipment, _) => T_COMMON_ITEM_CATEGORY1.Text(),
            (IC_Main_UseItem, _) => T_COMMON_ITEM_CATEGORY2.Text(),
            (IC_Main_Material, _) => T_COMMON_ITEM_CATEGORY3.Text(),
            (IC_Main_Consume, IC_Middle_PackageBox) => T_COMMON_ITEM_CATEGORY4.Text(),
            (IC_Main_Consume, IC_Middle_PunitiveTicket) => T_COMMON_ITEM_CATEGORY5.Text(),
            (IC_Main_Consume, IC_Middle_RandomizeBox) => T_COMMON_ITEM_CATEGORY6.Text(),
            _ => "None",
        };

    public static string GetStringItemSubCategory(ItemSubCategory category) =>
        Design.GetData_ItemCategoryInfo((int)category) is { } row ? StringTable.GetString(row.Name) : "NONE";

    /// <summary>Empty for an item without a sub-category.</summary>
    public static string KindOf(Data_Item row) => row.SubCategory == 0 ? "" : GetStringItemSubCategory(row.Sub);

    public static string GetItemNameByZParamID(int itemID) => Design.GetData_Item(itemID)?.Name ?? "";

    /// <summary>The agreed colour in which chat links and questions name an item; grades 7 to 9 share one.</summary>
    public static string GetItemGradeToColorHex(int grade) =>
        Utility.colorToHex(_gradeColors[Math.Clamp(grade, 1, _gradeColors.Length) - 1]);

    /// <summary>The place of a grade in <see cref="Config.TxtGradeColors"/> and other lists of grades.</summary>
    public static int GetItemGradeNumberZeroBase(ItemGrade grade) =>
        grade is >= ItemGrade.Star_2 and <= ItemGrade.Star_8 ? (int)grade - 1 : 0;

    /// <summary>
    /// A group of value 3 gives index 2. An undefined value gives 0 and so shares the index of
    /// group 1.
    /// </summary>
    public static int GetTalismanLvGroupNumberZeroBase(ZParamData_Ziv.TalismanLvGroup group) =>
        Enum.IsDefined(group) ? (int)group - 1 : 0;

    public static string GetBelongingState(Data_Item row, bool isDone)
    {
        if (row.BelongingType == (int)BelongingType_None)
            return "";

        var toAccount = row.BelongingType == (int)BT_Account;
        // The isDone arm must stay first: once the item is bound, the action that binds it no
        // longer matters. "Unknown" can appear only before that.
        return (ZParamData_Ziv.BelongingAction)row.BelongingAction switch
        {
            _ when isDone => (toAccount ? T_WINDOW_BAG_BELONG_ACCOUNT : T_WINDOW_BAG_BELONG).Text(),
            BelongingAction_Get => (toAccount ? T_WINDOW_BAG_BELONG_ACCOUNT_GET : T_WINDOW_BAG_BELONG_GET).Text(),
            BelongingAction_Equip => (toAccount ? T_WINDOW_BAG_BELONG_ACCOUNT_EQUIP : T_WINDOW_BAG_BELONG_EQUIP).Text(),
            _ => "Unknown",
        };
    }

    public static string GetPeriodItemRemainTime(Data_Item? row, ItemPeriodInfo? period)
    {
        // Also covers a null row, since the property pattern does not match null. Items without a
        // period of use show no text.
        if (row is not { PeriodOfUse: > 0 } || period is null)
            return "";
        // A tooltip shows the full period from the design row, converted from minutes to seconds,
        // and ignores the end time.
        if (period.ForTooltip)
            return T_WINDOW_BAG_PERIOD_ITEM_VALID_TIME.Text(
                Utility.GetRemainTime(row.PeriodOfUse * Constants.MINUTE_TO_SECOND)
            );

        // The cast drops fractions, so 0.9 seconds left becomes 0 and already reads as expired.
        // The end time has to be on the same clock as Time.LocalNow.
        var seconds = (long)(period.PeriodEndTime - Time.LocalNow).TotalSeconds;
        return seconds < 1
            ? T_WINDOW_BAG_PERIOD_ITEM_TIMEOVER.Text()
            : T_WINDOW_BAG_PERIOD_TIME_REMAIN.Text(Utility.GetRemainTime(seconds));
    }

    /// <summary>
    /// The bounds check lets callers pass grade minus 1 unchecked: grade 0 becomes index -1 and
    /// gives "None".
    /// </summary>
    private static string TextAt(_ID_TextTable[] texts, int index) =>
        index >= 0 && index < texts.Length ? texts[index].Text() : "None";
}
