/*
 * Keeps the living monsters and settles the fights between them and the player. Messages from the
 * client arrive at the handlers set in HandleCombat, which pass the struck units to Hit; Hit
 * lowers their health, reports the wounds and calls Kill for those at zero or below. Kill hands
 * out the loot and ends with Advance. Spawn, Introduce and Attack work the other way, letting a
 * test make things happen to the player. Monsters and other heroes draw their unit numbers from
 * the same counter.
 */
using Shared;
using static ZV.TestServer.SampleDesign;

namespace ZV.TestServer;

// Monsters and other heroes. Every hit does the same damage, and every monster drops gold and a potion.
public sealed partial class GameServer
{
    /// <summary>
    /// With a damage of 10 a monster goes 30, 20, 10, 0 and dies at the third hit.
    /// </summary>
    public const int MonsterHealth = 30;
    public const int Damage = 10;
    public const int DroppedGold = 25;

    private const byte Alive = 1;

    /// <summary>
    /// Starts at the player's own unit and is raised before use, so the first newcomer gets the
    /// number after it.
    /// </summary>
    private int _lastUnit = HeroUnit;

    /// <summary>The living ones, by unit.</summary>
    public Dictionary<int, MonsterSpawnData> Monsters { get; } = [];

    public int DroppedItem => IdOf("Consume_Potion_1");

    /// <returns>Its unit.</returns>
    public int Spawn(string monster, Vector3 position)
    {
        var spawned = NewMonster(IdOf(monster), position);
        Send.Send_EnterSector_MonsterList(Client, Reliable, [spawned]);
        return spawned.UnitIdx;
    }

    /// <summary>Shows the player a hero of its own realm and look.</summary>
    /// <returns>Its unit.</returns>
    public int Introduce(long heroIdx, string name, Vector3 position)
    {
        var own = Player.Hero;
        var other = new ZoneHeroData
        {
            UnitIdx = ++_lastUnit,
            HeroIDX = heroIdx,
            Name = name,
            ZParamID = own.ZParamID,
            AllianceType = own.AllianceType,
            FactionGroupType = own.FactionGroupType,
            HeroShapeData = own.HeroShapeData,
            Level = own.Level,
            HP = StartingHealth,
            state = Alive,
            PosX = position.X,
            PosZ = position.Z,
        };
        // The hero is sent but not kept. It is not in Monsters, so Hit passes over it.
        Send.Send_EnterSector_HeroList(Client, Reliable, [other]);
        return other.UnitIdx;
    }

    /// <summary>A monster turns on the player and lands a blow.</summary>
    public void Attack(int monster, string skill, Vector3 position, Vector3 direction)
    {
        var attack = new MonsterEngageAttackData
        {
            MonsterUnitIdx = monster,
            SkillZParamID = IdOf(skill),
            Position = position,
            Direction = direction,
            TargetUnitIdxLists = [HeroUnit],
        };
        Send.Send_Monster_ChangeTarget(Client, Reliable, monster, HeroUnit);
        Send.Send_Monster_StartSkill_Server(Client, Reliable, attack);
        // The subtraction both stores the player's new health and yields it for the message, so
        // server and client hold the same number.
        Send.Send_Unit_DamagedData_Base(
            Client,
            Reliable,
            monster,
            [Wound(HeroUnit, Player.Hero.HP -= Damage, attack.SkillZParamID, 0)]
        );
    }

    /// <summary>
    /// Carries the health that is left, which the caller must already have lowered, beside the
    /// fixed damage.
    /// </summary>
    private static UnitDamagedDataBase Wound(int target, long healthLeft, int skill, int effect) =>
        new()
        {
            TargetUnitIdx = target,
            CurrentHP = healthLeft,
            Damage = Damage,
            SkillZParamID = skill,
            SkillEffectZParamID = effect,
        };

    private void HandleCombat()
    {
        // Both forms of the attack message end in the same Hit; the second only has one more
        // argument, which is ignored.
        On.Sync_HeroSkillAttackList = (_, _, _, _, _, attack, skill, effect, _, _, _, targets) =>
            Hit(attack, skill, effect, targets);
        On.Sync_HeroSkillAttackList_Single = (_, _, _, _, _, attack, skill, effect, _, _, _, targets, _) =>
            Hit(attack, skill, effect, targets);
        On.Sync_HeroSkillFinishData = (_, _, heroIdx, _, finished) =>
            Send.Sync_HeroSkillCoolTime(Client, Reliable, heroIdx, finished.SkillZParamID, 0, 1, 0);
    }

    /// <summary>
    /// The index is raised before the right-hand side is worked out, so the key and UnitIdx are the
    /// same number. The assignment also yields the monster to the caller.
    /// </summary>
    private MonsterSpawnData NewMonster(int row, Vector3 position, int post = 0) =>
        Monsters[++_lastUnit] = new()
        {
            ZParamID = row,
            UnitIdx = _lastUnit,
            State = (byte)UnitAIState.Patrol,
            CurrentHP = MonsterHealth,
            ExtDataIndexInDungeon = post,
            Position = position,
            Direction = Vector3.UnitZ,
            FactionGroupType = (byte)FactionGroupType.FGT_MOB_1,
        };

    private bool Hit(int attack, int skill, int effect, List<int> targets)
    {
        // Units not in Monsters give null and are dropped by OfType. The list is a copy, so Kill
        // may remove from Monsters while the loop below runs.
        var struck = targets.Select(Monsters.GetValueOrDefault).OfType<MonsterSpawnData>().ToList();
        // ConvertAll runs at once, so the health is lowered here, before the wounds are sent and
        // the dead are looked for.
        var wounds = struck.ConvertAll(monster => Wound(monster.UnitIdx, monster.CurrentHP -= Damage, skill, effect));
        Send.Send_Unit_DamagedData_AttackID(Client, Reliable, HeroUnit, attack, wounds);
        foreach (var monster in struck.Where(monster => monster.CurrentHP <= 0))
            Kill(monster, effect);
        return true;
    }

    private void Kill(MonsterSpawnData monster, int effect)
    {
        // Removed before anything is sent, so a later hit on this unit finds nothing and cannot
        // pay out twice.
        Monsters.Remove(monster.UnitIdx);
        Send.Send_Unit_Dead_Server(
            Client,
            Reliable,
            HeroUnit,
            monster.UnitIdx,
            monster.Position,
            0,
            0,
            0,
            effect,
            0,
            default,
            0
        );

        // The first kill makes the potion entry and the line below raises its count, so two kills
        // leave one entry with two more potions. The first place in the bag is taken to be the
        // potions.
        if (Player.Bag is [])
            Player.Bag.Add(
                new()
                {
                    ItemIdx = 1,
                    ZParamID = DroppedItem,
                    ItemState = ItemState.Inven,
                }
            );
        Player.Bag[0].ItemStack++;
        Player.Gold += DroppedGold;
        var row = Rows.GetData_Item(DroppedItem)!;
        // The drops say only what kind of thing fell. The new totals travel in the bag and the
        // purse, and Purse is built from Gold when read, so the gold must be added first.
        List<DropItemData> drops =
        [
            new() { CostMainType = (byte)CostType.CT_Gold },
            new() { CostMainType = (byte)CostType.CT_Item, Grade = (byte)row.Grade },
        ];
        Send.Send_DropItemDatasFromMonsterKill_ToMe(
            Client,
            Reliable,
            drops,
            monster.UnitIdx,
            Player.Bag,
            [Player.Purse]
        );
        // Takes the monster's design row, not its unit, and comes after the loot has been sent.
        Advance(monster.ZParamID);
    }
}
