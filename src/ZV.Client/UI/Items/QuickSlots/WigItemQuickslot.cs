/*
 * Draws the hero's registered items on the slot buttons and keeps the settings behind them.
 * Holdings.QuickSlots gives an item id for each position, with 0 for an empty one, and that
 * position is also the button's index and its QuickslotID. OnCreate loads the settings from
 * Preferences, and SetAutoInfo later changes the stored and the loaded copy together.
 * SetDisableOutLawFieldItemButton removes and restores items through a chain of callbacks,
 * remembering them in a static set that outlives a single bar.
 */
namespace ZV.UI;

/// <summary>
/// The bar of item quick slots on the battle screen. It keeps each hero's settings for automatic use.
/// </summary>
public sealed class WigItemQuickslot : Widget
{
    private const float OPEN_SLIDE_POS = 0;
    private const float CLOSE_SLIDE_POS = -183.9f;
    private const float SlideSeconds = 0.18f;

    // What a map has taken off, until the hero is where it may be used again.
    private static readonly HashSet<(long Hero, int Slot, int Item, bool IsWorkingStone)> _barred = [];

    private readonly Dictionary<QuickslotID, SavedItemQuickslotInfo> _savedItemQuickslotInfo = [];
    private List<ItemQuickslotButton> slotButtonList = [];
    private SceneObject slideContainer = null!;
    private SceneObject btnSlide = null!;
    private Sprite spriteArrow = null!;
    private bool _bSlideOpen = true;

    /// <summary>
    /// Built anew on each use, since the hero's id is part of the key.
    /// </summary>
    private static string SlideKey => $"{MyHeroData.HIDX}_{Constants.PLAYER_PREFS__POCKET_SLIDE}";

    /// <summary>
    /// The list is stored first because the redraw takes no argument and reads Holdings.QuickSlots.
    /// </summary>
    public void RefreshAll(List<int> itemQuickSlotList)
    {
        MyHeroData.ItemQuickSlotZParamIDs = itemQuickSlotList;
        RefreshIconAndStack();
    }

    public void RefreshIconAndStack()
    {
        var ids = Holdings.QuickSlots;
        // A missing or empty list is logged and the buttons keep what they showed before.
        if (ids is not { Count: > 0 })
        {
            Logger.error(ids is null ? "ItemQuickSlotList가 null 이다." : "퀵슬롯 리스트가 서버에서 0개가 넘어왔다.");
            return;
        }

        foreach (var (n, button) in slotButtonList.Index())
        {
            // Buttons beyond the end of the list get 0 and are drawn as empty.
            var id = ids.ElementAtOrDefault(n);
            var owned = id != 0 && Holdings.Bag.IsHaveItem(id);
            // Being registered and being owned are separate: an item that has run out still equips
            // its button, but is passed to SetIcon as not owned and gets no automatic effect.
            button.Equip(id != 0);
            if (Holdings.Bag.GetItemByZParam(id) is { } item)
                button.StartCoolTime(item.GetRemainCoolTime(), item.getCooltime());
            button.SetIcon(
                Design.GetData_Item(id) is { } row ? ResourceManager.Instance.GetIcon(row.IconName) : null,
                !owned
            );
            SetAutoEffect((QuickslotID)n, owned && GetAutoInfo((QuickslotID)n) is { IsAuto: true });
            button.SetItemStack(Holdings.CountOf(id));
            button.SetActiveItemStack(owned);
        }
    }

    /// <summary>
    /// The id here is a position on the bar, not an item's; one out of range does nothing.
    /// </summary>
    public void SetCoolTime(int id, float reminder_coolTime, float cooltime) =>
        GetItemQuickslotBtn(id)?.StartCoolTime(reminder_coolTime, cooltime);

    public void resetAllCooltimes() => slotButtonList.ForEach(button => button.StartCoolTime(0, 0));

    public void SetAutoEffect(QuickslotID id, bool isActive)
    {
        // Only the first slot obeys isActive. The second works out its own state in MSAutoCheck,
        // and other slots have no effect to show.
        if (id == QuickslotID._0)
            GetItemQuickslotBtn((int)id)?.SetAutoEffect(isActive);
        else if (id == QuickslotID._1)
            GetItemQuickslotBtn((int)id)?.MSAutoCheck();
    }

    public void SetItemStack(int id, int count) => GetItemQuickslotBtn(id)?.SetItemStack(count);

    public SavedItemQuickslotInfo? GetAutoInfo(QuickslotID id) => _savedItemQuickslotInfo.GetValueOrDefault(id);

    public void SetAutoInfo(QuickslotID id, bool isAuto) => Store(id, AutoKey(id), isAuto ? 1 : 0)?.IsAuto = isAuto;

    public void SetAutoInfo(QuickslotID id, int autoRatio) => Store(id, RatioKey(id), autoRatio)?.AutoRatio = autoRatio;

    public ItemQuickslotButton? GetItemQuickslotBtn(int id) => slotButtonList.ElementAtOrDefault(id);

