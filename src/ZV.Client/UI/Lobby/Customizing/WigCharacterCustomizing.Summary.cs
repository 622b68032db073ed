/*
 * Switches the screen between the editor and the reservation summary. Finish calls ShowSummary,
 * which hides the editor's parts, narrows the camera's viewport and hands the look to the summary
 * view. That view answers through two callbacks: cancelling returns to the menu that was open,
 * completing stores the look and leaves the screen. Both go through ShowEditor(true) to undo the
 * viewport.
 */
namespace ZV.UI;

// Before the service opens, a look can only be reserved: the editor then ends in a summary.
public sealed partial class WigCharacterCustomizing
{
    private const string EmberName = "FX_BG_Ember_Select";

    /// <summary>How much of the width by which the screen is narrower than designed moves the hero.</summary>
    private const float AnchorShare = 0.25f;

    private WigCustomzingPreReserveDataView _wigCustomzingPreReserveDataView = null!;
    private Transform _preReserveCameraPos = null!;
    private SceneObject _buttons = null!;
    private Vector3 _vecPreReserveCameraPos;

    [Runtime]
    private SceneObject? _fx_BG_Ember_Select;

    private void BindSummary()
    {
        // Taken once, before anything moves the anchor; AnchorAcrossScreen starts from it each
        // time, so its shifts do not add up.
        _vecPreReserveCameraPos = _preReserveCameraPos.LocalPosition;
        _wigCustomzingPreReserveDataView.OnCancelPreReserve = _OnCancelPreReserve;
        _wigCustomzingPreReserveDataView.OnCompletePreReserve = _OnCompletePreReserve;
    }

    private void ShowEditor(bool shown)
    {
        _fx_BG_Ember_Select = _fx_BG_Ember_Select.OrNull() ?? Scenes.Find(EmberName);
        foreach (
            var part in (SceneObject?[])
                [_fx_BG_Ember_Select, _wigCustomizingMainMenu.SceneObject, _wigCustomizingSubMenu.SceneObject, _buttons]
        )
            part?.SetActive(shown);
        _wigCustomzingPreReserveDataView.SetShown(!shown);
        // The viewport starts at the left edge, so twice the anchor's share puts its centre on the
        // anchor: an anchor at 0.3 gives a width of 0.6.
        Camera.Main?.Viewport = new(0, 0, shown ? 1 : 2 * AnchorAcrossScreen(), 1);
        CharacterSelectUI.OnTouchEscapeKey = shown ? AskToGoBack : _OnCancelPreReserve;
    }

    private float AnchorAcrossScreen()
    {
        // With a design width of 1280 and a width of 1080, the anchor moves 200 * 0.25 = 50 units
        // to the right; a wider screen moves it left.
        _preReserveCameraPos.LocalPosition =
            _vecPreReserveCameraPos + Vector3.UnitX * (Canvas.DesignWidth - Canvas.Width) * AnchorShare;
        return Canvas.WorldToScreen(_preReserveCameraPos.Position).X / Screen.Width;
    }

    private void ShowSummary()
    {
        ShowEditor(false);
        _wigCustomizingMainMenu.SetCameraMode(ZParamData_Ziv.CustomizingCameraPivotType.CCPT_Body);
        if (Rig is { } rig)
        {
            rig.SetCurveData(0);
            rig.SetCurveRatio(0);
            rig.SetTargetToDistance(0);
            rig.GetCameraOffset<CameraOffset_Customizing>()?.SetDirty(true);
        }

        _wigCustomzingPreReserveDataView.Init(_customizing);
    }

    private void _OnCancelPreReserve()
    {
        ShowEditor(true);
        // Takes the camera from the body pivot back to that of the open menu.
        _wigCustomizingMainMenu.SelectMenu(_currMenuID);
    }

    private void _OnCompletePreReserve()
    {
        _SaveCustomizngDataToPlayerPrefs(PreReserveKey);
        // Must come before GoBack: it sets the escape handler, which Leave then clears. The
        // temporary look is deleted, as the reserved one has just been saved.
        ShowEditor(true);
        GoBack(keepsLook: false);
    }
}
