/*
 * Loads a fairy's model, plays its clips and keeps it beside its hero. Nothing shows until
 * StartModelLoading has been called and OnModelLoaded has set up animation and rendering; from
 * then on update drives it once per tick. With a hero in the world the fairy moves between three
 * states: Idle hovers, Move chases a destination, and Skill holds still until its clip ends.
 * Without one, update just runs animation and rendering.
 */
namespace ZV;

/// <summary>The visible guardian fairy, which floats beside its hero, or on its own in the fairy window.</summary>
public sealed class FairyObject
{
    private const float Speed = 5;
    /// <summary>
    /// Can be this small only because StepTowards returns the destination itself on the last step.
    /// </summary>
    private const float ArrivalDistance = 0.00001f;
    private const string AppearFX = "FX_Event_Guardian_Fairy_Appear";

    private readonly AssetLoader _assetLoader;
    private readonly CompanionAnimation _animation;
    private readonly Action? _loadCompleteExternCallback;
    private readonly UnitRender _renderMgr = new();
    private readonly ManagedFXController _managedFXController = new();
    /// <summary>
    /// Null before loading ends and after Destroy, and the methods that touch the model test for
    /// that.
    /// </summary>
    private SceneObject? _model;
    private StateType _currentStateType;
    private Vector3 _destPosition;
    private Ticker _special_ani_timer;
    /// <summary>
    /// Read once, when the model arrives, so SetStartFx has to be called before then.
    /// </summary>
    private bool _startFx;

    public FairyObject(HeroRef? owner, string resourceName, Action? callback)
    {
        Owner = owner ?? HeroRef.Null;
        Name = resourceName;
        _loadCompleteExternCallback = callback;
        _animation = new(resourceName);
        _assetLoader = new("Fairy/" + resourceName, "Items", async: true, OnModelLoaded);
        _renderMgr.ChangeLodDistance(Constants.FAIRY_LEVEL1_DISTANCE, Constants.FAIRY_LEVEL2_DISTANCE);
    }

    public enum StateType
    {
        Idle,
        Move,
        Skill,
    }

    public HeroRef Owner { get; }
    public string Name { get; }
    public string OriginResourceName => Name;

    public SceneObject? GetModel() => _model;

    public ManagedFXController GetManagedFXController() => _managedFXController;

    /// <summary>The prefix of the fairy's clips.</summary>
    public string GetResourceName() => _animation.Prefix;

    public void SetStartFx(bool startFx) => _startFx = startFx;

    public void StartModelLoading() => _assetLoader.StartLoading();

    public void Destroy()
    {
        _assetLoader.Destroy();
        _model = null;
    }

    public void update(float elapsed_time)
    {
        if (_model is not { Transform: var body })
            return;

        _animation.Update(elapsed_time);
        if (Owner.InWorld() is { } hero)
            _UpdateState(body, hero, elapsed_time);
        _renderMgr.Update(elapsed_time);
    }

    /// <summary>
    /// Following stops until the clip's end calls EnterIdle. Before the model is loaded no clip
    /// starts, and OnModelLoaded then puts the state back to Idle.
    /// </summary>
    public void StartSkill(Data_Skill skillData)
    {
        _currentStateType = StateType.Skill;
        _SetAnimation(skillData.AniName_1, isLoop: false, EnterIdle);
    }

    public void SetEnableRenderer(bool bEnable, bool immediately)
    {
        // The flag is set even without a model, but the mesh can be shown or hidden only once
        // there is one. OnModelLoaded sets both again from the hero's own visibility.
        _renderMgr.SetVisible(bEnable);
        if (_model is not null)
            _renderMgr.ShowMesh(bEnable, immediately);
    }

    /// <summary>
    /// Lasts only for a fairy without a hero or during a skill; otherwise _UpdateState writes the
    /// hero's rotation over it on the next tick.
    /// </summary>
    public void SetLocalRotation(Quaternion rotation) => _model?.Transform.LocalRotation = rotation;

    /// <summary>One frame of the chase: faster the farther behind, and landing exactly on the point.</summary>
    internal static Vector3 StepTowards(Vector3 position, Vector3 destination, float seconds)
    {
        var distance = Vector3.Distance(position, destination);
        // Beyond distance 1 the step grows with the distance. At distance 4 and 0.02 seconds it is
        // 0.4, a tenth of the way; at distance 0.05 it is 0.1, so the fairy lands.
        var step = Math.Max(distance, 1) * Speed * seconds;
        // The first case also covers a distance of 0, which would otherwise be a divisor.
        return step >= distance ? destination : Vector3.Lerp(position, destination, step / distance);
    }

    private static Transform RootOf(Hero hero) => hero.getRootObject().Transform;

