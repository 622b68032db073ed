namespace ZV.Logic;

/// <summary>
/// The main hero's active skills: learning, quick slots and levels. Slots change only with the server's answer.
/// </summary>
public static partial class ActiveSkill
{
    private static readonly Queue<_ID_Skill> _learnSkills = new();

    /// <summary>The skill picked in the skill window, and the one in its information panel; zero for none.</summary>
    public static _ID_Skill SelectedSkillID { get; set; }
    public static _ID_Skill SkillInfoID { get; set; }

    /// <summary>Holds back the alarms of learnt skills.</summary>
    public static bool AlertLock { get; set; }

    public static void prepare() => AlertLock = false;

    public static bool IsSkillAler() => _learnSkills.Count > 0;

    public static void Update(float elapsed_time)
    {
        if (AlertLock || !IsSkillAler() || InCutscene)
            return;
        if (Design.GetData_Skill(_learnSkills.Dequeue()) is not { } row)
            return;

        Ui?.AlarmPopupManager?.AddContentsOpenAlarm(
            row.Icon,
            T_COMMON_SKILL.Text(),
            Names.Skill(row.ID),
            T_MESSAGE_LEARN_SKILL.Text()
        );
    }

    /// <summary>Learns, announces and slots every skill that the level has reached.</summary>
    public static void UpdateSkillAndQuickSlotByLevelup(int herolevel)
    {
        if (MySkills is not { } skills)
            return;

        var learnt = SkillsUpTo(herolevel)
            .Where(entry => !entry.IsSecondClassSkill && skills.getProperty(entry.ID) is null)
            .ToList();
        foreach (var entry in learnt)
        {
            if (skills.UpdateSkillProperty(entry.ID, 1) is { } skill)
            {
                var record = MyHeroData.SkillDataList.GetOrAdd(
                    held => held.ZParamID == (int)skill.ID,
                    () => new() { ZParamID = (int)skill.ID }
                );
                (record.Level, record.AddLevel) = ((byte)skill.getLevel(), (byte)skill.getBonusLevel());
            }
            _learnSkills.Enqueue(entry.ID);
        }
        FillEmptySlots(skills, learnt);
    }

    public static void InitSkillQuickSlot(int herolevel)
    {
        if (MySkills is not { } skills)
            return;

        var layout = LayoutOf(skills);
        FillEmptySlots(skills, SkillsUpTo(herolevel).Where(entry => !layout.Contains(entry.ID)));
    }

    /// <summary>Sends four first and four secondary slots, unless they are what the hero has.</summary>
    public static void ReqChangeSkillQuickSlot(List<_ID_Skill> skillIdList)
    {
        if (MySkills is not { } skills)
            return;

        var wanted = skillIdList.ConvertAll(id => skills.getProperty(id)?.ID ?? 0);
        if (!wanted.SequenceEqual(LayoutOf(skills).Take(wanted.Count)))
            Server.ReqChangeSkillQuickSlot(wanted.ConvertAll(id => (int)id));
    }

    public static void ResChangeSkillQuickSlot(List<int> zparamIds)
    {
        if (MySkills is not { } skills)
            return;

        skills.UpdateQuickSlotList(zparamIds);
        MyHeroData.SkillQuickSlotZParamIDs = LayoutOf(skills).ConvertAll(id => (int)id);
        RefreshUI.QuickSlotIcon();
        // An open window would send the slots that it began with when it closes.
        OpenSkillWindow?.RefreshToSecondSkillID(skills);
    }

    private static IEnumerable<SkillLearnData.SkillData> SkillsUpTo(int level) =>
        SkillLearnData.CurrentData?.AllSkills.Where(entry => level >= entry.LearnLevel) ?? [];

    private static Shared.SkillData? RecordOf(_ID_Skill id) =>
        MyHeroData.SkillDataList.Find(record => record.ZParamID == (int)id);

    private static void FillEmptySlots(Skill.PropertyContainer skills, IEnumerable<SkillLearnData.SkillData> entries)
    {
        var (first, secondary) = (skills.getFirstSkillQuickslotIDList(), skills.getSecondarySkillQuickslotIDList());
        foreach (var entry in entries)
        {
            var slots = entry.LearnType switch
            {
                SkillLearnType.SLT_First => first,
                SkillLearnType.SLT_Secondary => secondary,
                _ => [],
            };
            if (slots.IndexOf(0) is >= 0 and var empty)
                slots[empty] = entry.ID;
        }
        ReqChangeSkillQuickSlot([.. first, .. secondary]);
    }

    private static List<_ID_Skill> LayoutOf(Skill.PropertyContainer skills) =>
        [.. skills.getFirstSkillQuickslotIDList(), .. skills.getSecondarySkillQuickslotIDList()];
}
