/*
 * Turns the text of script parameters into typed values. ConvertTo handles numbers, flags, enums,
 * strings and lists by the type of its output, while the other converters take special words or
 * look names up in the game's tables. They write through SetIf or on success only, so a caller's
 * default survives a parameter that does not convert.
 */
using System.Collections;
using System.Globalization;

namespace ZV.Event;

/// <summary>
/// Converts script parameters. Each converter returns whether it could, and otherwise leaves its output alone.
/// </summary>
public static partial class Helper
{
    private const char ListSeparator = ';';

    public static bool ConvertTo<T>(string parameter, ref T value)
    {
        // The word is taken before the type is looked at, so only int and float accept it; a
        // string or a list returns false.
        if (Is(parameter, "max"))
            return _ConvertToMaxValue(ref value);

        var type = typeof(T);
        var converted =
            type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)
                ? _ConvertToListBySeparator(parameter, type)
                : Parse(parameter, type);
        // A null from either parser fails this test too, which leaves value as it was.
        if (converted is not T result)
            return false;

        value = result;
        return true;
    }

    /// <summary>
    /// The area must already exist in AreaManager; without a manager the result is false.
    /// </summary>
    public static bool ConvertToAreaName(string parameter, ref string name) =>
        SetIf(AreaManager.Instance?.getArea(parameter) != null, parameter, ref name);

    public static bool ConvertToOnceCheck(string parameter, ref bool once) =>
        ReadFlag(parameter, "once", "repeat", ref once);

    public static bool ConvertToCheckPoint(string parameter, ref bool flag) =>
        ReadFlag(parameter, "checkpoint", "none", ref flag);

    public static bool ConvertToOperator(string parameter, ref string op) =>
        SetIf(parameter is "+" or "-" or "*" or "/", parameter, ref op);

    /// <summary>
    /// "none" succeeds with the text "None" and ID 0, and Action_AttachNameTag takes that 0 to mean
    /// no title. An ID of 0 from any other word, or an empty string from the table, fails and
    /// changes neither output.
    /// </summary>
    public static bool ConvertByTextTableID(string parameter, ref string text, ref int textID)
    {
        var id = IsNone(parameter) ? 0 : (int)Utility.stringToEnum<_ID_TextTable>(parameter);
        var wording =
            IsNone(parameter) ? "None"
            : id == 0 ? ""
            : StringTable.GetString(id);
        return SetIf(wording.Length > 0, wording, ref text) && SetIf(true, id, ref textID);
    }

    /// <summary>Converts only for the player's own realm.</summary>
    public static bool ConvertToQuestZParamID(string parameter, ref int questID, AllianceType alliance)
    {
        // False here means another realm's parameter, not a bad one, and questID is untouched.
        if (alliance != Me.CurrentAlliance)
            return false;

        // "none" succeeds with 0; only a quest that Realms cannot find gives null and fails.
        var id = IsNone(parameter)
            ? 0
            : Realms
                .MainQuest(
                    alliance == AllianceType.Verere
                        ? (int)Utility.stringToEnum<_ID_QuestMain_Verere>(parameter)
                        : (int)Utility.stringToEnum<_ID_QuestMain_Zedezure>(parameter)
                )
                ?.ID;
        return SetIf(id is not null, id ?? 0, ref questID);
    }

    internal static bool IsNone(string parameter) => Is(parameter, "none");

    internal static bool Is(string parameter, string word) =>
        parameter.Equals(word, StringComparison.OrdinalIgnoreCase);

    private static bool SetIf<T>(bool valid, T value, ref T output)
    {
        if (valid)
            output = value;
        return valid;
    }

    /// <summary>
    /// The result tells whether the word was known, not what the flag is: for "once" and "repeat",
    /// "Repeat" returns true and sets false, while "twice" returns false and sets nothing.
    /// </summary>
    private static bool ReadFlag(string parameter, string yes, string no, ref bool flag) =>
        SetIf(Is(parameter, yes) || Is(parameter, no), Is(parameter, yes), ref flag);

    private static bool _ConvertToMaxValue<T>(ref T value)
    {
        // The cast to object gives the arms a common type and keeps int.MaxValue from being
        // widened to float.
        var most = value switch
        {
            int => (object)int.MaxValue,
            float => (object)float.MaxValue,
            _ => null,
        };
        return most is T result && SetIf(true, result, ref value);
    }

    /// <summary>The pieces up to the first that does not convert.</summary>
    private static IList? _ConvertToListBySeparator(string parameter, Type listType)
    {
        var element = listType.GenericTypeArguments[0];
        // Other element types give null, so ConvertTo reports failure.
        if (element != typeof(string) && element != typeof(int) && element != typeof(float) && element != typeof(bool))
            return null;

        var list = (IList)Activator.CreateInstance(listType)!;
        foreach (var piece in parameter.Split(ListSeparator, StringSplitOptions.TrimEntries))
        {
            // "1; 2;x;4" as integers gives 1 and 2, and still counts as converted. An empty
            // parameter gives an empty list of integers, but a list of strings with one empty
            // entry.
            if (Parse(piece, element) is not { } value)
                break;

            list.Add(value);
        }
        return list;
    }

    private static object? Parse(string text, Type type)
    {
        // Numbers read the same whatever the player's system language: "1.5" is always one and a
        // half, and fails as an int.
        var culture = CultureInfo.InvariantCulture;
        // Enum names must match in case, unlike the words compared by Is.
        if (type.IsEnum)
            return Utility.ParseEnum(type, text, ignoreCase: false);
        if (type == typeof(int))
            return int.TryParse(text, culture, out var whole) ? whole : null;
        if (type == typeof(float))
            return float.TryParse(text, culture, out var number) ? number : null;
        // Accepts "true" and "false" in any case, but not "1" or "0".
        if (type == typeof(bool))
            return bool.TryParse(text, out var flag) ? flag : null;

        return type == typeof(string) ? text : null;
    }
}
