/*
 * Fills the panel for one targeted unit: name, icon, friend or foe bar, health texts and debuffs.
 * SetTargetInfo picks the layout by the unit's class, restarts the health animation and calls
 * SetHp for the first texts. SetHp is then meant to be called repeatedly, and rewrites the texts
 * only when the values they are made from have changed.
 */
namespace ZV.UI;

/// <summary>The panel for a targeted monster, townsperson or hero.</summary>
public sealed class WigTargetMonsterInfo : Behaviour
{
    private const string NPC_ZEDAZU_ICON = "ETC/Item_zedazu_2";
    private const string NPC_RIREVAZA_ICON = "ETC/Item_rirevaza_2";
    private const string NPC_NEUTRAL_ICON = "ETC/icon_union_01";
    private const string GAUGE_BAR_FRIENDLY = "gauge_bar_1";
    private const string GAUGE_BAR_ENEMY = "gauge_bar_2";

    private readonly SpriteHPAnimation _hpAnimation = new();
    private Label labelName = null!;
    private Label labelHPBarPercent = null!;
    private Label labelHP = null!;
    private Sprite spriteIcon = null!;
    private Picture textureIcon = null!;
    private SceneObject textureBack = null!;
    private Sprite _HPBar = null!;
    private Sprite _HPBar_Ani = null!;
    private DebuffListUI debuffList = null!;
    private SceneObject _plusBtn = null!;
    private SceneObject _buttonCancelTarget = null!;
    /// <summary>
    /// Null makes a tap on the icon do nothing. It is cleared for each new target and set only by
    /// ShowHero.
    /// </summary>
    private Action? _touchIcon;
    /// <summary>
    /// The values behind the texts now on screen. SetTargetInfo zeroes them, so the new unit's
    /// texts are written even if its values equal those of the last one.
    /// </summary>
    private (float Fill, long Max, int Level) _shown;

    public void Show() => this.SetShown(true);

    public void Hide() => this.SetShown(false);

    public bool IsShow() => this.IsShown();

    public void RefreshDebuff(List<Buff.Base> buffList)
    {
        if (IsShow())
            debuffList.AddDebuffList(buffList);
    }

    public void SetTargetInfo(UnitRef? mainHero, UnitRef? targetUnit)
    {
        // A target that is gone leaves the former contents standing.
        if (targetUnit.InWorld() is not { } unit)
            return;

        (_touchIcon, _shown) = (null, default);
        _plusBtn.SetActive(unit is Hero);
        if (unit is Monster monster)
            ShowMonster(monster);
        else if (unit is Npc npc)
            ShowNpc(npc);
        else if (unit is Hero hero && mainHero.InWorld() is Hero me)
            ShowHero(me, hero);
        debuffList.AddDebuffList(unit.getBuffManager().getAllBuff());

        (labelHPBarPercent.Enabled, labelHP.Enabled) = (unit is not Npc, unit is Hero);
        // An Npc gets 1 of 1, a full bar, and keeps it because SetHp passes over Npc units.
        _hpAnimation.Restart(_HPBar, _HPBar_Ani, unit is Npc ? 1 : unit.getHP(), unit is Npc ? 1 : unit.getMaxHP());
        // Follows the restart because SetHp reads the fill of _HPBar_Ani, one of the bars handed
        // to it.
        SetHp(targetUnit);
    }

    public void SetHp(UnitRef? targetUnit)
    {
        if (targetUnit.InWorld() is not { } unit || unit is Npc)
            return;

        _hpAnimation.UpdateHP(unit.getHP(), unit.getMaxHP());
        // The texts follow the animated bar instead of the unit's real health, so the numbers run
        // along with it.
        var now = (_HPBar_Ani.FillAmount, unit.getMaxHP(), unit.getLevel());
        if (now == _shown)
            return;

        _shown = now;
        labelHPBarPercent.Text = $"{Formats.Grouped((long)Math.Round(_shown.Fill * 100))}%";
        // Health is worked back from the fill: 0.456 of 20000 reads as 9120, beside 46%. The
        // double keeps large totals from losing digits.
        labelHP.Text = Formats.OutOf((long)Math.Round((double)_shown.Fill * _shown.Max), _shown.Max);
        // A hero's level can change while targeted. A monster's name was written once, with the
        // ShowLevel of its row.
        if (unit is Hero)
            ShowName(_shown.Level, unit);
    }

    protected override void OnCreate()
    {
        // Registered once. The handler looks up _touchIcon at the moment of the tap, so changing
        // targets needs no new registration.
        textureIcon.SceneObject.OnTap(() => _touchIcon?.Invoke(), offset: false);
        _buttonCancelTarget.OnTap(Hud.DropTarget);
    }

