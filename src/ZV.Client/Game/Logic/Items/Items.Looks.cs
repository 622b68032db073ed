using Shared;

namespace ZV.Logic;

// How a change of equipment shows on a hero. Costumes cover equipment, and helmets can be hidden.
public static partial class Items
{
    public static bool IsHelmetViewing(int unitIdx) =>
        UnitWorld.IsOwnUnit(unitIdx)
            ? Options.IsOn(GameOptionType.Option_Game_HelmetView)
            : (UnitWith(unitIdx) as Hero)?.HelmetViewInfo.IsView ?? true;

    public static void SetHelmetViewing(int unitIdx, bool isViewing)
    {
        if (UnitWith(unitIdx) is not Hero hero)
            return;

        var view = hero.HelmetViewInfo;
        view.IsView = isViewing;
        var helmetID = UnitWorld.IsOwnUnit(unitIdx)
            ? Bag.refEquipItemList.Find(item => item.SubCategory == IC_Sub_Head)?.ZParamID ?? 0
            : (int)view.ZParamID;
        if (helmetID == 0)
            return;

        if (!isViewing)
            hero.ApplyDNADNADescription(true);
        else if (Design.GetData_Item(helmetID) is { } helmet)
            ItemHelper.equipItem(new(hero), new EquipElementInfo(helmet), true, null);
    }

    public static void Receive_Send_SyncGameOption_ShowHelmet(int actor_unit_idx, bool isviewing) =>
        SetHelmetViewing(actor_unit_idx, isviewing);

    /// <summary>Another player's hero changed its equipment.</summary>
    public static void Send_ChangeEquipped(int actor_unit_idx, List<ItemData> change_item_list)
    {
        if (UnitWith(actor_unit_idx) is not Hero hero)
            return;

        var reference = new HeroRef(hero);
        var chestIsCovered = hero.SecondDressViewInfo.IsView || hero.IsEquippedCostume(CostumeType.CT_Body);
        List<EquipElementInfo> bare = [],
            worn = [];
        foreach (var record in change_item_list.OrderBy(record => record.IsEquipped))
        {
            if (
                Design.GetData_Item(record.ZParamID) is not { Middle: not IC_Middle_Accessory } row
                || (row.Sub == IC_Sub_Chest && chestIsCovered)
            )
                continue;
            // A costume's arms stay in hand, with the glow of the weapon under them.
            if (row.Middle == IC_Middle_Weapon && hero.GetEquippedCostumeData(CostumeType.CT_Weapon) is { } arms)
            {
                if (record.IsEquipped)
                    Costume.AttachWeaponFX(record, arms.ZParamID, reference);
                continue;
            }
            if (row.Sub == IC_Sub_Head)
                hero.HelmetViewInfo.ZParamID = record.IsEquipped ? (_ID_Item)row.ID : 0;
            if (record.IsEquipped)
                worn.Add(ItemHelper.PieceOf(reference, row, record.BreakCount));
            else if (BarePiece(hero, row) is { } piece)
                bare.Add(piece);
        }
        ItemHelper.equipItems(reference, bare, true, null);
        hero.ApplyDNADNADescription(false);

        foreach (var record in change_item_list)
        {
            if (record.IsEquipped)
                hero.SecondDressViewInfo.EquippedItems.Add(record);
            else
                hero.SecondDressViewInfo.EquippedItems.RemoveOne(known => known.ZParamID == record.ZParamID);
        }

        ItemHelper.equipItems(
            reference,
            worn,
            true,
            () =>
            {
                if (RestoreFace(reference))
                    worn.FindAll(piece => piece.equipType == DisplayEquipType.Head)
                        .ForEach(helmet => ItemHelper.equipItem(reference, helmet, true, null));
            }
        );
    }

    /// <summary>Applying the hero's own face and hair displaces its helmet, so that is put on again.</summary>
    internal static void RestoreHead(HeroRef hero, List<Item> equipped)
    {
        if (RestoreFace(hero))
            equipped
                .FindAll(item => item.SubCategory == IC_Sub_Head)
                .ForEach(helmet => ItemHelper.equipItem(hero, helmet.ZParamID, false, null));
    }

    /// <returns>Whether the hero shows a helmet.</returns>
    private static bool RestoreFace(HeroRef reference)
    {
        if (reference.InWorld() is not { } hero)
            return false;

        hero.ApplyDNADNADescription(false);
        return IsHelmetViewing(hero.UnitIdx);
    }

    private static EquipElementInfo? BarePiece(Hero hero, Data_Item removed) =>
        ItemHelper.GetDefaultEquipmentElementInfo(hero.ZParamID, ItemHelper.GetDisplayEquipType(removed));

    private static bool IsCovered(Item item, HeroRef hero) =>
        Costume.IsEquippedCostume(item)
        || (item.MiddleCategory == IC_Middle_Armor && Costume.IsWear_SecondClassCostume(hero));

    private static void PutOnEquipped(List<Item> items)
    {
        if (MyHero is not { } hero || MyHeroRef is not { } reference)
            return;

        List<ItemData> drawn = [];
        foreach (var item in items)
        {
            if (IsCovered(item, reference))
            {
                if (item.MiddleCategory == IC_Middle_Weapon)
                    Costume.AttachWeaponFX(item.DBData, 0, reference);
            }
            else if (item.SubCategory == IC_Sub_Head && !IsHelmetViewing(hero.UnitIdx))
            {
                hero.ApplyDNADNADescription(false);
            }
            else
            {
                drawn.Add(item.DBData);
            }
        }
        ItemHelper.equipItems(reference, drawn, true, () => RestoreHead(reference, Bag?.refEquipItemList ?? []));
    }

    private static void TakeOffReleased(List<Item> items)
    {
        if (MyHero is not { } hero || MyHeroRef is not { } reference)
            return;

        List<EquipElementInfo> bare = [];
        foreach (var item in items)
        {
            var isCovered = IsCovered(item, reference);
            if (item.SubCategory == IC_Sub_Head || isCovered)
                hero.ApplyDNADNADescription(item.SubCategory == IC_Sub_Head);
            if (
                item.SubCategory != IC_Sub_Head
                && !(isCovered && item.SubCategory == IC_Sub_Chest)
                && BarePiece(hero, item.Data) is { } piece
            )
                bare.Add(piece);
            if (item.MiddleCategory == IC_Middle_Weapon && !item.IsEquipped())
                hero.DetachWeaponEnchantFX();
        }
        ItemHelper.equipItems(reference, bare, true, () => RestoreHead(reference, Bag?.refEquipItemList ?? []));
    }

    /// <summary>A weapon's effect depends on its grade and limit breaks.</summary>
    private static void RefreshWeaponEffect(List<ItemData> changed)
    {
        if (
            MyHeroRef is not { } hero
            || HeldOf(changed).LastOrDefault(item => item.MiddleCategory == IC_Middle_Weapon && item.IsEquipped())
                is not { } weapon
        )
            return;

        if (IsCovered(weapon, hero))
            Costume.AttachWeaponFX(weapon.DBData, 0, hero);
        else
            hero.get().AttachWeaponEnchantFX(weapon.Data, new() { BreakCount = weapon.BreakLimitCount });
    }

    private static IEnumerable<Item> HeldOf(List<ItemData> records) =>
        records.Select(record => Bag.GetItemByIdx(record.ItemIdx)).OfType<Item>();
}
