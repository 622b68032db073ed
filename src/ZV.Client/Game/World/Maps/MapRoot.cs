namespace ZV;

/// <summary>The root of a map's scene, through which the world finds the map's light, sky, ground and props.</summary>
public sealed class MapRoot : Component
{
    public SceneObject? gimmicksGO;
    public Camera? mainCamera;
    public Light? mainLight;
    public SceneObject? skyDome;
    public Terrain? terrain;

    /// <summary>Scenery that is shown only during a flight.</summary>
    public SceneObject? flyingBack;
    public SceneObject? portalRootGO;

    /// <summary>The materials that an environment change tints.</summary>
    public List<Material?> mapPropMaterials = [];
    public Color mapPropOriginalColor = Color.White;

    /// <summary>The props that the map's script shows and hides by name.</summary>
    public List<SceneObject> eventSystemMapProb = [];
    public VolumeFog? volumeFog;
    public VolumeFog? cutsceneVolumeFog;
    public VolumeFogType volumeFogType;
    public bool ignoreFollowFogPosY;
    public bool ignoreJumpPosY;

    public bool HasEnvironmetEvent { get; private set; }

    public void Init()
    {
        mainCamera = Rig?.CurrentCamera;
        portalRootGO = Transform.Find("Portal")?.SceneObject;
        flyingBack = Transform.Find("flyingBack")?.SceneObject;
        flyingBack?.SetActive(false);
        DoorManager.Instance?.Init(SceneObject);
    }

    protected override void OnCreate()
    {
        cutsceneVolumeFog?.SceneObject.SetActive(false);
        HasEnvironmetEvent = GetComponent<EnvironmentEvent>() is not null;
        Here?.setMapRoot(this);
    }
}
