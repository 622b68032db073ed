/*
 * Holds the parts and the filling that dungeon result screens share. A derived screen calls
 * Present, which stores the data and callbacks, picks the block of gains and fills title, rank,
 * tickets, experience bar and goods. Then _SetAniData starts the counters and clips that Present
 * has prepared, so the order of the two calls matters. While the screen lives it listens for the
 * escape key, which leads to the derived screen's _OnExit.
 */
namespace ZV.UI;

/// <summary>What the screens at the end of a dungeon run have in common.</summary>
public abstract partial class DungeonResult : Behaviour, IEscapeKeyListener
{
    private const string Effects = "FX_UI_Dungeon_";
    private const int RESULT_TEXT_BASE_WIDTH = 480;
    private const int RESULT_TEXT_WIDTH_TYPE1 = 550;
    private const int RESULT_TEXT_WIDTH_TYPE2 = 600;

    // The title's picture is a sheet of four rows.
    private static readonly Rect _clearTitle = new(0, 0.75f, 1, 0.25f);
    /// <summary>
    /// Each row is a quarter of the sheet's height, so the fail title lies directly next to the
    /// clear one, at 0.5 instead of 0.75.
    /// </summary>
    private static readonly Rect _failTitle = new(0, 0.5f, 1, 0.25f);

    protected Data _resultData = new();
    protected EscapeListenerInfo? _escapeInfo;
    protected Sprite _spriteTimeOver = null!;
    protected Label _labelDungeonName = null!;
    protected ResultGains _resultGroup1 = null!;
    protected ResultGains _resultGroup2 = null!;

    private Picture _textureResultText = null!;
    private Sprite _spriteRank = null!;
    private Sprite _spriteNewRecord = null!;
    private SceneObject? _spriteIsHotTime = null;
    private AutoIncreaseNumber _labelPlayTime = null!;
    private Label _labelCurrency = null!;
    private Picture _textureCurrencyIcon = null!;

    protected bool IsClear => _resultData.DisplayType == DisplayType.Clear;
    /// <summary>
    /// Must use the same limit as ResultGains.Choose, or the counters would run in the hidden
    /// block: a beyond gain of 0 picks the first, 1 the second.
    /// </summary>
    protected ResultGains Gains => _resultData.GainBeyondExp < 1 ? _resultGroup1 : _resultGroup2;
    /// <summary>
    /// Looked up anew at each access. An unknown ID gives an empty row, so callers need no null
    /// check.
    /// </summary>
    protected Data_DungeonInfo Dungeon => Design.GetData_DungeonInfo(_resultData.DungeonID) ?? new();

    public void OnTouchEscapeKey() => _OnExit();

    protected abstract void _OnExit();

    protected override void OnCreate()
    {
        WorldScreen.CloseWindows(WinID.PowerSave);
        _spriteNewRecord.ShowLocalized(_ID_ResourceLocalization.RL_NewRecord);
    }

    protected override void OnStart()
    {
        Manager.RecalculatePanelDepth(SceneObject);
        // The handle is kept because BackKey.Release needs it, both on destruction and when a
        // derived screen leaves early.
        _escapeInfo = BackKey.Listen(this);
    }

    protected override void OnDestroy() => BackKey.Release(ref _escapeInfo);