    /// <summary>
    /// Takes off what a field forbids, and then puts back what another map had forbidden; each after the server has
    /// answered the one before.
    /// </summary>
    public void SetDisableOutLawFieldItemButton()
    {
        // Copied to an array at once, because _barred changes below and again while the chain
        // runs. Entries of other heroes, and of items no longer in the bag, stay in the set.
        var allowed = _barred
            .Where(taken => IsMyHero(taken.Hero) && Holdings.Bag.GetItemByZParam(taken.Item)?.IsBarredHere == false)
            .ToArray();
        // The chain is built from its end, so what is added last runs first. With slots 0 and 2
        // forbidden and item X allowed again, it runs slot 0, slot 2, then X.
        Action? chain = null;
        foreach (var taken in allowed)
        {
            // Each step needs its own copy of its successor; a lambda that captured chain itself
            // would see the variable's final value.
            var next = chain;
            chain = () => PutBack(taken, next);
        }
        // Outside a field nothing is taken off, but items can still be put back.
        var slots = Here?.getGameMode() is GameMode.Field ? Holdings.QuickSlots : [];
        foreach (var (n, id) in slots.Index().Reverse())
        {
            if (Holdings.Bag.GetItemByZParam(id)?.IsBarredHere != true || GetItemQuickslotBtn(n) is not { } button)
                continue;

            // Recorded before the dismount, which switches a working stone off and would lose that
            // fact.
            _barred.Add((MyHeroData.HIDX, n, id, button.IsUsingMagicStone()));
            button.SetDismountTexture(true);
            var next = chain;
            chain = () => button.DismountItem((_ID_Item)id, next);
        }

        // Also true when nothing was taken off just now but something of this hero's is still
        // waiting from before.
        if (ModeType == GameMode.Type.OutLawField && _barred.Except(allowed).Any(taken => IsMyHero(taken.Hero)))
            Prompts.Tell(T_OUTLAW_BARS_ITEMS);
        chain?.Invoke();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Relies on slotButtonList being filled already, as a slot without an entry here can't
        // store settings later. Automatic use starts switched off for the second slot and on for
        // the others.
        for (var id = QuickslotID._0; (int)id < slotButtonList.Count; id++)
        {
            _savedItemQuickslotInfo[id] = new()
            {
                IsAuto = Preferences.GetInt(AutoKey(id), id == QuickslotID._1 ? 0 : 1) != 0,
                AutoRatio = Preferences.GetInt(RatioKey(id), Config.AutoUsePotionDefault),
            };
        }

        slideContainer.Transform.LocalPosition = TurnSlide(Preferences.GetInt(SlideKey, 1) != 0);
        btnSlide.OnTap(ToggleSlide, offset: false);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // An empty list is passed over here, so that enabling the bar early doesn't log an error.
        if (WorldScreen.IsReady && Holdings.QuickSlots.Count > 0)
            RefreshIconAndStack();
    }

    private static void PutBack((long Hero, int Slot, int Item, bool IsWorkingStone) taken, Action? next)
    {
        // Forgotten whatever follows: if the slot has been filled meanwhile or the item is gone,
        // it isn't tried again.
        _barred.Remove(taken);
        if (
            Holdings.QuickSlots.ElementAtOrDefault(taken.Slot) == 0
            && Holdings.Bag.GetItemByZParam(taken.Item) is { } item
        )
        {
            // Has to be set before the request below, whose answer continues the chain. When there
            // is nothing to equip, the other branch calls next itself, or the remaining steps
            // would never run.
            Logic.Items._callbackRequestChangeSlotItem = next;
            // Taking a stone off has switched it off, too.
            if (taken.IsWorkingStone)
                WorldScreen.QuickSlotBar?.SetAutoInfo(QuickslotID._1, isAuto: true);
            Logic.Items.EquipQuickSlotItem(item, taken.Slot);
        }
        else
        {
            next?.Invoke();
        }
    }

    private static string AutoKey(QuickslotID id) =>
        $"{MyHeroData.HIDX}_{Constants.PLAYER_PREFS__POCKET_AUTO_}{(int)id}";

    private static string RatioKey(QuickslotID id) =>
        $"{MyHeroData.HIDX}_{Constants.PLAYER_PREFS__POCKET_AUTO_RATIO_}{(int)id}";

    private SavedItemQuickslotInfo? Store(QuickslotID id, string key, int value)
    {
        // Saves only for a slot that OnCreate has loaded. The caller sets the field on the
        // returned object, and skips that on null, so both copies change or neither does.
        var setting = GetAutoInfo(id);
        if (setting is null)
            Logger.error("존재하지 않는 테이블에 저장할 수 없습니다.");
        else
            Preferences.SetInt(key, value);
        return setting;
    }

    /// <returns>Where the slots then belong.</returns>
    private Vector3 TurnSlide(bool open)
    {
        (_bSlideOpen, spriteArrow.Flip) = (open, open ? Flip.None : Flip.Horizontal);
        // Only X changes; the caller decides whether to jump there or glide.
        return slideContainer.Transform.LocalPosition with { X = open ? OPEN_SLIDE_POS : CLOSE_SLIDE_POS };
    }

    private void ToggleSlide()
    {
        // TurnSlide flips _bSlideOpen while the arguments are evaluated, so the next line saves
        // the new state: an open bar slides to -183.9 and stores 0.
        PositionTween.Begin(slideContainer, SlideSeconds, TurnSlide(!_bSlideOpen)).Easing = Easing.CubicIn;
        Preferences.SetInt(SlideKey, _bSlideOpen ? 1 : 0);
    }
}
