/*
 * Takes in the rewards of a dungeon run, with items, gold and ether arriving through separate
 * calls. The Add methods do not update _etherGainAtDungeonFinish, which holds what callers assign.
 */
namespace ZV.GameMode;

public class Dungeon_Elite() : UnbuiltMode(Type.Dungeon_Elite)
{
    public bool _gameEnd;

    public int _etherGainAtDungeonFinish;

    public void AddDropGainItem(List<Shared.ItemData> items) => NotBuilt.Call();

    public void AddGainGold(int gold) => NotBuilt.Call();

    public void AddGainGoldAtDungeonFinish(int gold) => NotBuilt.Call();

    public void AddGainEther(int ether) => NotBuilt.Call();

    public void ShowDungeonResultCallback() => NotBuilt.Call();

    public bool ReserveExit { get; set; }
}
