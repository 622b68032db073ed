/*
 * Declares the controls of one skill in use: start it, step it by elapsed time, end it early and
 * ask whether it has finished. Results come straight from NotBuilt at the moment of the call, and
 * the class has no fields, so nothing is remembered between calls. Within this namespace the plain
 * name Object means this class, not System.Object; the keyword object is unaffected.
 */
namespace ZV.Skill;

public class Object
{
    public delegate void StartedCooltimeCallback(_ID_Hero hero_id, _ID_Skill skill_id);
    public delegate void FinishPointCallback(_ID_Skill skill_id);

    /// <summary>
    /// Implicit values run None 0, Self 1, Server 2, so an unassigned variable reads as None.
    /// </summary>
    public enum EffectProcessType
    {
        None,
        Self,
        Server,
    }

    public Property Property => NotBuilt.Value<Property>();

    public _ID_Skill getID() => NotBuilt.Value<_ID_Skill>();

    public void cast() => NotBuilt.Call();

    public void update(float elapsed_time) => NotBuilt.Call();

    public void lateUpdate(float elapsed_time) => NotBuilt.Call();

    public void forceFinish() => NotBuilt.Call();

    public void forceFinishMotion() => NotBuilt.Call();

    public void finishProc() => NotBuilt.Call();

    public bool isMotionFinished() => NotBuilt.Value<bool>();

    public bool isFinished() => NotBuilt.Value<bool>();

    public bool hasAni() => NotBuilt.Value<bool>();

    public bool isRevocable() => NotBuilt.Value<bool>();

    public bool isNormalAttackSkill() => NotBuilt.Value<bool>();

    public bool isEnabledNextSkillCombo() => NotBuilt.Value<bool>();

    public void setEffectProcessType(EffectProcessType type) => NotBuilt.Call();

    /// <summary>
    /// The delegate is not nullable here, so pass a real handler; it receives the skill id alone,
    /// without the hero id that StartedCooltimeCallback carries.
    /// </summary>
    public void setFinishPointCallback(FinishPointCallback callback) => NotBuilt.Call();

    public void SetStochasticSkillTargetPos(UnitRef unit) => NotBuilt.Call();

    public void delegateTargetCollecting() => NotBuilt.Call();

    public void startEffect(int effect_index, float delay, int split_count, float dispaly_interval) => NotBuilt.Call();

    public bool isEnableMove() => NotBuilt.Value<bool>();

    public bool isEnableDodge() => NotBuilt.Value<bool>();

    public void finishCharge() => NotBuilt.Call();
}
