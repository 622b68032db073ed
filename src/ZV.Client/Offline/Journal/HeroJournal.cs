using Shared;

namespace ZV.Network;

/// <summary>
/// What offline play remembers of a hero beyond its belongings, from quests to mail, friends and party.
/// </summary>
internal sealed class HeroJournal
{
    public const int FirstTitle = 1;
    private const int ReadyHeroKills = 30;
    private const int ReadyHeroFriends = 10;

    private static readonly Dictionary<QuestTargetType, AchievementMission> _missions = new()
    {
        [QuestTargetType.MonsterKill] = AchievementMission.AM_MonsterKillCount,
        [QuestTargetType.ItemDecompose] = AchievementMission.AM_ItemDecomposeCount,
        [QuestTargetType.ItemEnchant] = AchievementMission.AM_EnchantCount,
        [QuestTargetType.ItemBreakLimit] = AchievementMission.AM_EnchantLBCount,
        [QuestTargetType.ItemPromotion] = AchievementMission.AM_ItemPromotionCount,
        [QuestTargetType.ItemSell] = AchievementMission.AM_Itemsell,
        [QuestTargetType.ModeClear] = AchievementMission.AM_DungeonClearCount,
    };

    private readonly AllianceType _realm;
    private readonly Tally _ever = new();
    private readonly Tally _today = new();
    private readonly HashSet<int> _claimed = [];
    private readonly GameDay _day = new();
    private readonly GameDay _checkInDay = new();
    private DateTime _week = GameDay.Week;
    private GuildDay _guildToday = new();
    private int _level = MyHeroData.Level;

    /// <param name="grown">Comes with the story behind it, every title and a morning's work.</param>
    public HeroJournal(AllianceType realm, bool grown)
    {
        (_realm, Quests, DungeonRuns, Mail) = (realm, new(realm, grown), new(grown), new(toAccount: false, grown));
        GuildQuests = new(Quests);
        Titles = grown ? [.. Design.GetAllData_TitleData().Keys] : [FirstTitle];
        (CheckIns, EventMissions, Passes) = (new(grown), new(this, daysOpen: grown ? 2 : 1), new(this));
        if (!grown)
            return;

        Friends.AddRange(Enumerable.Range(1, ReadyHeroFriends).Select(place => Strangers.OfRealm(realm, place).HIDX));
        _today.Add(AchievementMission.AM_MonsterKillCount, 0, ReadyHeroKills);
        var home = OfflineAccount.AccountJournal.Guilds[0];
        home.Data.AdminHIDXs.Add(MyHeroData.HIDX);
        home.Admit(OfflineGuild.OwnRecord());
    }

    /// <summary>The played hero's.</summary>
    public static HeroJournal Current => OfflineAccount.Journal;

    public QuestBook Quests { get; }

    public GuildQuestWeek GuildQuests { get; }

    public RunLog DungeonRuns { get; }

    public Mailbox Mail { get; }

    public TicketClock Tickets { get; } = new();

    public CheckIns CheckIns { get; }

    public MissionTrail EventMissions { get; }

    public ShoppingGoals EventGoals { get; } = new();

    public GrowthPasses Passes { get; }

    public Errands Agents { get; } = new();

    public LossLog RestoreExp { get; } = new();

    public Blessings Blessings { get; } = new();

    /// <summary>How many steps of each page of the contents guide were rewarded.</summary>
    public Dictionary<int, int> ContentsNaviSteps { get; } = [];

    /// <summary>Those who have accepted the hero's friendship.</summary>
    public List<long> Friends { get; } = [];

    public List<BlockedData> Blocked { get; } = [];

    /// <summary>The hero's party, itself included; null before the first question about it.</summary>
    public List<PartyMemberData>? Party { get; set; }

    public PartyInfoBase? PartySettings { get; set; }

    /// <summary>The wing and the mount that are shown in place of those in use; 0 for none.</summary>
    public Dictionary<ItemType, long> CompanionLooks { get; } = [];

    public PendingAnswers Pending { get; } = new();

    /// <summary>
    /// What a large sale has brought so far: the client takes over the gold with the last part alone.
    /// </summary>
    public int GoldNotYetShown { get; set; }

    public PurchaseLimits Purchases { get; } = new();

