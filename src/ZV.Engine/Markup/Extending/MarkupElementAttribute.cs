namespace ZV.Engine;

/// <summary>
/// Marks <c>static MarkupNode Expand(MarkupNode node)</c> as the meaning of elements with these tags. It gets the
/// element with parameters, repeats and includes resolved, and returns what to build in its place, which may use other
/// such elements. An element of its own tag in the result is the component class of that name.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class MarkupElementAttribute(params string[] tags) : Attribute
{
    public IReadOnlyList<string> Tags => tags;
}
