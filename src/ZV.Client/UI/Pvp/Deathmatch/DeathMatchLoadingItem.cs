using Shared;

namespace ZV.UI;

/// <summary>One fighter on the deathmatch's loading screen, filmed live by a camera of its own.</summary>
public sealed class DeathMatchLoadingItem() : ManagedBehaviour(UpdateType.Update | UpdateType.LateUpdate)
{
    private const float HEIGHT_FOOT_ON_NAME_UI = 0.8f;
    private const float Distance = 2.5f;
    private const float StageSpacing = 10;

    private Picture _imgAlliance = null!;
    private Label _lblLevel = null!;
    private Label _lblName = null!;
    private Label _lblBattlePower = null!;
    private Picture _imgCharacterRTT = null!;
    private HeroRef _heroRef = HeroRef.Null;
    private int _idx;

    [Runtime]
    private Camera? _heroRTTCamera;

    private Hero? Model => _heroRef.InWorld();

    public void SetData(int idx, HeroSimpleData2 data)
    {
        _idx = idx;
        _imgAlliance.ShowCrest((AllianceType)data.AllianceType, Realms.Crest.Card);
        _lblLevel.Text = PvpLook.LevelOf(data);
        _lblName.Text = data.HeroName;
        _lblBattlePower.Text = Formats.Grouped(data.BattlePower);
        SetUpCamera();

        var showHelmet = data.HeroVisibleData?.ShowHelmet == 1;
        _heroRef = UnitCreator.createSimpleHero(
            data,
            async: true,
            limited_render: false,
            showHelmet,
            _ => CallNextFrame(Frame)
        );
        if (Model is not { } hero)
        {
            Logger.error("히어로 유닛 생성 실패, UnitIdx:{0}/{1}", data.HIDX, data.HeroName);
            return;
        }
        hero.ReservedDNADescription(
            data.HeroShapeData,
            showHelmet ? () => ItemHelper.PutOnHelmet(_heroRef, data.EquippedItemList, async: false) : null
        );
        SetApart(hero);
        if (data is { HeroVisibleData.ShowWing: 1, EquippedWingData: { } wing })
            Logic.Wing.EquipWingObject(
                _heroRef,
                wing.ZParamID,
                data.EquippedDisplayWing.First,
                Constants.RTT_HERO_LAYER
            );
        PutOnCostumes(data);
    }

    public void SetLight(bool enable) =>
        Array.ForEach(
            _heroRTTCamera?.GetComponentsInChildren<Light>(includeInactive: true) ?? [],
            light => light.Enabled = enable
        );

    public void DisappearModel()
    {
        if (Model is { } hero)
        {
            hero.ExplicitDisappear = false;
            UnitManager.Instance?.disappear(hero.getHandle());
            UnitManager.Instance?.cleanupDisappeared();
        }
        _heroRef = HeroRef.Null;
        ModelCamera.Discard(_heroRTTCamera);
        _heroRTTCamera = null;
    }

    // The world does not move its units while it loads.
    public override void update(float elapsed_time) => Model?.update(elapsed_time);

    public override void lateUpdate(float elapsed_time) => Model?.lateUpdate(elapsed_time);

    private static (float Fov, Vector3 Offset, Vector3 Angles) FramingOf(_ID_Hero hero) =>
        hero switch
        {
            _ID_Hero.H_Warrior => (
                Config.DeathMatchHeroFov_Warrior,
                Config.DeathMatchHeroPos_Warrior,
                Config.DeathMatchHeroRot_Warrior
            ),
            _ID_Hero.H_Assassin => (
                Config.DeathMatchHeroFov_Assassin,
                Config.DeathMatchHeroPos_Assassin,
                Config.DeathMatchHeroRot_Assassin
            ),
            _ID_Hero.H_Mage => (
                Config.DeathMatchHeroFov_Mage,
                Config.DeathMatchHeroPos_Mage,
                Config.DeathMatchHeroRot_Mage
            ),
            _ID_Hero.H_Gunslinger => (
                Config.DeathMatchHeroFov_Gunslinger,
                Config.DeathMatchHeroPos_Gunslinger,
                Config.DeathMatchHeroRot_Gunslinger
            ),
            _ => (1, Vector3.Zero, Vector3.One),
        };

    /// <summary>Keeps the model out of the world, and alive through the change of scene.</summary>
    private static void SetApart(Hero hero)
    {
        var root = hero.getRootObject();
        root.Name = Constants.RTT_HERO_NAME;
        root.Transform.LocalEulerAngles = new(0, 180, 0);
        root.SurvivesSceneChange = true;
        hero.setLayer(Constants.RTT_HERO_LAYER);
        hero.ExplicitDisappear = hero.IsRTTHero = true;
        hero.enableAlwaysAnimate();
        if (hero.HeroID == _ID_Hero.H_Assassin)
            hero.disableBaseSpringBones();
    }

    private void SetUpCamera()
    {
        _heroRTTCamera = ModelCamera.Create();
        _heroRTTCamera.SceneObject.SurvivesSceneChange = true;
        _heroRTTCamera.Transform.Position = new(0, -StageSpacing * (_idx + 1), 0);
        _imgCharacterRTT.Texture = _heroRTTCamera.TargetTexture;
    }

    // A second class wears its own dress, and keeps only a weapon's costume.
    private void PutOnCostumes(HeroSimpleData2 data)
    {
        foreach (var costume in data.EquippedCostumeList.Where(costume => data.SecondClassID == 0 || IsWeapon(costume)))
            Logic.Costume.EquipCostume(costume.ZParamID, data.EquippedItemList, _heroRef, false, costume.EnchantLevel);
        if (Design.GetData_SecondClass(data.SecondClassID) is { } secondClass)
            Logic.Costume.EquipCostume(secondClass.Bonus_Costume, data.EquippedItemList, _heroRef);

        static bool IsWeapon(CostumeData costume)
        {
            var row = Design.GetData_CostumeInfo(costume.ZParamID);
            if (row is null)
                Logger.error("DeathMatchLoadingItem::SetData, {0} 코스튬 데이터를 못 찾음.", costume.ZParamID);
            return row?.Type == (int)CostumeType.CT_Weapon;
        }
    }

    private void Frame()
    {
        if (Model is not { } hero || _heroRTTCamera == null)
            return;

        var legs = Math.Abs(HeightOf("Pelvis") - HeightOf("L Foot"));
        var (fov, offset, angles) = FramingOf(hero.HeroID);
        if (_idx != 0)
            angles = -angles;
        _heroRTTCamera.FieldOfView = fov;
        hero.setPosition(
            _heroRTTCamera.Transform.Position + new Vector3(0, -(legs + HEIGHT_FOOT_ON_NAME_UI), Distance) + offset,
            immediatlyUpdate: true
        );
        hero.setDirection(Quaternion.Euler(angles.X, angles.Y, angles.Z) * Vector3.Forward, immediate: true);
        hero.playAni(Constants.UNIT_IDLE_ANI_NAME, loop: true, force: true, no_blend: true);

        float HeightOf(string bone) => hero.getCachedBone(bone)?.Transform.Position.Y ?? hero.getPosition().Y;
    }
}
