/*
 * Holds the hero's quests in two stages: server records, told apart by quest ID and category, and
 * the live quest objects. Create makes a quest from its design data and adds it once no held quest
 * has the same type and ID. Reset writes live quests back into records before it empties the quest
 * list, while Clear drops both lists. The searches for the latest main or side quest read the live
 * quests, and turn to the records only while there are none.
 */
using Shared;
using ZV.UI;

namespace ZV;

/// <summary>The hero's quests: the records that the server sent, and the quests built from them.</summary>
public sealed partial class QuestContainer
{
    private readonly List<HeroQuestData> _serverDataList = [];
    private readonly List<QuestBase> _questList = [];

    public List<HeroQuestData> GetServerDataList() => _serverDataList;

    public List<QuestBase> GetQuestList() => _questList;

    /// <summary>Keeps a record until the map's quest logic builds its quest.</summary>
    public void AddServerData(HeroQuestData data)
    {
        // ID and category together make a record unique, so the same ID can be held once in each
        // category. On a repeat the first record stays and the new one is dropped, with an error
        // unless the zone is being entered by an automatic reconnection.
        if (
            !_serverDataList.Exists(staged =>
                staged.QuestZParamID == data.QuestZParamID && staged.QuestCategory == data.QuestCategory
            )
        )
            _serverDataList.Add(data);
        else if (Here?.AutoReconnEnterZone != true)
            Logger.error(
                "이미 존재하는 퀘스트 데이타를 추가, {0}/{1}, 재연결 과정에서 나왔다면 무시해도 됨",
                data.QuestZParamID,
                data.QuestCategory
            );
    }

    public QuestInfo CreateQuestInfo(QuestType questType, int zparamId) => new(questType, zparamId);

    public QuestBase? Create(QuestType questType, int zparamId)
    {
        var info = CreateQuestInfo(questType, zparamId);
        // The class is chosen by name from the target type: MonsterKill leads to
        // ZV.Quest_MonsterKill. A new target type needs a class named that way, or this logs an
        // error and returns null.
        if (NamedClasses<QuestBase>.Create("ZV.Quest_", info.TargetType) is not { } quest)
        {
            Logger.error("퀘스트객체 생성실패, className:{0}", $"ZV.Quest_{info.TargetType}");
            return null;
        }

        // Checked before Init, which would send a running tutorial back to its first step.
        if (Find(questType, zparamId) is not null)
        {
            Logger.error("이미 있는 퀘스트를 추가하라니 questZParamId:{0}, 재연결 중 나와쓰면 일단 무시", zparamId);
            return null;
        }

        quest.Init(info);
        _questList.Add(quest);
        return quest;
    }

    public void Remove(QuestBase quest)
    {
        RemoveHold(quest.GetSimpleInfo());
        _questList.Remove(quest);
    }

    /// <summary>Turns the quests back into records, for the next map to build them again.</summary>
    public void Reset()
    {
        // Records that are still waiting take precedence, so quests are written back only into an
        // empty list. This has to run before the quest list is cleared.
        if (_serverDataList.Count == 0)
            _questList.ForEach(quest => AddServerData(quest.CurrentQuestData));
        _questList.Clear();
        ClearHoldQuest();
    }

    public void Clear()
    {
        ClearHoldQuest();
        TalkBoxManager.Instance?.CloseImmediatelyAll(clearClosedCallback: true);
        _serverDataList.Clear();
        _questList.Clear();
    }

    public QuestBase? Find(QuestType questType, int zparamId) =>
        _questList.Find(quest => quest.GetSimpleInfo().IsSame(questType, zparamId));

    public QuestBase? Find(SimpleQuestInfo? simpleInfo) =>
        _questList.Find(quest => quest.GetSimpleInfo().IsSame(simpleInfo));

    public QuestBase? FindCurrentMainQuest() => FindLatest(QuestType.Main);

    public QuestBase? FindCurrentSubQuest() => FindLatest(QuestType.Sub);

    public SimpleQuestInfo? FindCurrentMainQuestInfo(out int questIndex) =>
        FindLatestInfo(QuestType.Main, out questIndex);

    public SimpleQuestInfo? FindCurrentSubQuestInfo(out int questIndex) =>
        FindLatestInfo(QuestType.Sub, out questIndex);

    /// <summary>
    /// The highest index wins: of two side quests with indexes 3 and 7, the second is returned.
    /// Null when no quest of the type is held.
    /// </summary>
    private QuestBase? FindLatest(QuestType type) =>
        _questList.Where(quest => quest.GetQuestType() == type).MaxBy(quest => quest.GetIndex());

    // While a map loads there are no quests yet, and the answer comes from the records.
    private SimpleQuestInfo? FindLatestInfo(QuestType type, out int questIndex)
    {
        // A single quest of any type is enough to rule out the records: with only a daily quest
        // held, a search for the main quest gives null and index 0.
        if (_questList.Count > 0)
        {
            var quest = FindLatest(type);
            questIndex = quest?.GetIndex() ?? 0;
            return quest?.GetSimpleInfo();
        }

        // The index is not in the record, so design data is loaded for each match to sort by.
        // Without a match the pair holds two nulls, which become a null result and index 0.
        var (record, info) = _serverDataList
            .Where(record => (QuestType)record.QuestCategory == type)
            .Select(record => (Record: record, Info: CreateQuestInfo(type, record.QuestZParamID)))
            .OrderByDescending(staged => staged.Info.Index)
            .FirstOrDefault();
        questIndex = info?.Index ?? 0;
        return info is null ? null : new(type, info.QuestZParamID) { QuestState = (QuestState)record.State };
    }
}
