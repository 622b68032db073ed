namespace ZV;

/// <summary>
/// One of the client's top-level states. Its object is reused, so it resets what belongs to a visit itself.
/// </summary>
public abstract class GameState(GameState.Type type)
{
    public readonly Type _type = type;

    public enum Type
    {
        None = -1,
        CI,
        Prepare,
        Title,
        Character,
        World,
        ChangeAccount,
    }

    public Type getType() => _type;

    /// <summary>While this runs, the manager has no current state.</summary>
    public virtual bool enter(Type prev_type) => true;

    public virtual bool leave()
    {
        ResourceManager.Instance.unloadAllTextures();
        ResourceManager.Instance.Cleanup();
        return true;
    }

    public virtual void update(float elapsed_time, float unscaled_elasped_time) { }

    public virtual void lateUpdate(float elapsed_time, float unscaled_elasped_time) { }

    public virtual void fixedUpdate(float elapsed_time, float unscaled_elasped_time) { }

    public virtual void OnEscapeKey() { }

    public virtual void OnAppPause(bool pause) { }

    public virtual void _onSceneLoadComplete(Scene scene) { }

    protected static void Reserve(Type state) => GameStateManager.Instance.changeState(state);

    /// <summary>
    /// Without a loading screen. The state then passes every loaded scene to <see cref="ContinueLoading"/>.
    /// </summary>
    protected static void BeginLoading(string sceneName) =>
        ResourceManager.Instance.LoadLevelAsync(Config.IsEmptySceneInsert ? Constants.EMPTY_SCENE : sceneName);

    /// <summary>Loads the state's scene after the empty one. True once it is there.</summary>
    protected static bool ContinueLoading(Scene loaded, string sceneName)
    {
        if (Config.IsEmptySceneInsert && loaded.Name == Constants.EMPTY_SCENE)
            ResourceManager.Instance.LoadLevelAsync(sceneName);
        return loaded.Name == sceneName;
    }

    protected static void ShowLoadingScreen()
    {
        // A finished screen that is still up takes no further steps.
        Loading.Instance.Hide();
        Loading.Instance.Show(Loading.Type.Normal);
        Loading.Instance.AddLoadingInfo("0%", T_COMMON_LOADING_1.Text());
    }
}
