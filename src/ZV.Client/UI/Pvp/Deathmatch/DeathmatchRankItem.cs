namespace ZV.UI;

/// <summary>One line of the deathmatch's ranking. The last one loaded asks for the next page.</summary>
public sealed class DeathmatchRankItem : RecordCell<DeathmatchRankCellData>
{
    private Sprite _frame = null!;
    private Sprite RankIcon = null!;
    private Label RankNumber = null!;
    private Picture UnionIcon = null!;
    private Picture ClassRankIcon = null!;
    private Picture HeroPortrait = null!;
    private Label HeroLevel = null!;
    private Label HeroName = null!;
    private Label WinRate = null!;
    private Label LeaguePoint = null!;
    private SceneObject Btn_HeroMenu = null!;

    public static Action? LastRankItemUpdateCallback { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Btn_HeroMenu.OnTap(OpenHeroMenu, offset: false);
    }

    protected override void Draw(DeathmatchRankCellData line)
    {
        var (entry, hero) = (line.RankData, line.RankData.HeroDisplayData);
        RankIcon.ShowPlace(RankNumber, entry.Rank);
        UnionIcon.ShowCrest((AllianceType)entry.AllianceType);
        ClassRankIcon.ShowOrHide(Design.GetData_AllianceClasses(entry.ClassesZParamID)?.IconName);
        HeroPortrait.ShowPortrait(hero.HeroZParamID, hero.SecondClassID);

        var isMine = IsMyHero(hero.HIDX);
        var total = entry.Win + entry.Lose + entry.Draw;
        _frame.SpriteName = isMine ? "window_21" : "window_12";
        HeroName.Tint = WinRate.Tint = LeaguePoint.Tint = isMine ? Formats.Notice : Formats.White;
        (HeroLevel.Text, HeroName.Text) = ($"{hero.HeroLevel}", hero.HeroName);
        WinRate.Text = total == 0 ? Formats.None : WinDeathmatch.WinRate(entry.Win, total);
        LeaguePoint.Text =
            $"{Logic.Deathmatch.CalcRankPoint(entry.Win, entry.Lose, entry.Draw, entry.Point)} {T_DEATHMATCH_LEAGUEINFO_POINT.Text()}";
        if (line.Index + 1 >= Me.RankContainer.GetRankListCount())
            LastRankItemUpdateCallback?.Invoke();
    }

    private void OpenHeroMenu()
    {
        if (_currentCellData?.RankData.HeroDisplayData is { } hero && !IsMyHero(hero.HIDX))
            Logic.RefreshUI.OtherHeroMenu(hero.HIDX, hero.HeroName, OtherHeroMenu.Pivot.Center);
    }
}
