/*
 * Forwards the catapult firing panel's opening, closing and state changes to NotBuilt.
 */
namespace ZV.UI;

public class WigRVROccupyCatapultFire : Widget
{
    public bool IsOpen() => NotBuilt.Value<bool>();

    /// <summary>
    /// None is 0, so a State that was never assigned reads as None.
    /// </summary>
    public enum State
    {
        None,
        Select,
        Fire,
        Cooltime,
    }

    public void SetState(State state) => NotBuilt.Call();

    public void Open(Gimmick_Catapult catapult, SceneObject clickedGimmickGO, float radius, bool isTutorial) =>
        NotBuilt.Call();

    public void Close() => NotBuilt.Call();
}
