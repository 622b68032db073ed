/*
 * Moves one unit along positions, directions, animation data or navigation paths, and reports its
 * current State. Callers configure speed, radius and avoidance, then issue a move call, while
 * update and lateUpdate take frame time. Special moves and remote jumps have their own calls and
 * queries.
 */
namespace ZV;

public class MoveAgent
{
    /// <summary>
    /// Staying is 0, so it is also the default value.
    /// </summary>
    public enum State
    {
        Staying,
        MovingToPosition,
        MovingToTarget,
        MovingToDir,
        MovingByAniData,
        MovingFromPathData,
    }

    /// <summary>
    /// High is 0 and Low is 2, so a larger number means a lower priority, and the default is High.
    /// </summary>
    public enum CollidePriority
    {
        High,
        Mid,
        Low,
    }

    public State getState() => NotBuilt.Value<State>();

    public void update(float elapsed_time) => NotBuilt.Call();

    public void lateUpdate(float deltaTime) => NotBuilt.Call();

    public void clear() => NotBuilt.Call();

    public void setSpeed(float speed) => NotBuilt.Call();

    public void SetRadius(float radius) => NotBuilt.Call();

    public void collidePriority(CollidePriority priority) => NotBuilt.Call();

    public void obstacleAvoidType(AvoidanceQuality quality) => NotBuilt.Call();

    public void enable() => NotBuilt.Call();

    public void disable() => NotBuilt.Call();

    public void attachSpecialMove(SpecialMove.Type type, UnitRef owner, float move_dist, float move_speed) =>
        NotBuilt.Call();

    /// <summary>
    /// Null is a possible result, so check it before use.
    /// </summary>
    public SpecialMove? getSpecialMove() => NotBuilt.Value<SpecialMove?>();

    public Vector3 getPosition() => NotBuilt.Value<Vector3>();

    public void warp(Vector3 position) => NotBuilt.Call();

    /// <summary>
    /// The bool result should be checked, since a move request need not be accepted.
    /// </summary>
    public bool moveTo(Vector3 position) => NotBuilt.Value<bool>();

    /// <summary>
    /// Takes a non-null path, so a null result from calculatePath must be filtered out first.
    /// </summary>
    public bool moveFrom(NavigationPath path) => NotBuilt.Value<bool>();

    public void moveAniData(AniMoveData data, bool with_collision) => NotBuilt.Call();

    public NavigationPath? calculatePath(Vector3 position) => NotBuilt.Value<NavigationPath?>();

    public void stop() => NotBuilt.Call();

    public bool moveAlways(Vector3 offset) => NotBuilt.Value<bool>();

    /// <summary>
    /// Pairs with finishedRemoteJump; isRemoteJumping is the matching query, while run jumps have
    /// their own start and query.
    /// </summary>
    public void startedRemoteJump() => NotBuilt.Call();

    public void finishedRemoteJump() => NotBuilt.Call();

    public void StartRemoteRunJumping() => NotBuilt.Call();

    public bool isRemoteJumping() => NotBuilt.Value<bool>();

    public bool isRemoteRunJumping() => NotBuilt.Value<bool>();

    public void setAniMoveDirection(Vector3 direction) => NotBuilt.Call();

    public bool isNowJumping() => NotBuilt.Value<bool>();
}
