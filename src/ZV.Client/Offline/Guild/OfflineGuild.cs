using Shared;

namespace ZV.Network;

/// <summary>A guild of offline play. The account's heroes share it: what one of them changes, the others see.</summary>
internal sealed class OfflineGuild
{
    private const int FirstHeroIdx = 9001;

    /// <summary>Each guild has people of its own, among whom two are still to join.</summary>
    private const int People = 10;

    private const int ShopEnchant = (int)_ID_GuildActiveEnchant.GA_PASSIVE_SHOP_01;

    private static long _lastIdx = 100;

    private readonly GameDay _day = new();

    public int Tribute;

    public required GuildData Data { get; init; }
    public List<GuildMemberData> Members { get; } = [];
    public List<GuildMemberData> Applicants { get; } = [];
    public List<GuildNewsData> News { get; } = [];
    public Dictionary<int, DateTime> SkillStarts { get; } = [];

    /// <summary>What its skills do to whichever of the account's heroes is played.</summary>
    public Blessings Banners { get; } = new();

    public List<GuildActiveEnchantData> Enchants { get; } =
    [
        new()
        {
            enchantType = (byte)ZParamData_Ziv.GuildActiveEnchantType.GAE_Shop,
            CurGAEnchantZParamID = ShopEnchant,
            MaxGAEnchantZParamID = ShopEnchant,
        },
    ];
    public List<GuildTributeDonationInfo> Givers { get; } = [];

    /// <summary>The day on which each boss of the territory was last summoned for diamonds.</summary>
    public Dictionary<int, DateTime> SummonedBosses { get; } = [];
    public GuildMatchType War { get; set; }
    public (int ID, DateTime Closes) Dungeon { get; set; }

    /// <summary>One of the account's heroes is its master or an officer, for whose word the others wait.</summary>
    public bool IsLedByPlayer => Data.AdminHIDXs.Append(Data.MasterHIDX).Any(OfflineAccount.IsOwn);

    /// <summary>A master who is none of the account's heroes raises the level as soon as the guild's power is full.</summary>
    public bool IsRaisedByMaster =>
        !OfflineAccount.IsOwn(Data.MasterHIDX)
        && Data.GuildLevel < Design.GetAllData_GuildLevelInfo().Count
        && Data.GuildPower >= Design.GetData_GuildLevelInfo(Data.GuildLevel)?.MaxGuildPower;

    public int Power => Members.Sum(member => member.BattlePower);

    public GuildMemberData? Player => Members.Find(IsPlayer);

    /// <summary>What a hero without a guild has.</summary>
    public static OfflineGuild None => new() { Data = new() };

    public bool Holds(long heroIdx) => Members.Exists(member => member.HeroDisplayData.HIDX == heroIdx);

    /// <summary>A member, or somebody who would like to be one.</summary>
    public GuildMemberData? Find(long heroIdx) =>
        Members.Concat(Applicants).FirstOrDefault(hero => hero.HeroDisplayData.HIDX == heroIdx);

    /// <summary>Those that there are before the player founds one. Ready heroes are officers of the first.</summary>
    public static List<OfflineGuild> Settled()
    {
        List<OfflineGuild> guilds = [.. OfflineGuilds.Sample.Guilds.Select((entry, place) => Of(place + 1, entry))];
        var home = guilds[0].WithApplicants();
        home.Data.WarRanking = 14;
        home.Data.WarTotalPoint = 26100;
        home.Data.GuildActivePoint = 2400;
        home.Tribute = 36000;
        return guilds;
    }

    public static OfflineGuild Founded(string name, int symbol, int background) =>
        new OfflineGuild
        {
            Data = new()
            {
                GIDX = ++_lastIdx,
                GuildName = name,
                EmblemSymbol = symbol,
                EmblemBackground = background,
                MasterHIDX = MyHeroData.HIDX,
                MasterName = MyHeroData.HeroName,
                GuildLevel = 1,
                GuildLimitLevel = SharedConstants.MIN_USE_GUILD_CONTENTS_LEVEL,
                CreateUnixTime = Utility.UnixNow,
            },
        }.WithApplicants();

    /// <summary>The client writes into the record that it is given.</summary>
    public GuildData Snapshot()
    {
        if (_day.Advance())
            Data.ExpelCount = 0;
        return Data.Copy(copy =>
        {
            copy.MasterName = IsMyHero(copy.MasterHIDX) ? MyHeroData.HeroName : copy.MasterName;
            copy.MemberCount = Members.Count;
            copy.IsApplicant = Applicants.Exists(IsPlayer);
        });
    }

    /// <summary>The player's hero as the others see it, in its present state.</summary>
    public static GuildMemberData OwnRecord() =>
        new()
        {
            HeroDisplayData = MainHero.Display,
            BattlePower = MainHero.Power,
            UnixTime = Utility.UnixNow,
        };

    public void OpenDungeon(Data_GuildDungeonInfo row) =>
        Dungeon = (row.DungeonID, Time.UtcNow.AddSeconds(row.OpenDurationTime));

