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
}
