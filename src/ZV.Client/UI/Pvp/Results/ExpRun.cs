/*
 * Runs the experience bar of a result and raises the hero's level or awaken level whenever the bar
 * reports that it is done. Prepare must come before Run, as it sets the values, the callback and
 * the levels to count from. _progressRunDone then loads the remaining experience into the bar and
 * runs it again, with itself as the callback.
 */
namespace ZV.UI;

/// <summary>Runs a result's experience bar, and raises the hero by a level each time that it fills.</summary>
internal sealed class ExpRun(UIProgressBarRunner bar, Sprite fill, int awakensAt)
{
    private readonly InterfaceEffect _levelUp = new("FX_UI_Dungeon_LevelUp_Bar");
    private int _currentHeroLevel;
    private int _currentHeroAwakenLevel;
    private int _excessExpForProgress;
    private bool _isPreMaxLevel;

    public void Prepare(int start, int gain, int bound, int level, int awakenLevel)
    {
        (_currentHeroLevel, _currentHeroAwakenLevel) = (level, awakenLevel);
        // True when the hero is already at the maximum level as the run is prepared; it is not
        // worked out again during the run.
        _isPreMaxLevel = level >= Logic.Account.GetHeroMaxLevel();
        // The experience left after the first fill: start 80, gain 150 and bound 100 leave 130. If
        // the next bound is 120, the bar runs from 0 towards 130 and 10 remain.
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

    private void _progressRunDone()
    {
        // At the maximum level the first test decides alone, so the hero level is not incremented
        // and only the awaken level rises.
        if (_isPreMaxLevel || (++_currentHeroLevel >= awakensAt && Me.AwakenData.AwakenLevel < 1))
            _currentHeroAwakenLevel++;
        _levelUp.Restart(fill, bar.Transform);
        // The awaken call is made only when heroLevelup returns false.
        if (MyHero is { } hero && !Logic.Heroes.heroLevelup(hero.UnitIdx, _currentHeroLevel, false))
            Logic.Heroes.heroAwakenLevelup(hero.UnitIdx, _currentHeroAwakenLevel, 0, false);

        var bound = _isPreMaxLevel ? (int)Logic.Account.AwakenSpan : Logic.Heroes.SpanOf(_currentHeroLevel);
        if (bound <= 0)
            return;

        bar.SetValues(0, _excessExpForProgress, bound);
        bar.SetDoneCallback(_progressRunDone);
        bar.Run();
        // Reduced only after the bar has received the full remainder, and kept from going below 0.
        _excessExpForProgress = Math.Max(_excessExpForProgress - bound, 0);
    }
}
