/*
 * Exposes the selected dungeon parameter id as a read-only value from NotBuilt.
 */
namespace ZV.UI;

public class WinStory : WindowBase
{
    public int SelectDungeonZParamID => NotBuilt.Value<int>();
}
