/*
 * Shows the guild whose index is held in Me.GuildContainer and offers to apply to it or to
 * withdraw the application. Refresh looks the guild up and keeps the record; the tap handler and
 * the join button read that record, so a new selection reaches them only through Refresh. The
 * requests themselves are left to the owner, through OnClickJoin and OnClickJoinCancel.
 */
using Shared;
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>The chosen guild of the list, and the button that applies to it.</summary>
public sealed class WigRecommendGuildInfo : Widget
{
    private SceneObject _selectGuildInfo = null!;
    private SceneObject _notExistGuildInfo = null!;
    private Picture _imgGuildEmblemSymbol = null!;
    private Picture _imgGuildEmblemBack = null!;
    private Label _lblGuildName = null!;
    private Label _lblGuildLevel = null!;
    private Label _lblGuildMaster = null!;
    private Label _lblGuildMemberCount = null!;
    private Label _lblGuildLimitLevel = null!;
    private Label _lblGuildJoinMethod = null!;
    private Label _lblGuildIntro = null!;
    private Picture _imgIcon = null!;
    private SceneObject _btnJoin = null!;
    private GuildData? _currSelectGuildData;

    public Action? OnClickJoin { get; set; }
    public Action? OnClickJoinCancel { get; set; }

    public void Init() => Refresh();

    public void Refresh()
    {
        _currSelectGuildData = Me.GuildContainer.GetRecommendGuildList(Me.GuildContainer.SelectedRecommendGuildIdx);
        _selectGuildInfo.ShowInsteadOf(_notExistGuildInfo, _currSelectGuildData is not null);
        if (_currSelectGuildData is { } guild)
            _SetData(guild);
        else
            _imgIcon.ShowCrest(Me.CurrentAlliance, Realms.Crest.Card);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnJoin.OnTap(() =>
        {
            // One button serves both directions, and the kept record decides which. Withdrawing
            // returns early, so only applying registers the button delay.
            if (_currSelectGuildData is { IsApplicant: true })
            {
                OnClickJoinCancel?.Invoke();
                return;
            }
            Logic.Guild.RegisterJoinButtonDelay(_SetJoinButton);
            OnClickJoin?.Invoke();
        });
    }

    private void _SetData(GuildData guild)
    {
        ShowEmblem(_imgGuildEmblemSymbol, _imgGuildEmblemBack, guild.EmblemSymbol, guild.EmblemBackground);
        _lblGuildName.Text = guild.GuildName;
        _lblGuildLevel.Text = $"{guild.GuildLevel}";
        _lblGuildMaster.Text = guild.MasterName;
        _lblGuildMemberCount.Text = $"{guild.MemberCount}";
        _lblGuildLimitLevel.Text = $"{guild.GuildLimitLevel}";
        _lblGuildJoinMethod.Text = JoinMethodOf(guild).Text();
        _lblGuildIntro.Text = guild.Introduction;
        _SetJoinButton();
    }

    private void _SetJoinButton()
    {
        // This method is also handed to Logic.Guild as a callback, so it can run once the panel is
        // destroyed, hidden or without a guild.
        if (IsDestroyed || !SceneObject.ActiveInHierarchy || _currSelectGuildData is not { } guild)
            return;

        _btnJoin.SetCaption(guild.IsApplicant ? T_WINDOW_GUILD_JOIN_CANCEL : T_WINDOW_GUILD_JOIN_REQUEST);
        // The button needs both no running delay and a high enough level. With a limit of 30, a
        // hero of level 29 is told the required level even during a delay, because the level
        // decides the text first; a hero of level 30 during a delay is told to wait.
        _btnJoin.SetUsable(
            !Logic.Guild.IsJoinButtonDelay() && MyHeroData.Level >= guild.GuildLimitLevel,
            ButtonFace.Accent,
            why: MyHeroData.Level < guild.GuildLimitLevel ? T_REQUIRE_LEVEL.Text(guild.GuildLimitLevel) : T_REFUSED_WAIT
        );
    }
}
