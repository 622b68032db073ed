/*
 * Steers a unit under manual or automatic control. Callers choose the unit with setControllUnit,
 * step it with update and lateUpdate, and switch control with enable and disable. The class has no
 * fields, so neither the target nor the skill list is kept here.
 */
namespace ZV;

public class HeroController : Singleton<HeroController>
{
    /// <summary>
    /// None is 0, so an unset Controller reads as no controller.
    /// </summary>
    public enum Controller
    {
        None,
        Manual,
        Auto,
    }

    public Controller getMoveController() => NotBuilt.Value<Controller>();

    public void Init() => NotBuilt.Call();

    public void update(float elapsed_time) => NotBuilt.Call();

    public void lateUpdate(float elapsed_time) => NotBuilt.Call();

    public void setNormalAttackSkill(List<Skill.Property> list) => NotBuilt.Call();

    public void setControllUnit(UnitRef target_unit) => NotBuilt.Call();

    public void Reset(bool mainHero) => NotBuilt.Call();

    public void destroy() => NotBuilt.Call();

    public void enable(bool keepState) => NotBuilt.Call();

    public void disable() => NotBuilt.Call();

    public void EnableMove() => NotBuilt.Call();

    public void ForceStop() => NotBuilt.Call();

    public void finishNormalAttack(bool force) => NotBuilt.Call();

    public UnitState.Type GetUnitStateType() => NotBuilt.Value<UnitState.Type>();
}
