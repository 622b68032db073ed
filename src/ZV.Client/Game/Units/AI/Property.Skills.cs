/*
 * Holds the AI's skills in lists of mutable entries: normal and range skills keyed by phase, hero
 * skills in one flat list. FillSkillTables loads the first phase from the design row,
 * addNormalSkillData brings in script skills for any phase, and recalculateSkillProbability then
 * turns the raw weights into drawable ones. From there update runs the cool-downs, and the random
 * getters draw by weight from the entries that can be cast now. Lookups return the stored entry
 * itself, so starting its cool-down or changing its use count affects the next draw.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV.AI;

// The skills that an AI has in each phase, and how it chooses among them.
public sealed partial class Property
{
    public const int FirstPhase = 1;

    /// <summary>The rows have more columns than count.</summary>
    private const int NormalSkills = 10;

    private const float NeverDrawn = -1;
    private const float FullWeight = 100;
    private const float DrawOffset = 0.001f;

    /// <summary>
    /// Keyed by phase. A phase without a key is normal, and lookups answer it with null or false.
    /// </summary>
    public Dictionary<int, List<SkillData>> NormalSkillList { get; } = [];
    public Dictionary<int, List<SkillData>> RangeSkillList { get; } = [];
    public List<SkillData> HeroSkillList { get; } = [];

    /// <summary>
    /// Leaves out the hero skills, so neither startAllSkillCooltime nor recalculateSkillProbability
    /// touches them.
    /// </summary>
    private IEnumerable<List<SkillData>> MonsterLists => NormalSkillList.Values.Concat(RangeSkillList.Values);

    public void update(float elapsed_time)
    {
        foreach (var skills in NormalSkillList.Values)
            CoolDown(skills, elapsed_time);
        foreach (var skills in RangeSkillList.Values)
            CoolDown(skills, elapsed_time);
        CoolDown(HeroSkillList, elapsed_time);
    }

    public void startAllSkillCooltime()
    {
        foreach (var skill in MonsterLists.SelectMany(skills => skills))
            skill.StartCooldown();
    }

    /// <summary>Whether some normal skill reaches this far, ready or not.</summary>
    public bool existSkillInDist(float dist, int phase) =>
        NormalSkillList.GetValueOrDefault(phase)?.Exists(skill => skill.Reaches(dist)) == true;

    /// <param name="dist">0 for any distance.</param>
    public SkillData? getRandomNormalSkillData(int phase, float dist = 0) =>
        _getRandomSkillData(NormalSkillList, phase, dist);

    public SkillData? getRandomRangeSkillData(int phase, float dist = 0) =>
        _getRandomSkillData(RangeSkillList, phase, dist);

    /// <summary>
    /// Matches on the skill's ID, whereas the overload below takes a position in the list and gives
    /// null when that is out of range.
    /// </summary>
    public SkillData? getNormalSkillData(_ID_Skill skill_id, int phase) =>
        NormalSkillList.GetValueOrDefault(phase)?.Find(skill => skill.ID == skill_id);

    public SkillData? getNormalSkillData(int index, int phase) =>
        NormalSkillList.GetValueOrDefault(phase)?.ElementAtOrDefault(index);

    public SkillData? getRangeSkillData(int index, int phase) =>
        RangeSkillList.GetValueOrDefault(phase)?.ElementAtOrDefault(index);

    /// <summary>Adds a script's skill, or gives its cool-down and weight to the entry that is there.</summary>
    public void addNormalSkillData(int phase, SkillData data)
    {
        // Creates the list for a phase seen for the first time and leaves an existing one alone,
        // so the indexer below cannot miss.
        NormalSkillList.TryAdd(phase, []);
        if (getNormalSkillData(data.ID, phase) is not { } known)
        {
            NormalSkillList[phase].Add(data);
            return;
        }

        // The entry keeps its level, reach and use count. Cooltime has to be set before
        // StartCooldown, which copies it into the remaining time.
        known.Cooltime = data.Cooltime;
        known.Probability = data.Probability;
        known.StartCooldown();
    }

    /// <summary>
    /// Weights are percentages: those of 0 share what is left of 100, and -1 keeps a skill out of the draw.
    /// </summary>
    public void recalculateSkillProbability()
    {
        foreach (var skills in MonsterLists)
        {
            // Both figures are taken before the loop, because it rewrites the weights they are
            // computed from. With weights 40, 0 and 0, spare is 60 and open is 2, so the two open
            // skills get 30 each. When the set weights already reach 100, nothing is spare and the
            // open skills stay at 0, which the draw passes over.
            var spare = FullWeight - skills.Sum(skill => Math.Max(skill.Probability, 0));
            var open = skills.Count(skill => skill.Probability is <= 0 and not NeverDrawn);
            foreach (var skill in skills)
            {
                // The mark becomes a plain 0 so that it cannot lower the sum in a later draw. It
                // has to be tested first, and it did not count as open above.
                if (skill.Probability == NeverDrawn)
                    skill.Probability = 0;
                // Meant: this raises all weights of the list alike, which leaves the odds as they were.
                else if (spare > 0 && open == 0)
                    skill.Probability *= FullWeight / spare;
                else if (spare > 0 && skill.Probability == 0)
                    skill.Probability = spare / open;
            }
        }
    }

    public void AddHeroSkill(SkillData data)
    {
        // The first entry with an ID stays and a second is dropped, unlike addNormalSkillData,
        // which updates the one it finds.
        if (GetHeroSkill(data.ID) is null)
            HeroSkillList.Add(data);
    }

    public SkillData? GetHeroSkill(_ID_Skill skill_id) => HeroSkillList.Find(skill => skill.ID == skill_id);

    /// <summary>Keeps only the least cast, so that a monster goes through its skills before it repeats one.</summary>
    internal static List<SkillData> LeastUsed(List<SkillData> skills)
    {
        // An empty list gives null here rather than an exception, and the result is then empty
        // too. With use counts 2, 1 and 1, the last two skills remain.
        var least = skills.MinBy(skill => skill.UseCount)?.UseCount;
        return skills.FindAll(skill => skill.UseCount == least);
    }

    private static void CoolDown(List<SkillData> skills, float elapsed)
    {
        foreach (var skill in skills)
        {
            // Stops at 0 when a frame is longer than what is left: 0.3 remaining less 0.5 elapsed
            // gives 0.
            if (skill.RemainCooltime > 0)
                skill.RemainCooltime = Math.Max(0, skill.RemainCooltime - elapsed);
        }
    }

    /// <summary>
    /// An ID of 0 marks an unused column. Dropping it closes the gap, so an index into the list is
    /// not a column number: IDs 5, 0 and 7 put 7 at index 1.
    /// </summary>
    private static List<SkillData> FromColumns(IEnumerable<(int ID, int Level, int Probability)> columns) =>
        [
            .. columns
                .Where(column => column.ID != 0)
                .Select(column =>
                    SkillData.FromDesign((_ID_Skill)column.ID, column.Probability.Unscaled(), column.Level)
                ),
        ];

    private void FillSkillTables(Data_AIData row)
    {
        // Zip ends with the shortest of the three columns, so an ID without a level or a weight is
        // left out. This assignment replaces the whole list of the phase.
        NormalSkillList[FirstPhase] = FromColumns(
            row.N_AttackIDs.Take(NormalSkills).Zip(row.N_AttackLVs, row.N_AttackProbabilities)
        );
        RangeSkillList[FirstPhase] = FromColumns(row.R_AttackIDs.Zip(row.R_AttackLVs, row.R_AttackProbabilities));
    }

    private SkillData? _getRandomSkillData(Dictionary<int, List<SkillData>> table, int phase, float dist)
    {
        if (!table.TryGetValue(phase, out var skills))
            return null;

        // Silence leaves only normal attacks in the pool.
        var silenced = Owner.get().getBuffManager().hasFeature(BuffFeature.BF_Slience);
        // The use counts are compared after the filter, so a rarely cast skill that is still
        // cooling down does not hold back the ready ones.
        var pool = LeastUsed(
            skills.FindAll(skill =>
                skill.IsReady && skill.Probability > 0 && skill.Reaches(dist) && (skill.IsNormalAttack || !silenced)
            )
        );
        // The range is the sum of the pool, not 100, because the filter may have removed part of
        // the weight.
        var lot = Rng.Range(0, pool.Sum(skill => skill.Probability)) + DrawOffset;
        // The predicate lowers lot as Find walks the list in order, and the skill that brings it
        // to 0 or below wins. With weights 60 and 40, a lot of 70 falls to 10 and then to -30, so
        // the second is drawn. An empty pool gives null.
        return pool.Find(skill => (lot -= skill.Probability) <= 0);
    }

    /// <summary>One skill of one AI.</summary>
    public sealed class SkillData
    {
        public _ID_Skill ID { get; set; }
        public int Level { get; set; }
        public float Probability { get; set; }
        public float Cooltime { get; set; }
        public float RemainCooltime { get; set; }

        /// <summary>0 for any distance.</summary>
        public float MaxDist { get; set; }
        public bool IsNormalAttack { get; set; }
        public int AniIndex { get; set; }
        public Vector3 Direction { get; set; }
        public int UseCount { get; set; }

        public bool IsReady => RemainCooltime <= 0;

        /// <summary>An entry that starts out cooling down.</summary>
        /// <param name="cooltime">In place of the design row's.</param>
        public static SkillData FromDesign(_ID_Skill id, float probability, int level = 0, float? cooltime = null)
        {
            // A missing row still yields an entry, but its weight of -1 keeps it out of the draw.
            var row = Design.GetData_Skill(id);
            if (row is null)
                Logger.error("An AI names the skill {0}, which has no row.", id);

            var seconds = cooltime ?? row?.Cooltime.Unscaled() ?? 0;
            return new SkillData
            {
                ID = id,
                Level = level,
                Probability = row is null ? NeverDrawn : probability,
                Cooltime = seconds,
                RemainCooltime = seconds,
                MaxDist = row?.AttackMaxDist.Unscaled() ?? 0,
                IsNormalAttack = row?.AttackType == (int)AttackType.AT_NORMAL,
            };
        }

        /// <summary>
        /// A snapshot of the hero's skill: the cool-down carries on from its present remainder, and
        /// the weight stays 0.
        /// </summary>
        public static SkillData FromHeroSkill(Skill.Property skill, int aniIndex = 0) =>
            new()
            {
                ID = skill.ID,
                Level = skill.getLevel() + skill.getBonusLevel(),
                MaxDist = skill.AttackMaxDist,
                Cooltime = skill.Cooltime,
                RemainCooltime = skill.getRemainCooltime(),
                AniIndex = aniIndex,
            };

        public void StartCooldown() => RemainCooltime = Cooltime;

        /// <summary>
        /// The limit itself is within reach. A dist of 0 passes any positive limit, which is how
        /// the getters' default means any distance.
        /// </summary>
        public bool Reaches(float dist) => MaxDist == 0 || dist <= MaxDist;
    }
}
