namespace ZV.GameMode;

public class Dungeon_Single : Base
{
    public void AddGainItem(List<Shared.ItemData> items) => NotBuilt.Call();

    public void AddGainGold(int gold) => NotBuilt.Call();
}
