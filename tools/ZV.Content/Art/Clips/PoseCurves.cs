namespace ZV.Content.Art;

/// <summary>The channels of a clip over time: eased curves through its key poses, with waves laid over them.</summary>
internal sealed class PoseCurves(float length)
{
    private readonly List<(string Channel, Func<float, Vector3> Value)> _waves = [];

    public List<(float Time, Dictionary<string, Vector3> Pose)> Keys { get; } = [];

    /// <param name="value">By the share of the clip that has passed.</param>
    public void AddWave(string channel, Func<float, Vector3> value) => _waves.Add((channel, value));

    public Dictionary<string, Vector3>[] Sample(int count)
    {
        var channels = Keys.SelectMany(key => key.Pose.Keys)
            .Concat(_waves.Select(wave => wave.Channel))
            .Distinct()
            .ToList();
        return [.. Enumerable.Range(0, count).Select(i => PoseAt(i / (count - 1f)))];

        Dictionary<string, Vector3> PoseAt(float share)
        {
            var pose = channels.ToDictionary(channel => channel, channel => Keyed(channel, share * length));
            foreach (var (channel, value) in _waves)
                pose[channel] += value(share);
            return pose;
        }
    }

    private static float Mean(float a, float b) => a * b > 0 ? 2 * a * b / (a + b) : 0;

    private Vector3 Keyed(string channel, float time)
    {
        var next = Keys.FindIndex(key => key.Time > time);
        if (next <= 0)
            return Keys is [] ? default : Value(next == 0 ? 0 : Keys.Count - 1);

        var span = Keys[next].Time - Keys[next - 1].Time;
        var t = (time - Keys[next - 1].Time) / span;
        return Vector3.Lerp(Value(next - 1), Value(next), t * t * (3 - 2 * t))
            + span * t * (1 - t) * (Slope(next - 1) * (1 - t) - Slope(next) * t);

        Vector3 Value(int key) => Keys[key].Pose.GetValueOrDefault(channel);

        Vector3 Rate(int key) => (Value(key + 1) - Value(key)) / (Keys[key + 1].Time - Keys[key].Time);

        // Level at the ends and wherever the motion turns round, so that it never overshoots a key.
        Vector3 Slope(int key)
        {
            if (key == 0 || key == Keys.Count - 1)
                return default;

            var (before, after) = (Rate(key - 1), Rate(key));
            return new(Mean(before.X, after.X), Mean(before.Y, after.Y), Mean(before.Z, after.Z));
        }
    }
}
