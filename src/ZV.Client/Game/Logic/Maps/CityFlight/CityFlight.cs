using ZV.UI;

namespace ZV.Logic;

/// <summary>Paid flights along fixed routes within a map.</summary>
public static class CityFlight
{
    private const int PATH_OBJ_LIFE_TIME = 10;
    private const int OwnHero = -1;
    private const float LookAhead = 0.01f;
    private const string PathFolder = "GameData/CityFlight/";

    private static FlyingFollowCamera? _flying_camera;
    private static int _main_hero_zone_idx;
    private static int _main_hero_flight_route;

    /// <summary>When positive, the quest that is told of the landing.</summary>
    public static int CityFlightQuestZParamID { get; set; }
    public static bool IsMeCityFlying => MyHero?.GetRideMode() == UnitState.RideMode.flying;

    public static void prepare()
    {
        foreach (var (index, route) in Design.GetAllData_CityFlightPathInfo().Values.Index())
            TimeoutPool.Instance.PrePush(
                route.PathPrefabName,
                CreatePathObj,
                new Message_CityFlight { route = index + 1 },
                1,
                PATH_OBJ_LIFE_TIME
            );
    }

    public static SceneObject? CreatePathObj(string path_prefab_name, Message? game_param) =>
        ResourceManager.Instance.Load<SceneObject>(PathFolder + path_prefab_name);

    public static string GetPath(int flightRoute) =>
        Design.GetData_CityFlightPathInfo(flightRoute)?.PathPrefabName ?? "";

    public static void ReqGetOnPublicTransportation(int flightRoute, bool is_quest_flight, Action? callback)
    {
        CityFlightQuestZParamID = -1;
        if (Design.GetData_CityFlightPathInfo(flightRoute) is not { } route)
            return;

        if (!is_quest_flight && !ServicePrices.ForFlight(route).IsAffordable)
        {
            Prompts.Notice(T_MESSAGE_BOX_NOT_ENOUGH_MONEY);
            return;
        }

        _main_hero_zone_idx = Network.Interface.client<Network.IGame>()?.ZoneIdx ?? 0;
        _main_hero_flight_route = flightRoute;
        Ride.AskToDismount(() => _ReqCityFlightStart(flightRoute, callback, MyHeroRef));
    }

    /// <summary>Puts a hero, whose flying mount has loaded, on its route.</summary>
    public static void AttachFlyingComponent(HeroRef heroRef, int flightRoute, int remote_unit_idx)
    {
        if (heroRef.InWorld() is not { } hero)
            return;

        if (TimeoutPool.Instance.Pop(GetPath(flightRoute), null)?.GetComponent<SplinePath>() is not { } path)
        {
            Logger.error("Flight route {0} has no path.", flightRoute);
            GetOffPublicTransportation(heroRef);
            return;
        }

        SetRideMode(hero, UnitState.RideMode.flying);
        var steering = hero.getRootObject().AddComponent<SplinePointSteering>();
        var mover = steering.GetOrAddComponent<SplineMover>();
        (mover.Loop, mover.MoveOnStart, mover.LookAhead) = (false, true, LookAhead);
        steering.SetHero(heroRef);
        steering.Init(path, hero.GetTransportObject());
        hero.hideUnitTag(UnitTagVisibleKey.CityFlight);
        steering.WhenFlyEnd = (_, _) =>
        {
            steering.WhenFlyEnd = null;
            GetOffPublicTransportation(heroRef);
            hero.showUnitTag(UnitTagVisibleKey.CityFlight);
            TimeoutPool.Instance.Recycle(GetPath(flightRoute), path.SceneObject);
        };

        if (IsMyHero(hero))
            TakeOff(hero, steering);
        else
            steering.InitCurveMove(remote_unit_idx);
    }

    public static void GetOffPublicTransportation(HeroRef heroRef)
    {
        if (heroRef.InWorld() is not { } hero)
            return;

        SetRideMode(hero, UnitState.RideMode.Off);
        var steering = hero.getRootObject().GetComponent<SplinePointSteering>();
        var landing = steering?.GetPosition() ?? hero.getPosition();
        hero.setPosition(landing);
        steering?.StopMove();
        steering.Destroy();
        hero.DettachFlying();
        if (IsMyHero(hero))
            Land(hero, landing);
        SoundHelper.startSound("SndPI_DragonRide_N_Walk_End_3", hero.getRootObject());
    }

    public static void ChangeFlyingFollowCamera()
    {
        if (_flying_camera == null)
            return;

        _flying_camera.Enabled = true;
        Rig?.disableUpdate();
    }

    public static void ChangeFreeCamera()
    {
        if (_flying_camera == null)
            return;

        _flying_camera.Enabled = false;
        Rig?.enableUpdate();
    }

    private static void _SetFlyingBackObjectVisible(bool is_visible) =>
        Here?.MapRoot?.flyingBack.OrNull()?.SetActive(is_visible);

    private static void SetRideMode(Hero hero, UnitState.RideMode mode)
    {
        hero.SetRideMode(mode);
        Alliance.RefreshAliianceFX(new HeroRef(hero));
    }

    private static void _ReqCityFlightStart(int flightRoute, Action? callback, HeroRef? heroRef) =>
        Server.ReqCityFlightStart(
            _main_hero_zone_idx,
            _main_hero_flight_route,
            Prompts.Awaiting(() =>
            {
                heroRef.InWorld()?.ReserveCapitalFlight(flightRoute, OwnHero);
                _SetFlyingBackObjectVisible(true);
                callback?.Invoke();
            })
        );

    private static void TakeOff(Hero hero, SplinePointSteering steering)
    {
        _flying_camera = Rig?.CurrentCamera?.GetOrAddComponent<FlyingFollowCamera>();
        _flying_camera?.SetTarget(hero.getRootTransform());
        steering.SetCamera(_flying_camera);
        steering.InitCurveMove(OwnHero);
        Rig?.GetComponent<Collider>()?.Enabled = false;
        ChangeFlyingFollowCamera();
    }

    private static void Land(Hero hero, Vector3 landing)
    {
        WinCityFlight.ShowUIandCamFixed();
        _flying_camera.Destroy();
        _flying_camera = null;
        if (Rig is { } rig)
        {
            rig.GetComponent<Collider>()?.Enabled = true;
            rig.enableUpdate();

            // Hero and camera look onwards, not back to where the flight began.
            var onwards = (landing - rig.Transform.Position).Flat;
            hero.setRotation(Quaternion.LookRotation(onwards));
            rig.setFollowTarget(MyHeroRef, true);
            rig.setDirection(onwards.Normalized, speed: 0, immediately: true);
            rig.setDofHeroFocus(hero);
        }

        Server.SendCityFlightFinished(_main_hero_zone_idx, _main_hero_flight_route, landing);
        _SetFlyingBackObjectVisible(false);
        hero.playAni(Constants.UNIT_IDLE_ANI_NAME, loop: true, force: true, no_blend: true);
        if (Control?.isEnabled() == false)
            Control.enable(false);

        // A step forward settles the hero on the ground and tells the server where.
        CoroutineDelegate.Instance.nextFrame(() =>
        {
            Control?.move(hero.getRootTransform().Forward);
            CoroutineDelegate.Instance.frame(2, () => Control?.stop());
        });
        if (CityFlightQuestZParamID > 0)
            MessageCenter.Instance.Post(null, new Message_CityFlight_Quest { QuestZParamID = CityFlightQuestZParamID });
    }
}
