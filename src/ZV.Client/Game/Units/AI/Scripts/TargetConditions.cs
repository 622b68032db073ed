/*
 * Tests a boss's target by buff, distance or side, for conditions that are checked on update. Each
 * class names its parameter types in the constructor, and Read receives the text of one parameter
 * at a time, passing it to the base class before taking its own. Test then joins its checks with
 * &&, so a missing or dead target fails it before any dearer check runs. Two of the tests are
 * throttled through the shared Ticks, which stands in the middle of that chain.
 */
using static ZV.AI.Event.ParameterType;

namespace ZV.AI.Event;

/// <summary>A test of the boss's target.</summary>
public abstract class TargetCondition(Object ai_object, OperatorType defaultOperator, params ParameterType[] paramTypes)
    : Condition(ProcessType.Update, ai_object, paramTypes)
{
    private const float CHECK_TIME = 0.1f;

    private OperatorType _operator_type = defaultOperator;
    private float _dist;
    /// <summary>
    /// Advances only when Test gets as far as Ticks, so time without a living target is not
    /// counted.
    /// </summary>
    private Ticker _elapsed_time;

    /// <summary>Lets a dear test run only ten times a second.</summary>
    protected bool Ticks(float elapsed) => _elapsed_time.Ticks(elapsed, CHECK_TIME);

    /// <summary>
    /// Compares squares to avoid a root. From the squared distance of the centres it takes both
    /// squared radii: 5 apart with radii 1 and 2 gives 25 - 1 - 4 = 20, which is set against 16 for
    /// a _dist of 4.
    /// </summary>
    protected bool DistanceHolds(Unit boss, Unit target)
    {
        var squared =
            Vector3.DistanceSquared(boss.getPosition(), target.getPosition())
            - target.getRadius() * target.getRadius()
            - boss.getRadius() * boss.getRadius();
        return _operator(_operator_type, _dist * _dist, squared);
    }

    protected override void Read(ParameterType type, string text)
    {
        base.Read(type, text);
        if (type == Operator)
            _operator_type = ScriptText.ToEnum(text, _operator_type, ignoreCase: true);
        else if (type == Dist)
            _dist = ScriptText.ToReal(text);
    }
}

/// <summary>The target carries a buff.</summary>
public sealed class Condition_TargetBuffState(Object ai_object) : TargetCondition(ai_object, default, BuffID, Once)
{
    private _ID_Buff _checkBuffID;

    /// <summary>
    /// Between two ticks this is false even while the target has the buff, so a true result lasts
    /// for one call and not for as long as the buff does.
    /// </summary>
    protected override bool Test(Property boss, float elapsed_time) =>
        boss.TargetUnit.Living() is { } target && Ticks(elapsed_time) && target.HasBuff(_checkBuffID);

    protected override void Read(ParameterType type, string text)
    {
        base.Read(type, text);
        if (type == BuffID)
            _checkBuffID = ScriptText.ToEnum(text, _checkBuffID, ignoreCase: true);
    }
}

/// <summary>The target is nearer or farther than a distance.</summary>
public sealed class Condition_TargetDist(Object ai_object)
    : TargetCondition(ai_object, OperatorType.Equal, Operator, Dist, Once)
{
    /// <summary>
    /// Not throttled: the distance is compared at every call. Without an Operator parameter the
    /// comparison is Equal.
    /// </summary>
    protected override bool Test(Property boss, float elapsed_time) =>
        boss.Owner.Living() is { } unit && boss.TargetUnit.Living() is { } target && DistanceHolds(unit, target);
}

/// <summary>The target is within a distance and on one side of the boss.</summary>
public sealed class Condition_TargetPlace(Object ai_object)
    : TargetCondition(ai_object, OperatorType.LessEqual, Place, Dist, Operator, Angle, Once)
{
    /// <summary>
    /// Degrees off the boss's facing that bound front and rear whenever the script's own angle does
    /// not apply.
    /// </summary>
    private const float FrontLimit = 45;
    private const float RearLimit = 135;

    private PlaceType _place_type;
    private float _checkAngle;

    protected override bool Test(Property boss, float elapsed_time) =>
        boss.Owner.Living() is { } unit
        && boss.TargetUnit.Living() is { } target
        && Ticks(elapsed_time)
        && DistanceHolds(unit, target)
        && PlaceOf(unit, target) == _place_type;

    protected override void Read(ParameterType type, string text)
    {
        base.Read(type, text);
        if (type == Place)
            _place_type = ScriptText.ToEnum(text, _place_type, ignoreCase: true);
        else if (type == Angle)
            _checkAngle = ScriptText.ToReal(text);
    }

    /// <summary>Left and right are those of someone who faces the boss.</summary>
    private PlaceType PlaceOf(Unit boss, Unit target)
    {
        var bearing = (target.getPosition() - boss.getPosition()).Normalized;
        var angle = Utility.degree(bearing, boss.getDirection());
        if (angle <= (_place_type == PlaceType.Front ? _checkAngle : FrontLimit))
            return PlaceType.Front;
        if (angle >= (_place_type == PlaceType.Rear ? _checkAngle : RearLimit))
            return PlaceType.Rear;

        // The limits above do not tell the two sides apart, so the sign of the cross product's
        // height does. Exactly 0 counts as Left.
        return Vector3.Cross(bearing, boss.getDirection()).Y > 0 ? PlaceType.Right : PlaceType.Left;
    }
}
