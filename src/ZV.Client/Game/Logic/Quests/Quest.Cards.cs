/*
 * Keeps the HUD quest cards in step with the held quests. RefreshHelperCard walks the kinds in
 * _cardKinds and takes the first entry _CreateHelperList yields for each; ShowOnCard then fills
 * that kind's card or hides it. To fill it, _HelperCreateOrUpdate looks the quest up again for its
 * title, goal and portal flag, and UpdateCard reuses the card of that kind or creates one. Touches
 * go through ClickHelperCardButton, whose pause flag and parked touch live on the card manager and
 * not here.
 */
using ZV.UI;
using HelperType = ZV.UI.HelperCard_Quest.HelperType;

namespace ZV.Logic;

// The HUD has one card for each kind of quest, showing the first of that kind. Cards are hidden, never destroyed.
public static partial class Quest
{
    /// <summary>
    /// Enumeration follows insertion order, so this is also the order in which RefreshHelperCard
    /// fills the cards. _CreateHelperList indexes it directly, so a kind without an entry throws
    /// KeyNotFoundException there once the result is requested and a quest is tested.
    /// </summary>
    private static readonly OrderedDictionary<HelperType, QuestType> _cardKinds = new()
    {
        [HelperType.DungeonAuto] = QuestType.DungeonAuto,
        [HelperType.Main] = QuestType.Main,
        [HelperType.Sub] = QuestType.Sub,
        [HelperType.Daily] = QuestType.Daily,
        [HelperType.Repeat] = QuestType.Repeat,
        [HelperType.Event] = QuestType.Event,
        [HelperType.Guild] = QuestType.Guild,
    };

    /// <summary>
    /// In these modes RefreshHelperCard returns early and neither fills nor hides a card, so cards
    /// already shown stay as they are.
    /// </summary>
    internal static bool ModeHasCards => ModeType is not (GameMode.Type.Dungeon_Guild or GameMode.Type.MultiRaid);

    /// <summary>
    /// Empty rather than null while there is no card manager, so callers can query it without a
    /// check.
    /// </summary>
    internal static IEnumerable<HelperCard_Quest> QuestCards =>
        WorldScreen.HelperCards?.GetAllHelperCardList<HelperCard_Quest>() ?? [];

    private static WigMainHelper? Helper => WorldScreen.Widget<WigMainHelper>();

    public static void RefreshHelperCard()
    {
        if (Helper is null || !ModeHasCards)
            return;

        foreach (var type in _cardKinds.Keys)
            ShowOnCard(_CreateHelperList(type).FirstOrDefault(), type);
    }

    /// <summary>
    /// Touches the daily card alone and does not ask ModeHasCards; null hides the card.
    /// </summary>
    public static void RefreshProgressDailyHelperCard(SimpleQuestInfo? simpleInfo) =>
        ShowOnCard(simpleInfo, HelperType.Daily);

    /// <summary>
    /// Runs a card's touch and starts a pause. A card touched meanwhile parks its touch, which runs afterwards.
    /// </summary>
    public static void ClickHelperCardButton(Action? touch_callback)
    {
        // Without a card manager, or during the pause, the given touch is dropped here; parking it
        // is left to whoever sets healperCardDelayTouchCallback.
        if (WorldScreen.HelperCards is not { touch_delay: false } cards)
            return;

        cards.touch_delay = true;
        CoroutineDelegate.Instance.startTimer(
            SharedConstants.QUEST_AUTOMOVE_WAITING_TIME,
            () =>
            {
                // The parked touch is taken out and both fields are cleared before it runs. It may
                // come back through ClickHelperCardButton, which would refuse it while the flag is
                // up, and clearing afterwards would wipe the pause it had just started.
                var parked = cards.healperCardDelayTouchCallback;
                (cards.touch_delay, cards.healperCardDelayTouchCallback) = (false, null);
                parked?.Invoke();
            }
        );
        touch_callback?.Invoke();
    }

    /// <summary>While the cards are folded away, an icon tells that one of them is complete.</summary>
    internal static void RefreshAchieveIcon()
    {
        if (Helper is { } helper)
            helper.AchieveIcon.SetActive(helper.FindCompleteQuest() && WigMainHelper.IsFolded);
    }

    internal static IEnumerable<SimpleQuestInfo> _CreateHelperList(HelperType type)
    {
        // The query is lazy: quest states are read when the caller enumerates, not when this
        // method returns.
        var known = Held.Where(quest => quest.GetState() != QuestState.None);
        // The dungeon card stands for no single quest. Each known quest yields the same entry with
        // id 0, so the card appears only inside a dungeon and only while at least one held quest
        // has a state other than None.
        if (type == HelperType.DungeonAuto)
            return known
                .Where(_ => InDungeon)
                .Select(_ => new SimpleQuestInfo(QuestType.DungeonAuto, 0) { QuestState = QuestState.Progress });

        return known
            .Where(quest =>
                quest.GetQuestType() == _cardKinds[type] && quest.GetState() != QuestState.Completed && HasCard(quest)
            )
            .Select(quest => new SimpleQuestInfo(quest.GetQuestType(), quest.GetQuestZParamID())
            {
                QuestState = quest.GetState(),
            });
    }

