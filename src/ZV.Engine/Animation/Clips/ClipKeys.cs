/*
 * Holds a track's keys as two parallel arrays and finds the value at any time between them. Parse
 * builds them from text, packing each value into a Vector4, and Evaluate searches the times and
 * eases between the two neighbours. The search relies on times that do not fall: Parse checks
 * this, while callers of the constructor must see to it themselves.
 */
namespace ZV.Engine;

/// <summary>The values of a track at rising times. As text: "0: 0 -40 0; 0.3: 0 0 0".</summary>
public sealed class ClipKeys
{
    private readonly float[] _times;
    private readonly Vector4[] _values;

    /// <param name="areQuaternions">
    /// Otherwise the keys of a rotation are Euler angles, which may pass a full turn.
    /// </param>
    public ClipKeys(float[] times, Vector4[] values, bool areQuaternions = false)
    {
        if (times.Length != values.Length)
            throw new ArgumentException("Each key needs a time and a value.");

        (_times, _values, AreQuaternions) = (times, values, areQuaternions);
    }

    public int Count => _times.Length;
    public float EndTime => _times is [.., var last] ? last : 0;
    public bool AreQuaternions { get; }

    /// <summary>
    /// Each value is up to four numbers (a single one stands for all), a "#RRGGBB" colour, true or false.
    /// </summary>
    public static ClipKeys Parse(string text)
    {
        var (times, values) = (new List<float>(), new List<Vector4>());
        foreach (var key in text.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (key.Split(':', StringSplitOptions.TrimEntries) is not [var time, var value])
                throw new FormatException($"The key \"{key}\" is not \"time: value\".");

            times.Add(NumberList.ParseOne(time));
            values.Add(Value(value));
            // Equal times are allowed and make a jump: after "1: 0; 1: 5" the value at time 1 is
            // 5.
            if (times is [.., var earlier, var later] && later < earlier)
                throw new FormatException($"The key \"{key}\" is earlier than the one before it.");
        }
        return new ClipKeys([.. times], [.. values]);
    }

    public Vector4 Evaluate(float time, ClipEase ease)
    {
        // Finds the first key later than the time. With keys at 0, 0.3 and 1, time 0.3 gives next
        // = 2, so key 1 is the one being left.
        var next = 0;
        for (var end = _times.Length; next < end; )
        {
            var middle = (next + end) / 2;
            (next, end) = _times[middle] <= time ? (middle + 1, end) : (next, middle);
        }
        // Outside the keys the nearest one holds. There must be at least one key.
        if (next == 0 || next == _times.Length)
            return _values[Math.Max(next - 1, 0)];

        // The divisor is above zero even among equal times, since the search leaves the earlier
        // key at or before the time and the next one after it.
        var t = (time - _times[next - 1]) / (_times[next] - _times[next - 1]);
        // At t = 0.25, In gives 0.0625, Out 0.4375 and InOut about 0.156.
        t = ease switch
        {
            ClipEase.Step => 0,
            ClipEase.In => t * t,
            ClipEase.Out => t * (2 - t),
            ClipEase.InOut => t * t * (3 - 2 * t),
            _ => t,
        };
        var (from, to) = (_values[next - 1], _values[next]);
        return AreQuaternions
            ? Quaternion.Slerp(from.AsQuaternion(), to.AsQuaternion(), t).AsVector4()
            : from + (to - from) * t;
    }

    private static Vector4 Value(string text)
    {
        if (bool.TryParse(text, out var flag))
            return new Vector4(flag ? 1 : 0);
        if (text.StartsWith('#'))
            return Color.Parse(text).ToVector();

        return NumberList.Parse(text) switch
        {
            [var all] => new Vector4(all),
            [var x, var y] => new Vector4(x, y, 0, 1),
            [var x, var y, var z] => new Vector4(x, y, z, 1),
            [var x, var y, var z, var w] => new Vector4(x, y, z, w),
            _ => throw new FormatException($"\"{text}\" is not one to four numbers."),
        };
    }
}
