/*
 * Splits the fighters of a finished great battle into two lists and shows each side's outcome.
 * Team A fills _gridMyTeam whichever team the player is in, so the first sprite name must be A's.
 */
using Shared;

namespace ZV.UI;

/// <summary>Everybody who fought in a great battle, in the server's order.</summary>
public sealed class WigHeadBattle_Result_HeroRecordTab : Widget
{
    private UIReuseGrid _gridMyTeam = null!;
    private UIReuseGrid _gridOtherTeam = null!;
    private Sprite _spriteMyTeamVictory = null!;
    private Sprite _spriteOtherTeamVictory = null!;

    public void SetGameClearTypeImage(string spriteName_A, string spriteName_B) =>
        (_spriteMyTeamVictory.SpriteName, _spriteOtherTeamVictory.SpriteName) = (spriteName_A, spriteName_B);

    public void SetRankList(List<GreatBattle_Board_Rank> ranks)
    {
        _gridMyTeam.SetItems(Side(isTeamA: true));
        _gridOtherTeam.SetItems(Side(isTeamA: false));

        // The test compares two truths: with isTeamA false it keeps the entries whose code is not
        // _A.
        IEnumerable<HeadBattleReuseItemCellData> Side(bool isTeamA) =>
            ranks
                .Where(rank => rank.TeamCode == TeamCode._A == isTeamA)
                .Select(rank => new HeadBattleReuseItemCellData(rank));
    }
}
