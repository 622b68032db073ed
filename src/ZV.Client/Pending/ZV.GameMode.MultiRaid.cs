/*
 * Takes raid rewards through its Add calls and keeps a result flag, a revive count and a binding
 * flag. These start at false, 0 and false, and no method here resets them.
 */
namespace ZV.GameMode;

public class MultiRaid() : UnbuiltMode(Type.MultiRaid)
{
    public void AddDropGainItem(List<Shared.ItemData> items) => NotBuilt.Call();

    public void AddGainGold(int gold) => NotBuilt.Call();

    public void AddGainGoldAtDungeonFinish(int gold) => NotBuilt.Call();

    public bool IsGameEnd() => NotBuilt.Value<bool>();

    public bool IsReceiveResult { get; set; }

    public int ReviveCount { get; set; }

    public bool IsBinded { get; set; }
}
