namespace ZV.UI;

// The three sheets of figures that slide down.
public sealed partial class WigInvenHeroBaseStat
{
    private static readonly Vector3 _shut = new(0, -1200, 0);

    private SceneObject TouchBackground = null!;
    private SceneObject HeroInfo = null!;
    private SceneObject BattleInfo = null!;
    private SceneObject BattlePowerBonusInfo = null!;
    private SceneObject HeroInfoDrop = null!;
    private SceneObject BattleInfoDrop = null!;
    private SceneObject BattlePowerBonusInfoDrop = null!;
    private Sprite HeroInfoArrow = null!;
    private Sprite BattleInfoArrow = null!;
    private Sprite BattlePowerBonusInfoArrow = null!;
    private SceneObject OffenseObj = null!;
    private SceneObject DefenceObj = null!;
    private bool _OpenHeroInfo;
    private bool _OpenBattleInfo;
    private bool _OpenBattlePowerBonusInfo;

    public void SetButtonEnable(bool bEnable)
    {
        HeroInfo.SetUsable(bEnable, why: T_REFUSED_FINISH_CHOOSING);
        BattleInfo.SetUsable(bEnable, why: T_REFUSED_FINISH_CHOOSING);
    }

    public void CloseDropInfo()
    {
        ShowSheets(hero: false, battle: false, bonus: false, atOnce: true);
        CloseSimpleExplanation();
    }

    private void HookSheets()
    {
        TouchBackground.OnTap(() => ShowSheets(hero: false, battle: false, bonus: false), offset: false, sound: false);
        HeroInfo.OnTap(() => ShowSheets(!_OpenHeroInfo, battle: false, bonus: false));
        BattleInfo.OnTap(() => ShowSheets(hero: false, !_OpenBattleInfo, bonus: false));
        BattlePowerBonusInfo.OnTap(() => ShowSheets(hero: false, battle: true, !_OpenBattlePowerBonusInfo));
        CloseDropInfo();
    }

    private void ShowSheets(bool hero, bool battle, bool bonus, bool atOnce = false)
    {
        (_OpenHeroInfo, _OpenBattleInfo, _OpenBattlePowerBonusInfo) = (hero, battle, bonus);
        HeroInfoDrop.SlideSheet(HeroInfoArrow, hero, _shut, atOnce: atOnce);
        BattleInfoDrop.SlideSheet(BattleInfoArrow, battle, _shut, atOnce: atOnce);
        BattlePowerBonusInfoDrop.SlideSheet(BattlePowerBonusInfoArrow, bonus, _shut, atOnce: atOnce);
        OffenseObj.SetActive(!battle);
        DefenceObj.SetActive(!battle);
        BattlePowerBonusInfo.SetActive(battle && ContentsGate.IsOffered(ContentName.CN_BattlePowerBonus));
        TouchBackground.SetActive(hero || battle);
        _objSimpleExplanation.SetShown(false);
        _stat_limit_info.SetShown(false);
    }
}
