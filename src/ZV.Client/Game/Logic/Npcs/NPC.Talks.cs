using ZV.UI;

namespace ZV.Logic;

public static partial class NPC
{
    private const float CoverFadeSeconds = 0.25f;
    private const float TalkSideStep = 0.2f;

    // In a narrow window the quest's text stands nearer to the speaker, who moves aside for each missing unit of
    // width.
    private const float MetersPerLostUnit = 0.0026f;

    // A greeting that takes the whole screen closes every window, so this NPC's quest list waits for its end.
    private static Npc? _greeter;
    private static bool _hidesUI;

    public static void NpcTalkButtonCallback()
    {
        if (Focused is not { } npc || !npc.IsInteractionNpc())
            return;

        var quests = Me.QuestContainer;
        if (
            quests.FindNpcQuestOne(npc.GetZParamID(), checkProgressCard: true) is { } quest
            && quest.GetState() is QuestState.Ready or QuestState.Achieve
        )
        {
            TalkAbout(npc, quest);
        }
        else if (WorldScreen.IfOpen(WinID.QuestInfo) is not null || WorldScreen.IfOpen(WinID.NpcQuestList) is not null)
        {
            // Only a bubble leaves the window open.
            TalkBoxManager.Instance?.ShowSimpleBubble(TextInfo.Talk.Desc.Of((int)npc.GetBaseTalkID()), npc.getHandle());
            return;
        }
        else
        {
            _greeter = Say(npc.GetBaseTalkID()) is TwoSidedDialogue ? npc : null;
            // The dialogue shows the speaker large beside its text, so the one in the world is hidden.
            _greeter?.hide(UnitVisibleKey.Talk);
            if (_greeter is null)
                ListQuestsOf(npc);
        }
        Face(npc);
    }

    public static void TalkBoxOpenedCallback(TalkInfo info)
    {
        if (info is { IsStartTalk: true, BoxType: eTalkBoxType.Portrait or eTalkBoxType.Model or eTalkBoxType.Quest })
        {
            if (info.BoxType == eTalkBoxType.Quest)
                _npcCloseup(
                    UnitWith(info.UnitIDX) as Npc,
                    TalkSideStep + Math.Max(0, Canvas.DesignWidth - Canvas.Width) * MetersPerLostUnit,
                    null
                );
            else
                _HideUIByTalk();
            AutoPlay?.StopAll(false);
            Control?.ForceStop();
        }
        Quest.QuestAcceptAndComplete(info);
    }

    public static void TalkBoxClosedCallback(TalkInfo info)
    {
        var endsScene = (info.NextBoxTypeIsNotSame && !info.IsCutSceneGroup) || info.IsLastTalk || info.IsForceClosed;
        if (endsScene && info.BoxType is eTalkBoxType.Portrait or eTalkBoxType.Model)
            _ShowUIByTalk();
        else if (endsScene && info.BoxType == eTalkBoxType.Quest)
            _resetNpcCloseup();

        if (endsScene && info.BoxType is eTalkBoxType.Portrait or eTalkBoxType.Model)
        {
            _greeter?.show(UnitVisibleKey.Talk);
            NpcManager.Instance?.CheckingFocusNpc();
            if (_greeter is { } greeter && greeter == Focused && !info.IsForceClosed)
                ListQuestsOf(greeter);
            _greeter = null;
        }

        if (info.IsLastTalk)
            BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_EndTalk, [(int)info.TalkID]);
        Quest.QuestAcceptAndComplete(info);
    }

    /// <summary>Gives the display back after a talk that was closed without its callback.</summary>
    public static void BreakOffTalk()
    {
        if (InCutscene || !_hidesUI)
            return;

        _resetNpcCloseup();
        _greeter?.show(UnitVisibleKey.Talk);
        _greeter = null;
    }

    private static void ListQuestsOf(Npc npc)
    {
        if (Me.QuestContainer.GetNpcQuestList(npc.GetZParamID()) is { Count: > 0 } offered)
            WorldScreen.Window<WinNpcQuestList>()?.Open(offered, npc.GetName());
    }

    private static TalkBox? Say(_ID_Talk talk, SimpleQuestInfo? quest = null) =>
        Focused is { } npc ? TalkBoxManager.Instance?.Show(talk, npc.getHandle(), quest, 0, false) : null;

    private static void TalkAbout(Npc npc, QuestBase quest)
    {
        var (info, state) = (quest.GetSimpleInfo(), quest.GetState());
        Me.QuestContainer.PlayOrHoldQuest(
            info,
            state,
            () =>
            {
                var talk = state == QuestState.Achieve ? quest.GetCompleteTalkID() : quest.GetStartTalkID();
                // The hero may have gone on to someone else while it waited.
                if (Focused != npc || Say(talk, info) is null)
                    Me.QuestContainer.ReleaseHoldingQuest(info);
            }
        );
    }

    private static void BehindCover(Action covered, Action uncovered) =>
        Ui?.ShowFadingCover(
            false,
            CoverFadeSeconds,
            () =>
            {
                covered();
                Ui?.HideFadingCover(CoverFadeSeconds, uncovered);
            }
        );

    private static void _npcCloseup(Npc? npc, float right_offset, Action? fadein_callback)
    {
        _HideUIByTalk();
        if (npc is null || Rig is not { } rig)
            return;

        rig.changeMode(Me.CurrentHeroID, CameraMode.Npc);
        Alliance.RefreshAliianceFX(MyHeroRef);
        if (Design.GetData_Npc(npc.GetZParamID()) is not { } row)
        {
            Logger.error(
                "NpcCloseup 기능을 사용해야 하는데 타겟인 NpcID : {0} 를 vur 데이터에서 찾을 수 없다.",
                npc.GetZParamID()
            );
            return;
        }

        rig.setFollowTarget(
            npc.getPosition() + Vector3.Up * row.CameraCloseupHeight.Unscaled() - npc.GetOriginRight() * right_offset,
            false
        );
        rig.setDirection(-npc.GetOriginDirection(), 0, true, 0);
        NpcManager.Instance?.RotationByForceTarget(new NpcRef(npc), rig.CurrentCamera?.Transform);
        fadein_callback?.Invoke();
    }

    private static void _resetNpcCloseup()
    {
        if (Rig is { } rig && MyHero is { } hero)
        {
            rig.changeMode(Me.CurrentHeroID, rig.getLastCameraMode());
            Alliance.RefreshAliianceFX(MyHeroRef);
            rig.setFollowTarget(MyHeroRef, true);
            rig.setDofHeroFocus(hero);
            rig.setDirection(hero.getDirection(), 0, true, 0);
        }
        _ShowUIByTalk();
        NpcManager.Instance?.RotationByForceTarget(null, null);
    }

    private static void _HideUIByTalk()
    {
        _hidesUI = true;
        Stage.HideInterface();
        Ui?.RefreshShieldHelper();
        TalkBoxManager.Instance?.CloseImmediately(eTalkBoxType.Bubble, false);
        TalkBoxManager.Instance?.CloseImmediately(eTalkBoxType.MiniPortrait, false);
    }

    private static void _ShowUIByTalk()
    {
        _hidesUI = false;
        Control?.enable(false);
        Ui?.LowerShield();
        Stage.ShowInterface();
    }
}
