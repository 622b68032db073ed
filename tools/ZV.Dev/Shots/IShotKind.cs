using ZV.Engine;

namespace ZV.Dev;

/// <summary>A kind of thing that <c>./dev shot</c> can picture.</summary>
internal interface IShotKind
{
    string Name { get; }

    /// <summary>Everything of this kind, for <c>./dev shot all</c>.</summary>
    IEnumerable<string> List();

    /// <summary>Sets the thing up in a fresh engine and steps to the frame that is to be pictured.</summary>
    /// <returns>False when there is no such thing.</returns>
    bool Stage(HeadlessHost host, string name, ShotOptions options);
}
