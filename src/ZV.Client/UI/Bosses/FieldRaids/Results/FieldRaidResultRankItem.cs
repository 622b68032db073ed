namespace ZV.UI;

/// <summary>Draws a line of a raid's damage ranking.</summary>
public sealed class FieldRaidResultRankItem : RecordCell<FieldRaidRankReuseItemData>
{
    private Label _rankNum = null!;
    private Label _userName = null!;
    private Sprite _heroTypeIcon = null!;
    private Label _point = null!;

    /// <summary>Fills as many rows as there are entries, in the order given, and hides the rest.</summary>
    public static void Fill(
        List<FieldRaidResultRankItem> rows,
        List<(int Rank, Shared.HeroDisplayData Hero, long Damage)> entries
    )
    {
        foreach (var (i, row) in rows.Index())
            row.SetShown(i < entries.Count);

        foreach (var (row, (rank, hero, damage)) in rows.Zip(entries))
            row.SetData(rank, IsMyHero(hero.HIDX), hero.HeroName, hero.HeroZParamID, damage);
    }

    public void SetData(int rank, bool isHero, string heroName, int heroZparamID, long damage)
    {
        _rankNum.Text = $"{rank}";
        _userName.Text = heroName.Tinted(isHero ? Formats.Own : Formats.White);
        _point.Text = Formats.Grouped(damage);
        _heroTypeIcon.SpriteName = Logic.HeroClass.Of((_ID_Hero)heroZparamID)?.Icon ?? _heroTypeIcon.SpriteName;
    }

    protected override void Draw(FieldRaidRankReuseItemData line) =>
        SetData(line.rank, line.isHero, line.heroName, line.heroZparamID, line.damage);
}
