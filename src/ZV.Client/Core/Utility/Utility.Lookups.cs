/*
 * Translates records and enumerations of one system into those of another, with two small queries
 * about the hero's legs and the device at the end. The converter method builds a whole hero
 * summary, using ToItem, ToCostume and ToFairy for the list entries and ConvertBytesToShorts for
 * the appearance data. The enumeration mappings are plain switches in which a value without a
 * counterpart becomes None, so a new member needs its own arm.
 */
using Shared;
using static ZParam3.ZParamData_Ziv.FXPosType;
using static ZParam3.ZParamData_Ziv.OpenEventType;
using DummyBoneType = ZV.DummyBone.DummyBoneType;
using FXPosType = ZParam3.ZParamData_Ziv.FXPosType;

namespace ZV;

// Conversions between the enumerations and records of different systems.
public static partial class Utility
{
    /// <summary>
    /// The game protocol's summary of a hero from the web service. What the service left out comes out empty.
    /// </summary>
    public static HeroSimpleData2 converter(SharedWeb.HeroData data)
    {
        var wing = data.EquippedWingData ?? new();
        var shape = data.HeroShapeData ?? new();
        return new HeroSimpleData2
        {
            HIDX = data.HIDX,
            ZParamID = data.ZParamID,
            HeroName = data.HeroName,
            AllianceType = data.AllianceType,
            Level = data.Level,
            Exp = data.EXP,
            BeyondLevel = data.BeyondLevel,
            BeyondExp = data.BeyondEXP,
            LastZoneZParamID = data.LastZoneZParamID,
            BattlePower = data.BattlePower,
            SecondClassID = data.SecondClassID,
            EquippedItemList = data.EquippedItemList?.ConvertAll(ToItem) ?? [],
            EquippedCostumeList = data.EquippedCostumeList?.ConvertAll(ToCostume) ?? [],
            EquippedFairyList = data.EquippedFairyList?.ConvertAll(ToFairy) ?? [],
            EquippedWingData = new Shared.WingData
            {
                WingIdx = wing.WingUID,
                ZParamID = wing.ZParamID,
                AccEther = wing.AccEther,
            },
            HeroShapeData = new _HeroShapeData
            {
                HIDX = shape.HIDX,
                Face = ConvertBytesToShorts(shape.Face ?? []),
                Body = ConvertBytesToShorts(shape.Body ?? []),
                Makeup = ConvertBytesToShorts(shape.Makeup ?? []),
            },
        };
    }

    /// <summary>
    /// The cast accepts any number; one that matches no member ends as None.
    /// </summary>
    public static DummyBoneType convertBoneType(int pos_type) => convertBoneType((FXPosType)pos_type);

    /// <summary>
    /// FPT_DamageWithRadius goes to the Center bone, not to Damage.
    /// </summary>
    public static DummyBoneType convertBoneType(FXPosType pos_type) =>
        pos_type switch
        {
            FPT_Damage => DummyBoneType.Damage,
            FPT_Headup => DummyBoneType.Headup,
            FPT_Center or FPT_DamageWithRadius => DummyBoneType.Center,
            FPT_WeaponLeft => DummyBoneType.L_Hand,
            FPT_WeaponRight => DummyBoneType.R_Hand,
            _ => DummyBoneType.None,
        };

    /// <summary>
    /// The guild events have no arm here and give MT_None, although GetConstantType does know them.
    /// </summary>
    public static DesignMapType GetMapType(OpenEventType type) =>
        type switch
        {
            OET_Occupy => DesignMapType.MT_Occupy,
            OET_Arena => DesignMapType.MT_Arena,
            OET_Deathmatch => DesignMapType.MT_DeathMatch,
            OET_GreatBattle => DesignMapType.MT_GreatBattle,
            _ => DesignMapType.MT_None,
        };

    /// <summary>
    /// Guild war has two entries, one for the notice and one for the match start, which lead to
    /// registering and entering respectively.
    /// </summary>
    public static ContentsType GetConstantType(OpenEventType type) =>
        type switch
        {
            OET_Occupy => ContentsType.MT_RVROccupy,
            OET_Arena => ContentsType.TeamBattle,
            OET_Deathmatch => ContentsType.MT_DeathMatch,
            OET_GuildOccupy_Noty => ContentsType.GuildWarRegist,
            OET_GuldOccupy_MatchStart => ContentsType.GuildWarEnter,
            OET_GreatBattle => ContentsType.HeadBattle,
            _ => ContentsType.None,
        };

    /// <summary>How long the hero's legs are, by class and customising, for cameras that frame it.</summary>
    public static float GetLagHeightWithCustomize(HeroRef hero)
    {
        // Zero stands for no answer: the hero is not in the world, the tables are not loaded or,
        // below, its class is unknown. The load check comes before the class lookup.
        if (hero.InWorld() is not { } unit || !ZParam.IsLoaded)
            return 0;

        // The class supplies the base height and the unit its own ratio: 0.9 with a ratio of 1.1
        // gives 0.99.
        return unit.GetHeroLegHeightRatio() * (Logic.HeroClass.Of(unit.HeroID)?.LegHeight ?? 0);
    }

    /// <summary>
    /// A constant answer, so callers always take the branch for other devices.
    /// </summary>
    public static bool IsIPhoneX() => false;

    /// <summary>
    /// SharedWeb has types with the same short names as the protocol's; the qualified one is the
    /// source and the bare one the result. The unique id changes its name from UID to Idx on the
    /// way.
    /// </summary>
    private static ItemData ToItem(SharedWeb.ItemData item) =>
        new()
        {
            ItemIdx = item.ItemUID,
            ZParamID = item.ZParamID,
            EnchantLevel = item.EnchantLevel,
            IsEquipped = item.IsEquipped,
            BreakCount = item.BreakCount,
        };

    private static CostumeData ToCostume(SharedWeb.CostumeData costume) =>
        new()
        {
            CostumeIdx = costume.CostumeUID,
            ZParamID = costume.ZParamID,
            EnchantLevel = costume.EnchantLevel,
        };

    /// <summary>
    /// FiaryUID is how the web type spells the member, so the name has to stay like this here.
    /// </summary>
    private static FairyData ToFairy(SharedWeb.FairyData fairy) =>
        new()
        {
            FairyIdx = fairy.FiaryUID,
            ZParamID = fairy.ZParamID,
            IsEquipped = fairy.IsEquipped,
            energy = fairy.Energy,
            EnchantLevel = fairy.EnchantLevel,
            grade = fairy.Grade,
        };
}
