/*
 * Opens the emblem editor for founding a guild and hands it the request that its button sends.
 */
namespace ZV.UI;

/// <summary>The tab in which a guild is founded.</summary>
public sealed class WigCreateGuild : GuildPage
{
    private WigGuildEmblemManager _emblemManager = null!;

    public override void Init()
    {
        this.SetShown(true);
        _emblemManager.Init();
        // The name and emblem are read when the button is pressed, so the request carries the
        // latest choice.
        _emblemManager.SetMode(
            WigGuildEmblemManager.Mode.EmblemSelect,
            () =>
                Logic.Guild.ReqCreateGuild(
                    _emblemManager.GuildName,
                    (int)Me.GuildContainer.Emblem,
                    (int)Me.GuildContainer.EmblemBack
                )
        );
    }

    public override void Leave() => _emblemManager.Leave();
}
