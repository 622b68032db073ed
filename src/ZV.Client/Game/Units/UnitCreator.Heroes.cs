/*
 * Builds hero units from a bare design id, a zone record, a simple record or a full record. Each
 * public method first calls _createNakedHero, which looks up the design row, has UnitManager
 * register the unit and gives it level, stat and neck; when that yields null they return
 * HeroRef.Null. Three of them then set class and faction and call _dressHero, which puts on
 * default parts and then the worn items. The lobby hero skips that step and wears the ready-made
 * list from LobbyOutfit. Both lists are built from the hero's design row, so setHeroData has to
 * come before any dressing.
 */
namespace ZV;

// A hero is made naked and then dressed.
public static partial class UnitCreator
{
    private const string LobbyHeroName = "LobbyHero";

    /// <summary>A hero in the lobby outfit of the account's realm.</summary>
    public static HeroRef createLobbyHero(
        _ID_Hero hero_id,
        bool async,
        ModelLoadCompleteCallback? callback,
        Action? element_first_show_callback
    )
    {
        // The short overload supplies local handles and level 1, as no server record stands behind
        // this hero.
        if (_createNakedHero((int)hero_id, LobbyHeroName, async, false, callback) is not { } hero)
        {
            Logger.error("이런 웁스~ 히어로 데이터가 없다니!!!,  hero_id:{0}", hero_id);
            return HeroRef.Null;
        }

        var reference = new HeroRef(hero);
        // LobbyOutfit already fills head, face, chest, boots, gloves and weapon, so DefaultBody is
        // not needed here.
        ItemHelper.equipItems(
            reference,
            LobbyOutfit(hero.getHeroData(), Me.CurrentAlliance),
            async,
            element_first_show_callback
        );
        return reference;
    }

    /// <summary>Another player's hero in the zone.</summary>
    public static HeroRef createRemoteHero(
        Shared.ZoneHeroData hero_simple_data,
        bool async,
        bool limited_render,
        bool showHelmet,
        ModelLoadCompleteCallback? callback
    )
    {
        var data = hero_simple_data;
        if (
            _createNakedHero(
                data.ZParamID,
                data.HeroIDX,
                data.UnitIdx,
                data.Name,
                data.Level,
                async,
                limited_render,
                callback
            )
            is not { } hero
        )
            return HeroRef.Null;

        hero.GuildIDX = data.GuildSimpleData.GIDX;
        hero.SecondClassID = data.SecondClassID;
        hero.setFaction((FactionGroupType)data.FactionGroupType);
        // The zone record carries bare item ids, so item data is built around them. IsEquipped
        // must be true, because DefaultBody ignores other items and would add the default parts as
        // well. The record has one break count, meant for the weapon: with a chest, a weapon and a
        // count of 3, the weapon gets 3 and the chest keeps the default. An id without a design
        // row counts as no weapon.
        var worn = data.EquippedItems.ConvertAll(id => new Shared.ItemData
        {
            ZParamID = id,
            IsEquipped = true,
            BreakCount = IsWeapon(Design.GetData_Item(id)) ? data.EquippedWeaponBreakCount : default,
        });
        _dressHero(hero, worn, showHelmet, data.HeroVisibleData.ShowSecondClassDress == 1, async);
        // Of the creators here, this one alone marks its hero as a field unit.
        hero.SetFieldUnit();
        return new HeroRef(hero);
    }

    /// <summary>A hero to look at: in the lobby's list, a viewer or a loading screen.</summary>
    public static HeroRef createSimpleHero(
        Shared.HeroSimpleData2 hero_simple_data,
        bool async,
        bool limited_render,
        bool showHelmet,
        ModelLoadCompleteCallback? callback
    )
    {
        var data = hero_simple_data;
        // The hero index is a local handle too, so UnitManager.getHero will not find this hero by
        // a server index.
        if (_createNakedHero(data.ZParamID, data.HeroName, async, limited_render, callback) is not { } hero)
            return HeroRef.Null;

        hero.SecondClassID = data.SecondClassID;
        hero.setFaction(FactionGroupType.FGT_None);
        _dressHero(hero, data.EquippedItemList, showHelmet, data.HeroVisibleData.ShowSecondClassDress == 1, async);
        return new HeroRef(hero);
    }

