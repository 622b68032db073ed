/*
 * Writes a stat's name and value into two labels and sets a front icon; the typed overload turns
 * the stat into texts and passes them on.
 */
namespace ZV.UI;

/// <summary>A stat line of the promotion panels.</summary>
public sealed class WingStatItem : Component
{
    public const string AddedIcon = "icon_lock_4";

    private Label _statName = null!;
    private Label _statValue = null!;
    /// <summary>
    /// May be absent, and then the icon name is ignored.
    /// </summary>
    private Sprite? _compareImg = null;

    public void SetStat(WingStatInfo stat, string frontIconName)
    {
        var (name, value) = stat.StatType.Texts(stat.Value);
        SetStat(name, value, frontIconName);
    }

    public void SetStat(string name, string value, string frontIconName)
    {
        (_statName.Text, _statValue.Text) = (name, value);
        _compareImg?.SpriteName = frontIconName;
    }
}
