/*
 * Lets the player arrange skills in two rows of quick slots and reads the arrangement back as
 * skill ids. OnCreate builds the rows, so it has to run before Setup, which fills them from the
 * container's saved lists. Swaps and the auto button then rewrite slots through Place and pass the
 * first row's ids to Logic.ActiveSkill. The slots themselves hold the arrangement, so another
 * Setup replaces changes not yet sent.
 */
namespace ZV.UI;

/// <summary>
/// The two rows of skill quick slots. What is arranged here stays on the screen until the window sends it.
/// </summary>
public sealed class WigSkillSlotEditor : Widget
{
    private const int SlotsInRow = 4;

    private Grid _firstGrid = null!;
    private Grid _secondGrid = null!;
    private SceneObject _autoButton = null!;

    [Runtime]
    private SkillListItem[] _firstSkillSlot = [];

    [Runtime]
    private SkillListItem[] _secondSkillSlot = [];

    private Skill.PropertyContainer? _skillContainer;

    private IEnumerable<SkillListItem> Slots => _firstSkillSlot.Concat(_secondSkillSlot);

    public void Setup(Skill.PropertyContainer skillContainer, Action<_ID_Skill>? selectCallback)
    {
        _skillContainer = skillContainer;
        Fill(SkillLearnType.SLT_First, skillContainer.getFirstSkillQuickslotIDList());
        Fill(SkillLearnType.SLT_Secondary, skillContainer.getSecondarySkillQuickslotIDList());
        foreach (var slot in Slots)
            slot.SelectCallback = selectCallback;
    }

    public void Refresh(Skill.PropertyContainer skillContainer)
    {
        foreach (var slot in Slots)
        {
            if (skillContainer.getProperty(slot.GetSkillID()) is { } skill)
                slot.SetPoint(skill.getLevel(), skill.getBonusLevel());
            slot.RefreshIconBySKillID();
        }
    }

    /// <summary>
    /// Puts the picked skill where the other one is; if it has a slot already, the two change places.
    /// </summary>
    public void ChangeSkillSlot(SkillLearnType type, _ID_Skill select_id, _ID_Skill last_id)
    {
        if (RowOf(type) is not [var first, ..] row)
            return;

        var open = Array.FindAll(row, slot => !slot.IsLock());
        // Both slots are looked up before either is rewritten, since they are found by their
        // current ids. With open ids 10, 20, 30, picking 30 for 10 gives 30, 20, 10; picking 40
        // for 10 finds no source and gives 40, 20, 30. If no open slot holds last_id, the row's
        // first slot is the target.
        var target = Array.Find(open, slot => slot.GetSkillID() == last_id) ?? first;
        if (Array.Find(open, slot => slot.GetSkillID() == select_id) is { } source)
            Place(source, type, last_id);
        Place(target, type, select_id);
        Logic.ActiveSkill.RefreshEquipSkill(GetFirstSlotEditorSkillID());
    }

    public List<_ID_Skill> GetFirstSlotEditorSkillID() => IdsOf(_firstSkillSlot);

    public List<_ID_Skill> GetSecondSlotEditorSkillID() => IdsOf(_secondSkillSlot);

    protected override void OnCreate()
    {
        base.OnCreate();
        _autoButton.OnTap(OnTouchAuto);
        _firstSkillSlot = SkillListItem.CreateIn(_firstGrid, SlotsInRow);
        _secondSkillSlot = SkillListItem.CreateIn(_secondGrid, SlotsInRow);
    }

    /// <summary>
    /// A locked slot counts as 0, because its id is there for display. It still takes up an entry,
    /// so an index in the list is a place in the row.
    /// </summary>
    private static List<_ID_Skill> IdsOf(SkillListItem[] row) =>
        [.. row.Select(slot => slot.IsLock() ? 0 : slot.GetSkillID())];

    private SkillListItem[] RowOf(SkillLearnType type) =>
        type switch
        {
            SkillLearnType.SLT_First => _firstSkillSlot,
            SkillLearnType.SLT_Secondary => _secondSkillSlot,
            _ => [],
        };

    /// <summary>An empty slot shows, locked, the skill that the class learns at its place.</summary>
    private void Fill(SkillLearnType type, List<_ID_Skill> ids)
    {
        var table = SkillLearnData.CurrentData;
        var learnable = table?.AllSkills.FindAll(entry => entry.LearnType == type) ?? [];
        foreach (var (index, slot) in RowOf(type).Index())
        {
            // An id of 0 and an index past the end of the list both count as empty. If the hero or
            // the table is missing, the comparison with null is false and the saved skill stays
            // unlocked.
            if (ids.ElementAtOrDefault(index) is not 0 and var id)
                Place(slot, type, id, locked: MyHero?.getLevel() < table?.getLearnSkillLevel(id));
            else
                Place(slot, type, learnable.ElementAtOrDefault(index)?.ID ?? 0, locked: true);
        }
    }

    /// <summary>
    /// Since locked defaults to false, a swap or an auto arrangement also unlocks the slot it
    /// writes to.
    /// </summary>
    private void Place(SkillListItem slot, SkillLearnType type, _ID_Skill id, bool locked = false)
    {
        var skill = _skillContainer?.getProperty(id);
        slot.Setup(
            id,
            Design.GetData_Skill(id)?.Icon ?? "",
            skill?.getLevel() ?? 0,
            skill?.getBonusLevel() ?? 0,
            edge: type == SkillLearnType.SLT_Secondary,
            locked,
            isQuickSlot: true
        );
    }

    private void OnTouchAuto()
    {
        if (_skillContainer is not { } skills)
            return;

        Arrange(SkillLearnType.SLT_First, skills.GetFirstSkillIDList());
        Arrange(SkillLearnType.SLT_Secondary, skills.GetSecondarySkillIDList());
        Logic.ActiveSkill.RefreshEquipSkill(GetFirstSlotEditorSkillID());

        void Arrange(SkillLearnType type, List<_ID_Skill> learnt)
        {
            // At equal levels the larger id comes first. Zip stops at the shorter side, so with
            // two learnt skills the first two slots change and the rest keep what they had.
            var best = learnt.OrderByDescending(id => skills.getProperty(id)?.getLevel()).ThenByDescending(id => id);
            foreach (var (slot, id) in RowOf(type).Zip(best))
                Place(slot, type, id);
        }
    }
}