    /// <summary>A hero whose whole record is known, such as the player's own.</summary>
    public static HeroRef createHero(
        int unit_idx,
        Shared.HeroData hero_data,
        bool async,
        bool limited_render,
        bool showHelmet,
        ModelLoadCompleteCallback? callback
    )
    {
        // Both levels count as one for the stat and the original level: Level 60 with BeyondLevel
        // 5 makes a hero of level 65.
        var level = hero_data.Level + hero_data.BeyondLevel;
        if (
            _createNakedHero(
                hero_data.ZParamID,
                hero_data.HIDX,
                unit_idx,
                hero_data.HeroName,
                level,
                async,
                limited_render,
                callback
            )
            is not { } hero
        )
            return HeroRef.Null;

        // Made before dressing, since the costume check below takes a reference and not the hero
        // itself.
        var reference = new HeroRef(hero);
        hero.setExp(hero_data.Exp);
        hero.setBeyondExp(hero_data.BeyondExp);
        hero.SecondClassID = hero_data.SecondClassID;
        // This is set before the costume check in the _dressHero call is evaluated. _dressHero
        // then writes IsView again, with the result of that check.
        if (IsMyHero(hero_data.HIDX))
            hero.SecondDressViewInfo.IsView = Options.IsOn(GameOptionType.Option_Game_SecondClassDressView);
        hero.setFaction((FactionGroupType)hero_data.FactionGroupType);
        _dressHero(
            hero,
            hero_data.EquippedItemList,
            showHelmet,
            Logic.Costume.IsWear_SecondClassCostume(reference),
            async
        );
        hero.setHP(hero_data.HP);
        return reference;
    }

    /// <summary>What a hero shows where it wears nothing. A helmet replaces the hair, unless it is hidden.</summary>
    internal static List<EquipElementInfo> DefaultBody(
        Data_Hero row,
        List<Shared.ItemData> equipped_list,
        bool showHelmet = true
    )
    {
        // Items that are not equipped or have no design row drop out, so an unknown id leaves its
        // slot free and the default part stays.
        var worn = equipped_list
            .Where(item => item.IsEquipped)
            .Select(item => Design.GetData_Item(item.ZParamID))
            .OfType<Data_Item>()
            .ToList();
        bool Wears(ItemSubCategory slot) => worn.Exists(item => !IsWeapon(item) && item.Sub == slot);

        // With a chest and a hidden helmet worn, and nothing else, the list becomes head, face,
        // boots, gloves and weapon. If the helmet is shown, the head entry goes as well.
        List<EquipElementInfo> body = [];
        if (!showHelmet || !Wears(IC_Sub_Head))
            body.Add(Piece(DisplayEquipType.Head, row.Default_Hair, row.ID));
        body.Add(Piece(DisplayEquipType.Face, row.Default_Face, row.ID));
        if (!Wears(IC_Sub_Chest))
            body.Add(Piece(DisplayEquipType.Chest, row.Default_Chest, row.ID, isDefault: true));
        if (!Wears(IC_Sub_Boots))
            body.Add(Piece(DisplayEquipType.Boots, row.Default_Boots, row.ID, isDefault: true));
        if (!Wears(IC_Sub_Gloves))
            body.Add(Piece(DisplayEquipType.Gloves, row.Default_Gloves, row.ID, isDefault: true));
        // One worn weapon of whatever kind drops all three default weapon models together, as they
        // share one element.
        if (!worn.Exists(IsWeapon))
            body.Add(Weapon(row, (row.Default_Weapon, row.Default_Weapon_EX, row.Default_Weapon_EX2)));
        return body;
    }

    /// <summary>
    /// Builds a full set of six elements from the hero's row alone, without looking at what the
    /// hero has equipped.
    /// </summary>
    internal static List<EquipElementInfo> LobbyOutfit(Data_Hero row, AllianceType realm)
    {
        // The columns of a realm are chosen as one tuple, so that armor and weapon models of two
        // realms cannot mix. Both tuples must keep the same order.
        var (chest, boots, gloves, weapon) = realm.Choose(
            (
                row.Lobby_Chest_Alliance_1,
                row.Lobby_Boots_Alliance_1,
                row.Lobby_Gloves_Alliance_1,
                (row.Lobby_Weapon_Alliance_1, row.Lobby_Weapon_EX_Alliance_1, row.Lobby_Weapon_EX2_Alliance_1)
            ),
            (
                row.Lobby_Chest_Alliance_2,
                row.Lobby_Boots_Alliance_2,
                row.Lobby_Gloves_Alliance_2,
                (row.Lobby_Weapon_Alliance_2, row.Lobby_Weapon_EX_Alliance_2, row.Lobby_Weapon_EX2_Alliance_2)
            )
        );
        // Narrowed to this hero's items once, because Armor searches the list three times.
        var items = Design.GetAllData_Item().Values.Where(item => item.EquipHero == row.ID).ToList();
        return
        [
            Piece(DisplayEquipType.Head, row.Default_Hair, row.ID),
            Piece(DisplayEquipType.Face, row.Default_Face, row.ID),
            Armor(DisplayEquipType.Chest, IC_Sub_Chest, chest),
            Armor(DisplayEquipType.Boots, IC_Sub_Boots, boots),
            Armor(DisplayEquipType.Gloves, IC_Sub_Gloves, gloves),
            Weapon(row, weapon),
        ];

        // The row names only a model, so the item id is found through slot and prefab name
        // together. If item 5001 of hero 7 matches, the element gets 5001; if none does, it gets
        // 7, the hero's own id. With several matches the first in the list wins.
        EquipElementInfo Armor(DisplayEquipType type, ItemSubCategory slot, string model) =>
            Piece(type, model, items.Find(item => item.Sub == slot && item.PrefabName == model)?.ID ?? row.ID);
    }

