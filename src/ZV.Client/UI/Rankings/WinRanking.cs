/*
 * Chooses a ranking by top tab and side tab, asks for it through ChangedTabCallbackGuje, and draws
 * it when Refresh is called. Opening the window or tapping a top tab runs _ChangeTab, which
 * switches the pages, fills the side tabs and ends in SelectLeftTab; side-tab taps and filter
 * changes arrive there too. The window keeps only the choice, while the lists stay in the player's
 * containers. NormalRankKey and rankerBuffKey are only read in this class, so they must be set
 * before the Refresh that needs them.
 */
using Shared;
using static ZParam3.ZParamData_Ziv.Rank_Type;
using Rank_Type = ZParam3.ZParamData_Ziv.Rank_Type;

namespace ZV.UI;

/// <summary>
/// The rankings of heroes and guilds, and what a rank earns. The ranking controller fetches the lists.
/// </summary>
public sealed class WinRanking() : WindowBase(ID), IWindow
{
    /// <summary>The filters that awakening knows: everyone, and each realm.</summary>
    internal const int RealmFilters = 3;

    public eTopTabType curTopTab;
    /// <summary>
    /// Each top tab remembers its own kind, so coming back to it restores the side tab. 0 means
    /// that none is chosen yet.
    /// </summary>
    public int RankType_Char;
    public int RankType_Guild;
    public int RankType_RankingReward;
    /// <summary>
    /// Kept when the side tab changes, unless the new ranking does not know the filter.
    /// </summary>
    public DropDown_Category NowClassTab;
    /// <summary>
    /// Refresh looks up both the hero list and the player's own rank under this key, not under the
    /// key it is given.
    /// </summary>
    public int NormalRankKey;
    public int rankerBuffKey;

    private SceneObject _topTab_Character = null!;
    private SceneObject _topTab_Guild = null!;
    private SceneObject _topTab_RankingReward = null!;
    private SceneObject _ConstObj_Character = null!;
    private SceneObject _ConstObj_Guild = null!;
    private SceneObject _ConstObj_RankingReward = null!;
    private ClassSorting _classSortUI = null!;
    private Label _label_CompareType = null!;
    private WigRankingContents _wigRankingContents = null!;
    private UIReuseGrid _SideTabGrid = null!;

    /// <summary>Takes the filter, the kind of ranking and the number of ranks wanted.</summary>
    public static Action<int, int, int>? ChangedTabCallbackGuje { get; set; }

    public static WinID ID => WinID.Ranking;

    /// <summary>The first four are numbered like the design data's ranking categories.</summary>
    public enum eTopTabType
    {
        NONE,
        CHARACTER,
        GUILD,
        RANKING_REWARD,
        GUILD_CHARACTER,
    }

    /// <summary>
    /// The order must follow eTopTabType from CHARACTER on, because _ChangeTobObjs picks a page by
    /// its index.
    /// </summary>
    private List<SceneObject> Pages => [_ConstObj_Character, _ConstObj_Guild, _ConstObj_RankingReward];

    public override void InitGotoWidow(params object[]? parms)
    {
        // Null, or fewer than two values, leaves the earlier choice in place.
        if (parms is not [var tab, var kind, ..])
            return;

        curTopTab = (eTopTabType)Convert.ToInt32(tab);
        // KindOf returns a reference, so this writes the field that belongs to the tab set just
        // above.
        KindOf(curTopTab) = Convert.ToInt32(kind);
    }

    /// <summary>
    /// A kind without a design row changes no field and requests nothing; the grid then marks the
    /// kind that was already chosen.
    /// </summary>
    public void SelectLeftTab(int rankType)
    {
        var rows = Design.GetAllData_RankingInfo().Values;
        if (rows.Count == 0)
            Logger.error("탭 선택 이후 RankingInfo를 못찾았다.");
        if (rows.FirstOrDefault(each => each.Type == rankType) is { } row)
        {
            KindOf(curTopTab) = rankType;
            var listsHeroes = curTopTab == eTopTabType.CHARACTER;
            // This comes before the callback because OfferFilters may reset NowClassTab, which is
            // sent as the filter.
            if (listsHeroes)
                OfferFilters(realmsOnly: rankType == (int)RT_CHAR_AWAKEN_LV);
            _label_CompareType.Text =
                listsHeroes || curTopTab == eTopTabType.GUILD ? StringTable.GetString(row.Compare_Name) : "";
            ChangedTabCallbackGuje?.Invoke(listsHeroes ? (int)NowClassTab : 0, row.Type, row.Rank_Count);
        }

        _SideTabGrid.Select<RankingTabSlotCellData>(tab => tab.zparamData.Type == KindOf(curTopTab));
    }

