/*
 * Loads the graphics presets: the quality levels per graphics chip, kept in _auto_detect, and the
 * numbers behind each option and quality, kept in _values. setupGraphicOptionData loads the
 * document and hands it to ReadPresets, which reads the chips first and the values only if the
 * chips were well formed. Both halves pass through Members, Elements and Numbers, which turn
 * loosely typed JSON into arrays. _getOptionValues then answers from _values, with an empty array
 * until that is filled.
 */
using System.Collections;
using System.Globalization;

namespace ZV;

public static partial class Options
{
    private const string Comment = "REM";
    private const int ValuesPerChip = 7;
    private static Dictionary<(OptionValueType, OptionQuality), int[]>? _values;
    private static AutoDetect? _auto_detect;

    /// <summary>Reads the preset document, once.</summary>
    public static void setupGraphicOptionData()
    {
        // Both halves must be present to skip the work, so a load that failed on the chips is
        // tried again at the next call.
        if (_auto_detect is not null && _values is not null)
            return;

        if (
            ResourceManager.Instance.LoadJson<Dictionary<string, object>>("GameData", "GraphicOptionData") is
            { } document
        )
            ReadPresets(document);
        else
            Logger.error("GraphicOptionData Json 파일 로드 실패.");
    }

    internal static void ReadPresets(Dictionary<string, object> document)
    {
        if (document.GetValueOrDefault("AutoDetectData") is not Dictionary<string, object> detection)
            Logger.error("GraphicAutoDetectData Json 파일에 AutoDetectData 항목이 없다.");
        else if (!detection.TryGetValue("GPUList", out var chips))
            Logger.error("GraphicAutoDetectData Json 파일에 GPUList 항목이 없다. 1");
        else if (chips is null)
            Logger.error("GraphicAutoDetectData Json 파일에 GPUList 항목이 없다. 2");
        else
        {
            _auto_detect = ReadChips(chips);
            if (_auto_detect is not null)
                ReadValues(document.GetValueOrDefault("OptionValues"));
        }
    }

    /// <summary>Empty when the document does not have them.</summary>
    private static int[] _getOptionValues(OptionValueType type, OptionQuality quality) =>
        _values?.GetValueOrDefault((type, quality)) ?? [];

    /// <summary>
    /// One entry of the wrong length rejects the whole list, and with null as the result
    /// ReadPresets leaves the option values unread too.
    /// </summary>
    private static AutoDetect? ReadChips(object vendors)
    {
        var detection = new AutoDetect();
        foreach (var (vendor, entries) in Members(vendors))
        {
            foreach (var entry in entries)
            {
                if (entry.Length != ValuesPerChip)
                {
                    Logger.error(
                        "GraphicAutoDetectData Json 파일에 GPU 항목에 데이터는 7개씩 있어야 한다. - {0}",
                        vendor
                    );
                    return null;
                }

                // Numbers drops the name, so the seven elements give levels 0 to 5. The cast does
                // not check the range: 0 becomes Low, 4 Ultra.
                var levels = Array.ConvertAll(Numbers(entry), level => (OptionQuality)level);
                detection.addData(
                    vendor,
                    new($"{entry[0]}", levels[0], levels[1], levels[2], levels[3], levels[4], levels[5])
                );
            }
        }
        return detection;
    }

    private static void ReadValues(object? categories)
    {
        // Set even when the document has no option values; the table is then empty but not null,
        // which counts as loaded.
        _values = [];
        foreach (var (name, entries) in Members(categories))
            _parseOptionValue(_values, name, entries);
    }

    /// <summary>
    /// An unknown category is skipped as a whole. A bad entry ends its category but keeps the
    /// entries before it, and the other categories are still read.
    /// </summary>
    private static void _parseOptionValue(
        Dictionary<(OptionValueType, OptionQuality), int[]> values,
        string name,
        object[][] entries
    )
    {
        var (type, quality) = (OptionValueType.None, OptionQuality.Low);
        if (!Utility.tryStringToEnum(name, ref type))
        {
            Logger.error("setupGraphicOptionData::OptionValueType 파싱 실패 - {0}", name);
            return;
        }

        foreach (var entry in entries)
        {
            if (entry.Length < 2)
            {
                Logger.error(
                    "setupGraphicOptionData::OptionQuality 파싱 실패 - 옵션 데이터 수가 2개 보다 적다 {0}",
                    name
                );
                return;
            }

            if (!Utility.tryStringToEnum(entry[0] as string, ref quality))
            {
                Logger.error("setupGraphicOptionData::OptionQuality 파싱 실패 - {0}", name);
                return;
            }
            // An entry of "High", 60, 1 is stored as 60, 1 under the category and High. A later
            // entry for the same quality replaces the earlier one.
            values[(type, quality)] = Numbers(entry);
        }
    }

    // Both tables map names to lists of entries, and an entry is a name followed by numbers.
    private static IEnumerable<(string Name, object[][] Entries)> Members(object? table) =>
        (table as Dictionary<string, object> ?? [])
            .Where(member => member.Key != Comment)
            .Select(member => (member.Key, Array.ConvertAll(Elements(member.Value), Elements)));

    /// <summary>
    /// Anything that is not a list becomes an empty array, which the callers' length checks then
    /// reject.
    /// </summary>
    private static object[] Elements(object? array) => array is IList list ? [.. list.Cast<object>()] : [];

    /// <summary>
    /// Skips the leading name. Convert accepts whichever number type the parser produced, and turns
    /// null into 0; text that is not a number throws.
    /// </summary>
    private static int[] Numbers(object[] entry) =>
        [.. entry.Skip(1).Select(value => Convert.ToInt32(value, CultureInfo.InvariantCulture))];
}
