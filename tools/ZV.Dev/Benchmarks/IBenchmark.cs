namespace ZV.Dev;

/// <summary>One of the measurements of <c>./dev bench</c>.</summary>
internal interface IBenchmark
{
    string Name { get; }

    IEnumerable<Measurement> Run();
}

/// <summary>A measured figure and, where there is one, the most that it should be.</summary>
internal sealed record Measurement(string What, double Value, string Unit, double? Budget = null);
