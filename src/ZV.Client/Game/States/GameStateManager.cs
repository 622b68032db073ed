namespace ZV;

/// <summary>
/// Holds the game states. A change is only reserved, and takes place at the start of the next update.
/// </summary>
public sealed class GameStateManager : Singleton<GameStateManager>
{
    /// <summary>The last request of a frame wins.</summary>
    public GameState.Type _reserved_state = GameState.Type.None;

    private readonly Dictionary<GameState.Type, GameState> _gamestate_table = new GameState[]
    {
        new GameState_CI(),
        new GameState_Prepare(),
        new GameState_Title(),
        new GameState_Character(),
        new GameState_World(),
        new GameState_ChangeAccount(),
    }.ToDictionary(state => state._type);

    public GameState? current { get; private set; }

    public void changeState(GameState.Type state) => _reserved_state = state;

    public void update(float elapsed_time, float unscaled_elasped_time)
    {
        if (_reserved_state != GameState.Type.None)
            ApplyReservation();
        current?.update(elapsed_time, unscaled_elasped_time);
    }

    public void lateUpdate(float elapsed_time, float unscaled_elasped_time) =>
        current?.lateUpdate(elapsed_time, unscaled_elasped_time);

    public void fixedUpdate(float elapsed_time, float unscaled_elasped_time) =>
        current?.fixedUpdate(elapsed_time, unscaled_elasped_time);

    private void ApplyReservation()
    {
        // Cleared first, so that a reservation made while leaving survives.
        var next = _gamestate_table.GetValueOrDefault(_reserved_state);
        _reserved_state = GameState.Type.None;

        var previous = current?._type ?? GameState.Type.None;
        current?.leave();
        current = null;
        Ui?.DismissShieldHelpers();
        next?.enter(previous);
        current = next;
    }
}
