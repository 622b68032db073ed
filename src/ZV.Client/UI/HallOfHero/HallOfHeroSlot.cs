/*
 * Draws one hero's card with level, bonus stats and experience bar, and plays the level-up
 * celebration on it. UpdateUI takes a level below 1 to mean that the hero is not owned, and shows
 * the seal in place of the bar. Taps go out with the card's hero through OnSelectHeroSlot, which
 * is static and so shared by the cards. From TopLevel on, the colours change and the bar turns to
 * awakening experience.
 */
using Shared;

namespace ZV.UI;

/// <summary>A hero's card in the hall; sealed while the account has no hero of that class.</summary>
public sealed class HallOfHeroSlot : Behaviour
{
    private const float CelebrationSeconds = 2;
    private const string LevelColor = "FFD984FF";
    private const string BonusColor = "64FD9AFF";
    private const string TopLevelColor = "FF8150FF";

    private readonly InterfaceEffect _objLevelupFX = new("FX_UI_Skill_Active_LevelUp");
    private _ID_Hero _heroID = _ID_Hero.H_Warrior;
    private Label _labelLevel = null!;
    private Label _labelName = null!;
    private SceneObject _objBonusStatGroup = null!;
    private List<Label> _labelBonusStatTitle = [];
    private List<Label> _labelBonusStatValue = [];
    private SceneObject _spriteSealed = null!;
    private SceneObject _spriteSelected = null!;
    private ProgressBar _sliderExp = null!;
    private Sprite _spriteForeground = null!;
    private Element _spriteLevelupImg = null!;
    private Element _spriteAwakenLevelup_img = null!;
    private Picture _tex_HeroImage = null!;

    public static Action<_ID_Hero>? OnSelectHeroSlot { get; set; }

    private static int TopLevel => Logic.Heroes.TopOrdinaryLevel;

    public _ID_Hero getHeroID() => _heroID;

    public void SetHeroTexture(Texture? texture) => _tex_HeroImage.Texture = texture;

    public void ReleaseTexture() => _tex_HeroImage.ReleaseIcon();

    public void UpdateUI(int level, string name, _ID_Hero selectedHeroID, HeroSimpleData2? mainAccountHeroData)
    {
        var owned = level >= 1;
        _labelName.Text = name;
        _spriteSelected.SetActive(selectedHeroID == _heroID);
        _sliderExp.SceneObject.ShowInsteadOf(_spriteSealed, owned);
        _labelLevel.Text = owned ? T_TEXT_LEVEL_TEXT_DEFAULT.Text(level) : T_WINDOW_HALLOFHERO_SEAL.Text();
        _labelLevel.Tint = level < TopLevel ? LevelColor : TopLevelColor;
        // A sealed card passes null, so it shows no bonus even if the account has one.
        ShowBonus(level, owned ? mainAccountHeroData : null);
        if (owned)
            ShowExperience();
    }

    public void Celebrate(bool awakening)
    {
        // Also cancels the clearing queued by an earlier celebration. Otherwise, a second one
        // started 1 second after the first would be cut off after 1 second instead of 2.
        ClearLevelupEffect();
        SetLevelupActive(!awakening);
        SetAwakenLevelupActive(awakening);
        _objLevelupFX.Show(_tex_HeroImage);
        SoundHelper.startSound(Logic.Heroes.LevelUpSound, MyHero?.getRootObject());
        CallLater(CelebrationSeconds, ClearLevelupEffect);
    }

    public void SetLevelupActive(bool active) => _spriteLevelupImg.SetShown(active);

    public void SetAwakenLevelupActive(bool active) => _spriteAwakenLevelup_img.SetShown(active);

    public void ClearLevelupEffect()
    {
        // Without this, clearing by hand would leave the queued call to fire later, perhaps into a
        // new celebration.
        CancelCalls();
        SetLevelupActive(false);
        SetAwakenLevelupActive(false);
        _objLevelupFX.Hide();
    }

    protected override void OnCreate() => SceneObject.OnTap(() => OnSelectHeroSlot?.Invoke(_heroID), offset: false);

    private void ShowBonus(int level, HeroSimpleData2? leader)
    {
        // The level is capped at TopLevel before the test, so an awakened hero is judged like one
        // at the top ordinary level. A missing leader means no bonus.
        var bonus =
            leader is not null && Logic.HallOfHero.IsHallOfHeroBonusApplied(Math.Min(level, TopLevel))
                ? Logic.HallOfHero.BonusOf(leader)
                : null;
        _objBonusStatGroup.SetActive(bonus is not null);
        // The labels keep their old text, which is harmless because their group has just been
        // hidden.
        if (bonus is null)
            return;

        // Titles and values are filled in the same order, so each value stands beside its own
        // stat.
        _labelBonusStatTitle.ShowPair(Names.Stat(bonus.BonusStat01), Names.Stat(bonus.BonusStat02));
        _labelBonusStatValue.ShowPair($"{bonus.BonusStat01Value}", $"{bonus.BonusStat02Value}");
        _labelBonusStatValue.ForEach(label => label.Tint = level < TopLevel ? BonusColor : TopLevelColor);
    }

    private void ShowExperience()
    {
        var played = MyHeroData;
        var entry = HeroEntryOf((int)_heroID);
        // The hero being played is read from MyHeroData, the others from their entry. Without an
        // entry the played hero's figures are used as well.
        var (level, exp) =
            played.ZParamID == (int)_heroID || entry is null ? (played.Level, played.Exp) : (entry.Level, entry.Exp);
        var awakens = level >= TopLevel;
        // Awakening experience belongs to the account, so cards of heroes at the top level show
        // the same share; below it, the bar shows the hero's own progress.
        var progress = awakens
            ? Logic.LevelProgress.OfAwakening(Me.AwakenData.AwakenExp)
            : Logic.LevelProgress.At(level, exp, beyondExp: 0, awakenExp: 0);
        _spriteForeground.ShowExpKind(awakens);
        _sliderExp.Value = (float)progress.Share;
    }
}
