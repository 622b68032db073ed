/*
 * Keeps keys in rising time and blends between neighbours by their values and slopes. Evaluate
 * first folds the time into the range of the keys as Wrap says, then finds the segment and hands
 * it to Between. The constructor and AddKey both keep the order that this search needs.
 */
namespace ZV.Engine;

/// <summary>A point of a curve, with the slopes on either side. An infinite slope makes a step.</summary>
public readonly record struct CurveKey(float Time, float Value, float InSlope = 0, float OutSlope = 0);

/// <summary>What a curve gives outside its keys.</summary>
public enum CurveWrap
{
    Clamp,
    Loop,
    PingPong,
}

/// <summary>A value over time: Hermite segments between keys.</summary>
[Authored]
public sealed class Curve(params IEnumerable<CurveKey> keys)
{
    private readonly List<CurveKey> _keys = [.. keys.OrderBy(key => key.Time)];

    public IReadOnlyList<CurveKey> Keys => _keys;

    public CurveWrap Wrap { get; set; }

    /// <summary>The time of the last key.</summary>
    public float Duration => _keys.Count == 0 ? 0 : _keys[^1].Time;

    public static Curve Constant(float value) => new(new CurveKey(0, value), new CurveKey(1, value));

    public static Curve EaseInOut(float startTime, float startValue, float endTime, float endValue) =>
        new(new CurveKey(startTime, startValue), new CurveKey(endTime, endValue));

    public static Curve Linear(float startTime, float startValue, float endTime, float endValue)
    {
        var slope = startTime == endTime ? 0 : (endValue - startValue) / (endTime - startTime);
        return new(new CurveKey(startTime, startValue, slope, slope), new CurveKey(endTime, endValue, slope, slope));
    }

    /// <summary>
    /// Goes after keys of the same time, as the stable sort in the constructor does; with no
    /// earlier key the index is -1 + 1 = 0.
    /// </summary>
    public void AddKey(CurveKey key) => _keys.Insert(_keys.FindLastIndex(other => other.Time <= key.Time) + 1, key);

    public float Evaluate(float time)
    {
        if (_keys.Count == 0)
            return 0;

        var start = _keys[0].Time;
        // With keys from 1 to 3, time 4.5 becomes 2.5 in Loop and 1.5 in PingPong.
        time = Wrap switch
        {
            CurveWrap.Loop => start + Maths.Repeat(time - start, Duration - start),
            CurveWrap.PingPong => start + Maths.PingPong(time - start, Duration - start),
            _ => time,
        };
        if (time <= start)
            return _keys[0].Value;

        for (var i = 1; i < _keys.Count; i++)
        {
            // The strict test means that two keys at one time never form a segment, so Between
            // doesn't divide by a zero span.
            if (time < _keys[i].Time)
                return Between(_keys[i - 1], _keys[i], time);
        }
        return _keys[^1].Value;
    }

    private static float Between(CurveKey a, CurveKey b, float time)
    {
        // Holds the earlier value up to the next key; the formula below would give NaN for an
        // infinite slope at t = 0.
        if (float.IsInfinity(a.OutSlope) || float.IsInfinity(b.InSlope))
            return a.Value;

        var span = b.Time - a.Time;
        var t = (time - a.Time) / span;
        var rest = 1 - t;
        return a.Value
            + (b.Value - a.Value) * t * t * (3 - 2 * t)
            + span * t * rest * (rest * a.OutSlope - t * b.InSlope);
    }
}
