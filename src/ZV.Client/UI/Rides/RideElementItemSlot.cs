/*
 * Draws one required element as a cell: icon, grade frame, held-against-needed count, badge and
 * selection mark. Init stores the element and draws all of it; afterwards the owner calls
 * UpdateCout and UpdateBadge when the wanted amount or the holdings change. Selection across
 * several cells is kept single by passing the whole list to SelectOnly.
 */
namespace ZV.UI;

/// <summary>An element that is needed, with how many of it are held.</summary>
public sealed class RideElementItemSlot : Behaviour
{
    private readonly InterfaceEffect _composition_fx = new("FX_UI_Conveyance_Element_Result", 10);
    private Picture _icon = null!;
    private Label _count = null!;
    private SceneObject _ableObtainObject = null!;
    private BadgeItem _badge = null!;
    private Sprite _SelectMark = null!;
    private Sprite _gradeIcon = null!;
    private RideElementInfo _rideElementInfo = new();
    private Action<RideElementInfo>? _clickCallback;
    private bool _is_enough;

    /// <summary>
    /// Gives 0 when the info has no data row, which is why SelectOnly takes 0 to mean that nothing
    /// is selected.
    /// </summary>
    public int ElementID => _rideElementInfo.DataRideElement?.ElementID ?? 0;

    public static void SelectOnly(List<RideElementItemSlot> slots, int elementID) =>
        slots.ForEach(slot => slot._SelectMark.Enabled = elementID != 0 && slot.ElementID == elementID);

    public void Init(
        RideElementInfo rideElementInfo,
        Action<RideElementInfo>? clickCallback,
        int requireCount,
        bool isForceHide
    )
    {
        // An invalid element leaves a blank cell: icon, count and touch box go off, and the
        // callback is dropped so that a tap does nothing.
        var valid = !rideElementInfo.IsInvalid;
        (_rideElementInfo, _clickCallback) = (rideElementInfo, valid ? clickCallback : null);
        _icon.Enabled = _count.Enabled = valid;
        GetComponent<TouchBox>()?.Enabled = valid;
        _icon.ShowIcon(Design.GetData_Item(ElementID)?.IconName);
        _gradeIcon.SpriteName = Formats.FrameOf(Design.GetData_Item(ElementID)?.Grade ?? 0);
        _ableObtainObject.SetActive(rideElementInfo.IsExistGetContent || rideElementInfo.IsExistComplexMaterial);
        UpdateCout(requireCount);
        UpdateBadge(isForceHide);
        DeSelect();
    }

    public void UpdateCout(int requireCount)
    {
        var held = Holdings.CountOf(ElementID);
        // The comparison is inclusive: holding 3 of 3 is enough, 2 of 3 is not.
        _is_enough = held >= requireCount;
        _count.Text = Formats.Held(held, requireCount, lack: Formats.Full);
    }

    public void UpdateBadge(bool isForceHide) =>
        _badge.SetBadge(awaits: !isForceHide && _rideElementInfo.IsActiveBadge);

    public void Select() => _SelectMark.Enabled = true;

    public void DeSelect() => _SelectMark.Enabled = false;

    public RideElementInfo GetRideElementInfo() => _rideElementInfo;

    public bool IsEnough() => _is_enough;

    public void PlayCompositionFx() => _composition_fx.Play(this, _icon);

    public void StopCompositionFx() => _composition_fx.Hide();

    /// <summary>
    /// Hooked once; the fields are read at the moment of the tap, so a later Init changes what a
    /// tap does without hooking again.
    /// </summary>
    protected override void OnCreate() =>
        SceneObject.OnTap(() => _clickCallback?.Invoke(_rideElementInfo), sound: false);
}
