/*
 * Shows a matched guild war, first while it is played and then with its result. Refresh stores the
 * match state and fills both guild panels; while the state is Playing it asks for the player
 * counts, otherwise it shows the outcome. The update method rewrites the time once a second and,
 * while playing, also polls the counts and asks Logic.GuildWar to refresh. These paths share
 * _state, which only Refresh changes.
 */
using Shared;

namespace ZV.UI;

/// <summary>During and after a match: both guilds, with the members inside or the result.</summary>
public sealed class WigGuildWarInfo() : Widget(UpdateType.Update)
{
    private const float MEMBERCHECK_REFRESH_INTERVAL = 3;
    private const float FINISHCHECK_REFRESH_INTERVAL = 5;
    private const float REMAINTIME_REFRESH_INTERVAL = 1;

    private Label _stateLabel = null!;
    private Label _timeLabel = null!;
    private WigGuildWarGuildDetailInfo _myGuildInfo = null!;
    private WigGuildWarGuildDetailInfo _enemyGuildInfo = null!;
    private GuildMatchType _state;
    private Ticker _memberCheckRefreshTimer;
    private Ticker _finishCheckRefreshTimer;
    private Ticker _remainTime_refreshTimer;

    public void Refresh(GuildOccupyData war)
    {
        this.SetShown(WigGuildWar.IsMatched(war));
        if (!this.IsShown())
            return;

        _state = war.State;
        _myGuildInfo.SetGuildInfo(war.OurGuildData);
        _enemyGuildInfo.SetGuildInfo(war.EnemyGuildData);
        _stateLabel.Text = (_state == GuildMatchType.Playing ? T_COMMON_PROCESSING : T_COMMON_END).Text();
        _timeLabel.Text = Logic.GuildWar.GetTimeText();
        if (_state == GuildMatchType.Playing)
        {
            _refreshMemeberCount();
            return;
        }
        var ours = (GameClearType)war.ClearType;
        _myGuildInfo.ShowGuildwarResult(ours);
        // The enemy's result is derived from ours: a win becomes a loss, a loss becomes a win, and
        // anything else becomes a draw.
        _enemyGuildInfo.ShowGuildwarResult(
            ours switch
            {
                GameClearType.GCT_Win => GameClearType.GCT_Lose,
                GameClearType.GCT_Lose => GameClearType.GCT_Win,
                _ => GameClearType.GCT_Draw,
            }
        );
    }

    public override void update(float elapsed_time)
    {
        if (_remainTime_refreshTimer.Ticks(elapsed_time, REMAINTIME_REFRESH_INTERVAL))
            _timeLabel.Text = Logic.GuildWar.GetTimeText();
        if (_state != GuildMatchType.Playing)
            return;
        if (_memberCheckRefreshTimer.Ticks(elapsed_time, MEMBERCHECK_REFRESH_INTERVAL))
            _refreshMemeberCount();
        // Nothing in this class ends the match by itself; the result appears once Refresh is
        // called with data whose state is no longer Playing.
        if (_finishCheckRefreshTimer.Ticks(elapsed_time, FINISHCHECK_REFRESH_INTERVAL))
            Logic.GuildWar.RefreshUI();
    }

    private void _refreshMemeberCount() =>
        Logic.GuildWar.Req_GuildWar_MatchCount(
            Guild_Contents.Occupy,
            (ours, ourLimit, theirs, theirLimit) =>
            {
                // The reply can arrive after Refresh has moved on to the result. Writing the
                // counts then would hide the result image again, since ShowUerCount switches it
                // off.
                if (_state != GuildMatchType.Playing)
                    return;

                _myGuildInfo.ShowUerCount(ours, ourLimit);
                _enemyGuildInfo.ShowUerCount(theirs, theirLimit);
            }
        );
}
