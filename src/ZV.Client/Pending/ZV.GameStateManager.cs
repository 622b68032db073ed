/*
 * Switches between game states and forwards frame updates with both elapsed and unscaled time.
 */
namespace ZV;

public class GameStateManager : Singleton<GameStateManager>
{
    /// <summary>
    /// Set to None explicitly, because the enum's default of 0 would read as CI; changeState does
    /// not write this field.
    /// </summary>
    public GameState.Type _reserved_state = GameState.Type.None;

    public GameState? current => NotBuilt.Value<GameState?>();

    public void update(float elapsed_time, float unscaled_elasped_time) => NotBuilt.Call();

    public void lateUpdate(float elapsed_time, float unscaled_elasped_time) => NotBuilt.Call();

    public void fixedUpdate(float elapsed_time, float unscaled_elasped_time) => NotBuilt.Call();

    public void changeState(GameState.Type state) => NotBuilt.Call();
}
