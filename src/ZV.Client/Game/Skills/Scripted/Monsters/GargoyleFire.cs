/*
 * Places a mark at the custom point and then applies its effect there at intervals. customPoint
 * fixes the position and sets _startFx, which lets Step begin counting. Subclasses supply the
 * damage effect's name and the number of eruptions.
 */
namespace ZV.Skill;

/// <summary>Marks the ground under the target, where fire erupts later, while the caster goes on fighting.</summary>
public abstract class GargoyleFire(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const float FirstDelay = 3;
    private const float SKILL_EFF_INTERVAL = 1;

    private Ticker _interval_timer;
    private int _skill_apply_count;
    private bool _startFx;

    protected abstract string DAMAGE_FX_NAME { get; }
    protected abstract int SKILL_EFF_APPLY_COUNT { get; }

    public override void customPoint(SkillCustomPoint point)
    {
        // The position is read once, so a target that walks away leaves the fire behind. Without a
        // pinned target the caster's Position is used.
        _target_position = Pinned?.getPosition() ?? Position;
        Hold(_StartFX(point.StringParam_1, _target_position));
        _startFx = true;
    }

    /// <summary>
    /// Once the mark is down, the base's own end no longer counts, which lets the eruptions outlast
    /// the cast.
    /// </summary>
    public override bool isFinished() => IsCutShort || (!_startFx && base.isFinished());

    protected override void Step(Unit unit, float elapsed_time)
    {
        base.Step(unit, elapsed_time);
        // The first wait is 3 s and later ones 1 s: with a count of 3, fire erupts about 3, 4 and
        // 5 s after the mark.
        if (
            !_startFx || !_interval_timer.Ticks(elapsed_time, _skill_apply_count == 0 ? FirstDelay : SKILL_EFF_INTERVAL)
        )
            return;

        StartEffectAt(_target_position, []);
        _StartFX(DAMAGE_FX_NAME, _target_position);
        _is_finished = ++_skill_apply_count >= SKILL_EFF_APPLY_COUNT;
    }
}
