/*
 * Creates, dresses and watches the hero on the lobby's stage, and handles the camera and drags.
 * One _createDisplayHero overload starts from a hero's record, the other from a class. Both remove
 * the previous hero, create the next, reserve its look, place it through _setupHeroAfterCreated
 * and start an entrance. _display_hero keeps the reference and DisplayHero resolves it on each
 * use, so it can be null at any time. WatchDisplayHero has to be called repeatedly, as it waits
 * for loading and for the entrance to advance.
 */
using Shared;
using ZV.UI;

namespace ZV;

// The hero on the lobby's stage, and the camera that looks at it.
public sealed partial class GameState_Character
{
    /// <summary>
    /// Converts a horizontal drag to degrees with the sign reversed: a drag of 10 turns the hero by
    /// -4.
    /// </summary>
    private const float DegreesPerDrag = -0.4f;

    /// <summary>The next choice is taken once less than this share of the entrance is left.</summary>
    private const float EntranceShare = 0.8f;

    private HeroRef _display_hero = HeroRef.Null;
    private Vector3 _hero_direction = -Constants.MODEL_FORWARD;
    /// <summary>
    /// Pending work that waits for the entrance to advance. WatchDisplayHero hands it to OneShot by
    /// reference and skips the timing while it is null.
    /// </summary>
    private Action? _actionSelectAniTimeElapsed;
    /// <summary>
    /// Set for each new hero and used up by the first watch pass that finds the hero loaded and an
    /// action pending, so the clip's times are not read on that pass.
    /// </summary>
    private bool _skipFirstFrame;

    /// <summary>The head follows the camera.</summary>
    private bool _bLook = true;

    private Hero? DisplayHero => _display_hero.InWorld();

    public HeroRef getDisplayHero() => _display_hero;

    /// <summary>
    /// Without a rig the error is logged and the view stays as it is. Otherwise the mode, target
    /// and direction are set before updates are enabled.
    /// </summary>
    private static void _changeCamera(_ID_Hero hero_id)
    {
        if (Rig is not { } rig)
        {
            Logger.error("There is no camera to show {0} with.", hero_id);
            return;
        }

        rig.changeMode(hero_id, CameraMode.Character);
        rig.setFollowTarget(Vector3.Zero, true);
        rig.setDirection(Vector3.Forward, 0, true, 0);
        rig.enableUpdate();
    }

    /// <summary>
    /// Forces the clip without blending, so it replaces whatever is playing, and queues the looping
    /// idle behind it.
    /// </summary>
    private static void MakeEntrance(Hero hero, string clip)
    {
        hero.playAni(clip, force: true, no_blend: true);
        hero.nextAni(Constants.UNIT_IDLE_ANI_NAME, loop: true);
    }

    /// <summary>A piece of a lobby outfit. It counts as the class's item with that model, where there is one.</summary>
    private static EquipElementInfo LobbyPiece(Hero hero, DisplayEquipType slot, string model) =>
        new()
        {
            equipType = slot,
            prefabName = model,
            elementID =
                Design
                    .GetAllData_Item()
                    .Values.FirstOrDefault(item =>
                        item.EquipHero == (int)hero.HeroID
                        && item.PrefabName == model
                        && ItemHelper.GetDisplayEquipType(item) == slot
                    )
                    ?.ID
                ?? (int)hero.HeroID,
        };

    /// <summary>
    /// Hair is switched to visible first, and that remains the result when helmets are turned off
    /// or none is worn. A worn helmet reverses it and is put on synchronously.
    /// </summary>
    private static void PutOnHelmet(Hero hero, HeroSimpleData2 record, bool showHelmet)
    {
        var helmet = hero.HelmetViewInfo;
        helmet.IsViewCustomizingHair = true;
        if (!showHelmet || ItemHelper.HelmetOf(record.EquippedItemList) is not { } worn)
            return;

        (helmet.IsView, helmet.ZParamID, helmet.IsViewCustomizingHair) = (true, (_ID_Item)worn.ZParamID, false);
        ItemHelper.PutOnHelmet(new HeroRef(hero), [worn], async: false);
    }

