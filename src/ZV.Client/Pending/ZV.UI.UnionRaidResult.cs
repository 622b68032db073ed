/*
 * Union raid result for an attacking and a defending alliance; the result itself may be null.
 */
namespace ZV.UI;

public class UnionRaidResult : Widget
{
    public void SetResultInfo(
        Shared.UnionRaidBossResult? result,
        AllianceType attack,
        AllianceType defence,
        int eventID,
        bool isClear
    ) => NotBuilt.Call();
}
