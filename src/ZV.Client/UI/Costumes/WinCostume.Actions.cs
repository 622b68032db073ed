/*
 * Turns button taps into requests to Logic.Costume and redraws the window when they are answered.
 * HookActions connects the buttons when the window is created, and _UpdateButtonState picks those
 * that suit the card whenever the selection is shown. Making a costume raises the front shield for
 * a set time, and enchanting locks the escape key until the answer comes; closing the window
 * undoes both.
 */
namespace ZV.UI;

// Making, enchanting, wearing and taking off the selected costume.
public sealed partial class WinCostume
{
    private readonly InterfaceEffect _made = new("FX_UI_Costume_Get", queueOffset: 20);

    private WigCostumeEnchant _wigCostumeEnchant = null!;
    private WigCostumeEnchantResult _wigCostumeEnchantResult = null!;
    private WigMaterialGetUI _sources = null!;
    private SceneObject _btnResetCostume = null!;
    private SceneObject _btnGetInfo = null!;
    private SceneObject _btnActive = null!;
    private SceneObject _btnEnchant = null!;
    private SceneObject _btnEquip = null!;
    private SceneObject _btnUnEquip = null!;
    private SceneObject _frontShield = null!;

    private void HookActions()
    {
        _wigCostumeEnchant.OnClickCostumeEnchantCallback = _OnClickCostumeEnchant;
        _btnResetCostume.OnTap(_OnClickBtnResetCostume);
        _btnGetInfo.OnTap(_OnClickBtnGetInfo);
        _btnActive.OnTap(_OnClickBtnActive);
        _btnEnchant.OnTap(_OnClickBtnEnchant);
        _btnEquip.OnTap(_OnClickBtnEquip);
        _btnUnEquip.OnTap(_OnClickBtnUnEquip);
    }

    /// <summary>
    /// No pattern matches a null card, so without one the buttons are hidden. A costume that can be
    /// made shows the active button; one neither active nor obtainable shows where to get it
    /// instead.
    /// </summary>
    private void _UpdateButtonState(CostumeCardItemData? card)
    {
        _btnResetCostume.SetActive(card is not null);
        _btnActive.SetActive(card is { IsObtainable: true });
        _btnGetInfo.SetActive(card is { isActive: false, IsObtainable: false });
        // Without costumeData neither this pattern nor the next one matches, so a costume that is
        // not owned shows neither button.
        _btnEquip.SetActive(card is { costumeData.IsEquipped: false });
        _btnUnEquip.SetActive(card is { costumeData.IsEquipped: true });
        _btnEnchant.SetActive(card is { isActive: true });
        _btnEnchant.SetUsable(card is { isEnchantMax: false }, explains: true);
    }

    private void _OnClickBtnGetInfo()
    {
        Logic.Costume.GetInfo(Me.CostumeContainer.GetSelectCostumeZParamID(), out var nodes);
        _sources.Init(nodes);
    }

    private void _OnClickBtnActive()
    {
        // Read before the request, because the selection and the cards may have changed by the
        // time of the answer.
        var place = _wigCostumeCardViewer.GetCardWorldPosion(Me.CostumeContainer.CurrSelectCardIdx);
        Logic.Costume.ReqActiveCostume(
            Me.CostumeContainer.CurrSelectCardDataZParamID,
            announce =>
            {
                _made.Play(this, _wigCostumeCardViewer.GetWidget()!, parent: Transform);
                // The effect hangs on the window's transform, so it has to be moved to the card.
                _made.Transform?.Position = place;
                _frontShield.SetActive(true);
                // The announcement and the redraw wait for the configured time, with the shield up
                // until then.
                CallLater(Config.BMContentItemAquireUpdateTime, () => _BMContentItemAquireUpdate(announce));
            }
        );
    }

    private void _BMContentItemAquireUpdate(Action continuation)
    {
        continuation();
        // Lowered even when the window has closed: the answer may have come, and raised it, only then.
        _frontShield.SetActive(false);
        // The announcement above runs even after the window has closed; the redraw needs it
        // active.
        if (IsActive())
            Redraw();
    }

    private void _OnClickBtnEnchant()
    {
        if (Selected is { isEnchantMax: true })
            Prompts.Tell(T_SYSTEM_MESSAGE_MAX_UPGRADE_RIDE_ESSENCE);
        else if (Selected is not null)
            _wigCostumeEnchant.Init();
    }

    private void _OnClickCostumeEnchant(int enchantCount)
    {
        if (Selected is not { costumeData: { } owned } card || MyHero is null)
            return;

        // Kept from before the request, because the answer needs the old level for the result
        // popup and the old power for the rise.
        var (level, power) = (owned.EnchantLevel, MainHero.Power);
        World.Instance.LockEscapeKey(LockEscapeKeyType.CostumeEnchant);
        Logic.Costume.ReqEnchantCostume(
            enchantCount,
            () =>
            {
                World.Instance.UnLockEscapeKey(LockEscapeKeyType.CostumeEnchant);
                MainHero.ShowPowerRise(power);
                Redraw();
                // Selected is looked up again after the redraw. A card that has reached its top
                // level, or is no longer found, has no next price to show, so the popup closes.
                if (Selected is { isEnchantMax: false })
                    _wigCostumeEnchant.Refresh();
                else
                    _wigCostumeEnchant.Close();
                _wigCostumeEnchantResult.Init(level);
                var offer =
                    card.Type == CostumeType.CT_Body
                        ? BMActiveType.BM_ClotheCostumeUpgrade
                        : BMActiveType.BM_WeaponCostumeUpgrade;
                // Passes the new level, or the old one if the card is no longer found.
                BMPopupManager.Instance.CheckBMPopup(offer, Selected?.costumeData?.EnchantLevel ?? level);
            }
        );
    }

    /// <summary>
    /// The joined delegates run in order, so the window is redrawn before the animation plays.
    /// Taking a costume off only redraws.
    /// </summary>
    private void _OnClickBtnEquip()
    {
        if (Selected?.costumeData is { } owned)
            Logic.Costume.ReqEquipCostume(owned.CostumeIdx, (Action)Redraw + _PlayCostumeAni);
    }

    private void _OnClickBtnUnEquip()
    {
        if (Selected?.costumeData is { } owned)
            Logic.Costume.ReqUnEquipCostume(owned.CostumeIdx, Redraw);
    }
}
