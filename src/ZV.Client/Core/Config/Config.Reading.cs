/*
 * Fills the public static fields of Config from a JSON text asset. load passes the fixed folder to
 * InitConfigSettings, which fetches the asset and hands its text to Read; Read walks Keys, takes
 * the value under KeyOf and lets ReadValue convert it to the type that the field holds at that
 * moment. Two attributes mark the fields that depart from the plain rule. Values are written one
 * at a time into shared static state, so a reading that stops midway leaves new and old values
 * side by side.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;

namespace ZV;

public static partial class Config
{
    private const string DocumentFolder = "GameData";
    private const string DocumentName = "config";

    /// <summary>
    /// The document's object must have all four; further bands in it are ignored.
    /// </summary>
    private static readonly string[] _pingBands = ["Great", "Good", "Normal", "Bad"];

    /// <summary>
    /// Constants, private fields and the backing fields of properties fall outside this filter.
    /// Reflection promises no order, so the metadata token, which follows declaration order, sorts
    /// the keys.
    /// </summary>
    internal static IEnumerable<FieldInfo> Keys =>
        typeof(Config)
            .GetFields(BindingFlags.Public | BindingFlags.Static)
            .Where(key => !key.IsLiteral)
            .OrderBy(key => key.MetadataToken);

    internal static string KeyOf(FieldInfo field) => field.GetCustomAttribute<HoursAttribute>()?.Key ?? field.Name;

    public static void load() => InitConfigSettings(DocumentFolder);

    public static void InitConfigSettings(string assetPath)
    {
        if (ResourceManager.Instance.Load<TextAsset>(assetPath, DocumentName) is { } asset)
            Read(asset.Text);
        else
            Logger.error("--- Asset not found : {0}", assetPath);
    }

    public static Vector3 ConvertToVector3(string[] strList) =>
        new(ConvertToVector2(strList), Utility.FloatParse(strList[2]));

    public static Vector2 ConvertToVector2(string[] strList) =>
        new(Utility.FloatParse(strList[0]), Utility.FloatParse(strList[1]));

    /// <summary>
    /// Numbers must be written as texts, because Texts casts the elements to string: ["50", "30"]
    /// gives 50 and 30, while [50, 30] throws.
    /// </summary>
    public static List<T> ConvertToList<T>(object obj) =>
        [.. Texts(obj).Select(text => (T)Convert.ChangeType(text, typeof(T), CultureInfo.InvariantCulture))];

    /// <summary>Stops at the first key that is missing or mistyped; those before it keep their new values.</summary>
    internal static void Read(string text)
    {
        if (Json.ParseObject(text) is not { } document)
        {
            Logger.error("---Config JsonReader.Deserialize Fail");
            return;
        }

        foreach (var field in Keys)
        {
            var key = KeyOf(field);
            try
            {
                // The indexer throws for a missing key, which ends the reading; GetValueOrDefault
                // gives null instead.
                var value = field.IsDefined(typeof(AnyScalarAttribute))
                    ? document.GetValueOrDefault(key)
                    : document[key];
                field.SetValue(null, ReadValue(field, value));
            }
            catch (SystemException e)
            {
                Logger.error("The configuration key {0} cannot be read: {1}", key, e.Message);
                return;
            }
        }
    }

    /// <summary>
    /// The order of the arms matters: a guarded arm must come before the plain one of its type.
    /// Ping rates that are already filled are kept, so a later reading does not change them, though
    /// their key must still be present.
    /// </summary>
    private static object ReadValue(FieldInfo field, object? value) =>
        field.GetValue(null) switch
        {
            float => Utility.ConvertToSingle(value),
            int when field.IsDefined(typeof(HoursAttribute)) => ToInt(value) * Constants.HOUR_TO_MINUTE,
            int => ToInt(value),
            string when field.IsDefined(typeof(AnyScalarAttribute)) && value is IConvertible scalar => scalar.ToString(
                CultureInfo.InvariantCulture
            ),
            string => (string?)value ?? "",
            Vector2 => ConvertToVector2(Texts(value)),
            Vector3 => ConvertToVector3(Texts(value)),
            List<string> => Texts(value).ToList(),
            List<int> => ConvertToList<int>(value!),
            int[] => ConvertToList<int>(value!).ToArray(),
            Dictionary<string, int[]> { Count: > 0 } alreadyRead => alreadyRead,
            Dictionary<string, int[]> => ToPingRates((Dictionary<string, object>)value!),
            _ => ToNames(field.FieldType, Texts(value)),
        };

    private static int ToInt(object? value) => Convert.ToInt32(value, CultureInfo.InvariantCulture);

    private static string[] Texts(object? value) => [.. ((object[])value!).Cast<string>()];

    private static Dictionary<string, int[]> ToPingRates(Dictionary<string, object> bands) =>
        _pingBands.ToDictionary(band => band, band => ConvertToList<int>(bands[band]).ToArray());

    private static IList ToNames(Type listType, string[] names)
    {
        var list = (IList)Activator.CreateInstance(listType)!;
        foreach (var name in names)
        {
            // A name that is no member is skipped and does not end the reading.
            if (Utility.ParseEnum(listType.GenericTypeArguments[0], name, ignoreCase: false) is { } member)
                list.Add(member);
        }
        return list;
    }

    /// <summary>The document gives hours, under this key; the field holds minutes.</summary>
    [AttributeUsage(AttributeTargets.Field)]
    private sealed class HoursAttribute(string key) : Attribute
    {
        public string Key { get; } = key;
    }

    /// <summary>A number or a flag is taken as its text, and the key may be missing.</summary>
    [AttributeUsage(AttributeTargets.Field)]
    private sealed class AnyScalarAttribute : Attribute;
}
