/*
 * Edits a pair of symbol and background, either to found a guild or to change its emblem. SetMode
 * must run before any choice: it stores the mode and the button's action, splits the design rows
 * into two lists and loads the starting emblem. A choice goes from the list through
 * _OnSelectEmblemItem to _SetEmblemData, which writes it to Me.GuildContainer, redraws the preview
 * and updates button and cost. The founding request reads the emblem from that container.
 */
using static ZParam3.ZParamData_Ziv.GuildEmblemType;
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>Composes an emblem from a symbol and a background, for a new guild or for the player's own.</summary>
public sealed class WigGuildEmblemManager : Widget
{
    private Action? _OnClickFuctionCallback;
    private SceneObject _btnEmblem = null!;
    private SceneObject _btnEmblemBg = null!;
    private SceneObject _btnFunction = null!;
    private SceneObject? _btnReset = null;
    private Picture _imgEmblem = null!;
    private Picture _imgEmblemBack = null!;
    private TextInput _tbGuildName = null!;
    private Label _lblCost = null!;
    private Label _lblCostValue = null!;
    private Label _lblFuction = null!;
    private WigGuildEmblemList _wigEmblemList = null!;
    private List<Data_GuildEmblemInfo> _listEmblem = [];
    private List<Data_GuildEmblemInfo> _listEmblemBg = [];
    private Mode _currMode;
    private ListShowType _showType;
    private bool _bEmblemChange;
    /// <summary>
    /// Stays 0 when founding, so that the guild power check in Submit concerns only a change of
    /// emblem.
    /// </summary>
    private int _needGuildPower;

    public enum Mode
    {
        EmblemSelect,
        EmblemChange,
    }

    public enum ListShowType
    {
        Emblem,
        EmblemBack,
    }

    public string GuildName => _tbGuildName.Text;

    private static int Symbol => (int)Me.GuildContainer.Emblem;
    private static int Background => (int)Me.GuildContainer.EmblemBack;
    private bool IsChanging => _currMode == Mode.EmblemChange;
    private List<Data_GuildEmblemInfo> ShownRows => _showType == ListShowType.Emblem ? _listEmblem : _listEmblemBg;

    public void Init() => this.SetShown(true);

    public void SetMode(Mode mode, Action? buttonCallback)
    {
        (_currMode, _OnClickFuctionCallback) = (mode, buttonCallback);
        // The window has two editors, and the one in use must get the choices.
        WigGuildEmblemList.SelectEmblemItemCallback = _OnSelectEmblemItem;
        _btnEmblem.TurnOn();
        var rows = Design.GetAllData_GuildEmblemInfo().Values;
        // Each list leaves out only the other's type, so rows of type GET_Gonfalon stand in both.
        _listEmblem = [.. rows.Where(row => row.EmblemType != (int)GET_Back)];
        _listEmblemBg = [.. rows.Where(row => row.EmblemType != (int)GET_Emblem)];
        if (IsChanging)
        {
            _tbGuildName.Text = MyGuild.GuildName;
            _tbGuildName.GetComponent<TouchBox>()!.Enabled = false;
            (_lblCost.Text, _lblFuction.Text) = (
                T_WINDOW_GUILD_CHANGE_COST.Text(),
                T_WINDOW_GUILD_CHANGE_EMBLEM.Text()
            );
        }
        else
        {
            _tbGuildName.Placeholder = T_GUILD_NAME_LIMIT_DEFAULT.Text();
            _SetCostValue(ServicePrices.Of(_ID_ContentsCostInfo.CostCreateGuild)?.Money ?? 0);
        }
        // Needs the mode and both lists, since founding starts from the first row of each. The
        // list is drawn afterwards so that it marks this emblem.
        _initEmblem();
        _SetEmblemList(ListShowType.Emblem);
    }

    public void Leave()
    {
        this.SetShown(false);
        _btnEmblem.TurnOn();
        // Puts the starting emblem back in the shared container, so that a choice never sent does
        // not linger there.
        _initEmblem();
        _wigEmblemList.Leave();
    }

