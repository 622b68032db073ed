/*
 * Shows a map picture and places markers on it by converting world positions to picture positions.
 * SetMap has to come first, because the markers are placed with the center, extent and size it
 * stores. Ordinary markers live in one list, while the hero and party members are kept apart, so
 * filtering and clearing the list leave them alone. At each fixed update the hero's marker, and
 * those of party members who are present, follow their units.
 */
namespace ZV.UI;

/// <summary>
/// The picture of one map, with markers and a list that leads to them. The map logic says what is on it.
/// </summary>
public sealed partial class WigAreaMap() : Widget(UpdateType.FixUpdate)
{
    private const float MapMagnification = 1.3f;
    private const float MinimumMapSize = 233;
    private const float MaximunMapSize = 479.5f;

    [Runtime]
    private readonly List<MapObject> _objectList = [];
    private readonly Dictionary<long, MapObject> _partyObject = [];
    private Label _areaName = null!;
    private SceneObject _mapObject = null!;
    private Transform _mapObjectRoot = null!;
    private Picture _mapTexture = null!;

    [Runtime]
    private MapObject? _heroObject;

    [Runtime]
    private Transform? _heroTrans;
    /// <summary>
    /// Center and extent are in world units and _mapSize in picture units. The extent starts at one
    /// so that PlaceOf does not divide by zero before a map is set.
    /// </summary>
    private Vector3 _center;
    private Vector3 _extent = Vector3.One;
    private float _mapSize;
    private int _mapRotateAngle;
    /// <summary>
    /// The last handle given out. Ordinary, hero and party markers draw on the same counter, so
    /// their handles differ, and the first is 1.
    /// </summary>
    private int _handle;

    public _ID_Map OpenedMapID { get; set; }

    /// <summary>
    /// The test is a range, so it relies on the order of the MonsterType values between the two
    /// bounds.
    /// </summary>
    public static string GetMosterMapIcon(int type) =>
        (MonsterType)type is >= MonsterType.MONSTER_ELITE and <= MonsterType.MONSTER_GUILD_BOSS
            ? "minimap_boss"
            : "minimap_monster";

    /// <summary>
    /// A job icon takes precedence over a quest mark. Without a quest mark manager the NPC is
    /// treated as having its mark hidden.
    /// </summary>
    public static string GetNpcMapIcon(int npcID, int jobID) =>
        jobID > 0
            ? MiniMap_Npc._getJobIconName(jobID)
            : MiniMap_Npc._getQuestMarkIconName(
                Manager.Instance.QuestMarkManager?.GetQuestMarkType(npcID) ?? QuestMarkType.Hide
            );

    /// <summary>
    /// Markers already placed are not moved by this call, apart from the hero and party members,
    /// which catch up at the next update.
    /// </summary>
    public void SetMap(string name, string texture, Vector3 center, Vector3 size, int rotation)
    {
        (_areaName.Text, _center, _extent, _mapRotateAngle) = (name, center, size, rotation);
        // If neither the named picture nor the default exists, the former picture, size and
        // rotation stay.
        if (
            (ResourceManager.Instance.GetMinimap(texture) ?? ResourceManager.Instance.GetMinimap("Default"))
            is not { } picture
        )
            return;

        _mapTexture.Texture = picture;
        // A picture 256 high gives 332.8, one 100 high is raised to 233, and one 512 high is cut
        // to 479.5.
        _mapSize = Math.Clamp(picture.Height * MapMagnification, MinimumMapSize, MaximunMapSize);
        _mapTexture.SetSize((int)_mapSize, (int)_mapSize);
        // The picture and the markers' root turn by the same angle, so that markers stay on their
        // places.
        _mapTexture.Transform.LocalEulerAngles = _mapObjectRoot.LocalEulerAngles = new(0, 0, rotation);
    }

    public void UnloadMapTexture() => _mapTexture.ReleaseIcon();

