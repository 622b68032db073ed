/*
 * Turns items, design rows or ready-made pieces into EquipElementInfo and shows them on a hero.
 * The equipItems and equipItem overloads differ in what they accept and filter, then meet in
 * Dress, which issues the listener, attaches the callbacks and hands over the pieces one by one.
 * _EquipEquipmentItem rejects unusable pieces and sends the others to PutInHands or PutOnBody. The
 * same listener travels down to the calls that load the models.
 */
using Shared;

namespace ZV;

// Putting pieces on a hero's model. Each order has one listener, which calls back when its last piece has loaded.
public static partial class ItemHelper
{
    /// <summary>
    /// Weapons and accessories are recognised by their middle category before the sub category is
    /// looked at; whatever fits no case becomes None, which _EquipEquipmentItem passes over.
    /// </summary>
    public static DisplayEquipType GetDisplayEquipType(Data_Item row) =>
        row switch
        {
            { Middle: IC_Middle_Weapon } => DisplayEquipType.Weapon,
            { Middle: IC_Middle_Accessory } => DisplayEquipType.Accessory,
            { Sub: IC_Sub_Head } => DisplayEquipType.Head,
            { Sub: IC_Sub_Chest } => DisplayEquipType.Chest,
            { Sub: IC_Sub_Gloves } => DisplayEquipType.Gloves,
            { Sub: IC_Sub_Boots } => DisplayEquipType.Boots,
            _ => DisplayEquipType.None,
        };

    /// <summary>What the class wears in an empty slot; null for the face and the neck.</summary>
    public static EquipElementInfo? GetDefaultEquipmentElementInfo(int heroID, DisplayEquipType type)
    {
        if (Design.GetData_Hero(heroID) is not { } hero)
            return null;

        // None and Accessory get a piece with an empty model rather than null; _EquipEquipmentItem
        // drops it by its type before the empty name could be logged as an error.
        return type switch
        {
            DisplayEquipType.Head => Bare(hero.Default_Hair),
            DisplayEquipType.Chest => Bare(hero.Default_Chest),
            DisplayEquipType.Boots => Bare(hero.Default_Boots),
            DisplayEquipType.Gloves => Bare(hero.Default_Gloves),
            DisplayEquipType.Weapon => Bare(hero.Default_Weapon, hero.Default_Weapon_EX, hero.Default_Weapon_EX2),
            DisplayEquipType.None or DisplayEquipType.Accessory => Bare(""),
            _ => null,
        };

        // Here elementID carries the hero's ID, not an item's, so isDefaultItem must be checked
        // before the ID is used to find an item row.
        EquipElementInfo Bare(string model, string left = "", string leftSub = "") =>
            new()
            {
                equipType = type,
                elementID = heroID,
                isDefaultItem = true,
                prefabName = model,
                prefabNameEX = left,
                prefabNameEX2 = leftSub,
            };
    }

    /// <summary>
    /// An empty list issues no listener and never runs the callback, so callers must not wait for
    /// it in that case.
    /// </summary>
    public static void equipItems(HeroRef hero, List<EquipElementInfo> pieces, bool async, Action? callback)
    {
        if (pieces.Count > 0)
            Dress(hero, pieces, async, callback);
    }

    /// <summary>
    /// The emptiness check comes before the filter: a list with items of which none qualifies still
    /// reaches Dress and gets a listener. The filter has already found each design row, which is
    /// why the lookup in Select can rule out null.
    /// </summary>
    public static void equipItems(HeroRef hero, List<ItemData> items, bool async, Action? callback)
    {
        if (items.Count > 0)
            Dress(
                hero,
                items
                    .Where(item =>
                        item.IsEquipped
                        && Design.GetData_Item(item.ZParamID)
                            is { Middle: not (IC_Middle_Accessory or IC_Middle_jewellery) }
                    )
                    .Select(item => PieceOf(hero, Design.GetData_Item(item.ZParamID)!, item.BreakCount)),
                async,
                callback
            );
    }

    public static void equipItems(HeroRef hero, List<Data_Item> rows, bool async, Action? callback)
    {
        if (rows.Count > 0)
            Dress(
                hero,
                rows.Where(row => row is { Middle: not IC_Middle_Accessory }).Select(row => PieceOf(hero, row)),
                async,
                callback
            );
    }

    /// <summary>
    /// An unknown item ID or a hero that fails the check ends here, without a listener or callback.
    /// </summary>
    public static void equipItem(HeroRef hero, int itemID, bool async, Action? callback)
    {
        if (Ref.check(hero) && Design.GetData_Item(itemID) is { } row)
            Dress(hero, [PieceOf(hero, row)], async, callback);
    }

    /// <summary>
    /// Unlike the overload that takes an ID, an item without a design row still goes to Dress, with
    /// no pieces, so the listener is issued and receives the callback.
    /// </summary>
    public static void equipItem(HeroRef hero, ItemData item, bool async, Action? callback) =>
        Dress(
            hero,
            Design.GetData_Item(item.ZParamID) is { } row ? [PieceOf(hero, row, item.BreakCount)] : [],
            async,
            callback
        );

    public static void equipItem(HeroRef hero, EquipElementInfo piece, bool async, Action? callback) =>
        Dress(hero, [piece], async, callback);

