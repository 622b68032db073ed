/*
 * Holds one map's picture and the list of markers on it. Init has to run before markers are added,
 * because each marker receives the frame as it stands at that moment. The Add_ methods all go
 * through Add, which turns down a handle already in use, copies a cached prototype, sets the copy
 * up and lists it. DataUpdate then walks the list and moves the markers whose check is due.
 * Destroy gives up the picture, the markers and the prototypes.
 */
namespace ZV.UI;

/// <summary>A map's picture with a marker for each thing that its widget tracks.</summary>
public sealed class MiniMapCore : Behaviour
{
    private const int MinimumMapSize = 300;
    private const int MaximunMapSize = 500;

    [Runtime]
    private readonly List<MiniMap_Object> _allObjectList = [];

    /// <summary>
    /// A layout that could not be loaded is kept as null, so it is not asked for again.
    /// </summary>
    [Runtime]
    private readonly Dictionary<string, SceneObject?> _prototypes = [];
    private Picture _minimapTexture = null!;
    private SceneObject? _background = null;
    private MapFrame _frame;

    public void Init(string minimapName, Vector3 leftUp, Vector3 rightDown, float rotateAngle)
    {
        _minimapTexture.Texture = minimapName == "" ? null : ResourceManager.Instance.GetMinimap(minimapName);
        // The picture is made square from its height, within limits: 200 becomes 300 and 800
        // becomes 500. The same side goes into the frame, so that markers are placed to the
        // picture's scale.
        var side = Math.Clamp(_minimapTexture.Height, MinimumMapSize, MaximunMapSize);
        _minimapTexture.SetSize(side, side);
        _frame = new(leftUp, rightDown, side, rotateAngle);
    }

    public void SetMapSizeMagnification(float magnification) => Transform.LocalScale = new(magnification);

    public void DataUpdate(float elapsed_time)
    {
        // Markers must not be added or deleted from within this loop, as changing the list would
        // break the enumeration.
        foreach (var marker in _allObjectList)
        {
            if (marker.UpdateCheck(elapsed_time))
                marker.DataUpdate(elapsed_time);
        }
    }

    public MiniMap_MyHero? Add_MyHeroObject(string handle, Transform follow) =>
        Add<MiniMap_MyHero>("UIPrefab_MinimapMyHero", handle, follow, shown: true, marker => marker.InitObject());

    public MiniMap_OtherHero? Add_OtherHeroObject(string handle, Transform follow) =>
        Add<MiniMap_OtherHero>(
            "UIPrefab_MinimapOtherHero",
            handle,
            follow,
            shown: false,
            marker => marker.InitObject()
        );

    /// <summary>
    /// There is nothing to follow yet, so the marker stands at the given position until
    /// SetTransform ties it to a hero.
    /// </summary>
    public MiniMap_PartyMember? Add_PartyMemberObject(string handle, Vector3 position) =>
        Add<MiniMap_PartyMember>(
            "UIPrefab_MinimapPartyMember",
            handle,
            null,
            shown: false,
            marker => marker.InitObject(position)
        );

    public MiniMap_Monster? Add_MonsterObject(string handle, Transform follow, bool isBoss) =>
        Add<MiniMap_Monster>(
            "UIPrefab_MinimapMonster",
            handle,
            follow,
            shown: false,
            marker => marker.InitObject(isBoss)
        );

    /// <summary>
    /// Starts with no mark and no job; the caller sets the real ones on the marker it gets back.
    /// </summary>
    public MiniMap_Npc? Add_NpcObject(string handle, Transform follow) =>
        Add<MiniMap_Npc>(
            "UIPrefab_MinimapNpc",
            handle,
            follow,
            shown: true,
            marker => marker.IconUpdate(QuestMarkType.Hide, 0)
        );

    public MiniMap_Gimmick_Portal? Add_GimmickPortalObject(string handle, Transform follow) =>
        Add<MiniMap_Gimmick_Portal>(
            "UIPrefab_MinimapGimmickPortal",
            handle,
            follow,
            shown: true,
            marker => marker.InitObject()
        );

    public MiniMap_Gimmick_Occupy? Add_GimmickOccupyObject(string handle, Transform follow, _ID_Gimmick gimmickID) =>
        Add<MiniMap_Gimmick_Occupy>(
            "UIPrefab_MinimapGimmickOccupy",
            handle,
            follow,
            shown: true,
            marker => marker.InitObject(gimmickID)
        );

