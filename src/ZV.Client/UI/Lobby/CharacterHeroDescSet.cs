/*
 * Fills a class card from its hero row: setup takes the texts by hero ID, the portrait from the
 * class's card ending, and the stats from a temporary calculation.
 */
namespace ZV.UI;

/// <summary>A card that describes a class, with its four main stats at level 1.</summary>
public sealed class CharacterHeroDescSet : Component
{
    public Sprite portrait = null!;
    public Label titleLabel = null!;
    public Label nameLabel = null!;
    public Label descLabel = null!;
    public WigCharacterStatusbar statusbar = null!;

    public void setup(Data_Hero hero_data)
    {
        // An unknown class or an empty ending clears the portrait instead of naming a sprite that
        // has only the prefix.
        var ending = Logic.HeroClass.Of((_ID_Hero)hero_data.ID)?.CardEnding;
        portrait.SpriteName = string.IsNullOrEmpty(ending) ? "" : "button_character" + ending;
        titleLabel.Text = TextInfo.Hero.Title.Of(hero_data.ID);
        nameLabel.Text = Names.HeroClass(hero_data.ID);
        descLabel.Text = TextInfo.Hero.Desc.Of(hero_data.ID);

        // Used only for this calculation, so no real hero's stats are touched.
        var stats = new UnitStat();
        stats.setup(1, (_ID_BaseStat)hero_data.BaseStatID, true);
        statusbar.SetStatus(
            stats.getStat(STAT_Strength),
            stats.getStat(STAT_Dexterity),
            stats.getStat(STAT_Intelligence),
            stats.getStat(STAT_Vitality)
        );
    }
}
