namespace ZV.UI;

/// <summary>
/// The bag's summary of the hero, with sheets of personal details, stats and battle-power bonuses that slide in.
/// </summary>
public sealed partial class WigInvenHeroBaseStat : Widget
{
    private const float HelpOffset = 22;
    private const int ExplanationPadding = 15;
    private const float BP_BONUS_STAT_INFO_DROP_Max_Y = 1040;

    private static readonly ValueNotification.Type[] _watched =
    [
        ValueNotification.Type.Dia,
        ValueNotification.Type.Gold,
        ValueNotification.Type.AllianceCoin,
        ValueNotification.Type.GuildCoin,
        ValueNotification.Type.Ruby,
        ValueNotification.Type.FieldBossCoin,
        ValueNotification.Type.FriendPoint,
        ValueNotification.Type.Mileage,
    ];

    private SceneObject TitleObj = null!;
    private Label _BattlePowerLabel = null!;
    private Label _heroName = null!;
    private Label _Level = null!;
    private Label _labelAwakenLevel = null!;
    private Label _ExpLabel = null!;
    private Label _label_ClassName = null!;
    private Label _Title = null!;
    private Label _Guild = null!;
    private Label _Alliance = null!;
    private Label _BotOffense = null!;
    private Label _BotDefence = null!;
    private SceneObject _objAwakenGroup = null!;
    private ProgressBar _ExpProgressbar = null!;
    private Sprite _expFill = null!;
    private List<UIHaveCurrencyItem> _haveCurrencyList = [];
    private Sprite _objSimpleExplanation = null!;
    private Label _labelSimpeExplanation = null!;
    private SceneObject _objBackShield = null!;
    private List<StatInfo> _statInfoList = [];
    private SceneObject _statHelpButton = null!;
    private StatLimitInfo _stat_limit_info = null!;
    private UIReuseGrid _battlePowerBonusInfoGrid = null!;

    public void SetHeroInfo(HeroRef mainHero)
    {
        _heroName.Text = MyHeroData.HeroName;
        var awakened = Me.CurrentHeroTotalLevel >= Logic.Account.GetHeroMaxLevel();
        _Level.Show(awakened ? null : T_LOBBY_LEVEL.Text(Me.CurrentHeroTotalLevel));
        _objAwakenGroup.SetActive(awakened);
        _labelAwakenLevel.Text = $"{Me.AwakenData.AwakenLevel}";
        _expFill.ShowExpKind(awakened);
        _ExpProgressbar.Value = WorldScreen.Main?.WigExpAndPhoneInfo?.GetHeroExpSliderValue() ?? 0;
        _ExpLabel.Text = $"{Formats.CutPercent(_ExpProgressbar.Value):0.##}%";
        _label_ClassName.Text = Logic.Heroes.GetHeroClassName(Me.CurrentHeroID, MyHeroData.SecondClassID);
        _Title.Text = Me.TitleContainer.GetCurrentTitle()?.Name ?? T_COMMON_NOTHING.Text();
        _Guild.Text = Me.GuildContainer.HasGuild ? Me.GuildContainer.MyGuildData.GuildName : "";
        _Alliance.Text = Me.CurrentAlliance.Title;
    }

    public void SetCurrency() =>
        _haveCurrencyList.ForEach(cell => cell.SetCurrencyCount(Holdings.Of(cell.GetCurrencyType())));

    public void SetBattlePower(long stat)
    {
        _BattlePowerLabel.Text = Formats.Grouped(stat);
        _statInfoList.Find(row => row.GetStatType == STAT_BattlePower)?.SetValue(stat);
    }

    public void SetStats(UnitStat heroStat)
    {
        _BotOffense.Text = Formats.Grouped(heroStat.getStat(STAT_Attack));
        _BotDefence.Text = Formats.Grouped(heroStat.getStat(STAT_Defence));
        foreach (var row in _statInfoList)
        {
            row.SetValue(Math.Max(0, heroStat.getStat(row.GetStatType)));
            if (Design.GetData_StatInfo(row.GetStatType)?.LimitValue >= 1)
            {
                row.AttachHelpButton(_statHelpButton, ShowLimit);
                row.ActiveHelpButton();
            }
        }

        SetBattlePower(MyHero?.GetBattlePowerSync() ?? 0);
        Logic.Heroes.ReqBPBonusAbilityIndex(MarkBonusStep);
    }

