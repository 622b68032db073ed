/*
 * Switches a gimmick on and off and reports its integer zparam id.
 */
namespace ZV;

public class Gimmick : Behaviour
{
    public void activate() => NotBuilt.Call();

    public void deactivate() => NotBuilt.Call();

    public int GetGimmickZParamID() => NotBuilt.Value<int>();
}
