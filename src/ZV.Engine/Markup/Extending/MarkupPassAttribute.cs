namespace ZV.Engine;

/// <summary>
/// Marks <c>static void Run(MarkupContext context)</c> to run over each finished tree, before it becomes a template.
/// The attributes it names are allowed on any node; it reads them through <see cref="MarkupContext.SourceOf"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class MarkupPassAttribute(params string[] attributes) : Attribute
{
    public IReadOnlyList<string> Attributes => attributes;

    /// <summary>Lower runs first.</summary>
    public int Order { get; init; }
}
