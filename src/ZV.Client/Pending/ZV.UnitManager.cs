/*
 * Offers a singleton entry point for applying the unit shader option through NotBuilt.
 */
namespace ZV;

public class UnitManager : Singleton<UnitManager>
{
    public void ApplyUnitShaderOption() => NotBuilt.Call();
}
