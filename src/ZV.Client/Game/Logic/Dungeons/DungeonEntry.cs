using ZV.UI;

namespace ZV;

/// <summary>Whether the hero can and should enter a dungeon, and the steps from an enter button into it.</summary>
internal static class DungeonEntry
{
    /// <summary>
    /// Why the hero can enter neither a dungeon nor a match now: dead, or without room for what is earned there.
    /// </summary>
    public static _ID_TextTable? EntryRefusalText(bool mayBeDead = false) =>
        !mayBeDead && MyHero?.isCorpse() == true ? T_MB_MESSAGE_CANTENTER_MODE_HERO_DIE
        : Me.CurrencyContainer.IsCurrencyFull(CurrencyType.Gold) ? T_MB_MESSAGE_CANTENTER_MODE_GOLD_MAX
        : Holdings.IsBagFull ? T_MB_MESSAGE_CANTENTER_MODE_LACK_BAG
        : null;

    public static CurrencyType TicketOf(Data_DungeonInfo dungeon) =>
        CurrencyContainer.ConvertToCurrencyType(CostType.CT_ModeTicket, dungeon.EnterCost);

    public static int EntriesLeft(Data_DungeonInfo dungeon) =>
        Me.DungeonManager.GetEnterableDungeonInfo((_ID_DungeonInfo)dungeon.ID)?.enterRemainCount ?? 0;

    /// <summary>The hero has the level, the quest and the earlier dungeon that this one asks for.</summary>
    public static bool IsUnlocked(_ID_DungeonInfo dungeon, List<EnterableFailReason>? unmet = null) =>
        Me.DungeonManager.EnterableDungeonPortalCheck(dungeon, MyHeroData.Level, unmet);

    /// <summary>What this dungeon still asks for; null when it is open.</summary>
    public static string? LockOf(Data_DungeonInfo dungeon)
    {
        List<EnterableFailReason> unmet = [];
        if (IsUnlocked((_ID_DungeonInfo)dungeon.ID, unmet))
            return null;

        return unmet.FirstOrDefault() switch
        {
            EnterableFailReason.Level => T_SYSTEM_MESSAGE_MUST_COMPLETE_LEVEL.Text(dungeon.OpenHeroLevel),
            EnterableFailReason.Quest when Names.MainQuest(Realms.OpeningQuestOf(dungeon)) is { } quest =>
                T_REFUSED_DUNGEON_QUEST.Text(quest.Title),
            EnterableFailReason.NotClearPreDungeon
                when Design.GetData_DungeonInfo(dungeon.PreClearDungeon) is { } earlier =>
                T_SYSTEM_MESSAGE_MUST_COMPLETE_PREDUNGEON.Text(Names.DungeonWithDifficulty(earlier.ID)),
            _ => T_MB_MESSAGE_CANTENTER_NOT_OPEN.Text(),
        };
    }

    public static bool IsAboveLevel(Data_DungeonInfo dungeon) =>
        MyHeroData.Level + Config.DungeonEvaluationValue_Level < dungeon.RecommandLevel;

    public static bool IsAbovePower(int recommended) =>
        recommended > (Config.DungeonEvaluationValue_BattlePower + 1.0) * MainHero.Power;

    public static bool IsDangerous(Data_DungeonInfo dungeon) =>
        IsAboveLevel(dungeon) || IsAbovePower(dungeon.RecommandAttack);

    /// <summary>Asks how many tickets the run spends, warns of danger, and enters.</summary>
    public static void Begin(_ID_DungeonInfo id, ITicketClearWindow window, bool isDangerous, Action enter)
    {
        if (!Logic.Map.checkEnterDungeon(id) || Design.GetData_DungeonInfo(id) is not { } dungeon)
            return;

        var entries = EntriesLeft(dungeon);
        var held = Math.Clamp(Holdings.Of(TicketOf(dungeon)), 0, dungeon.TicketMultipleUseMax);
        // Meant: a cancelled box leaves the number of the ticket's kind as the count, not 1.
        AskTickets(dungeon, Math.Min(entries, held), Confirm, () => window.TicketClearCount = dungeon.EnterCost);

        void Confirm(int count)
        {
            window.TicketClearCount = count;
            if (entries < count)
                Prompts.Notice(T_MB_MESSAGE_CANTENTER_MODE_GOLD_MAX_TITLE, T_MB_MESSAGE_CANTENTER_MODE_COUNT_ZERO);
            else
                WarnIf(isDangerous, () => AfterMatching(enter));
        }
    }

    public static MessageBoxCounter? AskTickets(Data_DungeonInfo dungeon, int most, Action<int> confirm, Action cancel)
    {
        var text = T_WINDOW_DESC_DUNGEON_TICKET_MULTIPLE_USE.Text(
            Names.Dungeon(dungeon.ID),
            Names.DungeonDifficulty(dungeon.ID)
        );
        if (Prompts.Show<MessageBoxCounter>(eMessageBox.Counter, T_COMMON_NOTICE, text) is not { } box)
            return null;

        box.Init(text, most, TicketOf(dungeon));
        box.SetButtons(() => confirm(box.GetCurrentValue()), cancel);
        return box;
    }

    public static void WarnIf(bool isDangerous, Action enter)
    {
        if (isDangerous)
            Prompts.Ask(
                T_COMMON_WARNING,
                T_DUNGEON_POPUP_NOTICE_DANGER_01,
                enter,
                yes: T_COMMON_PROCESS,
                no: T_COMMON_CANCEL
            );
        else
            enter();
    }

    /// <summary>Goes on once the player has left any queue for a match.</summary>
    public static void AfterMatching(Action enter) =>
        Logic.MultiMatch.CheckMatchingCancel_ModeEnter(result =>
        {
            if (result == default)
                enter();
        });
}
