/*
 * Shows head battle points, split into player and guard kills and assists.
 */
namespace ZV.UI;

public class WigHeadBattle_State_Info : Widget
{
    public void SetPointInfo(int playerKill, int playerAssist, int guardKill, int guardAssist, int total) =>
        NotBuilt.Call();

    public void SetBossDamagePoint(float point) => NotBuilt.Call();
}