    private static void ShowOnCard(SimpleQuestInfo? info, HelperType type)
    {
        if (info is null)
            _RemoveHelperCardAll(type);
        else
            _HelperCreateOrUpdate(info, type);
    }

    /// <summary>
    /// A daily quest that counts cleared daily quests gets no card. A guild quest gets one only if
    /// the guild's list has the same id taken on by the player's own hero.
    /// </summary>
    private static bool HasCard(QuestBase quest) =>
        quest.GetQuestType() switch
        {
            QuestType.Daily => quest.GetTargetType() != QuestTargetType.DailyQuestClear,
            QuestType.Guild => Me
                .GuildContainer.GetGuildQuestList()
                .Exists(entry =>
                    entry.GuildQuestZParamID == quest.GetQuestZParamID() && IsMyHero(entry.QuestproceedHeroIDX)
                ),
            _ => true,
        };

    private static void _HelperCreateOrUpdate(SimpleQuestInfo simpleInfo, HelperType helperType)
    {
        // Handled before the lookup, because the dungeon entry's id 0 names no held quest.
        if (helperType == HelperType.DungeonAuto)
        {
            UpdateCard(helperType, DungeonTitle(), T_HELPER_CARD_DUNGEON_OBJECTIVE.Text(), simpleInfo, false);
            return;
        }
        if (Me.QuestContainer.Find(simpleInfo) is not { } quest)
            return;

        // The card gets the state meant for display, while the portal test below reads the quest's
        // real state. An achieved talk quest thus shows as Progress but still counts as Achieve
        // there.
        SimpleQuestInfo shown = new(simpleInfo.QuestType, simpleInfo.QuestZParamID)
        {
            QuestState = CheckQuestStateForUI(quest.GetTargetType(), simpleInfo.QuestState),
        };
        // A portal quest in progress offers the portal from anywhere. Once achieved it does so
        // only on its target map, for the way back: with target map 12 the flag is true on map 12
        // and false on map 3.
        var byPortal =
            quest.GetTargetMoveType() == QuestMoveType.UIPortal
            && (
                quest.GetState() == QuestState.Progress || (quest.GetState() == QuestState.Achieve && IsOnMapOf(quest))
            );
        UpdateCard(helperType, quest.GetTitle(), GoalText(quest), shown, byPortal);
    }

    private static void UpdateCard(HelperType type, string title, string goal, SimpleQuestInfo info, bool byPortal)
    {
        var card = QuestCards.FirstOrDefault(card => card.GetHelperType() == type);
        // Must be read before the creation below assigns card, or a new card could not be told
        // from a reused one.
        var isNew = card is null;
        var look = type == HelperType.Event ? HelperCard.Type.EventQuest : HelperCard.Type.Quest;
        card ??= WorldScreen.HelperCards?.CreateHelperCard<HelperCard_Quest>(
            look,
            HelperCardManager.HelperAttachLine.Top,
            true
        );
        if (card is null)
            return;

        card.Init(type);
        card.HelperInfoUpdate(title, goal, info, byPortal);
        // A reused card may have been hidden by _RemoveHelperCardAll, so it has to be shown again.
        card.SetShown(true);
        Helper?.Reposition(isNew);
    }

    private static string DungeonTitle() => Names.DungeonWithDifficulty(CurrentMapID);

    private static string GoalText(QuestBase quest)
    {
        // The description is a format string taking the current value as {0} and the target as
        // {1}: "{0}/{1}" with 3 and 10 gives "3/10". A malformed one is logged and yields an empty
        // goal, so the card still appears with its title.
        try
        {
            return string.Format(quest.GetTargetDesc(), quest.CurrentTargetValue, quest.GetTargetValue());
        }
        catch (FormatException)
        {
            Logger.error("퀘스트테이블 TargetDesc 포맷이 잘못되었다, questZParamId:{0}", quest.GetQuestZParamID());
            return "";
        }
    }

    private static void _RemoveHelperCardAll(HelperType type)
    {
        var cards = QuestCards.Where(card => card.GetHelperType() == type).ToList();
        cards.ForEach(card => card.SetShown(false));
        // The layout is redone only if this kind has a card at all.
        if (cards.Count > 0)
            Helper?.Reposition(true);
    }
}
