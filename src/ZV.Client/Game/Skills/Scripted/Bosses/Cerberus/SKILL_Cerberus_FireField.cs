/*
 * Keeps the burning ground as fields under integer handles. Another skill finds the running
 * instance with Of, creates a field and goes on changing it through its handle, so the fire does
 * not depend on the skill that laid it. The update method damages the target on a timer, counts
 * down each field's duration and then lets the field die down until it can be removed.
 */
namespace ZV.Skill;

/// <summary>Runs beside the boss's other skills, and owns the ground that they set on fire.</summary>
public sealed class SKILL_Cerberus_FireField(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    /// <summary>
    /// The longest distance allowed between two unit vectors; 0.1 is a bend of about 5.7 degrees.
    /// </summary>
    private const float MaxBend = 0.1f;

    private readonly Dictionary<int, FireFieldData> _damageFieldDataList = [];
    /// <summary>
    /// The last handle given out. The first is 0, which leaves -1 free for callers that have no
    /// field.
    /// </summary>
    private int _damegeFieldHandle = -1;
    private Ticker _fireFieldTimer;

    private float Interval => Number("FireFieldInterval", 1);

    /// <summary>
    /// Gives null for a null unit, or when it has no such skill that is still running.
    /// </summary>
    public static SKILL_Cerberus_FireField? Of(Unit? unit) =>
        unit?.GetSkillList().OfType<SKILL_Cerberus_FireField>().FirstOrDefault(skill => !skill.isFinished());

    public override void startInstant() { }

    public override bool isMotionFinished() => !IsCasterAlive;

    public override void update(float elapsed_time)
    {
        if (_fireFieldTimer.Ticks(elapsed_time, Interval))
            Burn();

        // Removing an entry inside this loop relies on Dictionary.Remove leaving the enumerator
        // valid, as it does since .NET Core 3.0. Adding a field here would break the loop.
        foreach (var (handle, field) in _damageFieldDataList)
        {
            if (field.duration > 0)
            {
                field.duration -= elapsed_time;
            }
            else if (field.DieDown(elapsed_time))
            {
                // Flames that are still in the queue fade together when the field goes out.
                while (field.Flames.TryDequeue(out var flames))
                    flames.Fade();
                _damageFieldDataList.Remove(handle);
            }
        }
    }

    /// <param name="moveSpeed">How fast the tail follows the head once the duration is over.</param>
    /// <param name="fxSize">A segment's width and length.</param>
    public int CreateLineField(
        Vector3 startPos,
        Vector3 direction,
        float duration,
        float moveSpeed,
        string fx_name,
        Vector2 fxSize
    )
    {
        // The first segment is centred on the start: with a length of 2.5, the tail lies 1.25
        // behind it and the head 1.25 ahead.
        var half = direction * fxSize.Y / 2;
        var line = new LineField(fx_name, fxSize, moveSpeed)
        {
            duration = duration,
            Tail = startPos - half,
            Head = startPos + half,
        };
        LaySegment(line, line.Tail);
        return Add(line);
    }

    /// <summary>Adds a segment, if the position is in line and far enough ahead.</summary>
    public void UpdateLineField(int handle, Vector3 newPosition)
    {
        if (_damageFieldDataList.GetValueOrDefault(handle) is not LineField line)
            return;

        var (way, segment) = (newPosition - line.Tail, line.Direction * line.Size.Y);
        if (Vector3.Distance(way.Normalized, line.Direction) > MaxBend || way.Length() < line.Length + line.Size.Y / 2)
            return;

        LaySegment(line, line.Head + segment / 2);
        line.Head += segment;
    }

    /// <returns>0, and nothing burns, when the effect cannot be shown.</returns>
    public int CreateCircleField(Vector3 startPos, float radius, float duration, string fx_name)
    {
        if (ShowAt(fx_name, startPos) is not { } fx)
            return 0;

        var circle = new CircleField(startPos) { duration = duration, Radius = radius };
        circle.Flames.Enqueue(Hold(fx));
        return Add(circle);
    }

    /// <summary>
    /// Does nothing if the handle is unknown or belongs to a line.
    /// </summary>
    public void UpdateCircleField(int handle, float radius) =>
        (_damageFieldDataList.GetValueOrDefault(handle) as CircleField)?.Radius = radius;

    private int Add(FireFieldData field)
    {
        _damageFieldDataList[++_damegeFieldHandle] = field;
        return _damegeFieldHandle;
    }

    private void LaySegment(LineField line, Vector3 position)
    {
        var fx = ShowAt(line.FXName, position);
        LayAlong(fx, line.Direction);
        line.Flames.Enqueue(Hold(fx));
    }

    /// <summary>
    /// Stops at the first field that covers the target, so overlapping fields do not add up: there
    /// is one hit per interval at most.
    /// </summary>
    private void Burn()
    {
        if (
            Pinned is { } target
            && _damageFieldDataList.Values.Any(field => field.Covers(target))
            && Property.convertEffectData((int)_ID_SkillEffect.SE_Cerberus_FireField) is { } effect
        )
            Damage(effect, target, _target_position);
    }

    private abstract class FireFieldData
    {
        /// <summary>Seconds still to burn at full size.</summary>
        public float duration;

        public Queue<HeldFX> Flames { get; } = [];

        public abstract bool Covers(Unit unit);

        /// <returns>Whether it has gone out.</returns>
        public abstract bool DieDown(float elapsed_time);
    }

    private sealed class CircleField(Vector3 center) : FireFieldData
    {
        public float Radius { get; set; }

        public override bool Covers(Unit unit) => InCircle(unit, center, Radius);

        /// <summary>
        /// A circle does not shrink. It goes out on the first update after its duration is used up.
        /// </summary>
        public override bool DieDown(float elapsed_time) => true;
    }

    private sealed class LineField(string fxName, Vector2 size, float speed) : FireFieldData
    {
        /// <summary>
        /// How far the tail has moved since a flame last faded.
        /// </summary>
        private float _sinceLastSegment;

        public string FXName => fxName;
        public Vector2 Size => size;
        public Vector3 Tail { get; set; }
        public Vector3 Head { get; set; }
        public Vector3 Direction => (Head - Tail).Normalized;
        public float Length => Vector3.Distance(Tail, Head);

        public override bool Covers(Unit unit) => InLine(unit, Tail, Head, size.X);

        /// <summary>
        /// Pulls the tail towards the head and fades the oldest flame for each segment's length
        /// covered. With segments of 2.5 and steps of 1, the third step makes 3, so one flame fades
        /// and 0.5 is carried over. The step is capped at the line's length, so the tail can't
        /// overtake the head, and the line is out once less than half a segment is left.
        /// </summary>
        public override bool DieDown(float elapsed_time)
        {
            var step = Math.Min(speed * elapsed_time, Length);
            Tail += Direction * step;
            if ((_sinceLastSegment += step) > size.Y && Flames.TryDequeue(out var oldest))
            {
                oldest.Fade();
                _sinceLastSegment -= size.Y;
            }
            return Length < size.Y / 2;
        }
    }
}
