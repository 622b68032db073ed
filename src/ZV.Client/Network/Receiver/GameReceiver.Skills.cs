using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResChangeSkillQuickSlot(List<int> zparamIDs)
    {
        ResponseLock.Unlock(Common.Res_ChangeSkillQuickSlot);
        Logic.ActiveSkill.ResChangeSkillQuickSlot(zparamIDs);
    }

    public void ResSkillLevelUp(List<CostData> costDatas, List<ItemData> itemDatas)
    {
        ResponseLock.Unlock(Common.Res_SkillLevelUp);
        Logic.ActiveSkill.ResSkillLevelUp(costDatas, itemDatas);
    }

    public void ResResetSkillLevel(List<CostData> costDatas)
    {
        ResponseLock.Unlock(Common.Res_ResetSkillLevel);
        Logic.ActiveSkill.ResResetSkillLevel(costDatas);
    }

    public void Sync_StochasticSkills(int targetIdx, List<StochasticSkill> procs) =>
        Logic.Combat.Sync_StochasticSkills(targetIdx, procs);

    public void Sync_UseSecondSkillGauge(float ratio, bool isReady, byte uses) =>
        Logic.Heroes.Receive_SecondSkillGaugeRatio(ratio, isReady, uses);
}
