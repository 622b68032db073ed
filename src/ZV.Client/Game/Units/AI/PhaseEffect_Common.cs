namespace ZV.AI;

/// <summary>
/// Casts the skill that the script lists for the phase, and ends with it. Records of other types play nothing.
/// </summary>
public sealed class PhaseEffect_Common(Object ownerAI, Event.Data_Phase phaseData) : PhaseEffect(ownerAI, phaseData)
{
    private _ID_Skill _reserveSkillID;
    private Skill.Object? _phaseSkill;

    public override void update(float deltaTime)
    {
        if (IsEffectEnd || _phaseData.PhaseType != Type.Skill || _ownerAI.currentState() is not HighState_Phase state)
            return;

        if (_reserveSkillID != 0)
        {
            state.message(new Message_ReserveSkill { SkillID = _reserveSkillID });
            _reserveSkillID = 0;
            return;
        }
        _phaseSkill ??= _ownerAI.Property.Owner.get().getCurrentSkill();
        IsEffectEnd = _phaseSkill?.isFinished() != false;
    }

    protected override void _start()
    {
        _phaseSkill = null;
        if (_phaseData.PhaseType == Type.Skill && _phase < _phaseData.PhaseParameter.Count)
            _reserveSkillID = Event.ScriptText.ToEnum(_phaseData.PhaseParameter[_phase], _ID_Skill.SKILL_Temp_Attack);
    }
}
