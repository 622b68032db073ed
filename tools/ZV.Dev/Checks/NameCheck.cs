/*
 * Collects names from two sources and looks up what they stand for. FaultOf picks the lookup for a
 * row's text cell by its table and column, and SequenceFaults walks the animation actions of the
 * skills that monsters use. Run has to set the placeholder, the heroes and the casters first,
 * because the lookups read those fields. The row query is lazy, so its faults are found while the
 * caller enumerates the result.
 */
using System.Text.RegularExpressions;
using ZV.Content;
using ZV.Content.Design;
using ZV.Content.Reach;
using ZV.Engine;
using ZV.Skill;
using ZV.UI;

namespace ZV.Dev;

/// <summary>
/// Finds the icons, timelines and clips that rows name and the game does not have: it would just go without.
/// </summary>
internal sealed partial class NameCheck : ICheck
{
    /// <summary>
    /// Tried in this order; the first folder that holds a template for the model decides.
    /// </summary>
    private static readonly string[] _modelFolders =
    [
        Constants.HERO_MODEL_PATH,
        Constants.NPC_MODEL_PATH,
        Constants.MONSTER_MODEL_PATH,
    ];

    private readonly ContentSurvey _survey = new(SampleContent.Source, SampleContent.Compiled);
    /// <summary>
    /// Keeps null too, so that a model without a template, animator or controller is not looked up
    /// again.
    /// </summary>
    private readonly Dictionary<string, AnimationSet?> _clips = [];
    /// <summary>
    /// The base models of the monsters that use a skill, by skill ID, whether as an attack or from
    /// their script.
    /// </summary>
    private ILookup<int, string> _casters = null!;
    private List<string> _heroes = [];
    /// <summary>
    /// IconFault takes any name that resolves to this texture for a missing icon.
    /// </summary>
    private Texture? _placeholder;

    public string Name => "names";

    /// <summary>
    /// Matches "SkillIcon" but not "IconDescColor". The end anchor belongs to GoodsImage alone.
    /// </summary>
    [GeneratedRegex("Icon(?!DescColor)|Portrait|GoodsImage$")]
    private static partial Regex IconColumn { get; }

    public IEnumerable<string> Run()
    {
        ResourceManager._createSingleton();
        _placeholder = ResourceManager.Instance.GetIcon("item/tempicon");
        _heroes = [.. _survey.Data.GetAllData_Hero().Values.Select(hero => hero.BaseModel)];
        // Script entries that resolve to no ID fall out through OfType.
        _casters = (
            from monster in _survey.Data.GetAllData_Monster().Values
            let mind = _survey.MindOf(monster)
            from skill in mind.Attacks.Concat(mind.Script.Select(_survey.Id).OfType<int>())
            select (Skill: skill, monster.BaseModel)
        ).ToLookup(pair => pair.Skill, pair => pair.BaseModel);

        // Columns and cells pair up by position. A missing cell fails the pattern just as an empty
        // one does.
        var faults =
            from row in _survey.Rows.SelectMany(rows => rows)
            from entry in row.Table.Columns.Zip(row.Cells)
            where entry is { First.IsText: true, Second.Value: not "" }
            let fault = FaultOf(row, entry.First.Name, entry.Second!.Value)
            where fault is not null
            select (Cell: entry.Second!, Message: fault);

        // Many rows may share a cell of their defaults.
        return faults
            .DistinctBy(fault => fault.Cell)
            .Select(fault => new ContentFault(fault.Cell.Place, fault.Message))
            .Concat(SequenceFaults())
            .Select(fault => fault.ToString());
    }

    /// <summary>
    /// The first clip of each list is the one checked; an empty list adds nothing.
    /// </summary>
    private static IEnumerable<string> ClipsOf(ActionData_Animation action) =>
        action.Animation.Take(1).Concat(action.NextAnimation.Take(1));

    private static SourceLine PlaceOf(int skill, string clip) =>
        (
            from file in ContentStep.Files(SampleContent.Source, "GameData/SkillActionData", "*.json")
            let lines = File.ReadAllLines(file)
            let start = Array.FindIndex(lines, line => line.Contains($"\"SkillID\": {skill},"))
            where start >= 0
            select new SourceLine(file, Array.FindIndex(lines, start, line => line.Contains($"\"{clip}\"")) + 1)
        ).First();

