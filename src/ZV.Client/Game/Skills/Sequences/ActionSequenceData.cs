/*
 * Turns the map of one skill entry into typed records. Parse reads the plain members itself and
 * sends each list through All, which creates a record per entry, has Filled call its parse, and
 * drops the entries for which none was created. A FormatException from any member leaves Parse, so
 * one bad record costs the whole skill.
 */
using Shared;

namespace ZV.Skill;

/// <summary>
/// One skill of a skill action file: timed actions, and the numbered places and units that they refer to.
/// </summary>
public sealed class ActionSequenceData
{
    public _ID_Skill SkillID { get; set; }
    public string SkillIDText { get; set; } = "";

    /// <summary>In milliseconds.</summary>
    public int RunningTime { get; set; }
    public DisplayData? DisplayData { get; set; }
    /// <summary>
    /// The three lists are null when the file has no such key, and their readers treat null as
    /// empty.
    /// </summary>
    public List<PositionData>? Positions { get; set; }
    public List<TargetData>? Targets { get; set; }
    public List<ActionData>? Actions { get; set; }

    internal static ActionSequenceData Parse(Dictionary<string, object> map) =>
        new()
        {
            SkillID = (_ID_Skill)map.Number("SkillID"),
            SkillIDText = map.Text("SkillIDText"),
            RunningTime = map.Number("RunningTime"),
            DisplayData = map.GetValueOrDefault("DisplayData") is Dictionary<string, object> display
                ? Filled(new DisplayData(), display.GetValueOrDefault("Data") as Dictionary<string, object> ?? display)
                : null,
            Positions = All(
                map.Objects("Positions"),
                entry => Factory.create((SkillPositionType)entry.Number("PositionType"))
            ),
            Targets = All(map.Objects("Targets"), _ => new TargetData()),
            Actions = All(
                map.Objects("Actions"),
                entry =>
                    entry.ContainsKey("ActionType") ? Factory.create((SkillActionType)entry.Number("ActionType")) : null
            ),
        };

    private static List<T>? All<T>(
        List<Dictionary<string, object>>? entries,
        Func<Dictionary<string, object>, T?> create
    )
        where T : SequenceRecord<T> => entries?.Select(entry => Filled(create(entry), entry)).OfType<T>().ToList();

    /// <summary>
    /// The parse call is virtual, so a subclass such as PositionData_FixedPosition reads its own
    /// members although T is PositionData.
    /// </summary>
    private static T? Filled<T>(T? record, Dictionary<string, object> entry)
        where T : SequenceRecord<T>
    {
        record?.parse(entry);
        return record;
    }
}
