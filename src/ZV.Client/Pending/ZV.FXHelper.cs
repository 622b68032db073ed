/*
 * Starts named effects and steers them afterwards. The static startFX overloads return a helper or
 * null, so callers must check before using the instance methods for parent, offset, position,
 * rotation or scale. An effect can be ended by several separate calls, of which destroy takes a
 * flag for immediate removal.
 */
namespace ZV;

public class FXHelper : Behaviour
{
    public void setParent(SceneObject? parent) => NotBuilt.Call();

    public void setOffset(Vector3 offset) => NotBuilt.Call();

    public void destroyImmediately() => NotBuilt.Call();

    public void destroyedParent() => NotBuilt.Call();

    public static FXHelper? startFX(
        string name,
        SceneObject parent,
        Vector3 offset,
        eFxLodLevel lodLevel,
        bool force
    ) => NotBuilt.Value<FXHelper?>();

    /// <summary>
    /// Takes a UnitRef where the other overloads take an eFxLodLevel; GetLodLevel accepts a UnitRef
    /// when the caller needs the level itself.
    /// </summary>
    public static FXHelper? startFX(string name, Vector3 position, UnitRef unitRef, bool force) =>
        NotBuilt.Value<FXHelper?>();

    public void setPosition(Vector3 pos) => NotBuilt.Call();

    public void ClearAllPaticles() => NotBuilt.Call();

    public void destroy(bool immediately) => NotBuilt.Call();

    public static FXHelper? startFX(string name, Vector3 position, eFxLodLevel lodLevel, bool force) =>
        NotBuilt.Value<FXHelper?>();

    public SceneObject? fx_asset => NotBuilt.Value<SceneObject?>();

    public void setRotation(Quaternion rotation) => NotBuilt.Call();

    public static eFxLodLevel GetLodLevel(UnitRef unitRef, bool bCheckShowState) => NotBuilt.Value<eFxLodLevel>();

    public void SetScale(float scale) => NotBuilt.Call();

    public void setWorldRotation(Quaternion rotation) => NotBuilt.Call();

    public void keepRotation() => NotBuilt.Call();

    public void stop() => NotBuilt.Call();

    /// <summary>
    /// The second Vector3 selects this overload: (name, position, direction, level, force) against
    /// (name, position, level, force).
    /// </summary>
    public static FXHelper? startFX(
        string name,
        Vector3 position,
        Vector3 direction,
        eFxLodLevel lodLevel,
        bool force
    ) => NotBuilt.Value<FXHelper?>();
}
