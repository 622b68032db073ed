using Reason = ZV.EnterableFailReason;

namespace ZV.UI;

/// <summary>How the dungeon windows show recommendations, the way in, ranks and rewards.</summary>
internal static class DungeonLook
{
    public static void ShowRecommendation(
        Data_DungeonInfo dungeon,
        Label level,
        Label power,
        int? recommendedPower = null
    )
    {
        var needed = recommendedPower ?? dungeon.RecommandAttack;
        level.ShowNeed(dungeon.RecommandLevel, !DungeonEntry.IsAboveLevel(dungeon));
        power.ShowNeed(needed, !DungeonEntry.IsAbovePower(needed));
    }

    public static void ShowCost(Data_DungeonInfo dungeon, Picture icon, Label amount)
    {
        amount.Text = $"X {ServicePrices.EntryTickets(dungeon)}";
        icon.ShowCoin(DungeonEntry.TicketOf(dungeon));
    }

    /// <summary>The way in: its price, its button and its badge.</summary>
    /// <param name="closed">Why nobody can enter; null when the dungeon is open.</param>
    /// <param name="paused">It is open, but the button is grey, and tells by itself why it must wait.</param>
    public static void ShowEntry(
        Data_DungeonInfo dungeon,
        Picture icon,
        Label amount,
        SceneObject button,
        BadgeItem badge,
        string? closed,
        bool paused = false
    )
    {
        var isOpen = closed is null;
        ShowCost(dungeon, icon, amount);
        button.SetUsable(isOpen && !paused, ButtonFace.Accent, explains: isOpen, why: closed);
        badge.SetBadge(isOpen ? Me.DungeonManager.GetBadgeStateByDungeonID(dungeon.ID) : BadgeState.Hide);
    }

    /// <summary>The letter of the best rank reached, or nothing before the first clear.</summary>
    public static void ShowRank(this Sprite icon, ClearRankType rank) =>
        (icon.Enabled, icon.SpriteName) = (rank != ClearRankType.Rank_None, DungeonHelper.GetRankSpriteName(rank));

    public static string RewardCaption(bool firstClear) =>
        (firstClear ? T_WINDOW_REWARD_FIRST : T_WINDOW_REWARD_LIST).Text();

    /// <summary>What opens the dungeon, a line each, red where it is unmet.</summary>
    public static string Conditions(Data_DungeonInfo dungeon, List<Reason> unmet, bool withEarlierDungeon)
    {
        return string.Join('\n', Lines());

        IEnumerable<string> Lines()
        {
            if (dungeon.OpenHeroLevel > 0)
                yield return Line(Reason.Level, T_WINDOW_STORY_CONDITION_LEVEL.Text(dungeon.OpenHeroLevel));
            if (withEarlierDungeon && Design.GetData_DungeonInfo(dungeon.PreClearDungeon) is { } before)
                yield return Line(Reason.NotClearPreDungeon, $"{Names.Dungeon(before.ID)}:\n{ClearCondition(dungeon)}");
            if (Names.MainQuest(Realms.OpeningQuestOf(dungeon)) is { Title: not "" } quest)
                yield return Line(Reason.Quest, T_WINDOW_STORY_CONDITION_QUEST.Text(quest.Title));
        }

        string Line(Reason reason, string text) => unmet.Contains(reason) ? Formats.Unmet(text) : text;
    }

    /// <summary>The difficulty that must be cleared before this dungeon's.</summary>
    public static string ClearCondition(Data_DungeonInfo dungeon) =>
        (
            (_ID_TextTable)dungeon.DifficultyText switch
            {
                T_DUNGEON_DIFFICULT_HARD => T_WINDOW_STORY_CONDITION_NORMAL_DUNGEONCLEAR,
                T_DUNGEON_DIFFICULT_NIGHTMARE => T_WINDOW_STORY_CONDITION_NIGHTMARE_DUNGEONCLEAR,
                T_DUNGEON_DIFFICULT_HELL => T_WINDOW_STORY_CONDITION_HELL_DUNGEONCLEAR,
                _ => T_COMMON_NONE,
            }
        ).Text();

    /// <summary>Fills a list of item slots with what reward rows give at most.</summary>
    public static void ShowRewards(
        this UIReuseGrid grid,
        IEnumerable<Data_RewardGroupInfo> rewards,
        bool withAmounts = true
    ) =>
        grid.ShowSlots(
            rewards.Select(reward => new ChallengeTowerRewardItemCellData
            {
                RewardInfo = reward,
                zParamID = (_ID_Item)reward.RewardParam,
            }),
            (slot, record) => slot.ShowReward(record.RewardInfo, withAmounts ? record.RewardInfo.RewardMax : 0)
        );
}
