namespace ZV.UI;

/// <summary>A row of a party list: a hero, whose portrait opens the hero's menu.</summary>
public abstract class PartyListLine(UpdateType type = UpdateType.None) : RecordCell<PartyListCellData>(type)
{
    protected Label _labelHeroName = null!;
    protected Picture _texHeroFace = null!;

    private Label _labelHeroLevel = null!;
    private SceneObject _objButton_HeroMenu = null!;
    private string _heroName = "";

    /// <summary>The hero shown; on a party's row, its leader.</summary>
    public long RefHeroIdx { get; private set; }

    protected PartyData Entry { get; private set; } = new();
    protected string ZoneName =>
        Design.GetData_Map(Entry.zoneZParamID) is null ? Formats.Unknown : Names.Map(Entry.zoneZParamID);

    public void SetHeroPortrait(int zparamID, int heroLevel, int secondClassID)
    {
        _labelHeroLevel.Text = $"{heroLevel}";
        _texHeroFace.ShowPortrait(zparamID, secondClassID);
    }

    protected virtual void Bind() => ShowHero(Entry.heroIdx, Entry.heroName, Entry.heroType, Entry.heroLv);

    protected void ShowHero(long heroIdx, string name, int heroID, int level)
    {
        (RefHeroIdx, _heroName) = (heroIdx, name);
        _labelHeroName.Text = name;
        SetHeroPortrait(heroID, level, Entry.partyInfo?.OwnerHeroSecondClassID ?? 0);
    }

    protected virtual void OpenHeroMenu() =>
        Logic.RefreshUI.OtherHeroMenu(RefHeroIdx, _heroName, OtherHeroMenu.Pivot.Center);

    protected override void OnCreate()
    {
        base.OnCreate();
        _objButton_HeroMenu.OnTap(OpenHeroMenu, offset: false);
    }

    protected override void Draw(PartyListCellData cell)
    {
        Entry = cell.Entry;
        Bind();
    }
}
