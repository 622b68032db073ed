/*
 * Draws one guild quest and offers the single action that fits it. Draw stores the record in
 * _guildQuestData, from which OfferedAction derives caption, face and action, both for drawing and
 * for a tap. The actions send the requests to take, abandon or recall the quest, and taking it
 * leads on to StartFollowing, which tracks it.
 */
using Shared;

namespace ZV.UI;

/// <summary>A guild quest: any member may take it, its holder may abandon it, and the master may recall it.</summary>
public sealed class QuestMenuGuildItem : RecordCell<QuestMenuGuildCellData>
{
    private Label questTitle = null!;
    private Label questTargetDesc = null!;
    private Label questStateDesc = null!;
    private QuestRewards _rewards = null!;
    private SceneObject _rewardBlock = null!;
    private SceneObject trackButton = null!;
    private SceneObject _helperRegisterImg = null!;
    private Sprite _progressImg = null!;
    /// <summary>
    /// Starts as an empty record, so that QuestID and OfferedAction can read it before the first
    /// draw.
    /// </summary>
    private GuildQuestData _guildQuestData = new();

    private static bool IsGrown => MyHeroData.Level >= Constant(_ID_ShareConstant.SECOND_CLASS_POSSIBLE_LEVEL);
    private int QuestID => _guildQuestData.GuildQuestZParamID;

    protected override void OnCreate()
    {
        base.OnCreate();
        // The offer is worked out anew at the tap, so it follows the state and the player's rank
        // at that moment. A null action does nothing.
        trackButton.OnTap(() => OfferedAction().Action?.Invoke());
    }

    protected override void Draw(QuestMenuGuildCellData cell)
    {
        if (cell.QuestData is not { } record)
            return;

        _guildQuestData = record;
        var quest = GuildQuestRow.Of(QuestID);
        // The grade picks the frame and the title's color. Any other grade, or a quest without a
        // row, keeps the sprite's present frame and gets a white title.
        var (frame, ink) = quest?.Grade switch
        {
            3 => ("window_35", "FFD940"),
            2 => ("window_09", "5DA9FF"),
            1 => ("window_34", "22CC92"),
            _ => (_progressImg.SpriteName, Formats.White),
        };
        (_progressImg.SpriteName, questTitle.Text) = (frame, (quest?.TitleWithMap).Tinted(ink));
        // The description is a format string: with 3 of 10 done, {0} becomes 3 and {1} becomes 10.
        // Without a row the text is empty.
        questTargetDesc.Text = string.Format(quest?.TargetDesc ?? "", record.ProgressCount, quest?.TargetValue);
        questStateDesc.Text =
            record.State == GuildQuestState.Ready
                ? T_DESC_GUILD_QUEST_OBTAIN_POSSIBLE.Text()
                : record.QuestproceedHeroName;
        _rewards.Show(quest?.RewardID ?? 0, QuestID);
        _rewardBlock.SetActive(Me.GuildContainer.GetGuildQuestRewardRemainCount() < 1);

        var (caption, face, action) = OfferedAction();
        trackButton.SetCaption(caption);
        // The action is null for a completed quest, or for one in another's hands when the player
        // is not the master, and the reason tells these two apart.
        trackButton.SetUsable(
            action is not null,
            face,
            why: record.State == GuildQuestState.Completed ? T_REFUSED_DONE : T_REFUSED_OTHER_ON_QUEST
        );
        // Only the hero who is on the quest sees the mark. A null answer leaves the image
        // untouched.
        if (QuestLook.HasHelperCard(cell.SimpleQuestInfo) is { } hasCard)
            _helperRegisterImg.SetActive(hasCard && IsMine(record));
    }

    private static bool IsMine(GuildQuestData record) =>
        record.State == GuildQuestState.Progress && IsMyHero(record.QuestproceedHeroIDX);

    private static void StartFollowing(int takenID)
    {
        Logic.Quest.Track(new(QuestType.Guild, takenID), WigGuildQuest.TrackButtonCallback);
        Logic.Quest.RefreshHelperCard();
    }

    /// <summary>
    /// The order of the cases matters: a master's own running quest matches IsMine first and is
    /// abandoned, while another member's is recalled. A ready quest keeps its action even below the
    /// needed level, so that the tap reaches Take, which explains the refusal.
    /// </summary>
    private (_ID_TextTable Caption, string Face, Action? Action) OfferedAction() =>
        _guildQuestData.State switch
        {
            GuildQuestState.Ready => (T_COMMON_ACCEPT, IsGrown ? ButtonFace.Accent : ButtonFace.Spent, Take),
            GuildQuestState.Completed => (T_COMMON_COMPLETE, ButtonFace.Spent, null),
            _ when IsMine(_guildQuestData) => (T_BUTTON_QUEST_ABANDON, ButtonFace.Danger, Abandon),
            GuildQuestState.Progress when Me.GuildContainer.IsGuildMaster => (
                T_BUTTON_QUEST_RECALL,
                ButtonFace.Blue,
                AskToRecall
            ),
            _ => (T_SYSTEM_MESSAGE_PARTY_DONT_OK_TITLE, ButtonFace.Spent, null),
        };

    private void Take()
    {
        // The level is checked first, then the number of quests this hero has in progress: with a
        // maximum of 1, a single one is enough to refuse another.
        if (!IsGrown)
            Prompts.Notice(T_COMMON_GUILD_QUEST, T_DESC_GUILD_QUEST_OBTAIN_IMPOSSIBLE_01);
        else if (
            Me.GuildContainer.GetGuildQuestList().Count(IsMine)
            >= Constant(_ID_ShareConstant.GUILD_QUEST_PROGRESS_COUNT_MAX)
        )
            Prompts.Notice(T_COMMON_GUILD_QUEST, T_DESC_GUILD_QUEST_OBTAIN_IMPOSSIBLE_03);
        else
            Logic.Guild.Req_GuildQuestRegist(QuestID, Me.GuildContainer.GetGuildQuestSeasonIDX(), StartFollowing);
    }

    private void Abandon() => Logic.Guild.Req_GuildQuestCancel(QuestID, Me.GuildContainer.GetGuildQuestSeasonIDX());

    private void AskToRecall()
    {
        // The cell may show another quest by the time the answer is given.
        var id = QuestID;
        var question = T_POPUP_DESC_GUILD_QUEST_RECALL_01.Text(
            GuildQuestRow.Of(id)?.TitleWithMap,
            _guildQuestData.QuestproceedHeroName
        );
        Prompts.Ask(
            T_COMMON_NOTICE,
            question,
            () => Logic.Guild.Req_GuildQuestRetrieve(id, Me.GuildContainer.GetGuildQuestSeasonIDX())
        );
    }
}
