/*
 * Decides whether the current target is shown on the unit panel or the boss gauge, and keeps its
 * health up to date. SetTarget sorts the target by kind and _setType switches the two displays, so
 * at most one of them is up. _holding keeps the gauge in place against lesser targets. An open
 * boss event takes precedence in update while the hero stands in the raid area, and ordinary
 * targeting resumes once the hero leaves.
 */
namespace ZV.UI;

/// <summary>Shows the hero's target at the top of the screen: on the unit panel, or on the boss gauge.</summary>
public sealed class WigTargetInfo() : Widget(UpdateType.Update)
{
    private const int MonsterFaction = 152788;

    private WigTargetMonsterInfo _wigUnit = null!;
    private WigFieldRaidBossGauge _wigBoss = null!;
    private TargetType _targetType;

    // The boss gauge stays while the hero turns to lesser targets.
    private bool _holding;
    /// <summary>
    /// FollowRaidArea sets this during update, so SetBossEventInfo draws the gauge only after a
    /// frame has found the hero inside the area.
    /// </summary>
    private bool _raidArea;
    private BossEventInfo? _boss_event_info;
    private UnitRef? _target_unit;

    public enum TargetType
    {
        None,
        Main,
        Boss,
    }

    /// <summary>The boss whose name and health are on the gauge.</summary>
    public UnitRef? Boss => _targetType == TargetType.Boss ? _target_unit : null;

    /// <summary>
    /// True while the gauge belongs to the event, when the target unit must not drive health or
    /// buffs.
    /// </summary>
    private bool HoldsEvent => _holding && _boss_event_info is not null;

    public void SetTarget(UnitRef? mainHero, UnitRef? target)
    {
        var unit = target.InWorld();
        var row = (unit as Monster)?.getMonsterData();
        // While holding, only a boss or raid boss gets through, so even losing the target changes
        // nothing here. A corpse is refused whether or not the gauge is held.
        if (_holding && unit is not Monster { IsBossOrRaidBoss: true } || unit?.isCorpse() == true)
            return;

        _target_unit = unit is null ? null : target;

        if (unit is null)
        {
            _setType(TargetType.None);
        }
        else if (
            row is null
            || row.IsNpc == 1 && row.Faction != MonsterFaction
            || (MonsterType)row.Type is MonsterType.MONSTER_NORMAL or MonsterType.MONSTER_ELITE
        )
        {
            // Heroes and Npc units have no monster row and come here, as do normal and elite
            // monsters. A monster flagged IsNpc comes here too whatever its type, unless its
            // faction is MonsterFaction, in which case its type decides.
            _setType(TargetType.Main);
            _wigUnit.SetTargetInfo(mainHero, target);
        }
        else if (GaugeOf((MonsterType)row.Type) is { } gauge)
        {
            _setType(TargetType.Boss);
            // The hold is only ever added here, so a later boss of another kind does not release
            // it.
            _holding |= gauge == WigFieldRaidBossGauge.BossType.Dungeon && ModeType != GameMode.Type.MultiRaid;
            _wigBoss.SetBossUnit(target!, gauge);
        }
    }

    public void RefreshBuff()
    {
        if (_target_unit.Living()?.getBuffManager().getAllBuff() is not { } buffs)
            return;
        if (_targetType == TargetType.Boss && !HoldsEvent)
            _wigBoss.RefreshBuff(buffs);
        else if (_targetType == TargetType.Main)
            _wigUnit.RefreshDebuff(buffs);
    }

    public void SetBossEventInfo(BossEventInfo info, long curHP)
    {
        // Stored even outside the raid area, since update needs the event to start watching where
        // the hero stands.
        _boss_event_info = info;
        if (!_raidArea)
            return;

        _wigBoss.DamagedUpdate(info, curHP);
        _setType(TargetType.Boss);
        _holding = true;
    }

    public void SetDisplayRemainHPMessage(bool display) => _wigBoss.SetDisplayRemainHPMessage(display);

    public void CloseBossEvent()
    {
        // The test keeps a hold that came from a dungeon boss when there is no event to close.
        if (_boss_event_info is not null)
            (_boss_event_info, _holding, _raidArea) = (null, false, false);
    }

    public override void update(float elapsed_time)
    {
        // Inside the area of an open event the unit logic below is skipped, as SetBossEventInfo
        // supplies the health. Outside it, the ordinary target is followed.
        if (_boss_event_info is { EventState: Shared.BossEventState.Open })
        {
            if (FollowRaidArea())
                return;
        }
        else if (_boss_event_info is not null && _targetType == TargetType.Boss)
        {
            _setType(TargetType.None);
            CloseBossEvent();
        }

        if (HoldsEvent)
            return;
        // A dead or vanished target also ends the hold, otherwise the next ordinary target would
        // be turned away by SetTarget.
        if (_target_unit.Living() is null)
        {
            (_holding, _target_unit) = (false, null);
            if (_targetType != TargetType.None)
                _setType(TargetType.None);
        }
        else if (_targetType == TargetType.Boss)
        {
            _wigBoss.SetHP();
        }
        else if (_targetType == TargetType.Main)
        {
            _wigUnit.SetHp(_target_unit);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _setType(TargetType.None);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        RefreshBuff();
    }

    /// <summary>
    /// Null means the type has no gauge, and SetTarget then leaves the display as it is.
    /// </summary>
    private static WigFieldRaidBossGauge.BossType? GaugeOf(MonsterType type) =>
        type switch
        {
            MonsterType.MONSTER_BOSS => WigFieldRaidBossGauge.BossType.Dungeon,
            MonsterType.MONSTER_RAID_BOSS => WigFieldRaidBossGauge.BossType.FieldRaid,
            MonsterType.MONSTER_FIELD_BOSS => WigFieldRaidBossGauge.BossType.FieldBoss,
            MonsterType.MONSTER_GUILD_BOSS => WigFieldRaidBossGauge.BossType.GuildRaid,
            _ => null,
        };

    /// <returns>The hero stands in the raid's area.</returns>
    private bool FollowRaidArea()
    {
        if (MyHero is not { } hero)
            return false;

        var wasInside = _raidArea;
        _raidArea = hero.GetStandingAreaType() == AreaType.Raid;
        if (_raidArea)
        {
            _wigBoss.HideHPAni();
        }
        else if (wasInside || _holding)
        {
            // The hold must fall before SetTarget runs, or a main target that is no boss would be
            // refused.
            _holding = false;
            SetTarget(MyHeroRef, hero.getMainTargetUnit());
        }
        return _raidArea;
    }

    // The widget itself stays active, to notice a raid's area while nothing is targeted.
    private void _setType(TargetType type)
    {
        _targetType = type;
        _wigUnit.SetShown(type == TargetType.Main);
        if (type == TargetType.Boss)
            _wigBoss.Show();
        else
            _wigBoss.Hide();
    }
}
