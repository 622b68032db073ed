/*
 * Runs the cool time cover and the composition effect of a slot. StartCoolTime takes a reading
 * when called and ShowCoolTime draws it, sharing the full length through _coolTime.
 */
namespace ZV.UI;

public partial class ItemSlot
{
    private const string CompositionFx = "FX_UI_Conveyance_Element_Result";
    private const int CompositionQueueOffset = 10;

    private SceneObject? _obj_cooltime = null;
    private float _coolTime;
    private float _remainCoolTime;
    private InterfaceEffect? _composition_fx;

    /// <summary>Covers the slot for as long as its owned item is cooling down.</summary>
    public void StartCoolTime()
    {
        if (_obj_cooltime is null)
            return;

        var item = _refItemIdx == 0 ? null : FindOwned(_refItemIdx, isWarehouse: false);
        _coolTime = item?.getCooltime() ?? 0;
        // The manager's running time takes precedence over the item's own. No owned item gives 0,
        // which hides the cover.
        ShowCoolTime(
            item is null ? 0
            : CooltimeManager.Instance?.HasCoolTime(item.ZParamID) == true
                ? CooltimeManager.Instance.GetCoolTime(item.ZParamID)
            : item.GetRemainCoolTime()
        );
    }

    public void PlayCompositionFx()
    {
        // Created on the first play and reused afterwards.
        _composition_fx ??= new(CompositionFx, CompositionQueueOffset);
        _composition_fx.Play(this, _texture_icon, parent: _sprite_frame.Transform);
        _composition_fx.Transform?.LocalPosition = new(1, -53.6f, 0);
        _composition_fx.Transform?.LocalScale = new(1.05f, 0, 1.05f);
    }

    public void StopCompositionFx() => _composition_fx?.Hide();

    private void ShowCoolTime(float remaining)
    {
        // An item without a cool time counts as finished, which also keeps the division below from
        // dividing by zero. With 12 of 30 seconds left the fill is 0.4 and the text "12"; below
        // one second a decimal is shown.
        _remainCoolTime = _coolTime > 0 ? remaining : 0;
        _obj_cooltime!.SetActive(_remainCoolTime > 0);
        if (_remainCoolTime <= 0)
            return;

        _obj_cooltime.GetComponentInChildren<ImageElement>(includeInactive: true)?.FillAmount = remaining / _coolTime;
        _obj_cooltime
            .GetComponentInChildren<Label>(includeInactive: true)
            ?.Text = remaining.ToString(remaining < 1 ? "N1" : "N0", Utility.GetCultureInfo());
    }
}
