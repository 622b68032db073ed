namespace ZV.UI;

/// <summary>The party window: heroes to invite, parties to join, and the player's own party.</summary>
public sealed class WinPartyFind() : WindowBase(ID), IWindow
{
    private const int SHOW_LIST_COUNT = 30;

    // Each of these lists is in the order of the categories.
    private List<SceneObject> _tabs = [];
    private List<SceneObject> _pages = [];
    private List<UIReuseGrid> _grids = [];
    private List<SceneObject> _noList = [];

    private TextInput _inputForFind = null!;
    private SceneObject _objBtnFindExcute = null!;
    private SceneObject _objBtnFindBack = null!;
    private SceneObject _objBtnBack = null!;
    private SceneObject _objBtnPartySetting = null!;
    private SceneObject _objFindGroup = null!;
    private SceneObject _objPartyInfoGroup = null!;
    private Label _labelLvLimit = null!;
    private Label _labelExposure = null!;
    private Label _labelIntroduce = null!;
    private ControllerFilterButton _controller_Filter = null!;

    private DisplayCategory _currentDisplay;
    private FilterType _selectFilterType;
    private bool _raid_Filtering_RecommandParty;
    private bool _finding;

    public static WinID ID => WinID.PartyFind;

    public enum DisplayCategory
    {
        RecommandHero,
        RecommandParty,
        ManagementParty,
    }

    public enum FilterType
    {
        Normal,
        Raid,
        EliteDungeon,
    }

    private bool ListsParties => _currentDisplay == DisplayCategory.RecommandParty;

    public override void InitGotoWidow(params object[]? parms)
    {
        if (parms is [DisplayCategory.RecommandParty or 1, FilterType.Raid or 1, ..])
            (_raid_Filtering_RecommandParty, _selectFilterType) = (true, FilterType.Raid);
    }

    public void Refresh()
    {
        var party = Me.PartyDataContainer;
        if (_currentDisplay == DisplayCategory.RecommandHero)
            DisplayFindRecommandHero(_finding ? party.GetFindList() : party.GetRecommandHeroListDataList());
        else if (ListsParties)
            DisplayFindRecommandParty(_finding ? party.GetFindList() : party.GetRecommandPartyListDataList());
        else
            Show(
                DisplayCategory.ManagementParty,
                party.GetMemberDataList().OrderBy(member => !IsMyHero(member.heroIdx))
            );
    }

    public void DisplayFindRecommandHero(List<PartyData> heroes) =>
        Show(DisplayCategory.RecommandHero, heroes.OrderByDescending(hero => hero.heroIdx).Take(SHOW_LIST_COUNT));

    public void DisplayFindRecommandParty(List<PartyData> parties) =>
        Show(
            DisplayCategory.RecommandParty,
            parties
                .Where(party => party.partyInfo?.PartyInfoBase.MapType == (byte)_selectFilterType)
                .OrderByDescending(party => party.partyIDX)
                .Take(SHOW_LIST_COUNT)
        );

    public void UpdateAllCellData()
    {
        foreach (var grid in _grids.Where(grid => grid.IsInit()))
            grid.UpdateAllCellData();
    }

    public void RefreshPartySettingInfo()
    {
        var hasParty = Me.PartyDataContainer.GetMemberDataList().Count > 1;
        _objBtnPartySetting.SetUsable(hasParty && Me.PartyDataContainer.IsPartyLeader(), why: T_REFUSED_LEADER_ONLY);
        if (!hasParty)
        {
            _labelLvLimit.Text = _labelExposure.Text = _labelIntroduce.Text = Formats.Unknown;
            return;
        }

        var settings = Me.PartyDataContainer.GetPartyInfoBase();
        _labelLvLimit.Text = T_WINDOW_PARTYFIND_MANAGEMENT_PARTY_LIMIT_LV_INFO.Text(
            Math.Max(1, (int)settings.AcceptableLevel)
        );
        _labelExposure.Text = (settings.EnableApply != 0 ? T_PARTY_APPLY_REQUEST : T_PARTY_APPLY_DENY).Text();
        _labelIntroduce.Text = settings.PartyComment;
    }

