using ZV.UI;

namespace ZV;

// Which quests come first: in the quest list, and at an NPC.
public sealed partial class QuestContainer
{
    private const int OrdinaryWeight = 100;

    private static readonly Dictionary<QuestType, (string PreferenceKey, int Weight)> _priorityKinds = new()
    {
        [QuestType.Sub] = (Constants.PLAYER_PREFS__PRIORITY_SUB_QUEST, 400),
        [QuestType.Daily] = (Constants.PLAYER_PREFS__PRIORITY_DAILY_QUEST, 300),
        [QuestType.Repeat] = (Constants.PLAYER_PREFS__PRIORITY_REPEAT_QUEST, 200),
        [QuestType.Event] = (Constants.PLAYER_PREFS__PRIORITY_EVENT_QUEST, 500),
        [QuestType.Guild] = (Constants.PLAYER_PREFS__PRIORITY_GUILD_QUEST, 600),
    };

    private static readonly QuestType[] _npcTypeOrder =
    [
        QuestType.Event,
        QuestType.Main,
        QuestType.Sub,
        QuestType.Daily,
        QuestType.Repeat,
    ];
    private static readonly QuestState[] _npcStateOrder =
    [
        QuestState.Achieve,
        QuestState.Ready,
        QuestState.Progress,
        QuestState.MainRegister,
    ];

    private readonly Dictionary<QuestType, SimpleQuestInfo> _priorityQuestTable = _priorityKinds.ToDictionary(
        kind => kind.Key,
        kind => new SimpleQuestInfo(kind.Key, Preferences.GetInt(kind.Value.PreferenceKey, 0))
    );

    public SimpleQuestInfo? GetPriorityQuest(QuestType questType) => _priorityQuestTable.GetValueOrDefault(questType);

    public void SetPriorityQuest(SimpleQuestInfo simpleInfo, bool saveData)
    {
        if (
            !_priorityKinds.TryGetValue(simpleInfo.QuestType, out var kind)
            || simpleInfo.IsSame(GetPriorityQuest(simpleInfo.QuestType))
        )
            return;

        _priorityQuestTable[simpleInfo.QuestType] = simpleInfo;
        if (saveData)
            Preferences.SetInt(kind.PreferenceKey, simpleInfo.QuestZParamID);
    }

    public void Sort()
    {
        var heroIdx = MyHeroData.HIDX;
        var ownGuildQuests = Me
            .GuildContainer.GetGuildQuestList()
            .FindAll(record => record.QuestproceedHeroIDX == heroIdx)
            .ConvertAll(record => record.GuildQuestZParamID);

        // The guild quests that this hero is carrying out lead, the last one taken first.
        _questList.SortByDescending(quest =>
            (
                quest.GetState() == QuestState.Progress ? ownGuildQuests.LastIndexOf(quest.GetQuestZParamID()) : -1,
                PriorityWeight(quest) + MapWeight(quest) + StateWeight(quest),
                quest.GetOpenLevel()
            )
        );
    }

    /// <summary>What an NPC has for the hero: rewards first, then offers, then quests under way.</summary>
    public List<QuestBase> GetNpcQuestList(_ID_Npc npcId) =>
        [
            .. from state in _npcStateOrder
            from type in _npcTypeOrder
            from quest in _questList
            where quest.GetState() == state && quest.GetQuestType() == type
            where (state == QuestState.Achieve ? quest.GetCompleteNpcID() : quest.GetStartNpcID()) == npcId
            select quest,
        ];

    /// <summary>
    /// What an NPC talks about: the followed quest if it is one of its own, or else the first of them.
    /// </summary>
    public QuestBase? FindNpcQuestOne(_ID_Npc npcID, bool checkProgressCard)
    {
        var quests = GetNpcQuestList(npcID);
        var followed = checkProgressCard ? TakeFollowedCard()?.GetSimpleInfo() : null;
        return quests.Find(quest => quest.GetSimpleInfo().IsSame(followed)) ?? quests.FirstOrDefault();
    }

    private static int MapWeight(QuestBase quest)
    {
        if (quest.GetState() == QuestState.Completed)
            return 10;

        return quest.GetQuestType() == QuestType.Guild || quest.IsOnTargetMap ? 30 : 20;
    }

    private static int StateWeight(QuestBase quest) =>
        quest.GetState() switch
        {
            QuestState.Achieve => 5,
            QuestState.Ready => 4,
            QuestState.Progress => 3,
            QuestState.MainRegister => 2,
            _ => 1,
        };

    private HelperCard_Quest? TakeFollowedCard()
    {
        if (WorldScreen.HelperCards is not { } cards)
            return null;

        if (cards.GetSelectedHelperCardQuest() is { } selected)
        {
            cards.UnselectHelperCardQuest();
            return selected;
        }
        return cards.FindQuestHelperCard(_priorityQuestTable[QuestType.Sub]) is { } card && card.IsActivatedProgressFX()
            ? card
            : null;
    }

    private int PriorityWeight(QuestBase quest) =>
        GetPriorityQuest(quest.GetQuestType()) is { QuestState: not QuestState.Completed } priority
        && priority.IsSame(quest.GetSimpleInfo())
            ? _priorityKinds[priority.QuestType].Weight
            : OrdinaryWeight;
}