    public MiniMap_Gimmick_Revive? Add_GimmickReviveObject(string handle, Transform follow, FactionGroupType faction) =>
        Add<MiniMap_Gimmick_Revive>(
            "UIPrefab_MinimapGimmickRevive",
            handle,
            follow,
            shown: true,
            marker => marker.InitObject(faction)
        );

    public MiniMap_HeadAndGuard? Add_HeadBattle_Object(string handle, Transform follow, bool isMyTeam, bool isHead) =>
        Add<MiniMap_HeadAndGuard>(
            "UIPrefab_MinimapHeadAndGuard",
            handle,
            follow,
            shown: false,
            marker => marker.InitObject(isMyTeam, isHead)
        );

    /// <summary>
    /// Hands out the list itself, not a copy, so a caller that loops over it must not add or delete
    /// markers meanwhile.
    /// </summary>
    public List<MiniMap_Object> GetAllMinimapObject() => _allObjectList;

    // A party marker's handle is a hero's index, which may be the same number as some unit's.
    public MiniMap_Object? GetMinimapObject(string handle) =>
        _allObjectList.Find(marker => marker.Handle == handle && marker is not MiniMap_PartyMember);

    public MiniMap_PartyMember? GetPartyObject(string handle) =>
        _allObjectList.OfType<MiniMap_PartyMember>().FirstOrDefault(marker => marker.Handle == handle);

    /// <summary>
    /// Leaves a party marker with the same handle alone; DeletePartyObject is for those.
    /// </summary>
    public void DeleteMinimapObject(string handle) => Delete(GetMinimapObject(handle));

    public void DeletePartyObject(string handle) => Delete(GetPartyObject(handle));

    /// <summary>
    /// FindAll makes a list of its own, so Delete can take markers out of _allObjectList during the
    /// loop.
    /// </summary>
    public void DestroyParty() => _allObjectList.FindAll(marker => marker is MiniMap_PartyMember).ForEach(Delete);

    /// <summary>Leaves only the points that were fought over, and those of revival.</summary>
    public void HideWhenOccupyResultShow()
    {
        foreach (
            var marker in _allObjectList.Where(marker =>
                marker is not (MiniMap_Gimmick_Revive or MiniMap_Gimmick_Occupy { IsContested: true })
            )
        )
            marker.Hide();
    }

    public void ShowBackground() => _background?.SetActive(true);

    public void HideBackground() => _background?.SetActive(false);

    public void Destroy()
    {
        _minimapTexture.ReleaseIcon();
        // Goes over a copy, because Delete changes the list.
        Array.ForEach([.. _allObjectList], Delete);
        foreach (var prototype in _prototypes.Values)
            prototype.Destroy();
        _prototypes.Clear();
    }

    internal void SetPictureAlpha(float alpha) => _minimapTexture.Alpha = alpha;

    private SceneObject? _createPrototype(string layout)
    {
        if (UIPrefabContainer.Instance?.getPrefab(layout) is not { } prototype)
            return null;

        prototype.Name = $"ProtoType_{layout}";
        SceneObject.AddChild(prototype);
        // The prototype only serves to be copied, so it is kept inactive.
        prototype.SetActive(false);
        return prototype;
    }

    /// <summary>
    /// Returns null when the handle is taken or the layout cannot be had, so callers can tell a new
    /// marker from a refused one.
    /// </summary>
    private T? Add<T>(string layout, string handle, Transform? follow, bool shown, Action<T> setUp)
        where T : MiniMap_Object
    {
        // Party markers and the rest are looked up apart: hero index 12 and unit index 12 may both
        // have a marker.
        if ((typeof(T) == typeof(MiniMap_PartyMember) ? GetPartyObject(handle) : GetMinimapObject(handle)) is not null)
            return null;
        if (!_prototypes.TryGetValue(layout, out var prototype))
            prototype = _prototypes[layout] = _createPrototype(layout);
        if (prototype?.CopyAs<T>(Transform) is not { } marker)
            return null;

        marker.Name = $"{layout}_{handle}";
        // Turned against the map, so that the icon stays upright: under a root turned by 30
        // degrees the marker turns by -30.
        marker.Transform.LocalEulerAngles = new(0, 0, -_frame.Angle);
        marker.SetShown(shown);
        // Init precedes setUp, because some set-ups place the marker at once and need the frame
        // for it.
        marker.Init(handle, follow, _frame);
        setUp(marker);
        _allObjectList.Add(marker);
        return marker;
    }

    private void Delete(MiniMap_Object? marker)
    {
        // A null marker is let through: the list holds no nulls, so Remove finds nothing.
        _allObjectList.Remove(marker!);
        marker?.Destroy();
    }
}
