/*
 * Drives the experience bar and celebrates the levels it passes. PrepareBar loads the run's start
 * and gain into Exp, the step code later calls Exp.Run, and Exp calls back SpanOf for a level's
 * length and CelebrateLevel when a level is gained. CelebrateLevel tells the screen's owner
 * through a callback and puts the popup over the hero's head.
 */
namespace ZV.UI;

// The experience bar, which fills level by level.
public abstract partial class DungeonResult
{
    private const float PopupSeconds = 2;
    private const float HighestPopup = 290;
    private const float PopupReach = 190;

    private UIProgressBarRunner _progressExp = null!;
    private Sprite _spriteExpFill = null!;
    private LevelupContainer _levelUpContainer = null!;
    private Action<int>? _levelupFXCallback;
    private Action<int>? _awakenLevelupFXCallback;

    /// <summary>
    /// Built on first use and then kept, so PrepareBar, the later Run and CelebrateLevel work on
    /// one state.
    /// </summary>
    private ExpRun Exp =>
        field ??= new(_progressExp, _spriteExpFill)
        {
            RaisesWhenFull = false,
            SpanOf = SpanOf,
            Raised = CelebrateLevel,
        };

    /// <summary>The experience that leads through a level; 0 where the chain of level-ups must stop.</summary>
    protected virtual int SpanOf(int level)
    {
        // The table holds running totals, so a level's span is a difference: 1500 here and 1000
        // one level below give 500.
        if (Design.GetData_ExpTable(level) is { } row && Design.GetData_ExpTable(level - 1) is { } before)
            return row.Exp - before.Exp;

        Logger.error("구역 Exp 계산을 위한 zparam 데이터 얻기 실패:{0}", level);
        return 0;
    }

    private void PrepareBar()
    {
        var data = _resultData;
        // From TopOrdinaryLevel upwards the bar is fed with beyond experience instead of the
        // ordinary gain.
        var gain = data.CurrentLv < Logic.Heroes.TopOrdinaryLevel ? data.GainExp : data.GainBeyondExp;
        Exp.Prepare(data.StartExp, gain, data.BoundExp, data.CurrentLv, data.CurrentAwakenLv);
    }

    private void CelebrateLevel()
    {
        if (Exp.IsAwakening)
            _awakenLevelupFXCallback?.Invoke(Exp.AwakenLevel);
        else
            _levelupFXCallback?.Invoke(Exp.Level);
        if (MyHero is { } hero)
            ShowPopupOver(hero);
    }

    private void ShowPopupOver(Hero hero)
    {
        var head = hero.getDummyPosition(DummyBone.DummyBoneType.Headup);
        var lift = Me.CurrentHeroID switch
        {
            _ID_Hero.H_Warrior => 0.35f,
            _ID_Hero.H_Mage => 0.3f,
            _ID_Hero.H_Assassin => -0.02f,
            _ => 0,
        };
        // Lift is a share of the distance from centre to head: centre 1.0, head 2.0 and 0.35 give
        // 2.35. A negative share lowers the popup.
        head.Y += (head.Y - hero.getDummyPosition(DummyBone.DummyBoneType.Center).Y) * lift;

        var popup = _levelUpContainer;
        if (Hud.WorldCamera is { } world && Hud.UICamera is { } canvas)
            popup.Transform.LocalPosition = Transform.InverseTransformPoint(
                canvas.ScreenToWorldPoint(world.WorldToScreenPoint(head))
            ) with
            {
                Z = 0,
            };
        // The camera is so close that the place above the head may be off the screen.
        var (x, y) = (popup.Transform.LocalPosition.X, popup.Transform.LocalPosition.Y);
        // Only the left and upper sides are limited: on a canvas 1280 wide, x stays at -450 or
        // more, and y at 290 or less.
        popup.Transform.SetLocalPositionXY(Math.Max(x, PopupReach - Canvas.Width / 2), Math.Min(y, HighestPopup));
        popup.SetShown(false);
        popup.SetShown(true);
        if (Exp.IsAwakening)
            popup.ShowAwakenLevelup();
        else
            popup.ShowLevelup();
        popup.GetComponent<Animator>()?.Play("Levelup_01", 0);
        // The screen may have lost the popup before the delay ends, hence OrNull.
        CallLater(PopupSeconds, () => popup.OrNull()?.SetShown(false));
    }
}
