/*
 * Draws one loss and keeps its remaining time current. Draw fills the cell from a record and
 * starts a countdown to its EndTime; update rewrites the time text whenever that countdown ticks.
 */
namespace ZV.UI;

/// <summary>Draws a loss: its amount, its time left and the killer.</summary>
public sealed class RestoreBeyondExpSlot() : RecordCell<RestoreBeyondExpCellData>(UpdateType.Update)
{
    private Label _amountRestoreBeyondExp = null!;
    private Label _remainTime = null!;
    private Label _revengeTargetName = null!;
    private SceneObject? _revengeTargetInfoButton = null;
    private Picture _revengeTargetIcon = null!;
    private Sprite _revengeTargetMonsterIcon = null!;
    private SecondsCountdown _timeLeft;

    public override void update(float elapsed_time)
    {
        if (_currentCellData is null || !_timeLeft.Tick(elapsed_time))
            return;

        var span = TimeSpan.FromSeconds(_timeLeft.Seconds);
        // Hours are the total and not the hour of the day: 90000 seconds show as 25, 0, 0, where
        // span.Hours would give 1.
        _remainTime.Text = T_WINDOW_BEYONDEXP_RESTORE_REMAINTIME.Text((int)span.TotalHours, span.Minutes, span.Seconds);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The loss is read at the tap, so one handler serves whichever record the cell shows then.
        _revengeTargetInfoButton?.OnTap(() =>
            Logic.Heroes.RequestOtherHeroInfo(_currentCellData?.Loss.killHeroIDX ?? 0)
        );
    }

    protected override void Draw(RestoreBeyondExpCellData record)
    {
        // Measured from the fixed end time, so a record drawn again later shows what is really
        // left.
        _timeLeft = new((record.EndTime - Time.UtcNow).TotalSeconds);
        var loss = record.Loss;
        // The amount comes from the design row of the lost level, with 0 if there is no such row.
        _amountRestoreBeyondExp.Text = Formats.Grouped(
            Design.GetData_BeyondLevel(loss.restoreBeyondLevel)?.DropBeyondExp ?? 0
        );
        // A hero id above zero wins over the monster. If neither is known, both icons are off.
        var byHero = loss.killHeroZParamID > 0;
        var monster = byHero ? null : Design.GetData_Monster(loss.monsterZParamID);
        (_revengeTargetIcon.Enabled, _revengeTargetMonsterIcon.Enabled) = (byHero, monster is not null);
        _revengeTargetInfoButton?.SetActive(byHero);
        // A second-class id is passed as the second argument beside H_Warrior; any other hero id
        // goes first, with 0 behind it.
        if (byHero && Design.GetData_SecondClass(loss.killHeroZParamID) is not null)
            _revengeTargetIcon.ShowPortrait((int)_ID_Hero.H_Warrior, loss.killHeroZParamID);
        else if (byHero)
            _revengeTargetIcon.ShowPortrait(loss.killHeroZParamID, 0);
        else if (monster is not null)
            _revengeTargetMonsterIcon.SpriteName =
                WigTargetMonsterInfo.IconOf((MonsterType)monster.Type) ?? "icon_enemy_3";

        // Without a monster the hero's name is used, and if that is empty too the label stays
        // blank.
        var killer = monster is null ? loss.killHeroName : Names.Monster(monster.ID);
        _revengeTargetName.Text = string.IsNullOrEmpty(killer)
            ? ""
            : T_WINDOW_BEYONDEXP_RESTORE_ENENY_USER.Text(killer);
    }
}
