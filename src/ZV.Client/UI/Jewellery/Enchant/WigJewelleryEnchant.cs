/*
 * Holds the target jewel and two piles, materials on the left and corrections on the right.
 * SetSocketInfo routes each chosen jewel to one of them according to Rules, which are computed
 * from this state. Changes to the piles end in _OnSocketChanged, which trims the corrections,
 * redraws and refreshes the host's inventory. Empty is the common reset, used when the panel
 * opens, when the mode changes and after an attempt.
 */
namespace ZV.UI;

/// <summary>Raises a jewel's level with other jewels, by chance or, for a fixed price, for certain.</summary>
public sealed partial class WigJewelleryEnchant : Widget, IConnectListner
{
    private Sprite _spriteBack = null!;
    private ItemSlot _targetSocketInfoSlot = null!;
    private JewelPile _leftSocket = null!;
    private JewelPile _rightSocket = null!;
    private SceneObject _btnEnchant = null!;
    private Toggle _confirmEnchantToggle = null!;
    private Toggle _checkCountToggle = null!;
    private Item? _targetSocket;
    /// <summary>
    /// The item whose socket holds the target, or null if the target is not equipped. It is set and
    /// cleared together with _targetSocket.
    /// </summary>
    private Item? _SocketOwner;
    /// <summary>
    /// Held while an attempt plays. PlayOutcome takes it; the end of the effect, a disconnect or
    /// the hiding of the panel releases it.
    /// </summary>
    private EscapeListenerInfo? _escapeInfo;

    public enum STAGE
    {
        EMPTY,
        TARGET_SET,
        ENCHANT_MATERIAL_SET,
        CORRECTION_MATERIAL_SET,
    }

    /// <summary>
    /// Computed at each read from the target, the toggle and the totals. A copy taken earlier does
    /// not follow later changes, so code that alters a pile must read it again.
    /// </summary>
    internal JewelEnchantRules Rules => new(_targetSocket, IsConfirmEnchant(), _leftSocket.Total, _rightSocket.Total);

    private WinJewellery? Host => GetComponentInParent<WinJewellery>();

    public bool IsConfirmEnchant() => _confirmEnchantToggle.Value;

    public STAGE GetStage() => Rules.Stage;

    public Item? GetTargetItem() => _targetSocket;

    public ItemSubCategory GetTargetSubCategory() => _targetSocket?.SubCategory ?? IC_Sub_None;

    public long GetTargetIdx() => _targetSocket?.Idx ?? Constants.INVALID_ITEM_IDX;

    /// <summary>
    /// The material added last stands for the whole pile, or the invalid index if it is empty.
    /// </summary>
    public long GetLeftIdx() => _leftSocket.Last?.Idx ?? Constants.INVALID_ITEM_IDX;

    public long GetRightIdx() => _rightSocket.Last?.Idx ?? Constants.INVALID_ITEM_IDX;

    public long GetOwnerIdx() => _SocketOwner?.Idx ?? Constants.INVALID_ITEM_IDX;

    public List<Item> GetLeftSocketList() => _leftSocket.Items;

    public List<Item> GetRightSocketList() => _rightSocket.Items;

    /// <summary>
    /// Counts entries, not jewels: one entry of five counts as 1.
    /// </summary>
    public int GetLeftSocketListCount() => _leftSocket.Entries;

    public int GetRightSocketListCount() => _rightSocket.Entries;

    /// <summary>
    /// Runs parallel to GetLeftSocketList: the same place in both belongs to the same entry.
    /// </summary>
    public List<int> GetLeftSocketStackList() => _leftSocket.Stacks;

    public List<int> GetRightSocketStackList() => _rightSocket.Stacks;

    /// <summary>How many jewels of a stack the panel holds.</summary>
    public int UnitsOf(long itemIdx) =>
        _leftSocket.Units.Concat(_rightSocket.Units).Append(GetTargetIdx()).Count(idx => idx == itemIdx);

    /// <summary>Whether the target sits in one of the item's sockets.</summary>
    public bool CheckIsSet(Item item) => item.FilledSockets.Any(link => link.ItemIdx == GetTargetIdx());

    /// <summary>
    /// For certain enchants, a recipe for the jewel's present level is needed as well.
    /// </summary>
    public bool MayBecomeTarget(Item jewel) =>
        _targetSocket is null
        && Logic.Jewellery.IsEnchantable(jewel)
        && (!IsConfirmEnchant() || JewelEnchantRules.RecipeFor(jewel.EnchantLV) is not null);