    public void SetButtonState()
    {
        // A change of emblem keeps the button unusable until something differs; when founding, its
        // state is left alone.
        if (IsChanging)
            _btnFunction.SetUsable(_bEmblemChange, ButtonFace.Accent, why: T_REFUSED_SAME_EMBLEM);
        _btnReset?.SetActive(_bEmblemChange);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnEmblem.HookTab(() => _SetEmblemList(ListShowType.Emblem));
        _btnEmblemBg.HookTab(() => _SetEmblemList(ListShowType.EmblemBack));
        _btnFunction.OnTap(Submit);
        _btnReset?.OnTap(() =>
        {
            _initEmblem();
            _SetEmblemList(_showType);
        });
    }

    private void _initEmblem()
    {
        if (IsChanging)
            _SetEmblemData(MyGuild.EmblemSymbol, MyGuild.EmblemBackground);
        else if (_listEmblem is [var symbol, ..] && _listEmblemBg is [var background, ..])
            _SetEmblemData(symbol.ID, background.ID);
    }

    private void _SetEmblemData(int symbol, int background)
    {
        (Me.GuildContainer.Emblem, Me.GuildContainer.EmblemBack) = (
            (_ID_GuildEmblemInfo)symbol,
            (_ID_GuildEmblemInfo)background
        );
        ShowEmblem(_imgEmblem, _imgEmblemBack, symbol, background);
        // A background of 0 is no difference by itself, since such an emblem is told apart by its
        // symbol. From symbol 3 on background 12, choosing background 14 is a change, and going
        // back to 12 is none.
        _bEmblemChange =
            IsChanging
            && (symbol != MyGuild.EmblemSymbol || (background != MyGuild.EmblemBackground && background != 0));
        SetButtonState();
        if (IsChanging)
            _SetCostValue(_bEmblemChange ? SharedConstants.CHANGE_EMBLEM_GUILD_POWER : 0);
    }

    private void _SetCostValue(int costValue)
    {
        _needGuildPower = IsChanging ? costValue : 0;
        // The price is judged against guild power for a change and against gold for founding.
        _lblCostValue.Text = Formats.Price(costValue, costValue <= (IsChanging ? MyGuild.GuildPower : Holdings.Gold));
    }

    private void _SetEmblemList(ListShowType showType)
    {
        _showType = showType;
        // With background 0 the symbol is the whole emblem, so the background tab looks for the
        // symbol among its own rows, where GET_Gonfalon rows stand too.
        var chosen = showType == ListShowType.Emblem || Background == 0 ? Symbol : Background;
        _wigEmblemList.Init(ShownRows, ShownRows.FindIndex(row => row.ID == chosen));
    }

    /// <summary>
    /// A GET_Gonfalon row makes up the whole emblem and sets the background to 0. Moving from it to
    /// an ordinary symbol needs a background again, hence Guild_Emblem_bg_1; moving to a background
    /// takes the first row of _listEmblem as its symbol.
    /// </summary>
    private void _OnSelectEmblemItem(int idx)
    {
        var row = ShownRows[idx];
        if (row.EmblemType == (int)GET_Gonfalon)
            _SetEmblemData(row.ID, 0);
        else if (_showType == ListShowType.Emblem)
            _SetEmblemData(row.ID, Background != 0 ? Background : (int)_ID_GuildEmblemInfo.Guild_Emblem_bg_1);
        else
            _SetEmblemData(Background != 0 ? Symbol : _listEmblem[0].ID, row.ID);
    }

    private void Submit()
    {
        const CheckValidString Rules =
            CheckValidString.CHECK_EMPTY
            | CheckValidString.CHECK_NUMBER_ON_FIRST
            | CheckValidString.CHECK_SPECIAL_CHARACTER;
        if (MyGuild.GuildPower < _needGuildPower)
        {
            Prompts.Tell(T_GUILD_NEED_GUILD_POWER);
            return;
        }

        var broken = Utility.CheckString(GuildName, Rules);
        if (broken == CheckValidString.CHECK_SPECIAL_CHARACTER)
            Prompts.Notice(T_MB_MESSAGE_NAME_WORD_ERROR);
        else if (broken == CheckValidString.CHECK_NUMBER_ON_FIRST)
            Prompts.Notice(T_MB_MESSAGE_NAME_FIRSTWORD_ERROR);
        else if (broken != CheckValidString.EXCEPTION)
            _OnClickFuctionCallback?.Invoke();
    }
}