    /// <summary>Of materials.</summary>
    public PurchaseLimits Exchanges { get; } = new();

    /// <summary>The store's limited offers, each with the time when the hero came upon it.</summary>
    public Dictionary<int, BMPopupStorage> BMPopups { get; } = [];

    /// <summary>When each friend can be given something again.</summary>
    public Dictionary<long, DateTime> FriendGifts { get; } = [];

    /// <summary>The friends whose gift waits to be taken.</summary>
    public HashSet<long> FriendGiftsReceived { get; } = [];

    public RaidRecord FieldRaid { get; } = new();

    /// <summary>The hero's guild. Each reading brings the hero's record among its members up to date.</summary>
    public OfflineGuild Guild
    {
        get
        {
            var guild =
                OfflineAccount.AccountJournal.Guilds.Find(guild => guild.Player is not null) ?? OfflineGuild.None;
            if (guild.Player is { } player)
                (player.HeroDisplayData, player.BattlePower, player.UnixTime) = (MainHero.Display, MainHero.Power, 0);
            return guild;
        }
    }

    public GuildDay GuildToday => _guildToday = _guildToday.Day == GameDay.Today ? _guildToday : new(_guildToday);

    public HashSet<int> Titles { get; }

    /// <summary>Called with a guild quest's number at its last deed, which ends it: none is handed in.</summary>
    public Action<int>? GuildQuestAchieved { get; set; }

    public int WornTitle { get; set; } = FirstTitle;

    private static GameReceiver Receiver => Interface.receiver<GameReceiver>();

    /// <summary>Counts a deed for every quest and mission that asks for it.</summary>
    public void Did(QuestTargetType deed, int target = 0, int amount = 1)
    {
        if (Main.EnableQuest)
        {
            var moved = Quests.Count(deed, target, CurrentMapID, amount);
            var forGuild = moved.FindAll(IsDoneForGuild);
            Tell([.. moved.Except(forGuild)]);
            forGuild.ForEach(quest => GuildQuestAchieved?.Invoke(quest.QuestZParamID));
        }
        if (_missions.TryGetValue(deed, out var mission))
            Count(mission, target, amount);
    }

    /// <summary>Counts what only missions ask for.</summary>
    public void Count(AchievementMission mission, int target = 0, int amount = 1)
    {
        BeginDay();
        var before = Open(mission).ToDictionary(row => row.ID, ProgressOf);
        _ever.Add(mission, target, amount);
        _today.Add(mission, target, amount);
        Tell([.. Open(mission).Where(row => ProgressOf(row) != before[row.ID])]);
        EventMissions.Tell(mission);
    }

    /// <summary>What the hero has done of a kind since it set out.</summary>
    public int EverDone(AchievementMission mission, int target = 0) => Done(mission, target, _ever);

    /// <summary>Counts a dungeon's clear, whose experience may have raised the hero.</summary>
    public void Cleared(int dungeon, int times = 1)
    {
        Did(QuestTargetType.ModeClear, dungeon, times);
        Did(QuestTargetType.DungeonBossKill, dungeon, times);
        if (_level != MyHeroData.Level)
            OpenNext();
    }

    /// <summary>Opens what a new level or a finished quest leads to.</summary>
    public void OpenNext()
    {
        _level = MyHeroData.Level;
        if (Main.EnableQuest)
            Tell(Quests.Open(MyHeroData.Level));
        Tell([.. Open(AchievementMission.AM_HeroLevel), .. Open(AchievementMission.AM_CompleteQuestIndex)]);
        EventMissions.Tell(AchievementMission.AM_HeroLevel);
        PayPasses();
    }

    /// <summary>Sends a letter, which the player is told of.</summary>
    /// <param name="title">What it is for, where the usual title does not say it.</param>
    public void SendMail(List<CostSet> rewards, string title = "")
    {
        if (rewards.Count == 0)
            return;

        var letter = Mail.Post(lasting: false, rewards);
        letter.Title = title;
        Receiver.Send_NewMailInfo(letter);
    }

