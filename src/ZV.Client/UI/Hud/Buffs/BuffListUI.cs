/*
 * Shows the hero's buffs as a short row of icons and, when opened, as a detailed panel together
 * with the ranker gifts. Callers pass in buff lists; Arrange thins and sorts them, and icons made
 * once in OnCreate display them. ShowAllBuff and HideAllBuff open and close the panels through
 * ShowPanels, which also deals with the back key and the tap outside. One tooltip serves both
 * kinds of buff, and buffTooltipType tells lateUpdate which lookup keeps it current.
 */
namespace ZV.UI;

/// <summary>The hero's buffs: a row of icons, and two panels that open under it.</summary>
public sealed partial class BuffListUI() : ManagedBehaviour(UpdateType.LateUpdate), IEscapeKeyListener
{
    private const int BUFF_DETAIL_COUNT = 15;
    private const int PanelItemDepth = 11;
    private const float NORMAL_BUFF_TOOTIP_POS_X = -6;
    private const float SIMPLE_BUFF_TOOTIP_POS_Y = -70;
    private const float DETAIL_BUFF_TOOTIP_POS_Y = -298;

    private BuffItem _itemTemplate = null!;
    private BuffTooltipUI _tooltip = null!;
    private SceneObject _noBuffs = null!;
    private SceneObject _detail_obj = null!;
    private Grid _simple_grid = null!;
    private Grid _detail_grid = null!;

    [Runtime]
    private List<BuffItem> _simple_buff_List = [];

    [Runtime]
    private List<BuffItem> _detail_buff_List = [];
    private EscapeListenerInfo? _escape;
    /// <summary>
    /// What AddClick returned for the tap that closes the panels, kept for RemoveClick; 0 while
    /// none is registered.
    /// </summary>
    private int _touchPriority;
    private Action? _callback_close;
    private BuffTooltipType buffTooltipType;

    /// <param name="buffCount">Counts those that the row has no room for as well.</param>
    public void RefreshBuff(List<Buff.Base> buffList, out int buffCount)
    {
        // Arrange walks the list from its end, so of two equally long buffs of one skill the later
        // entry stays. The sort is stable and puts false before true. With A at 5 s, B at 9 s and
        // A at 8 s, the reversed order is A 8, B 9, A 5; the last is dropped and A 8, B 9 remain.
        // An awakening bonus anywhere in the list would move to the front.
        var buffs = Arrange(buffList);
        buffCount = buffs.Count;
        BuffItem.ShowAll(_simple_buff_List, _simple_grid, buffs, showTime: false);
    }

    public void RefreshDetailList(List<Buff.Base> buffList)
    {
        var buffs = Arrange(buffList);
        _noBuffs.SetActive(buffs.Count == 0);
        BuffItem.ShowAll(_detail_buff_List, _detail_grid, buffs, showTime: true);
    }

    /// <summary>The panels of buffs and gifts are open.</summary>
    public bool IsShowAllBuff() => _detail_obj.ActiveSelf;

    public void SetCloseCallback(Action? callback) => _callback_close = callback;

    public void ShowAllBuff()
    {
        // ShowPanels has to come first: it removes the registered tap and zeroes _touchPriority,
        // which would undo the AddClick below.
        ShowPanels(true);
        _touchPriority = CameraControlArea.AddClick(HideAllBuff);
    }

    public void HideAllBuff()
    {
        ShowPanels(false);
        _callback_close?.Invoke();
    }

    public void OnTouchEscapeKey()
    {
        // The key closes one layer at a time: the tooltip first, and the panels on the next press.
        if (_tooltip.IsActive())
            _tooltip.Hide();
        else
            HideAllBuff();
    }

    public override void lateUpdate(float elapsed_time)
    {
        // HeroBuffOf gives null when there is no hero or the buff has ended, and Follow then
        // closes the tooltip. The type has to be checked because ParentsID holds a parent skill
        // for one kind and a ranker buff for the other.
        if (_tooltip.IsActive() && buffTooltipType == BuffTooltipType.noraml)
            _tooltip.Follow(HeroBuffOf(_tooltip.ParentsID));
        else if (_tooltip.IsActive() && buffTooltipType == BuffTooltipType.rankerBuff)
            FollowRankerBuff();
        // Runs whether or not a tooltip is open, since the wait on the deploy button goes on
        // regardless.
        CountDownDeploy(elapsed_time);
    }

    protected override void OnCreate()
    {
        _detail_buff_List = BuffItem.Create(
            _itemTemplate,
            _detail_grid,
            BUFF_DETAIL_COUNT,
            _touchBuff,
            _destroyBuff,
            PanelItemDepth
        );
        _simple_buff_List = BuffItem.Create(
            _itemTemplate,
            _simple_grid,
            Config.DisplayBuffCount,
            _touchBuff,
            _destroyBuff
        );
        CreateRankerPanel();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        buffTooltipType = BuffTooltipType.None;
        _tooltip.Hide();
        Logic.ActiveSkill.CheckBuff();
    }

    // One buff for each skill, the one that lasts longest; the awakening bonus first, then the newest.
    private static List<Buff.Base> Arrange(List<Buff.Base> buffs) =>
        [
            .. Enumerable
                .Reverse(buffs)
                .Where(buff =>
                    !buffs.Exists(other =>
                        other.Property.ParentSkillID == buff.Property.ParentSkillID
                        && other.GetRemainTime() > buff.GetRemainTime()
                    )
                )
                .DistinctBy(buff => buff.Property.ParentSkillID)
                .OrderBy(buff => buff.Property.ID != _ID_Buff.BUFF_Awaken_Bonus),
        ];

    // The longest from its start, which need not be the one with the most time left, whose icon is shown.
    private static Buff.Base? HeroBuffOf(int parentSkill) =>
        MyHero
            ?.getBuffManager()
            .getAllBuff()
            .Where(buff => (int)buff.Property.ParentSkillID == parentSkill)
            .Reverse()
            .MaxBy(buff => buff.Property.Duration);

    /// <summary>
    /// Used for opening and closing alike. The tooltip closes either way, because its height on the
    /// screen depends on whether the panels are open. The gift panel appears only if its content is
    /// offered at present.
    /// </summary>
    private void ShowPanels(bool shown)
    {
        _tooltip.Hide();
        _detail_obj.SetActive(shown);
        _ranker_buff_obj.SetActive(shown && ContentsGate.IsOffered(ContentName.CN_RankBonusReward));
        BackKey.Hold(ref _escape, this, shown);
        CameraControlArea.RemoveClick(_touchPriority);
        _touchPriority = 0;
    }

    private void _touchBuff(int parentsID)
    {
        // A second tap on the same icon ends here, with the tooltip closed. So does a tap on a
        // buff that the hero no longer has.
        if (_tooltip.HideIfShowing(parentsID) || HeroBuffOf(parentsID) is not { } buff)
            return;

        buffTooltipType = BuffTooltipType.noraml;
        _tooltip.Describe(buff);
        _tooltip.SetPositionXY(
            NORMAL_BUFF_TOOTIP_POS_X,
            IsShowAllBuff() ? DETAIL_BUFF_TOOTIP_POS_Y : SIMPLE_BUFF_TOOTIP_POS_Y
        );
    }

    private void _destroyBuff(int id) => _tooltip.HideIfShowing(id);
}
