/*
 * Shows one quest in full and keeps it as the selection that the give-up and track buttons act on.
 * ShowQuestMenuInfo looks the quest up in the player's container, sets the buttons from its state,
 * fills in the details and then marks the matching row in _itemList. A quest that the container
 * does not yield leads to the notice instead of the details, with both buttons refused.
 */
using static ZV.UI.QuestLook;

namespace ZV.UI;

// The selected quest: its story, rewards and buttons.
public sealed partial class WigQuestMenuMain
{
    private const int REWARD_GRID_HEIGHT_1 = 37;
    private const int REWARD_GRID_HEIGHT_2 = 50;

    private SceneObject noQuestNotice = null!;
    private SceneObject _details = null!;
    private SceneObject btnGiveUp = null!;
    private SceneObject btnTrack = null!;
    private Label labelQuestTitle = null!;
    private Label labelQuestLevel = null!;
    private Label labelHeroName = null!;
    private Label labelDesc = null!;
    private Picture _npcPortrait = null!;
    private ScrollView _uiScrollView = null!;
    private QuestRewards _rewards = null!;
    private SimpleQuestInfo? _seletedSimpleInfo;

    public void ShowQuestMenuInfo(SimpleQuestInfo? info)
    {
        _seletedSimpleInfo = info;
        var quest = Me.QuestContainer.Find(info);
        noQuestNotice.ShowInsteadOf(_details, quest is null);
        ShowButtons(quest);
        if (quest is not null)
            ShowDetails(quest);

        var cards = WorldScreen.HelperCards;
        foreach (var row in _itemList.Where(row => row.GetSimpleInfo() is not null))
        {
            row.ItemSelected(row.GetSimpleInfo()!.IsSame(info));
            row.ItemRegisterHelper(cards?.FindQuestHelperCard(row.GetSimpleInfo()) != null);
        }
    }

    public void SetupDungeonRewardData() => _rewards.ShowUnknown();

    private void ShowButtons(QuestBase? quest)
    {
        var state = quest?.GetState();
        btnGiveUp.SetActive(quest?.GetQuestType() != QuestType.Event);
        // Only a sub quest at the head of its group can be given up, and only in the Progress or
        // Achieve state.
        btnGiveUp.SetUsable(
            quest?.GetQuestType() == QuestType.Sub
                && quest.GetGroupType() == ZParamData_Ziv.QuestGroupType.QGT_Head
                && state is QuestState.Progress or QuestState.Achieve,
            why: quest is null ? T_REFUSED_NO_QUEST : T_REFUSED_QUEST_STAYS
        );

        // MainRegister has the accept caption like Ready but cannot be pressed. States not named
        // here, such as Progress, fall to the last case and stay usable.
        var (caption, face, enabled) = state switch
        {
            QuestState.Ready => (T_COMMON_ACCEPT, ButtonFace.Accent, true),
            QuestState.MainRegister or null => (T_COMMON_ACCEPT, ButtonFace.Accent, false),
            QuestState.Achieve => (T_COMMON_REWARD, ButtonFace.Blue, true),
            QuestState.Completed => (T_COMMON_COMPLETE, ButtonFace.Accent, false),
            _ => (T_COMMON_PROCESS, ButtonFace.Blue, true),
        };
        btnTrack.SetCaption(caption);
        var refusal = state switch
        {
            null => T_REFUSED_NO_QUEST,
            QuestState.Completed => T_REFUSED_DONE,
            _ => T_REFUSED_QUEST_LATER,
        };
        btnTrack.SetUsable(enabled, face, why: refusal);
    }

    private void ShowDetails(QuestBase quest)
    {
        (labelQuestTitle.Text, labelQuestTitle.Color) = (quest.NumberedTitle, ColorOf(quest.GetQuestType()));
        labelQuestLevel.Text = quest.GetOpenLevel() > 1 ? T_WINDOW_QUEST_LEVEL.Text(quest.GetOpenLevel()) : "";

        var giver = Design.GetData_Npc(quest.GetStartNpcID());
        labelHeroName.Text = giver is null ? "" : Names.Npc(giver.ID);
        _npcPortrait.ShowIcon(giver?.MiniPortrait is { Length: > 0 } portrait ? portrait : "Item/tempicon");

        labelDesc.Text = quest.Briefing;
        _uiScrollView.ResetPosition();
        _rewards.Show(quest.GetRewardIndex());
        // Comes after Show, since the spacing depends on whether the third figure is visible: 37
        // for three figures, 50 for two.
        _rewards.Spread(REWARD_GRID_HEIGHT_1, REWARD_GRID_HEIGHT_2);
    }

    private void AskToGiveUp()
    {
        // The quest is captured when the question is asked, so a refresh that moves the selection
        // while the prompt is open does not change which quest is given up.
        if (_seletedSimpleInfo is { } quest)
            Prompts.Ask(T_COMMON_QUEST, T_MESSAGE_BOX_QUEST_GIVE_UP, () => GiveUpButtonCallback?.Invoke(quest));
    }
}
