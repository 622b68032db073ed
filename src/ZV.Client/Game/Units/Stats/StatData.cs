namespace ZV;

/// <summary>One change to one stat.</summary>
public sealed class StatData
{
    public _ID_StatInfo StatID { get; set; }
    public int StatValue { get; set; }
}