    /// <summary>
    /// Takes the first head piece and does not look at IsEquipped, so the sequence should hold only
    /// what is worn.
    /// </summary>
    public static ItemData? HelmetOf(IEnumerable<ItemData> worn) =>
        worn.FirstOrDefault(item => Design.GetData_Item(item.ZParamID) is { Sub: IC_Sub_Head });

    /// <summary>Puts on the helmet among what a record wears, if it has one.</summary>
    public static void PutOnHelmet(HeroRef hero, IEnumerable<ItemData> worn, bool async)
    {
        if (Ref.check(hero) && HelmetOf(worn) is { } helmet)
            equipItem(hero, helmet, async, null);
    }

    /// <summary>An item as that hero shows it, with the helmet hidden when its player wants that.</summary>
    public static EquipElementInfo PieceOf(HeroRef hero, Data_Item row, int breakCount = 0) =>
        new(row)
        {
            BreakCount = breakCount,
            ViewHeadItem = hero.InWorld() is not { } wearer || Logic.Items.IsHelmetViewing(wearer.UnitIdx),
        };

    /// <summary>
    /// Callbacks are attached before the first piece goes out, so that a piece which finishes
    /// loading during the loop finds them in place. The pieces may be a lazy query, which then runs
    /// inside that loop.
    /// </summary>
    private static void Dress(HeroRef hero, IEnumerable<EquipElementInfo> pieces, bool async, Action? callback)
    {
        var listener = EquipElementLoadListner.IssueListner(hero);
        listener.AddCallback(callback);
        if (IsMyHero(hero))
            listener.AddCallback(_CaptureHeroPortrait);
        foreach (var piece in pieces)
            _EquipEquipmentItem(hero, piece, async, listener);
    }

    private static void _CaptureHeroPortrait()
    {
        if (Here is not null)
            HeroPortraitStudio.Instance?.shotMyHero(true);
    }

    private static void _EquipEquipmentItem(
        HeroRef hero,
        EquipElementInfo? piece,
        bool async,
        EquipElementLoadListner listener
    )
    {
        // The order of the tests matters: types that are not shown leave silently before the
        // checks that log. A rejected piece is only skipped, and the loop in Dress goes on with
        // the next.
        if (piece is null)
            Logger.error("ItemHelper::EquipEquipmentItem, elementInfo 가 NULL 이다");
        else if (piece.equipType is DisplayEquipType.None or DisplayEquipType.Accessory)
            return;
        else if (string.IsNullOrEmpty(piece.prefabName + piece.prefabNameEX + piece.prefabNameEX2))
            Logger.error("ItemHelper::EquipEquipmentItem, prefabName(EX,EX2)이 Empty 이다");
        else if (hero.InWorld() is not { } wearer)
            Logger.error("ItemHelper::EquipEquipmentItem, 장비를 장착할 Hero가 NULL이다");
        else if (piece.equipType == DisplayEquipType.Weapon)
            PutInHands(wearer, piece, async, listener);
        else
            PutOnBody(wearer, piece, async, listener);
    }

    private static void PutOnBody(Hero hero, EquipElementInfo piece, bool async, EquipElementLoadListner listener)
    {
        // The helmet state is recorded before the visibility test, so HelmetViewInfo knows the
        // worn helmet even when it stays hidden. Default hair sets the flag but leaves the last
        // ZParamID as it was. While Here is null, the head piece is changed whatever ViewHeadItem
        // says.
        if (piece.equipType == DisplayEquipType.Head && Here is not null)
        {
            hero.HelmetViewInfo.IsViewCustomizingHair = piece.isDefaultItem;
            if (!piece.isDefaultItem)
                hero.HelmetViewInfo.ZParamID = (_ID_Item)piece.elementID;
            if (!piece.ViewHeadItem)
                return;
        }
        hero.changeElement(piece.equipType, piece.elementID, piece.prefabName, async, listener);
    }

    private static void PutInHands(Hero hero, EquipElementInfo piece, bool async, EquipElementLoadListner listener)
    {
        Hold(Hero.WeaponHandType.Right, piece.prefabName);
        Hold(Hero.WeaponHandType.Left, piece.prefabNameEX);
        Hold(Hero.WeaponHandType.Left_Sub, piece.prefabNameEX2);

        // elementID is a hero, costume or item ID depending on the flags, so the flags decide
        // before any lookup. Default weapons also drop the enchant effect, and only real items
        // attach one; a costume sets just the effect type.
        if (piece.isDefaultItem)
        {
            hero.SetItemFxType(ItemFXType.Type_01);
            hero.DetachWeaponEnchantFX();
        }
        else if (piece.isCostume)
        {
            if (Design.GetData_CostumeInfo(piece.elementID) is { } costume)
                hero.SetItemFxType(costume.ItemFxType == 0 ? ItemFXType.Type_01 : ItemFXType.Type_02);
        }
        else if (Design.GetData_Item(piece.elementID) is { } row)
        {
            hero.SetItemFxType((ItemFXType)row.ItemFxType);
            hero.AttachWeaponEnchantFX(row, piece);
        }
        else
        {
            Logger.error("The weapon of {0} has no design row: {1}", hero.Name, piece.elementID);
        }

        // An empty model name makes no call for that hand, so one-handed weapons can leave the
        // other names blank.
        void Hold(Hero.WeaponHandType hand, string model)
        {
            if (!string.IsNullOrEmpty(model))
                hero.equipWeaponObject(hand, model, async, listener);
        }
    }
}
