/*
 * Reports what the player's hero does as synchronizer records. While the hero moves, update adds
 * up frame time and sends a move record when the interval is reached, then a stop record once the
 * hero stands still. The other send methods report single events, and nothing goes out unless the
 * game is playing and there is a hero. Remember keeps the last reported position and facing,
 * against which the next check measures change.
 */
using ZV.Network;
using DataType = ZV.Network.Synchronizer.DataType;

namespace ZV.Logic;

/// <summary>Keeps the world in step with the server: reports the player's hero, and takes in everyone else.</summary>
public static partial class WorldSync
{
    /// <summary>The cosine above which a facing counts as unchanged.</summary>
    private const float SameFacing = 0.99f;

    /// <summary>
    /// The pose at the last report that went through Remember, not at the last frame, so a slow
    /// turn adds up until it counts as a change.
    /// </summary>
    private static Vector3 _hero_move_last_position;
    private static Vector3 _hero_move_last_direction;
    /// <summary>
    /// Time gathered towards the next move report; it goes back to 0 as soon as a check gives
    /// anything but DoSync.
    /// </summary>
    private static float _hero_move_sync_interval;
    /// <summary>
    /// True from a timed report in update until a stop report goes out, so that standing still
    /// sends one stop and not one per frame.
    /// </summary>
    private static bool _now_moving;

    /// <summary>
    /// What the check found. Only DoSync and SamePosition can lead to a report; the others just
    /// reset the timer.
    /// </summary>
    private enum MoveSyncCheck
    {
        DoSync,
        SamePosition,
        Skill,
        SpecialMove,
        Flying,
    }

    private static Hero? PlayingHero => NowPlaying ? MyHero : null;

    public static void update(float elapsed_time)
    {
        // These states leave the timer and _now_moving as they are, so a stop still owed goes out
        // once the hero has left them and stands still.
        if (
            PlayingHero is not { } hero
            || hero.getStateType()
                is UnitState.Type.Abnormal
                    or UnitState.Type.Corpse
                    or UnitState.Type.SpecialMove
                    or UnitState.Type.Flying
        )
            return;

        var check = _checkMoveSyncSendCondition(hero);
        // With an interval of 0.2 and frames of 0.1, the second moving frame reports. A single
        // frame of standing still throws away the time gathered.
        _hero_move_sync_interval = check == MoveSyncCheck.DoSync ? _hero_move_sync_interval + elapsed_time : 0;
        if (_hero_move_sync_interval >= Network.Setting.MoveSyncInterval)
        {
            _now_moving = true;
            sendMove();
        }
        else if (check == MoveSyncCheck.SamePosition && _now_moving)
        {
            sendMoveStop();
        }
    }

    /// <summary>
    /// Keeps the pose for later checks but, unlike the move reports, leaves the timer alone.
    /// </summary>
    public static void sendPrepare() => Remember(SendPose(DataType.Hero_Prepare));

    public static void sendMoveStart() => StartLeg(SendMotion(DataType.Hero_MoveStart));

    public static void sendMove() => StartLeg(SendMotion(DataType.Hero_Move));

    /// <summary>
    /// The flag is cleared only when there was a hero to report; otherwise it keeps its value and
    /// update tries again later.
    /// </summary>
    public static void sendMoveStop() => _now_moving &= !Remember(SendMotion(DataType.Hero_MoveStop));

    public static void sendJumpStart() => SendPose(DataType.Hero_JumpStart);

    public static void sendJumpStop() => SendPose(DataType.Hero_JumpStop);

    public static void sendApproachStart(Vector3 destination) =>
        Send(DataType.Hero_ApproachStart, PlayingHero?.getPosition(), destination);

    public static void sendApproachConvertDash() => SendPose(DataType.Hero_ApproachConvertDash);

    public static void sendApproachStop(Vector3 position) => SendPose(DataType.Hero_ApproachStop);

    public static void sendChangedStanceBattleToNormal() => SendPose(DataType.Hero_ChangedStance_BattleToNormal);

    public static void sendSpecialMoveStart()
    {
        // A dodge is reported as two records: the pose, then the skill start with the own hero as
        // target. Without a hero for the first, the second is not tried.
        if (SendPose(DataType.Hero_SpecialMoveStart) is { } hero)
            sendHeroSkillStart(
                MyHeroRef,
                Heroes.GetCurrentHeroDodgeSkillID(),
                0,
                hero.getPosition(),
                hero.getDirection()
            );
    }

    public static void sendSpecialMoveStop() => SendPose(DataType.Hero_SpecialMoveStop);

    public static void sendSpecialMoveStopAndMove() => StartLeg(SendPose(DataType.Hero_SpecialMoveStopAndMove));

    public static void Send_HeroResearch(DataType type)
    {
        // The range test relies on the research types standing together in DataType, from Normal
        // to Mount.
        if (type is >= DataType.Hero_Research_Normal and <= DataType.Hero_Research_Mount)
            SendPose(type);
        else
            Logger.error("정의되지 않은 탐색 타입을 싱크로 보내려고 한다, {0}", type);
    }

    public static void Send_HeroResearchFinish() => SendPose(DataType.Hero_Research_Finish);

    /// <summary>
    /// Move and Jump give DoSync even with an unchanged pose, and Research counts as standing still
    /// wherever the hero is. For unit vectors, 0.99 allows a turn of about 8 degrees. Before the
    /// first report the remembered facing is zero, so the dot product is 0 and a hero in one of the
    /// remaining states gives DoSync.
    /// </summary>
    private static MoveSyncCheck _checkMoveSyncSendCondition(Hero hero) =>
        hero.getStateType() switch
        {
            UnitState.Type.Move or UnitState.Type.Jump => MoveSyncCheck.DoSync,
            UnitState.Type.Skill => MoveSyncCheck.Skill,
            UnitState.Type.SpecialMove => MoveSyncCheck.SpecialMove,
            UnitState.Type.Flying => MoveSyncCheck.Flying,
            UnitState.Type.Research => MoveSyncCheck.SamePosition,
            _ when hero.getPosition() == _hero_move_last_position
                    && Vector3.Dot(hero.getDirection(), _hero_move_last_direction) >= SameFacing =>
                MoveSyncCheck.SamePosition,
            _ => MoveSyncCheck.DoSync,
        };

    /// <returns>The hero, or null when nothing was sent.</returns>
    private static Hero? Send(DataType type, params ReadOnlySpan<object?> values)
    {
        var hero = PlayingHero;
        // The server time leads each record, ahead of the values passed in.
        hero?.getSynchronizer()?.send(type, [ServerTime.Now, .. values]);
        return hero;
    }

    private static Hero? SendPose(DataType type) =>
        PlayingHero is { } hero ? Send(type, hero.getPosition(), hero.getDirection()) : null;

    private static Hero? SendMotion(DataType type) =>
        PlayingHero is { } hero ? Send(type, hero.getPosition(), hero.getDirection(), hero.getStateType()) : null;

    /// <summary>
    /// Accepts null so that the result of a send can be passed straight in; the old pose is then
    /// kept.
    /// </summary>
    private static bool Remember(Hero? reported)
    {
        if (reported is not null)
            (_hero_move_last_position, _hero_move_last_direction) = (reported.getPosition(), reported.getDirection());
        return reported is not null;
    }

    /// <summary>
    /// Restarts the interval after a report, so that a timed move does not follow right behind it.
    /// </summary>
    private static void StartLeg(Hero? reported)
    {
        if (Remember(reported))
            _hero_move_sync_interval = 0;
    }
}
