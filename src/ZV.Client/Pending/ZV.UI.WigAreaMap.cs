/*
 * Area map that takes a texture with its world placement, then objects, party heroes and
 * navigators on top. Each kind has its own add call, and party objects can be removed without a
 * full Clear.
 */
namespace ZV.UI;

public class WigAreaMap : Widget
{
    public _ID_Map openedMapID { get; set; }

    public void SetMap(string name, string texture, Vector3 center, Vector3 size, int rotation) => NotBuilt.Call();

    public void UnloadMapTexture() => NotBuilt.Call();

    public void Clear() => NotBuilt.Call();

    /// <summary>
    /// Takes the hero's Transform instead of a fixed position, so the marker has a live source to
    /// follow.
    /// </summary>
    public void AddHeroObject(string icon, string info, Transform hero, Action<int>? touchCallback) => NotBuilt.Call();

    /// <summary>
    /// Returns an int for the added object, while touchCallback may be null for objects that do not
    /// react.
    /// </summary>
    public int AddObject(
        eMapObjectType type,
        string bossEventName,
        string icon,
        string info,
        Vector3 position,
        int location,
        Action<int>? touchCallback,
        string nameColor,
        string navigatorName
    ) => NotBuilt.Value<int>();

    public List<MapObject> GetObjectList(eMapObjectType type) => NotBuilt.Value<List<MapObject>>();

    public void AddNavigator(int handle, string info, Vector3 position, Action buttonCallback) => NotBuilt.Call();

    public string SelectNavigator(int handle) => NotBuilt.Value<string>();

    /// <summary>
    /// Static like GetNpcMapIcon, so icon names can be fetched without a map widget.
    /// </summary>
    public static string GetMosterMapIcon(int monsterType) => NotBuilt.Value<string>();

    public static string GetNpcMapIcon(int npcID, int jobID) => NotBuilt.Value<string>();

    public void RemoveAllPartyObject() => NotBuilt.Call();

    public void AddPartyHeroObject(long heroIdx, string icon, Vector3 position, string info) => NotBuilt.Call();
}
