namespace ZV.UI;

/// <summary>One side of the deathmatch's display: who fights there, and how much health is left.</summary>
public sealed class DeathmatchFighter : Component
{
    private Picture _portrait = null!;
    private ProgressBar _health = null!;
    private ProgressBar _healthTrail = null!;
    private Label _heroName = null!;
    private Label _battlePower = null!;
    private Label _level = null!;
    private readonly SliderHPAnimation _hpAnimation = new();
    private long _hp = -1;
    private long _maxHp = -1;

    public long HeroIdx { get; private set; }

    public void Show(long heroIdx, _ID_Hero heroID, string name, int level, int secondClassID)
    {
        (HeroIdx, _heroName.Text, _level.Text) = (heroIdx, name, Formats.Grouped(level));
        _portrait.ShowPortrait((int)heroID, secondClassID);
        if (_portrait.Texture == null)
        {
            Logger.error(
                "영웅 초상화 텍스처를 가져올수 없다. path : {0}",
                Logic.Heroes.GetHeroPortraitIconName(heroID, secondClassID)
            );
            return;
        }
        _hpAnimation.Reset();
    }

    public void ShowPower(int battlePower) => _battlePower.Text = Formats.Grouped(battlePower);

    public void ChangeHp(long current, long max)
    {
        (_hp, _maxHp) = (current, max);
        _hpAnimation.InitHP(_health, _healthTrail, max, max);
    }

    public void Animate() => _hpAnimation.UpdateHP(_hp, _maxHp);
}
