/*
 * Runs the map of a field or dungeon in two views of one core, which SetFullScreen moves between
 * the small root and the full-screen root. On each fixed update it decides which markers are in
 * sight, lets the core move those that are due, and shifts the core so that the player's marker
 * lies in the middle. That update waits until AddHeroObject has stored the player's marker in
 * mapTransform. Party members go by hero index and other units by unit index, so a hero who joins
 * the party changes from one sort of marker to the other.
 */
namespace ZV.UI;

/// <summary>The minimap of fields and dungeons. It keeps the hero in its middle, or fills the screen.</summary>
public sealed class WigMinimap() : MinimapWidget(UpdateType.FixUpdate), IEscapeKeyListener
{
    // The large map leaves the buttons, the chat and the cards around it free.
    private const float WideScale = 0.86f;
    private const float NarrowScale = 0.74f;

    /// <summary>
    /// A squared distance in the map's local units, so the reach is about 7.07.
    /// </summary>
    private const float _distSqr = 50;
    /// <summary>
    /// In world units; the comparison is made with its square, 2500.
    /// </summary>
    private const float SightRange = 50;
    private const float FullScreenAlpha = 0.7f;

    /// <summary>
    /// Pairs each raid with the map that its portal leads to, so the portal can be hidden while the
    /// raid is not offered.
    /// </summary>
    private static readonly (ContentName Content, _ID_Map Map)[] _raidMaps =
    [
        (ContentName.CN_PartyRaid_01, _ID_Map.WM_RaidDungeon_01),
        (ContentName.CN_PartyRaid_02, _ID_Map.WM_RaidDungeon_02),
        (ContentName.CN_PartyRaid_03, _ID_Map.WM_RaidDungeon_03),
    ];

    private Label labelMapName = null!;
    private SceneObject HideMinimapRoot = null!;
    private SceneObject MapOpenBtn = null!;
    private SceneObject FullscreenMinimapButton = null!;
    private SceneObject OpenMiniMap = null!;
    private Transform _fullScreenRoot = null!;

    // The own hero's marker.
    [Runtime]
    private Transform? mapTransform;
    private bool _fullScreenMode;
    private EscapeListenerInfo? _escapeInfo;

    public bool IsFullScreen => _fullScreenMode;

    public override void Init(
        string mapName,
        string normalName,
        string fullScreenName,
        Vector3 leftUp,
        Vector3 rightDown,
        int rotation
    )
    {
        base.Init(mapName, normalName, fullScreenName, leftUp, rightDown, rotation);
        labelMapName.Text = mapName;
        // Both roots need the same turn, since the core moves between them and its markers are set
        // upright for that angle.
        _fullScreenRoot.LocalRotation = _minimapRoot.Transform.LocalRotation;
    }

    public override void ResetMinimapObject()
    {
        // Has to come before the core is dropped: SetFullScreen returns early without a core, and
        // the buttons and the hold on the back key would stay as in full screen.
        SetFullScreen(false);
        base.ResetMinimapObject();
        // The transform belonged to a marker of the dropped core.
        mapTransform = null;
    }

    public void OnTouchEscapeKey() => SetFullScreen(false);

    public override void fixedUpdate(float elapsed_time)
    {
        if (_minimapCore is null || mapTransform == null)
            return;

        // Without the player's hero, or for a marker with nothing to follow, the difference below
        // is null and the marker stays shown or hidden as it was.
        var hero = MyHero?.getPosition();
        foreach (var marker in _minimapCore.GetAllMinimapObject())
        {
            // Party heroes are shown at any distance; gimmicks and NPCs are left out of the sight
            // check.
            if (marker is MiniMap_OtherHero { IsPartyHero: true })
                marker.Show();
            else if (
                marker.GetObjectType() is not (MiniMap_Object.Type.Gimmick or MiniMap_Object.Type.Npc)
                && marker.GetObjectTrans()?.Position - hero is { } way
            )
                marker.SetShown(way.LengthSquared() < SightRange * SightRange);
        }
        // Comes after the sight check, since hidden markers are not updated, and before Center,
        // which needs the hero's new place.
        _minimapCore.DataUpdate(elapsed_time);
        Center();
    }

    public void AddHeroObject(HeroRef? hero)
    {
        if (_minimapCore is null || hero.InWorld() is not { } unit)
            return;
        // AddHeroMarker gives null when the hero already has a marker, and the stored transform is
        // then kept. A party member or sub hero gets the party marker that may already stand there
        // from the server's reports, now tied to the hero in view.
        if (IsMyHero(unit))
            mapTransform = AddHeroMarker(unit)?.Transform ?? mapTransform;
        else if (unit.SubHero || Me.PartyDataContainer.IsPartyMember(unit.HeroIdx))
            (
                _minimapCore.GetPartyObject($"{unit.HeroIdx}")
                ?? AddPartyMemberObject(unit.HeroIdx, unit.getPosition(), unit.SubHero)
            )?.SetTransform(unit.getRootTransform());
        else
            AddHeroMarker(unit);
    }

    public MiniMap_PartyMember? AddPartyMemberObject(long heroIdx, Vector3 position, bool subHero = false)
    {
        // Turns away the player's own hero, and anyone who is neither a sub hero nor in the party.
        if (_minimapCore is null || IsMyHero(heroIdx) || !subHero && !Me.PartyDataContainer.IsPartyMember(heroIdx))
            return null;

        var marker = _minimapCore.Add_PartyMemberObject($"{heroIdx}", position);
        // A hero in view may already have an ordinary marker; it is deleted so that the hero isn't
        // shown twice, and the party marker follows the hero instead.
        if (HeroWith(heroIdx) is { } inView)
        {
            DeleteMinimapObj(inView.UnitIdx);
            marker?.SetTransform(inView.getRootTransform());
        }
        // Null if this hero had a party marker before the call.
        return marker;
    }

