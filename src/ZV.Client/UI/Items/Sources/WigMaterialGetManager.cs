/*
 * Decides which panels stand beside a growth window and slides them into place. The window hands
 * in its material ids through SetMaterialProperty, and a tap on a material opens either its
 * sources or the combining panel. That panel reports its ingredients through a callback, and a tap
 * on one of them opens a second level. Two indices hold the whole state, _current_index for the
 * material and _current_composition_index for the ingredient, and Arrange derives each position
 * from them. They must therefore be set before Arrange is called.
 */
namespace ZV.UI;

/// <summary>
/// Slides a growth window aside for the sources of one of its materials. In the mount windows a material without
/// sources is combined instead, and the sources of its ingredients can be opened in turn.
/// </summary>
public sealed class WigMaterialGetManager : Widget
{
    private const int None = -1;
    private const float SlideSeconds = 0.2f;

    private WigMaterialGetUI _material_get_ui = null!;
    /// <summary>
    /// Null in windows that cannot combine; a material without sources then opens no panel.
    /// </summary>
    private WigMaterialCompositionUI? _material_composition_ui = null;
    private List<SceneObject> _open_buttons = [];
    private List<SceneObject> _composition_open_buttons = [];
    private SceneObject _back_button = null!;
    private SceneObject? _composition_back_button = null;
    private Transform _left_transform = null!;

    /// <summary>How far the window gives way to a side panel, and where that panel stands.</summary>
    private float _leftShift = 0;
    private float _sideX = 0;

    private List<int> _material_item_ids = [];
    private List<int> _material_composition_item_ids = [];
    private int _current_index = None;
    private int _current_composition_index = None;

    public Action? DeSelectCallback { get; set; }
    public Action? DeSelectCompositionCallback { get; set; }

    public void SetMaterialProperty(List<int> ids)
    {
        // The list is kept by reference, and a button's index is an index into it. An empty list
        // is logged and leaves the buttons as they were.
        _material_item_ids = ids;
        if (ids.Count == 0)
            Logger.error("Material Item ID가 없습니다");
        else
            _open_buttons.ShowFirst(ids.Count);
    }

    public void UpdateCompositionUI()
    {
        _material_composition_ui?.UpdateUI();
        _material_composition_ui?.PlayFX();
    }

    /// <summary>Holds the price of combining against what is owned by now.</summary>
    public void RefreshPrice() => _material_composition_ui?.RefreshPrice();

    public void StopCompositionFX() => _material_composition_ui?.StopFX();

    /// <summary>0 while the combining panel has taken the window's place, otherwise 1.</summary>
    public int GetCompositionDirection() => _current_composition_index == None ? 1 : 0;

    public void CloseAll()
    {
        // Both indices go back to None before Arrange, so the window returns to 0 and the panels
        // to their side position, without a slide.
        _current_index = _current_composition_index = None;
        _material_get_ui.Close();
        _material_composition_ui?.SetShown(false);
        Arrange(seconds: 0);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, button) in _open_buttons.Index())
            button.OnTap(() => _OpenItemGetWidget(i));
        foreach (var (i, button) in _composition_open_buttons.Index())
            button.OnTap(() => _OpenItemCompositionGetWidget(i));
        // Both back buttons share one method, which steps back a single level according to the
        // indices.
        _back_button.OnTap(_CloseItemGetWidget);
        _composition_back_button?.OnTap(_CloseItemGetWidget);
        _material_composition_ui?.CompositionMaterialCallback = _SetCompositionMaterialProperty;
    }

    protected override void OnEnable()
    {
        // Each time the widget is enabled it starts with the panels closed, whatever was open
        // before.
        base.OnEnable();
        CloseAll();
    }

    private void _SetCompositionMaterialProperty(List<int> ids)
    {
        _material_composition_item_ids = ids;
        if (ids.Count == 0)
            Logger.error("Material Composition Item ID가 없습니다");
    }

    private void _OpenItemGetWidget(int index)
    {
        // A second tap on the open material is ignored, as is a button beyond the list.
        if (index == _current_index || index >= _material_item_ids.Count)
            return;

        var material = _material_item_ids[index];
        var nodes = MaterialGetNode.For(material);
        // A material that only has words shows its notice and leaves the panels and indices
        // untouched.
        if (MaterialSources.TryExplain(nodes))
            return;

        // The combining panel is a fallback for a material with no sources at all. With neither
        // sources nor that panel the index becomes None, and Arrange brings the window back to 0.
        var combines = nodes.Count == 0 && _material_composition_ui is not null;
        _current_index = nodes.Count > 0 || combines ? index : None;
        _material_get_ui.Close();
        _material_composition_ui?.SetShown(combines);
        if (combines)
            _material_composition_ui!.Init(material, index);
        else if (nodes.Count > 0)
            _material_get_ui.Init(nodes);
        Arrange(SlideSeconds);
    }

    private void _OpenItemCompositionGetWidget(int index)
    {
        if (index == _current_composition_index || index >= _material_composition_item_ids.Count)
            return;

        var nodes = MaterialGetNode.For(_material_composition_item_ids[index]);
        _material_get_ui.Init(nodes);
        // Init may refuse the list, because it is empty or is explained by a notice, and then
        // leaves the panel closed. The index therefore follows what is really shown; on None the
        // layout falls back to one level.
        _current_composition_index = _material_get_ui.IsShown() ? index : None;
        _material_composition_ui?.SelectMaterial(_material_composition_item_ids[index]);
        Arrange(SlideSeconds);
    }

    private void _CloseItemGetWidget()
    {
        _material_get_ui.Close();
        // With an ingredient open, only its sources close and the combining panel stays. The next
        // call takes the other branch, closes that panel too and frees the window.
        if (_current_composition_index != None)
        {
            DeSelectCompositionCallback?.Invoke();
            _material_composition_ui?.DeSelectAll();
            _current_composition_index = None;
        }
        else
        {
            DeSelectCallback?.Invoke();
            _material_composition_ui?.SetShown(false);
            _current_index = None;
        }
        Arrange(SlideSeconds);
    }

    private void Arrange(float seconds)
    {
        // On the second level the window is hidden and the combining panel takes its place at
        // -_leftShift, with the sources at +_leftShift. On the first level the window stands at
        // -_leftShift and the side panels at _sideX.
        var nested = _current_composition_index != None;
        _left_transform.SetShown(!nested);
        Slide(_left_transform, _current_index == None ? 0 : -_leftShift);
        Slide(_material_get_ui.Transform, nested ? _leftShift : _sideX);
        if (_material_composition_ui is { } panel)
            Slide(panel.Transform, nested ? -_leftShift : _sideX);

        // A part that is inactive in the hierarchy gets a duration of 0 instead of sliding.
        void Slide(Transform part, float x) =>
            PositionTween.Begin(part.SceneObject, part.SceneObject.ActiveInHierarchy ? seconds : 0, new(x, 0, 0));
    }
}
