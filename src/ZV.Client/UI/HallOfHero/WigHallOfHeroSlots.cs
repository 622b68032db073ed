namespace ZV.UI;

/// <summary>The four hero cards of the hall.</summary>
public sealed class WigHallOfHeroSlots : Widget
{
    private List<HallOfHeroSlot> _hallOfHeroSlots = [];

    public static _ID_Hero SelectedHeroID { get; set; } = _ID_Hero.H_Warrior;

    public void UpdateUI(_ID_Hero selectedHeroID)
    {
        SelectedHeroID = selectedHeroID;
        var leader = Logic.Account.GetMainAccountHero();
        var played = MyHeroData;
        foreach (var card in _hallOfHeroSlots)
        {
            var heroID = (int)card.getHeroID();
            if (heroID == played.ZParamID)
                card.UpdateUI(
                    MyHero?.getLevel() ?? played.Level + played.BeyondLevel,
                    played.HeroName,
                    selectedHeroID,
                    leader
                );
            else if (HeroEntryOf(heroID) is { } hero)
                card.UpdateUI(hero.Level + hero.BeyondLevel, hero.HeroName, selectedHeroID, leader);
            else
                card.UpdateUI(0, Names.HeroClass(heroID), selectedHeroID, null);
        }
    }

    public void ShowLevelupEffect(_ID_Hero selectedHeroID) => SlotOf(selectedHeroID)?.Celebrate(awakening: false);

    public void ShowAwakenLevelupEffect(_ID_Hero selectedHeroID) => SlotOf(selectedHeroID)?.Celebrate(awakening: true);

    public override void OnOpenWindowDone()
    {
        foreach (var card in _hallOfHeroSlots)
        {
            var name = Logic.HallOfHero.GetIllustTextureName(
                card.getHeroID(),
                HeroEntryOf((int)card.getHeroID())?.SecondClassID ?? 0
            );
            card.SetHeroTexture(ResourceManager.Instance.GetUITexture(name));
        }
    }

    public override void OnCloseWindowDone()
    {
        foreach (var card in _hallOfHeroSlots)
        {
            card.ClearLevelupEffect();
            card.ReleaseTexture();
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SelectedHeroID = _ID_Hero.H_Warrior;
    }

    private HallOfHeroSlot? SlotOf(_ID_Hero heroID) => _hallOfHeroSlots.Find(card => card.getHeroID() == heroID);
}
