/*
 * Keeps the slots in which relics wait and counts their time down. AddRelicRegisterSlots replaces
 * the whole list, UpdateRelicRegisterSlot adds or changes one slot, and UpdateRelicSlots refreshes
 * the remaining time from each slot's end time. Numbers in TimeSlotData are one higher than
 * SlotIdx, hence the + 1 in the comparisons.
 */
using Shared;

namespace ZV;

public sealed partial class ItemContainer
{
    public const int MAX_RELICSLOT = 4;
    /// <summary>
    /// Negative, so it cannot be taken for a slot number. Three slots, all filled, give this value;
    /// four filled slots give AllRelicSlotsTaken.
    /// </summary>
    public const int NoRelicSlotBought = -1;
    public const int AllRelicSlotsTaken = -2;

    private readonly List<RelicTimeSlot> _relicRegisterSlots = [];

    public List<RelicTimeSlot> relicRegisterSlots => _relicRegisterSlots;

    public List<RelicTimeSlot> GetRelicRegisterSlots() => _relicRegisterSlots;

    public void AddRelicRegisterSlots(List<TimeSlotData> slots) => _relicRegisterSlots.Replace(slots.Select(SlotFrom));

    public void UpdateRelicRegisterSlot(TimeSlotData slot)
    {
        // A number above the count means a slot not held yet: with two slots, number 3 is added,
        // while number 2 updates the slot whose SlotIdx is 1.
        if (_relicRegisterSlots.Count < slot.SlotIdx)
        {
            _relicRegisterSlots.Add(SlotFrom(slot));
        }
        else if (_relicRegisterSlots.Find(held => held.SlotIdx + 1 == slot.SlotIdx) is { } held)
        {
            held.SetZParamData(slot.ItemZParamID);
            held.SetRemainTime(slot.RemainTime);
            // The end time must move along with the remaining time, because UpdateRelicSlots
            // recomputes the latter from it and would overwrite the new value.
            held.SetNextTime(slot.RemainTime);
        }
    }

    public void RemoveRelicRegisterSlots(TimeSlotData slot) =>
        _relicRegisterSlots.RemoveOne(held => held.SlotIdx + 1 == slot.SlotIdx);

    /// <summary>
    /// Takes the client's index, unlike RemoveRelicRegisterSlots. The slot stays in the list, empty
    /// and ready for another relic.
    /// </summary>
    public void RemoveOpenRelic(int index)
    {
        foreach (var slot in _relicRegisterSlots.Where(slot => slot.SlotIdx == index))
        {
            slot.SetZParamData(0);
            slot.SetRemainTime(0);
        }
    }

    /// <summary>
    /// The server's number of the first free slot, <see cref="NoRelicSlotBought"/> or <see cref="AllRelicSlotsTaken"/>.
    /// </summary>
    public int GetFirstEmptyRelicRegisterIndexForServer() =>
        _relicRegisterSlots.Take(MAX_RELICSLOT).FirstOrDefault(slot => slot.ItemZParamID <= 0)?.SlotIdx + 1
        ?? (_relicRegisterSlots.Count < MAX_RELICSLOT ? NoRelicSlotBought : AllRelicSlotsTaken);

    private static RelicTimeSlot SlotFrom(TimeSlotData slot) => new(slot.SlotIdx, slot.ItemZParamID, slot.RemainTime);

    private void UpdateRelicSlots()
    {
        foreach (var slot in _relicRegisterSlots)
        {
            // Finished and empty slots are skipped, so the badge is refreshed only on the update
            // in which the time runs out.
            if (slot.RemainTime <= 0)
                continue;

            // Derived from the clock and not from frame time, so a long pause does not delay it.
            // The cast drops fractions: 0.9 seconds left already counts as finished.
            slot.SetRemainTime((int)(slot.NextTime - Time.LocalNow).TotalSeconds);
            if (slot.RemainTime <= 0)
                Logic.Items.RefreshRelicBadge();
        }
    }

    /// <summary>
    /// A slot in which a relic waits to be opened. The server numbers slots from 1, the client from 0.
    /// </summary>
    public sealed class RelicTimeSlot(int slotIdx, int itemZParamID, int remainTime)
    {
        public float RemainTime { get; private set; } = remainTime;
        public int ItemZParamID { get; private set; } = itemZParamID;
        public int SlotIdx { get; } = slotIdx - 1;
        public DateTime NextTime { get; private set; } = Time.LocalNow.AddSeconds(remainTime);

        public void SetNextTime(int remainTime) => NextTime = Time.LocalNow.AddSeconds(remainTime);

        public void SetZParamData(int zparamID) => ItemZParamID = zparamID;

        public void SetRemainTime(float remainTime) => RemainTime = remainTime;
    }
}
