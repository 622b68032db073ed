using Shared;

namespace ZV.Network;

/// <summary>What a new hero sets out with: its class's weapon, potions, a small purse and a few tickets.</summary>
internal static class FirstBelongings
{
    public const int JewelBoxSize = 20;

    private const int TalismanSlots = 25;
    private const int TalismanBag = 100;

    private static readonly Dictionary<CurrencyType, int> _purse = new()
    {
        [CurrencyType.Gold] = 500,
        [CurrencyType.InventorySize] = 60,
        [CurrencyType.WarehouseSize] = 40,
        [CurrencyType.JewelBoxSize] = 40,
        [CurrencyType.WarehouseJewelBoxSize] = 50,
        [CurrencyType.BloodWing] = 10,
        [CurrencyType.ChallengeTicket] = 5,
        [CurrencyType.GoldTicket] = 3,
        [CurrencyType.ExpTicket] = 3,
        [CurrencyType.GolemTicket] = 3,
        [CurrencyType.InfinityTicket] = 3,
        [CurrencyType.EliteTickets] = 5,
        [CurrencyType.RaidTicket] = 3,
        [CurrencyType.EventTicket] = 3,
        [CurrencyType.DeathMatchPVPTicket] = 5,
        [CurrencyType.FriendMember] = 50,
    };

    /// <summary>What a ready hero wears on its back.</summary>
    public static Shared.WingData ReadyWing =>
        new()
        {
            WingIdx = 1,
            ZParamID = (int)_ID_WingInfo.Wing_01_1,
            IsEquipped = true,
        };

    /// <summary>The page that a ready hero has begun.</summary>
    public static SpellPatternData ReadyPattern =>
        new()
        {
            PageNum = 1,
            Stones =
            [
                .. Enumerable
                    .Range(0, 3)
                    .Select(place => new SpellPatternStone
                    {
                        Index = (byte)place,
                        ZParamID = (int)_ID_SpellPattern.SpellPattern_001_001,
                    }),
            ],
        };

    public static OfflineProgress Of(HeroData hero)
    {
        var row = Design.GetData_Hero(hero.ZParamID);
        List<ItemData> bag = [];
        if (WeaponOf(hero.ZParamID) is { } weapon)
        {
            var worn = GameSender_Internal._createItem(weapon);
            worn.IsEquipped = true;
            hero.EquippedItemList.Add(worn);
            bag.Add(worn);
        }
        if (Design.GetData_Item(row?.InitPotionID ?? 0) is { } potion)
        {
            var potions = GameSender_Internal._createItem(potion);
            potions.ItemStack = row!.InitPotionAmount;
            hero.ItemQuickSlotZParamIDs[0] = potion.ID;
            bag.Add(potions);
        }
        return new(
            hero,
            _purse,
            bag,
            Warehouse: [],
            Rides: [],
            Fairies: [],
            Wings: [],
            Costumes: [],
            PassiveCards: [],
            SpellPatterns: [new() { PageNum = 1, Stones = [] }],
            new() { EquipSize = TalismanSlots, InvenSize = TalismanBag },
            JewelleryBox: [],
            JewelBoxSize,
            RelicSlots: [new(slotIdx: 1, itemZParamID: 0, remainTime: 0)],
            Collections: []
        );
    }

    /// <summary>The battle power with which a hero first enters the world; 0 for a class that there is not.</summary>
    public static int PowerOf(int heroID, int level, bool isReady)
    {
        if (Design.GetData_Hero(heroID) is not { } row)
            return 0;

        UnitStat.initCorrectionData();
        UnitStat stats = new();
        stats.setup(level, (_ID_BaseStat)row.BaseStatID, with_calc: false);
        if (!isReady && WeaponOf(heroID) is { } weapon)
            stats.Change(ItemHelper.GetBaseStatInfoList(weapon.ID, enchantLevel: 0), add: true);
        stats.Change(TitleBonuses(isReady), add: true);
        if (isReady)
            stats.Change(ReadyBonuses(), add: true);
        stats.calculate();

        var skills =
            from learned in Design.GetAllData_SkillLearnData().Values
            where (SkillLearnType)learned.Type is SkillLearnType.SLT_First or SkillLearnType.SLT_Secondary
            let skill = Design.GetData_Skill(learned.SkillID)
            where
                learned.LearnLevel <= level
                && skill?.OwnerHero == heroID
                && ZParam.GetSrcSkillID((_ID_Skill)learned.SkillID) == 0
            select Constants.DIVIDE_VALUE * learned.BattlePowerCoefficient * skill.BattlePowerBase;
        return (int)MathF.Round(ItemHelper._getStatBattlePower(stats) + skills.Sum());
    }

    private static IEnumerable<ItemStatInfo> TitleBonuses(bool isReady)
    {
        var held = Design
            .GetAllData_TitleData()
            .Values.Where(title => isReady || title.ID == HeroJournal.FirstTitle)
            .CountBy(title => title.TitleGroupType)
            .ToDictionary();
        return Design
            .GetAllData_TitleBonus()
            .Values.Where(bonus => held.GetValueOrDefault(bonus.Category) >= bonus.Terms)
            .Select(bonus => new ItemStatInfo(bonus.StatType, bonus.Bonus));
    }

    private static List<ItemStatInfo> ReadyBonuses()
    {
        WingData wing = new(ReadyWing);
        var band = Logic.Wing.StatEffectAt(wing.EnchantLevel)!;
        return
        [
            .. wing.GetWingEquipStatInfoList()
                .Where(line => line.IsOpen)
                .Select(line => new ItemStatInfo(line.StatType, line.Value)),
            .. MainHero.LinesOf(band.EffectStats.Zip(band.EffectStatValues)),
            .. MainHero.LinesOf(Logic.Wing.BonusesFor(1)),
            .. ReadyPattern
                .Stones.Select(stone => Design.GetData_SpellPattern(stone.ZParamID)!)
                .SelectMany(stone => MainHero.LinesOf(stone.StatIDs.Zip(stone.StatValues))),
        ];
    }

    private static Data_Item? WeaponOf(int heroID) =>
        Design
            .GetAllData_Item()
            .Values.Where(row => row.EquipHero == heroID && row.Middle == IC_Middle_Weapon)
            .MinBy(row => row.Grade);
}