    /// <summary>The timed sequences of bosses name their clips in files of their own.</summary>
    private IEnumerable<ContentFault> SequenceFaults()
    {
        // Every monster's data is built before the query below asks for sequences by skill. A
        // skill without a sequence adds nothing.
        ActionDataContainer._createSingleton();
        var sequences = ActionDataContainer.Instance;
        foreach (var monster in _survey.Data.GetAllData_Monster().Values)
            sequences.buildData(monster);
        return from skill in _casters
            from action in sequences.GetActionSequenceData((_ID_Skill)skill.Key)?.Actions ?? []
            where action is ActionData_Animation
            from clip in ClipsOf((ActionData_Animation)action)
            let fault = ClipFault(clip, [.. skill])
            where fault is not null
            select new ContentFault(PlaceOf(skill.Key, clip), fault);
    }

    /// <summary>
    /// Arms are tried in order, so SpellPattern must precede the general icon arm, which would
    /// match its column without the "Pattern/" prefix. A column that no arm takes is not checked.
    /// </summary>
    private string? FaultOf(SourceRow row, string column, string name) =>
        (row.Table.Name, column) switch
        {
            ("SpellPattern", "Icon") => IconFault($"Pattern/{name}"),
            _ when IconColumn.IsMatch(column) => IconFault(name),
            (_, "Timeline" or "TimelineName") => TimeLineContainer.GetTimeline(name) is null
                ? $"there is no timeline '{name}'"
                : null,
            ("Monster", "SpawnAniName" or "DeactivateAniName") => ClipFault(name, [row["BaseModel"]]),
            ("SocialActionInfo", "AniName") => ClipFault(name, HeroOf(row)),
            ("Talk", "ModelAni1") => ClipFault(name, Speakers(row["SpeakerName1"])),
            ("Talk", "ModelAni2") => ClipFault(name, Speakers(row["SpeakerName2"])),
            ("Skill", _) when column.Contains("AniName") => ClipFault(name, Casters(row)),
            _ => null,
        };

    private string? IconFault(string name) =>
        ResourceManager.Instance.GetIcon(name) == _placeholder ? $"there is no icon '{name}'" : null;

    /// <param name="models">
    /// All that play the clip. Without any, the code or a script picks one, and some model must have it.
    /// </param>
    private string? ClipFault(string clip, List<string> models)
    {
        // Here one model with the clip is enough, among the heroes and the monsters that use
        // skills.
        if (models.Count == 0)
            return _heroes.Concat(_casters.SelectMany(known => known)).Any(model => HasClip(model, clip))
                ? null
                : $"no model has a clip '{clip}'";
        // Here every model needs the clip; the message names the first that lacks it.
        return models.Find(model => !HasClip(model, clip)) is { } lacking
            ? $"the model {lacking} has no clip '{clip}'"
            : null;
    }

    /// <summary>
    /// An owning hero goes before the monsters. An unused skill gives an empty list, which
    /// ClipFault treats as "any model will do".
    /// </summary>
    private List<string> Casters(SourceRow skill) =>
        HeroOf(skill) is [_, ..] hero ? hero : [.. _casters[_survey.Id(skill.Key) ?? 0]];

    /// <summary>
    /// Empty when no hero is found, which Casters and ClipFault both rely on.
    /// </summary>
    private List<string> HeroOf(SourceRow row) =>
        _survey.Data.GetData_Hero(_survey.Id(row["OwnerHero"]) ?? 0) is { } hero ? [hero.BaseModel] : [];

    /// <summary>
    /// The player may be any hero, so each hero's model must have the clip.
    /// </summary>
    private List<string> Speakers(string model) => model == TalkInfo.MyHero ? _heroes : [model];

    private bool HasClip(string model, string clip)
    {
        if (!_clips.TryGetValue(model, out var clips))
            _clips[model] = clips = _modelFolders
                .Select(folder => ResourceManager.Instance.LoadTemplate($"{folder}/{model}"))
                .FirstOrDefault(template => template is not null)
                ?.Root.GetComponentInChildren<Animator>(includeInactive: true)
                ?.Controller;
        // A model without a controller counts as having no clips.
        return clips?.Find(clip) is not null;
    }
}
