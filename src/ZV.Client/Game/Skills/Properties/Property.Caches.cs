/*
 * Turns skill and effect rows into prepared records, kept by id. _initSkillData builds a skill's
 * record from its animations, effect groups and learning level, and calls convertEffectData for
 * the effects, which builds those not yet cached. The two init methods may therefore run in either
 * order, and a Property made before them prepares its own row. Both caches keep the first record
 * built for an id, so changed rows show only after clearAllInitData.
 */
namespace ZV.Skill;

// Design rows in ready-to-use form, shared by every property and rebuilt with each world.
public sealed partial class Property
{
    private const float Certain = 100;

    private static readonly Dictionary<_ID_Skill, Prepared> _allSkills = [];
    private static readonly Dictionary<int, EffectZParamData> _all_effect_param_data_list = [];

    /// <summary>
    /// Properties that already exist hold on to their old records; only new ones see the rebuilt
    /// data.
    /// </summary>
    public static void clearAllInitData()
    {
        _allSkills.Clear();
        _all_effect_param_data_list.Clear();
    }

    public static void initSkillEffectParams()
    {
        foreach (var row in Design.GetAllData_SkillEffect().Values)
            convertEffectData(row);
    }

    public static void initSkillParams()
    {
        foreach (var row in Design.GetAllData_Skill().Values)
            _initSkillData(row);
    }

    /// <summary>
    /// Finds only skills that have been prepared; for others, as for an index out of range, it
    /// returns null.
    /// </summary>
    public static List<EffectZParamData>? getEffects(_ID_Skill skill_id, int index) =>
        _allSkills.GetValueOrDefault(skill_id)?.Effects.ElementAtOrDefault(index);

    public static EffectZParamData? convertEffectData(int skill_effect_id) =>
        convertEffectData(Design.GetData_SkillEffect(skill_effect_id));

    public static EffectZParamData? convertEffectData(Data_SkillEffect? row)
    {
        if (row is null)
            return null;
        if (!_all_effect_param_data_list.TryGetValue(row.ID, out var effect))
            _all_effect_param_data_list[row.ID] = effect = EffectZParamData.From(row);
        return effect;
    }

    internal static Data_StochasticSkill? FindStochasticRow(_ID_Skill skill_id) =>
        Design.GetAllData_StochasticSkill().Values.FirstOrDefault(row => row.SkillID == (int)skill_id);

    internal static Data_SkillEffect? FirstEffectOf(int skill_id) =>
        Design.GetData_Skill(skill_id) is { } row ? Design.GetData_SkillEffect(row.Effect_1_1) : null;

    private static Prepared _initSkillData(Data_Skill row)
    {
        var id = (_ID_Skill)row.ID;
        if (_allSkills.TryGetValue(id, out var known))
            return known;

        // A skill without an owner hero is not looked up and ends with a required level of 0.
        var learning = row.OwnerHero == 0 ? null : ZParam.GetSkillLearnData(row.ID);
        return _allSkills[id] = new(
            AnimationsOf(row),
            EffectsOf(row),
            learning?.LearnLevel ?? 0,
            FindStochasticRow(id) is not null
        );
    }

    private static List<AniData> AnimationsOf(Data_Skill row)
    {
        // The columns run parallel to the names, so the index is taken before empty names are
        // dropped. With names a, empty, c, the second animation kept still reads column 2.
        var (blends, moves, collisions) = (row.NoBlends, row.AniMoveFiles, row.NoAniMoveCollisions);
        return
        [
            .. row
                .AniNames.Select((name, i) => new AniData(name, blends[i] != 0, moves[i], collisions[i] != 0))
                .Where(ani => !string.IsNullOrEmpty(ani.AniName)),
        ];
    }

    private static List<List<EffectZParamData>> EffectsOf(Data_Skill row)
    {
        (int Id, int Chance)[][] groups =
        [
            [(row.Effect_1_1, row.Effect_1_1_P), (row.Effect_1_2, row.Effect_1_2_P)],
            [(row.Effect_2_1, row.Effect_2_1_P), (row.Effect_2_2, row.Effect_2_2_P)],
            [(row.Effect_3_1, row.Effect_3_1_P), (row.Effect_3_2, row.Effect_3_2_P)],
        ];
        // A group counts only if its first slot is filled, and later groups move up: with group 2
        // empty, group 3 is found at index 1. An empty second slot becomes null and is dropped by
        // OfType.
        return
        [
            .. groups
                .Where(group => group[0].Id != 0)
                .Select(group => group.Select(WithChance).OfType<EffectZParamData>().ToList()),
        ];
    }

    // The record is shared, so of several skills that list one effect the last decides its chance.
    private static EffectZParamData? WithChance((int Id, int Chance) slot)
    {
        var effect = slot.Id == 0 ? null : convertEffectData(slot.Id);
        // A chance of 0 or less means the effect is certain.
        effect?.Probability = slot.Chance > 0 ? slot.Chance.Unscaled() : Certain;
        return effect;
    }

    private sealed record Prepared(
        List<AniData> Animations,
        List<List<EffectZParamData>> Effects,
        int RequiredLevel,
        bool IsStochastic
    );
}
