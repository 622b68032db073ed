/*
 * Fixes the whole leap in startInstant, and Step then spreads it evenly over LeapSeconds. The
 * animation's custom points put the rock in the hand at TopPosition, and at Landing destroy it and
 * stop the movement. The skill lasts until the animation is over, even after the landing.
 */
namespace ZV.Skill;

/// <summary>Leaps at the target with a rock in its hand.</summary>
public sealed class SKILL_Beast_RockAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : LeapingSkill(caster, casting_info, property)
{
    private const float StopShort = 1.65f;
    private const float ShortestLeap = 1.5f;
    private const float LeapSeconds = 2;

    private Vector3 _leap;
    private bool _landed;
    private SceneObject? _objRock;

    public override void startInstant()
    {
        base.startInstant();
        var direction = ToTarget.Normalized;
        // The leap ends 1.65 units before the target. From 5 units away it is 3.35 long, or 1.675
        // units a second; from 3 units away only 1.35 would be left, which is below ShortestLeap,
        // so the caster jumps on the spot.
        var length = (ToTarget - direction * StopShort).Length();
        _leap = length <= ShortestLeap ? Vector3.Zero : direction * length;
        FaceTarget();
        TryPlay(StartAni);
        TakeOff(UnitExcludeKey.SKILL_Beast_RockAttack);
    }

    public override void customPoint(SkillCustomPoint point)
    {
        if (
            point.StringParam_1 == "TopPosition"
            && Caster?.getDummy(DummyBone.DummyBoneType.R_Hand).OrNull() is { } hand
        )
        {
            _objRock = ResourceManager.Instance.Load<SceneObject>(Text("RockAtkRockPrefab"), forceUnload: true);
            _objRock?.Transform.SetParent(hand.Transform);
            _objRock?.Transform.LocalPosition = Vector3.Zero;
        }
        else if (point.StringParam_1 == "Landing")
        {
            _objRock.OrNull()?.Destroy();
            _landed = true;
            Land();
        }
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (IsAniFinished)
            _state = State.Instant_End;
        else if (!_landed)
            MoveBy(_leap / LeapSeconds * elapsed_time);
    }

    protected override void OnFinished(Unit unit)
    {
        base.OnFinished(unit);
        // Covers an end that comes before Landing, when the rock is still in the hand.
        _objRock.OrNull()?.Destroy();
    }
}
