namespace ZV;

/// <summary>What is to happen once the hero has cast a portal.</summary>
public sealed class AfterAction_PortalCasting
{
    public object[] Arguments = [];
    public Action? EndAction { get; set; }
}
