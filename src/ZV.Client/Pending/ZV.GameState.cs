/*
 * Acts as the base for client states, with virtual reactions to the escape key, app pause and
 * scene load.
 */
namespace ZV;

public class GameState
{
    /// <summary>
    /// Reads as CI, value 0, until assigned, because None is -1.
    /// </summary>
    public Type _type;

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

    public virtual void OnEscapeKey() => NotBuilt.Call();

    public virtual void OnAppPause(bool pause) => NotBuilt.Call();

    public virtual void _onSceneLoadComplete(Scene scene) => NotBuilt.Call();
}
