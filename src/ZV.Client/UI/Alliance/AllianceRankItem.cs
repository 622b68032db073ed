/*
 * Draws one ranked hero, both for the scrolling list and for the player's own pinned entry, which
 * alone shows a standing text. Draw runs again whenever the cell is given another entry, while the
 * tap handlers are hooked once in OnStart and read what the latest Draw stored.
 */
namespace ZV.UI;

/// <summary>One line of the realm's ranking.</summary>
public sealed class AllianceRankItem : RecordCell<AllianceRankCellData>
{
    private const int FirstRankedClass = 10;

    private Sprite _rankIcon = null!;
    private Label _rankNum = null!;
    private Picture _levelIcon = null!;
    private Label _levelName = null!;
    private Picture _heroTypeIcon = null!;
    private Label _heroName = null!;
    private Label _warScoreLabel = null!;
    private SceneObject _heroInfoButton = null!;
    private Label _myHeroRankRatio = null!;
    /// <summary>
    /// Kept by Draw so that a tap acts on the hero now shown, not on the one shown when the handler
    /// was hooked.
    /// </summary>
    private long _heroIdx;

    protected override void Draw(AllianceRankCellData line)
    {
        var (entry, hero) = (line.AllianceRankData, line.AllianceRankData.HeroDisplayData);
        _heroIdx = hero.HIDX;
        _heroName.Text = hero.HeroName;
        _warScoreLabel.Text = Formats.Grouped(entry.LastWeekHonor);
        _heroInfoButton.SetActive(!IsMyHero(_heroIdx));
        _heroTypeIcon.ShowPortrait(hero.HeroZParamID, hero.SecondClassID);
        _rankIcon.ShowPlace(_rankNum, entry.Rank);

        // An unranked entry, or one whose class has no row, falls back to the player's own class.
        var row =
            (entry.Rank == 0 ? null : Design.GetData_AllianceClasses(entry.ClassesZParamID)) ?? RealmStanding.OwnClass;
        _myHeroRankRatio.Enabled = line.IsMyItem;
        if (line.IsMyItem)
            (_myHeroRankRatio.Text, _myHeroRankRatio.Tint) = OwnStanding(entry.Rank, line.TotalRanker, row);
        if (entry.ClassesZParamID == 0)
            Logger.error("연맹 ClassesZParamID가 0 이다");
        else
            RealmStanding.ShowClass(row, _levelIcon, _levelName);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _heroTypeIcon.SceneObject.OnTap(
            () => Logic.RefreshUI.OtherHeroMenu(_heroIdx, _heroName.Text, OtherHeroMenu.Pivot.Center),
            offset: false
        );
        _heroInfoButton.OnTap(() => Logic.Heroes.RequestOtherHeroInfo(_heroIdx));
    }

    /// <summary>
    /// The order of the cases matters. A rank without a total gives an empty text; no rank, or a
    /// class below index 10, reads as unranked; the rest is described. A missing row does not count
    /// as below 10. Rank 150 of 300 gives (150 - 100) / (300 - 100), so 25 percent.
    /// </summary>
    private static (string, string) OwnStanding(int rank, int totalRanker, Data_AllianceClasses? row) =>
        rank >= 1 && totalRanker < 1 ? ("", Formats.White)
        : rank < 1 || row?.Index < FirstRankedClass ? (T_WINDOW_ALLIANCE_NORANK.Text(), Formats.Lacking)
        : (RealmStanding.Describe(rank, totalRanker), Formats.White);
}