    /// <summary>The mark of a monster's rank.</summary>
    internal static string? IconOf(MonsterType type) =>
        type switch
        {
            MonsterType.MONSTER_NORMAL => "icon_enemy_1",
            MonsterType.MONSTER_ELITE or MonsterType.MONSTER_BOSS => "icon_enemy_2",
            MonsterType.MONSTER_FIELD_BOSS => "icon_enemy_3",
            MonsterType.MONSTER_RAID_BOSS or MonsterType.MONSTER_GUILD_BOSS => "icon_enemy_4",
            _ => null,
        };

    /// <summary>
    /// Null for FGT_MOB_1 makes ShowMonster treat the unit as a plain enemy with a rank mark, even
    /// when its row is flagged IsNpc.
    /// </summary>
    private static string? EmblemOf(FactionGroupType faction) =>
        faction switch
        {
            FactionGroupType.FGT_NPC_2 or FactionGroupType.FGT_NPC_4 or FactionGroupType.FGT_NPC_6 => NPC_ZEDAZU_ICON,
            FactionGroupType.FGT_NPC_3 or FactionGroupType.FGT_NPC_5 or FactionGroupType.FGT_NPC_7 => NPC_RIREVAZA_ICON,
            FactionGroupType.FGT_MOB_1 => null,
            _ => NPC_NEUTRAL_ICON,
        };

    private void ShowName(int level, Unit unit) =>
        labelName.Text = $"{T_TEXT_LEVEL_TEXT_DEFAULT.Text(level)} {unit.Name}";

    private void ShowMonster(Monster monster)
    {
        var row = monster.getMonsterData();
        ShowName(row.ShowLevel, monster);
        if (row.IsNpc == 1 && EmblemOf((FactionGroupType)row.Faction) is { } emblem)
        {
            _setIconAndHpBar(emblem, !Monster.IsOurNPC(new UnitRef(monster)), back: true);
            return;
        }
        _setIconAndHpBar(null, isEnemy: true, back: false);
        // A type without a mark keeps the sprite that is already there.
        spriteIcon.SpriteName = IconOf((MonsterType)row.Type) ?? spriteIcon.SpriteName;
    }

    private void ShowNpc(Npc npc)
    {
        var row = npc.GetNpcData();
        // An empty title would leave a leading space, which the trim removes.
        labelName.Text = $"{Names.NpcTitle(row.ID)} {npc.GetName()}".TrimStart();
        var emblem = npc.GetAllianceType() switch
        {
            AllianceType.Verere => NPC_ZEDAZU_ICON,
            AllianceType.Zivaradi => NPC_RIREVAZA_ICON,
            _ => NPC_NEUTRAL_ICON,
        };
        // The row's own portrait comes before the alliance emblem. The bar is hostile for an Npc
        // that cannot be interacted with, or whose relation is Enemy.
        _setIconAndHpBar(
            row.Portrait != "" ? row.Portrait : emblem,
            !npc.IsInteractionNpc() || row.Relation == (int)ZParamData_Ziv.RelationType.Enemy,
            back: true
        );
    }

    private void ShowHero(Hero me, Hero hero)
    {
        var isPeaceful = me.IsAtPeace || hero.IsAtPeace;
        // With either hero at peace, or on a map designated FGT_PC_3, a different alliance is
        // enough to count as an enemy, even if IsEnemy says no.
        var goesByRealm = isPeaceful || MapRow?.DesignatedFaction == (int)FactionGroupType.FGT_PC_3;
        var isEnemy = IsEnemy(hero) || goesByRealm && hero.GetAllianceType() != me.GetAllianceType();
        _setIconAndHpBar(Logic.Heroes.GetHeroPortraitIconName(hero.HeroID, hero.SecondClassID), isEnemy, back: false);
        // An enemy met in peace gets the hostile bar but no menu. For example, when the player is
        // at peace and the other hero is of another alliance, both flags are true and _touchIcon
        // stays null.
        if (!InInfinityTower && !(isEnemy && isPeaceful))
            _touchIcon = () =>
                Logic.RefreshUI.OtherHeroMenu(
                    hero.HeroIdx,
                    hero.Name,
                    textureIcon.Transform.Position,
                    OtherHeroMenu.Pivot.LeftUp,
                    !isEnemy
                );
    }

    /// <param name="iconName">Null for the rank's sprite.</param>
    private void _setIconAndHpBar(string? iconName, bool isEnemy, bool back)
    {
        // Exactly one of the two icons is meant to show: the rank sprite without a name, the
        // picture with one.
        spriteIcon.ShowInsteadOf(textureIcon, iconName is null);
        textureIcon.ShowIcon(iconName);
        textureBack.SetActive(back);
        _HPBar.SpriteName = isEnemy ? GAUGE_BAR_ENEMY : GAUGE_BAR_FRIENDLY;
    }
}