    private static void PutOnRealmHeadPiece(Hero hero)
    {
        var row = hero.getHeroData();
        var piece = LobbyPiece(
            hero,
            DisplayEquipType.Head,
            Realms.Own(row.Lobby_Head_Alliance_1, row.Lobby_Head_Alliance_2)
        );
        // LobbyPiece falls back to the class ID when no item has the model. Only a different ID is
        // a real item and is recorded as the helmet.
        if (piece.elementID != row.ID)
            hero.HelmetViewInfo.ZParamID = (_ID_Item)piece.elementID;
        ItemHelper.equipItem(new HeroRef(hero), piece, async: false, null);
    }

    /// <summary>
    /// The reference is cleared even when the hero has already left the world, so no stale one
    /// remains.
    /// </summary>
    private void RemoveDisplayHero()
    {
        if (DisplayHero is { } hero)
            UnitManager.Instance.disappear(hero.UnitIdx);
        _display_hero = HeroRef.Null;
    }

    /// <summary>
    /// Builds the hero from a saved record. The helmet option is read once, so creation and the
    /// later helmet step use the same value even if the option changes in between.
    /// </summary>
    private void _createDisplayHero(HeroSimpleData2 record)
    {
        RemoveDisplayHero();
        var showHelmet = Options.IsOn(GameOptionType.Option_Game_HelmetView);
        // Filled in only when missing, and stored in the record, so the next display of this hero
        // finds it.
        record.HeroVisibleData ??= Logic.Heroes.ShownParts();
        _display_hero = UnitCreator.createSimpleHero(record, async: true, limited_render: false, showHelmet, null);
        if (DisplayHero is not { } hero)
        {
            Logger.error("The hero {0} ({1}) cannot be shown.", record.HIDX, record.HeroName);
            return;
        }

        // The helmet waits for the callback of the reserved look instead of being put on right
        // away.
        hero.ReservedDNADescription(record.HeroShapeData, () => PutOnHelmet(hero, record, showHelmet));
        _setupHeroAfterCreated(hero);
        hero.enableBaseSpringBones();
        if (Options.IsOn(GameOptionType.Option_Game_WingView) && record.EquippedWingData is { } wing)
            Logic.Wing.EquipWingObject(_display_hero, wing.ZParamID, 0);
        // A body costume starts its own entrance once it is equipped; the normal one would compete
        // with it.
        if (!PutOnCostumes(hero, record))
            MakeEntrance(hero, Constants.HERO_SELECT_ANI_NAME);
    }

    /// <returns>Whether one is a body costume, which makes its own entrance.</returns>
    private bool PutOnCostumes(Hero hero, HeroSimpleData2 record)
    {
        var hasBody = false;
        foreach (var costume in Logic.Costume.ConvertValidCostumeData(_display_hero, record.EquippedCostumeList))
        {
            var isBody = Design.GetData_CostumeInfo(costume.ZParamID)?.Type == (int)CostumeType.CT_Body;
            Logic.Costume.EquipCostume(
                costume.ZParamID,
                record.EquippedItemList,
                _display_hero,
                isChangeAnimatorController: true,
                costume.EnchantLevel,
                isMyHero: true,
                isBody ? Enter : null
            );
            // Accumulates over the loop, so a costume of another type after the body costume does
            // not reset the result.
            hasBody |= isBody;
        }

        return hasBody;

        void Enter()
        {
            hero.Model?.Transform.LocalRotation = Quaternion.Identity;
            MakeEntrance(hero, Constants.COSTUME_ANI_NAME);
        }
    }

    /// <summary>
    /// Shows a class without a saved hero, using a preset face and the realm's head piece.
    /// </summary>
    private void _createDisplayHero(_ID_Hero hero_id)
    {
        RemoveDisplayHero();
        // Checked after the removal, so without a realm, or for a dormant account, the stage is
        // left empty.
        if (Me.CurrentAlliance == AllianceType.None || _isDormancyAccount)
            return;

        _display_hero = UnitCreator.createLobbyHero(hero_id, async: true, null, null);
        if (DisplayHero is not { } hero)
        {
            Logger.error("The class {0} cannot be shown.", hero_id);
            return;
        }

        hero.ReservedDNADescription(
            CustomizingDNAValueConverter.GetDNADescription(CustomizingControls.FacePresets, 1),
            () => PutOnRealmHeadPiece(hero)
        );
        _setupHeroAfterCreated(hero);
        MakeEntrance(hero, Constants.HERO_SELECT_ANI_NAME);
    }

