namespace ZV.UI;

/// <summary>Runs a result's experience bar, and raises the hero by a level each time that it fills.</summary>
internal sealed class ExpRun(UIProgressBarRunner bar, Sprite fill, int awakensAt)
{
    private readonly SceneObject? _objLevelUpBarFX = PvpLook.BarEffect("Dungeon_LevelUp_Bar", bar, fill);
    private int _currentHeroLevel;
    private int _currentHeroAwakenLevel;
    private int _excessExpForProgress;
    private bool _isPreMaxLevel;

    public static int OrdinaryLevels => Design.GetAllData_ExpTable().Count;

    private static int AwakenSpan => (int)(Logic.Account.GetAwakenEndExp() - Logic.Account.GetAwakenStartExp());

    /// <summary>How far a hero is into a level, and how long that level is.</summary>
    public static (int Start, int Bound) Progress(int level, int exp, long beyondExp, long awakenExp)
    {
        if (level >= Logic.Account.GetHeroMaxLevel())
            return ((int)(awakenExp - Logic.Account.GetAwakenStartExp()), AwakenSpan);
        if (level < OrdinaryLevels)
            return (exp - ExpAfter(level - 1), SpanOf(level));
        var beyond = level - OrdinaryLevels;
        var passed = Design
            .GetAllData_BeyondLevel()
            .Where(row => row.Key < beyond)
            .Sum(row => (long)row.Value.DemandBeyondExp);
        return ((int)(beyondExp - passed), SpanOf(level));
    }

    public void Prepare(int start, int gain, int bound, int level, int awakenLevel)
    {
        (_currentHeroLevel, _currentHeroAwakenLevel) = (level, awakenLevel);
        _isPreMaxLevel = level >= Logic.Account.GetHeroMaxLevel();
        _excessExpForProgress = start + gain - bound;
        bar.Init();
        bar.SetValues(start, start + gain, bound);
        bar.SetDoneCallback(bound > 0 ? _progressRunDone : null);
    }

    public void SetActive(bool active)
    {
        bar.SetShown(active);
        if (active)
            Run();
        else
            bar.Stop();
    }

    public void Run()
    {
        bar.GetSpriteCurrentProgBar()?.SpriteName = _isPreMaxLevel ? "awaken_exp_bar" : "exp_bar";
        fill.SpriteName = _isPreMaxLevel ? "window_32" : "window_17";
        bar.Run();
    }

    private static int ExpAfter(int level) => Design.GetData_ExpTable(level)?.Exp ?? 0;

    private static int SpanOf(int level) =>
        level < OrdinaryLevels
            ? ExpAfter(level) - ExpAfter(level - 1)
            : Design.GetData_BeyondLevel(level - OrdinaryLevels)?.DemandBeyondExp ?? 0;

    private void _progressRunDone()
    {
        if (_isPreMaxLevel || (++_currentHeroLevel >= awakensAt && Me.AwakenData.AwakenLevel < 1))
            _currentHeroAwakenLevel++;
        _objLevelUpBarFX?.SetActive(false);
        _objLevelUpBarFX?.SetActive(true);
        if (MyHero is { } hero && !Logic.Heroes.heroLevelup(hero.UnitIdx, _currentHeroLevel, false))
            Logic.Heroes.heroAwakenLevelup(hero.UnitIdx, _currentHeroAwakenLevel, 0, false);

        var bound = _isPreMaxLevel ? AwakenSpan : SpanOf(_currentHeroLevel);
        if (bound <= 0)
            return;
        bar.SetValues(0, _excessExpForProgress, bound);
        bar.SetDoneCallback(_progressRunDone);
        bar.Run();
        _excessExpForProgress = Math.Max(_excessExpForProgress - bound, 0);
    }
}
