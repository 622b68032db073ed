/*
 * Plays the server's part in a brawl by calling the receiver's message methods directly, with
 * made-up monsters and heroes around the player. Enter announces the units, Tick then sends what
 * is due in one frame, and Leave removes them. Enter has to come before Tick, which looks units up
 * and expects to find them. Each unit's behaviour follows from its index and the frame counter:
 * its moment within a round of 60 frames decides whether it moves, strikes, hits or does nothing.
 */
using System.Numerics;
using Shared;
using ZV.Engine;
using ZV.Network;
using static ZV.InPlay;

namespace ZV.Dev;

/// <summary>
/// A server's view of a brawl around the player: monsters strike at heroes, who run about and strike back.
/// </summary>
internal sealed class Crowd(GameReceiver server, int monsters, int heroes)
{
    /// <summary>
    /// Monsters and heroes are numbered upwards from these two, so the ranges stay apart for up to
    /// 100,000 heroes.
    /// </summary>
    private const int FirstMonster = 900_000;
    private const int FirstHero = 800_000;
    private const int Health = 1_000_000;
    private const float Radius = 14;

    /// <summary>Every unit does the same things again after so many frames, each at its own moment.</summary>
    private const int Round = 60;

    private static readonly _ID_Hero[] _classes = Enum.GetValues<_ID_Hero>();
    /// <summary>
    /// Runs parallel to _classes, so it must be initialised after it and is read with the same
    /// index. The first two characters of the class name are cut off: H_Warrior gives
    /// SKILL_WarriorNormalAttack_1. A class without such a skill makes the parse throw.
    /// </summary>
    private static readonly _ID_Skill[] _attacks = Array.ConvertAll(
        _classes,
        hero => Enum.Parse<_ID_Skill>($"SKILL_{hero.ToString()[2..]}NormalAttack_1")
    );
    /// <summary>
    /// Takes the row of the lowest level for each model. A model without a row fails here, before
    /// any unit is sent.
    /// </summary>
    private static readonly int[] _kinds = Array.ConvertAll(
        ["Sporeling", "Boar", "Wolf", "Goblin", "Spider", "Skeleton"],
        (string model) =>
            Design.GetAllData_Monster().Values.Where(row => row.BaseModel == model).MinBy(row => row.Level)!.ID
    );

    /// <summary>
    /// Read once on construction, so the player's hero must already be in the field, and the brawl
    /// stays put if the hero moves.
    /// </summary>
    private readonly Vector3 _middle = MyHero!.getPosition();
    private int _frame;

    /// <summary>
    /// Targets go last, so that they name units already announced. With 100 monsters and 40 heroes,
    /// the first 20 heroes get three attackers and the others two.
    /// </summary>
    public void Enter()
    {
        server.Send_EnterSector_HeroList([.. Enumerable.Range(0, heroes).Select(HeroData)]);
        server.Send_EnterSector_MonsterList([.. Enumerable.Range(0, monsters).Select(MonsterData)]);
        for (var i = 0; i < monsters; i++)
            server.Send_Monster_ChangeTarget(FirstMonster + i, FirstHero + i % heroes);
    }

    public void Leave()
    {
        server.Send_LeaveSector_MonsterList([.. Enumerable.Range(FirstMonster, monsters)]);
        server.Send_LeaveSector_HeroList([
            .. Enumerable.Range(FirstHero, heroes).Select(unit => new HeroLeaveSectorData { ObjectIDX = unit }),
        ]);
    }

    /// <summary>Sends one frame's messages.</summary>
    public void Tick()
    {
        _frame++;
        for (var i = 0; i < monsters; i++)
            TickMonster(i, (_frame + i) % Round);
        // The step of 7 shares no factor with 60, so up to 60 heroes have different moments and
        // their messages don't fall into the same frame.
        for (var i = 0; i < heroes; i++)
            TickHero(i, (_frame + i * 7) % Round);
    }

    private static Unit UnitAt(int unit) => UnitManager.Instance._getUnit(unit)!;

    /// <summary>
    /// Turning 2.4 radians from one hero to the next and growing with the square root spreads them
    /// evenly over a disc. Of 40 heroes, the first stands 14 * sqrt(1/40) = 2.2 from the middle and
    /// the last 14. More heroes stand closer together, as the radius is fixed.
    /// </summary>
    private Vector3 Spot(int hero) =>
        _middle
        + new Vector3(MathF.Sin(hero * 2.4f), 0, MathF.Cos(hero * 2.4f)) * Radius * MathF.Sqrt((hero + 1f) / heroes);

