using static ZParam3.ZParamData_Ziv;

namespace ZV.Network;

/// <summary>What strengthens a hero on every map until its time is up: scrolls, and the guild's banners.</summary>
internal sealed class Blessings
{
    private readonly Dictionary<int, (int Level, DateTime End)> _running = [];

    /// <summary>Notes a skill that the hero has cast, if its effect outlasts a journey.</summary>
    public void Note(int skillID, int level = 1)
    {
        if (
            Design.GetData_Skill(skillID) is { BuffStore_Movement: (int)BuffStore_Movement.BS_M_Maintain } skill
            && BuffOf(skill) is { } buff
        )
            _running[skillID] = (level, Time.UtcNow.AddSeconds(buff.Duration.Unscaled()));
    }

    /// <summary>Begins an effect that nobody casts.</summary>
    public void Begin(int skillID, int level)
    {
        Note(skillID, level);
        Apply(skillID);
    }

    /// <summary>A new map brings a new unit, which has none of them yet.</summary>
    public void Resume()
    {
        foreach (var skill in _running.Keys)
            Apply(skill);
    }

    /// <summary>Forgets those that do not outlast the hero's death.</summary>
    public void EndWithDeath()
    {
        foreach (var skill in _running.Keys)
        {
            if (Design.GetData_Skill(skill)?.BuffStore_Death != (int)BuffStore_Death.BS_D_Maintain)
                _running.Remove(skill);
        }
    }

    private static Data_Buff? BuffOf(Data_Skill skill) =>
        Design.GetData_SkillEffect(skill.Effect_1_1) is { EffectType: (int)SkillEffectType.SET_ActivateBuff } effect
            ? Design.GetData_Buff(effect.EffectParam_1)
            : null;

    private void Apply(int skillID)
    {
        if (
            !_running.TryGetValue(skillID, out var effect)
            || effect.End <= Time.UtcNow
            || MyHero is not { } hero
            || Design.GetData_Skill(skillID) is not { } skill
            || BuffOf(skill) is not { } buff
        )
            return;

        Shared.BuffData data = new()
        {
            BuffZParamID = buff.ID,
            SkillZParamID = skillID,
            SkillEffectZParamID = skill.Effect_1_1,
            Level = effect.Level,
            StackCount = 1,
            LeftTime = (int)(effect.End - Time.UtcNow).TotalMilliseconds,
            CasterObjIdx = Me.CurrentUnitIdx,
        };
        var buffs = hero.getBuffManager();
        buffs.deactivate((_ID_Buff)buff.ID);
        Buff.Manager.AddBuff(MyHeroRef, data);
        buffs.UpdateBuff(data);
    }
}