    public void SetSearchButton(bool isFind)
    {
        _inputForFind.Text = "";
        SetFinding(isFind);
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        if (_raid_Filtering_RecommandParty)
            _currentDisplay = DisplayCategory.RecommandParty;
        else if (Me.PartyDataContainer.IsPartyMember())
            _currentDisplay = DisplayCategory.ManagementParty;
        Load(_currentDisplay);
    }

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        Me.PartyDataContainer.RequestingReadyRecommandPartyList();
        Me.PartyDataContainer.RequestingReadyRecommandHeroList();
        _raid_Filtering_RecommandParty = false;
        CloseExtras();
    }

    public override void OnOpenOtherWindow(WindowBase openOtherWnd)
    {
        if (openOtherWnd is WinChatting)
            Close();
    }

    internal static void OfferKinds(
        ControllerFilterButton filter,
        ControllerFilterButton.Direction direction,
        Action<int> chosen
    )
    {
        filter.AddFilterButton((int)FilterType.Normal, T_WINDOW_PARTYFIND_FILTER_AROUND, chosen);
        filter.AddFilterButton((int)FilterType.Raid, T_WINDOW_PARTYFIND_FILTER_RAID, chosen);
        filter.SetDisplayFilter((int)FilterType.Normal);
        filter.SetFilterDirection(direction);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, tab) in _tabs.Index())
            tab.HookTab(() => Load((DisplayCategory)i));
        _objBtnFindExcute.OnTap(_OnTouchFindExcute);
        _inputForFind.Submitted = _ => _OnTouchFindExcute();
        _objBtnFindBack.OnTap(OnTouchFindBack);
        _objBtnBack.OnTap(Reload);
        _objBtnPartySetting.OnTap(OpenSettings);
        OfferKinds(
            _controller_Filter,
            ControllerFilterButton.Direction.UP,
            kind =>
            {
                _selectFilterType = (FilterType)kind;
                Refresh();
            }
        );
    }

    private void Load(DisplayCategory category)
    {
        CloseExtras();
        if (category == DisplayCategory.RecommandHero)
            Logic.Party.RequestGetRecommendPartyHero(Loaded);
        else if (category == DisplayCategory.RecommandParty)
            Logic.Party.RequestGetRecommendParty(Loaded);
        else
            Loaded();

        void Loaded()
        {
            _currentDisplay = category;
            OnTouchFindBack();
        }
    }

    private void Show(DisplayCategory category, IEnumerable<PartyData> entries)
    {
        var index = (int)category;
        _currentDisplay = category;
        _tabs[index].TurnOn();
        _pages.ShowOnly(index);
        _grids[index].SetItems(PartyListCellData.Of(entries));
        _noList[index].SetActive(_grids[index].MaxCellData == 0);

        _objFindGroup.SetActive(category != DisplayCategory.ManagementParty);
        _objPartyInfoGroup.SetActive(category == DisplayCategory.ManagementParty);
        _inputForFind.Placeholder = (
            ListsParties ? T_WINDOW_PARTYFIND_PARTY_SEARCH : T_WINDOW_PARTYFIND_HERO_SEARCH
        ).Text();
        _controller_Filter.SetShown(ListsParties);
        _controller_Filter.SetDisplayFilter((int)_selectFilterType);
        RefreshPartySettingInfo();
    }

    private void SetFinding(bool finding)
    {
        _finding = finding;
        _objBtnFindExcute.ShowInsteadOf(_objBtnFindBack, !finding);
    }

    private void _OnTouchFindExcute()
    {
        var text = _inputForFind.Text;
        if (text == "")
        {
            Prompts.Tell(T_REFUSED_WRITE_FIRST);
            return;
        }

        if (Utility.HasSpecialCharacter(text))
        {
            Prompts.Notice(ListsParties ? T_MB_MESSAGE_NAME_WORD_ERROR : T_MB_MESSAGE_FRIENDNAME_ONLY_LETTER);
            return;
        }

        SetFinding(true);
        Me.PartyDataContainer.ClearFindList();
        if (ListsParties)
            Logic.Party.RequestFindPartyByComment(text);
        else
            Logic.Party.RequestFindPartyHeroByName(text);
    }

    private void OnTouchFindBack()
    {
        SetSearchButton(false);
        Refresh();
    }

    private void Reload()
    {
        if (_finding)
            _OnTouchFindExcute();
        else
            Load(_currentDisplay);
    }

    private void OpenSettings()
    {
        var settings = WorldScreen.Window(WinID.PartySetting);
        settings?.addCloseCallback(_ => RefreshPartySettingInfo());
        settings?.Open();
    }

    private void CloseExtras()
    {
        _controller_Filter.SetActive_FilterButtons(false);
        WorldScreen.CloseWindow(WinID.PartySetting);
    }
}
