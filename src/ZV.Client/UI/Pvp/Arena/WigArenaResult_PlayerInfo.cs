/*
 * Sorts what it is given into the player's own side and the other side by comparing each alliance
 * with Me.CurrentAlliance. SetResult and SetPlayerResult are called once for each team, while the
 * experience bar is handed to an ExpRun. That bar needs SetExpProgressData before ProgressRun, and
 * ClearAll empties both grids.
 */
using Shared;

namespace ZV.UI;

/// <summary>Both teams of a match in the arena side by side, and the player's experience bar.</summary>
public sealed class WigArenaResult_PlayerInfo : Widget
{
    private Grid _myTeamPlayerGridRoot = null!;
    private Grid _otherTeamPlayerGridRoot = null!;
    private Label _labelMyTeam = null!;
    private Label _labelOtherTeam = null!;
    private ArenaPlayerResultInfo _playerResultInfoPrefab = null!;
    private Sprite _myTeamResult = null!;
    private Sprite _otherTeamResult = null!;
    private UIProgressBarRunner _progressExp = null!;
    private Sprite _spriteExpFill = null!;

    /// <summary>
    /// Built on first use and then kept, because the bar and the fill it takes are not yet set
    /// while the object is being constructed.
    /// </summary>
    private ExpRun Exp => field ??= new(_progressExp, _spriteExpFill) { AwakensAt = Logic.Heroes.TopOrdinaryLevel };

    public void SetResult(AllianceType alliance, GameClearType result)
    {
        (alliance == Me.CurrentAlliance ? _myTeamResult : _otherTeamResult).SpriteName = PvpLook.TitleOf(result);
        (_labelMyTeam.Text, _labelOtherTeam.Text) = (
            Utility.GetTeamName(TeamCode._A),
            Utility.GetTeamName(TeamCode._B)
        );
    }

    public void SetPlayerResult(AllianceType alliance, int totalScore, List<ArenaHeroResult> heroResultDataList)
    {
        // Any alliance other than the player's own goes to the other side.
        var grid = alliance == Me.CurrentAlliance ? _myTeamPlayerGridRoot : _otherTeamPlayerGridRoot;
        // Rows run from the highest score down, and equal scores keep their order in the list.
        // Shares are rounded down, so three players with 1 point each of 3 show 33% each, not 100%
        // together.
        grid.Fill(
            _playerResultInfoPrefab,
            heroResultDataList.OrderByDescending(hero => hero.Score),
            (row, hero) =>
                row.SetPlayerReulstInfo(
                    Utility.GetHeroClassIconNameByHeroID((_ID_Hero)hero.HeroZParamID),
                    hero.HeroName,
                    hero.KillCount,
                    hero.Score,
                    ArenaPlayerResultInfo.ShareOf(hero.Score, totalScore),
                    IsMyHero(hero.HIDX),
                    hero.bMvp
                )
        );
    }

    public void SetExpProgressData(int startExp, int gainExp, int boundExp, int currentLevel, int currentAwakenLevel) =>
        Exp.Prepare(startExp, gainExp, boundExp, currentLevel, currentAwakenLevel);

    public void SetActiveExpProgress(bool active) => Exp.SetActive(active);

    public void ProgressRun() => Exp.Run();

    public void ClearAll()
    {
        _myTeamPlayerGridRoot.RemoveRows();
        _otherTeamPlayerGridRoot.RemoveRows();
    }
}
