/*
 * Turns an attribute's text into a value of the type asked for, by the first rule that takes that
 * type. The central Parse tries Vocabulary's methods, the table of readers, enums, primitives,
 * lists, assets, references through refer, a static Parse on the type, and last a constructor.
 * Lists, vectors and constructors call back into Parse for their pieces, so the same order holds
 * at every depth. A text that no rule can read ends in a FormatException.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;

namespace ZV.Engine;

/// <summary>Reads attribute texts as values. A text that doesn't fit throws a <see cref="FormatException"/>.</summary>
public static class MarkupValues
{
    /// <summary>
    /// A reader must box exactly the type of its key, because the generic Parse unboxes the result;
    /// hence the cast in the Color32 entry. A lone number fills both axes of a Vector2 but is the
    /// yaw of a Quaternion.
    /// </summary>
    private static readonly Dictionary<Type, Func<string, object>> _readers = new()
    {
        [typeof(string)] = text => text.Replace(@"\n", "\n"),
        [typeof(Vector2)] = text =>
            Numbers(text) switch
            {
                [var all] => new Vector2(all),
                [var x, var y] => new Vector2(x, y),
                _ => throw Misfit(text, typeof(Vector2)),
            },
        [typeof(Vector3)] = text => ReadVector(text, 0),
        [typeof(Quaternion)] = text =>
            Quaternion.Euler(Numbers(text) is [var yaw] ? new(0, yaw, 0) : ReadVector(text, 0)),
        [typeof(Bounds)] = text =>
            Numbers(text) is { Length: 6 } n
                ? new Bounds(new(n[..3]), new(n[3..]))
                : throw Misfit(text, typeof(Bounds)),
        [typeof(Color)] = text => ReadColor(text),
        [typeof(Color32)] = text => (Color32)Parse<Color>(text),
        [typeof(Curve)] = ReadCurve,
    };

    public static T Parse<T>(string text) => (T)Parse(text, typeof(T))!;

    public static object? Parse(string text, Type type) => Parse(text, type, null);

    /// <summary>Entries are separated by commas or, when there is none, by blanks.</summary>
    public static string[] SplitList(string text) => Split(text, text.Contains(',') ? ',' : ' ');

    internal static string[] Split(string text, params char[] separators) =>
        text.Split(separators, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    /// <param name="refer">Reads what only makes sense in a tree: references to its nodes and methods.</param>
    internal static object? Parse(string text, Type type, Func<string, Type, object?>? refer)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        // These methods come first and can so replace the built-in rules. A null result means the
        // text isn't theirs, and the search goes on.
        foreach (var method in Vocabulary.Values[type])
        {
            if (Call(method, text) is { } custom)
                return custom;
        }

        if (_readers.TryGetValue(type, out var read))
            return read(text);
        if (type.IsEnum)
            return ReadEnum(text, type);
        if (type.IsPrimitive)
            return ReadPrimitive(text, type);
        // Entries that may hold blanks themselves are cut at commas only: "0 1 0, 2 2 2" is two
        // Vector3 and "0 1 0" is one, while "1 2 3" as floats is three.
        if (CopyMap.ElementType(type) is { } element)
            return MakeList(
                type,
                [
                    .. (HasBlanks(element) ? Split(text, ',') : SplitList(text)).Select(each =>
                        Parse(each, element, refer)
                    ),
                ]
            );
        if (type.IsAssignableTo(typeof(Asset)))
            return text is "" ? null : LoadAsset(text, type);
        if (
            refer is not null
            && (type.IsAssignableTo(typeof(EngineObject)) || type.IsInterface || type.IsAssignableTo(typeof(Delegate)))
        )
            return text is "" ? null : refer(text, type);
        if (type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]) is { } parse)
            return Call(parse, text);

        return Construct(text, type, refer);
    }

    internal static Asset LoadAsset(string path, Type type) =>
        Resources.Resolve(path.TrimStart('@'), type)
        ?? throw new FormatException($"there is no {type.Name} '{path.TrimStart('@')}'");

    internal static IList MakeList(Type type, IReadOnlyList<object?> items)
    {
        var array = Array.CreateInstance(CopyMap.ElementType(type)!, items.Count);
        for (var i = 0; i < items.Count; i++)
            array.SetValue(items[i], i);
        // The variable is typed as Array, so it goes in as one constructor argument; an object[]
        // would be spread over the params list.
        return type.IsArray ? array : (IList)Activator.CreateInstance(type, array)!;
    }

    internal static Vector3 ReadVector(string text, float missingZ) =>
        Numbers(text) switch
        {
            [var all] => new(all),
            [var x, var y] => new(x, y, missingZ),
            [var x, var y, var z] => new(x, y, z),
            _ => throw Misfit(text, typeof(Vector3)),
        };

    internal static int ReadLayer(string name) =>
        Layers.Find(name) is >= 0 and var layer ? layer : throw new FormatException($"there is no layer '{name}'");

    /// <summary>
    /// A leading '~' inverts all that follows, not just the first name: layers 3 and 5 give 8 | 32
    /// = 40, and with '~' before them ~40. An empty text gives 0.
    /// </summary>
    internal static int ReadLayerMask(string text) =>
        text == nameof(Layers.Everything) ? Layers.Everything
        : text.StartsWith('~') ? ~ReadLayerMask(text[1..])
        : SplitList(text).Aggregate(0, (mask, name) => mask | 1 << ReadLayer(name));

    private static bool HasBlanks(Type type) =>
        !(
            type.IsPrimitive
            || type.IsEnum
            || type == typeof(string)
            || type == typeof(Color)
            || type.IsAssignableTo(typeof(EngineObject))
        );

    private static float[] Numbers(string text) => [.. Split(text, ' ').Select(Parse<float>)];

    /// <summary>
    /// DoNotWrapExceptions lets a FormatException from the method reach the caller as itself, not
    /// inside a TargetInvocationException.
    /// </summary>
    private static object? Call(MethodInfo method, string text) =>
        method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null);

    private static FormatException Misfit(string text, Type type) => new($"'{text}' is not a {type.Name}");

    private static object ReadPrimitive(string text, Type type)
    {
        try
        {
            // Invariant float parsing takes a comma as a thousands separator and would read "1,5"
            // as 15, so commas are refused first.
            return text.Contains(',')
                ? throw Misfit(text, type)
                : Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            throw Misfit(text, type);
        }
    }

    private static object ReadEnum(string text, Type type)
    {
        var names = string.Join(',', Split(text, ' ', '|', ','));
        // Enum.TryParse combines several names for any enum, so they are refused here unless the
        // type has Flags.
        var fits = !names.Contains(',') || type.IsDefined(typeof(FlagsAttribute));
        return
            fits
            && (Enum.TryParse(type, names, out var value) || Enum.TryParse(type, names, ignoreCase: true, out value))
            ? value
            : throw new FormatException(
                $"'{text}' is not a {type.Name} ({string.Join(", ", Enum.GetNames(type).Take(20))})"
            );
    }

    private static Color ReadColor(string text)
    {
        // Hex digits win. Next come Color's public static properties, so one added there becomes a
        // name here, and last the constructor, where "1 0 0" leaves alpha at 1.
        if (Color.TryParse(text, out var color))
            return color;

        var named = typeof(Color).GetProperty(
            text,
            BindingFlags.Public | BindingFlags.Static | BindingFlags.IgnoreCase
        );
        return (Color)(named?.GetValue(null) ?? Construct(text, typeof(Color), null));
    }

    /// <summary>
    /// Keys are "time value", joined by straight lines unless one slope, or one for each side, follows.
    /// </summary>
    private static Curve ReadCurve(string text)
    {
        var wrap = CurveWrap.Clamp;
        if (text.Split(':') is [var word, var rest])
            (wrap, text) = (Parse<CurveWrap>(word), rest);
        var points = Split(text, ',').Select(Numbers).ToList();
        // "5" alone is a constant. An empty text gives no points and so a curve without keys,
        // which evaluates to 0.
        if (points is [[var constant]])
            return Curve.Constant(constant);
        if (points.Exists(point => point.Length is < 2 or > 4))
            throw Misfit(text, typeof(Curve));

        return new Curve(points.Select(KeyAt)) { Wrap = wrap };

        CurveKey KeyAt(float[] p, int i) =>
            p.Length > 2 ? new(p[0], p[1], p[2], p[^1]) : new(p[0], p[1], Slope(i - 1), Slope(i));

        // The slope of the line from key i to the next, 0 beyond either end: "0 0, 2 4" gives 4 /
        // 2 = 2. It goes by written order, before Curve sorts, so keys belong in rising time.
        float Slope(int i) =>
            i < 0 || i + 1 == points.Count ? 0 : (points[i + 1][1] - points[i][1]) / (points[i + 1][0] - points[i][0]);
    }

    /// <summary>Any other type is written as the arguments of a constructor, separated by blanks.</summary>
    private static object Construct(string text, Type type, Func<string, Type, object?>? refer)
    {
        var words = Split(text, ' ');
        // The first constructor that fits the word count is used, and a failing argument throws
        // instead of trying the next. For Rect, "0 10" fits the two Vector2 and "0 0 10 5" the
        // four floats.
        foreach (var constructor in type.GetConstructors())
        {
            var parameters = constructor.GetParameters();
            if (words.Length > parameters.Length || parameters.Skip(words.Length).Any(each => !each.IsOptional))
                continue;
            // A parameter of the same type would lead back here with the same word without end,
            // and a by-ref-like one can't be boxed for Invoke.
            if (parameters.Any(each => each.ParameterType == type || each.ParameterType.IsByRefLike))
                continue;

            object?[] arguments =
            [
                .. parameters.Select(
                    (each, i) => i < words.Length ? Parse(words[i], each.ParameterType, refer) : Type.Missing
                ),
            ];
            CopyMap.AddMarkupClass(type);
            return constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, arguments, null);
        }
        throw Misfit(text, type);
    }
}
