using System.Collections;

namespace ZV.Event;

/// <summary>The current map's script: its declarations, variables, conditions and actions.</summary>
public sealed partial class Register : Singleton<Register>
{
    private readonly List<MonsterRegisterInfo> _monster_register_info = [];
    private readonly List<NpcRegisterInfo> _npc_register_info = [];
    private readonly List<TrapRegisterInfo> _trap_register_info = [];
    private readonly List<MonsterTeamSpawnInfo> _monsterSpawnTeamInfo = [];
    private readonly List<MonsterGroupInfo> _monsterSpawnGroupInfo = [];
    private readonly Dictionary<string, int> _variablesTable = [];
    private readonly List<Condition> _conditionList = [];
    private readonly List<Action> _actionList = [];
    private readonly List<DelayEventInfoForSpawn> _delayEventInfoList = [];
    private readonly List<Action> _reconnectWaitActionList = [];
    private readonly List<MonsterRegisterInfo_Random> _registerMonsterGroupListForRandom = [];

    private IEnumerable<ScriptEntry> Entries => _conditionList.Concat<ScriptEntry>(_actionList);

    public List<MonsterRegisterInfo> getMonsterList() => _monster_register_info;

    public List<NpcRegisterInfo> getNpcList() => _npc_register_info;

    public List<TrapRegisterInfo> getTrapList() => _trap_register_info;

    public List<MonsterRegisterInfo_Random> GetRegisteredMonsterGroupList() => _registerMonsterGroupListForRandom;

    public List<MonsterTeamSpawnInfo> getMonsterSpawnTeamList() => _monsterSpawnTeamInfo;

    public List<MonsterGroupInfo> getMonsterGroupList() => _monsterSpawnGroupInfo;

    public List<Condition> GetConditionList() => _conditionList;

    public List<Action> GetActionList() => _actionList;

    public void AddMonsterSpawnTeam(MonsterTeamSpawnInfo team) => _monsterSpawnTeamInfo.Add(team);

    public void AddMonsterGroup(MonsterGroupInfo group) => _monsterSpawnGroupInfo.Add(group);

    /// <summary>From here on the conditions listen.</summary>
    public void PostCreate()
    {
        foreach (var condition in _conditionList)
        {
            condition.PostCreated();
            condition.GetActionList().ForEach(action => action.PostCreated());
        }
    }

    public void ClearAll()
    {
        // A timer or a talk box may still call back into the old script.
        StopEventSystem();
        IList[] lists =
        [
            _monster_register_info,
            _npc_register_info,
            _trap_register_info,
            _monsterSpawnTeamInfo,
            _monsterSpawnGroupInfo,
            _conditionList,
            _actionList,
            _delayEventInfoList,
            _reconnectWaitActionList,
            _registerMonsterGroupListForRandom,
        ];
        foreach (var list in lists)
            list.Clear();
        _variablesTable.Clear();
    }

    public void StopEventSystem()
    {
        foreach (var entry in Entries)
            entry.Stop();
    }

    /// <summary>Also arms again the actions that run once. Those held back go on waiting for their spawns.</summary>
    public void ResumeEventSystem()
    {
        foreach (var entry in Entries.Except(_delayEventInfoList.SelectMany(held => held.DelayActionList)))
            entry.Resume();
    }

    public int GetVariableValue(string key) => IsDeclared(key) ? _variablesTable[key] : 0;

    public void ChangeVariableAndPostMessage(string key, int value)
    {
        if (!IsDeclared(key) || _variablesTable[key] == value)
            return;

        _variablesTable[key] = value;
        MessageCenter.Instance.Post(this, new Message_CompareVariable { Key = key, Value = value });
    }

    public void AddDelayEventInfo(DelayEventInfoForSpawn info)
    {
        if (!_delayEventInfoList.Exists(listed => listed.OwnerCondition == info.OwnerCondition))
            _delayEventInfoList.Add(info);
    }

    public void DoneActionForDelayExec(Condition? ownerCondition, Action? doneAction)
    {
        if (
            doneAction is null
            || _delayEventInfoList.Find(info => info.OwnerCondition == ownerCondition) is not { } held
        )
            return;

        held.DoneMonsterSpawn(doneAction);
        if (held.DelayActionList.Count == 0)
            _delayEventInfoList.Remove(held);
    }

    public void AddReconnWaiting(Action action)
    {
        if (!_reconnectWaitActionList.Contains(action))
            _reconnectWaitActionList.Add(action);
    }

    public void ExecuteReconnWaintingActions()
    {
        for (var i = 0; i < _reconnectWaitActionList.Count; i++)
            _reconnectWaitActionList[i].Execute(null);
        _reconnectWaitActionList.Clear();
        _conditionList.ForEach(condition => condition.CatchUp());
    }

    private bool IsDeclared(string key)
    {
        if (_variablesTable.ContainsKey(key))
            return true;

        Logger.error("등록된 변수만 사용할 수 있습니다. key :{0}", key);
        return false;
    }

    /// <summary>An event's actions that wait until each of its spawns has been confirmed.</summary>
    public sealed record DelayEventInfoForSpawn(
        Condition OwnerCondition,
        List<Action> PreDoneActionList,
        List<Action> DelayActionList
    )
    {
        public void DoneMonsterSpawn(Action doneAction)
        {
            PreDoneActionList.Remove(doneAction);
            if (PreDoneActionList.Count > 0)
                return;

            Action[] released = [.. DelayActionList];
            DelayActionList.Clear();
            foreach (var action in released)
            {
                action.Resume();
                action.Execute(null);
            }
        }
    }
}
