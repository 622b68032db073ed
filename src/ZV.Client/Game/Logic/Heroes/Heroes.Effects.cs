using ZV.UI;

namespace ZV.Logic;

// How growth and the end of a fight are shown.
public static partial class Heroes
{
    internal const string LevelUpSound = "SndUI_levelup";

    private const int NoLevel = -1;
    private const string PowerPopupPath = $"{Manager.UIPrefabPath}/UIPrefab_AutoEquipValue";
    private const float PowerPopupY = -120;
    private const float PowerPopupScale = 0.8f;

    private static readonly _ID_StatInfo[] _levelUpStats =
    [
        STAT_Strength,
        STAT_Dexterity,
        STAT_Intelligence,
        STAT_Vitality,
    ];

    private static LevelupEffect? Banner => Ui?.LevelUpEffect.OrNull();

    /// <param name="_onlyEffectShowLevel">Without the banner, the level whose gains are listed; -1 for none.</param>
    public static void heroLevelupEffect(bool isShowLevelupSprite, int _onlyEffectShowLevel)
    {
        if (MyHero is not { } hero)
            return;

        if (isShowLevelupSprite)
            Banner?.ShowLevelup();
        _heroLevelupFX(hero);
        refreshMainHeroLevelAndExp(true);
        var level = isShowLevelupSprite ? hero.getLevel() : _onlyEffectShowLevel;
        if (level == NoLevel)
            return;

        ListStatGains(hero.getHeroData(), level);
        SoundHelper.startSound(LevelUpSound, hero.getRootObject());
    }

    public static void heroAwakenLevelupEffect(bool isShowLevelupSprite, int _onlyEffectShowLevel)
    {
        if (MyHero is not { } hero)
            return;

        if (isShowLevelupSprite)
            Banner?.ShowAwakenLevelup();
        _heroAwakenLevelupFX(hero);
        refreshMainHeroLevelAndExp(true);
        SoundHelper.startSound(LevelUpSound, hero.getRootObject());
    }

    /// <summary>Counts a rise in battle power up. Without one there is no popup, and no callback.</summary>
    public static void BattlePowerFX(int prevBattlePower, int currentBattlePower, Action? callback)
    {
        if (currentBattlePower <= prevBattlePower)
            return;

        SoundHelper.startSound(Constants.BATTLE_POWER_UP_POPUP_SOUND);
        if (
            Ui is not { } ui
            || ResourceManager.Instance.Load<SceneObject>(PowerPopupPath)?.GetComponent<AutoEquipValue>()
                is not { } popup
        )
            return;

        ui.AttachToChild(popup.SceneObject, Manager.Layer.BOTTOM, Constants.DEPTH_BATTLE_POWER);
        popup.SetInitValues(T_STAT_BATTLEPOWER.Text(), prevBattlePower, currentBattlePower - prevBattlePower);
        popup.SetCompleteCallback(callback);
        popup.Transform.LocalPosition = new(0, PowerPopupY, 0);
        popup.Transform.LocalScale = new(PowerPopupScale);
    }

    public static void refreshMainHeroLevelAndExp(bool isShowLevelupProgress)
    {
        if (!isShowLevelupProgress || MyHero is not { } hero || WorldScreen.Main is not { } screen)
            return;

        screen.WigHeroPortrait?.refreshLevel(MyHeroRef);
        screen.WigHeroPortrait?.ModifyHpBar(hero.getHP(), hero.getMaxHP());
        screen.WigExpAndPhoneInfo?.refreshHeroExp(MyHeroRef);
        WorldScreen.IfOpen<WinPowerSave>()?.refreshLevelAndExp(MyHeroRef);
    }

    public static void PlayCombatResultAnimation(DungeonResult.DisplayType displayType)
    {
        MyHero?.setBattleStance(BattleStance.Normal);
        Pose(
            displayType switch
            {
                DungeonResult.DisplayType.Clear => "Clear",
                DungeonResult.DisplayType.Fail => "Fail",
                _ => "Result",
            }
        );
    }

    public static void PlayDeathMatchAnimation(GameClearType clearType)
    {
        MyHero?.setState(UnitState.Type.FinishFighting, true);
        Pose(
            clearType switch
            {
                GameClearType.GCT_Win => Constants.HERO_WIN_ANI_NAME,
                GameClearType.GCT_Lose => Constants.HERO_LOSE_ANI_NAME,
                _ => Constants.HERO_DRAW_ANI_NAME,
            }
        );
    }

    /// <summary>Plays a pooled effect on a unit's root, unturned.</summary>
    internal static void AttachEffect(Unit unit, string name, eFxLodLevel detail)
    {
        if (name.Length > 0)
            FXHelper.startFX(name, unit.getRootObject(), Vector3.Zero, detail, false);
    }

    private static void ListStatGains(Data_Hero row, int level)
    {
        if (level > TopOrdinaryLevel || Banner?.GetChangeStat() is not { } list)
            return;

        var (before, after) = (BaseStats(row, level - 1), BaseStats(row, level));
        list.Init();
        foreach (var stat in _levelUpStats)
            list.AddChangedStat(Names.Stat(stat), after.getStat(stat) - before.getStat(stat));
        list.StartEffect();
    }

    private static UnitStat BaseStats(Data_Hero row, int level)
    {
        UnitStat stats = new();
        stats.setup(level, (_ID_BaseStat)row.BaseStatID, true);
        return stats;
    }

    private static void _heroLevelupFX(Hero hero) => PlayOn(hero, hero.getHeroData().LevelupFX_01);

    private static void _heroAwakenLevelupFX(Hero hero) => PlayOn(hero, hero.getHeroData().LevelupFX_02);

    private static void PlayOn(Hero hero, string effect)
    {
        if (hero.IsShow())
            AttachEffect(hero, effect, FXHelper.GetLodLevel(new HeroRef(hero), true));
    }

    private static void Pose(string animation)
    {
        MyHero?.playAni(animation, force: true, no_blend: true);
        MyHero?.nextAni(Constants.UNIT_IDLE_ANI_NAME, loop: true);
    }
}
