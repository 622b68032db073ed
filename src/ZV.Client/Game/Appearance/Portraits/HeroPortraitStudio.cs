namespace ZV;

/// <summary>Takes a hero's portrait for dialogues: a posed copy of the model on a transparent ground.</summary>
public sealed partial class HeroPortraitStudio : SingletonMB<HeroPortraitStudio>
{
    private const string LayerName = "HeroPortraitStudio";
    /// <summary>
    /// Puts the second hero this far below the origin, away from the playing field; its portrait is
    /// taken from a copy, so the place does not matter.
    /// </summary>
    private const float SecondHeroDepth = 100000;

    public Camera preCamera = null!;
    public Camera mainCamera = null!;
    /// <summary>
    /// Each node is found by its name, which must be the text of an _ID_Hero value; the same holds
    /// for the lights.
    /// </summary>
    public List<SceneObject> heroPoints = [];
    public List<SceneObject> heroLights = [];
    public RenderTexture renderTexture = null!;

    /// <summary>With the next three, the part of a portrait that a mini portrait shows.</summary>
    public float MiniPortraitU = 0.45f;
    public float MiniPortraitV = 0.45f;
    public float MiniPortraitWidth = 0.25f;
    public float MiniPortraitHeight = 0.25f;

    private int _layer;
    private bool[] _visible_pixels = [];
    /// <summary>
    /// Set only until the routine's first step, as Shoot clears it when it begins its work.
    /// </summary>
    private Routine? _waitingShot;
    private HeroRef _dummy_hero = HeroRef.Null;

    public enum TextureType
    {
        Current,
        Second,
    }

    /// <summary>The player's hero.</summary>
    public PixelTexture? Current { get; private set; }

    /// <summary>The same hero as a beginner, where a story shows that.</summary>
    public PixelTexture? Second { get; private set; }

    public void shotMyHero(bool without_wing)
    {
        if (World.Exists)
            shot(MyHeroRef, without_wing, TextureType.Current);
    }

    public void shotSecond()
    {
        if (World.Exists)
            shot(_dummy_hero, without_wing: true, TextureType.Second);
    }

    /// <summary>Replaces a shot that has not begun. The picture is ready two frames later.</summary>
    public void shot(HeroRef? hero, bool without_wing, TextureType texture_type)
    {
        if (!Ref.check(hero))
            return;

        // Both texture types share this one slot, so a shot of one type also replaces a waiting
        // shot of the other. To get both pictures, ask for the second once the first has begun.
        StopRoutine(_waitingShot);
        _waitingShot = StartRoutine(Shoot(hero, without_wing, texture_type));
    }

    public void setupSecond(Shared.HeroData origin_hero_data, string chest_prefab)
    {
        if (!World.Exists)
            return;

        // Keeps the identity and looks of the original, but at level 1 and with no equipment
        // except the first equipped weapon.
        var beginner = new Shared.HeroData
        {
            ZParamID = origin_hero_data.ZParamID,
            HIDX = origin_hero_data.HIDX,
            Level = 1,
            HeroShapeData = origin_hero_data.HeroShapeData,
            FactionGroupType = origin_hero_data.FactionGroupType,
            EquippedItemList =
            [
                .. origin_hero_data
                    .EquippedItemList.Where(item =>
                        item.IsEquipped && Design.GetData_Item(item.ZParamID) is { Middle: IC_Middle_Weapon }
                    )
                    .Take(1),
            ],
        };
        _dummy_hero = UnitCreator.createHero(
            UnitCreator.GET_INSTANT_HANDLE,
            beginner,
            async: true,
            limited_render: false,
            showHelmet: false,
            null
        );
        // On failure the method ends before the texture is made, so Second stays as it was.
        if (_dummy_hero.InWorld() is not { } hero)
        {
            Logger.error("히어로 유닛 생성 실패, UnitHIdx:{0}/{1}", beginner.HIDX, beginner.HeroName);
            return;
        }

        hero.ReservedDNADescription(beginner.HeroShapeData);
        // Boots and gloves are hidden only together with a given chest; an empty name leaves the
        // outfit as created.
        if (!string.IsNullOrEmpty(chest_prefab))
        {
            hero.changeElement(Hero.ElementType.Chest, 0, chest_prefab, true, null);
            hero.hideElement(Hero.ElementType.Boots);
            hero.hideElement(Hero.ElementType.Gloves);
        }

        hero.setLayer(_layer);
        hero.setPosition(new(0, -SecondHeroDepth, 0));
        Second.Destroy();
        Second = CreatePortrait("HeroPortraitSecond(Generated)");
    }

    public void destroySecond()
    {
        if (_dummy_hero.InWorld() is not { } hero)
            return;

        // A waiting shot must not go on to look for a hero that is about to be removed.
        StopRoutine(_waitingShot);
        UnitManager.Instance.disappear(hero.UnitIdx);
        Second.Destroy();
        (_dummy_hero, Second) = (HeroRef.Null, null);
    }

    public void setMiniPortraiUVrect()
    {
        // Without a hero or a frame on its class's point, the last values stay in force.
        if (
            MyHero is not { } hero
            || OfClass(heroPoints, hero.HeroID)?.GetComponent<HeroPortraitStudioCenterHeight>() is not { } frame
        )
            return;

        (MiniPortraitU, MiniPortraitV) = (frame.MiniPortraitU, frame.MiniPortraitV);
        (MiniPortraitWidth, MiniPortraitHeight) = (frame.MiniPortraitWidth, frame.MiniPortraitHeight);
    }

    protected override void OnCreate()
    {
        SwitchOff();
        Current = CreatePortrait("HeroPortrait(Generated)");
        // One flag per pixel. Capture indexes it by portrait pixel, so portraits and render
        // texture must keep the same size.
        _visible_pixels = new bool[renderTexture.Width * renderTexture.Height];
        _layer = Layers.Find(LayerName);
    }

    protected override void OnDestroy()
    {
        Current.Destroy();
        Second.Destroy();
    }

    /// <summary>
    /// If several nodes bear the name, the last one counts; if none does, the result is null and
    /// Pose gives up the shot.
    /// </summary>
    private static SceneObject? OfClass(List<SceneObject> nodes, _ID_Hero heroID) =>
        nodes.FindLast(node => node.Name == heroID.ToString());

    private PixelTexture CreatePortrait(string name) => new(renderTexture.Width, renderTexture.Height) { Name = name };
}
