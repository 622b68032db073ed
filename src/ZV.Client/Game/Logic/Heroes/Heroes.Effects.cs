using ZV.UI;

namespace ZV.Logic;

// How growth and the end of a fight are shown.
public static partial class Heroes
{
    private const int NoLevel = -1;
    private const string LevelUpSound = "SndUI_levelup";
    private const string PowerPopupPath = "UI/Prefabs/UIPrefab_AutoEquipValue";
    private const float PowerPopupX = 28; // clear of an offer
    private const float PowerPopupY = -90;
    private const float PowerPopupScale = 0.8f;
    private const float BelowStatGains = 14;
    private const float NarrowResultScale = 0.6f; // beside the rewards

    // A level often comes with an errand's reward, and the next talk, or the end of a lesson, follows that so soon.
    private const float NextTalkDelay = 0.6f;
    private const float NewsSeconds = 20;
    private const float SecondsOfOneRise = 3;

    // Between the chat and the skills.
    private static readonly (float X, float Y, float Scale) _narrowPowerPopup = (PowerPopupX, -117, 0.65f);

    private static readonly _ID_StatInfo[] _levelUpStats =
    [
        STAT_Strength,
        STAT_Dexterity,
        STAT_Intelligence,
        STAT_Vitality,
    ];

    private static News? _newLevel;
    private static PowerRise? _powerRise;

    /// <summary>A new level is being announced, its gains are listed, or it waits for that in the player's sight.</summary>
    public static bool IsLevelNews =>
        (_newLevel?.IsWaiting == true && !SystemMessageDeliverer.IsSystemLineCovered)
        || Banner?.IsPlaying == true
        || Banner?.GetChangeStat()?.IsShow() == true;

    private static LevelupEffect? Banner => Ui?.LevelUpEffect.OrNull();

    /// <param name="_onlyEffectShowLevel">Without the banner, the level whose gains are listed; -1 for none.</param>
    public static void heroLevelupEffect(bool isShowLevelupSprite, int _onlyEffectShowLevel)
    {
        if (MyHeroRef is not { } hero)
            return;

        refreshMainHeroLevelAndExp(true);
        var row = hero.get().getHeroData();
        var level = isShowLevelupSprite ? hero.get().getLevel() : _onlyEffectShowLevel;
        if (isShowLevelupSprite)
            AnnounceLevel(() =>
            {
                Banner?.ShowLevelup();
                Celebrate(_heroLevelupFX);
                ListStatGains(row, level);
            });
        else if (level == NoLevel)
            _heroLevelupFX(hero);
        else
        {
            Celebrate(_heroLevelupFX);
            ListStatGains(row, level);
        }
    }

    public static void heroAwakenLevelupEffect(bool isShowLevelupSprite, int _onlyEffectShowLevel)
    {
        if (MyHeroRef is null)
            return;

        refreshMainHeroLevelAndExp(true);
        if (isShowLevelupSprite)
            AnnounceLevel(() =>
            {
                Banner?.ShowAwakenLevelup();
                Celebrate(_heroAwakenLevelupFX);
            });
        else
            Celebrate(_heroAwakenLevelupFX);
    }

    private static void Celebrate(Action<HeroRef> playEffect)
    {
        if (MyHeroRef is not { } hero)
            return;

        playEffect(hero);
        SoundHelper.startSound(LevelUpSound, hero.get().getRootObject());
    }

    private static void ListStatGains(Data_Hero row, int level)
    {
        if (level > TopOrdinaryLevel || Banner?.GetChangeStat() is not { } list)
            return;

        var (before, after) = (BaseStats(row, level - 1), BaseStats(row, level));
        list.Init();
        foreach (var stat in _levelUpStats)
            list.AddChangedStat(ZParam.GetStatName(stat), after.getStat(stat) - before.getStat(stat));
        list.StartEffect();
    }

    private static UnitStat BaseStats(Data_Hero row, int level)
    {
        UnitStat stats = new();
        stats.setup(level, (_ID_BaseStat)row.BaseStatID, true);
        return stats;
    }

    private static void _heroLevelupFX(HeroRef hero) => PlayOn(hero, hero.get().getHeroData().LevelupFX_01);

    private static void _heroAwakenLevelupFX(HeroRef hero) => PlayOn(hero, hero.get().getHeroData().LevelupFX_02);

    private static void PlayOn(HeroRef hero, string effect)
    {
        if (hero.get().IsShow())
            AttachEffect(hero.get(), effect, FXHelper.GetLodLevel(hero, true));
    }

    /// <summary>
    /// Counts a rise in battle power up, after whatever else tells the player something. Rises that follow one another so quickly
    /// that the player could not read them are told as one. Without a rise there is no popup, and no callback.
    /// </summary>
    public static void BattlePowerFX(int prevBattlePower, int currentBattlePower, Action? callback)
    {
        if (currentBattlePower <= prevBattlePower)
            return;

        var before =
            _powerRise is { IsRecent: true } last && (last.IsWaiting || AutoEquipValue.IsUnread)
                ? Math.Min(last.Before, prevBattlePower)
                : prevBattlePower;
        TellInTime(_powerRise = new(before, currentBattlePower, Hud.OpenWindows), callback);
    }

