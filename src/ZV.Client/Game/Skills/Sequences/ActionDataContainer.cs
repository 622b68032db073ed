/*
 * Keeps parsed skill sequences by skill ID and turns them into the objects of one cast. buildData
 * loads a monster's file and Add stores its entries in the table, which must happen before a skill
 * of that monster is set up. setupAction then looks the skill up and hands new slots, then new
 * actions, to the callbacks.
 */
namespace ZV.Skill;

/// <summary>The action sequences of every monster met so far. The first definition of a skill holds.</summary>
public sealed class ActionDataContainer : Singleton<ActionDataContainer>
{
    private const string Folder = "GameData/SkillActionData";

    private readonly Dictionary<_ID_Skill, ActionSequenceData> _sequence_data_table = [];

    public void buildData(_ID_Monster monster_id) => buildData(Design.GetData_Monster(monster_id));

    public void buildData(Data_Monster? monster_data)
    {
        if (monster_data is not { SkillActionFile: { Length: > 0 } file })
            return;

        if (ResourceManager.Instance.LoadJson<object[]>(Folder, file) is not { } entries)
        {
            Logger.error("{0} 몬스터의 스킬 액션 데이터({1})를 로드 할 수 없다!!", (_ID_Monster)monster_data.ID, file);
            return;
        }

        foreach (var (index, entry) in entries.Index())
        {
            try
            {
                // An entry that is not an object becomes an empty map, and its missing SkillID
                // raises the FormatException caught below. One bad entry is thus logged and the
                // rest still load.
                Add(entry as Dictionary<string, object> ?? []);
            }
            catch (FormatException fault)
            {
                Logger.error("{0}/{1}, entry {2}: {3}", Folder, file, index, fault.Message);
            }
        }
    }

    /// <summary>Builds one cast's slots and actions.</summary>
    /// <returns>The running time in seconds.</returns>
    public float setupAction(
        _ID_Skill skill_id,
        UnitRef actor_unit,
        Action<DisplayData>? created_display_data,
        Action<IActionObject>? created_action,
        Action<Positions>? created_position,
        Action<Targets>? created_target
    )
    {
        if (GetActionSequenceData(skill_id) is not { } sequence)
        {
            Logger.error("스킬 액션을 Setup해야 하는데 스킬ID({0})에 해당하는 액션데이터가 없다!!", skill_id);
            // No callback has run, so a SequenceObject is left without slots and ends on its first
            // update.
            return 0;
        }

        if (sequence.DisplayData is { } display)
            created_display_data?.Invoke(display);
        created_position?.Invoke(Factory.create(actor_unit, sequence.Positions));
        created_target?.Invoke(Factory.create(actor_unit, sequence.Targets));
        foreach (var data in sequence.Actions ?? [])
        {
            if (Factory.create(actor_unit, (Shared.SkillActionType)data.ActionType, data) is { } action)
                created_action?.Invoke(action);
        }
        return Utility.Seconds(sequence.RunningTime);
    }

    public ActionSequenceData? GetActionSequenceData(_ID_Skill skillID) =>
        _sequence_data_table.GetValueOrDefault(skillID);

    public void changeData(ActionSequenceData sequence_data)
    {
        // Only replaces a known skill; an unknown ID is ignored. Actions already created keep the
        // records they were given.
        if (_sequence_data_table.ContainsKey(sequence_data.SkillID))
            _sequence_data_table[sequence_data.SkillID] = sequence_data;
    }

    public void clear() => _sequence_data_table.Clear();

    private void Add(Dictionary<string, object> entry)
    {
        var id = (_ID_Skill)entry.Number(nameof(ActionSequenceData.SkillID));
        // Parse runs before the insertion, so a faulty entry leaves no trace and a later entry
        // with the same ID can still take its place.
        if (!_sequence_data_table.ContainsKey(id))
            _sequence_data_table.Add(id, ActionSequenceData.Parse(entry));
    }
}
