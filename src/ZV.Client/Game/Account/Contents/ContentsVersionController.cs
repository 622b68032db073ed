/*
 * Judges which contents are open to the hero and queues a notice for each one that opens during
 * play. Init must build the table first. UpdateOpenState then judges every entry again and stores
 * the result in it, while IsOpenContents works out level and quest afresh on each call and leaves
 * the stored flags alone. Newly opened contents wait in a queue, from which Update shows at most
 * one notice per call while nothing holds them back.
 */
using ZV.UI;

namespace ZV;

/// <summary>Decides which contents are open to the hero, and announces those that open during play.</summary>
public sealed class ContentsVersionController : Singleton<ContentsVersionController>
{
    private const float AlertLockSeconds = 2;

    /// <summary>
    /// First in, first out, and kept across calls, so contents that open together are announced one
    /// after another.
    /// </summary>
    private readonly Queue<ContentsType> _alertList = new();
    private float _alertsLockedUntil;

    /// <summary>Null until <see cref="Init"/>; a content without an entry is closed.</summary>
    public Dictionary<ContentsType, ContentsInfo>? contentsInfos;

    /// <summary>
    /// The numbers matter: Init casts the ContentsType column of the design rows to this enum, and
    /// badges store the number as their id. Members count up from None = 0, so Story is 1 and
    /// ChallengeTower 2; an insertion in the middle would shift all later ones.
    /// </summary>
    public enum ContentsType
    {
        None,
        Story,
        ChallengeTower,
        GoldMine,
        OrdealCave,
        DailyGolem,
        Elite,
        Narrbless,
        MT_RVRCapture,
        MT_DeathMatch,
        Title,
        Costume,
        AccountLv,
        Ride,
        Wing,
        Guardian,
        Friend,
        Alliance,
        Party,
        Guild,
        Achievement,
        Attendance,
        DailyQuest,
        Warehouse,
        CashShop,
        Raid,
        MT_RVROccupy,
        Relic,
        TeamBattle,
        BlackSmith,
        Agent,
        RelayShop,
        FieldBoss,
        RepeatQuest,
        Oneday,
        HallOfHero,
        GuildWarRegist,
        GuildWarEnter,
        Exchange,
        SpellPattern,
        Jewellery,
        HeadBattle,
        EventDungeon,
        AccountWarehouse,
        InfinityTower,
        ChangeClass,
        GuildDungeon,
        AbyssField,
        OutLawField,
        GuildWar,
        Talisman,
        EquipGrowth,
    }

    /// <summary>
    /// Two rows with the same ContentsType would make ToDictionary throw. A second call starts from
    /// fresh entries whose isOpen is false, so the next alerting UpdateOpenState treats every open
    /// content as newly opened.
    /// </summary>
    public void Init() =>
        contentsInfos = Design
            .GetAllData_ContentsControll()
            .Values.ToDictionary(row => (ContentsType)row.ContentsType, row => new ContentsInfo(row));

    /// <summary>
    /// Whether the hero may use a content; <paramref name="withPopup"/> tells the player what is missing.
    /// </summary>
    public bool IsOpenContents(ContentsType contentsType, bool withPopup)
    {
        if (contentsInfos?.GetValueOrDefault(contentsType) is not { } info)
            return false;

        // The level is judged before the quest, so a hero who lacks both is told only about the
        // level.
        if (info.RequireOpenLevel != 0 && !info.IsCheckLevel)
        {
            if (withPopup)
                Prompts.Tell(T_REQUIRE_LEVEL, info.RequireOpenLevel);
            return false;
        }

        var questDone = info.IsCheckQuest;
        if (!questDone && withPopup)
            Logic.Quest.ShowUncompletedQuestMessage(info.RequireQuestID);
        return questDone;
    }

    public bool IsDisplay_BetaTag(_ID_ContentsControll contentsControll_ID) =>
        Design.GetData_ContentsControll(contentsControll_ID)?.Beta_Tag_Display == 1;

    /// <summary>
    /// Without alerts the states are still recorded, which gives later calls something to compare
    /// with. The guide's badge is refreshed even if the table is missing.
    /// </summary>
    public void UpdateOpenState(bool isEnableAlert)
    {
        if (contentsInfos is null)
            Logger.error("contentsInfos 가 null");
        else
            JudgeAll(contentsInfos, isEnableAlert);

        var rewardable = Me.ContentsNaviContainer?.IsRewardable() == true;
        Logic.RefreshUI.ContentsNaviBadge?.Invoke(BadgeState.Of(awaits: rewardable));
        WorldScreen.IfOpen<WinContentsNavi>()?.RefreshBadge();
    }

    /// <summary>Holds the notices back while a level-up is being celebrated.</summary>
    // A deadline, not a timer: a map change cancels every timer and would leave the lock on.
    public void AlertLock() => _alertsLockedUntil = Time.Now + AlertLockSeconds;

    /// <summary>Shows the next opening notice, if nothing else has the player's attention.</summary>
    public void Update()
    {
        if (TakeDueNotice() is not { } row)
            return;

        Manager.Instance.AlarmPopupManager?.AddContentsOpenAlarm(
            row.Icon,
            StringTable.GetString(row.MenuName),
            StringTable.GetString(row.ContentsName),
            StringTable.GetString(row.OpenMessage)
        );
    }

    /// <summary>
    /// The conditions are tested before anything is dequeued, so a notice that is held back stays
    /// in the queue. A blocked account warehouse is taken out and dropped, so null can also mean
    /// that a notice was used up.
    /// </summary>
    internal Data_ContentsControll? TakeDueNotice()
    {
        if (_alertList.Count == 0 || Time.Now < _alertsLockedUntil || Logic.ActiveSkill.IsSkillAler() || InCutscene)
            return null;

        var type = _alertList.Dequeue();
        return
            type == ContentsType.AccountWarehouse
            && ContentsFilter.IsBlock_Contents(CONTENTS_BLOCK_TYPE.ACCOUNT_WAREHOUSE)
            ? null
            : contentsInfos?.GetValueOrDefault(type)?.dataContentsControll;
    }

    private void JudgeAll(Dictionary<ContentsType, ContentsInfo> contents, bool isEnableAlert)
    {
        foreach (var (type, info) in contents)
        {
            // Read before isOpen is overwritten, as only the step from closed to open counts:
            // closed then open gives a notice, open then open gives none.
            var wasOpen = info.isOpen;
            info.isOpen = info.IsCheckOpen;
            info.isChanged = isEnableAlert && info.isOpen && !wasOpen;
            if (!info.isChanged)
                continue;

            _alertList.Enqueue(type);
            BadgeManager.AddBadge(BadgeType.Contents, (long)type);
            Logic.RefreshUI.MainMenuBadge?.Invoke(BadgeState.New);
        }

        // One save after the loop covers all badges added in it.
        if (_alertList.Count > 0)
            BadgeManager.SaveData(BadgeType.Contents);
    }
}
