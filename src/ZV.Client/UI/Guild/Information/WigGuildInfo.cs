/*
 * Shows the player's own guild and keeps its war line current. Init requests the news, the war
 * standing and the battle power in turn, and _SetData then draws everything from MyGuild and the
 * containers under Me. The button handlers call _SetData again after a change, so it must be able
 * to run any number of times. Leave hides the content, and OnCloseWindowDone puts away the popups
 * and the emblem editor.
 */
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>The front page of the player's guild: its facts, its ranks and its board.</summary>
public sealed partial class WigGuildInfo() : GuildPage(UpdateType.Update)
{
    private const float REFRESH_INTERVAL = 1;

    private SceneObject _btnGuildLevelUp = null!;
    private SceneObject _btnEmblemSetting = null!;
    private SceneObject _btnEditNotice = null!;
    private SceneObject _btnGuildLevelGuide = null!;
    private SceneObject _btnGuildZone = null!;
    private SceneObject _btnGuildWarPointRankRewardQuestion = null!;
    private SceneObject _btnGuildActivityPointQuestion = null!;
    private SceneObject _btnTabNotice = null!;
    private SceneObject _btnTabNews = null!;
    private SceneObject _wigGuildInfoView = null!;
    private SceneObject _borad = null!;
    private SceneObject _wigGuildRanking = null!;
    private SceneObject _wigGuildNotice = null!;
    private WigGuildNews _wigGuildNews = null!;
    private WigGuildShop _wigGuildShop = null!;
    private WigGuildEmblemChange _wigGuildEmblemChange = null!;
    private WigGuildNoticeEdit _wigGuildNoticeEdit = null!;
    private WigGuildLevelGuildPopup _wigGuildLevelGuildPopup = null!;
    private WigGuildLevelUpSuccess _wigGuildLevelUpSuccess = null!;
    private WigGuildWarPointRankReward _wigGuildWarPointRankReward = null!;
    private WigGuildActivityInfoPopup _wigGuildActivityInfoPopup = null!;
    private Grid _grid_wigGuildRanking = null!;
    private SceneObject _obj_guildActivityPoint = null!;
    private Picture _imgEmblem = null!;
    private Picture _imgEmblemBack = null!;
    private Label _lblGuildName = null!;
    private Label _lblGuildMaster = null!;
    private Label _lblGuildCreateDate = null!;
    private Label _lblGuildMemberCount = null!;
    private Label _lblGuildPower = null!;
    private Label _lblGuildLevel = null!;
    private Label _lblGuildNotice = null!;
    private Label _lblGuildRank = null!;
    private Label _lblGuildBattlePower = null!;
    private Label _lblGuildOccupyRank = null!;
    private Label _lblGuildOccupyRemainTime = null!;
    private Label _lblGuildOccupyOnGoing = null!;
    private ProgressBar _progressBar = null!;
    private Label _lblGuildWarPointRank = null!;
    private Label _lblGuildWarPoint = null!;
    private Label _lblGuildActivityPoint = null!;
    private BadgeItem _badgeGuildLevelUp = null!;
    private SceneObject _btnUsurpGuildMasterInfoPopup = null!;
    private SceneObject _btnUsurpGuildMaster = null!;
    private SceneObject _usurpGuildMasterInfoPopup = null!;
    private Label _lblGuildTerritoryReqLevel = null!;
    private SceneObject _btnChangeGuildName = null!;
    private Label _lblDuplicateGuildName = null!;
    /// <summary>
    /// True from the opening of the emblem editor until it calls back or the window closes.
    /// </summary>
    private bool _useChangeEmblem;
    private Ticker _currRefreshTime;

    /// <summary>
    /// Looked up anew on each read, so it follows a level-up at once. It is null when the table has
    /// no row for the level, which callers must allow for.
    /// </summary>
    private static Data_GuildLevelInfo? LevelRow => Design.GetData_GuildLevelInfo(MyGuild.GuildLevel);
    /// <summary>
    /// Takes the number of rows as the highest level, which holds while levels run from 1 without
    /// gaps: with 10 rows, level 10 is the top.
    /// </summary>
    private static bool IsAtTop => MyGuild.GuildLevel >= Design.GetAllData_GuildLevelInfo().Count;
    /// <summary>
    /// Ready to level up: 1000 power against a maximum of 1000 qualifies, 999 does not. With no
    /// level row the comparison is against null and gives false.
    /// </summary>
    private static bool IsRipe => MyGuild.GuildPower >= LevelRow?.MaxGuildPower && !IsAtTop;

    public override void Init()
    {
        this.SetShown(true);
        // Each request starts in the callback of the one before, so _SetData runs once after all
        // three instead of drawing half the data.
        Logic.Guild.ReqGetMyGuildNewsList(() =>
            Logic.Ranking.Req_MyGuildOccupyInfo(() => Logic.Guild.ReqGuildRankBattlePowerData(_SetData))
        );
    }

    public override void Leave() => _SetWidgetEnable(false);

    public override void update(float elapsed_time)
    {
        // The war line depends on the server's clock, so it can change without any new data for
        // the page.
        if (_currRefreshTime.Ticks(elapsed_time, REFRESH_INTERVAL))
            _SetGuildOccupyMessage();
    }

    public override void OnCloseWindowDone()
    {
        // The editor's own callback may not have run when the window closes, so it is hidden here
        // and the flag cleared for the next opening.
        if (_useChangeEmblem)
            _wigGuildEmblemChange.SetActive(false);
        _useChangeEmblem = false;
        _wigGuildLevelGuildPopup.Close();
        _usurpGuildMasterInfoPopup.SetActive(false);
    }

