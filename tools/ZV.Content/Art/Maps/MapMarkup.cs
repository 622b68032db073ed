using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace ZV.Content.Art;

/// <summary>Turns the lines of a map that describe objects into the engine's markup.</summary>
internal static class MapMarkup
{
    public const string Part = "part";

    /// <summary>"command Element [name] attribute=value...", with "part" lines for what is inside it.</summary>
    public static XElement Element(RecipeLine line)
    {
        try
        {
            return new(
                line.Word(0, "a class"),
                line.Words is [_, var name, ..] ? new XAttribute("name", name) : null,
                line.TakeRest().Select(option => new XAttribute(option.Key, option.Value)),
                line.Children.Select(child => child.Command == Part ? Element(child) : throw child.Unknown())
            );
        }
        catch (XmlException error)
        {
            throw line.Fault(error.Message);
        }
    }

    /// <summary>The yaw that "turn" gives, or that looks at the point "face".</summary>
    public static float TurnOf(RecipeLine line, Vector2 from)
    {
        if (line.Text("face") is not { } target)
            return line.Number("turn", 0);

        var way = new Vector2(line.ToNumbers(target, 2, 2)) - from;
        return float.RadiansToDegrees(MathF.Atan2(way.X, way.Y));
    }

    public static XAttribute[] Pose(Vector3 position, float turn) =>
        [new("pos", Text(position)), new("rot", Text(turn))];

    public static string Text(Vector3 vector) => $"{Text(vector.X)} {Text(vector.Y)} {Text(vector.Z)}";

    public static string Text(float number) => number.ToString("0.###", CultureInfo.InvariantCulture);
}
