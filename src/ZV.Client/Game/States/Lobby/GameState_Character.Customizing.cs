/*
 * Runs the look editor on the lobby's display hero. _InitCharacterCustomizing brings the camera,
 * UI, animation and clothes into the editing state, and from then on _OnChangeCustomizingValue
 * writes each control's value straight into the hero's Customizing model. That model is the
 * working copy: EncodeLook turns it into the data sent with a creation or a shape change.
 * FinishCustomizing closes the editor after the server has accepted the look, while
 * CancelCustomizing closes it without sending anything.
 */
using SharedWeb;
using ZV.UI;

namespace ZV;

// What the customizing screen does to the display hero.
public sealed partial class GameState_Character
{
    /// <summary>
    /// Change comes from _OnShapeChangeClick, the other two from _OnChangeModeCharacterCreate. The
    /// mode is passed on to the UI and does not alter how the hero is prepared.
    /// </summary>
    public enum CustomizingMode
    {
        Create,
        Change,
        PreReserve,
    }

    /// <summary>
    /// Loads the pieces asynchronously. The look and the shadow setting are applied once they are
    /// on, and done runs last, so it can rely on both.
    /// </summary>
    private static void WearOutfit(Hero hero, List<EquipElementInfo> pieces, Action? done = null) =>
        ItemHelper.equipItems(
            new HeroRef(hero),
            pieces,
            async: true,
            () =>
            {
                hero.ApplyDNADNADescription(false);
                hero.getRenderManager().SetShaowReceiveMode(false);
                done?.Invoke();
            }
        );

    /// <summary>
    /// Slots for which the class has no default piece drop out through OfType, so a class without
    /// default gloves gets two pieces.
    /// </summary>
    private static void _EquipDefaultSetItem(Hero hero, Action? callbackEquipDone = null)
    {
        DisplayEquipType[] slots = [DisplayEquipType.Chest, DisplayEquipType.Boots, DisplayEquipType.Gloves];
        WearOutfit(
            hero,
            [
                .. slots
                    .Select(slot => ItemHelper.GetDefaultEquipmentElementInfo((int)hero.HeroID, slot))
                    .OfType<EquipElementInfo>(),
            ],
            callbackEquipDone
        );
    }

    /// <summary>
    /// The buttons count from 0 and the table from 1, so idx 0 finds the row with ButtonID 1.
    /// Without a matching row the hero keeps the current clothes.
    /// </summary>
    private static void _EquipAllienceSetItem(Hero hero, int idx)
    {
        if (
            Design
                .GetAllData_CustomizingEquip()
                .Values.FirstOrDefault(set => set.HeroType == (int)hero.HeroID && set.ButtonID == idx + 1)
            is not { } row
        )
            return;

        // Whole triples are compared, so chest, boots and gloves come from the same realm's
        // columns.
        var (chest, boots, gloves) = Realms.Own(
            (row.Lobby_Chest_Alliance_1, row.Lobby_Boots_Alliance_1, row.Lobby_Gloves_Alliance_1),
            (row.Lobby_Chest_Alliance_2, row.Lobby_Boots_Alliance_2, row.Lobby_Gloves_Alliance_2)
        );
        WearOutfit(
            hero,
            [
                LobbyPiece(hero, DisplayEquipType.Chest, chest),
                LobbyPiece(hero, DisplayEquipType.Boots, boots),
                LobbyPiece(hero, DisplayEquipType.Gloves, gloves),
            ]
        );
    }

    /// <summary>A face preset brings its make-up and hair; a body preset only the body.</summary>
    private static void _SetPresetDNAValue(Customizing model, DNADescription preset, bool isFace)
    {
        if (!isFace)
        {
            foreach (var type in DNATypes.Body)
                model.SetEachDNA(type, preset.GetEachDNA(type));
            return;
        }

        foreach (var type in DNATypes.Face)
            model.SetEachDNA(type, preset.GetEachDNA(type));
        foreach (var type in DNATypes.Indexes)
            model.ChangeMakeupDNA(type, preset.GetMakeUpDNAIndex(type));
        foreach (var type in DNATypes.Colors)
            model.ChangeMakeupColor(type, preset.GetMakeUpColor(type));
    }

    /// <summary>
    /// Null means that there is no hero, which is logged, or that the hero has no Customizing;
    /// callers have to handle it.
    /// </summary>
    private Customizing? _GetCustomizing()
    {
        if (DisplayHero is null)
            Logger.error("The lobby shows no hero to customize.");
        return DisplayHero?.GetCustomizing();
    }

    private void _OnShapeChangeClick()
    {
        _state = State.Creation;
        _InitCharacterCustomizing(CustomizingMode.Change);
    }

    /// <summary>
    /// Does nothing without a hero and its model. Otherwise the camera and UI are switched first,
    /// then the animation and weapon are reset, and the default clothes come last because they load
    /// asynchronously.
    /// </summary>
    private void _InitCharacterCustomizing(CustomizingMode mode)
    {
        if (_GetCustomizing() is not { } model || DisplayHero is not { } hero)
            return;

        hero.getBoneEffector()?.SetUseCameraLookup(false);
        CameraAnchor.Instance.changeMode(_selected_hero_id, CameraMode.Customzing);
        CameraAnchor.Instance.GetCameraOffset<CameraOffset_Customizing>()?.SetTarget(_display_hero);
        _character_ui.InitCharacterCustomizing(mode, model);

        // The running clip and its controller are dropped before the customizing pose is started,
        // so the pose does not queue behind an older animation.
        hero.stopAni();
        hero.ChangeAnimatorController(null);
        _OnClickPose(false);
        // Undone by returnFromAndromeda in the outfit callback below, so the hero stays in this
        // state until the default clothes are on.
        hero.gotoAndromeda();
        hero.SetVisibleWeapon(false);
        hero.DetachWeaponEnchantFX();
        _EquipDefaultSetItem(
            hero,
            () =>
            {
                hero.returnFromAndromeda();
                // Follows the call with false that WearOutfit has just made, so true is the
                // setting that remains.
                hero.ApplyDNADNADescription(true);
            }
        );
        hero.HelmetViewInfo.IsViewCustomizingHair = true;
    }

