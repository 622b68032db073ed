/*
 * Battle controls covering normal attack, first, secondary and party skill slots, plus the
 * auto-battle button. Callers push icons, cooldowns, stacks and locks in by QuickslotID, and
 * static callbacks carry button presses back out. The slot groups have separate lock and icon
 * calls, so a change to one group does not go through another's methods.
 */
namespace ZV.UI;

public class WigBattleController : Widget
{
    /// <summary>
    /// A null target is accepted, which lets the caller pass the hero when there is no target.
    /// </summary>
    public void SetTargetLock(UnitRef mainHero, UnitRef? target) => NotBuilt.Call();

    /// <summary>
    /// Stacks are keyed by skill ID here, whereas SetStack and UseStack address a slot.
    /// </summary>
    public void SetStackIncreaseSkill(Dictionary<_ID_Skill, int> stacks) => NotBuilt.Call();

    public void HideAllStackNumber() => NotBuilt.Call();

    public void ResetStackMaxCount() => NotBuilt.Call();

    public void SetInfinityTowerSkillQuickslotIcon(int index, _ID_Skill skillID, float remainCooltime) =>
        NotBuilt.Call();

    /// <summary>
    /// Starts as an empty list, so indexing into it before buttons are added throws.
    /// </summary>
    public List<QuickslotButton> infinityTowerQuickSlots = [];

    /// <summary>
    /// Static, so assigning it replaces the handler for whichever controller is on screen.
    /// </summary>
    public static Action<int>? AutoBattleButtonCallback { get; set; }

    public static Action<bool>? PVP_ButtonCallback { get; set; }

    public bool IsEnabled => NotBuilt.Value<bool>();

    public bool IsAuto => NotBuilt.Value<bool>();

    public bool RunSecondSkillDelay => NotBuilt.Value<bool>();

    public void SetReservedSlot(QuickslotID slot_id, bool delete) => NotBuilt.Call();

    public void UseStack(QuickslotID slot, Skill.Property skill) => NotBuilt.Call();

    public void SetCoolTime(QuickslotID slot, float time) => NotBuilt.Call();

    public void DisableAutoBattleButton() => NotBuilt.Call();

    public float GetQuickslotCoolTime(QuickslotID id) => NotBuilt.Value<float>();

    public void SetHideCoolTime(QuickslotID id, bool enable) => NotBuilt.Call();

    public void ClickAutoBattle(bool on) => NotBuilt.Call();

    public bool IsOpenSecondarySkill() => NotBuilt.Value<bool>();

    public void openSecondarySkillSlot(int count) => NotBuilt.Call();

    public void closeAllSecondarySlot() => NotBuilt.Call();

    public void SetMaxStack(QuickslotID qSlotID, Skill.Property destProperty, int max_stack_cnt) => NotBuilt.Call();

    public void Start_StackSkill_Cooltime(QuickslotID qSlotID, Skill.Property destProperty) => NotBuilt.Call();

    /// <summary>
    /// Takes the number of stacks used, not the number left, along with the remaining time.
    /// </summary>
    public void SetStack(QuickslotID qSlotID, Skill.Property destProperty, int used_stackCnt, float remaintime) =>
        NotBuilt.Call();

    public void setNormalAttack(_ID_Skill id, float remainCooltime) => NotBuilt.Call();

    /// <summary>
    /// Skills and cooldowns arrive in separate lists and nothing in the signature ties their
    /// lengths, so keep them in the same order and size.
    /// </summary>
    public void setFirstQuickslotIcon(List<_ID_Skill> list, List<float> remainCooltimes) => NotBuilt.Call();

    public void setSecondaryQuickslotIcon(List<_ID_Skill> list, List<float> remainCooltimes) => NotBuilt.Call();

    public void clearPartySkillQuickslotIcon() => NotBuilt.Call();

    public void UnlockNormalAttackSlot() => NotBuilt.Call();

    /// <summary>
    /// Needs a slot ID because there are several first skill slots, unlike the normal attack and
    /// party skill calls.
    /// </summary>
    public void lockFirstSkillSlot(QuickslotID slot_id) => NotBuilt.Call();

    public void unlockFirstSkillSlot(QuickslotID slot_id) => NotBuilt.Call();

    public void lockSecondSkillSlot(QuickslotID slot_id) => NotBuilt.Call();

    public void unlockSecondSkillSlot(QuickslotID slot_id) => NotBuilt.Call();

    public void lockPartySkillSlot() => NotBuilt.Call();

    public void unlockPartySkillSlot() => NotBuilt.Call();

    public void EnablePartySkillBtn(bool enable) => NotBuilt.Call();

    public void refreshChargeCount(int current, int max) => NotBuilt.Call();

    public void resetAllCooltimes() => NotBuilt.Call();

    public void setPartySkillQuickslotIcon(_ID_Skill skillID, float remainCooltime) => NotBuilt.Call();

    /// <summary>
    /// This overload takes a buff and no cooldown, while the other one takes a skill with its
    /// remaining cooldown.
    /// </summary>
    public void setPartySkillQuickslotIcon(_ID_Buff buffID) => NotBuilt.Call();
}