    /// <summary>
    /// The remainder lets monsters share heroes as in Enter: of 40 heroes, monster 45 is put near
    /// hero 5, its target. The offset is random on each call.
    /// </summary>
    private Vector3 Near(int hero) => Spot(hero % heroes) + new Vector3(Rng.Range(-2f, 2), 0, Rng.Range(-2f, 2));

    private ZoneHeroData HeroData(int i) =>
        new()
        {
            UnitIdx = FirstHero + i,
            HeroIDX = FirstHero + i,
            ZParamID = (int)_classes[i % _classes.Length],
            Name = $"Hero {i}",
            Level = 10,
            HP = Health,
            PosX = Spot(i).X,
            PosZ = Spot(i).Z,
            AllianceType = (byte)Me.CurrentAlliance,
            FactionGroupType = MyHeroData.FactionGroupType,
            HeroShapeData = MyHeroData.HeroShapeData,
        };

    private MonsterSpawnData MonsterData(int i) =>
        new()
        {
            UnitIdx = FirstMonster + i,
            ZParamID = _kinds[i % _kinds.Length],
            CurrentHP = Health,
            Position = Near(i),
            Direction = Vector3.UnitZ,
            State = (byte)UnitAIState.Engage,
            FactionGroupType = (byte)FactionGroupType.FGT_MOB_1,
        };

    private void TickMonster(int i, int moment)
    {
        var (unit, target) = (FirstMonster + i, FirstHero + i % heroes);
        // A round is an approach, a strike 20 frames later and its hit after 15 more. At
        // FightBenchmark's 1800 frames a minute, 600 ms are 18 frames, just short of the strike.
        if (moment == 0)
            server.Send_Monster_Engage_Position([
                new()
                {
                    MonsterUnitIdx = unit,
                    Position = Near(i),
                    TimeMS = 600,
                },
            ]);
        else if (moment == 20)
            server.Send_Monster_StartSkill_Server(
                new()
                {
                    MonsterUnitIdx = unit,
                    SkillZParamID = (int)((Monster)UnitAt(unit)).getAI()!.Property.getNormalSkillData(0, 1)!.ID,
                    Position = UnitAt(unit).getPosition(),
                    Direction = Vector3.Normalize(UnitAt(target).getPosition() - UnitAt(unit).getPosition()),
                }
            );
        else if (moment == 35)
            Hit(unit, target);
    }

    private void TickHero(int i, int moment)
    {
        // Leaves before the lookup and the random draw below in frames where nothing is due. The
        // list has to match the switch, whose default takes any other moment for a hit.
        if (moment is not (0 or 10 or 20 or 25 or 45))
            return;

        // Hero i strikes monster i, so there must be at least as many monsters as heroes. The
        // destination is drawn anew at each moment, so the stop names another point than the move
        // before it, though both lie near the hero's spot.
        var (unit, target, time, to) = (FirstHero + i, FirstMonster + i, ServerTime.Now, Near(i));
        var at = UnitAt(unit).getPosition();
        switch (moment)
        {
            case 0:
                server.Sync_HeroSyncData_MoveStart(
                    unit,
                    new()
                    {
                        Time = time,
                        X = at.X,
                        Z = at.Z,
                    }
                );
                break;
            case 10:
                server.Sync_HeroSyncData_Move(
                    unit,
                    new()
                    {
                        Time = time,
                        X = to.X,
                        Z = to.Z,
                        State = (byte)UnitState.Type.Move,
                    }
                );
                break;
            case 20:
                server.Sync_HeroSyncData_MoveStop(
                    unit,
                    new()
                    {
                        Time = time,
                        X = to.X,
                        Z = to.Z,
                    }
                );
                break;
            case 25:
                server.Sync_HeroSkillStartData_Simple(
                    unit,
                    new()
                    {
                        Time = time,
                        TargetUnitIdx = target,
                        SkillZParamID = (int)_attacks[i % _classes.Length],
                        X = at.X,
                        Z = at.Z,
                    }
                );
                break;
            default:
                Hit(unit, target);
                break;
        }
    }

    /// <summary>
    /// Reports the same full health after each hit, so that nobody is worn down and the load stays
    /// even however long the fight lasts.
    /// </summary>
    private void Hit(int attacker, int target) =>
        server.Send_Unit_DamagedData_Base(
            attacker,
            [
                new()
                {
                    TargetUnitIdx = target,
                    CurrentHP = Health,
                    Damage = 10,
                },
            ]
        );
}