    public void AddMonsterObject(MonsterRef? monster)
    {
        if (monster.InWorld() is { } unit && !Monster.IsOurNPC(new UnitRef(unit)))
            AddMonsterMarker(unit);
    }

    public void AddPortalObject(Area_TriggerPortal.Type type, string areaName, Transform placement)
    {
        if (_minimapCore is null || !_GetContentHidePortalOpend(type, areaName))
            return;
        if (_minimapCore.Add_GimmickPortalObject(areaName, placement) is { } marker)
            marker.IconUpdate(type);
        else
            Logger.error("WigMinimap.AddPortalObject - Portal 오브젝트 생성 실패");
    }

    /// <summary>
    /// The position is ignored while the marker follows a hero in view.
    /// </summary>
    public void PartyObjectUpdate(string handle, Vector3 position) =>
        _minimapCore?.GetPartyObject(handle)?.SetPosition(position);

    public void HideNpcObject(string handle) => GetMinimapObject(handle)?.Hide();

    public void ShowNpcObject(string handle) => GetMinimapObject(handle)?.Show();

    public void DeleteMinimapObj(int unitIdx) => _minimapCore?.DeleteMinimapObject($"{unitIdx}");

    public void DeletePartyObj(long heroIdx) => _minimapCore?.DeletePartyObject($"{heroIdx}");

    public bool ContainObjList(int unitIdx) => GetMinimapObject($"{unitIdx}") is not null;

    /// <summary>
    /// The marker's position is negated because the point is measured as Center shifts the map: a
    /// hero at 30, -20 is near the point -30, 20.
    /// </summary>
    public bool _nearByHero(Vector2 point) =>
        mapTransform != null && Vector2.DistanceSquared(point, -mapTransform.LocalPosition.XY) <= _distSqr;

    public void DestroyParty()
    {
        if (_minimapCore is null)
            Logger.error("WigMinimap.DestroyParty - MinimapCore = null인데 호출되었다.");
        _minimapCore?.DestroyParty();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        MapOpenBtn.OnTap(Logic.Map.OpenMapWindow, offset: false);
        FullscreenMinimapButton.OnTap(() => SetFullScreen(true));
        OpenMiniMap.OnTap(() => SetFullScreen(false));
    }

    // A portal whose record is missing is shown.
    private static bool _GetContentHidePortalOpend(Area_TriggerPortal.Type type, string areaName)
    {
        // While the guild dungeon is not offered, only gates whose record names that type are
        // hidden.
        if (type == Area_TriggerPortal.Type.DungeonGate && !ContentsGate.IsOffered(ContentName.CN_GuildDungeon))
        {
            var gate = World.Instance.GetDungeonGateInfo().Find(gate => gate.AreaName == areaName);
            if (gate is null)
                Logger.error(
                    "PortalType : {0}, GuildDungeon 오픈 체크 중 해당 던전의 DungeonGateInfo가 Null이다.",
                    type
                );
            return (int?)gate?.DungeonType != (int)DungeonType.GuildDungeon;
        }

        // Only raids that are not offered matter; if there are none, or the type isn't Portal, the
        // list of portals isn't searched.
        var closed = Array.FindAll(_raidMaps, raid => !ContentsGate.IsOffered(raid.Content));
        if (type != Area_TriggerPortal.Type.Portal || closed is [])
            return true;

        var portal = World.Instance.GetPortalList().Find(portal => portal.AreaName == areaName);
        if (portal is null)
            Logger.error(
                "PortalType : {0}, {1} 오픈 체크 중 해당 던전의 PortalInfo Null이다.",
                type,
                closed[0].Content
            );
        // With CN_PartyRaid_02 not offered, a portal that leads to WM_RaidDungeon_02 is hidden,
        // and one to another map is shown.
        return !closed.Any(raid => raid.Map == portal?.LinkedMapID);
    }

    private void SetFullScreen(bool fullScreen)
    {
        // Calls that change nothing end here, so the back key isn't held or let go twice.
        if (_minimapCore is null || fullScreen == _fullScreenMode)
            return;

        // Set before Center runs, which reads it.
        _fullScreenMode = fullScreen;
        BackKey.Hold(ref _escapeInfo, this, fullScreen);
        Array.ForEach([MapOpenBtn, FullscreenMinimapButton, HideMinimapRoot], part => part.SetActive(!fullScreen));
        OpenMiniMap.SetActive(fullScreen);
        _fullScreenRoot.LocalScale = new(NarrowOffset.IsNarrow ? NarrowScale : WideScale);
        // The core keeps its local values and so takes on the scale of its new root.
        _minimapCore.Transform.SetParent(fullScreen ? _fullScreenRoot : _minimapRoot.Transform, keepWorldPose: false);
        _minimapCore.SetPictureAlpha(fullScreen ? FullScreenAlpha : 1);
        if (fullScreen)
            _minimapCore.ShowBackground();
        else
            _minimapCore.HideBackground();
        Center();
    }

    /// <summary>
    /// Full screen puts the map itself in the middle. Otherwise the map moves opposite to the hero:
    /// at a core scale of 1, a marker at 30, -20 shifts it to -30, 20, which brings the marker to
    /// 0, 0.
    /// </summary>
    private void Center() =>
        _minimapCore?.Transform.LocalPosition =
            _fullScreenMode || mapTransform == null ? Vector3.Zero : -mapTransform.LocalPosition;
}