    /// <summary>
    /// Other officers than the player open the deepest dungeon that they can and that the hero is up to, as soon as the
    /// last has closed. The members bring the tribute that it takes.
    /// </summary>
    public void LetOfficersOpenDungeon()
    {
        if (
            !IsLedByPlayer
            && Dungeon.Closes <= Time.UtcNow
            && Design
                .GetAllData_GuildDungeonInfo()
                .Values.LastOrDefault(row =>
                    row.OpenGuildLv <= Data.GuildLevel
                    && ServicePrices.TributeFor(row) <= Tribute
                    && (row.DungeonLv == 1 || !DungeonEntry.IsAboveLevel(Design.GetData_DungeonInfo(row.DungeonID)!))
                )
                is { } row
        )
            OpenDungeon(row);
    }

    public void Admit(GuildMemberData hero)
    {
        Applicants.Remove(hero);
        hero.GuildMemberState = GuildMemberState.Accepted;
        Members.Add(hero);
        Announce(News.Count == 0 ? GuildNewsType.Create : GuildNewsType.Accepted, hero.HeroDisplayData.HeroName);
    }

    public void Announce(GuildNewsType news, string name) =>
        News.Add(
            new()
            {
                GuildNewsType = news,
                MemberName = name,
                UnixTime = Utility.UnixNow + News.Count,
            }
        );

    public void Dismiss(long heroIdx)
    {
        Members.RemoveAll(hero => hero.HeroDisplayData.HIDX == heroIdx);
        Data.AdminHIDXs.Remove(heroIdx);
    }

    public void AddTribute(int points)
    {
        var name = MyHeroData.HeroName;
        var giver = Givers.GetOrAdd(member => member.Name == name, () => new() { Name = name });
        giver.DonationPoint += points;
        Tribute = Math.Min(Tribute + points, SharedConstants.GUILD_TRIBUTE_POINT_MAX);
    }

    private static bool IsPlayer(GuildMemberData hero) => IsMyHero(hero.HeroDisplayData.HIDX);

    private static OfflineGuild Of(int idx, OfflineGuilds.Entry entry)
    {
        var (name, level) = (entry.Name, entry.Level);
        OfflineGuild guild = new()
        {
            Data = new()
            {
                GIDX = idx,
                GuildName = name,
                GuildLevel = level,
                GuildPower = (Design.GetData_GuildLevelInfo(level)?.MaxGuildPower ?? 0) / 2,
                WarTotalPoint = level * 750,
                EmblemSymbol = (int)entry.Emblem,
                EmblemBackground = (int)entry.Background,
                IsAutoAccepted = entry.AdmitsAtOnce,
                MasterHIDX = FirstOf(idx),
                MasterName = AvoidPlayersName(entry.Master),
                AdminHIDXs = [FirstOf(idx) + 1],
                GuildLimitLevel = SharedConstants.MIN_USE_GUILD_CONTENTS_LEVEL,
                CreateUnixTime = Utility.UnixNow - level * 400 * (int)TimeSpan.SecondsPerHour,
                Introduction = T_OFFLINE_GUILD_INTRODUCTION.Text(name),
                Notices = T_OFFLINE_GUILD_NOTICE.Text(),
            },
        };
        for (var number = 0; number < 2 + level / 2; number++)
        {
            guild.Admit(guild.Stranger(number));
            guild.Givers.Add(new() { Name = guild.NameOf(number), DonationPoint = 9000 / (number + 1) });
        }
        guild.Tribute = guild.Givers.Sum(giver => giver.DonationPoint);
        return guild;
    }

    private static long FirstOf(long guild) => FirstHeroIdx + (guild - 1) * People;

    /// <summary>No member is the player's namesake.</summary>
    private static string AvoidPlayersName(string name) => OfflineAccount.IsNameTaken(name) ? "Hollis" : name;

    /// <summary>Two strangers would like to join.</summary>
    private OfflineGuild WithApplicants()
    {
        Applicants.AddRange([Stranger(People - 2), Stranger(People - 1)]);
        return this;
    }

    private GuildMemberData Stranger(int number) =>
        new()
        {
            HeroDisplayData = new()
            {
                HIDX = FirstOf(Data.GIDX) + number,
                HeroName = NameOf(number),
                HeroLevel = (short)(46 - number * 3),
                HeroZParamID = (int)Design.GetAllData_Hero().Keys.ElementAt(number % Design.GetAllData_Hero().Count),
            },
            BattlePower = 5200 - number * 430,
            DonationWeekly = 21 - number * 2,
            WarPoint = 2400 / (number + 1),
            UnixTime =
                number % 3 == 0 && number < 8
                    ? 0
                    : Math.Max(Data.CreateUnixTime, Utility.UnixNow - number * 5 * (int)TimeSpan.SecondsPerHour),
        };

    private string NameOf(int number)
    {
        var (hero, names) = (FirstOf(Data.GIDX) + number, OfflineGuilds.Sample.Members);
        return Data.MasterHIDX == hero
            ? Data.MasterName
            : AvoidPlayersName(names[(hero - FirstHeroIdx) % names.Length]);
    }
}
