/*
 * Spreads the slot records over the row of slots and plays the effects on them.
 * SetRelicRegisterSlots numbers the slots, marks those beyond the records as LOCK or NONE, and
 * lets Show draw the rest. Effects are created on first use and kept by slot index and name, so a
 * slot needs its index before any effect is asked for.
 */
namespace ZV.UI;

/// <summary>The row of relic slots, and their effects.</summary>
public sealed class WigRelicRegisterSlots : Widget
{
    public const int MAXSLOT = 4;

    private const string Bought = "Breakup";
    private const string Waiting = "Lobby";
    private const string Placed = "Registration";
    private const string Opened = "Open_Slot";
    private const string Ready = "Open_Able";

    private readonly Dictionary<(int Slot, string Name), InterfaceEffect> _effects = [];
    private List<RelicRegisterSlot> _registerSlots = [];

    public IReadOnlyList<RelicRegisterSlot> Slots => _registerSlots;

    /// <summary>
    /// With two records and a count of 4, slots 0 and 1 are drawn from records, slot 2 becomes LOCK
    /// as the next to buy, and slot 3 becomes NONE. With a count of 3, slot 3 is hidden as well.
    /// </summary>
    public void SetRelicRegisterSlots(List<ItemContainer.RelicTimeSlot> records)
    {
        var count = Math.Min(MAXSLOT, Constant(_ID_ShareConstant.MAX_TIME_SLOT));
        foreach (var (i, slot) in _registerSlots.Index())
        {
            slot.SetIndex(i);
            slot.SetShown(i < count);
            if (i >= records.Count)
                slot.SetState(i == records.Count ? RelicRegisterSlot.State.LOCK : RelicRegisterSlot.State.NONE);
        }
        // A record goes to the slot named by its SlotIdx, not by its place in the list; an index
        // outside 0 to 3 is skipped.
        foreach (var record in records.Take(count).Where(record => record.SlotIdx is >= 0 and < MAXSLOT))
            Show(_registerSlots[record.SlotIdx], record);
    }

    public void OpenRelicButtonCallback(int index) => Replay(_registerSlots[index], Bought);

    /// <summary>
    /// The callback waits for the length of the effect, so the result follows the animation.
    /// </summary>
    public void OpenResultFX(int index, Action callback) =>
        CallLater(Replay(_registerSlots[index], Opened).Duration, callback);

    public override void OnCloseWindowDone()
    {
        foreach (var effect in _effects.Values)
            effect.Hide();
    }

    private void Show(RelicRegisterSlot slot, ItemContainer.RelicTimeSlot record)
    {
        if (record.ItemZParamID <= 0)
        {
            slot.SetState(RelicRegisterSlot.State.EMPTY);
        }
        else if (Design.GetData_Item(record.ItemZParamID) is { } relic)
        {
            // Must run before SetState overwrites the old state. A new slot starts as NONE, the
            // enum's zero value, so relics already waiting when the window is first drawn don't
            // play the placing effect.
            if (slot.CurState == RelicRegisterSlot.State.EMPTY && record.RemainTime > 0)
                Replay(slot, Placed);
            slot.SetTitle(Names.Item(relic.ID), relic.Grade, relic.ID);
            slot.SetTextureItem(relic.IconName);
            slot.SetRemainTime(record.RemainTime);
            // The title and time above must already be set, as SetState prices the slot from them.
            // A RemainTime of 60 gives EXIST, 0 gives COMPLETE.
            slot.SetState(record.RemainTime > 0 ? RelicRegisterSlot.State.EXIST : RelicRegisterSlot.State.COMPLETE);
            // Lets the slot swap its waiting effect for the ready one when its own clock runs out,
            // with no new records.
            slot.SetCompleteCallback(() => ShowSteadyEffects(slot));
        }
        ShowSteadyEffects(slot);
    }

    /// <summary>
    /// At most one of the two effects is on, and neither for an EMPTY slot.
    /// </summary>
    private void ShowSteadyEffects(RelicRegisterSlot slot)
    {
        var (button, icon) = (slot.GetButtonSprite, slot.IconPlace);
        EffectOf(slot, Waiting).Show(button, slot.CurState == RelicRegisterSlot.State.EXIST, icon);
        EffectOf(slot, Ready).Show(button, slot.CurState == RelicRegisterSlot.State.COMPLETE, icon);
    }

    private InterfaceEffect Replay(RelicRegisterSlot slot, string name)
    {
        var effect = EffectOf(slot, name);
        effect.Restart(slot.GetButtonSprite, slot.IconPlace);
        return effect;
    }

    private InterfaceEffect EffectOf(RelicRegisterSlot slot, string name)
    {
        _effects.TryAdd((slot.Index, name), new($"FX_UI_Antiquity_{name}"));
        return _effects[(slot.Index, name)];
    }
}