    /// <summary>Fills the screen; <see cref="_SetAniData"/> then sets it going.</summary>
    protected void Present(Data data, Action? titleEnded, Action<int>? levelUp, Action<int>? awakenLevelUp)
    {
        // Comes first, because Dungeon, IsClear, Gains and the Show methods below read
        // _resultData.
        _resultData = data;
        _clearOrFailAniEndCallback = titleEnded;
        _levelupFXCallback = levelUp;
        _awakenLevelupFXCallback = awakenLevelUp;
        var dungeon = Dungeon;
        _spriteIsHotTime?.SetActive(
            Hud.HeroHas(_ID_Buff.BUFF_HotTime_ExpBoost) || Hud.HeroHas(_ID_Buff.BUFF_HotTime_GoldBoost)
        );
        ResultGains
            .Choose(_resultGroup1, _resultGroup2, data.GainBeyondExp)
            .Prepare(
                data.GainGold,
                data.GainExp,
                data.GainBeyondExp,
                Hud.HeroHas(_ID_Buff.BUFF_HotTime_BeyondExpBoost)
            );

        _labelDungeonName.Text = Names.DungeonHeading(dungeon.ID);
        // A run that ran out of time shows the dungeon's limit instead of the measured time. The
        // limit is in seconds and PlayTime in milliseconds, so 180 becomes 180000.
        if (data.IsTimeOver)
            data.PlayTime = dungeon.TimeOverTime * (int)TimeSpan.MillisecondsPerSecond;
        // Only sets the target; the count begins when _SetAniData or the end of the RANK step
        // calls Increase.
        _labelPlayTime.SetData(Utility.FullSeconds(data.PlayTime), ResultGains.CountSeconds);
        (_spriteNewRecord.Enabled, _spriteTimeOver.Enabled) = (data.NewRecord, data.IsTimeOver);

        ShowTitle();
        ShowRank(dungeon);
        ShowTickets(dungeon);
        PrepareBar();
        ShowGoods();
    }

    private void ShowTitle()
    {
        _textureResultText.ShowLocalized(_ID_ResourceLocalization.RL_Dungeon);
        _textureResultText.UvRect = IsClear ? _clearTitle : _failTitle;
        // Russian gets a wider picture, and a wider one still for the fail title: 550 and 600
        // instead of 480.
        _textureResultText.Width =
            (LanguageType)Config.LanguageType != LanguageType.LT_Russian ? RESULT_TEXT_BASE_WIDTH
            : IsClear ? RESULT_TEXT_WIDTH_TYPE1
            : RESULT_TEXT_WIDTH_TYPE2;
        new InterfaceEffect(Effects + (IsClear ? "Clear" : "Fail"), InterfaceEffect.Behind).Show(
            _textureResultText,
            parent: Transform
        );
    }

    private void ShowRank(Data_DungeonInfo dungeon)
    {
        _spriteRank.SetShown(dungeon.IsRank >= 1);
        // Dungeons without a rank keep the sprite hidden and play no rank effect.
        if (dungeon.IsRank < 1)
            return;

        _spriteRank.SpriteName = DungeonHelper.GetRankSpriteName(_resultData.Rank);
        // S and no rank have effects of their own; the ranks between share the normal one.
        var effect = _resultData.Rank switch
        {
            ClearRankType.Rank_S => "Rank_S",
            ClearRankType.Rank_None => "Rank_F",
            _ => "Rank_Normal",
        };
        new InterfaceEffect(Effects + effect).Show(_spriteRank);
    }

    private void ShowTickets(Data_DungeonInfo dungeon)
    {
        const int IconGap = 6;

        // An entry cost below 1 means that no ticket is needed, and both the count and its icon
        // are hidden.
        var ticket = dungeon.EnterCost < 1 ? null : CurrencyContainer.GetCostTypeInfo(DungeonEntry.TicketOf(dungeon));
        _labelCurrency.SetShown(ticket is not null);
        _textureCurrencyIcon.SetShown(ticket is not null);
        if (ticket is null)
            return;

        _labelCurrency.Text = $"{_resultData.CurrentRemainCurrency}/{ticket.ChargeCount}";
        // An icon name in the result data takes precedence; null or empty falls back to the
        // ticket's own icon.
        _textureCurrencyIcon.ShowIcon(_resultData.EnterCurrencyIconName is { Length: > 0 } icon ? icon : ticket.Icon);
        // Depends on the text set above, since its printed width moves the icon left: label at
        // 100, width 60 and gap 6 put it at 34.
        _textureCurrencyIcon.Transform.SetLocalPositionX(
            _labelCurrency.Transform.LocalPosition.X - _labelCurrency.PrintedSize.X - IconGap
        );
    }
}
