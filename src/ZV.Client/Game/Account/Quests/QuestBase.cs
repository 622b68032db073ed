using Shared;
using ZV.UI;

namespace ZV;

/// <summary>One quest of the hero, stepping from offered to completed as the server reports.</summary>
public abstract partial class QuestBase
{
    private QuestInfo _info = null!;
    private SimpleQuestInfo _simpleInfo = null!;

    public int CurrentTargetValue { get; private set; }

    public HeroQuestData CurrentQuestData =>
        new()
        {
            QuestCategory = (byte)GetQuestType(),
            QuestZParamID = GetQuestZParamID(),
            ProgressCount = CurrentTargetValue,
            State = (Shared.QuestState)GetState(),
        };

    internal bool IsOnTargetMap => _info.TargetMapID == CurrentMapID;

    /// <summary>Whether each step towards the goal is told to the player.</summary>
    protected virtual bool AnnouncesProgress => true;

    private bool IsRepeating => GetState() == QuestState.Completed && GetQuestType() == QuestType.Repeat;

    public SimpleQuestInfo GetSimpleInfo() => _simpleInfo;

    public QuestState GetState() => _simpleInfo.QuestState;

    public virtual void Init(QuestInfo info)
    {
        _info = info;
        _simpleInfo = new(info.QuestType, info.QuestZParamID);
        if (info is { AcceptType: QuestAcceptType.FromNpc, StartNpcID: 0 })
            Logger.error("퀘스트가 npc 수락인데 퀘스트 테이블 npcID설정을 안했다, Title:{0}", info.Title);
    }

    /// <summary>Puts the quest where it stood, without a word to the player.</summary>
    internal void Restore(QuestState state, int count) => (_simpleInfo.QuestState, CurrentTargetValue) = (state, count);

    public virtual void Ready(HeroQuestData data)
    {
        if (!Allows(GetState() == QuestState.MainRegister, "퀘스트Ready, 이전 상태값이 잘못되었다.Title:{0}/{1}"))
            return;

        var tooEarly = (QuestType)data.QuestCategory == QuestType.Main && Me.CurrentHeroTotalLevel < _info.OpenLevel;
        _simpleInfo.QuestState = tooEarly ? QuestState.MainRegister : QuestState.Ready;
        if (!tooEarly && _info.AcceptType == QuestAcceptType.Auto)
            Me.QuestContainer.PlayOrHoldQuest(_simpleInfo, QuestState.Ready, ShowOffer);
        PostChange();
    }

    public virtual void ProgressStart()
    {
        if (
            !Allows(
                GetState() == QuestState.Ready || IsRepeating,
                "퀘스트ProgressStart, 이전 상태값이 잘못되었다.Title:{0}/{1}"
            )
        )
            return;

        _simpleInfo.QuestState = QuestState.Progress;
        // A talk that was asked for meanwhile has nothing left to end in.
        Me.QuestContainer.ReleaseHoldingQuest(_simpleInfo);
        Announce(T_QUEST_ACCEPT.Text(_info.Title));
        PostChange();
    }

    public virtual void Progress(int currTargetCount)
    {
        if (
            !Allows(
                GetState() == QuestState.Progress || IsRepeating,
                "퀘스트Progress, 이전 상태값이 잘못되었다.Title:{0}/{1}"
            )
        )
            return;

        CurrentTargetValue = currTargetCount;
        _simpleInfo.QuestState = QuestState.Progress;
        AnnounceCount(currTargetCount);
        PostChange();
    }

    public virtual void Achieve(int currTargetCount)
    {
        if (!Allows(GetState() == QuestState.Progress, "퀘스트Achieve, 이전 상태값이 잘못되었다.Title:{0}"))
            return;
        if (currTargetCount != _info.TargetValue)
            Logger.error(
                "퀘스트Achieve, 완료개수가 틀리다. Title:{0}/curr:{1}/tar:{2}",
                _info.Title,
                currTargetCount,
                _info.TargetValue
            );

        CurrentTargetValue = _info.TargetValue;
        _simpleInfo.QuestState = QuestState.Achieve;
        if (_info.CompleteNpcID == 0 && (_info.TargetMoveType != QuestMoveType.UIPortal || IsOnHomeField()))
            OfferCompletion();
        AnnounceCount(currTargetCount);
        PostChange();
    }

