/*
 * Builds a button for each offered language and, once the player confirms a choice, stores it and
 * restarts the game. Refresh has to run before anything is shown: it rebuilds the buttons and
 * drops the pending choice. A tap only records the language in _select, which the change button
 * reads later, so leaving the page changes nothing.
 */
namespace ZV.UI;

/// <summary>Chooses the language of the game, which then restarts.</summary>
public sealed class WigLanguageOptions : Widget
{
    private readonly Dictionary<LanguageType, OptionButton> _dicBtn = [];
    private OptionButton _buttonPrefab = null!;
    private Grid _grid = null!;
    private SceneObject _changeButton = null!;
    private SceneObject? _btnChatLang = null;
    private LanguageType? _select;

    /// <summary>
    /// Drops rows without a name and blocked languages. The query is lazy, so the filter runs again
    /// at each enumeration; the chat filter window builds its rows from it too.
    /// </summary>
    internal static IEnumerable<Data_SupportLanguage> Offered =>
        Design
            .GetAllData_SupportLanguage()
            .Values.Where(row => row.Language != "" && !ContentsFilter.IsBlock_Language((LanguageType)row.Type));

    public void Refresh()
    {
        _dicBtn.Clear();
        _select = null;
        _grid.Fill(
            _buttonPrefab,
            Offered,
            (button, row) =>
            {
                var type = (LanguageType)row.Type;
                var isCurrent = row.Type == Config.LanguageType;
                _dicBtn[type] = button;
                button.SetLabel(row.Language);
                button.SetLabelColor(isCurrent);
                // The current language gets no callback, so _select can only hold a different one
                // and a restart always means a change.
                button.SetCallback(isCurrent ? null : _ => Choose(type));
                button.GetComponent<Sprite>()?.SpriteName = isCurrent ? "window_select_4" : "window_07";
            }
        );
        _changeButton.SetUsable(_dicBtn.Count > 1, ButtonFace.Accent, why: T_REFUSED_ONLY_LANGUAGE);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _changeButton.OnTap(AskToChange);
        _btnChatLang?.OnTap(() => WorldScreen.Open(WinID.OptionChat));
    }

    private void Choose(LanguageType picked)
    {
        _select = picked;
        foreach (var (type, button) in _dicBtn)
            button.SetSelect(type == picked, labelColor: false);
    }

    private void AskToChange()
    {
        if (_select is not { } language)
        {
            Prompts.Notice(T_REFUSED_CHOOSE_LANGUAGE);
            return;
        }

        Prompts.Ask(
            T_WINDOW_OPTIONS_LANGUAGE_POPUP_TITLE,
            T_WINDOW_OPTIONS_LANGUAGE_POPUP_DESC,
            () =>
            {
                // Read before the new language is set, because the restart is told which language
                // is being left.
                var before = (LanguageType)Config.LanguageType;
                Options.SetLanguageType(language);
                Main.RestartOnLanguageOption(before);
            },
            yes: T_COMMON_CONFIRM,
            no: T_COMMON_CANCEL
        );
    }
}
