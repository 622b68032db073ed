/*
 * Sends the player's hero's actions to the server, each as the record type that belongs to its
 * kind. send sorts the kind into movement, skill start, stochastic skill or skill finish, and
 * hands the untyped arguments to the method that knows their order. SendMove passes kinds that
 * need only a time on to SendMoment. The argument order differs between these groups, so a
 * caller's list and the matching method must change together. No state is kept between calls.
 */
using static ZV.Network.Synchronizer.DataType;

namespace ZV.Network.Synchronizer;

// From what the player's hero did to wire records. The first argument is always the server time.
public sealed partial class Replay
{
    /// <summary>
    /// A kind that fits none of the branches is dropped without a message. Movement is addressed by
    /// UnitIdx, a skill start by HeroIdx and a skill finish by both, while a stochastic start
    /// passes no index at all.
    /// </summary>
    public void send(DataType data_type, params object?[] args)
    {
        // Without a hero in the world there is no index to send under, so the call does nothing.
        if (_owner.InWorld() is not { } hero)
            return;

        // These tests rely on the order of the DataType members. Hero_None and Hero_Max are mere
        // bounds and excluded, while Skill_Start_Full and Skill_Start_Simple are real kinds and
        // included. A new kind must be placed between the right bounds to be sent.
        if (data_type is > Hero_None and < Hero_Max)
            SendMove(data_type, hero.UnitIdx, args);
        else if (data_type is >= Skill_Start_Full and <= Skill_Start_Simple)
            SendSkillStart(data_type, hero.HeroIdx, args);
        else if (data_type == Skill_Start_Stochastic)
            SendStochasticSkill(args);
        else if (data_type == Skill_Finish)
            Server.Sync_HeroSkillFinishData(
                hero.HeroIdx,
                hero.UnitIdx,
                new() { Time = args.Float(0), SkillZParamID = args.Int(1) }
            );
    }

    /// <summary>Position, direction (for an approach its destination) and, for a run, the unit state.</summary>
    private static void SendMove(DataType kind, int unit, object?[] args)
    {
        // These are read for every kind, also for those that end in SendMoment and use the time
        // alone. The unit state, argument 3, is read only for Hero_Move.
        var (time, x, z, direction) = (args.Float(0), args.Vector(1).X, args.Vector(1).Z, args.Vector(2));
        // The heading shrinks to one byte, so at most 256 directions can be told apart on the
        // other side.
        var facing = Utility.ConvertDir_VectorToByte(direction);
        // csharpier-ignore
        switch (kind)
        {
            // This record carries no time: the receiver places the hero at once instead of
            // queueing it.
            case Hero_Prepare:
                Server.Sync_HeroSyncData_Prepare(unit, new() { X = x, Z = z, Direction = facing });
                break;
            // No facing is sent; the receiver fills in the direction its copy of the hero has at
            // that moment.
            case Hero_MoveStart:
                Server.Sync_HeroSyncData_MoveStart(unit, new() { Time = time, X = x, Z = z });
                break;
            // The state is narrowed to a byte, so its number must lie within 0 to 255 to arrive
            // unchanged.
            case Hero_Move:
                Server.Sync_HeroSyncData_Move(unit, new()
                    { Time = time, X = x, Z = z, Direction = facing, State = (byte)args.Int(3) });
                break;
            case Hero_MoveStop:
                Server.Sync_HeroSyncData_MoveStop(unit, new() { Time = time, X = x, Z = z, Direction = facing });
                break;
            // Here the third argument is a point, not a heading, so its raw X and Z are sent and
            // the byte made from it above goes unused. FromWire puts the point back into
            // Direction.
            case Hero_ApproachStart:
                Server.Sync_HeroSyncData_ApproachStart(unit, new()
                    { Time = time, Dest_X = direction.X, Dest_Z = direction.Z });
                break;
            case Hero_SpecialMoveStart:
                Server.Sync_HeroSyncData_SpecialMoveStart(unit, new()
                    { Time = time, X = x, Z = z, Direction = facing });
                break;
            case Hero_Research_Normal:
                Server.Sync_HeroSyncData_InteractionResearch(unit, new()
                    { Time = time, X = x, Z = z, Direction = facing });
                break;
            case Hero_Research_Destroy:
                Server.Sync_HeroSyncData_InteractionDestroy(unit, new()
                    { Time = time, X = x, Z = z, Direction = facing });
                break;
            case Hero_Research_Mount:
                Server.Sync_HeroSyncData_InteractionMount(unit, new()
                    { Time = time, X = x, Z = z, Direction = facing });
                break;
            case Hero_Research_Finish:
                Server.Sync_HeroSyncData_InteractionFinish(unit, new()
                    { Time = time, X = x, Z = z, Direction = facing });
                break;
            // Everything left over needs no place or facing. SendMoment has no default of its own,
            // so a kind without a case there sends nothing.
            default:
                SendMoment(kind, unit, time);
                break;
        }
    }