    /// <summary>
    /// Places the hero at the start point, or at the origin if there is none. The world position is
    /// kept when the scene root becomes the parent, so the placement above survives.
    /// </summary>
    private void _setupHeroAfterCreated(Hero hero)
    {
        var start = AreaManager.Instance.getStartPoint(AllianceType.None)?.Transform;
        hero.setPosition(start?.Position ?? Vector3.Zero);
        hero.setDirection(start?.Forward ?? -Vector3.Forward, immediate: true);
        hero.enableAlwaysAnimate();
        hero.attachBoneEffector().enableCameraLookupFeature(Rig?.CurrentCamera?.SceneObject, 0);
        hero.setParent(_character_scene_root, world_position_stays: true);
        _skipFirstFrame = true;
    }

    /// <summary>
    /// Until the hero has loaded, a pass does nothing. After the entrance clip ends, the head
    /// follows the camera or stops according to _bLook on each pass.
    /// </summary>
    private void WatchDisplayHero()
    {
        if (DisplayHero is not { } hero || !hero.isLoadCompleted())
            return;

        if (hero.isAnimationFinished(Constants.HERO_SELECT_ANI_NAME) && hero.getBoneEffector() is { } head)
        {
            if (_bLook)
                head.startCameraLookupFollow();
            else
                head.stopCameraLookupFollow();
        }

        if (_actionSelectAniTimeElapsed is null)
            return;

        // On later passes the action runs once the remaining share falls below 0.8: in a clip of 5
        // seconds, when less than 4 are left. The negated comparison also lets a floating-point
        // 0/0 through, since NaN fails >=, so a clip without length does not hold the action back.
        if (_skipFirstFrame)
            _skipFirstFrame = false;
        else if (
            hero.GetCustomizing() is not null
            && !(hero.getRemaindAniTime() / hero.getAniTime(hero.getCurrentAniName()) >= EntranceShare)
        )
            OneShot.Run(ref _actionSelectAniTimeElapsed);
    }

    /// <summary>
    /// The larger movement decides, and a tie counts as vertical. A drag of (3, 5) tilts the camera
    /// by 5, while (5, 3) turns the hero by 5 * -0.4 = -2 degrees and leaves the camera alone.
    /// </summary>
    private void _rotateCamera(float x_delta, float y_delta)
    {
        if (DisplayHero is not { } hero)
            return;

        if (Math.Abs(x_delta) <= Math.Abs(y_delta))
        {
            Rig?.rotate(0, y_delta);
            return;
        }

        // Each drag turns the stored direction further, so successive drags add up.
        _hero_direction = Quaternion.Euler(0, x_delta * DegreesPerDrag, 0) * _hero_direction;
        hero.setDirection(_hero_direction, immediate: true);
    }

    private void _zoomInOutCamera(float value)
    {
        if (DisplayHero is not null)
            Rig?.zoom(value);
    }

    /// <summary>
    /// Queues the skill clip, the battle idle, the change back to normal and the looping idle, in
    /// that order, so the hero ends at rest. A button without a skill does nothing.
    /// </summary>
    private void _ClickMotionButton(int idx)
    {
        if (DisplayHero is not { } hero || WigCharacterClassInfo.LobbySkillOf(_selected_hero_id, idx) is not { } skill)
            return;

        hero.playAni(skill.AniName_1);
        hero.nextAni(Constants.UNIT_BATTLE_IDLE_ANI_NAME);
        hero.nextAni(Constants.HERO_BATTLE_TO_NORMAL_ANI_NAME);
        hero.nextAni(Constants.UNIT_IDLE_ANI_NAME, loop: true);
    }
}