    private void _OnClickEquipment(int idx)
    {
        if (DisplayHero is not { } hero)
            return;

        if (idx == WigCharacterCustomizing.PlainClothes)
            _EquipDefaultSetItem(hero);
        else
            _EquipAllienceSetItem(hero, idx);
    }

    /// <summary>
    /// True plays the closing clip and returns to the normal idle; false plays the opening clip and
    /// stays in the customizing loop.
    /// </summary>
    private void _OnClickPose(bool bPose)
    {
        DisplayHero?.playAni(bPose ? "IDLE_customizing_end" : "IDLE_customizing_start");
        DisplayHero?.nextAni(bPose ? Constants.UNIT_IDLE_ANI_NAME : "IDLE_customizing_loop", loop: true);
    }

    /// <summary>
    /// Picks the target by the control and the type of dna. A value that fits no case, such as a
    /// null dna from a control that is not a preset picker, is ignored.
    /// </summary>
    private void _OnChangeCustomizingValue(int widgetID, Enum? dna, float value)
    {
        if (_GetCustomizing() is not { } model)
            return;

        switch (dna)
        {
            // Tested first and without looking at dna, so a picker is recognized even when dna is
            // null. A preset that is not found changes nothing.
            case var _ when CustomizingControls.IsPresetPicker(widgetID):
                if (CustomizingDNAValueConverter.GetDNADescription(widgetID, (int)value) is { } preset)
                    _SetPresetDNAValue(model, preset, widgetID == CustomizingControls.FacePresets);
                break;
            case FaceDNAType face:
                model.SetEachDNA(face, value);
                break;
            case BodyDNAType body:
                // The control works in scaled units: with a scale of 100, a value of 50 would be
                // stored as 0.5.
                model.SetEachDNA(body, value / CustomizingControls.BodyScale);
                break;
            // Has to stand before the general make-up case, which shares its type and would store
            // a colour choice as a plain index.
            case MakeupDNAType color when DNATypes.Colors.Contains(color):
                model.ChangeMakeupColor(color, CustomizingDNAValueConverter.GetColor(widgetID, color, (int)value));
                break;
            case MakeupDNAType choice:
                model.ChangeMakeupDNA(choice, (int)value);
                break;
        }
    }

    /// <summary>
    /// Without a model the result carries only the HIDX and otherwise default values.
    /// </summary>
    private HeroShapeData EncodeLook()
    {
        var shape = new HeroShapeData { HIDX = (int)Me.ConnectedHeroIdx };
        if (_GetCustomizing() is { } model)
            CustomizingDNAValueConverter.DescriptionToHeroShapeData(model, shape);
        return shape;
    }

    private void _changeShape() =>
        Contents.ReqChangeShapeData(
            PlayerID,
            Me.LoginKey,
            _selected_hero_idx,
            EncodeLook(),
            Prompts.Awaiting<ResChangeShapeData>(OnShapeChanged)
        );

    private void OnShapeChanged(ResChangeShapeData answer)
    {
        if (answer.ErrorResult != Error_ContetntsServer.SUCCESS)
        {
            ShowRefusal(answer.ErrorResult, T_MB_FAILED_CHANGE_SHAPE);
            return;
        }

        // The flag is kept twice, by class here and by HIDX in the account record, so both are
        // cleared. Either step is skipped when its entry is missing.
        dicHeroChangeData.GetValueOrDefault(_selected_hero_id)?.IsOwnerShapeDataChange = false;
        Me.CurrentAccountData.HeroList.Find(record => record.HIDX == _selected_hero_idx)?.IsOwnerShapeDataChange = 0;
        // Copies the accepted look from the model into the hero's entry. _createDisplayHero builds
        // from such an entry, so this has to come before FinishCustomizing refreshes the list.
        if (_GetCustomizing() is { } model)
            HeroEntryOf((int)_selected_hero_id)?.HeroShapeData =
                CustomizingDNAValueConverter.DescriptionToHeroShapeData(model.GetDNADescription());
        FinishCustomizing(_selected_hero_idx);
    }

    /// <summary>Reopens the hero panel on the hero whose look the server has taken.</summary>
    private void FinishCustomizing(long heroIdx)
    {
        _character_ui.RemoveTempCustomingData();
        _character_ui.LeaveCharacterCustomizing();
        (_selected_hero_id, _lastest_selected_hero_idx) = (0, heroIdx);
        // The selected class is already reset to 0 and the last selected hero set to heroIdx, so
        // the refresh starts from the new values.
        _refreshHeroList(isFirst: false);
    }

    private void CancelCustomizing()
    {
        _character_ui.LeaveCharacterCustomizing();
        _character_ui.changeMode(CharacterSelectUI.Mode.HeroSelect);
    }
}
