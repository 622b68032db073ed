/*
 * Declares floating combat text for damage, healing, misses, evasion, resists and buffs, with one
 * method per kind and the affected unit as first argument.
 */
namespace ZV.UI;

public class DamageFlotter : Behaviour
{
    /// <summary>
    /// Starts false until a caller assigns it.
    /// </summary>
    public bool EnabledFlot { get; set; }

    public void destroyAll() => NotBuilt.Call();

    public void allianceResist(UnitRef defender) => NotBuilt.Call();

    public void enemyResist(UnitRef defender) => NotBuilt.Call();

    public void BuffState(UnitRef defender, ZParamData_Ziv.BuffFeature buff_Feature) => NotBuilt.Call();

    public void evade(UnitRef unit) => NotBuilt.Call();

    public void miss(UnitRef unit) => NotBuilt.Call();

    public void heal(UnitRef unit, int amount, bool isMine, bool isNear, bool isDrain) => NotBuilt.Call();

    public void ReceivedDamage(UnitRef unit, int damage, bool critical) => NotBuilt.Call();

    /// <summary>
    /// Distinct from ReceivedDamage: it also takes fairy-attack, stochastic-skill and element
    /// arguments, so the two are not interchangeable.
    /// </summary>
    public void Damaged(
        UnitRef unit,
        int damage,
        bool critical,
        bool isFairyAttack,
        bool isStochasticSkill,
        int element
    ) => NotBuilt.Call();
}