    /// <summary>For a hero that the server does not know: both its hero index and its handle are local.</summary>
    private static Hero? _createNakedHero(
        int hero_id,
        string hero_name,
        bool async,
        bool limited_render,
        ModelLoadCompleteCallback? callback
    ) =>
        _createNakedHero(
            hero_id,
            GET_INSTANT_HANDLE,
            GET_INSTANT_HANDLE,
            hero_name,
            1,
            async,
            limited_render,
            callback
        );

    /// <summary>
    /// Gives null in two cases: the design row is missing, which is logged, or UnitManager yields
    /// no hero in the world, for instance because the handle is taken. Callers must test for null
    /// before they set anything.
    /// </summary>
    private static Hero? _createNakedHero(
        int hero_id,
        long hero_idx,
        int unit_idx,
        string hero_name,
        int level,
        bool async,
        bool limited_render,
        ModelLoadCompleteCallback? callback
    )
    {
        if (Design.GetData_Hero(hero_id) is not { } row)
        {
            Logger.error("이런 웁스~ 히어로 데이터가 없다니!!!, {0}/{1}", hero_id, hero_name);
            return null;
        }

        var description = new UnitDescription
        {
            DBUniqueIdx = hero_idx,
            InstantIdx = unit_idx,
            Name = hero_name,
            ModelFileName = row.BaseModel,
            TimelineFileName = row.Timeline,
            Radius = Config.HeroRadius,
            Scale = row.Scale.Unscaled(),
            ZParamID = row.ID,
        };
        // The unit is in UnitManager's table once this succeeds, before stat and row are set
        // below.
        if (
            UnitManager.Instance.appear(unit_idx, UnitType.Hero, description, async, callback).InWorld()
            is not Hero hero
        )
            return null;

        var stat = new UnitStat();
        // The stat is set up for the level before the hero receives it. Callers with a beyond
        // level pass the sum, which must also fit the short used for the original level.
        stat.setup(level, (_ID_BaseStat)row.BaseStatID, with_calc: true);
        hero.setHeroData(row);
        hero.setStat(stat);
        hero.SetOriginalLevel((short)level);
        // Hidden under a key of its own, apart from the one that UnitTopRoot uses.
        if (limited_render)
            hero.hide(UnitVisibleKey.RenderLimit);
        // The neck is attached here because neither DefaultBody nor LobbyOutfit has an entry for
        // it. The logged case still returns the hero.
        if (row.Default_Neck == "")
            Logger.error("목 기본 프리펩이 셋팅 되어 있지 않음.(알바디), {0}/{1}", hero_id, hero_name);
        else
            hero.changeElement(Hero.ElementType.Neck, 0, row.Default_Neck, async, null);
        return hero;
    }

    /// <summary>
    /// Needs a hero whose design row is set, as the default parts are read from it.
    /// </summary>
    private static void _dressHero(
        Hero hero,
        List<Shared.ItemData> equipped_list,
        bool showHelmet,
        bool showSecondClassDress,
        bool async
    )
    {
        // The view settings are written before equipItems runs, so that whatever reads them during
        // dressing sees this outfit and not an earlier state.
        hero.HelmetViewInfo.IsView = showHelmet;
        hero.HelmetViewInfo.ZParamID = 0;
        hero.SecondDressViewInfo.IsView = showSecondClassDress;
        hero.SecondDressViewInfo.normalCostumeZParamID = 0;
        hero.SecondDressViewInfo.EquippedItems = equipped_list;

        var reference = new HeroRef(hero);
        // Default parts go on first and cover only the slots that DefaultBody found empty; the
        // worn items follow. A hidden helmet is still in equipped_list, and HelmetViewInfo is what
        // records that it is hidden.
        ItemHelper.equipItems(reference, DefaultBody(hero.getHeroData(), equipped_list, showHelmet), async, null);
        ItemHelper.equipItems(reference, equipped_list, async, null);
    }

    /// <summary>
    /// A null item compares as false, so callers may pass the result of a failed row lookup
    /// directly.
    /// </summary>
    private static bool IsWeapon(Data_Item? item) => item?.Middle == IC_Middle_Weapon;

    /// <summary>
    /// For default parts elementID is the hero's row id; only lobby armor with a matching item
    /// carries an item id.
    /// </summary>
    private static EquipElementInfo Piece(DisplayEquipType type, string model, int elementID, bool isDefault = false) =>
        new()
        {
            equipType = type,
            prefabName = model,
            elementID = elementID,
            isDefaultItem = isDefault,
        };

    /// <summary>
    /// Packs up to three models into one weapon element. It is flagged as default and carries the
    /// hero's id for lobby weapons too, unlike lobby armor, which looks for an item.
    /// </summary>
    private static EquipElementInfo Weapon(Data_Hero row, (string Right, string Left, string SecondLeft) models)
    {
        var weapon = Piece(DisplayEquipType.Weapon, models.Right, row.ID, isDefault: true);
        weapon.prefabNameEX = models.Left;
        weapon.prefabNameEX2 = models.SecondLeft;
        return weapon;
    }
}
