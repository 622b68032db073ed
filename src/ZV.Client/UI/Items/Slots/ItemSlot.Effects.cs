namespace ZV.UI;

public partial class ItemSlot
{
    private const string CompositionFx = "FX/Prefabs/FXUI/FX_UI_Conveyance_Element_Result";
    private const int CompositionQueueOffset = 10;

    private SceneObject? _obj_cooltime = null;
    private float _coolTime;
    private float _remainCoolTime;

    [Runtime]
    private SceneObject? _composition_fx;

    /// <summary>Covers the slot for as long as its owned item is cooling down.</summary>
    public void StartCoolTime()
    {
        if (_obj_cooltime is null)
            return;

        var item = _refItemIdx == 0 ? null : FindOwned(_refItemIdx, isWarehouse: false);
        _coolTime = item?.getCooltime() ?? 0;
        ShowCoolTime(
            item is null ? 0
            : CooltimeManager.Instance?.HasCoolTime(item.ZParamID) == true
                ? CooltimeManager.Instance.GetCoolTime(item.ZParamID)
            : item.GetRemainCoolTime()
        );
    }

    public void PlayCompositionFx()
    {
        if (!SceneObject.ActiveInHierarchy || (_composition_fx ??= CreateCompositionFx()) is not { } effect)
            return;

        CancelCalls(StopCompositionFx);
        effect.SetActive(false);
        effect.SetActive(true);
        CallLater(Utility.GetFXDuration(effect), StopCompositionFx);
    }

    public void StopCompositionFx() => _composition_fx?.SetActive(false);

    private SceneObject? CreateCompositionFx()
    {
        var effect = FXUIHelper.GetFxUI(
            CompositionFx,
            _sprite_frame.Transform,
            _texture_icon,
            0,
            CompositionQueueOffset
        );
        effect?.Transform.LocalPosition = new(1, -53.6f, 0);
        effect?.Transform.LocalScale = new(1.05f, 0, 1.05f);
        return effect;
    }

    private void ShowCoolTime(float remaining)
    {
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
