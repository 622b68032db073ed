/*
 * Holds the guild state that other code fills in and reads back, mostly through plain setters and
 * getters. Members and applicants arrive through one method, AddGuildMemberList, which sorts them
 * into two lists by their state. The role flags are stored results: SetIsAdministrator works them
 * out from MyGuildData, so it has to run again after the guild or its officers change. The getters
 * hand out the live lists, so a caller that changes one changes the container.
 */
using Shared;

namespace ZV;

/// <summary>The player's guild with its members, news, donations, skills and quests, and the guilds on offer.</summary>
public sealed partial class GuildContainer
{
    private readonly List<GuildData> _listRecommendGuild = [];
    private readonly List<GuildMemberData> _listGuildMember = [];
    private readonly List<GuildMemberData> _listGuildApplicant = [];
    /// <summary>
    /// Unlike the readonly lists above, the buffs, quests and enchants are replaced whole by their
    /// setters.
    /// </summary>
    private List<ActiveBuffData> _listActiveBuffData = [];
    private List<GuildQuestData> _listGuildQuest = [];
    private List<GuildActiveEnchantData> _listActiveEnchantData = [];
    private int _guildQuest_rewardRemainCount;
    private int _guildQuest_seasonIDX;

    /// <summary>An empty record while the player has no guild.</summary>
    public GuildData MyGuildData { get; set; } = new();
    /// <summary>
    /// A guild index of 0 stands for no guild, which relies on MyGuildData being reset to an empty
    /// record and not to null.
    /// </summary>
    public bool HasGuild => MyGuildData.GIDX != 0;

    /// <summary>The player belongs to no guild and may apply to one.</summary>
    public bool IsApplicant { get; set; }
    public bool IsAdministrator { get; set; }
    public bool IsGuildMaster { get; set; }

    /// <summary>Seconds before the player may found or join a guild again.</summary>
    public int ApplyRemainTime { get; set; }
    public DateTime LastRefreshMemberInfoTime { get; set; } = Time.UtcNow;
    public DateTime ExpireTime_GuildQuest { get; set; }
    /// <summary>
    /// Clear leaves these locks in place, so a running delay outlives a refresh of the lists.
    /// </summary>
    public Dictionary<long, JoinButtonDelayInfo> JoinButtonDelayInfoDictionary { get; } = [];

    public List<GuildDonationInfo> GuildDonationInfo { get; set; } = [];
    public int DonateRemainTime { get; set; }
    public int GuildTributePoint { get; set; }
    public List<TributeDonationCount> GuildTributeDonationCountList { get; set; } = [];
    public List<GuildTributeDonationInfo> GuildTributeDonationInfo { get; set; } = [];

    public _ID_GuildEmblemInfo Emblem { get; set; }
    public _ID_GuildEmblemInfo EmblemBack { get; set; }
    public long SelectedRecommendGuildIdx { get; set; }
    public GuildMemberData? SelectMemberData { get; set; }
    public Data_GuildSkillInfo? SelectedGuildSkillInfo { get; set; }
    public Data_GuildActiveEnchant? SelectGuildActiveEnchant { get; set; }

    /// <summary>Empties the lists; the guild itself, the roles, the selections and the enchants stay.</summary>
    public void Clear()
    {
        // The recommended guilds, members and applicants are only ever added one by one, so they
        // must be emptied before a new set arrives or the old entries remain beside the new.
        ClearRecommendGuildList();
        ClearGuildMemberList();
        ClearGuildApplicantList();
        ClearGuildNewsList();
        ClearGuildQuestList();
        _listActiveBuffData.Clear();
        GuildDonationInfo.Clear();
        GuildTributeDonationCountList.Clear();
        GuildTributeDonationInfo.Clear();
    }

    public void SetIsAdministrator()
    {
        // The master counts as an administrator even when AdminHIDXs does not name him, so a check
        // for administrator rights need not test both flags.
        var heroIdx = MyHeroData.HIDX;
        IsGuildMaster = MyGuildData.MasterHIDX == heroIdx;
        IsAdministrator = IsGuildMaster || MyGuildData.AdminHIDXs.Contains(heroIdx);
    }

    /// <summary>
    /// Formats ApplyRemainTime as it stands at the call; the caller must keep that number current.
    /// </summary>
    public string GetRemainTime() => Utility.GetHourMinSecTimeFromSec(ApplyRemainTime);

    public List<GuildData> GetRecommendGuildList() => _listRecommendGuild;