    /// <summary>Has the game ask about each new day's check-in, which it marks only once it knows of it.</summary>
    public void FollowCheckIns()
    {
        if (!_checkInDay.Advance())
            return;

        Receiver.Send_OnOffEvent((byte)EventType.EventType_RegularAttend, true);
        // The day's quests begin with it, or the next one handed in would undo what was done for them since.
        OpenNext();
    }

    /// <summary>Ends the seasons with their week. A week that the hero was away for has none.</summary>
    public void FollowSeasons()
    {
        if (_week == GameDay.Week)
            return;

        _week = GameDay.Week;
        Guild.Player?.DonationWeekly = 0;
        GameSender_Internal.EndSeasons();
    }

    /// <summary>Mails what the bought passes owe.</summary>
    public void PayPasses()
    {
        var due = Passes.Collect();
        foreach (var row in due)
            SendMail([
                .. CostSets.Of(row.RewardTypes, row.RewardParams, row.RewardAmounts).Where(lot => lot.Amount > 0),
            ]);
        if (due.Count > 0)
            Receiver.SendUpdateShopMissionList(due.ConvertAll(Passes.RecordOf));
    }

    public void Tell(List<HeroQuestData> moved)
    {
        if (moved.Count > 0)
            Receiver.SendQuestList(moved, []);
    }

    /// <summary>What has been rewarded is over, except for the day's missions.</summary>
    public List<AchievementData> Achievements(bool daily)
    {
        BeginDay();
        return [.. RowsOf(daily).Where(row => daily || !_claimed.Contains(row.ID)).Select(RecordOf)];
    }

    /// <summary>Takes an achievement's reward; null when it is not earned, or has been taken.</summary>
    public Data_Achievement? Claim(int id)
    {
        if (Design.GetData_Achievement(id) is not { } row || RecordOf(row).State != AchievementState.Completed)
            return null;

        _claimed.Add(id);
        if (row.RewardTitleID != 0)
            Titles.Add(row.RewardTitleID);
        Tell([row, .. Open(AchievementMission.AM_CompleteAchievementCount)]);
        return row;
    }

    private static bool IsDoneForGuild(HeroQuestData quest) =>
        quest is { QuestCategory: (byte)QuestType.Guild, State: Shared.QuestState.Achieve };

    private IEnumerable<Data_Achievement> RowsOf(bool daily) =>
        Design
            .GetAllData_Achievement()
            .Values.Where(row => row.Group > 0 == daily && (row.AllianceType == 0 || row.AllianceType == (int)_realm));

    private IEnumerable<Data_Achievement> Open(AchievementMission mission) =>
        RowsOf(daily: false)
            .Concat(RowsOf(daily: true))
            .Where(row => row.MissionType == (int)mission && !_claimed.Contains(row.ID));

    private int ProgressOf(Data_Achievement row)
    {
        var progress =
            (AchievementMission)row.MissionType == AchievementMission.AM_CompleteAchievementCount
                ? RowsOf(row.Group > 0)
                    .Count(other => other.MissionType != row.MissionType && _claimed.Contains(other.ID))
                : Done((AchievementMission)row.MissionType, row.MissionParam1, row.Group > 0 ? _today : _ever);
        return Math.Min(progress, row.ConditionAmount);
    }

    private int Done(AchievementMission mission, int target, Tally tally) =>
        mission switch
        {
            AchievementMission.AM_HeroLevel => Me.CurrentHeroTotalLevel,
            AchievementMission.AM_HeroPower => MainHero.Power,
            AchievementMission.AM_CompleteQuestIndex => Quests.StoryReached,
            _ => tally.Of(mission, target),
        };

    private AchievementData RecordOf(Data_Achievement row)
    {
        var progress = ProgressOf(row);
        return new()
        {
            ZParamID = row.ID,
            ProgressCount = progress,
            State =
                _claimed.Contains(row.ID) ? AchievementState.Received
                : progress >= row.ConditionAmount ? AchievementState.Completed
                : AchievementState.Proceeding,
        };
    }

    private void Tell(List<Data_Achievement> changed)
    {
        if (changed.Count > 0)
            Receiver.Send_UpdateAchievementList(changed.ConvertAll(RecordOf));
    }

    private void BeginDay()
    {
        if (!_day.Advance())
            return;

        _today.Clear();
        foreach (var row in RowsOf(daily: true))
            _claimed.Remove(row.ID);
    }
}
