/*
 * Fills a ranking line with a hero's place, portrait, level, name, points and alliance, and opens
 * that hero's details on a tap on the portrait.
 */
namespace ZV.UI;

/// <summary>Draws a line of the tower's ranking.</summary>
public sealed class ChallengeTowerRankItem : RecordCell<ChallengeTowerRankCellData>
{
    private Sprite _rankIcon = null!;
    private Label _rankNum = null!;
    private Picture _heroTypeIcon = null!;
    private Label _heroLevel = null!;
    private Label _nickName = null!;
    private Label _point = null!;
    private Picture _allyTypeIcon = null!;
    /// <summary>
    /// The tap handler is added once in OnStart and reads this field when tapped, so a cell drawn
    /// again with another line asks for the hero it shows now.
    /// </summary>
    private long _heroIdx;

    protected override void Draw(ChallengeTowerRankCellData line)
    {
        var (entry, hero) = (line.DungeonRankData, line.DungeonRankData.HeroDisplayData);
        _heroIdx = hero.HIDX;
        // An entry with 0 points is drawn with place 0, whatever its Rank says.
        _rankIcon.ShowPlace(_rankNum, entry.Point == 0 ? 0 : entry.Rank);
        _heroTypeIcon.ShowPortrait(hero.HeroZParamID, hero.SecondClassID);
        _heroLevel.Text = $"{hero.HeroLevel}";
        _nickName.Text = hero.HeroName;
        _point.Text = Formats.Grouped(entry.Point);
        _allyTypeIcon.ShowCrest((AllianceType)entry.AllianceType);
    }

    protected override void OnStart()
    {
        base.OnStart();
        _heroTypeIcon.SceneObject.OnTap(
            () =>
            {
                if (IsMyHero(_heroIdx))
                    Prompts.Tell(T_REFUSED_YOURSELF);
                else
                    Logic.Heroes.RequestOtherHeroInfo(_heroIdx);
            },
            offset: false
        );
    }
}
