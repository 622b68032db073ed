/*
 * Fronts the main battle and town controls. Button, joypad, cooldown and zone calls go to
 * NotBuilt, and so do the reads of state and button availability. The two callback properties are
 * the exception: they store delegates on this instance, for a state change and for the research
 * button.
 */
namespace ZV.UI;

public class WigMainController : Widget
{
    public void startSpecialMoveCooltime() => NotBuilt.Call();

    public void SetStackIncreaseSkill(Dictionary<_ID_Skill, int> stacks) => NotBuilt.Call();

    public void ResetSpecialMoveMaxStack() => NotBuilt.Call();

    /// <summary>
    /// Values run from 0 to 4 and are not bit flags: TownOnly (2) | NpcOnly (3) gives 3, which is
    /// NpcOnly, so use TownAndNpc for the combination.
    /// </summary>
    public enum State
    {
        None,
        Battle,
        TownOnly,
        NpcOnly,
        TownAndNpc,
    }

    /// <summary>
    /// Null until assigned, so an invoker must check it; plain assignment replaces handlers added
    /// earlier.
    /// </summary>
    public Action<State>? ChangeStateCallback { get; set; }

    public Action? ResearchButtonCallback { get; set; }

    /// <summary>
    /// Read-only and fetched on each read, with no field here that caches it.
    /// </summary>
    public State CurrentState => NotBuilt.Value<State>();

    public bool IsEnabledTalkButton() => NotBuilt.Value<bool>();

    public void Talk() => NotBuilt.Call();

    public bool IsEnabledResearchButton() => NotBuilt.Value<bool>();

    public void Research() => NotBuilt.Call();

    public void SetEnableJumpButton(bool enable) => NotBuilt.Call();

    public void SetEnableSpecialMoveButton(bool enable) => NotBuilt.Call();

    public void SetEnableBattleController(bool enable) => NotBuilt.Call();

    public void SetActiveAutoButton(bool active) => NotBuilt.Call();

    public void SetEnableJoypad(bool enable) => NotBuilt.Call();

    public void SetSeconarySkillCount(int count) => NotBuilt.Call();

    public void SetActiveResearchButton(bool active) => NotBuilt.Call();

    public void SetActiveJumpButton(bool active) => NotBuilt.Call();

    public void ReferencingDodgeSkill(Skill.Property property) => NotBuilt.Call();

    public void EnterTown() => NotBuilt.Call();

    public void ExitTown() => NotBuilt.Call();

    public void EnterNpc() => NotBuilt.Call();

    public void ExitNpc() => NotBuilt.Call();

    public void resetSpecialMoveCooltime() => NotBuilt.Call();

    public void setSpecialMoveMaxStack(int max_stack_cnt) => NotBuilt.Call();

    /// <summary>
    /// Takes the used stack count, as the parameter is named, not the number left; the maximum goes
    /// through setSpecialMoveMaxStack.
    /// </summary>
    public void setSpecialMoveStack(int used_stackCnt, float remaintime) => NotBuilt.Call();
}
