/*
 * Delivers costume lists and worn costumes to Logic.Costume, whether requested or pushed.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResGetCostumeList(List<CostumeData> costumes)
    {
        // The callback runs before the list is handed over, so it must not count on the new
        // costumes being there.
        Answered(Common.Res_GetCostumeList, ref ResGetCostumeListCallback)();
        Logic.Costume.Send_CostumeList(costumes);
    }

    public void Send_CostumeList(List<CostumeData> costumes) => Logic.Costume.Send_CostumeList(costumes);

    public void Send_EquippedCostume(int unitIdx, CostumeData costume, List<ItemData> equipment) =>
        Logic.Costume.Send_EquippedCostume(unitIdx, costume, equipment);
}
