/*
 * Runs the dodge button: its cooldown, its stack of charges and how both are drawn. The state
 * itself lives in the skill property held in _dodgeProperty; the methods here pass it with
 * DodgeDisplay to the stack controller, and update advances it each frame. Until OnStart or
 * ReferencingDodgeSkill has supplied a property, these calls do nothing.
 */
using Stacks = ZV.Skill.StackSkill_PropertyController;

namespace ZV.UI;

public sealed partial class WigMainController
{
    private readonly InterfaceEffect _objSpecialMoveCooldownFX = new(InterfaceEffect.Ready, 10);
    private Picture _specialMoveCooltime = null!;
    private Sprite _specialMoveStackCooltime = null!;
    private Sprite _specialMoveStack = null!;
    private Sprite _specialMoveStackNumber = null!;
    private Skill.Property? _dodgeProperty;

    /// <summary>
    /// Made on first use, because the pictures it gathers are not yet set while the object is being
    /// constructed.
    /// </summary>
    private Stacks.DisplayObjects DodgeDisplay =>
        field ??= new()
        {
            Tex_FastTouchBlockTime = _specialMoveCooltime,
            Sprite_StackChargeWaitTime = _specialMoveStackCooltime,
            Sprite_ParentStackNumber = _specialMoveStack,
            Sprite_RemainStackNumber = _specialMoveStackNumber,
            Action_OnCharged = () => _objSpecialMoveCooldownFX.Play(this, _btnSpecialMove.GetComponent<Element>()!),
        };

    public void specialMove()
    {
        // Covers a missing property as well as a cooldown that still runs; both refuse the dodge
        // without a message.
        if (_dodgeProperty is not { Remainder_Cooltime: <= 0 } dodge)
            return;
        if (dodge.RemainStackCount == 0)
        {
            Prompts.Tell(T_HUD_NO_DODGE_LEFT);
        }
        else if (_wig_joypad.IsEnable())
        {
            Control?.specialMove();
            _RunSimpleOffset(_btnSpecialMove);
        }
    }

    public override void update(float elapsed_time)
    {
        if (_dodgeProperty is { } dodge)
            Stacks.UpdateStack(dodge, elapsed_time, DodgeDisplay);
    }

    public void ReferencingDodgeSkill(Skill.Property property) => _dodgeProperty = property;

    /// <summary>
    /// A dodge costs a charge as well as time, so both are started together here.
    /// resetSpecialMoveCooltime undoes both in the same way.
    /// </summary>
    public void startSpecialMoveCooltime()
    {
        OnDodge(dodge => Stacks.StartCooltime(dodge, DodgeDisplay));
        useSpecialMoveStack();
    }

    public void resetSpecialMoveCooltime()
    {
        OnDodge(dodge => Stacks.ResetCooltime(dodge, DodgeDisplay));
        resetSpecialMoveStack();
    }

    public void resetSpecialMoveStack() => OnDodge(dodge => Stacks.ResetStack(dodge, DodgeDisplay));

    public void useSpecialMoveStack() => OnDodge(dodge => Stacks.UseStack(dodge, DodgeDisplay));

    public void chargeSpecialMoveStack(float remaintime) =>
        OnDodge(dodge => Stacks.ChargeStack(dodge, remaintime, DodgeDisplay));

    public void setSpecialMoveMaxStack(int max_stack_cnt) =>
        OnDodge(dodge => Stacks.SetMaxStack(dodge, max_stack_cnt, DodgeDisplay));

    public void setSpecialMoveStack(int used_stackCnt, int remaintime) =>
        OnDodge(dodge => Stacks.SetStack(dodge, used_stackCnt, remaintime, DodgeDisplay));

    /// <summary>
    /// Returns to the limit in the skill's design row, without the increases that
    /// SetStackIncreaseSkill applies.
    /// </summary>
    public void ResetSpecialMoveMaxStack()
    {
        if (Design.GetData_Skill(Logic.Heroes.GetCurrentHeroDodgeSkillID()) is { } row)
            setSpecialMoveMaxStack(row.StackCnt);
    }

    public void SetStackIncreaseSkill(Dictionary<_ID_Skill, int> stacks)
    {
        // The table may list other skills; without an entry for the current dodge the limit stays
        // as it is.
        if (stacks.TryGetValue(Logic.Heroes.GetCurrentHeroDodgeSkillID(), out var maxStacks))
            setSpecialMoveMaxStack(maxStacks);
    }

    /// <summary>
    /// The one place that checks for a missing property, so that the steps passed in can rely on
    /// having it.
    /// </summary>
    private void OnDodge(Action<Skill.Property> step)
    {
        if (_dodgeProperty is { } dodge)
            step(dodge);
    }
}
