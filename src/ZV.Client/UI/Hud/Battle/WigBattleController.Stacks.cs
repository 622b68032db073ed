/*
 * Passes stack changes for the first page of skill buttons on to Stacks, together with the sprites
 * and callback of the button concerned. SetStackIncreaseSkill decides which slots are ticked, and
 * the controller's update then reaches them through UpdateStacks. A ticked slot keeps one cached
 * display, the only kind that carries ReportRecharge, while the other calls build a fresh display
 * each time.
 */
using Stacks = ZV.Skill.StackSkill_PropertyController;

namespace ZV.UI;

// Skills that can be cast several times before they cool down.
public sealed partial class WigBattleController
{
    private readonly List<QuickslotID> _stackSkill_SlotID_List = [];
    /// <summary>
    /// Filled on a slot's first tick and kept, so that the display and its closure are not built
    /// anew on each update.
    /// </summary>
    private readonly Dictionary<QuickslotID, Stacks.DisplayObjects> _tickedDisplays = [];

    /// <param name="skillID_Dict">The greatest number of stacks of each skill.</param>
    public void SetStackIncreaseSkill(Dictionary<_ID_Skill, int> skillID_Dict)
    {
        // Cleared before the check for skills, so that without them UpdateStacks has nothing left
        // to tick.
        _stackSkill_SlotID_List.Clear();
        if (MySkills is not { } skills)
            return;

        foreach (var (skill, maxStacks) in skillID_Dict)
        {
            var id = skills.getQuickslotID(skill);
            if (Find(skillQuickSlots, id) is not { } slot || skills.getProperty(skill) is not { } property)
                continue;

            SetMaxStack(id, property, maxStacks);
            // A server-locked skill gets its maximum and is ticked like the others; only its
            // number is not switched on here.
            if (!property.IsServerLock)
                slot.ShowStackNumber();
            _stackSkill_SlotID_List.Add(id);
        }
    }

    public void HideAllStackNumber() => skillQuickSlots.ForEach(slot => slot.HideStackNumber());

    /// <summary>
    /// Writes the maximum from the skill table straight into each property, so no display is
    /// involved. Skills without a row keep the maximum they have.
    /// </summary>
    public void ResetStackMaxCount()
    {
        foreach (var skill in MySkills?.GetFirstSkillIDList() ?? [])
        {
            if (Design.GetData_Skill(skill) is { } row)
                MySkills?.getProperty(skill)?.MaxStackCount = row.StackCnt;
        }
    }

    public void SetMaxStack(QuickslotID qSlotID, Skill.Property destProperty, int max_stack_cnt) =>
        Stacks.SetMaxStack(destProperty, max_stack_cnt, _Get_FirstSkillSlot_DisplayObjects(qSlotID));

    public void Start_StackSkill_Cooltime(QuickslotID qSlotID, Skill.Property destProperty) =>
        Stacks.StartCooltime(destProperty, _Get_FirstSkillSlot_DisplayObjects(qSlotID));

    public void Reset_StackSkill_Cooltime(QuickslotID qSlotID, Skill.Property destProperty)
    {
        Stacks.ResetCooltime(destProperty, _Get_FirstSkillSlot_DisplayObjects(qSlotID));
        ResetStack(qSlotID, destProperty);
    }

    public void ResetStack(QuickslotID qSlotID, Skill.Property destProperty) =>
        Stacks.ResetStack(destProperty, _Get_FirstSkillSlot_DisplayObjects(qSlotID));

    public void UseStack(QuickslotID qSlotID, Skill.Property destProperty) =>
        Stacks.UseStack(destProperty, _Get_FirstSkillSlot_DisplayObjects(qSlotID));

    public void ChargeStack(QuickslotID qSlotID, Skill.Property destProperty, float remaintime) =>
        Stacks.ChargeStack(destProperty, remaintime, _Get_FirstSkillSlot_DisplayObjects(qSlotID));

    public void SetStack(QuickslotID qSlotID, Skill.Property destProperty, int used_stackCnt, int remaintime) =>
        Stacks.SetStack(destProperty, used_stackCnt, remaintime, _Get_FirstSkillSlot_DisplayObjects(qSlotID));

    // The tower's skills are run by the client, so nobody else tells of a recharge there.
    private static void ReportRecharge(QuickslotID id)
    {
        if (!InInfinityTower || MyHero is not { } hero || MySkills?.getProperty(id) is not { } skill)
            return;

        // Stacks are reported as used, not as left: with 1 of 3 remaining and 2.5 seconds to go,
        // the call gets 2, 3 and 2500.
        var remainingMs = (int)TimeSpan.FromSeconds(skill.Remainder_Stack_Cooltime).TotalMilliseconds;
        Logic.WorldSync.receivedHeroSkillCoolTime(
            hero.HeroIdx,
            skill.ID,
            skill.MaxStackCount - skill.RemainStackCount,
            skill.MaxStackCount,
            remainingMs
        );
    }

    private void UpdateStacks(float elapsed)
    {
        // Nothing reached from this loop may call SetStackIncreaseSkill: it changes the list being
        // enumerated, and foreach would throw.
        foreach (var id in _stackSkill_SlotID_List)
        {
            if (MySkills?.getProperty(id) is { } property)
                Stacks.UpdateStack(property, elapsed, _tickedDisplays.GetValueOrDefault(id) ?? AddTickedDisplay(id));
        }
    }

    private Stacks.DisplayObjects AddTickedDisplay(QuickslotID id)
    {
        var display = _Get_FirstSkillSlot_DisplayObjects(id);
        display.Action_OnCharged = () => ReportRecharge(id);
        return _tickedDisplays[id] = display;
    }

    /// <summary>
    /// A slot missing from the first page gives an empty display, not null, so the callers have an
    /// object to pass on.
    /// </summary>
    private Stacks.DisplayObjects _Get_FirstSkillSlot_DisplayObjects(QuickslotID qSlotID) =>
        Find(skillQuickSlots, qSlotID) is { } slot
            ? new()
            {
                Sprite_ParentStackNumber = slot.Sprite_Parent_StackNumber,
                Sprite_RemainStackNumber = slot.Sprite_Remain_StackNumber,
                Action_OnChanged_RemainStackCount = slot.OnChanged_StackNumber,
            }
            : new();
}
