/*
 * Fills two columns, one for each realm, with heading, stamp, icon and the whole ranking. SetData
 * builds both from the same result seen from either side, and LineOf turns a ranking entry into
 * the data that a grid row draws.
 */
using Shared;

namespace ZV.UI;

/// <summary>Both realms' full rankings, the player's own first.</summary>
public sealed class WigFieldRaidResultDetailTab : Widget
{
    /// <summary>
    /// The player's own line is marked down to this rank: at rank 3 it is tinted, at rank 4 it
    /// looks like the others.
    /// </summary>
    private const int LastMarkedRank = 3;

    private List<UIReuseGrid> _teamRanks = [];
    private List<Label> _teamHeadings = [];
    private List<Picture> _teamIcons = [];
    private List<Label> _teamTitles = [];
    private List<Sprite> _teamStamps = [];

    public void SetData(RaidBossResult result)
    {
        var mine = RaidSide.Mine(result);
        // Index 0 is the player's realm and 1 the rival, so the widget lists need two entries in
        // that order.
        foreach (var (i, side) in new[] { mine, mine.Rival }.Index())
        {
            _teamTitles[i].Text = side.Realm.Name;
            _teamHeadings[i].Text = RaidLook.RankingTitle(side.IsConqueror);
            _teamStamps[i].SpriteName = side.Stamp;
            _teamIcons[i].ShowIcon(RaidLook.RankingIcon(side.IsConqueror));
            _teamRanks[i].SetItems(side.Ranks.Select(LineOf));
        }
    }

    private static FieldRaidRankReuseItemData LineOf(RaidBosssRankData entry)
    {
        var (hero, me) = (entry.HeroDisplayData, MyHeroData);
        return new()
        {
            rank = entry.Rank,
            heroName = hero.HeroName,
            heroZparamID = hero.HeroZParamID,
            damage = entry.Damage,
            isHero = hero.HIDX == me.HIDX && hero.HeroName == me.HeroName && entry.Rank <= LastMarkedRank,
        };
    }
}
