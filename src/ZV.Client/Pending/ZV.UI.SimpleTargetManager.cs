/*
 * Manages simple target displays. SetSimpleTarget takes the unit itself with a damage figure,
 * while lookups and deletion need only its integer index.
 */
namespace ZV.UI;

public class SimpleTargetManager : Behaviour
{
    public bool HasTarget(int unitIdx) => NotBuilt.Value<bool>();

    public void lateUpdate(float elapsed_time) => NotBuilt.Call();

    public void Clear(bool hide) => NotBuilt.Call();

    public void Show() => NotBuilt.Call();

    public void Delete(int unitIdx) => NotBuilt.Call();

    public void SetSimpleTarget(UnitRef unit, int damage) => NotBuilt.Call();
}
