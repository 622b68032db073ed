/*
 * Sorts requests into three places per slot: the _by_hide dictionaries while the hero is hidden,
 * the other _reserved ones while it is shown without a model, and the loaders once both conditions
 * are met. StepElements and StepWeapons poll the loaders and put the results on.
 * _modelLoadCompleted and _showProc play kept requests back through changeElement and
 * equipWeaponObject, so the same tests run again. Within a slot, a newer request that is accepted
 * replaces the older one. A separate list records the head and chest pieces, to tell what covers
 * face and neck.
 */
namespace ZV;

// Requests for pieces and weapons: started at once, or kept until there is a model and it is shown.
public sealed partial class Hero
{
    private const string PieceCategory = "Items";

    private readonly Dictionary<ElementType, AssetLoadReserveInfo> _reserved_elements = [];
    private readonly Dictionary<WeaponHandType, AssetLoadReserveInfo> _reserved_weapons = [];
    /// <summary>
    /// An entry here is newer than one for the same slot in _reserved_elements, because a change
    /// made while shown removes it. StartReservedChanges relies on that.
    /// </summary>
    private readonly Dictionary<ElementType, AssetLoadReserveInfo> _reserved_elements_by_hide = [];
    private readonly Dictionary<WeaponHandType, AssetLoadReserveInfo> _reserved_weapons_by_hide = [];
    private readonly Dictionary<ElementType, AssetLoader> _element_loaders = [];
    private readonly Dictionary<WeaponHandType, AssetLoader> _weapon_loaders = [];
    private readonly List<EquipElementLoadListner> _loadListnerList = [];
    private readonly List<ElementVisibleInfo> _elementVisibleInfoList = [];
    private RenderTicket? _render_ticket;

    /// <summary>A scripted costume is on, which equipment does not change.</summary>
    public bool HasForceElement { get; set; }

    private bool HasChangesMadeWhileHidden => _reserved_elements_by_hide.Count + _reserved_weapons_by_hide.Count > 0;
    /// <summary>
    /// StepElements and StepWeapons take a loader out when its load has ended, so empty
    /// dictionaries mean that nothing is still loading.
    /// </summary>
    private bool IsDressed => _element_loaders.Count + _weapon_loaders.Count == 0 && !HasChangesMadeWhileHidden;

    public void setRenderTicket(RenderTicket? ticket) => _render_ticket = ticket;

    /// <summary>The neck is no slot of equipment: it changes only by its element type.</summary>
    public void changeElement(
        DisplayEquipType equip_type,
        int elementID,
        string? name,
        bool async,
        EquipElementLoadListner? listner
    )
    {
        // Equipment types without a body piece give null, and the request is then ignored.
        ElementType? element = equip_type switch
        {
            DisplayEquipType.Head => ElementType.Head,
            DisplayEquipType.Face => ElementType.Face,
            DisplayEquipType.Chest => ElementType.Chest,
            DisplayEquipType.Boots => ElementType.Boots,
            DisplayEquipType.Gloves => ElementType.Gloves,
            _ => null,
        };
        if (element is not null)
            changeElement(element.Value, elementID, name, async, listner);
    }

    public void changeElement(
        ElementType element_type,
        int elementID,
        string? name,
        bool async,
        EquipElementLoadListner? listner
    )
    {
        // Unlike a weapon, a piece cannot be taken off by an empty name: the old one stays until
        // another replaces it. Under a forced costume the request is dropped, not kept.
        if (string.IsNullOrEmpty(name) || HasForceElement)
            return;

        if (!IsShow())
        {
            _reserved_elements_by_hide[element_type] = new(name, async, elementID, listner);
            return;
        }

        // A change that still waits for its loading ticket is older than this one.
        _reserved_elements_by_hide.Remove(element_type);
        // Without this, an older load still under way could finish and put its piece on.
        DestroyLoader(_element_loaders, element_type);
        // ReadCover knows covers for these two types. They are recorded when asked for, before the
        // piece has loaded.
        if (element_type is ElementType.Chest or ElementType.Head)
            AddElementInfoForVisible(element_type, elementID);

        if (_model == null)
        {
            _reserved_elements[element_type] = new(name, async, elementID, listner);
            return;
        }

        _element_loaders[element_type] = new AssetLoader(name, PieceCategory, async, null, elementID);
        // The listener learns which type to wait for. One listener may collect several types over
        // several calls.
        AddListener(listner)?.AddElementType(element_type);
    }

    /// <param name="name">Empty leaves the hand empty.</param>
    public void equipWeaponObject(WeaponHandType hand_type, string? name, bool async, EquipElementLoadListner? listner)
    {
        if (!IsShow())
        {
            // A request to empty the hand is kept as well, so that the weapon comes off once the
            // hero is shown.
            _reserved_weapons_by_hide[hand_type] = new(name ?? "", async, 0, listner);
            return;
        }

        _reserved_weapons_by_hide.Remove(hand_type);
        // Runs before the name is tested, because emptying the hand needs it too. The old weapon
        // goes at once, so the hand is bare while the next one loads, whereas a body piece stays
        // until its successor is on.
        TakeOffWeapon(hand_type);
        DestroyLoader(_weapon_loaders, hand_type);
        if (string.IsNullOrEmpty(name))
            return;

        if (_model == null)
        {
            _reserved_weapons[hand_type] = new(name, async, 0, listner);
            return;
        }

        _weapon_loaders[hand_type] = new AssetLoader(name, PieceCategory, async, null);
        AddListener(listner)?.AddWeaponHandType(hand_type);
    }