    /// <summary>Takes a jewel as the target, a material or a correction, whichever is due.</summary>
    public void SetSocketInfo(Item item)
    {
        var rules = Rules;
        // The first jewel becomes the target, whatever its kind. The owner is looked up only for
        // an equipped one.
        if (rules.Stage == STAGE.EMPTY)
        {
            (_targetSocket, _SocketOwner) = (item, item.IsEquipped() ? Logic.Jewellery.GetSocketOwner(item) : null);
            _OnSocketChanged();
            return;
        }
        // In the confirmed mode the order decides: jewels are materials until that pile is full,
        // then corrections. By chance the kind of jewel decides.
        var corrects = rules.Confirmed
            ? rules.IsFull
            : Logic.Jewellery.IsFailPrevent(item) || Logic.Jewellery.IsBroken(item);
        // With only the target set, the jewel goes in as a material even if its kind would make it
        // a correction. The side is settled by the rules read above, while Add reads the limits
        // afresh.
        JewelLook.Spend(item, () => Add(item, corrects && rules.Stage != STAGE.TARGET_SET));
    }

    /// <summary>Starts over with this jewel as the target.</summary>
    public void InsertJewel(long itemIdx)
    {
        // Comes before the lookup, so an index that the bag does not know leaves the panel empty.
        Clear();
        if (Holdings.Bag.GetItemByIdx(itemIdx) is not { } jewel)
            return;
        // The notification runs Clear through the Changed handler, so the switch must happen
        // before the jewel is set, or it would be thrown out again.
        if (IsConfirmEnchant() && JewelEnchantRules.RecipeFor(jewel.EnchantLV) is null)
            _confirmEnchantToggle.Set(on: false, notify: true);
        SetSocketInfo(jewel);
    }

    /// <summary>
    /// Goes beyond Empty by also refreshing the inventory and removing the socket selection in both
    /// detail popups.
    /// </summary>
    public void Clear()
    {
        Empty();
        Host?.RefreshInvenInfos();
        foreach (var side in new[] { DetailPopups.Have, DetailPopups.Worn })
            WorldScreen.Popup<ItemDetailInfo>($"ItemDetailInfo_{side}")?.ClearSocketSelect();
    }

    /// <summary>Holds the price against what is owned by now, unless an attempt is playing.</summary>
    public void RefreshPrice()
    {
        if (_escapeInfo is null)
            Draw();
    }

    /// <summary>
    /// Takes the jewel out of both piles but leaves the target as it is.
    /// </summary>
    public void TryPopLockedSocketInfo(Item lockedItem)
    {
        _leftSocket.Remove(lockedItem.Idx);
        _rightSocket.Remove(lockedItem.Idx);
        _OnSocketChanged();
    }

    public void OnReconnectedGameServer() { }

    public void OnDisconnectedGameServer() => BackKey.Release(ref _escapeInfo);

    protected override void OnCreate()
    {
        base.OnCreate();
        // Touching the target starts everything over, whereas touching a pile takes back only its
        // last entry.
        _targetSocketInfoSlot.SetCallbackWhenTouch(_ => Clear(), T_REFUSED_CHOOSE_JEWEL);
        _leftSocket.Slot.SetCallbackWhenTouch(_ => _OnTouchSocketUnregister(_leftSocket), T_REFUSED_CHOOSE_JEWEL);
        _rightSocket.Slot.SetCallbackWhenTouch(_ => _OnTouchSocketUnregister(_rightSocket), T_REFUSED_CHOOSE_JEWEL);
        new InterfaceEffect("FX_UI_Jewellery_Enchant_BG").Show(_spriteBack);
        _btnEnchant.OnTap(_OnTouchEnchant);
        // The two modes sort jewels by different rules and limits, so a choice made in one is not
        // carried into the other.
        _confirmEnchantToggle.Changed += _ => Clear();
        _checkCountToggle.Changed += asks =>
            Prompts.Tell(
                asks
                    ? T_SYSTEM_MESSAGE_JEWELLERY_CONFIRMED_ENCHANT_CHECKBOX_02
                    : T_SYSTEM_MESSAGE_JEWELLERY_CONFIRMED_ENCHANT_CHECKBOX_01
            );
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Empty();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // The panel can be hidden in the middle of an effect, and the back key must not stay
        // swallowed.
        BackKey.Release(ref _escapeInfo);
    }

