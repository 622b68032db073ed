/*
 * Shows both teams side by side: SetData sets the outcome sprites and team names, then Fill does
 * the same work for each side, writing the role counts into the labels and the members into the
 * grid.
 */
using Shared;

namespace ZV.UI;

/// <summary>The members of both sides after an occupation or guild war, in the server's order.</summary>
public sealed class WigRVROccupyResult_Right : Widget
{
    private UIReuseGrid _gridMyTeam = null!;
    private UIReuseGrid _gridOtherTeam = null!;
    private Sprite _spriteMyTeamVictory = null!;
    private Sprite _spriteOtherTeamVictory = null!;
    private Label _labelMyTeamTitle = null!;
    private Label _labelOtherTeamTitle = null!;
    private List<Label> _rolesMyTeam = [];
    private List<Label> _rolesOtherTeam = [];

    public void SetData(
        List<OccupyHeroResult> myTeamList,
        List<OccupyHeroResult> otherTeamList,
        string myTeamSpriteName,
        string otherTeamSpriteName
    )
    {
        (_spriteMyTeamVictory.SpriteName, _spriteOtherTeamVictory.SpriteName) = (myTeamSpriteName, otherTeamSpriteName);
        PvpLook.NameSides(_labelMyTeamTitle, _labelOtherTeamTitle);
        Fill(_gridMyTeam, _rolesMyTeam, myTeamList);
        Fill(_gridOtherTeam, _rolesOtherTeam, otherTeamList);
    }

    private static void Fill(UIReuseGrid grid, List<Label> roles, List<OccupyHeroResult> members)
    {
        OccupyRole.ShowCounts(members, roles);
        // The list is passed on unsorted, so the caller's order is the order of the rows. Each
        // member is wrapped in the item type that the reusing grid takes.
        grid.SetItems(members.Select(member => new OccupyRankReuseItemData(member)));
    }
}