    /// <summary>
    /// The point lies to the left of the hero's root and above it, with another height while
    /// riding. A class not listed gets no offset, so its point is the root itself.
    /// </summary>
    private static Vector3 _CalcDestPostion(Hero hero)
    {
        var (left, height, ridingHeight) = hero.HeroID switch
        {
            _ID_Hero.H_Warrior => (
                Config.FairyLeftOffset_Warrior,
                Config.FairyHeightOffset_Normal_Warrior,
                Config.FairyHeightOffset_Ride_Warrior
            ),
            _ID_Hero.H_Assassin => (
                Config.FairyLeftOffset_Assassin,
                Config.FairyHeightOffset_Normal_Assassin,
                Config.FairyHeightOffset_Ride_Assassin
            ),
            _ID_Hero.H_Mage => (
                Config.FairyLeftOffset_Mage,
                Config.FairyHeightOffset_Normal_Mage,
                Config.FairyHeightOffset_Ride_Mage
            ),
            _ID_Hero.H_Gunslinger => (
                Config.FairyLeftOffset_Gunslinger,
                Config.FairyHeightOffset_Normal_Gunslinger,
                Config.FairyHeightOffset_Ride_Gunslinger
            ),
            _ => (0f, 0f, 0f),
        };
        var root = RootOf(hero);
        return root.Position
            - root.Right * left
            + Vector3.Up * (hero.GetRideMode() == UnitState.RideMode.On ? ridingHeight : height);
    }

    private void OnModelLoaded()
    {
        if (_assetLoader.getAsset() is not { } model)
            return;

        _model = model;
        if (Owner.InWorld() is { } owner)
            model.SetLayerOfTree(owner.getRootObject().Layer);
        _animation.Start(model, new TimelineEventHandler_Fairy(this));
        // Runs before the renderer is set up and before the first idle clip, so the callback must
        // not count on either.
        _loadCompleteExternCallback?.Invoke();

        // Preview units have negative indices and are always drawn in full.
        var hero = Owner.InWorld();
        _renderMgr.InitManager();
        _renderMgr.InitMeshData(model, model.Transform, true, UnitRef.Null);
        // Without a hero the comparison with null is false, so a fairy on its own is drawn in full
        // too.
        _renderMgr.EnableDistanceLod(hero?.UnitIdx >= 0);
        // Starts at the destination, so that the fairy does not first fly in from where the model
        // was loaded.
        if (hero is not null)
            model.Transform.SetPose(_CalcDestPostion(hero), RootOf(hero).Rotation);

        EnterIdle();
        SetEnableRenderer(hero?.IsShow() ?? true, immediately: true);
        if (_startFx && hero is not null)
            FXHelper.startFX(AppearFX, model.Transform.Position, Owner, force: false);
    }

    private void _UpdateState(Transform body, Hero hero, float elapsed_time)
    {
        if (_currentStateType == StateType.Skill)
            return;

        body.Rotation = RootOf(hero).Rotation;
        if (_currentStateType == StateType.Move)
            Chase(body, hero);
        else
            Hover(body, hero, elapsed_time);
    }

    /// <summary>
    /// Arrival is tested against the destination worked out on the tick before. If the hero has
    /// moved since, the point has moved too and the chase goes on; if it stood still, the fairy
    /// goes idle one tick after landing.
    /// </summary>
    private void Chase(Transform body, Hero hero)
    {
        if (HasArrived(body))
        {
            EnterIdle();
            return;
        }

        // Meant: the chase goes by the engine's frame time, whatever pace its owner ticks it at.
        body.Position = StepTowards(body.Position, _destPosition, Time.Delta);
        _destPosition = _CalcDestPostion(hero);
    }

    private void Hover(Transform body, Hero hero, float elapsed)
    {
        _destPosition = _CalcDestPostion(hero);
        // This tick only changes the state and the clip; the first step is taken by Chase on the
        // next one.
        if (!HasArrived(body))
        {
            _currentStateType = StateType.Move;
            _SetAnimation(Constants.FAIRY_MOVE_ANI_NAME, isLoop: true);
            return;
        }

        // The chance is drawn only when the timer ticks, not on each frame. With
        // SpecialIdlePercent at 30, about three ticks in ten start the charming clip.
        if (
            _special_ani_timer.Ticks(elapsed, Config.SpecialIdleCheckTime)
            && Config.SpecialIdlePercent > Rng.Range(0f, 100f)
        )
            _SetAnimation(Constants.FAIRY_CHARMING_ANI_NAME, isLoop: false, _CarmingAniEnd);
    }

    private void EnterIdle()
    {
        _currentStateType = StateType.Idle;
        // Clearing the timer makes each return to idle begin a new wait for the special clip.
        _special_ani_timer = default;
        _SetAnimation(Constants.FAIRY_IDLE_ANI_NAME, isLoop: true);
    }

    private void _CarmingAniEnd()
    {
        // If the fairy has begun to move or use a skill meanwhile, the end of the charming clip
        // must not pull it back to idle.
        if (_currentStateType == StateType.Idle)
            EnterIdle();
    }

    private void _SetAnimation(string aniName, bool isLoop, Action? ani_finished_callback = null)
    {
        if (_model is not null)
            _animation.Play(GetResourceName() + aniName, isLoop, ani_finished_callback);
    }

    private bool HasArrived(Transform body) => Vector3.Distance(body.Position, _destPosition) < ArrivalDistance;
}
