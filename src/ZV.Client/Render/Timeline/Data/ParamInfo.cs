namespace ZV.Timeline;

/// <summary>A parameter on its way between a file and an event.</summary>
public sealed class ParamInfo
{
    public string Name = "";

    /// <summary>The full name of the property's type.</summary>
    public string Type = "";

    /// <summary>One encoded value, or one for each element of an array.</summary>
    public List<byte[]> Values = [];
}
