/*
 * Stores the guild's news sorted by UnixTime and turns it into display lines. SetGuildNewsList and
 * AddGuildNewsList both sort and cut the list to SharedConstants.MAX_GUILD_NEWS entries, so
 * readers can rely on its order and length. GetGuildNewsList words each entry through TextOf,
 * which picks the text by the kind of news.
 */
using Shared;

namespace ZV;

// The guild's news, newest first.
public sealed partial class GuildContainer
{
    private static readonly Dictionary<GuildNewsType, _ID_TextTable> _newsTexts = new()
    {
        [GuildNewsType.Create] = T_GUILD_NEWS_FOUNDED,
        [GuildNewsType.Accepted] = T_GUILD_NEWS_JOINED,
        [GuildNewsType.Leave] = T_GUILD_NEWS_LEFT,
        [GuildNewsType.Expel] = T_GUILD_NEWS_EXPELLED,
        [GuildNewsType.TurnOverMaster] = T_GUILD_NEWS_NEW_MASTER,
        [GuildNewsType.Advance] = T_GUILD_NEWS_PROMOTED,
        [GuildNewsType.Demotion] = T_GUILD_NEWS_DEMOTED,
        [GuildNewsType.ActiveSkill] = T_GUILD_NEWS_SKILL_ACTIVATED,
        [GuildNewsType.DiaWarPointDonate] = T_GUILD_NEWS_WAR_POINT_DONATION,
        [GuildNewsType.DiabuffDonate] = T_GUILD_NEWS_BUFF_DONATION,
        [GuildNewsType.GuildDungeonOpen] = T_GUILD_NEWS_DUNGEON_OPENED,
    };

    private List<GuildNewsData> _listGuildNewsInfo = [];

    /// <summary>The news as lines to be joined: all but the last end in a line break.</summary>
    public List<string> GetGuildNewsList() =>
        [
            .. _listGuildNewsInfo.Select(
                (news, index) =>
                    index < _listGuildNewsInfo.Count - 1 ? TextOf(news) + "\n" : TextOf(news).Replace("\n", "")
            ),
        ];

    public void SetGuildNewsList(List<GuildNewsData> news) =>
        _listGuildNewsInfo = [.. news.OrderByDescending(entry => entry.UnixTime).Take(SharedConstants.MAX_GUILD_NEWS)];

    /// <summary>
    /// Goes through the setter to sort and trim again. When the list is full the oldest entry drops
    /// out, which is the new one if it is older than all those held.
    /// </summary>
    public void AddGuildNewsList(GuildNewsData news) => SetGuildNewsList([.. _listGuildNewsInfo, news]);

    public void ClearGuildNewsList() => _listGuildNewsInfo.Clear();

    private static string TextOf(GuildNewsData news)
    {
        // This text takes no member name, so it stays out of the table below.
        if (news.GuildNewsType == GuildNewsType.ChangedStageStep)
            return T_GUILDRAID_GATE_OPEN.Text();

        // A kind without a text gives an empty string, but its entry still takes up a line in the
        // list.
        return _newsTexts.TryGetValue(news.GuildNewsType, out var text) ? text.Text(news.MemberName) : "";
    }
}
