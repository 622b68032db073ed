using ZV.UI;
using static ZParam3.ZParamData_Ziv;

namespace ZV.Skill;

// The gauge that hits fill, and the secondary skills that a full gauge opens.
public sealed partial class PropertyContainer
{
    /// <summary>Seconds for which auto play leaves an opened secondary skill to the player.</summary>
    public const float AUTO_LIMIT_TIME = 10;

    private bool _enable_secondary_skill;
    private int _skillChargeCount;
    private int _skillMaxChargeCount;
    private int _secondarySkillUseCount = UsesPerCharge;
    private float _secondarySkillActiveTime;

    private static int UsesPerCharge => Constant(_ID_ShareConstant.USE_SECOND_SKILL_COUNT_CHARGE);

    public int GetCurrentChargeCount() => _skillChargeCount;

    public int GetMaxChargeCount() => _skillMaxChargeCount;

    public int GetSecondSkillUseCount() => _secondarySkillUseCount;

    public void RefreshMaxChargeCount() =>
        _skillMaxChargeCount = _skill_properties_by_slot_id.Values.Sum(property =>
            LearnDataOf(property.ID) is { LearnType: SkillLearnType.SLT_Secondary } learning
                ? learning.RequireChargeCount
                : 0
        );

    /// <param name="stack">
    /// What a first skill adds. Normal attacks have their own amount, and other skills add nothing.
    /// </param>
    public void ChargingSkill(_ID_Skill skillID, int stack)
    {
        if (IsNormalAttack(skillID))
            stack = Constant(_ID_ShareConstant.NORMAL_ATTACK_CHARGE_COUNT);
        else if (!IsFirstSkill(skillID))
            return;

        _skillChargeCount = Math.Min(_skillChargeCount + stack, _skillMaxChargeCount);
    }

    /// <summary>
    /// Adds a hit to the gauge, and opens the secondary skills, if there are any, when that fills it.
    /// </summary>
    /// <returns>False while they are open already.</returns>
    public bool ChargeByHit(_ID_Skill skillID)
    {
        if (_enable_secondary_skill)
            return false;

        ChargingSkill(skillID, Constant(_ID_ShareConstant.SKILL_ATTACK_CHARGE_COUNT));
        SetEnableSecondarySkill(_skillMaxChargeCount > 0 && _skillChargeCount >= _skillMaxChargeCount);
        return true;
    }

    /// <param name="chargeRatio">In percent.</param>
    public void SetChargeRatio(float chargeRatio) =>
        _skillChargeCount = (int)MathF.Round(Maths.Clamp01(chargeRatio / 100) * _skillMaxChargeCount);

    public void SetEnableSecondarySkill(bool enable) => _enable_secondary_skill = enable;

    public void SetEnableSecondarySkillForServer(bool enable, byte useCount)
    {
        _enable_secondary_skill = enable;
        _secondarySkillUseCount = useCount;
        UpdateSecondarySkillUseCount();
        if (!enable)
            return;

        _skillChargeCount = 0;
        _secondarySkillActiveTime = 0;
    }

    public bool UseableSecondarySkill(bool is_auto) =>
        _enable_secondary_skill && (!is_auto || _secondarySkillActiveTime > AUTO_LIMIT_TIME);

    public void UpdateSecondarySkillUseCount() => WorldScreen.Controls?.SetSeconarySkillCount(_secondarySkillUseCount);

    public void DecreaseSecondarySkillUseCount()
    {
        _secondarySkillUseCount--;
        UpdateSecondarySkillUseCount();
    }

    public void ResetAllCharge()
    {
        _skillChargeCount = 0;
        _secondarySkillActiveTime = 0;
        _enable_secondary_skill = false;
        _secondarySkillUseCount = UsesPerCharge;
    }
}
