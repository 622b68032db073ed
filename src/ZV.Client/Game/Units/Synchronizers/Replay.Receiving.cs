/*
 * Turns what the server sent into the Data entries that the replay queue holds. FromWire picks a
 * branch by the data type or, failing that, by the type of the first argument, and gives null for
 * anything it doesn't match, which makes receive drop it. Movement records are built by the local
 * functions At and Here, skill records by SkillStart. Nothing is played or changed here; only the
 * hero's present position and facing are read.
 */
using Shared;
using static ZV.Network.Synchronizer.DataType;

namespace ZV.Network.Synchronizer;

// From wire records to what the hero did. A record without a place or facing means the hero's own.
public sealed partial class Replay
{
    private static Vector3 Ground(float x, float z) => Utility.ConvertPos_XZToVector(x, z);

    private static Vector3 Facing(byte direction) => Utility.ConvertDir_ByteToVector(direction);

    /// <summary>
    /// A null direction gives Vector3.Zero, not the hero's facing; the parameter is nullable so
    /// that byte 0 still counts as a direction. The type is set to Skill_Start whatever kind came
    /// in, so all variants play alike, and the stochastic branch has to override it.
    /// </summary>
    private static Data SkillStart(
        float time,
        int target,
        int skill,
        float x,
        float z,
        int aniIndex = 0,
        byte? direction = null
    ) =>
        new(Skill_Start, Ground(x, z), direction is { } known ? Facing(known) : Vector3.Zero)
        {
            Time = time,
            TargetUnitIdx = target,
            SkillID = (_ID_Skill)skill,
            AniIndex = aniIndex,
        };

    private Data? FromWire(DataType kind, object?[] args)
    {
        // This kind and the next come as loose values, not as one record, so they must be caught
        // before the switch, which matches record types only. The order is the one SendSkillStart
        // reads: time, target, skill, animation index, position, direction.
        if (kind == Skill_Start)
            return new(kind, args.Vector(4), args.Vector(5))
            {
                Time = args.Float(0),
                TargetUnitIdx = args.Int(1),
                SkillID = (_ID_Skill)args.Int(2),
                AniIndex = args.Int(3),
            };
        if (kind == Skill_Finish)
            return new(kind, default, default) { Time = args.Float(0), SkillID = (_ID_Skill)args.Int(1) };

        // Empty args give null here and fall to the last branch. For SyncApproachStart the
        // Direction field holds the destination on the ground, not a heading. Branches that set no
        // StateType keep Data's default, Idle.
        return args.FirstOrDefault() switch
        {
            SyncPrepare r => At(0, r.X, r.Z, r.Direction),
            SyncMoveStart r => Here(r.Time) with { Position = Ground(r.X, r.Z), StateType = UnitState.Type.Move },
            SyncMove r => At(r.Time, r.X, r.Z, r.Direction) with { StateType = (UnitState.Type)r.State },
            SyncMoveStop r => At(r.Time, r.X, r.Z, r.Direction),
            SyncJumpStart r => Here(r.Time),
            SyncJumpStop r => Here(r.Time),
            SyncApproachStart r => Here(r.Time) with { Direction = Ground(r.Dest_X, r.Dest_Z) },
            SyncApproachConvertDash r => Here(r.Time),
            SyncApproachStop r => Here(r.TIme),
            SyncChangedStance_BattleToNormal r => Here(r.Time),
            SyncSpecialMoveStart r => At(r.Time, r.X, r.Z, r.Direction),
            SyncSpecialMoveStop r => Here(r.Time),
            SyncSpecialMoveStopAndMove r => Here(r.Time) with { StateType = UnitState.Type.Move },
            SyncInteractionResearch r => At(r.Time, r.X, r.Z, r.Direction),
            SyncInteractionDestroy r => At(r.Time, r.X, r.Z, r.Direction),
            SyncInteractionMount r => At(r.Time, r.X, r.Z, r.Direction),
            SyncInteractionFinish r => At(r.Time, r.X, r.Z, r.Direction),
            HeroSkillStartData_Full r => SkillStart(
                r.Time,
                r.TargetUnitIdx,
                r.SkillZParamID,
                r.X,
                r.Z,
                r.AniIndex,
                r.Direction
            ),
            HeroSkillStartData_AniIndex_Direction r => SkillStart(
                r.Time,
                r.TargetUnitIdx,
                r.SkillZParamID,
                r.X,
                r.Z,
                r.AniIndex,
                r.Direction
            ),
            HeroSkillStartData_AniIndex r => SkillStart(r.Time, r.TargetUnitIdx, r.SkillZParamID, r.X, r.Z, r.AniIndex),
            HeroSkillStartData_AniIndex_StackCnt r => SkillStart(
                r.Time,
                r.TargetUnitIdx,
                r.SkillZParamID,
                r.X,
                r.Z,
                r.AniIndex
            ),
            HeroSkillStartData_Direction r => SkillStart(
                r.Time,
                r.TargetUnitIdx,
                r.SkillZParamID,
                r.X,
                r.Z,
                direction: r.Direction
            ),
            HeroSkillStartData_Direction_StackCnt r => SkillStart(
                r.Time,
                r.TargetUnitIdx,
                r.SkillZParamID,
                r.X,
                r.Z,
                direction: r.Direction
            ),
            HeroSkillStartData_StackCnt r => SkillStart(r.Time, r.TargetUnitIdx, r.SkillZParamID, r.X, r.Z),
            HeroSkillStartData_Simple r => SkillStart(r.Time, r.TargetUnitIdx, r.SkillZParamID, r.X, r.Z),
            StochasticSkill_Start r => SkillStart(r.Time, r.TargetUnitIdx, r.skill.ZParamID, r.X, r.Z) with
            {
                Type = Skill_Start_Stochastic,
            },
            _ => null,
        };

        // Position and facing are read when the record arrives, not when it is played after the
        // delay.
        Data Here(float time) => new(kind, Hero.getPosition(), Hero.getDirection()) { Time = time };

        // SyncPrepare passes time 0 because receive applies it at once and never queues it.
        Data At(float time, float x, float z, byte direction) =>
            new(kind, Ground(x, z), Facing(direction)) { Time = time };
    }
}
