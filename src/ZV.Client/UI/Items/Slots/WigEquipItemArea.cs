namespace ZV.UI;

/// <summary>One slot for each part that a hero can wear, with a silhouette where nothing is worn.</summary>
public sealed class WigEquipItemArea : Widget
{
    private static readonly string[] _silhouettes =
    [
        "sword",
        "cap",
        "coat",
        "gloves",
        "shoes",
        "necklace",
        "earring",
        "ring",
        "bracelet",
        "brooch",
    ];

    private readonly List<ItemSlot> _slots = [];

    private Grid _slotGrid = null!;
    private float _slotScale = 1;

    public enum EquipPart
    {
        None = -1,
        Weapon,
        Head,
        Chest,
        Gloves,
        Boots,
        Necklace,
        Earring,
        Ring,
        Bracelet,
        Brooch,
    }

    public void EquipItem(Item item)
    {
        var slot = SlotOf(item);
        slot?.ShowOwned(item);

        // Whoever wears it may use it, whatever the player's own class is.
        slot?.SetClass(false);
    }

    public void ReleaseItem(Item item) => SlotOf(item)?.EmptySlot();

    public void SetItemBadge(Item item) => SlotOf(item)?.SetBadge(BadgeState.Of(awaits: item.IsActiveBadge));

    public void EmptyAllSlot() => _slots.ForEach(slot => slot.EmptySlot());

    public void SetEquipSlotTouchCallback(Action<ItemSlot>? callback) =>
        _slots.ForEach(slot => slot.SetCallbackWhenTouch(callback));

    public void SetButtonEnale(bool enable) =>
        _slots.ForEach(slot => slot.GetButtonHandler().SetUsable(enable, why: T_REFUSED_FINISH_CHOOSING));

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var shape in _silhouettes)
        {
            var slot = ItemHelper.CreateItemSlot(_slotGrid.Transform, _slotScale);
            slot.SetCallbackWhenEmptySlot(empty => empty.SetIcon($"ETC/slot_disassemble_{shape}"));
            slot.EmptySlot();
            _slots.Add(slot);
        }

        _slotGrid.Reposition();
        _slots[(int)EquipPart.Bracelet].SceneObject.HideUnless(ContentName.CN_Bracelet);
        _slots[(int)EquipPart.Brooch].SceneObject.HideUnless(ContentName.CN_Brooch);
    }

    private static EquipPart PartOf(Item item) =>
        item.SubCategory switch
        {
            _ when item.MiddleCategory == IC_Middle_Weapon => EquipPart.Weapon,
            IC_Sub_Head => EquipPart.Head,
            IC_Sub_Chest => EquipPart.Chest,
            IC_Sub_Gloves => EquipPart.Gloves,
            IC_Sub_Boots => EquipPart.Boots,
            IC_Sub_Necklace => EquipPart.Necklace,
            IC_Sub_EarRing => EquipPart.Earring,
            IC_Sub_Ring => EquipPart.Ring,
            IC_Sub_Bracelet => EquipPart.Bracelet,
            IC_Sub_Brooch => EquipPart.Brooch,
            _ => EquipPart.None,
        };

    private ItemSlot? SlotOf(Item item) => _slots.ElementAtOrDefault((int)PartOf(item));
}
