/*
 * Runs two timers on a Property: Remainder_Cooltime, the short block after a use while stacks are
 * left, and Remainder_Stack_Cooltime, the wait for the next stack. UseStack spends a stack and
 * starts the second timer if it is idle, UpdateStack counts both down, and ChargeStack gives a
 * stack back and restarts or stops the wait. Changes of the stack count go through Count, which
 * tells the listener and the number sprite. The class keeps no state of its own; it lies in the
 * Property and the widgets passed in.
 */
namespace ZV.Skill;

/// <summary>
/// Spends and recharges the stacks of a skill that can be used several times in a row, and shows them on its button.
/// </summary>
public static class StackSkill_PropertyController
{
    public static void StartCooltime(Property destProperty, DisplayObjects displayObjs)
    {
        // With no stack left the short block is not started, because the wait for the next stack
        // blocks the button instead.
        if (destProperty.RemainStackCount > 0)
            destProperty.Remainder_Cooltime = destProperty.SkillRunningTime;
        displayObjs.ShowBlock(1);
    }

    public static void ResetCooltime(Property destProperty, DisplayObjects displayObjs)
    {
        destProperty.Remainder_Cooltime = 0;
        displayObjs.ShowBlock(0);
    }

    public static void ResetStack(Property destProperty, DisplayObjects displayObjs) =>
        SetStack(destProperty, 0, 0, displayObjs);

    public static void UseStack(Property destProperty, DisplayObjects displayObjs)
    {
        if (destProperty.RemainStackCount <= 0)
            return;

        Count(destProperty, destProperty.RemainStackCount - 1, displayObjs);
        // A wait already running goes on: with a Cooltime of 10, a second use 4 seconds after the
        // first leaves the next stack due in 6.
        if (destProperty.Remainder_Stack_Cooltime <= 0)
            destProperty.Remainder_Stack_Cooltime = destProperty.Cooltime;
        displayObjs.ShowRecharge(0);
        if (destProperty.RemainStackCount == 0)
            displayObjs.ShowBadge(false);
    }

    public static void ChargeStack(Property destProperty, float remain_stack_cooltime, DisplayObjects displayObjs)
    {
        if (IsFull(destProperty))
            return;

        Count(destProperty, destProperty.RemainStackCount + 1, displayObjs);
        displayObjs.ShowBadge(true);
        displayObjs.ShowRecharge(1);
        if (displayObjs.Tex_FastTouchBlockTime.OrNull()?.FillAmount >= 1)
            displayObjs.ShowBlock(0);
        // A wait of 0 means that nothing is recharging. From 1 of 3, a charge gives 2 and a new
        // wait; the next gives 3 and stops it.
        destProperty.Remainder_Stack_Cooltime = IsFull(destProperty) ? 0 : Math.Max(0, remain_stack_cooltime);
        displayObjs.Action_OnCharged?.Invoke();
    }

    /// <summary>The stacks already spent stay spent.</summary>
    public static void SetMaxStack(Property destProperty, int max_stack_cnt, DisplayObjects displayObjs)
    {
        // With 1 of 3 left, 2 are spent, so a new maximum of 5 leaves 3; a maximum of 1 would give
        // -1, which Count raises to 0.
        var spent = Math.Max(0, destProperty.MaxStackCount - destProperty.RemainStackCount);
        destProperty.MaxStackCount = max_stack_cnt;
        Count(destProperty, max_stack_cnt - spent, displayObjs);
    }

    /// <param name="remaintime">Until the next stack, in ten-thousandths of a second.</param>
    public static void SetStack(Property destProperty, int used_stackCnt, int remaintime, DisplayObjects displayObjs)
    {
        Count(destProperty, destProperty.MaxStackCount - used_stackCnt, displayObjs);
        displayObjs.ShowBadge(destProperty.RemainStackCount > 0);
        destProperty.Remainder_Stack_Cooltime = IsFull(destProperty) ? 0 : Math.Max(0, remaintime.Unscaled());
        if (IsFull(destProperty))
            displayObjs.ShowRecharge(1);
    }

    public static void UpdateStack(Property destProperty, float deltaTime, DisplayObjects displayObjs)
    {
        if (destProperty.Remainder_Cooltime > 0)
        {
            destProperty.Remainder_Cooltime = Math.Max(0, destProperty.Remainder_Cooltime - deltaTime);
            if (destProperty.RemainStackCount > 0)
                displayObjs.ShowBlock(Share(destProperty.Remainder_Cooltime, destProperty.SkillRunningTime));
        }

        if (destProperty.Remainder_Stack_Cooltime <= 0)
            return;

        // Clamping makes the test for exactly 0 below work. Time beyond 0 is dropped, and a call
        // gives back at most one stack, however large deltaTime is.
        destProperty.Remainder_Stack_Cooltime = Math.Max(0, destProperty.Remainder_Stack_Cooltime - deltaTime);
        if (destProperty.Remainder_Stack_Cooltime == 0)
            ChargeStack(destProperty, destProperty.Cooltime, displayObjs);

        // Read after the charge, which may have set a new wait. With 4 of 10 left the recharge
        // picture is 0.6 full and the block, if drawn, 0.4.
        var wait = Share(destProperty.Remainder_Stack_Cooltime, destProperty.Cooltime);
        displayObjs.ShowRecharge(1 - wait);
        if (destProperty.RemainStackCount <= 0)
            displayObjs.ShowBlock(wait);
    }

    /// <summary>
    /// A skill without a duration counts as finished instead of dividing by 0.
    /// </summary>
    private static float Share(float part, float whole) => whole > 0 ? part / whole : 0;

    private static bool IsFull(Property property) => property.RemainStackCount >= property.MaxStackCount;

    /// <summary>
    /// Keeps the count from going below 0, for example when SetStack is told of more used stacks
    /// than the maximum.
    /// </summary>
    private static void Count(Property property, int left, DisplayObjects display)
    {
        property.RemainStackCount = left = Math.Max(0, left);
        display.Action_OnChanged_RemainStackCount?.Invoke(left, property.MaxStackCount);
        display.Sprite_RemainStackNumber.OrNull()?.SpriteName = $"number_0{left}";
    }

    /// <summary>The widgets of one button; any may be missing.</summary>
    public sealed class DisplayObjects
    {
        public Picture? Tex_FastTouchBlockTime;
        public Sprite? Sprite_StackChargeWaitTime;
        public Sprite? Sprite_ParentStackNumber;
        public Sprite? Sprite_RemainStackNumber;
        public Action? Action_OnCharged { get; set; }

        /// <summary>Takes the stacks left and their maximum.</summary>
        public Action<int, int>? Action_OnChanged_RemainStackCount { get; set; }

        internal void ShowBlock(float fill) => Tex_FastTouchBlockTime.OrNull()?.FillAmount = fill;

        internal void ShowRecharge(float fill) => Sprite_StackChargeWaitTime.OrNull()?.FillAmount = fill;

        internal void ShowBadge(bool shown) => Sprite_ParentStackNumber.OrNull()?.SceneObject.SetActive(shown);
    }
}