    public bool CloseSimpleExplanation()
    {
        var wasShown = _objBackShield.ActiveSelf;
        _objBackShield.SetActive(false);
        _objSimpleExplanation.SetShown(false);
        return wasShown;
    }

    public override void OnOpenWindowDone()
    {
        foreach (var cell in _haveCurrencyList)
            cell.GetChargeButton()
                ?.SetShown(CurrencyContainer.GetCostTypeInfo(cell.GetCurrencyType()) is { TabNum: not 0 });
        _stat_limit_info.SetShown(false);
    }

    public override void OnCloseWindowDone() => CloseDropInfo();

    public override void Remove()
    {
        Array.ForEach(_watched, type => ValueNotification.Unregister(type, ChangeCurrency));
        base.Remove();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        HookSheets();
        TitleObj.OnTap(() => WorldScreen.Open(WinID.Title, WinID.Bag));
        _objBackShield.OnTap(() => CloseSimpleExplanation(), offset: false, sound: false);
        foreach (var cell in _haveCurrencyList)
        {
            cell.InitTexture();
            if (cell.GetEnableCharge())
                cell.GetChargeButton()?.SceneObject.OnTap(() => Charge(cell.GetCurrencyType()));
            cell.SceneObject.OnTap(() => Explain(cell), offset: false);
        }

        Array.ForEach(_watched, type => ValueNotification.Register(type, ChangeCurrency));
    }

    private static void Charge(CurrencyType type)
    {
        DetailPopups.CloseEquipment();
        WorldScreen.TopWindow?.Close();
        if (CurrencyContainer.GetCostTypeInfo(type) is { } row)
            Logic.Shop.OpenAt(row.ShopBase, row.TabNum - 1);
    }

    private void ChangeCurrency(int amount)
    {
        if (!IsDestroyed)
            SetCurrency();
    }

    private void Explain(UIHaveCurrencyItem cell)
    {
        _objSimpleExplanation.Transform.Position = cell.GetIconCenterPosition();
        _objSimpleExplanation.SetShown(true);
        _objBackShield.SetActive(true);
        _labelSimpeExplanation.Text = StringTable.GetString(
            CurrencyContainer.GetCostTypeInfo(cell.GetCurrencyType())?.Desc ?? 0
        );
        _objSimpleExplanation.Height = _labelSimpeExplanation.Height + ExplanationPadding;
        _labelSimpeExplanation.Transform.SetLocalPositionY(_objSimpleExplanation.Height / 2);
    }

    private void ShowLimit(SceneObject button, _ID_StatInfo stat)
    {
        _stat_limit_info.SetShown(true);
        _stat_limit_info.Transform.Position = button.Transform.Position;
        _stat_limit_info.Transform.LocalPosition += Vector3.UnitX * HelpOffset;
        _stat_limit_info.SetInfo(Names.Stat(stat), Formats.Grouped(Design.GetData_StatInfo(stat)?.LimitValue ?? 0));
    }

    private void MarkBonusStep(int step)
    {
        if (IsDestroyed)
            return;

        var grid = _battlePowerBonusInfoGrid;
        grid.SetItems(
            Design
                .GetAllData_BattlePowerBonusReward()
                .Values.Select((row, i) => new BattlePowerBonusStatCellData(row, i + 1 == step))
        );
        if (grid.m_ScrollView is not { } view)
            return;

        view.ResetPosition();
        if (step >= 1 && step <= grid.MaxCellData)
            view.MoveRelative(
                Vector3.UnitY * Math.Min((step - 1) / grid.m_Column * grid.m_cellHeight, BP_BONUS_STAT_INFO_DROP_Max_Y)
            );
    }
}
