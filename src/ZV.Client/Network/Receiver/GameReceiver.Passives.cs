using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Sync_HeroSkillNPassiveDatas(List<SkillData> skills, List<PassiveData> passives) =>
        Logic.Combat.Sync_HeroSkillNPassiveDatas(skills, passives);

    public void Send_UpdatePassiveSkills(int unitIdx, List<PassiveData> passives) =>
        Logic.PassiveSkill.Send_UpdatePassiveSkills(unitIdx, passives);
}
