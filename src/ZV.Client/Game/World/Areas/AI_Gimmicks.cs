namespace ZV;

/// <summary>Gathers the areas under it, for boss skills to find by name.</summary>
public sealed class AI_Gimmicks : Behaviour
{
    private readonly Dictionary<string, Area> _gimmicks = [];

    public Area? getArea(string name) => _gimmicks.GetValueOrDefault(name);

    protected override void OnStart()
    {
        foreach (var area in GetComponentsInChildren<Area>())
            _gimmicks.TryAdd(area.Name, area);
        AreaManager.Instance?.AIGimmicks = this;
    }
}
