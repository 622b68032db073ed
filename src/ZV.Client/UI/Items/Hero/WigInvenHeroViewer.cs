/*
 * Shows a posed hero in a window through a render texture. Each Init ends in Build, which reuses
 * the present model or creates one asynchronously, and in Dress, which puts costumes and items on
 * it. The loaded model and the opened window with its RTTController can arrive in either order, so
 * Place is tried after each and acts only when both are there. The model is held by handle and can
 * vanish, so methods look it up again through Model. Closing the window or destroying the widget
 * removes it.
 */
using Shared;

namespace ZV.UI;

/// <summary>Shows a live model of a hero inside a window. The model is a unit of its own.</summary>
public sealed class WigInvenHeroViewer : Widget
{
    private Picture _characterSkin = null!;
    private HeroRef _invenHero = HeroRef.Null;
    private Dictionary<_ID_Hero, HeroViewPose> _poses = [];
    /// <summary>
    /// Key of the pose in _poses. CreateModel alone sets it, so a reused model keeps the pose of
    /// the hero it was created for.
    /// </summary>
    private _ID_Hero _heroID;
    private bool _loaded;
    private int _specialIdleNumber;
    private bool _heroSpecialIdling;
    private Action? _heroLoadCompleteCallBack;

    [Runtime]
    private RTTController? _rttController;

    public Action? OnTouchHeroCallback { get; set; }

    public Hero? Model => _invenHero.InWorld();

    public void Init(Action? modelLoadComplete, bool newCreatehero) =>
        Init(HeroViewPose.InBag, modelLoadComplete, newCreatehero);

    /// <summary>
    /// Poses and callback are stored before Build, because reusing a model runs OnModelLoaded at
    /// once and that reads both. With newCreatehero the old model goes first, which forces Build to
    /// create one; otherwise a present model stays and is only redressed.
    /// </summary>
    public void Init(Dictionary<_ID_Hero, HeroViewPose> poses, Action? modelLoadComplete, bool newCreatehero)
    {
        (_poses, _heroLoadCompleteCallBack) = (poses, modelLoadComplete);
        var showsDress = Options.IsOn(GameOptionType.Option_Game_SecondClassDressView) && MyHeroData.SecondClassID > 0;
        var record = new HeroSimpleData2
        {
            ZParamID = MyHeroData.ZParamID,
            HeroName = Constants.RTT_HERO_NAME,
            HeroShapeData = MyHeroData.HeroShapeData,
            EquippedItemList = MyHeroData.EquippedItemList,
            EquippedCostumeList = Me.CostumeContainer.GetEquippedCostumeData(),
            SecondClassID = MyHeroData.SecondClassID,
            HeroVisibleData = new() { ShowSecondClassDress = (byte)(showsDress ? 1 : 0) },
        };
        if (newCreatehero)
            RemoveModel();
        // Build comes before Dress, which needs a model to put things on and returns if creation
        // has failed.
        Build(record, Logic.Items.IsHelmetViewing(Me.CurrentUnitIdx));
        Dress(record.EquippedCostumeList, Holdings.Bag.refEquipItemList);
    }

    public void Init(HeroSimpleData2 heroSimpleData, bool showHelmet) =>
        Init(HeroViewPose.InBag, heroSimpleData, showHelmet);

    /// <summary>
    /// Leaves the load callback as it was and keeps an existing model: the record then changes its
    /// shape data and dress, but not which hero it is.
    /// </summary>
    public void Init(Dictionary<_ID_Hero, HeroViewPose> poses, HeroSimpleData2 heroSimpleData, bool showHelmet)
    {
        _poses = poses;
        Build(heroSimpleData, showHelmet);
        Dress(heroSimpleData.EquippedCostumeList, Item.ListKnown(heroSimpleData.EquippedItemList));
    }

    public override void OnOpenWindowDone()
    {
        if (_rttController != null)
            return;

        _rttController = ResourceManager
            .Instance.Load<SceneObject>(Manager.UIPrefabPath, "UIPrefab_RTTController")!
            .GetComponent<RTTController>()!;
        _rttController.Init();
        (_characterSkin.Enabled, _characterSkin.Texture) = (true, _rttController.GetTargetTexture());
        // A model that loaded before the window had opened is still waiting for its place.
        if (_loaded)
            Place();
    }