    /// <summary>
    /// Null when no recommended guild has this index.
    /// </summary>
    public GuildData? GetRecommendGuildList(long guildIdx) => _listRecommendGuild.Find(guild => guild.GIDX == guildIdx);

    public void AddRecommendGuildList(GuildData guild) => _listRecommendGuild.Add(guild);

    public void ClearRecommendGuildList() => _listRecommendGuild.Clear();

    public bool IsGuildMember(long heroIdx) =>
        _listGuildMember.Exists(member => member.HeroDisplayData.HIDX == heroIdx);

    /// <summary>Takes a member off the list, or puts a hero who is not one on it.</summary>
    public void RefreshGuildMemberList(long heroIdx, string heroName)
    {
        // Works as a toggle: the first call for an unknown hero adds him, a second call with the
        // same id removes him again. A hero added here has only an id and a name; his other fields
        // keep their defaults, and his state is not checked as it is in AddGuildMemberList.
        if (!_listGuildMember.RemoveOne(member => member.HeroDisplayData.HIDX == heroIdx))
            _listGuildMember.Add(
                new()
                {
                    HeroDisplayData = new() { HIDX = heroIdx, HeroName = heroName },
                }
            );
    }

    public List<GuildMemberData> GetGuildMemberList() => _listGuildMember;

    /// <summary>
    /// The index is a position in the list, not a hero id; one outside the list gives null.
    /// </summary>
    public GuildMemberData? GetGuildMemberList(int idx) => _listGuildMember.ElementAtOrDefault(idx);

    /// <summary>Adds to the members, or to the applicants while the hero has not been accepted.</summary>
    public void AddGuildMemberList(GuildMemberData member) =>
        (member.GuildMemberState == GuildMemberState.Accepted ? _listGuildMember : _listGuildApplicant).Add(member);

    /// <summary>
    /// Leaves the applicants alone. As AddGuildMemberList fills both lists, reloading both means
    /// clearing both.
    /// </summary>
    public void ClearGuildMemberList() => _listGuildMember.Clear();

    public List<GuildMemberData> GetGuildApplicantList() => _listGuildApplicant;

    public GuildMemberData? GetGuildApplicantList(int idx) => _listGuildApplicant.ElementAtOrDefault(idx);

    public void ClearGuildApplicantList() => _listGuildApplicant.Clear();

    /// <summary>
    /// Matches on the hero's id, although the lookup above goes by position.
    /// </summary>
    public void RemoveGuildApplicant(long applicant_idx) =>
        _listGuildApplicant.RemoveOne(applicant => applicant.HeroDisplayData.HIDX == applicant_idx);

    public List<ActiveBuffData> GetActiveBuffDataInfo() => _listActiveBuffData;

    /// <summary>
    /// Keeps the caller's list itself, not a copy: AddActiveBuffDataInfo and Clear then change that
    /// same list.
    /// </summary>
    public void SetActiveBuffDataInfo(List<ActiveBuffData> list) => _listActiveBuffData = list;

    public void AddActiveBuffDataInfo(ActiveBuffData buff) => _listActiveBuffData.Add(buff);

    public List<GuildQuestData> GetGuildQuestList() => _listGuildQuest;

    public void SetGuildQuestList(List<GuildQuestData> list) => _listGuildQuest = list;

    /// <summary>
    /// Empties only the quests; the remaining reward count, the season and the expiry time keep
    /// their values until they are set again.
    /// </summary>
    public void ClearGuildQuestList() => _listGuildQuest.Clear();

    public int GetGuildQuestRewardRemainCount() => _guildQuest_rewardRemainCount;

    public void SetGuildQuestRewardRemainCount(int cnt) => _guildQuest_rewardRemainCount = cnt;

    public int GetGuildQuestSeasonIDX() => _guildQuest_seasonIDX;

    public void SetGuildQuestSeasonIDX(int seasonIDX) => _guildQuest_seasonIDX = seasonIDX;

    public List<GuildActiveEnchantData> GetGuildActiveEnchantDatas() => _listActiveEnchantData;

    /// <summary>
    /// The only way here to drop enchants is to pass a new list, since Clear does not touch them.
    /// The list is kept as it is, and later additions go into it.
    /// </summary>
    public void SetGuildActiveEnchantDatas(List<GuildActiveEnchantData> list) => _listActiveEnchantData = list;

    public void AddGuildActiveEnchantDatas(GuildActiveEnchantData enchant) => _listActiveEnchantData.Add(enchant);
}