    private static void TellInTime(PowerRise rise, Action? callback) =>
        rise.News = WhenMiddleIsFree(
            () =>
            {
                if (_powerRise == rise)
                    ShowPowerPopup(rise, callback);
            },
            () =>
                !HasDungeonEnded
                && !Hud.IsReadingOtherThan(rise.Windows)
                && Ui?.AlarmPopupManager?.IsAwarding != true
                && WorldScreen.Widget<WigSystemMessage>()?.HasManyLines != true
        );

    private static void AnnounceLevel(Action show) =>
        _newLevel = WhenMiddleIsFree(
            show,
            () => !HasDungeonEnded && Ui?.AlarmPopupManager?.IsAnnouncing != true,
            NextTalkDelay,
            keepsWhile: () => SystemMessageDeliverer.IsSystemLineCovered
        );

    private static News WhenMiddleIsFree(
        Action show,
        Func<bool> mayShow,
        float silence = 0,
        Func<bool>? keepsWhile = null
    )
    {
        // The box that tells of a reward, a purchase or the smith's work opens just after what it brings.
        var (frame, silentFrom) = (Time.FrameCount, Time.Real + silence);
        News news = new();
        CoroutineDelegate.Instance.When(
            () =>
            {
                // However long the player listens, or reads a window, the news comes after it.
                if (Hud.IsSpokenTo || keepsWhile?.Invoke() == true)
                {
                    news.Refresh();
                    silentFrom = Time.Real + silence;
                    return false;
                }
                return Time.FrameCount > frame && Time.Real >= silentFrom && !Hud.IsReadingBox && mayShow();
            },
            () =>
            {
                var isNews = news.IsWaiting;
                news.End();
                if (isNews)
                    show();
            }
        );
        return news;
    }

    private static bool ShowPowerPopup(int before, int after, Action? finished) =>
        before < after && ShowPowerPopup(_powerRise = new(before, after, Hud.OpenWindows), finished);

    private static bool ShowPowerPopup(PowerRise rise, Action? finished)
    {
        SoundHelper.startSound(Constants.BATTLE_POWER_UP_POPUP_SOUND);
        if (
            Manager.Instance is not { } ui
            || ResourceManager.Instance.Load<SceneObject>(PowerPopupPath)?.GetComponent<AutoEquipValue>()
                is not { } popup
        )
            return false;

        ui.AttachToChild(popup.SceneObject, Manager.Layer.BOTTOM, Constants.DEPTH_BATTLE_POWER);
        popup.SetInitValues(T_STAT_BATTLEPOWER.Text(), rise.Before, rise.After - rise.Before);
        var overWindow = popup.FindRoom(PlaceOfPowerPopup().Scale);
        popup.StandAt(() => (WorldScreen.TopWindow is null ? null : overWindow) ?? PlaceOfPowerPopup());
        popup.LeaveWhen(
            () => Hud.IsReadingBox || Hud.IsReadingOtherThan(rise.Windows),
            () =>
            {
                if (_powerRise == rise)
                    TellInTime(rise, null);
            }
        );
        popup.SetCompleteCallback(finished);
        return true;
    }

    private static (float X, float Y, float Scale) PlaceOfPowerPopup() =>
        (HasDungeonEnded, NarrowOffset.IsNarrow) switch
        {
            (true, var isNarrow) => (
                DungeonResult.FreeMiddleX,
                PowerPopupY - BelowStatGains,
                isNarrow ? NarrowResultScale : PowerPopupScale
            ),
            (_, true) => _narrowPowerPopup,
            _ => (PowerPopupX, PowerPopupY, PowerPopupScale),
        };

    public static void refreshMainHeroLevelAndExp(bool isShowLevelupProgress)
    {
        if (!isShowLevelupProgress || MyHeroRef is not { } hero || WorldScreen.Main is not { } screen)
            return;

        screen.WigHeroPortrait?.refreshLevel(hero);
        screen.WigHeroPortrait?.ModifyHpBar(hero.get().getHP(), hero.get().getMaxHP());
        screen.WigExpAndPhoneInfo?.refreshHeroExp(hero);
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

    public static void PlayDeathMatchAnimation(ZParamData_Ziv.GameClearType clearType)
    {
        MyHero?.setState(UnitState.Type.FinishFighting, true);
        Pose(
            clearType switch
            {
                ZParamData_Ziv.GameClearType.GCT_Win => Constants.HERO_WIN_ANI_NAME,
                ZParamData_Ziv.GameClearType.GCT_Lose => Constants.HERO_LOSE_ANI_NAME,
                _ => Constants.HERO_DRAW_ANI_NAME,
            }
        );
    }

    private static void Pose(string animation)
    {
        MyHero?.playAni(animation, force: true, no_blend: true);
        MyHero?.nextAni(Constants.UNIT_IDLE_ANI_NAME, loop: true);
    }

    private sealed class PowerRise(int before, int after, List<WinID> windows)
    {
        private readonly double _begun = Time.Real;

        public int Before => before;
        public int After => after;

        /// <summary>Those that were open then.</summary>
        public List<WinID> Windows => windows;

        public News? News { get; set; }

        public bool IsWaiting => News?.IsWaiting == true;

        /// <summary>What comes later has another cause.</summary>
        public bool IsRecent => Time.Real - _begun < SecondsOfOneRise;
    }

    /// <summary>What has had to wait too long is no news any more, and is dropped.</summary>
    private sealed class News
    {
        private double _stale;

        public News() => Refresh();

        public bool IsWaiting => Time.Real < _stale;

        public void Refresh() => _stale = Time.Real + NewsSeconds;

        public void End() => _stale = 0;
    }
}
