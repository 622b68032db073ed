/*
 * Turns a quest's type, state and target into the colours and texts that quest windows display.
 * The extension members build on each other: Briefing includes TargetText, which fills in the
 * progress figures. Nothing is stored here, so each read works from the current quest and hero
 * level.
 */
namespace ZV.UI;

/// <summary>How every window words, colours and marks quests.</summary>
internal static class QuestLook
{
    public static Color ColorOf(QuestType type) =>
        type switch
        {
            QuestType.Main or QuestType.DungeonAuto => Constants.COLOR_QUEST_MAIN,
            QuestType.Daily => Constants.COLOR_QUEST_DAILY,
            QuestType.Repeat => Constants.COLOR_QUEST_REPEAT,
            QuestType.Event => Constants.COLOR_QUEST_EVENT,
            QuestType.Guild => Constants.COLOR_QUEST_GUILD,
            _ => Constants.COLOR_QUEST_SUB,
        };

    /// <summary>Null, and a complaint, on a screen without helper cards.</summary>
    public static bool? HasHelperCard(SimpleQuestInfo? quest)
    {
        // Callers must tell null from false: false means that the screen has cards but none for
        // this quest.
        if (WorldScreen.HelperCards is { } cards)
            return cards.FindQuestHelperCard(quest) != null;

        Logger.error(
            "퀘스트윈도우를 이용하려면 카드매니저가 함께 있어야 하는데 없다. 점령전, 팀전투, 데스매치 같은경우는 없을 수 있으니 무시."
        );
        return null;
    }

    extension(QuestBase quest)
    {
        public QuestState ShownState => Logic.Quest.CheckQuestStateForUI(quest.GetTargetType(), quest.GetState());

        public string NumberedTitle =>
            quest.GetQuestNum() is { Length: > 0 } number ? $"{number} {quest.GetTitle()}" : quest.GetTitle();

        public string TitleWithMap => $"{quest.GetTitle()} [{Names.Map(quest.GetTargetMapID())}]";

        // With the description "{0}/{1}" and a target of 10, a sub quest that stands at 4 reads
        // 4/10, while a guild quest reads 10/10 because both figures are the target.
        public string TargetText =>
            string.Format(
                quest.GetTargetDesc(),
                quest.GetQuestType() == QuestType.Guild ? quest.GetTargetValue() : quest.CurrentTargetValue,
                quest.GetTargetValue()
            );

        /// <summary>The description, then where to do what, then the level it is meant for.</summary>
        public string Briefing
        {
            get
            {
                var place =
                    quest.GetTargetType() == QuestTargetType.Tutorial
                        ? T_WINDOW_QUEST_TUTORIAL.Text()
                        : Names.Map(quest.GetTargetMapID());
                var objective = $"{T_WINDOW_QUEST_OBJECTIVE.Text()} {(place == "" ? "" : $"[{place}]")}";
                var story = quest.GetDescription() is { Length: > 0 } description ? $"{description}\n\n" : "";
                var text = $"{story}{objective}\n{quest.TargetText}\n\n";

                var level = quest.GetRecommandLevel();
                // For a recommended level of 12, a hero of level 11 sees the figure in the alert
                // style and one of level 12 sees it plain. A level of 1 or less is left out.
                var shown = MyHeroData.Level < level ? Formats.Alert($"{level}") : $"{level}";
                return level > 1 ? $"{text}{T_COMMON_LIMIT_LEVEL.Text()} {shown}" : text;
            }
        }
    }
}
