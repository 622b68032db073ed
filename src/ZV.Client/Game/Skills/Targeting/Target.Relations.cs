/*
 * Decides how one unit regards another and whether an effect may therefore reach it.
 * setupRelationData fills a shared table from the faction design data, and the lookups depend on
 * that having run: a missing pair is logged and answered with a fallback. checkRelations adds
 * party and alliance to the faction relation, and _checkApplyType turns the three into a yes or no
 * for an effect.
 */
using static ZParam3.ZParamData_Ziv;
using static ZParam3.ZParamData_Ziv.FactionRelationType;

namespace ZV;

// Friend or foe.
public sealed partial class Target
{
    /// <summary>
    /// Keyed by makeRelationKey. A pair has one entry for each way of looking, and the two may
    /// differ.
    /// </summary>
    private static readonly Dictionary<short, FactionRelationType> _relaton_table = [];

    public static short makeRelationKey(FactionGroupType looking, FactionGroupType other) =>
        makeRelationKey((byte)looking, (byte)other);

    /// <summary>
    /// The looking side fills the high byte, so order matters: 1 looking at 2 gives 258, 2 looking
    /// at 1 gives 513.
    /// </summary>
    public static short makeRelationKey(byte looking, byte other) => (short)(looking << 8 | other);

    /// <summary>
    /// Reads as many columns of the faction table as it has rows. Of two rows for one group the first holds.
    /// </summary>
    public static void setupRelationData()
    {
        // Without this a second setup would find the old keys taken and keep the old relations.
        _relaton_table.Clear();
        var rows = Design.GetAllData_Faction().Values;
        foreach (var row in rows)
        {
            // With 12 rows, the columns FGT_PC_1 to FGT_PC_3 are read and the last three are left
            // out. The order in RelationsOf therefore decides both the key and what is cut.
            foreach (var (column, relation) in RelationsOf(row).Take(rows.Count).Index())
            {
                // Index counts from 0 and the group values from 1.
                var key = makeRelationKey((byte)row.FactionGT, (byte)(column + 1));
                if (!_relaton_table.TryAdd(key, (FactionRelationType)relation))
                    Logger.error("Faction Table 초기화 중 중복된 값 들어옴. Key : {0}, Faction : ", key);
            }
        }
    }

    public static FactionRelationType checkRelation(HeroRef caster, HeroRef target) =>
        checkRelation(caster.get(), target.get());

    /// <summary>How the caster sees the target. Both must be in the world.</summary>
    public static FactionRelationType checkRelation(UnitRef caster, UnitRef target) =>
        checkRelation(caster.get(), target.get());

    /// <summary>
    /// FRT_Enemy_Ambient does not count here, although SEAT_Enemy accepts it in _checkApplyType.
    /// </summary>
    public static bool AreEnemies(UnitRef unit, UnitRef other) => checkRelation(unit, other) == FRT_Enemy;

    /// <summary>
    /// Knows factions only, so it cannot tell a unit from itself. A missing pair gives FRT_None,
    /// where the overload for units gives FRT_Same.
    /// </summary>
    public static FactionRelationType checkRelationExceptSameUnit(
        FactionGroupType faction_1,
        FactionGroupType faction_2
    )
    {
        if (_relaton_table.TryGetValue(makeRelationKey(faction_1, faction_2), out var relation))
            return relation;

        Logger.error("Relation을 체크 할 수 없는 Faction이 있다!! {0}-{1}", faction_1, faction_2);
        return FRT_None;
    }

    /// <summary>Party and alliance are "same" for two heroes who share one, and "none" otherwise.</summary>
    public static void checkRelations(
        UnitRef caster,
        UnitRef target,
        out FactionRelationType relation,
        out FactionRelationType party,
        out FactionRelationType alliance
    )
    {
        // Needs both units in the world, so this comes before the test for heroes and is not
        // protected by it.
        relation = checkRelation(caster, target);
        party = alliance = FRT_None;
        if (caster.InWorld() is not Hero looking || target.InWorld() is not Hero other)
            return;

        // Either one and the same unit, or a caster other than my hero while InInfinityTower
        // holds; the second case does not look at the target.
        var isOneSide = looking.UnitIdx == other.UnitIdx || (!IsMyHero(looking) && InInfinityTower);
        var isAllied = isOneSide || looking.GetAllianceType() == other.GetAllianceType();
        // In these modes an ally counts as a party member without being in the party.
        var realmIsParty = ModeType is GameMode.Type.Dungeon_Elite or GameMode.Type.Arena;
        if (isAllied)
            alliance = FRT_Same;
        if (isOneSide || other.SubHero || SkillWorld.IsPartyMember(other) || (isAllied && realmIsParty))
            party = FRT_Same;
    }

    /// <summary>
    /// An apply type not listed reaches nobody. FRT_Friendly, for example, passes SEAT_All,
    /// SEAT_AllExceptCaster, SEAT_Friendly and SEAT_FriendlyExceptCaster.
    /// </summary>
    public static bool _checkApplyType(
        FactionRelationType relation,
        FactionRelationType party,
        FactionRelationType alliance,
        SkillEffectApplyType apply_type
    ) =>
        apply_type switch
        {
            SkillEffectApplyType.SEAT_All => true,
            SkillEffectApplyType.SEAT_AllExceptCaster => relation != FRT_Same,
            SkillEffectApplyType.SEAT_Enemy => relation is FRT_Enemy or FRT_Enemy_Ambient,
            SkillEffectApplyType.SEAT_EnemyWithCaster => relation is FRT_Same or FRT_Enemy or FRT_Enemy_Ambient,
            SkillEffectApplyType.SEAT_Friendly => relation is FRT_Same or FRT_Friendly,
            SkillEffectApplyType.SEAT_FriendlyExceptCaster => relation == FRT_Friendly,
            SkillEffectApplyType.SEAT_Party => party == FRT_Same,
            SkillEffectApplyType.SEAT_Alliance => alliance == FRT_Same,
            _ => false,
        };

    /// <summary>
    /// Identity is tested before the table, so a unit is FRT_Same to itself whatever its faction's
    /// row says.
    /// </summary>
    public static FactionRelationType checkRelation(Unit looking, Unit other)
    {
        if (looking.UnitIdx == other.UnitIdx)
            return FRT_Same;
        if (_relaton_table.TryGetValue(makeRelationKey(looking.getFaction(), other.getFaction()), out var relation))
            return relation;

        Logger.error(
            "Relation을 체크 할 수 없는 Faction이 있다!! {0}({1}) - {2}({3})",
            looking.getFaction(),
            looking.Name,
            other.getFaction(),
            other.Name
        );
        // A pair missing from the table is treated like the caster itself: SEAT_Enemy passes it
        // over and SEAT_Friendly takes it.
        return FRT_Same;
    }

    /// <summary>In the order of the groups' values, from 1.</summary>
    private static int[] RelationsOf(Data_Faction row) =>
        [
            row.FGT_PC_1,
            row.FGT_PC_2,
            row.FGT_NPC_1,
            row.FGT_NPC_2,
            row.FGT_NPC_3,
            row.FGT_NPC_4,
            row.FGT_NPC_5,
            row.FGT_NPC_6,
            row.FGT_NPC_7,
            row.FGT_MOB_1,
            row.FGT_MOB_2,
            row.FGT_PC_3,
            row.FGT_PC_4,
            row.FGT_Non_PvP_1,
            row.FGT_Non_PvP_2,
        ];
}
