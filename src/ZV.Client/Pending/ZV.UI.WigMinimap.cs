/*
 * Forwards map setup and marker changes to NotBuilt. Markers are added from hero, NPC, monster or
 * portal data, but removal goes by int unit index, while NPC visibility goes by string key.
 */
namespace ZV.UI;

public class WigMinimap : Widget
{
    /// <summary>
    /// The corners share one type, as do the three strings, so a swapped pair still compiles; keep
    /// the order left-up, then right-down.
    /// </summary>
    public void Init(string name, string normal, string large, Vector3 leftUp, Vector3 rightDown, float rotation) =>
        NotBuilt.Call();

    public void ResetMinimapObject() => NotBuilt.Call();

    public void AddHeroObject(HeroRef hero) => NotBuilt.Call();

    public void AddNpcObject(NpcRef npc) => NotBuilt.Call();

    public void AddMonsterObject(MonsterRef monster) => NotBuilt.Call();

    /// <summary>
    /// Portals are given by type, area name and transform, with no unit index to pass to
    /// DeleteMinimapObj.
    /// </summary>
    public void AddPortalObject(Area_TriggerPortal.Type type, string areaName, Transform transform) => NotBuilt.Call();

    public void DeleteMinimapObj(int unitIdx) => NotBuilt.Call();

    public void HideNpcObject(string key) => NotBuilt.Call();

    public void ShowNpcObject(string key) => NotBuilt.Call();
}
