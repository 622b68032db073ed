/*
 * Lists the options of one category, each drawn from a template that suits its form. SetList comes
 * first: it empties the table, adds a row for each offered option and records it in _forms by
 * type. Refresh, Limit and SetAutoDetect then work on those recorded rows without rebuilding them.
 * A change made in a row goes to Apply, which carries it out.
 */
using static ZParam3.ZParamData_Ziv.GameOptionType;
using Category = ZParam3.ZParamData_Ziv.GameOptionCategory;
using Form = ZParam3.ZParamData_Ziv.OptionForm;

namespace ZV.UI;

/// <summary>The options of one category as a list of rows. Every change takes effect and is saved at once.</summary>
public sealed partial class WigOptions : Widget
{
    /// <summary>
    /// Levels run from 0 to 3; Limit uses this as its exclusive upper bound.
    /// </summary>
    private const int QualityLevels = 4;

    /// <summary>
    /// The qualities that automatic detection governs. Their rows are dimmed while it is on, and
    /// changing one by hand turns it off.
    /// </summary>
    private static readonly GameOptionType[] _detected =
    [
        Option_Graphic_Common,
        Option_Graphic_Effect,
        Option_Graphic_Shadow,
        Option_Graphic_PostProcess,
    ];

    /// <summary>
    /// Holds only the rows of the category on show, so a lookup can miss and callers have to allow
    /// for that.
    /// </summary>
    private readonly Dictionary<GameOptionType, OptionForm> _forms = [];
    private SceneObject _templates = null!;
    private Table _grid = null!;
    private ScrollView _scrollView = null!;

    /// <summary>
    /// Replaces all rows. An option of the category is skipped without notice if it is not offered
    /// now or has no matching template.
    /// </summary>
    public void SetList(Category category)
    {
        _grid.RemoveRows();
        _forms.Clear();
        foreach (var row in Design.GetAllData_Options().Values)
        {
            if (
                row.OptionCategory == (int)category
                && IsOffered((GameOptionType)row.OptionType)
                && TemplateFor(row) is { } template
            )
                AddRow(row, template);
        }
        _grid.Reposition();
        ResetScroll();
        if (category != Category.Graphic)
            return;

        Limit(Option_Graphic_GameFrame, Options.getMaximumFrame());
        Limit(Option_Graphic_PostProcess, Options.getMaximumPostProcess());
        // Applies the stored setting once more, since the rows just created are not dimmed yet.
        SetAutoDetect(ValueOf(Option_Graphic_AutoDetect) != 0);
    }

    public void Refresh()
    {
        foreach (var (type, form) in _forms)
            form.Refresh(ValueOf(type));
    }

    public void SetGrid(float paddingY) => _grid.Gap = new(0, paddingY);

    public void ResetScroll() => _scrollView.ResetPosition();

    /// <summary>
    /// Push consent and resolution are read from their own sources; the rest come from the stored
    /// options.
    /// </summary>
    private static int ValueOf(GameOptionType type) =>
        type switch
        {
            Option_Push_Notice or Option_Push_Night => Options.GetRemotePushValue(type),
            Option_Graphic_Resolution => (int)Options.ShownResolution,
            _ => Options.GetOptionValue(type),
        };

    private static bool IsOffered(GameOptionType type) =>
        type switch
        {
            Option_Push_Night => PushOptions.IsInKorea,
            // The consent is the push service's, without which the switch would do nothing.
            Option_Push_Notice => ZaltNotifications.PlayerPushInfo is not null,
            Option_Game_CharacterEscape => OnOpenField && !Hud.HeroHas(_ID_Buff.BUFF_Escape_Cooltime),
            _ => true,
        };

    private OptionForm? TemplateFor(Data_Options row)
    {
        var form = (Form)row.Form;
        // The name is built from the form. A Button with three captions looks for "ButtonRow3",
        // while a form other than the two button ones has no number. Inactive children are
        // searched too, so templates can stay hidden.
        return Utility.findChildComponent<OptionForm>(
            _templates,
            form is Form.Button or Form.SubButton ? $"{form}Row{OptionForm.CaptionsOf(row).Count}" : $"{form}Row",
            includeInactive: true
        );
    }

    private void AddRow(Data_Options row, OptionForm template)
    {
        var type = (GameOptionType)row.OptionType;
        var form = _forms[type] = _grid.AddRow(template);
        form.SceneObject.Name = $"{type}";
        form.Init(row);
        form.Refresh(ValueOf(type));
        form.SetCallback(Apply);
        // Only the resolution can refuse a level, namely one that is not supported; other options
        // accept any index.
        form.SetCheckCallback(
            (_, index) =>
                type != Option_Graphic_Resolution || Options.isSupportedResolution((Options.OptionQuality)index)
        );
        if (row.Dim > 0)
            form.disable();
    }

    /// <summary>
    /// Disables the buttons above the highest allowed level. With most at 1, levels 2 and 3 are
    /// disabled; at 3, none are. A type without a row is passed over.
    /// </summary>
    private void Limit(GameOptionType type, Options.OptionQuality most)
    {
        for (var level = (int)most + 1; level < QualityLevels; level++)
            _forms.GetValueOrDefault(type)?.disableButton(level);
    }

    /// <summary>
    /// The setting is changed first, so the final Refresh shows the values that hold after it.
    /// </summary>
    private void SetAutoDetect(bool on)
    {
        Options.setAutoDetect(on);
        foreach (var type in _detected)
            _forms.GetValueOrDefault(type)?.Dim(on);
        Refresh();
    }
}