    private static string RankText(int rank) => T_COMMON_RANKING.Text(Formats.GroupedOrNone(rank));

    /// <summary>
    /// Switches the page's main parts together. They are off before the first data, while the
    /// emblem is edited and after Leave.
    /// </summary>
    private void _SetWidgetEnable(bool shown)
    {
        foreach (
            var part in (SceneObject[])
                [_wigGuildInfoView, _borad, _wigGuildRanking, _wigGuildShop.SceneObject, _btnGuildZone]
        )
            part.SetActive(shown);
    }

    private void _SetData()
    {
        _SetWidgetEnable(true);
        // Everything below reads MyGuild, so it is reached only when the player has a guild.
        if (!Me.GuildContainer.HasGuild)
            return;

        ShowFacts();
        ShowButtons();
        ShowRanks();
        _wigGuildShop.Refresh();
        _wigGuildNews.Refresh();
        // Each redraw brings the board back to the notice tab, even if the news was open.
        _btnTabNotice.TurnOn();
    }

    private void ShowFacts()
    {
        var founded = Utility.UnixTimeStampToDateTime(MyGuild.CreateUnixTime);
        ShowEmblem(_imgEmblem, _imgEmblemBack, MyGuild.EmblemSymbol, MyGuild.EmblemBackground);
        ShowName(MyGuild.GuildName);
        _lblGuildMaster.Text = MyGuild.MasterName;
        _lblGuildCreateDate.Text = $"{founded.Year}/{founded.Month}/{founded.Day}";
        _lblGuildLevel.Text = T_WINDOW_GUILD_LEVEL.Text(MyGuild.GuildLevel);
        _lblGuildNotice.Text = MyGuild.Notices;
        // The remaining figures need the limits in the level row; without it they keep what they
        // last showed.
        if (LevelRow is not { } level)
            return;

        _lblGuildMemberCount.Text = Formats.OutOf(MyGuild.MemberCount, level.MaxGuildMember);
        _lblGuildPower.Text = Formats.OutOf(MyGuild.GuildPower, level.MaxGuildPower);
        // The cast keeps the fraction: 250 of 1000 fills a quarter of the bar, where integer
        // division would give 0.
        _progressBar.Value = MyGuild.GuildPower / (float)level.MaxGuildPower;
    }

    // A merge of servers marks the younger of two guilds of one name with "@".
    private void ShowName(string name)
    {
        _lblGuildName.Text = name;
        _lblDuplicateGuildName.SetShown(name.Contains('@'));
        // Everyone sees the duplicate mark, but only the guild master gets the button to rename. A
        // new name without "@" hides both.
        _btnChangeGuildName.SetActive(name.Contains('@') && Me.GuildContainer.IsGuildMaster);
    }

    private void ShowButtons()
    {
        var hasTerritory = MyGuild.GuildLevel >= SharedConstants.GUILD_TERRITORY_OPEN_LEVEL;
        _lblGuildTerritoryReqLevel.SetShown(!hasTerritory);
        _btnGuildZone.SetUsable(hasTerritory, ButtonFace.Plain, why: T_REFUSED_NO_TERRITORY);
        // The reason goes from general to personal: the top level comes first, whoever asks, then
        // too little power for a master, then the lack of the master's rank. A master with 400 of
        // 1000 power is told about the level.
        _btnGuildLevelUp.SetUsable(
            Me.GuildContainer.IsGuildMaster && IsRipe,
            ButtonFace.Accent,
            why: IsAtTop ? T_REFUSED_GUILD_AT_TOP
                : Me.GuildContainer.IsGuildMaster ? T_REFUSED_GUILD_LEVEL
                : T_REFUSED_MASTER_ONLY
        );
        // The usurp button takes the place of the one that explains usurping whenever
        // Logic.Guild.MayUsurp holds.
        _btnUsurpGuildMaster.ShowInsteadOf(_btnUsurpGuildMasterInfoPopup, Logic.Guild.MayUsurp);
        _btnEditNotice.SetActive(Me.GuildContainer.IsAdministrator);
        _btnEmblemSetting.SetActive(Me.GuildContainer.IsGuildMaster);
        _refreshBadge();
    }

    /// <summary>
    /// Reaches every administrator, while the level-up button itself needs the guild master. It
    /// goes out at the top level, where IsRipe is false.
    /// </summary>
    private void _refreshBadge() => _badgeGuildLevelUp.SetBadge(awaits: IsRipe && Me.GuildContainer.IsAdministrator);

    private void ShowRanks()
    {
        // First is the rank and Second the battle power. When there is no entry, both labels keep
        // their text.
        if (Me.RankContainer.GetMyGuildBattlePowerData() is { } power)
        {
            _lblGuildRank.Text = RankText(power.First);
            _lblGuildBattlePower.Text = $"{T_WINDOW_RANKING_GUILD_CP.Text()} : {Formats.GroupedOrNone(power.Second)}";
        }
        if (Me.GuildWarContainer.GetMyGuildOccupySimpleData() is { } war)
            _lblGuildOccupyRank.Text = RankText(war.First);
        _SetGuildOccupyMessage();
        _lblGuildWarPointRank.Text = RankText(MyGuild.WarRanking);
        _lblGuildWarPoint.Text =
            $"{T_WINDOW_GUILD_WARPOINT_SUM.Text()} : {Formats.GroupedOrNone(MyGuild.WarTotalPoint)}";
        _lblGuildActivityPoint.Text = Formats.Grouped(MyGuild.GuildActivePoint);
    }
}
