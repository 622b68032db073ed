using System.Collections;
using System.Globalization;

namespace ZV.Event;

public sealed partial class Register
{
    private static bool ServerConfirmsSpawns => !Main.PlayWithoutServer && ModeType == GameMode.Type.Dungeon_Single;

    public static NpcRegisterInfo? CreateRegisterNpc(IList entry) =>
        HasLength(entry, 2, "NPC") && entry is [string tag, string npc]
            ? new(tag, Utility.stringToEnum<_ID_Npc>(npc))
            : null;

    /// <summary>Adds a script to what is registered. The map's areas must exist by now.</summary>
    public void Init(Dictionary<string, object> root, string fileName = "")
    {
        var script = new ScriptDocument(root, fileName);
        if (script.Register is null || !root.ContainsKey("Event"))
            script.Reject("root", "it needs a Register object and an Event array");

        _RegisterDefaultLandType(script);
        Declare(script, "Variable", _RegisterVariable);
        Declare(script, "Monster", entry => Add(_monster_register_info, CreateRegisterMonster(entry)));
        Declare(script, "MonsterGroupList", entry => Add(_registerMonsterGroupListForRandom, CreateCandidate(entry)));
        Declare(
            script,
            "MonsterRandomGroup",
            entry => Add(_monster_register_info, CreateRegisterRandomMonsterGroup(entry))
        );
        Declare(script, "Npc", entry => Add(_npc_register_info, CreateRegisterNpc(entry)));
        Declare(script, "Trap", entry => Add(_trap_register_info, CreateRegisterTrap(entry)));
        foreach (var scripted in script.Events())
            _ParseEvent(script, scripted);
    }

    private static void Declare(ScriptDocument script, string key, Func<IList, bool> declare)
    {
        foreach (var (entry, place) in script.Declarations(key))
        {
            if (!declare(entry))
                script.Reject(place, "the declaration has the wrong fields");
        }
    }

    private static bool Add<T>(List<T> list, T? item)
        where T : class
    {
        if (item is not null)
            list.Add(item);
        return item is not null;
    }

    private static bool HasLength(IList entry, int length, string subject)
    {
        if (entry.Count != length)
            Logger.error("{1} 데이터 정보 필드 수가 잘못 되었습니다. Length {0}", entry.Count, subject);
        return entry.Count == length;
    }

    private static MonsterRegisterInfo? CreateRegisterMonster(IList entry) =>
        HasLength(entry, 3, "몬스터") && entry is [string tag, string monster, int count]
            ? new()
            {
                Tag = tag,
                MonsterID = Utility.stringToEnum<_ID_Monster>(monster),
                SpawnCount = count,
            }
            : null;

    private static MonsterRegisterInfo_Random? CreateCandidate(IList entry) =>
        entry.Count >= 2 && (entry[0], entry[1]) is (int group, string monster)
            ? new() { GroupNumber = group, MonsterID = Utility.stringToEnum<_ID_Monster>(monster) }
            : null;

    private static MonsterRegisterInfo_Random? CreateRegisterRandomMonsterGroup(IList entry) =>
        HasLength(entry, 3, "몬스터 그룹") && entry is [string tag, int group, int count]
            ? new()
            {
                Tag = tag,
                GroupNumber = group,
                SpawnCount = count,
            }
            : null;

    private static TrapRegisterInfo? CreateRegisterTrap(IList entry) =>
        HasLength(entry, 4, "트랩")
        && entry is [string tag, string name, string skill, string time]
        && float.TryParse(time, CultureInfo.InvariantCulture, out var cooltime)
            ? new()
            {
                Tag = tag,
                Name = Utility.stringToEnum<_ID_TextTable>(name).Text(),
                SkillID = Utility.stringToEnum<_ID_Skill>(skill),
                Cooltime = cooltime,
            }
            : null;

    private static void _RegisterDefaultLandType(ScriptDocument script)
    {
        if (script.Register?.GetValueOrDefault("DefaultLandType") is not { } value)
            return;

        if (value is string[] names)
            Here?.SetDefaultLandType(Utility.stringToEnum<LandType>(names[0]));
        else
            script.Reject("Register.DefaultLandType", "expected an array of strings");
    }

    private static Condition? _CreateConditionObj(string kind) =>
        Create<Condition>($"ZV.Event.Condition_{kind}", "컨디션객체 생성실패, className:{0}");

    private static Action? _CreateActionObj(string kind) =>
        Create<Action>($"ZV.Event.Action_{kind}", "액션객체 생성실패, className:{0}");

    private static T? Create<T>(string className, string failure)
        where T : class
    {
        var created = NamedClasses<T>.Create(className);
        if (created is null)
            Logger.error(failure, className);
        return created;
    }

    private bool _RegisterVariable(IList entry)
    {
        if (entry is not [string name, int value])
            return false;

        _variablesTable[name] = value;
        return true;
    }

    private void _ParseEvent(ScriptDocument script, ScriptedEvent scripted)
    {
        if (ParseCondition(script, scripted) is not { } condition)
            return;

        foreach (var (entry, place) in script.Entries(scripted, "Action"))
        {
            if (_CreateActionObj(entry[0]) is not { } action)
            {
                script.Reject(place, "there is no such action");
                continue;
            }

            action.Init(Utility.stringToEnum<ActionType>(entry[0]), entry, condition);
            _actionList.Add(action);
            condition.AddActionList(action);
        }

        if (ServerConfirmsSpawns)
            condition.ReadyDelayActions();
    }

    private Condition? ParseCondition(ScriptDocument script, ScriptedEvent scripted)
    {
        if (scripted.Members.GetValueOrDefault("Condition") is string[] entry)
            return AddCondition(script, entry, $"{scripted.Place}.Condition", null);
        if (scripted.Members.ContainsKey("Condition_AND"))
            return AddComposite(script, scripted, new Condition_AND(), ConditionType.AND);
        if (scripted.Members.ContainsKey("Condition_OR"))
            return AddComposite(script, scripted, new Condition_OR(), ConditionType.OR);

        script.Reject(scripted.Place, "it needs a condition that is an array of strings");
        return null;
    }

    private Condition? AddCondition(ScriptDocument script, string[] entry, string place, Action<Condition>? callback)
    {
        if (_CreateConditionObj(entry[0]) is not { } condition)
        {
            script.Reject(place, "there is no such condition");
            return null;
        }

        condition.Init(Utility.stringToEnum<ConditionType>(entry[0]), entry, callback);
        _conditionList.Add(condition);
        return condition;
    }

    private CompositeCondition? AddComposite(
        ScriptDocument script,
        ScriptedEvent scripted,
        CompositeCondition composite,
        ConditionType type
    )
    {
        var key = $"Condition_{type}";
        var first = _conditionList.Count;
        composite.Init(type, [], null);
        _conditionList.Add(composite);
        foreach (var (entry, place) in script.Entries(scripted, key))
        {
            if (AddCondition(script, entry, place, composite.OnTrigger) is { } member)
                composite.AddConditionList(member);
        }

        // Without the condition that could not be read, the event would fire too soon, so it is dropped.
        var members = _conditionList.Count - first - 1;
        if (members == (scripted.Members[key] as IList)?.Count)
            return composite;

        _conditionList.RemoveRange(first, members + 1);
        return null;
    }
}
