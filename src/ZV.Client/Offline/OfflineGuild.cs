/*
 * Holds the state of one guild and fills it with made-up members. Listed makes a bare guild
 * record, Joined turns such a record into a populated guild, and Founded starts one with the
 * player as master; both end in WithPlayer, which admits the player last. Strangers are computed
 * from their number alone, so the same number gives the same hero, apart from times and a changed
 * name. Time moves on only when CatchUp and LetOfficersOpenVault are called. The lists are open to
 * callers, while Admit, OpenVault and AddTribute keep the related values in step.
 */
using Shared;

namespace ZV.Network;

/// <summary>What offline play remembers of a guild, so that its windows show what was done in them.</summary>
internal sealed class OfflineGuild
{
    /// <summary>
    /// Stranger number n has the HIDX 9001 + n. Listed relies on this when it names number 0 as
    /// master and number 1 as admin.
    /// </summary>
    private const int FirstHeroIdx = 9001;
    private const int SecondsPerHour = 3600;

    /// <summary>
    /// Indexed by stranger number, which therefore has to stay within 0 to 9. The last two names go
    /// to applicants, so members should not reach number 8.
    /// </summary>
    private static readonly string[] _names =
    [
        "Aldric",
        "Maren",
        "Tobin",
        "Isolde",
        "Garrick",
        "Wren",
        "Osric",
        "Linnea",
        "Perrin",
        "Sable",
    ];

    private readonly GameDay _day = new();

    public required GuildData Data { get; init; }
    public List<GuildMemberData> Members { get; } = [];
    public List<GuildMemberData> Applicants { get; } = [];
    public List<GuildNewsData> News { get; } = [];
    public Dictionary<int, DateTime> SkillStarts { get; } = [];
    public List<GuildDonationInfo> Donations { get; } = [];
    public List<GuildActiveEnchantData> Enchants { get; } = [];
    public List<TributeDonationCount> TributesToday { get; } = [];
    public List<GuildTributeDonationInfo> Givers { get; } = [];
    public HashSet<int> SummonedBosses { get; } = [];
    public GuildMatchType War { get; set; }
    public int Tribute { get; set; }
    public int Entries { get; set; }
    public int VaultRewards { get; set; }
    public (int ID, DateTime Closes) Dungeon { get; set; }

