/*
 * Adds a world without a map to the units' field. The constructor brings in the scene's first
 * child, creates the world and its registries, spawns the main hero and makes it known to the
 * world, and then has the registries updated each frame. Tests build their surroundings from
 * markup through Place and PlaceMap.
 */
namespace ZV.Tests;

/// <summary>
/// The units' field with a world that has no map loaded, its registries, and a main hero at the origin.
/// </summary>
public abstract class WorldTest : UnitTest
{
    protected WorldTest()
    {
        Resources.Load<Template>($"Scenes/{World.SceneName}")!.Instantiate().Transform.GetChild(0).SetParent(null);
        World._createSingleton();
        MessageCenter._createSingleton();
        AreaManager._createSingleton();
        GimmickManager._createSingleton();
        DoorManager._createSingleton();
        DecalManager._createSingleton();

        MyHeroData.FactionGroupType = (int)FactionGroupType.FGT_PC_1;
        Hero = SpawnHero(At(0, 0));
        // Me and the hero have to hold the same handle, since the current unit is identified by
        // it.
        Me.CurrentUnitIdx = Hero.UnitIdx = Hero.getHandle();
        TheWorld._main_hero = new(Hero);
        // Init takes the main hero, so this has to follow the assignment of _main_hero.
        GimmickManager.Instance.Init(TheWorld.getMainHero());
        EachFrame(delta =>
        {
            MessageCenter.Instance.update(delta);
            DecalManager.Instance.update(delta);
            DoorManager.Instance.update(delta);
            GimmickManager.Instance.update(delta);
        });
    }

    protected static World TheWorld => World.Instance;
    protected Hero Hero { get; }

    /// <summary>Builds the nodes under one root, and registers their areas and gimmicks as a map's load does.</summary>
    protected static SceneObject Place(string markup)
    {
        var root = Markup.Parse($"<Node>{markup}</Node>").Instantiate();
        Array.ForEach(root.GetComponentsInChildren<Area>(), area => area.Register());
        Array.ForEach(root.GetComponentsInChildren<Gimmick>(), gimmick => gimmick.Register());
        return root;
    }

    /// <summary>
    /// Finds the component on inactive nodes too, so a part that starts hidden can be returned.
    /// </summary>
    protected static T Place<T>(string markup)
        where T : Component => Place(markup).GetComponentInChildren<T>(includeInactive: true)!;

    /// <summary>
    /// The markup has to contain the map's root, because the result is read from the world and not
    /// from the placed nodes.
    /// </summary>
    protected static MapRoot PlaceMap(string markup)
    {
        Place(markup);
        return TheWorld.MapRoot!;
    }

    /// <summary>
    /// Looks at direct children, and sorts the names so that expectations don't depend on the order
    /// of nodes.
    /// </summary>
    protected static string[] ShownParts(Component owner) =>
        [.. owner.Transform.Children.Where(part => part.SceneObject.ActiveSelf).Select(part => part.Name).Order()];

    protected void PutHero(float x, float z) => Hero.setPosition(At(x, z), immediatlyUpdate: true);
}
