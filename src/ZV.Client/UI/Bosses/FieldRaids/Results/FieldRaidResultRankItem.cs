/*
 * Fills one ranking row, either directly through SetData or, as a cell of a reusing grid, through
 * Draw. Both ways end in the same SetData, which writes all the widgets.
 */
namespace ZV.UI;

/// <summary>Draws a line of a raid's damage ranking.</summary>
public sealed class FieldRaidResultRankItem : RecordCell<FieldRaidRankReuseItemData>
{
    private Label _rankNum = null!;
    private Label _userName = null!;
    private Sprite _heroTypeIcon = null!;
    private Label _point = null!;

    public void SetData(int rank, Shared.HeroDisplayData hero, long damage) =>
        SetData(rank, IsMyHero(hero.HIDX), hero.HeroName, hero.HeroZParamID, damage);

    /// <summary>
    /// The caller decides what counts as the player's own line, which is tinted: the other overload
    /// goes by HIDX alone, while the full ranking sends a flag of its own.
    /// </summary>
    public void SetData(int rank, bool isHero, string heroName, int heroZparamID, long damage)
    {
        _rankNum.Text = $"{rank}";
        _userName.Text = heroName.Tinted(isHero ? Formats.Own : Formats.White);
        _point.Text = Formats.Grouped(damage);
        PvpLook.ShowClass(_heroTypeIcon, heroZparamID);
    }

    protected override void Draw(FieldRaidRankReuseItemData line) =>
        SetData(line.rank, line.isHero, line.heroName, line.heroZparamID, line.damage);
}
