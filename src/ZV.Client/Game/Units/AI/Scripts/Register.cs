/*
 * Turns the script's document into variables, data and conditions on the brain. parse loads the
 * document and hands it to _parse, which reads the sections in that order. Each condition is
 * created by name, given its parameters and then its actions, and only then added to the brain.
 * Items, Entries and Texts filter the loosely typed input, so the code after them can rely on a
 * least number of texts.
 */
namespace ZV.AI.Event;

/// <summary>
/// Reads a boss script into a brain. Unknown kinds are skipped; malformed entries are logged and skipped.
/// </summary>
public static class Register
{
    /// <returns>False when the document is missing or empty.</returns>
    public static bool parse(string ai_filename, Object ai_object) =>
        ai_filename != ""
        && ResourceManager.Instance.LoadJson<Dictionary<string, object>>(Constants.BOSS_AI_FILE_PATH, ai_filename)
            is { Count: > 0 } root
        && _parse(root, ai_object);

    public static bool _parse(Dictionary<string, object> root, Object ai_object)
    {
        // An entry holds the kind, the name and the value, in that order.
        foreach (var entry in Entries(root, "Variables", 3, ai_object))
        {
            var variable = new Variable(ScriptText.ToEnum<Variable.Type>(entry[0]));
            variable.setValue(entry[2]);
            ai_object.addVariable(entry[1], variable);
        }
        // Two texts are the least because the data classes index entry[1] directly; they read
        // later positions with a fallback.
        foreach (var entry in Entries(root, "Data", 2, ai_object))
            ai_object.addData(_createData(entry));

        // The kind of a condition decides how it is run, not the section that it stands in.
        foreach (var set in Items(root, "Update").Concat(Items(root, "Event")).OfType<Dictionary<string, object>>())
            _parseCondition(set, ai_object);
        return true;
    }

    private static void _parseCondition(Dictionary<string, object> set, Object ai_object)
    {
        // A set without a condition is passed over silently, a malformed one is logged by Texts,
        // and an unknown name gives null. In each case its actions are not read either.
        if (
            !set.TryGetValue("Condition", out var written)
            || Texts(written, 1, ai_object) is not { } entry
            || Create<Condition>(entry, ai_object) is not { } condition
        )
            return;

        // OfType drops the nulls of unknown actions, so one bad action does not cost the condition
        // its others.
        foreach (
            var action in Entries(set, "Action", 1, ai_object)
                .Select(action => Create<Action>(action, ai_object))
                .OfType<Action>()
        )
            condition.addAction(action);
        ai_object.addCondition(condition);
    }

    private static Data _createData(List<string> entry) =>
        ScriptText.ToEnum<Data.Type>(entry[0]) switch
        {
            Data.Type.Skill => new Data_Skill(entry),
            Data.Type.EncircleType => new Data_EncircleType(entry),
            Data.Type.Phase => new Data_Phase(entry),
            Data.Type.Spawn => new Data_Spawn(entry),
            Data.Type.Leave => new Data_Leave(entry),
            _ => new Data_AttackDelay(entry),
        };

    /// <summary>
    /// The first text names the class, as "Hit" does <see cref="Condition_Hit"/>; the rest are its parameters.
    /// </summary>
    private static T? Create<T>(List<string> entry, Object ai_object)
        where T : Clause
    {
        // T has to be Condition or Action itself, since its full name is the prefix: "Hit" becomes
        // ZV.AI.Event.Condition_Hit.
        if (NamedClasses<T>.Create($"{typeof(T).FullName}_{entry[0]}", ai_object) is not { } clause)
            return null;

        // Parameters count from 0 after the name: in "LessHpRatio", "30", "once", the 30 is
        // parameter 0 and once is parameter 1.
        for (var i = 1; i < entry.Count; i++)
            clause.addParameter(i - 1, entry[i]);
        return clause;
    }

    /// <summary>
    /// A missing section, or one that is not an array, counts as empty and is not logged.
    /// </summary>
    private static IEnumerable<object> Items(Dictionary<string, object> owner, string key) =>
        owner.GetValueOrDefault(key) as object[] ?? [];

    /// <summary>
    /// Evaluated lazily, so an entry is checked and logged only when the caller's loop reaches it.
    /// </summary>
    private static IEnumerable<List<string>> Entries(
        Dictionary<string, object> owner,
        string key,
        int least,
        Object ai_object
    ) => Items(owner, key).Select(item => Texts(item, least, ai_object)).OfType<List<string>>();

    private static List<string>? Texts(object? item, int least, Object ai_object)
    {
        if (item is string[] texts && texts.Length >= least)
            return [.. texts];

        Logger.error(
            "The boss script {0} has an entry that is not a list of at least {1} texts.",
            ai_object.Property.AIFile,
            least
        );
        return null;
    }
}