    /// <param name="key">The filter plus the kind of the list that is ready.</param>
    public void Refresh(int key)
    {
        var contents = _wigRankingContents;
        // A key that does not belong to the open tab matches no case, so an answer for a tab
        // already left draws nothing. The hero tab accepts any key, since its keys vary with the
        // filter.
        switch (curTopTab, (Rank_Type)key)
        {
            case (eTopTabType.CHARACTER, _):
                contents.RefreshGrid_Char(
                    Me.RankContainer.GetRequstedRankDatas(NormalRankKey),
                    Me.RankContainer.GetMyCurrentRank(NormalRankKey),
                    NowClassTab,
                    NormalRankKey
                );
                break;
            case (eTopTabType.GUILD, RT_GUILD_BATTLEPOWER):
                _ChangeSubTab(listsGuilds: true);
                contents.RefreshGrid_GuildBattlePower(
                    Me.RankContainer.GetGuidBattlePowerRanking(),
                    Me.RankContainer.GetMyGuildBattlePowerData()
                );
                break;
            case (eTopTabType.GUILD, RT_GUILD_OCCUPY):
                _ChangeSubTab(listsGuilds: true);
                contents.RefreshGrid_GuildOccupy(
                    Me.GuildWarContainer.GetGuildWarOccupyRankData(),
                    Me.GuildWarContainer.GetMyGuildOccupySimpleData()
                );
                break;
            case (eTopTabType.GUILD, RT_GUILD_WAR):
                _ChangeSubTab(listsGuilds: true);
                contents.RefreshGrid_GuildWarPointRanking(
                    Me.RankContainer.GetGuildWarPointRanking(),
                    Me.RankContainer.GetMyGuildWarPointData()
                );
                break;
            case (eTopTabType.GUILD, RT_GUILD_CHAR_MVP_SLAYER or RT_GUILD_CHAR_MVP_WARBRINGER):
                _ChangeSubTab(listsGuilds: false);
                var mvp = key == (int)RT_GUILD_CHAR_MVP_SLAYER ? WarMvpType.Slayer : WarMvpType.Warbringer;
                contents.RefreshGrid_GuildMvpChar(
                    Me.RankContainer.GetGuildWarPointMvpRanking(mvp),
                    Me.RankContainer.GetMyGuildWarPointMvpData(mvp),
                    key
                );
                break;
            case (eTopTabType.RANKING_REWARD, RT_RANKER_BUFF):
                contents.RefreshGrid_RankerBuff(
                    Design.GetAllData_RankerBuff().Values,
                    Me.RankContainer.GetMyCurrentRank(rankerBuffKey)?.rank ?? 0
                );
                break;
            case (eTopTabType.RANKING_REWARD, RT_BATTLE_POWER_RANK_REWARD):
                contents.RefreshGrid_BattlePowerRankingReward(
                    Design.GetAllData_RankBonusReward().Values,
                    Me.RankContainer.MyRankRewardIndex
                );
                break;
        }
    }

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        // A tab chosen by InitGotoWidow is kept; the hero rankings are the default.
        _ChangeTab(curTopTab == eTopTabType.NONE ? eTopTabType.CHARACTER : curTopTab);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _topTab_Character.HookTab(() => _ChangeTab(eTopTabType.CHARACTER));
        _topTab_Guild.HookTab(() => _ChangeTab(eTopTabType.GUILD));
        _topTab_RankingReward.HookTab(() => _ChangeTab(eTopTabType.RANKING_REWARD));
        // Enum.GetValues gives the filters in ascending order. Trimming the box to its first
        // RealmFilters rows relies on that order.
        _classSortUI.Init(Enum.GetValues<DropDown_Category>(), NowClassTab, 1);
        _classSortUI.SetCallback(_sortCallback);
    }

    /// <summary>
    /// Callers can read or assign the field through the returned reference. Any tab other than
    /// CHARACTER and GUILD shares RankType_RankingReward.
    /// </summary>
    private ref int KindOf(eTopTabType tab) =>
        ref tab == eTopTabType.CHARACTER
            ? ref RankType_Char
            : ref tab == eTopTabType.GUILD ? ref RankType_Guild : ref RankType_RankingReward;

    private void _ChangeTab(eTopTabType tab)
    {
        // Set first, since the side tabs and KindOf below depend on it.
        curTopTab = tab;
        (
            tab switch
            {
                eTopTabType.CHARACTER => _topTab_Character,
                eTopTabType.GUILD => _topTab_Guild,
                _ => _topTab_RankingReward,
            }
        ).TurnOn();
        _ChangeTobObjs(tab);
        _InitSideTab();
    }

    private void _ChangeTobObjs(eTopTabType tab)
    {
        // CHARACTER is 1, so GUILD gives 2 - 1 = 1, the second page.
        Pages.ShowOnly(tab - eTopTabType.CHARACTER);
        _classSortUI.SetShown(tab == eTopTabType.CHARACTER);
    }

    // The best fighters of the guild war are heroes, but no filter applies to them.
    private void _ChangeSubTab(bool listsGuilds) => _ConstObj_Character.ShowInsteadOf(_ConstObj_Guild, !listsGuilds);

    private void _InitSideTab()
    {
        var rows = Design.GetAllData_RankingInfo().Values.Where(row => row.GroupType == (int)curTopTab).ToList();
        // The first row's kind becomes the default. Without rows it stays 0.
        if (KindOf(curTopTab) == 0)
            KindOf(curTopTab) = rows.FirstOrDefault()?.Type ?? 0;
        // The cells must be in the grid before SelectLeftTab can mark one of them.
        _SideTabGrid.SetItems(rows.Select(row => new RankingTabSlotCellData(row)));
        SelectLeftTab(KindOf(curTopTab));
    }

    private void OfferFilters(bool realmsOnly)
    {
        // Filters 0 to 2 survive; a class filter such as 4 falls back to everyone before it is
        // shown or sent.
        if (realmsOnly && (int)NowClassTab >= RealmFilters)
            NowClassTab = DropDown_Category.RDC_ALL;
        _classSortUI.ChangeBoxLayOut(RealmFilters, restore: !realmsOnly);
        _classSortUI.SetCurrentSort(NowClassTab);
    }

    private void _sortCallback(DropDown_Category category, int order)
    {
        NowClassTab = category;
        // The filter is stored first because SelectLeftTab sends it. The box is shown on the hero
        // tab alone, so the hero kind is the one to ask for again.
        SelectLeftTab(RankType_Char);
    }

    /// <summary>The kind of ranking that a side tab stands for.</summary>
    public sealed class RankingTabSlotCellData(Data_RankingInfo row) : IReuseCellData
    {
        public Data_RankingInfo zparamData => row;
    }
}
