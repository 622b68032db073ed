namespace ZV.Engine;

/// <summary>
/// Marks <c>static void Apply(SceneObject node, string value, MarkupContext context)</c> as the meaning of an attribute
/// on any node whose components have no public member of that name. It runs once every member is set.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class MarkupAttributeAttribute(string name) : Attribute
{
    public string Name => name;
}
