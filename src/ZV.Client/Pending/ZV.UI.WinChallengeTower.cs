/*
 * Forwards the tower's dungeon data and rank reset data to NotBuilt on opening.
 */
namespace ZV.UI;

public class WinChallengeTower : WindowBase
{
    public void Open(Data_DungeonRepresent represent, RankContainer.ResetData resetData) => NotBuilt.Call();
}
