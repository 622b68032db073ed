/*
 * Keeps the chat languages as a bit mask in which a language's enum value is its bit number.
 * OnCreate adds a row for the player's own language, then the other offered ones, then one for all
 * the rest. Save turns the ticks back into a mask, stores it and has the chat apply it; until then
 * no tick has any effect.
 */
namespace ZV.UI;

/// <summary>Chooses the languages whose chat lines are shown.</summary>
public sealed class WinOptionChat() : WindowBase(ID), IWindow
{
    /// <summary>
    /// Marks the row of the player's own language. Being negative it has no bit and counts as
    /// shown.
    /// </summary>
    private const int OwnLanguage = -1;
    /// <summary>
    /// Sets all bits from 0 up to LT_Other. If that were 3, 2 &lt;&lt; 3 is 16 and the mask 15.
    /// </summary>
    private const int AllLanguages = (2 << (int)LanguageType.LT_Other) - 1;

    [Runtime]
    private readonly List<OptionChatItem> _option_chat_item_list = [];
    private Grid _grid = null!;
    private OptionChatItem _prefab_item = null!;
    private SceneObject _btn_ok = null!;

    public static WinID ID => WinID.OptionChat;

    protected override bool DimsScreen => true;

    /// <summary>
    /// With a filter of 5, types 0 and 2 are shown and type 1 is not.
    /// </summary>
    public static bool GetLanguageFilterSetting(int type, int filter_setting) =>
        type < 0 || (filter_setting & (1 << type)) != 0;

    protected override void OnCreate()
    {
        base.OnCreate();
        _btn_ok.OnTap(Save);
        Options.TranslateLanguageType(Config.MyLanguageCode, out var own);
        Add(OwnLanguage, T_OPTION_FILTER_BUTTON_MYLANGUAGE.Text(), dim: true);
        // The player's language is left out here because it already has the first row.
        foreach (var row in WigLanguageOptions.Offered.Where(row => row.Type != (int)own))
            Add(row.Type, row.Language, dim: false);
        Add((int)LanguageType.LT_Other, T_OPTION_FILTER_BUTTON_OTHERLANGUAGE.Text(), own == LanguageType.LT_Other);
        _grid.Reposition();
    }

    private void Add(int type, string name, bool dim)
    {
        var row = _grid.AddRow(_prefab_item);
        row.SetData(type, name, GetLanguageFilterSetting(type, Config.LanguageFilter), dim);
        _option_chat_item_list.Add(row);
    }

    /// <summary>
    /// With LT_Other ticked, the mask starts full and loses the unticked rows, so languages without
    /// a row count as shown. If LT_Other were 3 and only row 1 unticked, 15 becomes 13.
    /// </summary>
    private void Save()
    {
        // The own row is skipped below, so its real bit is set here.
        var bits = Options.TranslateLanguageType(Config.MyLanguageCode, out var own) ? 1 << (int)own : 0;
        foreach (
            var row in _option_chat_item_list.Where(row =>
                row.GetLanguageType() != OwnLanguage && row.GetCurrentState()
            )
        )
            bits |= 1 << row.GetLanguageType();

        // The other languages are all those without a row of their own.
        if (GetLanguageFilterSetting((int)LanguageType.LT_Other, bits))
            bits = _option_chat_item_list
                .Where(row => !row.GetCurrentState())
                .Aggregate(AllLanguages, (read, row) => read & ~(1 << row.GetLanguageType()));
        Options.SetLanguageFilter(bits);
        ChatManager.Instance.ApplySimpleChatOption();
        ChatManager.Instance.ApplyWinChatOption();
        Close();
    }
}