    public virtual void Completed()
    {
        if (!Allows(GetState() == QuestState.Achieve, "퀘스트Completed, 이전 상태값이 잘못되었다.Title:{0}/{1}"))
            return;

        CurrentTargetValue = _info.TargetValue;
        _simpleInfo.QuestState = QuestState.Completed;
        Me.QuestContainer.ReleaseHoldingQuest(_simpleInfo);
        Announce(T_QUEST_COMPLETE.Text(_info.Title));
        PostChange();
    }

    private static void Announce(string text)
    {
        if (Here is { LoadCompleted: true } world)
            world.SystemMsgDeliverer.PushSystemMessage(text, soundName: "", outputChat: false);
    }

    private static bool IsOnHomeField() => Logic.Map.IsOurAllianceMap() && ModeType == GameMode.Type.Field;

    // A quest just built from a server record may jump to any state.
    private bool Allows(bool followsState, string refusal)
    {
        if (followsState || GetState() == QuestState.None)
            return true;

        Logger.error(refusal, _info.Title, GetState());
        return false;
    }

    private void ShowOffer()
    {
        if (_info.StartTalkID == 0)
            Logic.Quest.QuestAcceptByUI(this, showWindow: true, showAcceptButton: true);
        else
            Talk(_info.StartTalkID);
    }

    // Its window would cover the attack buttons in mid-fight and the result of a run, so it waits. Touching the quest's
    // card opens it at once.
    private void OfferCompletion()
    {
        // A lesson keeps the hero on its map until the quest is handed in, so it cannot wait for a free moment.
        if (_info.TargetType == QuestTargetType.Tutorial || IsHeroFree())
            Offer();
        else
            CoroutineDelegate.Instance.When(
                IsHeroFree,
                () =>
                {
                    var isShown = WorldScreen.IfOpen<WinQuestInfo>()?.GetSimpleQuestInfo() == _simpleInfo;
                    if (!isShown && GetState() == QuestState.Achieve && Me.QuestContainer.Find(_simpleInfo) == this)
                        Offer();
                }
            );

        void Offer() => Me.QuestContainer.PlayOrHoldQuest(_simpleInfo, QuestState.Achieve, ShowCompletion);

        static bool IsHeroFree() =>
            Here is not { NowPlaying: false }
            && ModeType is GameMode.Type.None or GameMode.Type.Field
            && (MyHero is not { } hero || (!hero.IsFighting && !hero.isCorpse()));
    }

    private void ShowCompletion()
    {
        if (_info.CompleteTalkID == 0 || _info.TargetType == QuestTargetType.Tutorial)
            Logic.Quest.QuestCompleteByUI(this, showWindow: true, showCompleteButton: true);
        else
            Talk(_info.CompleteTalkID);
    }

    private void Talk(_ID_Talk talk)
    {
        if (TalkBoxManager.Instance?.Show(talk, TalkInfo.NoUnit, _simpleInfo, prevTalkId: 0, isMute: false) is null)
            Me.QuestContainer.ReleaseHoldingQuest(_simpleInfo);
    }

    private void PostChange()
    {
        if (GetQuestType() == QuestType.Main)
            MessageCenter.Instance.Post(null, new Message_MainQuestChanged { SimpleQuestInfo = _simpleInfo });
        else if (GetQuestType() == QuestType.Sub)
            MessageCenter.Instance.Post(null, new Message_SubQuestChanged { SimpleQuestInfo = _simpleInfo });
    }

    private void AnnounceCount(int count)
    {
        if (AnnouncesProgress)
            Announce(string.Format(_info.TargetDesc, count, _info.TargetValue));
    }
}
