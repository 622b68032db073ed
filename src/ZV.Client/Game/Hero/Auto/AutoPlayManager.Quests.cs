using System.Diagnostics.CodeAnalysis;
using ZV.Auto;
using ZV.UI;

namespace ZV;

// Following a quest. By its state and its goal that is a request, a window, a fight through a dungeon or a quest brain.
public sealed partial class AutoPlayManager
{
    private SimpleQuestInfo? _acceptFromNpcQuest;

    /// <summary>Quests are followed as soon as they are accepted.</summary>
    public bool IsAutoAccept { get; private set; }

    /// <summary>The object that plays the ticked daily quests. It stops when this is cleared.</summary>
    public SceneObject? _autoProgressDailyPerformer { get; set; }

    /// <summary>The cells that were ticked for it.</summary>
    public List<QuestAutoProgressCellData>? _autoProcessingQuestCellInfo { get; set; }

    /// <summary>Elite dungeons are fields to the server.</summary>
    private static bool IsDungeonRun => InDungeon || ModeType == GameMode.Type.Dungeon_Elite;

    private static WigMainHelper? Helper => WorldScreen.Widget<WigMainHelper>();

    public bool IsEnabledQuest() => Runs(Category.Quest);

    public void SetAutoAccept(bool auto) => IsAutoAccept = auto;

    /// <summary>The quest to follow once an NPC has handed it out.</summary>
    public SimpleQuestInfo? GetAutoAcceptFromNpcQuest() => _acceptFromNpcQuest;

    public void SetAutoAcceptFromNpcQuest(SimpleQuestInfo? simpleInfo) => _acceptFromNpcQuest = simpleInfo;

    public void QuestHelperClick(SimpleQuestInfo? simpleInfo) => _QuestHelperCallback(simpleInfo);

    /// <summary>The player has chosen a quest. Choosing the one that is being followed stops that.</summary>
    public void _QuestHelperCallback(SimpleQuestInfo? simpleInfo)
    {
        if (!CanFollow(simpleInfo))
            return;

        _autoProgressDailyPerformer = null;
        if (TryLeaveToDungeon(simpleInfo))
            return;

        var isCurrent = simpleInfo.IsSame(_autoPlay?.GetSimpleQuestInfo());
        if (isCurrent && IsEnabledQuest() && !InDungeon)
        {
            DisableQuest(true);
            Prompts.Tell(T_HUD_QUEST_PAUSED);
            return;
        }

        if (isCurrent && Controller.IsMoveOrNormalApproach())
            return;

        WorldScreen.CloseWindow(WinID.QuestMenu);
        WorldScreen.CloseWindow(WinID.GuildActive);
        Advance(simpleInfo, isDailyRun: false);
    }

    /// <summary>The run of daily quests has come to this one.</summary>
    public void _ProgressQuestHelperCallback(SimpleQuestInfo? simpleInfo)
    {
        if (!CanFollow(simpleInfo) || TryLeaveToDungeon(simpleInfo))
            return;

        DisableQuest(true);
        WorldScreen.CloseWindow(WinID.QuestMenu);
        Advance(simpleInfo, isDailyRun: true);
    }

    public void CreateQuest(SimpleQuestInfo? simpleInfo)
    {
        if (Lacks(Here, "AutoPlayManager, World.Instance == null"))
            return;

        DisableAll();
        if (Lacks(Me, "Me == null") || FindQuest(simpleInfo) is not { } quest || TrySettle(quest))
            return;
        if (Lacks(MyHero, "AutoPlayManager, mainHero null") || Lacks(MySkills, "AutoPlayManager, skillContainer null"))
            return;

        Start(Factory.CreateQuest(MyHeroRef, MySkills, simpleInfo));
        MarkCard(simpleInfo!);
    }

    /// <summary>Takes the brain's quest up again, as after a map change.</summary>
    public void EnableQuest()
    {
        if (Has(Category.Quest))
            CreateQuest(_autoPlay?.GetSimpleQuestInfo());
        else
            Logger.error("퀘스트 자동객체를 찾을 수 없다");
    }

    /// <param name="checkAutoBattle">Goes on with auto battle when its button is on.</param>
    public void DisableQuest(bool checkAutoBattle)
    {
        if (!IsEnabledQuest())
            return;

        Controller.finishNormalAttack(true);
        _autoPlay?.Disable();
        HideQuestSigns();
        if (checkAutoBattle)
            FollowBattleButton();
    }

    private static bool Lacks([NotNullWhen(false)] object? needed, string error)
    {
        if (needed is null)
            Logger.error(error);
        return needed is null;
    }

    private static bool CanFollow([NotNullWhen(true)] SimpleQuestInfo? simpleInfo) =>
        !Lacks(Here, "World.Instance 가 null") && !Lacks(simpleInfo, "simpleInfo 가 null");

    private static QuestBase? FindQuest(SimpleQuestInfo? simpleInfo)
    {
        var quest = Me.QuestContainer.Find(simpleInfo);
        return Lacks(quest, "AutoPlayManager, QuestBase == null") ? null : quest;
    }

    /// <param name="id">A map's, or that of a dungeon which has a map of its own.</param>
    private static bool IsHere(int id) =>
        id == CurrentMapID || Design.GetData_DungeonInfo(id)?.PairMapID == CurrentMapID;

    private static void MarkCard(SimpleQuestInfo simpleInfo) =>
        Helper?.ShowProgressLoopFX<HelperCard_Quest>(card => simpleInfo.IsSame(card.GetSimpleInfo()));

    private static void HideQuestSigns()
    {
        AutoPlayBanner?.Hide();
        Helper?.HideProgressLoopFXAll();
    }