    public static int Now => (int)(Time.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>The officers of the player's own guild wait for its word; those of others act by themselves.</summary>
    private bool IsLedByPlayer => Data.MasterHIDX == MyHeroData.HIDX || Data.AdminHIDXs.Contains(MyHeroData.HIDX);

    /// <summary>
    /// Adds up the members as they are now, independent of the GuildPower stored in Data. The
    /// player counts as 0 until CatchUp fills in its battle power.
    /// </summary>
    public int Power => Members.Sum(member => member.BattlePower);

    /// <summary>
    /// Null when the player is no member, as in the guild that None returns.
    /// </summary>
    public GuildMemberData? Player => Members.Find(member => member.HeroDisplayData.HIDX == MyHeroData.HIDX);

    /// <summary>What a hero without a guild has.</summary>
    public static OfflineGuild None => new() { Data = new() };

    /// <summary>The guild in which a ready hero starts, as an officer.</summary>
    public static OfflineGuild Home()
    {
        // Level 11 gives seven strangers, and the player joins as the eighth member.
        var guild = Joined(
            Listed(
                1,
                "Dawnwatch",
                "Aldric",
                11,
                _ID_GuildEmblemInfo.Guild_Emblem_5,
                _ID_GuildEmblemInfo.Guild_Emblem_bg_8,
                open: false
            )
        );
        // Makes IsLedByPlayer true, so LetOfficersOpenVault leaves this guild's vault to the
        // player. The Tribute set next replaces the sum that Joined worked out from the givers.
        guild.Data.AdminHIDXs.Add(MyHeroData.HIDX);
        (guild.Data.WarRanking, guild.Data.WarTotalPoint, guild.Data.GuildActivePoint, guild.Tribute) = (
            14,
            26100,
            2400,
            36000
        );
        return guild;
    }

    /// <summary>
    /// Builds new records on each call. The ids 2 to 6 stay clear of 1 for the home guild and 100
    /// for a founded one.
    /// </summary>
    public static List<GuildData> Recruiting() =>
        [
            Listed(
                2,
                "Ironroot",
                "Hargan",
                12,
                _ID_GuildEmblemInfo.Guild_Emblem_6,
                _ID_GuildEmblemInfo.Guild_Emblem_bg_3,
                open: false
            ),
            Listed(
                3,
                "Emberguard",
                "Ysolt",
                11,
                _ID_GuildEmblemInfo.Guild_Emblem_3,
                _ID_GuildEmblemInfo.Guild_Emblem_bg_1,
                open: true
            ),
            Listed(
                4,
                "Nightpaws",
                "Fennick",
                6,
                _ID_GuildEmblemInfo.Guild_Emblem_4,
                _ID_GuildEmblemInfo.Guild_Emblem_bg_5,
                open: true
            ),
            Listed(
                5,
                "Highkeep",
                "Edda",
                4,
                _ID_GuildEmblemInfo.Guild_Emblem_2,
                _ID_GuildEmblemInfo.Guild_Emblem_bg_7,
                open: false
            ),
            Listed(
                6,
                "Saltwind",
                "Marlow",
                1,
                _ID_GuildEmblemInfo.Guild_Emblem_1,
                _ID_GuildEmblemInfo.Guild_Emblem_bg_4,
                open: true
            ),
        ];

    public static OfflineGuild Joined(GuildData data)
    {
        // Keeps the caller's record rather than a copy, so later changes to Data reach that record
        // too.
        OfflineGuild guild = new() { Data = data };
        for (var number = 0; number < data.MemberCount; number++)
        {
            guild.Admit(guild.Stranger(number));
            // Donations fall off with the number: 9000, 4500, 3000, 2250 and so on. Their sum
            // becomes the guild's starting Tribute. The player gets an entry only with its first
            // AddTribute.
            guild.Givers.Add(new() { Name = guild.NameOf(number), DonationPoint = 9000 / (number + 1) });
        }
        guild.Tribute = guild.Givers.Sum(giver => giver.DonationPoint);
        return guild.WithPlayer();
    }

    /// <summary>
    /// IsAutoAccepted is left false, so WithPlayer also adds two applicants. The player is the
    /// first one admitted, which makes its news entry the Create one.
    /// </summary>
    public static OfflineGuild Founded(string name, int symbol, int background) =>
        new OfflineGuild
        {
            Data = new()
            {
                GIDX = 100,
                GuildName = name,
                EmblemSymbol = symbol,
                EmblemBackground = background,
                MasterHIDX = MyHeroData.HIDX,
                MasterName = MyHeroData.HeroName,
                GuildLevel = 1,
                GuildLimitLevel = SharedConstants.MIN_USE_GUILD_CONTENTS_LEVEL,
                CreateUnixTime = Now,
            },
        }.WithPlayer();

    /// <summary>The client writes into the record that it is given.</summary>
    public GuildData Snapshot() =>
        new()
        {
            GIDX = Data.GIDX,
            GuildName = Data.GuildName,
            EmblemSymbol = Data.EmblemSymbol,
            EmblemBackground = Data.EmblemBackground,
            MasterHIDX = Data.MasterHIDX,
            MasterName = Data.MasterHIDX == MyHeroData.HIDX ? MyHeroData.HeroName : Data.MasterName,
            GuildLevel = Data.GuildLevel,
            GuildPower = Data.GuildPower,
            Introduction = Data.Introduction,
            Notices = Data.Notices,
            IsAutoAccepted = Data.IsAutoAccepted,
            CreateUnixTime = Data.CreateUnixTime,
            MemberCount = Members.Count,
            GuildLimitLevel = Data.GuildLimitLevel,
            AdminHIDXs = [.. Data.AdminHIDXs],
            WarTotalPoint = Data.WarTotalPoint,
            WarRanking = Data.WarRanking,
            GuildActivePoint = Data.GuildActivePoint,
        };

    /// <summary>With each day the player can give again.</summary>
    public void CatchUp()
    {
        // Runs on every call, not just on a new day, because the player's level, looks and power
        // can change while the guild is kept.
        if (Player is { } player)
            (player.HeroDisplayData, player.BattlePower) = (GameSender_Internal.OwnHero, MainHero.Power);
        if (_day.Passed() == 0)
            return;

        // Only the daily counts start over. Tribute, Givers and News carry on across days.
        Donations.Clear();
        TributesToday.Clear();
        (Entries, VaultRewards) = (0, 0);
    }

    public void OpenVault(Data_GuildDungeonInfo vault)
    {
        // Does not check level or funds; LetOfficersOpenVault does so before it calls. Opening
        // another vault overwrites the Dungeon entry.
        Tribute -= ServicePrices.TributeFor(vault);
        Dungeon = (vault.DungeonID, Time.UtcNow.AddSeconds(vault.OpenDurationTime));
    }

    /// <summary>Other officers than the player open the deepest vault that they can, as soon as the last has closed.</summary>
    public void LetOfficersOpenVault()
    {
        // A guild that has never opened a vault has the default Closes, the earliest date there
        // is, and so qualifies at once. The pick is the last row in table order that passes both
        // tests, so a vault that costs too much gives way to an earlier, affordable one.
        if (
            !IsLedByPlayer
            && Dungeon.Closes <= Time.UtcNow
            && Design
                .GetAllData_GuildDungeonInfo()
                .Values.LastOrDefault(vault =>
                    vault.OpenGuildLv <= Data.GuildLevel && ServicePrices.TributeFor(vault) <= Tribute
                )
                is { } vault
        )
            OpenVault(vault);
    }

    public void Admit(GuildMemberData hero)
    {
        // Does nothing for heroes who never applied, such as the strangers and the player that
        // Joined and WithPlayer bring in.
        Applicants.Remove(hero);
        hero.GuildMemberState = GuildMemberState.Accepted;
        Members.Add(hero);
        // The first entry tells of the founding, later ones of members. Adding the count to the
        // time gives entries made within one second rising times: Now, Now + 1, Now + 2.
        News.Add(
            new()
            {
                GuildNewsType = News.Count == 0 ? GuildNewsType.Create : GuildNewsType.Accepted,
                MemberName = hero.HeroDisplayData.HeroName,
                UnixTime = Now + News.Count,
            }
        );
    }

    public void AddTribute(TributeCostType kind, int points)
    {
        if (TributesToday.Find(given => given.CostType == (byte)kind) is not { } today)
            TributesToday.Add(today = new() { CostType = (byte)kind });
        // Item gifts count by points, other kinds by the number of gifts. An item gift of 50 adds
        // 50, while 50 points of another kind add 1.
        today.Count += kind == TributeCostType.Item ? points : 1;
        // Givers are matched by name, which works because Unlike keeps strangers from bearing the
        // player's name.
        if (Givers.Find(member => member.Name == MyHeroData.HeroName) is not { } giver)
            Givers.Add(giver = new() { Name = MyHeroData.HeroName });
        // The giver is credited in full even when the cap below cuts what reaches the guild's
        // Tribute.
        giver.DonationPoint += points;
        Tribute = Math.Min(Tribute + points, SharedConstants.GUILD_TRIBUTE_POINT_MAX);
    }

    /// <summary>
    /// Derives the figures from the level. Level 11 gives 7 members, 8250 war points and a founding
    /// 4400 hours ago. Level 1 still gives 2 members, enough for the master and the admin to exist.
    /// GuildPower is half of the level's maximum, or 0 if the level has no row.
    /// </summary>
    private static GuildData Listed(
        int idx,
        string name,
        string master,
        int level,
        _ID_GuildEmblemInfo symbol,
        _ID_GuildEmblemInfo background,
        bool open
    ) =>
        new()
        {
            GIDX = idx,
            GuildName = name,
            GuildLevel = level,
            GuildPower = (Design.GetData_GuildLevelInfo(level)?.MaxGuildPower ?? 0) / 2,
            WarTotalPoint = level * 750,
            EmblemSymbol = (int)symbol,
            EmblemBackground = (int)background,
            IsAutoAccepted = open,
            MasterHIDX = FirstHeroIdx,
            MasterName = Unlike(master),
            AdminHIDXs = [FirstHeroIdx + 1],
            MemberCount = 2 + level / 2,
            GuildLimitLevel = SharedConstants.MIN_USE_GUILD_CONTENTS_LEVEL,
            CreateUnixTime = Now - level * 400 * SecondsPerHour,
            Introduction = T_OFFLINE_GUILD_INTRODUCTION.Text(name),
            Notices = T_OFFLINE_GUILD_NOTICE.Text(),
        };

    /// <summary>
    /// Values sink as the number grows and stay positive up to number 9, who has level 19, power
    /// 1330 and weekly donations of 3. Numbers 0, 3 and 6 get UnixTime 0; number 1 gets a time 5
    /// hours back and number 9 one 45 hours back. The hero kinds repeat once the table runs out.
    /// </summary>
    private GuildMemberData Stranger(int number) =>
        new()
        {
            HeroDisplayData = new()
            {
                HIDX = FirstHeroIdx + number,
                HeroName = NameOf(number),
                HeroLevel = (short)(46 - number * 3),
                HeroZParamID = (int)Design.GetAllData_Hero().Keys.ElementAt(number % Design.GetAllData_Hero().Count),
            },
            BattlePower = 5200 - number * 430,
            DonationWeekly = 21 - number * 2,
            WarPoint = 2400 / (number + 1),
            UnixTime = number % 3 == 0 && number < 8 ? 0 : Now - number * 5 * SecondsPerHour,
        };

    /// <summary>
    /// The master's number yields the name from the guild record, so the member list agrees with
    /// MasterName. In a founded guild no stranger is master, and the names all come from the table.
    /// </summary>
    private string NameOf(int number) =>
        Data.MasterHIDX == FirstHeroIdx + number ? Data.MasterName : Unlike(_names[number]);

    /// <summary>No member is the player's namesake.</summary>
    private static string Unlike(string name) => name == MyHeroData.HeroName ? "Hollis" : name;

    private OfflineGuild WithPlayer()
    {
        var hero = MyHeroData;
        Admit(
            new()
            {
                HeroDisplayData = new()
                {
                    HIDX = hero.HIDX,
                    HeroName = hero.HeroName,
                    HeroLevel = (short)hero.Level,
                    HeroZParamID = hero.ZParamID,
                },
            }
        );
        // Only a guild that does not accept by itself has heroes waiting. They take numbers 8 and
        // 9, which the largest listed guild, at level 12 with numbers 0 to 7, leaves free.
        if (!Data.IsAutoAccepted)
            Applicants.AddRange([Stranger(_names.Length - 2), Stranger(_names.Length - 1)]);
        return this;
    }
}