    /// <summary>
    /// Draw comes last because it reads the target and the piles. The confirm popup is closed since
    /// its pairs no longer match the panel.
    /// </summary>
    private void Empty()
    {
        _targetSocket = _SocketOwner = null;
        _leftSocket.KeepFirst(0);
        _rightSocket.KeepFirst(0);
        _effects.ForEach(effect => effect.Destroy());
        _effects.Clear();
        _wigJewelEnchantConfirm.Close();
        Draw();
    }

    /// <summary>
    /// Adds to one pile, up to its limit. By chance a touch adds one jewel as its own entry, so
    /// entries match attempts. In the confirmed mode a stack can go in at once, as a single entry
    /// with a count.
    /// </summary>
    private void Add(Item jewel, bool corrects)
    {
        var rules = Rules;
        var (pile, limit) = corrects ? (_rightSocket, rules.CorrectionLimit) : (_leftSocket, rules.MaterialLimit);
        var free = Host?.GetSelectCount(jewel.Idx) ?? 0;
        // With 5 free, a limit of 10 and 7 in the pile, at most 3 can go in. At the limit this
        // would be 0 or less, but the branch below refuses before it is used.
        var most = Math.Min(free, limit - pile.Total);
        if (pile.Total >= limit)
        {
            Prompts.Tell(
                corrects && !rules.Confirmed
                    ? T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_07
                    : T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_10,
                limit
            );
        }
        else if (!rules.Confirmed || free <= 1)
        {
            Take(1);
        }
        else if (!_checkCountToggle.Value)
        {
            // With the toggle off, as many as fit are taken without asking.
            Take(most);
        }
        else if (ItemPrompts.AskAmount(jewel, most, Take) is { } selector)
        {
            // Shows what is free, although the choice itself is held to most, which can be
            // smaller.
            selector.SetItemInfo(jewel, free);
            selector.SetAmount(1);
        }

        void Take(int count)
        {
            pile.Add(jewel, count);
            _OnSocketChanged();
        }
    }

    private void _OnTouchSocketUnregister(JewelPile pile)
    {
        if (pile.Entries > 0)
        {
            // Takes back a whole entry: in the confirmed mode, a stack of five added at once
            // leaves at once.
            pile.KeepFirst(pile.Entries - 1);
            _OnSocketChanged();
        }
        else if (Rules is { Confirmed: false, Stage: STAGE.ENCHANT_MATERIAL_SET } rules)
        {
            // A touch on the empty correction slot tells why a correction is of no use here: the
            // attempt cannot break the jewel, or its level is past correction.
            if (!rules.MayBreak)
                Prompts.Tell(T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_03);
            else if (rules.IsPastCorrection)
                Prompts.Tell(T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_09);
        }
    }

    /// <summary>
    /// Run after each change to the target or a pile. By chance, taking back one of two materials
    /// also drops the second correction. In the confirmed mode the piles are independent and
    /// nothing is trimmed.
    /// </summary>
    private void _OnSocketChanged()
    {
        // By chance, a correction goes with one attempt.
        if (!IsConfirmEnchant())
            _rightSocket.KeepFirst(_leftSocket.Entries);
        Draw();
        Host?.RefreshInvenInfos();
    }

    /// <summary>
    /// The outcome of an enchant by chance. "Left" is the last material, "right" the last correction.
    /// </summary>
    public sealed class JewelEnchatData
    {
        public Shared.ItemData? TargetItemData;
        public Shared.ItemData? LeftItemData;
        public Shared.ItemData? RightItemData;
        /// <summary>
        /// The jewel after the attempts. Without it the result popup does not open.
        /// </summary>
        public Shared.ItemData? ResultItemData;
        /// <summary>
        /// This and RightSubCategory choose the shape effects that play on the two piles.
        /// </summary>
        public ItemSubCategory LeftSubCategory;
        public ItemSubCategory RightSubCategory;
        public bool IsBroken;
        /// <summary>
        /// The level from which the lines of the single attempts are counted up.
        /// </summary>
        public int EnchantLvBefore;
        public int EnchantLvAfter;
        /// <summary>
        /// The number of levels gained. The result popup subtracts it from the final level to get
        /// the stats from before.
        /// </summary>
        public int successCount;
    }
}
