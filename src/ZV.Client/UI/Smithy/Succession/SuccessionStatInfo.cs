/*
 * Fills one stat row with the name, old value, new value and change mark, leaving zeros blank and
 * putting a question mark for a value not yet known.
 */
namespace ZV.UI;

/// <summary>A stat row of the succession's preview and result.</summary>
public sealed class SuccessionStatInfo : StatChangeRow
{
    public void SetInfo(
        _ID_StatInfo statType,
        int statValue_before,
        int statValue_after,
        bool isBaseStat,
        bool useQuestionMark
    )
    {
        string Text(int value) => value == 0 ? "" : Utility.GetStatValueToString(statType, value);

        // The color tells base stats from bonus stats, not a rise from a fall.
        var color = isBaseStat ? Formats.White : Formats.Gain;
        Show(
            Names.Stat(statType),
            Text(statValue_before),
            useQuestionMark ? "?" : Text(statValue_after),
            useQuestionMark ? "" : MarkOf(statValue_before, statValue_after)
        );
        Tint(color, color, color);
    }
}
