namespace ZV.UI;

/// <summary>Runs a result's experience bar, and raises the hero by a level each time that it fills.</summary>
internal sealed class ExpRun(UIProgressBarRunner bar, Sprite fill)
{
    private readonly InterfaceEffect _levelUp = new("FX_UI_Dungeon_LevelUp_Bar");
    private int _excessExpForProgress;

    /// <summary>The level that opens the account's awakening.</summary>
    public int AwakensAt { get; init; } = Logic.Account.GetHeroMaxLevel();

    /// <summary>Whether a gain that just fills the bar raises a level.</summary>
    public bool RaisesWhenFull { get; init; } = true;

    /// <summary>The experience that leads through a level; 0 ends the run.</summary>
    public Func<int, int> SpanOf { get; init; } = Logic.Heroes.SpanOf;
    public Action? Raised { get; init; }

    public int Level { get; private set; }
    public int AwakenLevel { get; private set; }

    /// <summary>
    /// Whether the hero was at the highest level before, so that the account's awakening is what rises.
    /// </summary>
    public bool IsAwakening { get; private set; }

    public void Prepare(int start, int gain, int bound, int level, int awakenLevel)
    {
        (Level, AwakenLevel, IsAwakening) = (level, awakenLevel, level >= Logic.Account.GetHeroMaxLevel());
        _excessExpForProgress = start + gain - bound;
        bar.GetSpriteCurrentProgBar()?.ShowExpKind(IsAwakening);
        fill.SpriteName = IsAwakening ? "window_32" : "window_17";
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

    public void Run() => bar.Run();

    private void _progressRunDone()
    {
        if (_excessExpForProgress < 1 && !RaisesWhenFull)
            return;

        if (!IsAwakening)
            Level++;
        if (IsAwakening || (Level >= AwakensAt && Me.AwakenData.AwakenLevel < 1))
            AwakenLevel++;
        _levelUp.Restart(fill, bar.Transform);
        if (MyHero is { } hero && !Logic.Heroes.heroLevelup(hero.UnitIdx, Level, false))
            Logic.Heroes.heroAwakenLevelup(hero.UnitIdx, AwakenLevel, 0, false);
        Raised?.Invoke();

        var bound = IsAwakening ? (int)Logic.Account.AwakenSpan : SpanOf(Level);
        if (bound <= 0)
            return;

        bar.SetValues(0, _excessExpForProgress, bound);
        bar.SetDoneCallback(_progressRunDone);
        bar.Run();
        _excessExpForProgress = Math.Max(_excessExpForProgress - bound, 0);
    }
}
