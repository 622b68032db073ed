using Shared;

namespace ZV;

/// <summary>The areas of the loaded map, by name and by kind.</summary>
public sealed class AreaManager : Singleton<AreaManager>
{
    private readonly OrderedDictionary<string, Area> _area_table = [];

    /// <summary>Off while a map loads or is torn down, so that nothing fires then.</summary>
    public static bool IsTriggerEnabled { get; set; }

    public AI_Gimmicks? AIGimmicks { get; set; }

    /// <summary>Of two areas with one name, the first stays.</summary>
    public void addArea(Area area)
    {
        if (area is not Area_RepresentationMonster && !_area_table.TryAdd(area.GetAreaName(), area))
            Logger.error("Two areas are named {0}", area.GetAreaName());
    }

    public Area? getArea(string? areaName) => _area_table.GetValueOrDefault(areaName ?? "");

    public T? getArea<T>(string? areaName)
        where T : Area => getArea(areaName) as T;

    /// <summary>The areas of exactly that kind, in the order of their registration.</summary>
    public List<T> getAreas<T>()
        where T : Area => [.. _area_table.Values.Where(area => area.GetType() == typeof(T)).Cast<T>()];

    public List<Area_Point> GetPoints(MapPoint type, AllianceType alliance_type) =>
        getAreas<Area_Point>()
            .FindAll(point =>
                point.pointType == type
                && (point.allianceType == AllianceType.None || point.allianceType == alliance_type)
            );

    public Area_Point? getPoint(MapPoint type, AllianceType alliance_type) =>
        GetPoints(type, alliance_type).FirstOrDefault();

    public Area_Point? getStartPoint(AllianceType alliance_type) => getPoint(MapPoint.Start, alliance_type);

    /// <summary>The realm's revival point nearest to the main hero.</summary>
    public Area_Point? getRevivePoint(AllianceType alliance_type)
    {
        var hero = MyHero?.getPosition() ?? Vector3.Zero;
        return GetPoints(MapPoint.Revive, alliance_type)
            .MinBy(point => Vector3.DistanceSquared(point.getPosition(), hero));
    }

    public void Init(SceneObject? mapRoot)
    {
        foreach (var portal in getAreas<Area_TriggerPortal>())
            portal.Init(mapRoot);
    }

    public void clearAll()
    {
        foreach (var area in _area_table.Values)
            area.OrNull()?.deactivate();
        _area_table.Clear();
        (IsTriggerEnabled, AIGimmicks) = (false, null);
    }
}
