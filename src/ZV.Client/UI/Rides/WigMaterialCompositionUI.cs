/*
 * Lets the player choose how many of a greater element to make, shows the cost in lesser elements
 * and gold, and sends the request. Init loads the target and calls UpdateUI, which fills the
 * material slots and resets the counter. A new count arrives from the counter in SetCount, which
 * stores it and has RefreshPrice redraw the needs, the gold and the button. Typed numbers are sent
 * to the same counter, so _current_count is written in one place.
 */
using static ZV.UI.CompanionLook;

namespace ZV.UI;

/// <summary>Combines two or three lesser elements and gold into a greater one.</summary>
public sealed class WigMaterialCompositionUI : Widget
{
    private const int COMPOSITION_INPUT_LIMIT = 99;
    private const int INITIAL_COMPOSITION_COUNT = 1;
    private const int TWO_ELEMENT_VALUE = 2;
    private const int THREE_ELEMENT_VALUE = 3;
    private const float FX_PLAY_OFFSET = 1.5f;
    /// <summary>
    /// Two cells stand further apart than three: the outer ones are 200 apart with two materials
    /// and 2 x 140 = 280 with three.
    /// </summary>
    private const float PitchOfTwo = 200;
    private const float PitchOfThree = 140;

    private readonly InterfaceEffect _two_element_fx = new("FX_UI_Conveyance_Element_02");
    private readonly InterfaceEffect _three_element_fx = new("FX_UI_Conveyance_Element_03");
    private Label _material_name = null!;
    private Picture _target_item_icon = null!;
    private Sprite _target_item_grade = null!;
    private SceneObject _target_item_select_mark = null!;
    private Label _target_item_count = null!;
    private SceneObject _composition_button = null!;
    private List<RideElementItemSlot> _material_item_list = [];
    private Grid _material_grid = null!;
    private SceneObject _line_group_two_element = null!;
    private SceneObject _line_group_three_element = null!;
    private Picture _texture_icon = null!;
    private Label _required_gold = null!;
    private TextInput _input_item_count = null!;
    private WigCounter _counter = null!;

    private int _composition_target_item_id = -1;
    /// <summary>
    /// Plays no part in the drawing here; it is kept to be sent along with the request.
    /// </summary>
    private int _slot_index = -1;
    private int _current_count = -1;
    private RideElementInfo _target = new();

    public Action<List<int>>? CompositionMaterialCallback { get; set; }

    /// <summary>
    /// Worked out anew on each read. UpdateUI fills the slots from this list and RefreshPrice pairs
    /// the slots with it by position, so its order must not change between the two.
    /// </summary>
    private List<RideElementInfo> Materials =>
        _target.MaterialRideElementInfos.FindAll(material => !material.IsInvalid);

    public void Init(int targetElementID, int slotIndex)
    {
        (_composition_target_item_id, _slot_index) = (targetElementID, slotIndex);
        // Set before anything is drawn, because Materials, UpdateUI and RefreshPrice read the
        // target.
        _target = RideElementInfo.Of(targetElementID, 1);
        var item = Design.GetData_Item(targetElementID);
        // A missing item row is logged but does not end the method: the icon goes off and the
        // frame falls back to grade 0.
        if (item is null)
            Logger.error("Item 테이블에 없는 재료 ID : {0}", targetElementID);
        _material_name.Text = Names.Item(targetElementID);
        _target_item_icon.Enabled = item is not null;
        _target_item_icon.ShowIcon(item?.IconName);
        _target_item_grade.SpriteName = Formats.FrameOf(item?.Grade ?? 0);
        _texture_icon.ShowCoin(CurrencyType.Gold);
        DeSelectAll();
        UpdateUI();
        // Invalid materials have been dropped by Materials, and the non-null access to the data
        // row relies on that.
        CompositionMaterialCallback?.Invoke(Materials.ConvertAll(material => material.DataRideElement!.ElementID));
    }