    public override void OnCloseWindowDone()
    {
        _rttController.OrNull()?.Finish();
        (_rttController, _characterSkin.Enabled, _characterSkin.Texture) = (null, false, null);
        // The model goes with the window, so after reopening a hero appears only once Init has
        // been called again.
        RemoveModel();
    }

    public void EquipItem(Item item)
    {
        if (Model is not { } hero)
            return;

        var piece = ItemHelper.PieceOf(_invenHero, item.Data, item.BreakLimitCount);
        // The callback asks Model again instead of using hero, so it does nothing if the model has
        // been removed by the time it runs.
        ItemHelper.equipItem(_invenHero, piece, true, () => Model?.ApplyDNADNADescription(false));
        if (piece is { equipType: DisplayEquipType.Head, ViewHeadItem: false })
            hero.ApplyDNADNADescription(false);
    }

    public void ReleaseItem(Item item)
    {
        var part = ItemHelper.GetDisplayEquipType(item.Data);
        // A head piece gets no default piece in its place, only the DNA description applied with
        // true. Other parts fall back on the current hero's default piece, if there is one.
        if (part == DisplayEquipType.Head)
            Model?.ApplyDNADNADescription(true);
        else if (
            Model is not null
            && ItemHelper.GetDefaultEquipmentElementInfo((int)Me.CurrentHeroID, part) is { } piece
        )
            ItemHelper.equipItem(_invenHero, piece, true, null);
    }

    /// <summary>
    /// Adds to the turn the model already has, about the vertical axis: a delta of 10 turns it by
    /// -10 degrees. The next Place puts the pose's own rotation back.
    /// </summary>
    public void InvenHeroRotate(float deltaAngle) =>
        Model?.getRootTransform().LocalRotation *= Quaternion.AngleAxis(-deltaAngle, Vector3.Up);

    public void InvenHeroZoom(float offset) => _rttController?.SetRTTCameraFOV(offset);

    public void InvenHeroCamMove(Vector2 vecMove, float delta) => _rttController?.SetRTTCameraPosition(vecMove, delta);

    public void InvenHeroIdleTouch()
    {
        if (Model is not { } hero || _heroSpecialIdling)
            return;

        if (OnTouchHeroCallback is not null)
        {
            // Set before the call, so that the callback may itself call ResetHeroSpecialIdling.
            // This path leaves the reset to the owner, and touches are ignored until it comes.
            _heroSpecialIdling = true;
            OnTouchHeroCallback();
        }
        else if (Config.SpecialIdleAniNames.ElementAtOrDefault(_specialIdleNumber) is { } clip && hero.isExistAni(clip))
        {
            _heroSpecialIdling = true;
            hero.playAni(clip, ani_finished_callback: ResetHeroSpecialIdling);
            hero.nextAni(Constants.UNIT_IDLE_ANI_NAME, true);
            // Goes round the clips: with three of them 0, 1, 2 and then 0 again. Count cannot be
            // zero, since a clip was just found in the list.
            _specialIdleNumber = (_specialIdleNumber + 1) % Config.SpecialIdleAniNames.Count;
        }
    }

    public void ResetHeroSpecialIdling() => _heroSpecialIdling = false;

    public void SetHeroLoadCompleteCallback(Action? callback) => _heroLoadCompleteCallBack = callback;

    public HeroRef GetHero() => _invenHero;

    public Picture GetRTTTexture() => _characterSkin;

    public Vector3 GetRTTCenterPos() => Manager.Instance.UICamera.WorldToScreenPoint(_characterSkin.Transform.Position);

    protected override void OnDestroy()
    {
        _rttController.OrNull()?.Finish();
        RemoveModel();
        base.OnDestroy();
    }

