/*
 * Hides a boss's broken sword, attaches another one to its weapon bone, and counts towards a
 * single skill. activate swaps the swords and draws a random delay; update reserves one of two
 * skills with the AI when the delay has passed; deactivate swaps the swords back. Names and delays
 * come from the AI, with fallbacks for an owner that has none.
 */
namespace ZV.Buff;

/// <summary>
/// Lends a boss a sword for its broken one, and after a while has it cast the skill that ends the loan.
/// </summary>
public sealed class BUFF_GodScrap_SwordRecover(UnitRef owner, UnitRef caster) : Base(owner, caster)
{
    private const string SwordBone = "Dummy_RightWeapon";
    private const float DefaultDelayMin = 3;
    private const float DefaultDelayMax = 6;

    private float _elapsedTime;
    private float _DimSkill_DelayTime;
    private string _breakSwordExtraName = "";
    private bool _skillReserved;
    private int _recoverSwordID = -1;

    private AI.Object? Brain => (Owner as Monster)?.getAI();

    public override void activate(Property property)
    {
        base.activate(property);
        _breakSwordExtraName = Brain?.TextOf("Extra_BreakSword") ?? "";
        // The delay lies between 3 and 6 when the AI gives no limits.
        _DimSkill_DelayTime = Rng.Range(
            Brain?.NumberOf("DimSkill_DelayTimeMin") ?? DefaultDelayMin,
            Brain?.NumberOf("DimSkill_DelayTimeMax") ?? DefaultDelayMax
        );
        if (Owner is not { } unit)
            return;

        unit.showAttachedExtraObject(_breakSwordExtraName, false);
        _recoverSwordID = unit.attachExtraObject(Brain?.TextOf("Prefab_RecoverSword") ?? "", SwordBone);
    }

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        // Tested after the base update, which may have ended the buff in this very tick.
        if (_skillReserved || IsDeactivated)
            return;

        _elapsedTime += elapsed_time;
        if (_elapsedTime < _DimSkill_DelayTime)
            return;

        var skill = Rng.Range(0, 2) == 0 ? _ID_Skill.SKILL_GodScrap_DimCut : _ID_Skill.SKILL_GodScrap_DimExplosion;
        Brain?.currentState()?.message(new AI.Message_ReserveSkill { SkillID = skill });
        // From now on update returns early, so the skill is reserved only once.
        _skillReserved = true;
    }

    public override void deactivate()
    {
        if (IsDeactivated)
            return;

        base.deactivate();
        if (Owner is not { } unit)
            return;

        // The effect is found through the bone, so it goes back to the container before the sword
        // is detached.
        if (unit.getBone(SwordBone).OrNull()?.GetComponentInChildren<FXHelper>() is { } glow)
            FXContainer.Instance?.retriveHelper(glow);
        unit.showAttachedExtraObject(_breakSwordExtraName, true);
        unit.detachExtraObject(_recoverSwordID);
    }
}