    /// <summary>Returns the marker's handle, which its entry in the list shares.</summary>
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
    )
    {
        var marker = CreateMarker(position);
        marker.InitObject(type, ++_handle, icon, info, position, location, touchCallback, nameColor);
        (marker.GetNavigatorName, marker.BossOnTimeEventSpawnobj) = (navigatorName, bossEventName);
        marker.SceneObject.OnTap(() => TouchMarker(marker), offset: false, sound: false);
        marker.SetSelect(IsHeadingFor(position));
        _objectList.Add(marker);
        // A boss marker is shown or hidden here, because ShowObjectByType passes over it.
        if (!string.IsNullOrEmpty(bossEventName))
            marker.SetShown(IsBossAbout(bossEventName));
        return _handle;
    }

    public void AddHeroObject(string icon, string info, Transform hero, Action<int>? touchCallback)
    {
        // The marker is made only once. Later calls keep the first transform, icon and name until
        // ClearHeroObject is called, and merely update the position.
        if (_heroObject == null)
        {
            (_heroTrans, _heroObject) = (hero, CreateMarker(hero.Position));
            _heroObject.InitObject(eMapObjectType.MyHero, ++_handle, icon, info, hero.Position, 0, touchCallback);
        }
        FollowHeroes();
    }

    /// <summary>
    /// For a member who already has a marker only the position changes; the icon and name stay as
    /// they were.
    /// </summary>
    public void AddPartyHeroObject(long heroIdx, string icon, Vector3 position, string info)
    {
        if (_partyObject.TryGetValue(heroIdx, out var marker))
        {
            marker.SetPosition(PlaceOf(position));
            return;
        }

        marker = CreateMarker(position);
        marker.InitObject(eMapObjectType.Party, ++_handle, icon, info, position);
        _partyObject[heroIdx] = marker;
    }

    public void RemovePartyObject(long heroIdx)
    {
        if (_partyObject.Remove(heroIdx, out var marker))
            marker.SceneObject.DestroyNow();
    }

    /// <summary>
    /// The keys are copied first, since each removal changes the dictionary.
    /// </summary>
    public void RemoveAllPartyObject() => _partyObject.Keys.ToList().ForEach(RemovePartyObject);

    public List<MapObject> GetObjectList(eMapObjectType type) =>
        _objectList.FindAll(marker => marker.GetObjectType == type);

    /// <summary>
    /// Finds ordinary markers only; the handle of a hero or party marker gives null.
    /// </summary>
    public MapObject? GetMapObject(int handle) => _objectList.Find(marker => marker.GetHandle == handle);

    public void DeleteObject(int handle) => DeleteObject(GetMapObject(handle));

    /// <summary>
    /// Does nothing for null or for a marker that is not in the list, so a marker is destroyed only
    /// once.
    /// </summary>
    public void DeleteObject(MapObject? marker)
    {
        if (marker is not null && _objectList.Remove(marker))
            marker.SceneObject.DestroyNow();
    }

    /// <summary>The marker of a timed boss follows its event, whatever kind is chosen.</summary>
    public void ShowObjectByType(eMapObjectType type)
    {
        foreach (var marker in _objectList.Where(marker => string.IsNullOrEmpty(marker.BossOnTimeEventSpawnobj)))
        {
            marker.SetShown(marker.GetObjectType == type);
            // The selection is worked out anew from the hero's present destination. The kind None
            // hides all ordinary markers.
            marker.SetSelect(IsHeadingFor(marker.GetAreaPosition));
        }
    }

    /// <summary>
    /// Party markers remain; RemoveAllPartyObject takes those away.
    /// </summary>
    public void Clear()
    {
        ClearOtherObject();
        ClearHeroObject();
        ClearAllNavList();
    }

    /// <summary>
    /// Walks a copy, because DeleteObject removes from the list and List.ForEach throws when its
    /// own list changes.
    /// </summary>
    public void ClearOtherObject() => _objectList.ToList().ForEach(DeleteObject);

    public void ClearHeroObject()
    {
        _heroObject?.SceneObject.DestroyNow();
        (_heroObject, _heroTrans) = (null, null);
    }

    public override void OnCloseWindowDone()
    {
        ClearAllNavList();
        // The picture is kept when the opened map is the current one. For another map it is
        // released, and the ID returns to 0, which stands for no opened map.
        if (OpenedMapID == 0 || (int)OpenedMapID == CurrentMapID)
            return;

        UnloadMapTexture();
        OpenedMapID = 0;
    }

    public override void fixedUpdate(float elapsed_time) => FollowHeroes();

    /// <summary>
    /// An event that is not found gives null, which is not equal to Open, so its marker stays
    /// hidden.
    /// </summary>
    private static bool IsBossAbout(string spawnObject) =>
        Me.BossEventContainer.FindBossEventInfoList(BossEventType.BET_FIELD_BOSS)
            .Find(boss => boss.ZParamData.SpawnObj == spawnObject)
            ?.EventState == Shared.BossEventState.Open;

    /// <summary>
    /// World X and Z become picture X and Y, and height is ignored. With a center X of 100, an
    /// extent of 200 and a size of 400, a world X of 150 lands at 100.
    /// </summary>
    private Vector2 PlaceOf(Vector3 world) =>
        new Vector2((world.X - _center.X) / _extent.X, (world.Z - _center.Z) / _extent.Z) * _mapSize;

    private MapObject CreateMarker(Vector3 position)
    {
        var marker = _mapObject.CopyAs<MapObject>(_mapObjectRoot);
        marker.SetPosition(PlaceOf(position));
        // Upright, even where the map is turned.
        marker.Transform.Rotation = Quaternion.Identity;
        return marker;
    }

    /// <summary>
    /// Without a hero marker the party is not updated either.
    /// </summary>
    private void FollowHeroes()
    {
        if (_heroObject == null || _heroTrans == null)
            return;

        _heroObject.SetPosition(PlaceOf(_heroTrans.Position));
        // Taking away 90 makes a hero who faces world +Z point straight up on an unturned map, and
        // one who faces +X point to -90. The map's angle is added because the arrow's angle is set
        // apart from the turned root.
        _heroObject.SetHeroDirection(
            float.RadiansToDegrees(MathF.Atan2(_heroTrans.Forward.Z, _heroTrans.Forward.X)) + _mapRotateAngle - 90
        );
        if (_partyObject.Count == 0)
            return;

        // Members who are not among the present units keep the position last given to
        // AddPartyHeroObject.
        foreach (var hero in UnitManager.Instance.Heroes)
        {
            if (_partyObject.TryGetValue(hero.HeroIdx, out var marker))
                marker.SetPosition(PlaceOf(hero.getPosition()));
        }
    }
}