    /// <summary>
    /// The handle is cleared even when the unit is already gone, and _loaded with it, so that a
    /// window opened later does not try to place a missing model.
    /// </summary>
    private void RemoveModel()
    {
        if (Model is { } hero)
            UnitManager.Instance?.disappear(hero.getHandle());
        (_invenHero, _loaded) = (HeroRef.Null, false);
    }

    private void Build(HeroSimpleData2 record, bool showHelmet)
    {
        if (Model is not null)
            OnModelLoaded();
        else if (!CreateModel(record, showHelmet))
            return;

        Model?.ReservedDNADescription(
            record.HeroShapeData,
            showHelmet ? () => ItemHelper.PutOnHelmet(_invenHero, record.EquippedItemList, async: false) : null
        );
    }

    private bool CreateModel(HeroSimpleData2 record, bool showHelmet)
    {
        _heroID = (_ID_Hero)record.ZParamID;
        // The load callback may run before this call returns. _invenHero does not refer to the new
        // unit yet at that point, so OnModelLoaded only sets _loaded, and the check at the end of
        // this method runs it again in full.
        _invenHero = UnitCreator.createSimpleHero(
            record,
            async: true,
            limited_render: false,
            showHelmet,
            _ => OnModelLoaded()
        );
        if (Model is not { } hero)
        {
            Logger.error("히어로 유닛 생성 실패, UnitIdx:{0}/{1}", record.HIDX, record.HeroName);
            return false;
        }

        hero.setLayer(Constants.RTT_HERO_LAYER);
        hero.enableAlwaysAnimate();
        hero.getRootObject().Name = Constants.RTT_HERO_NAME;
        hero.IsRTTHero = true;
        hero.excludeSearching(UnitExcludeKey.RTT_Unit, true);
        if (_loaded)
            OnModelLoaded();
        return true;
    }

    private void OnModelLoaded()
    {
        _loaded = true;
        if (Model is not { } hero)
            return;

        hero.playAni(Constants.UNIT_IDLE_ANI_NAME, loop: true, force: true, no_blend: true);
        Place();
        // Comes last, so that the callback finds the hero already posed if the window is open. It
        // runs for a reused model too, so it can be called more than once.
        _heroLoadCompleteCallBack?.Invoke();
    }

    private void Place()
    {
        if (_rttController == null || Model is not { } hero)
            return;

        _rttController.SetCharacter(_invenHero);
        // Without a pose for this hero the model is still handed to the controller, but camera and
        // transform stay as they are.
        if (!_poses.TryGetValue(_heroID, out var place))
            return;

        _rttController.RTTCamera.FieldOfView = place.Fov;
        var root = hero.getRootTransform();
        root.LocalPosition = place.Position;
        root.LocalEulerAngles = place.Rotation;
        root.LocalScale = place.Scale;
    }

    private void Dress(List<CostumeData> costumes, List<Item> items)
    {
        if (Model is null)
            return;

        var records = items.ConvertAll(item => item.DBData);
        // A weapon or body costume takes the place of the item beneath it. With a sword and armour
        // worn and a weapon costume on, covered holds IC_Middle_Weapon and only the armour reaches
        // equipItems.
        HashSet<ItemMiddleCategory> covered = [];
        foreach (var costume in Logic.Costume.ConvertValidCostumeData(_invenHero, costumes))
        {
            Logic.Costume.EquipCostume(
                costume.ZParamID,
                records,
                _invenHero,
                isChangeAnimatorController: true,
                costume.EnchantLevel,
                isMyHero: true
            );
            var type = (CostumeType?)Logic.Costume.GetCostumeDataByZparamID(costume.ZParamID)?.Type;
            if (type is CostumeType.CT_Weapon or CostumeType.CT_Body)
                covered.Add(type == CostumeType.CT_Weapon ? IC_Middle_Weapon : IC_Middle_Armor);
        }

        var shown = items.FindAll(item => !covered.Contains(item.MiddleCategory));
        ItemHelper.equipItems(
            _invenHero,
            shown.ConvertAll(item => ItemHelper.PieceOf(_invenHero, item.Data, item.BreakLimitCount)),
            true,
            null
        );
    }
}
