using System.Reflection;

namespace ZV.Timeline;

/// <summary>
/// Something that happens at a frame of a clip. The public properties of a subclass are its parameters.
/// </summary>
public class Event
{
    public static readonly Color DEFAULT_COLOR = new(0, 0, 0, 0.8f);

    public int Handle { get; set; }
    public int Frame { get; set; }

    /// <summary>A <see cref="TimelineEventType"/>; -1 when the reader was told of none.</summary>
    public int Type { get; set; }

    public string Name => GetType().Name;
    public string FullName => GetType().FullName!;
    public int ParamCount => Parameters.Count();

    private IEnumerable<PropertyInfo> Parameters =>
        GetType().GetProperties().Where(property => property.DeclaringType != typeof(Event));

    /// <summary>Its colour in an editor.</summary>
    public virtual Color getColor() => DEFAULT_COLOR;

    public virtual char getInitial() => Name[0];

    public void getAllParams(out List<ParamInfo> parameters) => parameters = [.. Parameters.Select(Describe)];

    public ParamInfo? GetParam(string name) => Find(name) is { } property ? Describe(property) : null;

    /// <summary>Ignores a parameter of an unknown name or of another type.</summary>
    public void setParam(ParamInfo info)
    {
        if (Find(info.Name) is not { } property || property.PropertyType.FullName != info.Type)
            return;

        if (property.PropertyType == typeof(string[]))
            property.SetValue(
                this,
                info.Values.Select(blob => (string)ValueConverter.Decode(typeof(string), blob)).ToArray()
            );
        else if (info.Values is [var blob, ..])
            property.SetValue(this, ValueConverter.Decode(property.PropertyType, blob));
    }

    public Event GetCopyObject() => (Event)MemberwiseClone();

    private PropertyInfo? Find(string name) => Parameters.FirstOrDefault(property => property.Name == name);

    private ParamInfo Describe(PropertyInfo property)
    {
        var value = property.GetValue(this);
        object[] values = property.PropertyType == typeof(string[]) ? [.. (string[]?)value ?? []] : [value ?? ""];
        return new()
        {
            Name = property.Name,
            Type = property.PropertyType.FullName!,
            Values = [.. values.Select(ValueConverter.Encode)],
        };
    }
}
