namespace ZV.UI;

// The three sheets of figures that slide down.
public sealed partial class WigInvenHeroBaseStat
{
    private const float SlideSeconds = 0.2f;
    private const float ClosedY = -1200;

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
        ShowSheets(hero: false, battle: false, bonus: false, seconds: 0);
        CloseSimpleExplanation();
    }

    private static void Slide(SceneObject sheet, Sprite arrow, bool open, float seconds)
    {
        var place = new Vector3(0, open ? 0 : ClosedY, 0);
        if (seconds == 0)
            sheet.Transform.LocalPosition = place;
        PositionTween.Begin(sheet, seconds, place);
        arrow.Flip = open ? Flip.None : Flip.Vertical;
    }

    private void HookSheets()
    {
        TouchBackground.OnTap(() => ShowSheets(hero: false, battle: false, bonus: false), offset: false, sound: false);
        HeroInfo.OnTap(() => ShowSheets(!_OpenHeroInfo, battle: false, bonus: false));
        BattleInfo.OnTap(() => ShowSheets(hero: false, !_OpenBattleInfo, bonus: false));
        BattlePowerBonusInfo.OnTap(() => ShowSheets(hero: false, battle: true, !_OpenBattlePowerBonusInfo));
        CloseDropInfo();
    }

    private void ShowSheets(bool hero, bool battle, bool bonus, float seconds = SlideSeconds)
    {
        (_OpenHeroInfo, _OpenBattleInfo, _OpenBattlePowerBonusInfo) = (hero, battle, bonus);
        Slide(HeroInfoDrop, HeroInfoArrow, hero, seconds);
        Slide(BattleInfoDrop, BattleInfoArrow, battle, seconds);
        Slide(BattlePowerBonusInfoDrop, BattlePowerBonusInfoArrow, bonus, seconds);
        OffenseObj.SetActive(!battle);
        DefenceObj.SetActive(!battle);
        BattlePowerBonusInfo.SetActive(battle && ContentsGate.IsOffered(ContentName.CN_BattlePowerBonus));
        TouchBackground.SetActive(hero || battle);
        _objSimpleExplanation.SetShown(false);
        _stat_limit_info.SetShown(false);
    }
}
