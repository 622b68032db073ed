/*
 * Draws a boss's health from one of two sources. SetBossUnit takes a unit in the world, whose
 * health SetHP reads again at each call, while DamagedUpdate takes a raid event together with the
 * health it is given. Both call _setInfo before _SetHp, since the boss type decides how the bar
 * and the percentage are drawn. Messages about lost health need a raid event in _info, and Hide
 * forgets both sources.
 */
namespace ZV.UI;

/// <summary>The large health gauge of a boss. In a field raid it also announces each tenth that is lost.</summary>
public sealed class WigFieldRaidBossGauge : Behaviour
{
    private const string FIELD_RAID_ICON = "icon_enemy_4";
    private const string FIELD_BOSS_ICON = "icon_enemy_3";
    private const string DUNGEON_BOSS_ICON = "icon_enemy_2";
    private const int Tenths = 10;
    private const float LastGasp = 0.05f;

    private readonly SpriteHPAnimation _hpAnimation = new();
    private Sprite _hpBar = null!;
    private Sprite _hpBar_Ani = null!;
    private Label _bossLvAndName = null!;
    private Label _bossHpPercent = null!;
    private Sprite _bossIcon = null!;
    private DebuffListUI _debuffList = null!;
    private SceneObject _buttonCancelTarget = null!;
    private BossType _bossType;
    private BossEventInfo? _info;
    private UnitRef? _bossUnit;
    private string _bossName = "";
    private bool _check_hp5percent;
    /// <summary>
    /// The lowest tenth reached so far. Starting at 10 keeps full health from being announced.
    /// </summary>
    private int _tempHpRatio = Tenths;
    private bool _displayRemainHPMessage = true;
    /// <summary>
    /// What the percentage label last showed. A share of -1 cannot occur, so the first figure is
    /// written.
    /// </summary>
    private (BossType Type, float Share) _written = (BossType.None, -1);

    public enum BossType
    {
        None,
        FieldRaid,
        Dungeon,
        FieldBoss,
        GuildRaid,
    }

    public bool IsShow() => this.IsShown();

    /// <summary>Inside a raid's area the gauge waits for the raid's own figures.</summary>
    public void Show()
    {
        if (_info is not null || MyHero?.GetStandingAreaType() != AreaType.Raid)
            this.SetShown(true);
    }

    public void Hide()
    {
        (_bossType, _info, _bossUnit) = (BossType.None, null, null);
        this.SetShown(false);
    }

    public void SetBossUnit(UnitRef boss, BossType type)
    {
        // A unit that is not in the world changes nothing, and the gauge keeps its former boss.
        if (boss.InWorld() is not { } unit)
            return;

        _bossUnit = boss;
        _setInfo(type, (unit as Monster)?.getMonsterData().ShowLevel ?? unit.getLevel(), unit.Name);
        _hpAnimation.Restart(_hpBar, _hpBar_Ani, unit.getHP(), unit.getMaxHP());
        _hpBar_Ani.SetShown(type != BossType.FieldRaid);
        SetHP();
    }

    public void SetHP()
    {
        if (_bossUnit.InWorld() is { } unit)
            _SetHp(unit.getHP(), unit.getMaxHP());
    }

    public void HideHPAni() => _hpBar_Ani.SetShown(false);

    public void DamagedUpdate(BossEventInfo info, long currentHP)
    {
        _info = info;
        Show();
        _setInfo(BossType.FieldRaid, info.Monster().ShowLevel, Names.Monster(info.MonsterZParamID));
        _SetHp(currentHP, info.MonsterMaxHp);
    }

    public void RefreshBuff(List<Buff.Base>? buffList)
    {
        // Debuffs are taken only while the gauge has a raid event or a unit in the world to belong
        // to.
        if (buffList is not null && (_info is not null || _bossUnit.InWorld() is not null))
            _debuffList.AddDebuffList(buffList);
    }

    /// <summary>
    /// While this is off the marks for lost health do not move either, so a tenth lost meanwhile
    /// can be announced by the first update after it is on again.
    /// </summary>
    public void SetDisplayRemainHPMessage(bool display) => _displayRemainHPMessage = display;

    protected override void OnCreate() => _buttonCancelTarget.OnTap(Hud.DropTarget);

    private void _setInfo(BossType type, int level, string name)
    {
        (_bossType, _bossName) = (type, name);
        _bossLvAndName.Text = $"{T_TEXT_LEVEL_TEXT_DEFAULT.Text(level)} {name}";
        _bossIcon.SpriteName = type switch
        {
            BossType.Dungeon => DUNGEON_BOSS_ICON,
            BossType.FieldBoss => FIELD_BOSS_ICON,
            BossType.FieldRaid or BossType.GuildRaid => FIELD_RAID_ICON,
            _ => _bossIcon.SpriteName,
        };
    }

    private void _SetHp(long hp, long maxHp)
    {
        // Health below zero counts as zero, and a maximum of zero gives an empty bar instead of a
        // division by zero.
        var ratio = maxHp > 0 ? (float)Math.Max(hp, 0) / maxHp : 0;
        var isRaid = _bossType == BossType.FieldRaid;
        if (isRaid)
            _hpBar.FillAmount = ratio;
        else
            _hpAnimation.UpdateHP(Math.Max(hp, 0), maxHp);

        // Outside a field raid the label follows the animated bar's fill, so it can differ from
        // the true ratio while that bar moves.
        var share = isRaid ? ratio : _hpBar_Ani.FillAmount;
        if (_written != (_bossType, share))
            _bossHpPercent.Text = isRaid ? Formats.Percent(share * 100) : $"{MathF.Round(share * 100)}%";

        _written = (_bossType, share);
        if (_info is not null && _displayRemainHPMessage)
            TellRemainingHealth(ratio);
    }

    private void TellRemainingHealth(float ratio)
    {
        // A ratio of 0.75 gives tenth 7 and, from a mark of 10, announces 75. At 0.72 the tenth is
        // still 7 and nothing is said, and healing does not raise the mark. Tenth 0 is left to the
        // single message below LastGasp; death itself is silent.
        var tenth = (int)(ratio * Tenths);
        var lostTenth = tenth < _tempHpRatio && tenth > 0;
        var isNearlyDead = ratio is > 0 and < LastGasp && !_check_hp5percent;
        (_tempHpRatio, _check_hp5percent) = (Math.Min(_tempHpRatio, tenth), _check_hp5percent || isNearlyDead);
        if (lostTenth || isNearlyDead)
            Prompts.Tell(T_FIELDRAID_MESSAGE_REMAIN_HP, _bossName, (int)(ratio * 100));
    }
}
