namespace ZV.UI;

// Puts the interface out of sight, except for chosen parts.
public sealed partial class Manager : IEscapeKeyListener
{
    private const string ViewModeName = "ViewMode";
    private const int ViewModeDepth = 10000;
    private const float ViewModeShift = -3000;

    // Pinned objects stay where they are on the screen; parked ones travel with their layer.
    private readonly Shelf _pinnedUIList = new(keepsWorldPose: true);
    private readonly Shelf _andromedaUIList = new(keepsWorldPose: false);
    private SceneObject? _viewMode;
    private bool _isInViewMode;
    private EscapeListenerInfo? _viewModeEscape;

    public bool HasPinnedUIList() => !_pinnedUIList.IsEmpty;

    public bool HasAndromedaUIList() => !_andromedaUIList.IsEmpty;

    public void HideUI_ExceptPinnedObj(params SceneObject?[]? pinnedObjList)
    {
        if (HasPinnedUIList())
            ShowUI();
        _pinnedUIList.Put(pinnedObjList ?? [], LayerPinned);
        Array.ForEach(DrawnLayers, layer => layer.SetActive(false));
    }

    public void HideUI_ByAndromedaPosition(params SceneObject?[]? andromedaObjList) =>
        _andromedaUIList.Put(andromedaObjList ?? [], LayerAndromeda);

    public void ShowUI()
    {
        Array.ForEach(DrawnLayers, layer => layer.SetActive(true));
        _pinnedUIList.ReturnAll();
        _andromedaUIList.ReturnAll();
    }

    public bool IsInViewMode() => _isInViewMode;

    /// <summary>Slides the whole interface away, leaving a button that brings it back.</summary>
    public void ShowViewMode()
    {
        if (_isInViewMode || UIPrefabContainer.Instance?.getPrefab("UIPrefab_ViewMode") is not { } button)
            return;

        _viewMode = button;
        gameobject.AddChild(button);
        button.Name = ViewModeName;
        button.GetOrAddComponent<Panel>().Depth = ViewModeDepth;
        if (GetUIBase<WorldMainUI>()?.WigHeroPortrait?.Transform.FindInTree("SpriteFace") is { } face)
            button.Transform.Position = face.Position;
        button.OnTap(CloseViewMode, offset: false);
        _viewModeEscape = BackKey.Listen(this);

        Array.ForEach(DrawnLayers, layer => layer.Transform.SetLocalPositionX(ViewModeShift));
        ChatManager.Instance?.BubbleManager?.HideAll();
        UnitLabelManager?.HideAll();
        QuestMarkManager?.HideAll();
        DamageFlotter?.EnabledFlot = false;
        TalkBoxManager.Instance?.HideBubble();
        TalkBoxManager.Instance?.Pause();
        SimpleTargetManager?.Clear(true);
        _isInViewMode = true;

        if (UIPrefabContainer.Instance.getPrefab("UIPrefab_WigViewModeHeroEmotion") is not { } emotions)
            return;

        emotions.Part<Panel>("ScrollView").Depth = ViewModeDepth + 1;
        button.AddChild(emotions);
        emotions.Transform.Position = UICamera.Transform.Position;
    }

    public void OnTouchEscapeKey() => CloseViewMode();

    public void CloseViewMode()
    {
        if (!_isInViewMode)
            return;

        _isInViewMode = false;
        BackKey.Release(ref _viewModeEscape);
        _viewMode.Destroy();
        Array.ForEach(DrawnLayers, layer => layer.Transform.SetLocalPositionX(0));
        ChatManager.Instance?.BubbleManager?.ShowAll();
        UnitLabelManager?.ShowAll();
        QuestMarkManager?.ShowAll();
        DamageFlotter?.EnabledFlot = true;
        TalkBoxManager.Instance?.ShowBubble();
        TalkBoxManager.Instance?.Resume();
        SimpleTargetManager?.Show();
    }
}
