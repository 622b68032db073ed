/*
 * Defines the hints as small classes that pass an icon, a text and a name to GrowthHint and add
 * their own condition. CheckCondition reads the player's current holdings at the call and stores
 * nothing, so its answer can change between calls. Fairies, wings, rides and costumes share
 * NoneIsGrown, while equipment, skills and potions have tests of their own.
 */
namespace ZV.UI;

/// <summary>The hints that the death screen chooses from.</summary>
public abstract class GrowthHint(string icon, _ID_TextTable text, string name) : HeroDieAndReviveUIGuide
{
    /// <summary>
    /// Builds new objects at each read. A new hint has to be added here to be among the choices.
    /// </summary>
    public static IEnumerable<HeroDieAndReviveUIGuide> All =>
        [
            new Guide_Equiment(),
            new Guide_Skill(),
            new Guide_Fairy(),
            new Guide_Wing(),
            new Guide_Ride(),
            new Guide_Costume(),
            new Guide_Potion(),
        ];

    public abstract bool CheckCondition();

    public string GetIconName() => icon;

    public _ID_TextTable GetTextID() => text;

    public override string ToString() => name;

    /// <summary>The player has some, and has not yet brought one of them to its end.</summary>
    protected static bool NoneIsGrown<T>(IEnumerable<T> owned, Func<T, bool> isGrown) =>
        owned.Any() && !owned.Any(isGrown);
}

public sealed class Guide_Equiment() : GrowthHint("button_result", T_HUD_HINT_EQUIPMENT, "[장비]")
{
    /// <summary>
    /// One unfinished piece is enough, unlike in NoneIsGrown: a piece at full enchantment but not
    /// at full grade still counts. Without equipment the result is false.
    /// </summary>
    public override bool CheckCondition() =>
        Holdings.Bag.refEquipItemList.Exists(item =>
            item.Data.Main == IC_Main_Equipment && !(ItemHelper.IsEnchantMax(item) && ItemHelper.IsGradeMax(item))
        );
}

public sealed class Guide_Skill() : GrowthHint("button_skill", T_HUD_HINT_SKILL, "[스킬]")
{
    /// <summary>
    /// Unspent points of either kind are enough.
    /// </summary>
    public override bool CheckCondition() =>
        Holdings.Of(CurrencyType.FirstSkillPoint) > 0 || Holdings.Of(CurrencyType.PassiveSkillPoint) > 0;
}

public sealed class Guide_Fairy() : GrowthHint("button_fairy", T_HUD_HINT_FAIRY, "[수호요정]")
{
    /// <summary>
    /// One fairy at full level and grade silences the hint, even if the others are still low. With
    /// no fairy obtained it is false as well.
    /// </summary>
    public override bool CheckCondition() =>
        NoneIsGrown(
            Me.FairyContainer.FairyInfos.Where(fairy => fairy.IsObtained),
            fairy => fairy.IsMaxLevel && fairy.IsMaxGrade
        );
}

public sealed class Guide_Wing() : GrowthHint("button_wing", T_HUD_HINT_WING, "[날개]")
{
    public override bool CheckCondition() =>
        NoneIsGrown(
            Me.WingContainer.GetAllWingDataList().Where(wing => wing.HasItem),
            wing => wing.IsMaxLevel && wing.IsMaxGrade
        );
}

public sealed class Guide_Ride() : GrowthHint("button_Ride", T_HUD_HINT_RIDE, "[탈것]")
{
    /// <summary>
    /// Just summoned rides count as owned, and a grown one needs both its essences and its
    /// evolution complete.
    /// </summary>
    public override bool CheckCondition() =>
        NoneIsGrown(
            Me.RideContainer.RideInfos.Where(ride => ride.IsSummoned),
            ride => ride.IsAllEssenceEnchantComplete && ride.IsMaxEvolution
        );
}

public sealed class Guide_Costume() : GrowthHint("button_costume", T_HUD_HINT_COSTUME, "[코스튬]")
{
    /// <summary>
    /// Enchantment alone decides here, and cards that are not active are ignored.
    /// </summary>
    public override bool CheckCondition() =>
        NoneIsGrown(Me.CostumeContainer.ListCostumeCardData.Where(card => card.isActive), card => card.isEnchantMax);
}

public sealed class Guide_Potion() : GrowthHint("button_hppotion", T_HUD_HINT_POTION, "[포션]")
{
    /// <summary>
    /// The hint fits when the supply is gone: it is true if the potion tab is empty or holds just
    /// items of other middle categories.
    /// </summary>
    public override bool CheckCondition() =>
        !Holdings.Bag.GetAllItemsByCategory(BagTab.Potion).Exists(item => item.Data.Middle == IC_Middle_Potion);
}
