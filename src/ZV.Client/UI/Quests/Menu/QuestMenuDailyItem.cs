/*
 * Draws a daily or repeatable quest in the journal and acts on its buttons. Draw keeps the quest's
 * key in _simpleInfo and looks up the quest itself for the texts and states. The handlers are
 * attached once in OnCreate and read that field when tapped, so they follow whichever quest the
 * row shows. Two of the buttons go straight to Track, while the ticket button asks for
 * confirmation first.
 */
namespace ZV.UI;

/// <summary>A daily or repeatable quest, with the buttons to pursue it or to finish it with a ticket.</summary>
public sealed class QuestMenuDailyItem : QuestDailyCell<QuestMenuDailyCellData>
{
    private Label questLevel = null!;
    private SceneObject trackButton = null!;
    private SceneObject questStateProgressContainer = null!;
    private SceneObject autoDailyQuestButton = null!;
    private SceneObject suppressionButton = null!;
    private SceneObject _helperRegisterImg = null!;
    private BadgeItem badgeItem = null!;
    private SimpleQuestInfo? _simpleInfo;

    protected override void OnCreate()
    {
        base.OnCreate();
        trackButton.OnTap(Track);
        autoDailyQuestButton.OnTap(Track);
        suppressionButton.OnTap(AskToUseTicket);
    }

    protected override void Draw(QuestMenuDailyCellData cell)
    {
        _simpleInfo = cell.SimpleInfo;
        if (Me.QuestContainer.Find(_simpleInfo) is not { } quest)
            return;

        Describe(quest);
        var isRepeat = cell.TabType == WinQuestMenu.TabType.Repeat;
        questLevel.Enabled = isRepeat;
        questLevel.Text = isRepeat
            ? T_MAIN_MENU_REPEATQUEST_LIMITE_INFO.Text(quest.GetOpenLevel(), quest.GetOpenMaxLevel())
            : "";
        badgeItem.SetBadge(awaits: cell.SimpleInfo.IsActiveBadge);
        // A null answer leaves the image as it is.
        if (QuestLook.HasHelperCard(cell.SimpleInfo) is { } hasCard)
            _helperRegisterImg.SetActive(hasCard);

        var state = quest.ShownState;
        // A repeatable quest shows this button in each state. A daily one shows it only when
        // achieved or completed, and while in progress shows the progress container in its place.
        trackButton.SetActive(isRepeat || state is QuestState.Achieve or QuestState.Completed);
        questStateProgressContainer.SetActive(!isRepeat && state == QuestState.Progress);
        // An achieved quest offers its reward, and a completed one only says so. The default arm
        // is seen on repeatable quests, as the button is hidden for a daily one in progress.
        var (caption, face) = state switch
        {
            QuestState.Achieve => (T_COMMON_REWARD, ButtonFace.Accent),
            QuestState.Completed => (T_COMMON_COMPLETE, ButtonFace.Spent),
            _ => (T_COMMON_PROCESS, ButtonFace.Blue),
        };
        trackButton.SetCaption(caption);
        // A completed quest keeps its button visible but unusable, with a text that tells why.
        trackButton.SetUsable(state != QuestState.Completed, face, why: T_REFUSED_DONE);
        suppressionButton.SetCaption(T_COMMON_IMMEDIATELY_COMPLETE);
        suppressionButton.SetUsable(cell.EnableSuppression, ButtonFace.Accent, why: T_REFUSED_QUEST_RUNNING);
    }

    private void Track() => Logic.Quest.Track(_simpleInfo, WigQuestMenuDaily.TrackButtonCallback);

    private void AskToUseTicket()
    {
        // Looked up again at the tap, as the quest may have left the container since the row was
        // drawn. The answer to the prompt then acts on the quest found here.
        if (Me.QuestContainer.Find(_simpleInfo) is not { } quest)
            return;

        Prompts.Ask(
            T_POPUP_TITLE_DAILYQUEST_COMPLETE,
            T_POPUP_DESC_DAILYQUEST_COMPLETE,
            () => Logic.Quest.QuestCompleteClearTicket(quest),
            yes: T_COMMON_USE,
            no: T_COMMON_CANCEL
        );
    }
}
