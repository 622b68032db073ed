/*
 * Draws one guild in a reusable grid cell and makes it the selection when tapped. Emblem names and
 * the click callback come from the cell data, but the name, level and member count are read from
 * the container's list at the cell's index, so the grid must keep that list's order.
 */
using Shared;
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>The row of a guild on offer.</summary>
public sealed class WigRecommendGuildListItem : RecordCell<RecommendGuildItemData>
{
    private Picture imgGuildEmblemSymbol = null!;
    private Picture imgGuildEmblemBack = null!;
    private Label lblGuildName = null!;
    private Label lblGuildLevel = null!;
    private Label lblGuildMemberCount = null!;
    private Label lblGuildJoinMethod = null!;
    private SceneObject _Selector = null!;
    private GuildData? _refGuildData;
    private Action<SceneObject>? _OnClickListItem;

    /// <summary>
    /// Gives 0 until the cell has been drawn for the first time.
    /// </summary>
    public long GetGuildIdx() => _refGuildData?.GIDX ?? 0;

    public void Select(bool bSelect) => _Selector.SetActive(bSelect);

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(
            () =>
            {
                // The shared index is written before the callback, because the handlers behind it
                // mark rows and fill the details by that index.
                Me.GuildContainer.SelectedRecommendGuildIdx = GetGuildIdx();
                _OnClickListItem?.Invoke(SceneObject);
            },
            offset: false
        );
    }

    protected override void Draw(RecommendGuildItemData cell)
    {
        // The list may have become shorter than the grid built from it; a cell beyond its end
        // keeps what it showed.
        if (Me.GuildContainer.GetRecommendGuildList().ElementAtOrDefault(cell.Index) is not { } guild)
            return;

        (_refGuildData, _OnClickListItem) = (guild, cell.OnClickListItem);
        Select(cell.GuildIdx == Me.GuildContainer.SelectedRecommendGuildIdx);
        imgGuildEmblemSymbol.ShowOrHide(cell.SymbolName);
        imgGuildEmblemBack.ShowOrHide(cell.SymbolBackName);
        lblGuildName.Text = guild.GuildName;
        lblGuildLevel.Text = $"{guild.GuildLevel}";
        lblGuildMemberCount.Text = Formats.OutOf(
            guild.MemberCount,
            Design.GetData_GuildLevelInfo(guild.GuildLevel)?.MaxGuildMember ?? 0
        );
        lblGuildJoinMethod.Text = (guild.IsApplicant ? T_WINDOW_GUILD_WAIT_ACCEPT : JoinMethodOf(guild)).Text();
    }
}