    public void AddElementInfoForVisible(ElementType elementType, int elementId)
    {
        // An ID below 1 leaves the earlier record of that type in place.
        if (elementId < 1)
            return;

        // Keeps one record per type.
        _elementVisibleInfoList.RemoveAll(worn => worn.ElementType == elementType);
        _elementVisibleInfoList.Add(
            new()
            {
                ElementType = elementType,
                ElementID = elementId,
                IsDefalut = Design.GetData_Hero(elementId) is not null,
            }
        );
    }

    /// <summary>
    /// Matches the ID as well as the type, so a newer piece recorded for the same slot is not
    /// removed by a late call for the old one.
    /// </summary>
    public void RemovePairElementForElementVisible(ElementVisibleInfo info) =>
        _elementVisibleInfoList.RemoveAll(worn =>
            worn.ElementType == info.ElementType && worn.ElementID == info.ElementID
        );

    /// <summary>What covers face and neck: the costume, the head piece and the chest piece, in that order.</summary>
    public List<ElementVisibleInfo> GetPairElementListForElementVisible() =>
        [.. _elementVisibleInfoList.Where(ReadCover).OrderBy(worn => (!worn.IsCostume, worn.ElementType))];

    /// <summary>
    /// Fills in the record's cover flags and tells whether it belongs in the list. As the Where
    /// filter it runs before the sort, which reads IsCostume. False sorts before true, so a chest
    /// costume (false, Chest) precedes a head item (true, Head), which precedes a chest item (true,
    /// Chest).
    /// </summary>
    private static bool ReadCover(ElementVisibleInfo worn)
    {
        // The records are reused between calls, so the flag from the last reading must go.
        worn.IsCostume = false;
        if (Design.GetData_Item(worn.ElementID) is { } item)
            return Covers(item.HideFace, item.HideNeck);
        if (worn.ElementType != ElementType.Chest)
            return false;

        if (Design.GetData_CostumeInfo(worn.ElementID) is { } costume)
        {
            worn.IsCostume = true;
            return Covers(costume.HideFace, costume.HideNeck);
        }

        // A default chest piece hides nothing but is still listed.
        if (worn.IsDefalut)
            return Covers(0, 0);

        Logger.error(
            "타입을 확인 할 수 없는 Element : ElementType - {0}, ElementID - {1}",
            worn.ElementType,
            worn.ElementID
        );
        return false;

        bool Covers(int face, int neck)
        {
            (worn.HideFace, worn.HideNeck) = (face == 1, neck == 1);
            return true;
        }
    }

    private static void DestroyLoader<TSlot>(Dictionary<TSlot, AssetLoader> loaders, TSlot slot)
        where TSlot : notnull
    {
        if (loaders.Remove(slot, out var loader))
            loader.Destroy();
    }

    private static KeyValuePair<TSlot, AssetLoadReserveInfo>[] TakeAll<TSlot>(
        Dictionary<TSlot, AssetLoadReserveInfo> reserved
    )
        where TSlot : notnull
    {
        // Copied and cleared first, because replaying a change can write to the same dictionary
        // while the caller loops.
        var changes = reserved.ToArray();
        reserved.Clear();
        return changes;
    }

    private EquipElementLoadListner? AddListener(EquipElementLoadListner? listener)
    {
        if (listener is not null && !_loadListnerList.Contains(listener))
            _loadListnerList.Add(listener);
        return listener;
    }

    /// <summary>A listener's callback may dress the hero again, so the list is walked as it stood.</summary>
    private void NotifyListeners(Action<EquipElementLoadListner> done)
    {
        foreach (var listener in _loadListnerList.ToArray())
            done(listener);
        _loadListnerList.RemoveAll(listener => listener.IsComplete);
    }

    private void StartChangesMadeWhileHidden()
    {
        // With no ticket the comparison is null != false, which is true, so the changes start at
        // once. A refusal leaves them kept for a later call. The ticket is not asked for when
        // nothing waits.
        if (HasChangesMadeWhileHidden && _render_ticket?.TryLoadingTicketing() != false)
            StartReservedChanges(_reserved_elements_by_hide, _reserved_weapons_by_hide);
    }

    private void StartReservedChanges(
        Dictionary<ElementType, AssetLoadReserveInfo> elements,
        Dictionary<WeaponHandType, AssetLoadReserveInfo> weapons
    )
    {
        foreach (var (element, change) in TakeAll(elements))
        {
            // Skips a change that a newer one has overtaken. If chest A was asked for before the
            // model came and chest B while hidden, A is dropped when the model loads and B waits
            // for the hero to be shown.
            if (!_reserved_elements_by_hide.ContainsKey(element))
                changeElement(element, change.ElementID, change.PrefabName, change.AsyncLoad, change.Listner);
        }

        foreach (var (hand, change) in TakeAll(weapons))
        {
            if (!_reserved_weapons_by_hide.ContainsKey(hand))
                equipWeaponObject(hand, change.PrefabName, change.AsyncLoad, change.Listner);
        }
    }
}