    private static void Accept(QuestBase quest)
    {
        if (quest.GetAcceptType() == QuestAcceptType.UserManual && !PrepareAccepting(quest))
            return;

        WorldScreen.CloseWindow(WinID.QuestInfo);
        Logic.Quest.QuestAcceptByUI(quest, showWindow: true, showAcceptButton: true);
    }

    /// <returns>
    /// False when the player has been told what is missing, or first hears the talk that goes before the quest.
    /// </returns>
    private static bool PrepareAccepting(QuestBase quest)
    {
        if (MyHero?.getLevel() < quest.GetOpenLevel())
            Prompts.Tell(T_AUTOPLAY_QUEST_LEVEL, quest.GetOpenLevel());
        else if (!Logic.Quest.IsCompletedMainQuest(quest.GetPrevMainQuestZParamID()))
            Logic.Quest.ShowUncompletedQuestMessage(quest.GetPrevMainQuestZParamID());
        else if (quest.GetStartTalkID() != 0)
            PlayStartTalk(quest);
        else
            return true;
        return false;
    }

    private static void PlayStartTalk(QuestBase quest)
    {
        var (quests, info) = (Me.QuestContainer, quest.GetSimpleInfo());
        quests.PlayOrHoldQuest(
            info,
            QuestState.Ready,
            () =>
            {
                if (TalkBoxManager.Instance?.Show(quest.GetStartTalkID(), TalkInfo.NoUnit, info, 0, false) == null)
                    quests.ReleaseHoldingQuest(info);
            }
        );
    }

    private bool TryLeaveToDungeon(SimpleQuestInfo simpleInfo)
    {
        if (!IsDungeonRun)
            return false;

        if (Logic.Quest.QuestCards.FirstOrDefault(card => card.IsActivatedProgressFX()) is { } followed)
        {
            DisableDungeonBattle();
            if (simpleInfo.IsSame(followed.GetSimpleInfo()))
                return true;
        }

        if (simpleInfo.QuestType != QuestType.DungeonAuto)
            return false;

        _EnableDungeonBattle(simpleInfo);
        return true;
    }

    private void Advance(SimpleQuestInfo simpleInfo, bool isDailyRun)
    {
        if (FindQuest(simpleInfo) is not { } quest)
            return;

        var (state, isOnTargetMap) = (quest.GetState(), IsHere(quest.GetTargetMapID()));
        if (
            quest.GetTargetMoveType() == QuestMoveType.UIPortal
            && state == (isOnTargetMap ? QuestState.Achieve : QuestState.Progress)
        )
            Logic.Quest.OnClickInvasionPortal(quest.GetSimpleInfo());
        else if (quest.GetTargetType() == QuestTargetType.EnemyAllianceKill && isOnTargetMap)
            Prompts.Tell(T_AUTOPLAY_QUEST_HUNT_HERE);
        else if (
            state == QuestState.Ready
            && quest.GetAcceptType() is QuestAcceptType.Auto or QuestAcceptType.UserManual
        )
            Accept(quest);
        else if (state == QuestState.Achieve && quest.GetCompleteNpcID() == 0)
            Complete();
        else if (!(IsDungeonRun ? TryFollowInDungeon(quest, simpleInfo) : TryFollowInField(simpleInfo, isDailyRun)))
            Prompts.Tell(T_AUTOPLAY_QUEST_NOT_HERE);

        void Complete()
        {
            WorldScreen.CloseWindow(WinID.QuestInfo);
            Logic.Quest.QuestCompleteByUI(quest, showWindow: true, showCompleteButton: true);
        }
    }

    private bool TryFollowInDungeon(QuestBase quest, SimpleQuestInfo simpleInfo)
    {
        var type = quest.GetTargetType();
        var clearsThisMap =
            type is QuestTargetType.DungeonBossKill or QuestTargetType.ModeClear or QuestTargetType.ModeEnter
            && IsHere(quest.GetTargetZParamID());
        var leadsHere = quest.GetTargetMoveType() == QuestMoveType.Dungeon && IsHere(quest.GetTargetOptionID());
        if (clearsThisMap || (leadsHere && type is QuestTargetType.MonsterKill or QuestTargetType.MonsterKillCollect))
            _EnableDungeonBattle(simpleInfo);
        else if (leadsHere)
            CreateQuest(simpleInfo);
        return clearsThisMap || leadsHere;
    }

    private bool TryFollowInField(SimpleQuestInfo simpleInfo, bool isDailyRun)
    {
        if (!InOpenZone && ModeType != GameMode.Type.OutLawField)
            return false;

        if (isDailyRun)
            Logic.Quest.RefreshProgressDailyHelperCard(simpleInfo);
        CreateQuest(simpleInfo);
        return true;
    }

    /// <summary>Sees to a quest that needs no brain, but a message, a request or a window.</summary>
    private bool TrySettle(QuestBase quest)
    {
        switch (quest.GetState())
        {
            case QuestState.MainRegister:
                Prompts.Tell(T_AUTOPLAY_QUEST_LEVEL, quest.GetOpenLevel());
                return true;
            case QuestState.Achieve
                when quest.GetTargetMoveType() == QuestMoveType.UIPortal
                    && !Logic.Map.IsLinkedMap((_ID_Map)quest.GetCompleteMapID()):
                Logic.Quest.OnClickInvasionPortal(quest.GetSimpleInfo());
                return true;
            case QuestState.Achieve:
                return quest.GetCompleteNpcID() == 0;
            case QuestState.Progress:
                return TryDivert(quest);
            default:
                return false;
        }
    }
}
