/*
 * Takes a quest from its offer to its hand-in. QuestAcceptAndComplete decides from the talk's
 * progress when the quest window opens; the window's answer goes to OnAcceptWindowAnswered or
 * OnCompleteWindowAnswered, which send the request. A successful answer changes the held quest
 * first, and only then do the redraw and the caller's callback run. Those callbacks lead on to
 * auto play: StartFollowing for the accepted quest, PrepareNext for its successor. Quick clear,
 * giving up, gimmicks and NPC talks have requests of their own.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

// Accepting, completing and giving up, through the quest window and the server.
public static partial class Quest
{
    private const string CompletionFailed = "_Req_QuestComplete 요청실패, errorResult:{0}/questZParamID:{1}";

    /// <summary>
    /// Null while the window is closed. InfoWindow is the one to use for opening it.
    /// </summary>
    private static WinQuestInfo? OpenInfoWindow => WorldScreen.IfOpen<WinQuestInfo>();

    /// <summary>
    /// Runs when a talk box opens and when it closes; the end of a quest's talk brings up its window.
    /// </summary>
    public static void QuestAcceptAndComplete(TalkInfo? info)
    {
        if (info is null)
            Logger.error("QuestAcceptAndComplete, info null");
        // A null info, logged above, leaves here together with talks that belong to no quest.
        if (info?.SimpleInfo is not { } about)
            return;
        if (Me.QuestContainer.Find(about) is not { } quest)
        {
            Logger.error("QuestAcceptAndComplete 해당 퀘스트를 찾을 수 없다, QuestZParamID:{0}", about.QuestZParamID);
            return;
        }

        // Decides whether this talk event brings up the window. Portrait and model talks do so on
        // closing, after the last talk or before a switch to another box type outside a cutscene
        // group. Bubbles and mini portraits do so on opening, at the first talk, or at the last
        // one if the quest still waits for its window.
        var show = info.BoxType switch
        {
            eTalkBoxType.Portrait or eTalkBoxType.Model => !info.IsOpening
                && (info.IsLastTalk || (info.NextBoxTypeIsNotSame && !info.IsCutSceneGroup)),
            eTalkBoxType.Quest => info.IsFinishedQuestTalk,
            eTalkBoxType.CutScene => info.IsLastTalk && !info.IsOpening,
            eTalkBoxType.Bubble or eTalkBoxType.MiniPortrait or eTalkBoxType.TutorialMiniPortrait => info.IsOpening
                && (info.IsStartTalk || (info.IsLastTalk && IsWaitingForWindow(about))),
            _ => false,
        };
        // Ready leads to accepting and Achieve to handing in; other states need no window. The
        // same flag governs window and button, so they appear together.
        if (quest.GetState() == QuestState.Ready)
            QuestAcceptByUI(quest, show, show);
        else if (quest.GetState() == QuestState.Achieve)
            QuestCompleteByUI(quest, show, show);
    }

    /// <summary>
    /// Window and button are separate switches, so a caller can add the button to a window that is
    /// already open. The answer callback remembers the quest it was opened for.
    /// </summary>
    public static void QuestAcceptByUI(QuestBase quest, bool showWindow, bool showAcceptButton)
    {
        if (InfoWindow(nameof(QuestAcceptByUI)) is not { } window)
            return;

        if (showWindow)
        {
            window.Open(quest);
            window.ButtonCallback = pressed => OnAcceptWindowAnswered(quest, pressed);
        }
        if (showAcceptButton)
            window.ShowAcceptButton();
    }

    public static void Req_QuestStart(QuestBase quest, Action? callback) =>
        Server.ReqQuestStart(
            quest.GetQuestType(),
            quest.GetQuestZParamID(),
            Prompts.Awaiting<Error_Quest, byte, int>(
                (result, _, _) =>
                {
                    if (result == Error_Quest.SUCCESS)
                    {
                        // Started before GetSimpleInfo is called, so the info saved as the
                        // priority quest is taken from the started quest.
                        quest.ProgressStart();
                        Me.QuestContainer.SetPriorityQuest(quest.GetSimpleInfo(), saveData: true);
                        if (quest.GetGroupType() == ZParamData_Ziv.QuestGroupType.QGT_Head)
                            BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_HeadQuest);
                    }
                    else if (!ExplainRefusal(result))
                    {
                        Logger.error("Req_QuestStart 요청실패, 알수없는 퀘스트 실패타입!!, {0}", result);
                    }
                    // Redrawn before the callback, so StartFollowing works on cards that already
                    // show the new state. The callback runs after a refusal too.
                    _RefreshUI();
                    callback?.Invoke();
                }
            )
        );

    public static void QuestCompleteByUI(QuestBase quest, bool showWindow, bool showCompleteButton)
    {
        Ui?.CloseViewMode();
        if (InfoWindow(nameof(QuestCompleteByUI)) is not { } window)
            return;

        if (showWindow)
        {
            window.Open(quest);
            window.ButtonCallback = pressed => OnCompleteWindowAnswered(quest, pressed);
        }
        if (showCompleteButton)
            window.ShowCompleteButton();
    }

    public static void QuestCompleteClearTicket(QuestBase quest)
    {
        Ui?.CloseViewMode();
        // The window is not opened here; it only has to exist for the request to be sent.
        if (InfoWindow("QuestCompleteByClearTicket") is not null)
            _Req_QuickClearQuest(quest, null);
    }

    /// <summary>Reports a gimmick that a running quest aims at; false when none does.</summary>
    public static void Req_Gimmick(QuestTargetType targetType, Gimmick gimmick, Action<bool>? callback)
    {
        // A wrong target type is logged and then falls through to the false answer at the end.
        if (targetType is not (QuestTargetType.MoveToGimmick or QuestTargetType.GimmickTouch))
        {
            Logger.error(
                "올바르지 않은 퀘스트타켓 타입 호출, targetType: {0}/targetZParamId:{1}",
                targetType,
                gimmick.GetGimmickZParamID()
            );
        }
        else if (AimingAt(targetType, gimmick).Any(quest => quest.GetState() == QuestState.Progress))
        {
            // The true answer waits for the server, and the return keeps the false one from
            // following it. A caller thus gets one answer: true later, or false at once.
            Server.ReqGimmick(gimmick.GetGimmickIdx(), () => callback?.Invoke(true));
            return;
        }
        callback?.Invoke(false);
    }

    public static void Req_NpcTalk(QuestType questType, int questZParamId)
    {
        // The wait is not tied to this request's answer; Res_NpcTalk has to be called to end it.
        Prompts.BeginWait();
        Server.ReqQuestNPCTalk(questType, questZParamId);
    }

    public static void Res_NpcTalk() => Prompts.EndWait();

    internal static void _Req_QuestComplete(QuestBase quest, Action<Error_Quest>? callback)
    {
        // Checked before the request. With a full inventory nothing is sent, and the callback does
        // not run.
        if (_CheckPopupInventoryFull(quest.GetRewardIndex()))
            return;

        Server.ReqQuestComplete(
            quest.GetQuestType(),
            quest.GetQuestZParamID(),
            Prompts.Awaiting<Error_Quest>(result =>
            {
                if (result == Error_Quest.SUCCESS)
                {
                    // Comes first, so the steps after it find the quest already completed.
                    quest.Completed();
                    RetryRegisteredMainQuest();
                    WorldScreen.QuickSlotBar?.RefreshIconAndStack();
                    _procAfterQuestCompleted(quest.GetQuestZParamID());
                }
                else if (!ExplainRefusal(result))
                {
                    Logger.error(CompletionFailed, result, quest.GetQuestZParamID());
                }
                // Called before the redraw, the reverse of Req_QuestStart, so what PrepareNext
                // changes is included in the refresh.
                callback?.Invoke(result);
                _RefreshUI();
            })
        );
    }

    internal static void _Req_QuickClearQuest(QuestBase quest, Action<Error_Quest>? callback) =>
        Server.ReqQuickClearQuest(
            quest.GetQuestType(),
            quest.GetQuestZParamID(),
            Prompts.Awaiting<Error_Quest, List<HeroQuestData>, List<ItemData>>(
                (result, records, items) =>
                {
                    if (result == Error_Quest.SUCCESS)
                    {
                        // Records of other types in the answer are skipped; only daily ones are
                        // applied to the quest.
                        foreach (var record in records.Where(record => TypeOf(record) == QuestType.Daily))
                            Apply(quest, record);
                        Items.updateItems(items);
                        OpenMenuWindow?.Close();
                    }
                    else if (result == Error_Quest.FAILED_QUICK_CLEAR_ITEM_SHORTAGE)
                    {
                        Prompts
                            .Notice(T_POPUP_DESC_DAILYQUEST__HAVE_NOT_QUICKCLEAR_TICKET)
                            ?.setButtonInfo(MessageBox.ButtonType._1, T_COMMON_CONFIRM);
                    }
                    else
                    {
                        Logger.error(CompletionFailed, result, quest.GetQuestZParamID());
                    }
                    callback?.Invoke(result);
                    _RefreshUI();
                }
            )
        );

    /// <summary>A quest given up is offered again from its start.</summary>
    internal static void _Req_SubQuestGiveUp(SimpleQuestInfo simpleInfo)
    {
        var (type, id) = (simpleInfo.QuestType, simpleInfo.QuestZParamID);
        // Only sub quests can be given up; other types are logged and nothing is sent.
        if (type != QuestType.Sub)
        {
            Logger.error("포기하려는 퀘스트가 보조퀘스트가 아닌다, questType:{0}/zparamId{1}", type, id);
            return;
        }

        Server.ReqQuestGiveUp(
            type,
            id,
            Prompts.Awaiting(() =>
            {
                // Auto play is stopped while the quest is still held, before it is replaced.
                if (IsAutoPlaying(simpleInfo))
                    AutoPlay?.DisableQuest(true);
                // The old quest has to go before its successor is created, or two with the same
                // type and id would be held. The new one starts from a fresh Ready record, so
                // earlier progress is lost.
                if (Me.QuestContainer.Find(type, id) is { } abandoned)
                    Me.QuestContainer.Remove(abandoned);
                Me.QuestContainer.Create(type, id)?.Ready(_CreateReadyTypeQuestData(type, id));
                _RefreshUI();
            })
        );
    }

    /// <summary>
    /// A missing window gives null, and null == false is false, so the quest counts as waiting only
    /// if the window exists and is inactive.
    /// </summary>
    private static bool IsWaitingForWindow(SimpleQuestInfo info) =>
        InfoWindow(nameof(QuestAcceptAndComplete))?.IsActive() == false && Me.QuestContainer.IsHoldQuest(info);

    private static WinQuestInfo? InfoWindow(string asker)
    {
        var window = WorldScreen.Window<WinQuestInfo>();
        if (window is null)
            Logger.error("{0}, WinQuestInfo null", asker);
        return window;
    }

    private static void StartFollowing(QuestBase quest)
    {
        // The main quest without a predecessor is never followed automatically, whatever the auto
        // accept setting.
        var isVeryFirst = quest.GetQuestType() == QuestType.Main && quest.GetPrevMainQuestZParamID() == 0;
        if (!quest.ShowAutoAcceptBox() || isVeryFirst || AutoPlay is not { IsAutoAccept: true } auto)
            return;

        // Hands the quest to auto play as a click on its card would. If it is a talk quest that
        // starts on the current map, quest following is switched off again right away.
        auto.QuestHelperClick(quest.GetSimpleInfo());
        if (quest.GetTargetType() == QuestTargetType.Talk && quest.GetStartMapID() == CurrentMapID)
            auto.DisableQuest(false);
    }

    /// <summary>
    /// Closes only the kinds listed; bubbles, mini portraits and cutscenes stay open.
    /// </summary>
    private static void CloseQuestTalks()
    {
        foreach (var kind in (eTalkBoxType[])[eTalkBoxType.Portrait, eTalkBoxType.Quest, eTalkBoxType.Model])
            TalkBoxManager.Instance?.Close(kind);
    }

    /// <summary>
    /// True means the player has been told, so the caller need not log the result.
    /// </summary>
    private static bool ExplainRefusal(Error_Quest result)
    {
        if (result == Error_Quest.FAILED_ITEM_STORAGE_SHORTAGE)
            Prompts.Notice(T_WINDOW_QUEST_COMPLETE_FAIL_TITLE, T_WINDOW_QUEST_COMPLETE_FAIL_BAG);
        else if (result == Error_Quest.FAILED_EVENT_OFF)
            Prompts.Notice(T_MB_EVENTQUEST_ENDMESSAGE);
        else
            return false;
        return true;
    }

    private static void OnAcceptWindowAnswered(QuestBase quest, bool pressed)
    {
        // The talks close on either answer; without the button press the quest just stays on
        // offer.
        CloseQuestTalks();
        if (!pressed)
            return;

        // The limit is checked before anything is sent. Tutorial quests start only in the field
        // and are not passed to auto play; all others go on to StartFollowing.
        if (quest.GetQuestType() == QuestType.Sub && IsSubQuestFull())
            Prompts.Notice(T_COMMON_QUEST, T_MESSAGE_BOX_SUB_QUEST_FULL);
        else if (quest.GetTargetType() != QuestTargetType.Tutorial)
            Req_QuestStart(quest, () => StartFollowing(quest));
        else if (InField)
            Req_QuestStart(quest, null);
        else
            Prompts.Tell(T_QUEST_PORTAL_ERROR);
    }

    private static void OnCompleteWindowAnswered(QuestBase quest, bool pressed)
    {
        CloseQuestTalks();
        // Guild quests are handed in through the guild.
        if (quest.GetQuestType() == QuestType.Guild)
            OpenInfoWindow?.Close();
        else if (pressed)
            _Req_QuestComplete(quest, _ => PrepareNext(quest));
    }

    private static void PrepareNext(QuestBase quest)
    {
        var (type, nextID) = (quest.GetQuestType(), quest.GetNextQuestZParamID());
        // A next id of 0 ends the line. The successor need not be held yet, so its accept type is
        // read from a newly built info.
        if (nextID != 0 && Me.QuestContainer.CreateQuestInfo(type, nextID).AcceptType == QuestAcceptType.FromNpc)
        {
            // Registered for an offer still to come. If the successor is already held and Ready,
            // that offer has passed, so it is checked right here.
            AutoPlay?.SetAutoAcceptFromNpcQuest(new(type, nextID));

            // The successor may have been offered before this answer came.
            if (Me.QuestContainer.Find(type, nextID) is { } next && next.GetState() == QuestState.Ready)
                CheckAutoPlayAcceptFormNpcQuest(next);
        }
        Map.ShowChannelInfo(IsSingleEventCompleted());
    }

    private static void _procAfterQuestCompleted(int quest_zparam_id)
    {
        if (
            quest_zparam_id == SharedConstants.BM_CONNECT_OPEN_AEGIS
            || quest_zparam_id == SharedConstants.BM_CONNECT_OPEN_BIDENT
        )
            BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_Connect);
    }

    /// <summary>
    /// Matches by the gimmick's ZParamID and not its own index, so a quest accepts each gimmick
    /// sharing that id. The quest's state is not looked at; callers that need a running quest test
    /// it themselves.
    /// </summary>
    private static IEnumerable<QuestBase> AimingAt(QuestTargetType targetType, Gimmick gimmick) =>
        Held.Where(quest =>
            quest.GetTargetType() == targetType && quest.GetTargetZParamID() == gimmick.GetGimmickZParamID()
        );
}
