/*
 * Runs under Type.HeadBattle and accepts boss HP as a long per unit index.
 */
namespace ZV.GameMode;

public class HeadBattle() : UnbuiltMode(Type.HeadBattle)
{
    public void UpdateBossCurrentHP(int unitIdx, long currentHP) => NotBuilt.Call();

    public bool IsGameEnd() => NotBuilt.Value<bool>();
}
