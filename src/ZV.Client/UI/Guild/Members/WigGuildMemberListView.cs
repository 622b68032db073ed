/*
 * Fills the grid with members whose HeroZParamID is not 0, on Init, on Sort and whenever the guild
 * logic raises its member refresh callback.
 */
namespace ZV.UI;

/// <summary>The guild's members, in the order in which they are held.</summary>
public sealed class WigGuildMemberListView : Widget
{
    private UIReuseGrid _grid = null!;

    public void Init()
    {
        if (Me.GuildContainer.IsApplicant)
            return;

        // Unsubscribing first keeps a repeated Init from registering the handler twice.
        Leave();
        Logic.Guild.GuildMemberRefreshCallback += _refresh;
        _refresh();
    }

    public void Leave() => Logic.Guild.GuildMemberRefreshCallback -= _refresh;

    public void Sort() => _refresh();

    private void _refresh() =>
        _grid.SetItems(
            Me.GuildContainer.GetGuildMemberList()
                .Select(member => new GuildMemberListItemData { GuildMemberData = member })
                .Where(cell => cell.GuildMemberData.HeroDisplayData.HeroZParamID != 0)
        );
}