    public void UpdateUI()
    {
        var materials = Materials;
        _material_item_list.Fill(
            materials,
            (slot, material) => slot.Init(material, ShowElement, material.RequireCount, isForceHide: true)
        );
        _line_group_two_element.SetActive(materials.Count == TWO_ELEMENT_VALUE);
        _line_group_three_element.SetActive(materials.Count == THREE_ELEMENT_VALUE);
        // Too few materials are only logged. Drawing goes on with both line groups off and the
        // pitch for three.
        if (materials.Count < TWO_ELEMENT_VALUE)
            Logger.error("합성 재료의 갯수가 유효하지 않습니다. 갯수 : {0}", materials.Count);
        _material_grid.CellWidth = materials.Count == TWO_ELEMENT_VALUE ? PitchOfTwo : PitchOfThree;
        _material_grid.Reposition();
        // Comes after the slots are filled, because a change of count redraws them through
        // SetCount and RefreshPrice.
        _counter.Set_MinMax(INITIAL_COMPOSITION_COUNT, COMPOSITION_INPUT_LIMIT, INITIAL_COMPOSITION_COUNT);
    }

    public void PlayFX() =>
        (Materials.Count == TWO_ELEMENT_VALUE ? _two_element_fx : _three_element_fx).Play(
            this,
            _target_item_icon,
            FX_PLAY_OFFSET
        );

    public void StopFX()
    {
        _two_element_fx.Hide();
        _three_element_fx.Hide();
    }

    /// <summary>
    /// 0 clears the material marks, since SelectOnly never marks for 0, and it clears the target's
    /// mark because it differs from the target's id.
    /// </summary>
    public void DeSelectAll() => SelectMaterial(0);

    public void Select(RideElementInfo elementInfo) => SelectMaterial(elementInfo.DataRideElement?.ElementID ?? 0);

    public void SelectMaterial(int elementID)
    {
        // One id drives both kinds of mark, so choosing a material takes the mark off the target,
        // and choosing the target takes it off the materials.
        _target_item_select_mark.SetActive(elementID == _composition_target_item_id);
        RideElementItemSlot.SelectOnly(_material_item_list, elementID);
    }

    public void RefreshPrice()
    {
        // The price of one piece is multiplied by the count; a target without a data row shows 0.
        _required_gold.Text = GoldPrice(
            _target.DataRideElement is { } row ? CompanionPrices.ForElement(row).Times(_current_count).Money : 0
        );
        // RequireCount is the need for one piece: with a count of 3 and a RequireCount of 2 the
        // slot asks for 6.
        foreach (var (slot, material) in _material_item_list.Zip(Materials))
            slot.UpdateCout(_current_count * material.RequireCount);

        _composition_button.SetUsable(
            _target.IsAbleComplex(_current_count),
            ButtonFace.Accent,
            why: T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL
        );
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _counter.SetOnClickBtnCallback(SetCount);
        _target_item_grade.SceneObject.OnTap(() => ShowElement(_target), offset: false);
        _input_item_count.Changed = text =>
        {
            // Text that is not an integer, such as an emptied field, is ignored and the last count
            // stays in force.
            if (int.TryParse(text, out var count))
                _counter.Choose(count);
        };
        _composition_button.OnTap(() =>
        {
            // While either effect is showing a tap sends nothing, so a composition cannot be
            // requested again in the middle of its effect.
            if (!_two_element_fx.IsShown && !_three_element_fx.IsShown)
                Logic.Ride.ReqGradeUpRideElement(_composition_target_item_id, _current_count, _slot_index);
        });
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        StopFX();
    }

    private void ShowElement(RideElementInfo element)
    {
        Select(element);
        // An element without a data row falls back to the target's id, which is the case when the
        // target itself has no row.
        ItemHelper.ShowSample(new() { ZParamID = element.DataRideElement?.ElementID ?? _composition_target_item_id });
    }

    private void SetCount(int count)
    {
        _current_count = count;
        _target_item_count.Text = $"{_current_count}";
        // The field is written only when its text differs, which keeps the round from field to
        // counter to SetCount and back from feeding itself.
        if (_input_item_count.Text != _target_item_count.Text)
            _input_item_count.Text = _target_item_count.Text;
        RefreshPrice();
    }
}
