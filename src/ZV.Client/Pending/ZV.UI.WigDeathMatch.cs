/*
 * Display for a two-player death match with names, battle power, timer and health.
 */
namespace ZV.UI;

public class WigDeathMatch : Widget
{
    public void SetPlayer1(long heroIdx, _ID_Hero heroID, string name, int level, int secondClassID) => NotBuilt.Call();

    public void SetPlayer2(long heroIdx, _ID_Hero heroID, string name, int level, int secondClassID) => NotBuilt.Call();

    /// <summary>
    /// Selects the side by flag, whereas ChangeHp selects it by hero index.
    /// </summary>
    public void SetBattlePower(bool isPlayer1, int battlePower) => NotBuilt.Call();

    public void SetTimer(int sec) => NotBuilt.Call();

    public void Enable(bool enable) => NotBuilt.Call();

    public void ChangeHp(long heroIdx, long currentHp, long maxHp) => NotBuilt.Call();
}
