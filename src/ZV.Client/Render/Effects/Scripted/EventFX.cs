namespace ZV;

/// <summary>Whether an anchor has one effect or a list of them.</summary>
public enum EventFXType
{
    None,
    Single,
    Multiple,
}

/// <summary>A place in a map where its script starts and stops effects, under the child "FXRoot".</summary>
public abstract class EventFX(EventFXType type) : Behaviour
{
    private const string Folder = "FX/Prefabs/BG";

    private readonly Dictionary<int, EventFXAsset> _fxAssetList = [];

    [Runtime]
    public SceneObject? FXRoot { get; private set; }
    public string EventFXObjectName { get; private set; } = "";
    public EventFXType FXType => type;

    public void DestroyAll()
    {
        foreach (var effect in _fxAssetList.Values)
            effect.OrNull()?.DestroyFX();
        _fxAssetList.Clear();
    }

    protected override void OnCreate()
    {
        EventFXManager.Instance?.RegisteFX(this);
        EventFXObjectName = Name;
        FXRoot = Utility.findChild(SceneObject, nameof(FXRoot), includeInactive: true);
    }

    /// <summary>Complains of effects that were saved with the map. False when there are none.</summary>
    protected bool ReportLeftovers(Func<string, bool> isEffect)
    {
        var found = GetComponentsInChildren<Transform>(includeInactive: true)
            .Where(node => node != Transform && isEffect(node.Name))
            .ToList();
        found.ForEach(node =>
            Logger.error("오브젝트 {0}에서 {1}란 이름의 FX를 삭제하지 않고 저장했다.", Name, node.Name)
        );
        return found.Count > 0;
    }

    protected EventFXAsset? Running(int slot) => _fxAssetList.GetValueOrDefault(slot).OrNull();

    protected void Begin(int slot, string? templateName)
    {
        if (templateName is null || ResourceManager.Instance.Load<SceneObject>(Folder, templateName) is not { } loaded)
        {
            Logger.error("Cant load.. {0}/{1}", Folder, templateName ?? $"{Name}[{slot}]");
            return;
        }

        var effect = _fxAssetList[slot] = loaded.GetOrAddComponent<EventFXAsset>();
        effect.Init(FXRoot?.Transform ?? Transform);
        effect.StartFX();
    }

    /// <summary>Frees the slot at once, while the effect may still be fading.</summary>
    protected void End(int slot, bool immediately)
    {
        Running(slot)?.ClearFX(immediately);
        _fxAssetList.Remove(slot);
    }
}
