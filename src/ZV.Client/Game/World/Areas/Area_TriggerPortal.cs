using static ZParam3.ZParamData_Ziv.ContentName;

namespace ZV;

/// <summary>A way out of the map. A closed one still fires, so that the map's script can say why it is shut.</summary>
public sealed class Area_TriggerPortal : Area_TriggerBox
{
    private const float ColliderCheckTimeDelay = 0.5f;

    public string targetName = "";
    public Type _portalType;

    private SceneObject? _activeFX;
    private SceneObject? _inactiveFx;
    private Ticker _colliderCheckTimer;

    public enum Type
    {
        None,
        Portal,
        DungeonGate,
        Warp,
        GuildTerritory,
    }

    /// <summary>The content behind the portal; while that is switched off, the portal is not there.</summary>
    [Authored]
    public ContentName HideContentName { get; set; }

    [Authored]
    public int PortalID { get; set; } = -1;

    /// <summary>Where the world map puts the portal's label.</summary>
    [Authored]
    public int InfoLocation { get; set; }

    [Authored]
    public AllianceType DedicatedPortal { get; set; }

    private string? EffectName =>
        _portalType switch
        {
            Type.Portal or Type.GuildTerritory => "FX_BG_Portal",
            Type.DungeonGate => "FX_BG_Portal_Dungeon",
            Type.Warp => "FX_BG_Portal_Warp",
            _ => null,
        };

    private bool IsContentOff =>
        HideContentName is CN_GuildDungeon or CN_PartyRaid_01 or CN_PartyRaid_02 or CN_PartyRaid_03
        && !ContentsGate.IsOffered(HideContentName);

    public string GetTargetName() => targetName;

    public Type GetPortalType() => _portalType;

    /// <summary>Builds the open and the closed look under the map's portal root, and closes the portal.</summary>
    public void Init(SceneObject? map_root)
    {
        var root = map_root.OrNull()?.GetComponent<MapRoot>()?.portalRootGO;
        var fault =
            IsDestroyed ? "gameObject 가 null"
            : map_root == null ? "map_root 가 null"
            : root == null ? "기믹내에 포탈 FX를 붙일 Portal 오브젝트가 없다."
            : BuildEffects(root);
        if (fault is null)
            deactivate();
        else
            Logger.error(fault);
    }

    public override void activate()
    {
        base.activate();
        ShowEffects(open: true, closed: false);
    }

    public override void deactivate()
    {
        SetActivated(false);
        ShowEffects(open: false, closed: true);
    }

    protected override void OnUpdate()
    {
        if (_portalType != Type.Portal || !isActivated() || _collider == null)
            return;

        if (!_colliderCheckTimer.Ticks(Time.Delta, ColliderCheckTimeDelay))
            return;

        // Makes the engine report again whoever is standing inside.
        _collider.Enabled = false;
        _collider.Enabled = true;
    }

    protected override void OnLateUpdate()
    {
        if (!IsContentOff)
            return;

        base.deactivate();
        ShowEffects(open: false, closed: false);
    }

    // The effects hang under the map, which outlives its areas when they are reloaded after a reconnection.
    protected override void OnDestroy() => _activeFX.OrNull()?.Transform.Parent?.SceneObject.Destroy();

    /// <returns>What went wrong, or null.</returns>
    private string? BuildEffects(SceneObject root)
    {
        var holder = new SceneObject(targetName, root.Transform);
        holder.Transform.LocalPosition = Transform.LocalPosition;
        if (EffectName is { } name)
            (_activeFX, _inactiveFx) = (LoadEffect(name, holder), LoadEffect($"{name}_Close", holder));

        return _activeFX == null ? "_activeFX 가 null"
            : _inactiveFx == null ? "_inactiveFx 가 null"
            : null;
    }

    private SceneObject? LoadEffect(string name, SceneObject holder)
    {
        var effect = ResourceManager.Instance.Load<SceneObject>("FX/Prefabs/BG", name);
        effect?.Transform.SetParent(holder.Transform);
        effect?.Transform.Position = getPosition();
        return effect;
    }

    private void ShowEffects(bool open, bool closed)
    {
        _activeFX.OrNull()?.SetActive(open);
        _inactiveFx.OrNull()?.SetActive(closed);
    }
}
