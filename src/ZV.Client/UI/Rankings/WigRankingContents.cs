/*
 * Shows one of three grids at a time, for heroes, guilds or rewards, with at most one footer
 * below. Each refresh wraps its rows in cell records and passes them to Fill, which brings the
 * grid forward; ShowFooter then picks the footer. A null list means that none is held, and the
 * hero and guild refreshes then leave the footer as it was. An empty list counts as an answer, so
 * its footer is still drawn.
 */
using Shared;

namespace ZV.UI;

/// <summary>The ranking window's list, with the player's own hero or guild fixed below it.</summary>
public sealed class WigRankingContents : Widget
{
    private UIReuseGrid CharContentsGrid = null!;
    private UIReuseGrid GuildContentsGrid = null!;
    private UIReuseGrid RankingRewardGrid = null!;
    private RankContentsItem _myRankItem = null!;
    private GuildContentsItem _myGuildRankItem = null!;
    private SceneObject _DisablDesc = null!;
    private SceneObject _noneGuildDesc = null!;

    public void RefreshGrid_Char(
        List<ViewRankData>? ranks,
        RankContainer.myRankData? mine,
        DropDown_Category filter,
        int key
    )
    {
        if (
            Fill(
                CharContentsGrid,
                ranks?.Select(rank => new RankContentsCellData { ViewRankData = rank, RankTypeKey = key })
            )
        )
            _CreateMyRankItem(mine, filter, key);
    }

    public void RefreshGrid_GuildMvpChar(List<WarMvpData>? ranks, IntPair? mine, int key)
    {
        // The player's own place comes as a pair here and is reshaped, so that the same footer
        // serves these heroes and the ordinary hero lists.
        if (
            Fill(
                CharContentsGrid,
                ranks?.Select(rank => new RankContentsCellData { guildWarPointMvpRankData = rank, RankTypeKey = key })
            )
        )
            _CreateMyRankItem(mine is null ? null : new(mine.First, mine.Second), DropDown_Category.RDC_ALL, key);
    }

    public void RefreshGrid_GuildBattlePower(List<GuildRankData>? ranks, IntPair? mine) =>
        ShowGuilds(ranks?.Select(rank => new GuildContentsCellData { guildCpRankData = rank }), mine);

    public void RefreshGrid_GuildOccupy(List<GuildOccupyRankData>? ranks, IntPair? mine) =>
        ShowGuilds(ranks?.Select(rank => new GuildContentsCellData { guildRankData = rank }), mine);

    public void RefreshGrid_GuildWarPointRanking(List<GuildWarRankData>? ranks, IntPair? mine) =>
        ShowGuilds(ranks?.Select(rank => new GuildContentsCellData { guildWarPointRankData = rank }), mine);

    public void RefreshGrid_BattlePowerRankingReward(IEnumerable<Data_RankBonusReward> rows, int myRewardIndex) =>
        ShowRewards(rows.Select(row => new RankingBonusStatCellData(row, row.Index == myRewardIndex)));

    public void RefreshGrid_RankerBuff(IEnumerable<Data_RankerBuff> rows, int myRank) =>
        ShowRewards(rows.Select(row => new RankerBuffCellData(row, row.Ranker_Number == myRank)));

    /// <summary>Brings one grid forward. False for a list that is not held, which leaves it empty.</summary>
    private bool Fill(UIReuseGrid shown, IEnumerable<IReuseCellData>? records)
    {
        // What is switched is the node two levels above each grid, so every grid needs a parent
        // and a grandparent in the layout.
        foreach (var grid in (UIReuseGrid[])[CharContentsGrid, GuildContentsGrid, RankingRewardGrid])
            grid.Transform.Parent!.Parent!.SetShown(grid == shown);
        shown.Rewind();
        if (records is null)
            return false;

        shown.SetItems(records);
        // Reached only with a list in hand: the note appears for an empty list and goes away for a
        // filled one. A null list has returned before this and leaves the note unchanged.
        _DisablDesc.SetActive(shown.MaxCellData == 0);
        return true;
    }

    private void ShowGuilds(IEnumerable<GuildContentsCellData>? guilds, IntPair? mine)
    {
        if (!Fill(GuildContentsGrid, guilds))
            return;

        var hasGuild = Me.GuildContainer.HasGuild;
        ShowFooter(hasGuild ? _myGuildRankItem.SceneObject : _noneGuildDesc);
        // An empty pair stands in when the guild has no entry, because GuildContentsItem builds no
        // line for an own record without a pair.
        if (hasGuild)
            _myGuildRankItem.UpdateData(new GuildContentsCellData { IsMyGuild = true, myGuildValue = mine ?? new() });
    }

    private void ShowRewards(IEnumerable<IReuseCellData> rewards)
    {
        // The rows come from design data and are never null here, so the result of Fill is not
        // needed.
        Fill(RankingRewardGrid, rewards);
        ShowFooter(null);
    }

    private void _CreateMyRankItem(RankContainer.myRankData? mine, DropDown_Category filter, int key)
    {
        // Built from the player's present state and not looked up in the list, so the row can be
        // drawn for a hero who is not ranked; rank and score are then 0.
        ViewRankData own = new()
        {
            Rank = mine?.rank ?? 0,
            Param = mine?.param ?? 0,
            AllianceType = (byte)Me.CurrentAlliance,
            HeroDisplayData = MainHero.Display,
        };
        // The own row appears only if the chosen filter covers the player's realm and hero.
        var isListed = Logic.Ranking.Includes(filter, Me.CurrentAlliance, Me.CurrentHeroID);
        ShowFooter(isListed ? _myRankItem.SceneObject : null);
        _myRankItem.UpdateData(
            new RankContentsCellData
            {
                ViewRankData = own,
                IsMyItem = true,
                RankTypeKey = key,
            }
        );
    }

    /// <summary>
    /// Null matches none of the three and so hides them all.
    /// </summary>
    private void ShowFooter(SceneObject? shown)
    {
        foreach (var footer in (SceneObject[])[_myRankItem.SceneObject, _myGuildRankItem.SceneObject, _noneGuildDesc])
            footer.SetActive(footer == shown);
    }
}
