using System.Globalization;
using ZV.Auto;
using ZV.UI;
using static ZV.GameMode.Type;

namespace ZV;

// Travelling to a place, and the banner that says how far it is.
public sealed partial class AutoPlayManager
{
    private const float ResumedArrivalRadius = 2;
    private const float PassageRadius = 2.5f;
    private const double Kilometer = 1000;
    private const double NearlyThere = 10;

    private Action<bool>? _reachCallback;

    public bool IsHeadingFor(_ID_Map map) => IsEnabledNavMove() && _autoPlay?.GetDestNavPointInfo()?.MapID == map;

    public bool IsEnabledNavMove() => Runs(Category.NavMove);

    /// <summary>On a field, a fight or the way to another place may lead through a passage.</summary>
    public bool IsPassingBy(Vector3 passage) =>
        InField
        && _autoPlay is { } brain
        && brain.IsEnabled()
        && (
            brain.CurrentStateType() is HighState.Type.Patrol or HighState.Type.Engage
            || (
                brain.CurrentStateType() is HighState.Type.Navigation or HighState.Type.Interaction
                && Vector3.Distance(brain.GetLegEnd().Flat, passage.Flat) > PassageRadius
            )
        );

    /// <param name="reachCallback">Told once whether the hero got there.</param>
    public void CreateNavMove(
        _ID_Map destMapID,
        Vector3 destPos,
        string? destName,
        float destCheckRadius,
        bool isFollow,
        Action<bool>? reachCallback = null
    )
    {
        if (RefusalOfTravel(destMapID) is { } refusal)
        {
            Prompts.Tell(refusal);
            return;
        }

        DisableAll();
        var destination = new NavPointInfo
        {
            MapID = destMapID,
            Section = HeroWorld.Links?.GetSection(destMapID, destPos) ?? 0,
            Position = destPos,
            DestCheckRadius = destCheckRadius,
            DestName = destName,
            IsFollow = isFollow,
        };
        Start(Factory.CreateNavMove(MyHeroRef, destination));
        _reachCallback = reachCallback;
    }

    /// <summary>Plans the rest of the journey from the map that has just loaded.</summary>
    public void EnableNavMove()
    {
        if (_autoPlay is null)
            Logger.error("자동이동 객체를 찾을 수 없다");
        else if (_autoPlay.GetDestNavPointInfo() is not { } goal)
            Logger.error("자동이동 객체에 목적지가 설정되 있지 않다.");
        else
            CreateNavMove(goal.MapID, goal.Position, goal.DestName, ResumedArrivalRadius, goal.IsFollow);
    }

    public void DisableNavMove(bool isReach)
    {
        if (!IsEnabledNavMove())
            return;

        Drop();
        MoveBanner?.Hide();
        OneShot.Run(ref _reachCallback, isReach);
        if (_autoPlay is null)
            FollowBattleButton();
    }

    /// <param name="LineLength">The way through the maps that come after this one.</param>
    public void SetMoveMessage(Property property, double LineLength)
    {
        if (
            property.Category is not (Category.Quest or Category.NavMove)
            || !property.IsEnabled
            || MyHero is not { } hero
        )
            return;

        var goal = property.NavPointInfo;
        var end =
            goal is null ? property.TargetPos
            : goal.LastPosition == Vector3.Zero ? goal.Position
            : goal.LastPosition;
        var (number, unit) = DescribeDistance(Vector3.Distance(hero.getPosition2D(), end.Flat) + LineLength);
        if (property.Category == Category.Quest)
        {
            MoveBanner?.Hide();
            AutoPlayBanner?.Show(
                (_autoProgressDailyPerformer != null ? T_AUTOPLAY_DAILY_QUESTS : T_AUTOPLAY_QUEST).Text(number, unit)
            );
        }
        else
        {
            AutoPlayBanner?.Hide();
            MoveBanner?.Show(
                (goal?.IsFollow == true ? T_AUTOPLAY_FOLLOWING : T_AUTOPLAY_TRAVELLING).Text(
                    goal?.DestName,
                    number,
                    unit
                )
            );
        }
    }

    internal static (string Number, string Unit) DescribeDistance(double distance) =>
        Math.Round(distance) switch
        {
            >= Kilometer and var far => (
                Math.Round(far / Kilometer, 1).ToString(CultureInfo.InvariantCulture),
                T_DISTANCE_KILOMETRES.Text()
            ),
            < NearlyThere => ("", T_DISTANCE_NEARBY.Text()),
            var meters => (meters.ToString(CultureInfo.InvariantCulture), T_DISTANCE_METRES.Text()),
        };

    private static _ID_TextTable? RefusalOfTravel(_ID_Map destination)
    {
        if (ModeType is not (Field or RVROccupyTutorial or GuildTerritory or OutLawField))
            return T_AUTOPLAY_NOT_MOVEABLE;
        if (destination == (_ID_Map)CurrentMapID)
            return null;
        if (!Logic.Map.IsOurAllianceMap())
            return T_AUTOPLAY_NOT_MOVEABLE_OTHER_ALLAINCE;

        return ModeType == OutLawField ? T_MESSAGE_NOT_REACHABLE_LOCATE_NOW : null;
    }
}
