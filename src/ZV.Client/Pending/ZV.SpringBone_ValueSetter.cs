/*
 * Exposes a read-only game type and a separate step that applies values.
 */
namespace ZV;

public class SpringBone_ValueSetter : Component
{
    /// <summary>
    /// Type_Max is 2, the number of entries before it.
    /// </summary>
    public enum GameType
    {
        Type_1,
        Type_2,
        Type_Max,
    }

    public GameType gameType => NotBuilt.Value<GameType>();

    public void ApplyValue() => NotBuilt.Call();
}
