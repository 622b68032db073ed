namespace ZV.UI;

/// <summary>Plays the level-up banner over the screen, and holds the list of changed stats.</summary>
public sealed class LevelupEffect : Behaviour
{
    private const float ShowTime = 2;

    [Runtime]
    private LevelupContainer? _levelupContainer;

    [Runtime]
    private WigChangeStatContainer? _wigChangeStat;

    public void ShowLevelup() => Play(banner => banner.ShowLevelup());

    public void ShowAwakenLevelup() => Play(banner => banner.ShowAwakenLevelup());

    public WigChangeStatContainer? GetChangeStat() => _wigChangeStat;

    protected override void OnCreate()
    {
        SceneObject.Layer = Canvas.Layer;
        _levelupContainer = CreateHidden<LevelupContainer>("UIPrefab_LevelupContainer");
        _levelupContainer?.GetComponent<Panel>()?.Depth = Constants.DEPTH_LEVEL_UP_EFFECT;
        _wigChangeStat = CreateHidden<WigChangeStatContainer>(WigChangeStatContainer.PrefabName);
    }

    private T? CreateHidden<T>(string layout)
        where T : Component
    {
        if (UIPrefabContainer.Instance?.getPrefab(layout) is not { } part)
            return null;

        SceneObject.AddChild(part);
        part.SetActive(false);
        return part.GetComponent<T>();
    }

    private void Play(Action<LevelupContainer> fill)
    {
        if (_levelupContainer == null)
        {
            Logger.error("LevelupEffect의 _levelupContainer가 null 이다!!!");
            return;
        }
        _levelupContainer.SetShown(true);
        fill(_levelupContainer);
        _levelupContainer.GetComponent<Animator>()?.Play("Levelup_01", 0);
        CancelCalls();
        CallLater(ShowTime, () => _levelupContainer.SetShown(false));
    }
}