    /// <summary>Sends what needs no more than its time.</summary>
    private static void SendMoment(DataType kind, int unit, float time)
    {
        switch (kind)
        {
            case Hero_JumpStart:
                Server.Sync_HeroSyncData_JumpStart(unit, new() { Time = time });
                break;
            case Hero_JumpStop:
                Server.Sync_HeroSyncData_JumpStop(unit, new() { Time = time });
                break;
            case Hero_ApproachConvertDash:
                Server.Sync_HeroSyncData_ApproachConvertDash(unit, new() { Time = time });
                break;
            // This record spells its time field TIme, and FromWire reads it under the same
            // spelling.
            case Hero_ApproachStop:
                Server.Sync_HeroSyncData_ApproachStop(unit, new() { TIme = time });
                break;
            case Hero_ChangedStance_BattleToNormal:
                Server.Sync_HeroSyncData_ChangedStance_BattleToNormal(unit, new() { Time = time });
                break;
            case Hero_SpecialMoveStop:
                Server.Sync_HeroSyncData_SpecialMoveStop(unit, new() { Time = time });
                break;
            case Hero_SpecialMoveStopAndMove:
                Server.Sync_HeroSyncData_SpecialMoveStopAndMove(unit, new() { Time = time });
                break;
        }
    }

    /// <summary>Target, skill, animation index, position and direction.</summary>
    private static void SendSkillStart(DataType kind, long hero, object?[] args)
    {
        // The animation index is cut to a byte, so it must lie within 0 to 255 to arrive
        // unchanged.
        var (time, target, skill, ani) = (args.Float(0), args.Int(1), args.Int(2), (byte)args.Int(3));
        var (x, z, facing) = (args.Vector(4).X, args.Vector(4).Z, Utility.ConvertDir_VectorToByte(args.Vector(5)));
        // csharpier-ignore
        switch (kind)
        {
            case Skill_Start_Full:
                Server.Sync_HeroSkillStartData_Full(hero, new()
                    { Time = time, TargetUnitIdx = target, SkillZParamID = skill, X = x, Z = z,
                      AniIndex = ani, Direction = facing });
                break;
            case Skill_Start_AniIndex:
                Server.Sync_HeroSkillStartData_AniIndex(hero, new()
                    { Time = time, TargetUnitIdx = target, SkillZParamID = skill, X = x, Z = z, AniIndex = ani });
                break;
            // No animation index goes out in this form, so the receiver plays the skill with index
            // 0.
            case Skill_Start_Direction:
                Server.Sync_HeroSkillStartData_Direction(hero, new()
                    { Time = time, TargetUnitIdx = target, SkillZParamID = skill, X = x, Z = z, Direction = facing });
                break;
            case Skill_Start_StackCnt:
                Server.Sync_HeroSkillStartData_StackCnt(hero, new()
                    { Time = time, TargetUnitIdx = target, SkillZParamID = skill, X = x, Z = z });
                break;
            case Skill_Start_AniIndex_Direction:
                Server.Sync_HeroSkillStartData_AniIndex_Direction(hero, new()
                    { Time = time, TargetUnitIdx = target, SkillZParamID = skill, X = x, Z = z,
                      AniIndex = ani, Direction = facing });
                break;
            case Skill_Start_AniIndex_StackCnt:
                Server.Sync_HeroSkillStartData_AniIndex_StackCnt(hero, new()
                    { Time = time, TargetUnitIdx = target, SkillZParamID = skill, X = x, Z = z, AniIndex = ani });
                break;
            case Skill_Start_Direction_StackCnt:
                Server.Sync_HeroSkillStartData_Direction_StackCnt(hero, new()
                    { Time = time, TargetUnitIdx = target, SkillZParamID = skill, X = x, Z = z, Direction = facing });
                break;
            // The shortest form: neither animation index nor facing is sent.
            case Skill_Start_Simple:
                Server.Sync_HeroSkillStartData_Simple(hero, new()
                    { Time = time, TargetUnitIdx = target, SkillZParamID = skill, X = x, Z = z });
                break;
        }
    }

    /// <summary>Skill, position, direction, target and the skill's record.</summary>
    private static void SendStochasticSkill(object?[] args) =>
        Server.Sync_HeroSkillStartData_Stochastic(
            new()
            {
                Time = args.Float(0),
                X = args.Vector(2).X,
                Z = args.Vector(2).Z,
                Dir = Utility.ConvertDir_VectorToByte(args.Vector(3)),
                TargetUnitIdx = args.Int(4),
                skill = (Shared.StochasticSkill)args[5]!,
            }
        );
}
