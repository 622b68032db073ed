namespace ZV.UI;

// The experience bar, which fills level by level.
public abstract partial class DungeonResult
{
    private const float PopupSeconds = 2;
    private const float HighestPopup = 290;
    private const float PopupReach = 190;

    protected UIProgressBarRunner _progressExp = null!;

    private readonly InterfaceEffect _objLevelUpBarFX = new("FX_UI_Dungeon_LevelUp_Bar");
    private Sprite _spriteExpFill = null!;
    private LevelupContainer _levelUpContainer = null!;
    private Action<int>? _levelupFXCallback;
    private Action<int>? _awakenLevelupFXCallback;
    private int _excessExpForProgress;

    /// <summary>The experience that fills the bar at a level; null where the chain of level-ups must stop.</summary>
    protected virtual int? SpanOf(int level)
    {
        if (Design.GetData_ExpTable(level) is { } row && Design.GetData_ExpTable(level - 1) is { } before)
            return row.Exp - before.Exp;

        Logger.error("구역 Exp 계산을 위한 zparam 데이터 얻기 실패:{0}", level);
        return null;
    }

    private void PrepareBar()
    {
        var data = _resultData;
        _objLevelUpBarFX.Hide();
        _progressExp.GetSpriteCurrentProgBar()?.SpriteName = data.IsPreMaxLevel ? "awaken_exp_bar" : "exp_bar";
        _spriteExpFill.SpriteName = data.IsPreMaxLevel ? "window_32" : "window_17";

        var gain = data.CurrentLv < Logic.Heroes.TopOrdinaryLevel ? data.GainExp : data.GainBeyondExp;
        _excessExpForProgress = gain + data.StartExp - data.BoundExp;
        _progressExp.SetValues(data.StartExp, data.StartExp + gain, data.BoundExp);
        _progressExp.SetDoneCallback(_progressRunDone);
    }

    private void _progressRunDone()
    {
        if (_excessExpForProgress < 1 || MyHero is not { } hero)
            return;

        var data = _resultData;
        RaiseLevel();
        _objLevelUpBarFX.Restart(_spriteExpFill, _progressExp.Transform);
        if (!Logic.Heroes.heroLevelup(hero.UnitIdx, data.CurrentLv, false))
            Logic.Heroes.heroAwakenLevelup(hero.UnitIdx, data.CurrentAwakenLv, 0, false);
        ShowPopupOver(hero);

        var span = data.IsPreMaxLevel ? (int)Logic.Account.AwakenSpan : SpanOf(data.CurrentLv);
        if (span is not ({ } bound and > 0))
            return;

        _progressExp.SetValues(0, _excessExpForProgress, bound);
        _progressExp.SetDoneCallback(_progressRunDone);
        _progressExp.Run();
        _excessExpForProgress = Math.Max(_excessExpForProgress - bound, 0);
    }

    private void RaiseLevel()
    {
        var data = _resultData;
        if (data.IsPreMaxLevel)
        {
            data.CurrentAwakenLv++;
            _awakenLevelupFXCallback?.Invoke(data.CurrentAwakenLv);
            return;
        }

        if (++data.CurrentLv >= Logic.Account.GetHeroMaxLevel() && Me.AwakenData.AwakenLevel < 1)
            data.CurrentAwakenLv++;
        _levelupFXCallback?.Invoke(data.CurrentLv);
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
        popup.Transform.SetLocalPositionXY(Math.Max(x, PopupReach - Canvas.Width / 2), Math.Min(y, HighestPopup));
        popup.SetShown(false);
        popup.SetShown(true);
        if (_resultData.IsPreMaxLevel)
            popup.ShowAwakenLevelup();
        else
            popup.ShowLevelup();
        popup.GetComponent<Animator>()?.Play("Levelup_01", 0);
        CallLater(PopupSeconds, () => popup.OrNull()?.SetShown(false));
    }
}
