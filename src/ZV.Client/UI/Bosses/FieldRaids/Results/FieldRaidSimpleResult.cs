/*
 * Presents the outcome of a field raid or a guild raid, then takes itself off the screen. Either
 * Show calls Begin, which stores the closing action, fills the shared widgets and sets up the
 * animation, and then adds what is particular to its kind of raid. The animation drives the rest:
 * it is held after SHOW_RESULT, resumed by a timer, and its last step destroys the panel.
 */
using Shared;

namespace ZV.UI;

/// <summary>The panel that stands over the field for half a minute after a field raid or a guild raid.</summary>
public sealed class FieldRaidSimpleResult : Behaviour
{
    private const float HoldSeconds = 30;
    private const int ItemViewDepth = 999;

    private Sprite _victroyImg = null!;
    private SceneObject _failImg = null!;
    private Label _title = null!;
    private Label _guildDungeonRewardNotice = null!;
    private Label _labelDamageDeal = null!;
    private Label _labelDamageDealTitle = null!;
    private Picture _bossKillIcon = null!;
    private Label _bossKilled = null!;
    private SceneObject _objConquerIcon = null!;
    private Label _labelConquerOrDamageListTitle = null!;
    private Picture _texutreListTitleIcon = null!;
    private DungeonResult_AnimationController _animationController = null!;
    private ClipPlayer _animation = null!;
    private Grid _emblemGrid = null!;
    private Grid _slotGrid = null!;
    private List<ItemSlot> _slotList = [];
    private List<FieldRaidResultRankItem> _rankList = [];
    /// <summary>
    /// Run from DestroyResult or from OnDestroy, whichever comes first. It is passed by reference
    /// so that OneShot can clear it and the second call finds nothing to run.
    /// </summary>
    private Action? _actionWhenDestroy;

    /// <summary>
    /// The values are passed to the animation controller as step numbers, so their order must
    /// follow the steps of the clip.
    /// </summary>
    public enum ANI_STEP
    {
        SHOW_UI,
        SHOW_RESULT,
        MAINTAIN_SHOW,
        DISAPPEAR_UI,
    }

    /// <summary>
    /// Damage, stamp, ranks and rewards are those of the player's current realm.
    /// </summary>
    public void Show(RaidBossResult result, BossEventInfo info, Action? onDestroy)
    {
        var side = RaidSide.Mine(result);
        Begin(onDestroy, T_WINDOW_FIELDRAID_SIMPLERESULT_REWARD, result.isClear, side.IsConqueror);
        (_labelDamageDealTitle.Text, _labelDamageDeal.Text) = (
            RaidLook.DamageTitle(side.Realm),
            Formats.Percent(side.Share)
        );
        _victroyImg.SpriteName = side.Stamp;
        _objConquerIcon.SetActive(side.HeroConquered);
        // Begin has already arranged this grid, but the conquest icon has been switched since,
        // which changes the number of emblems in it.
        _emblemGrid.Reposition();
        side.ShowRanks(_rankList);
        side.ShowRewards(_slotList, ItemViewDepth);
        _slotGrid.Reposition();
    }

    /// <summary>
    /// A guild raid has no realms and no conquest, so the ranking is headed as one of damage and
    /// the share is the player's own.
    /// </summary>
    public void Show(GuildDungeonResult result, Action? onDestroy)
    {
        Begin(onDestroy, T_COMMON_REWARD, result.isClear, conquered: false);
        // A hero who isn't in the ranking counts as 0 damage, which gives 0 percent. With 1,234
        // damage and a boss of 10,000 the share is 12.34.
        var mine = result.rankDatas.Find(entry => IsMyHero(entry.HeroDisplayData.HIDX))?.Damage ?? 0;
        (_labelDamageDealTitle.Text, _labelDamageDeal.Text) = (
            T_FIELDRAID_MY_DAMAGE_RATIO.Text(),
            Formats.Percent(RaidSide.GetAllianceRatio(mine, result.bossMaxHP))
        );
        _victroyImg.SceneObject.ShowInsteadOf(_failImg, result.isClear);
        _rankList.Fill(result.rankDatas, (row, entry) => row.SetData(entry.Rank, entry.HeroDisplayData, entry.Damage));
        // The notice takes the place of the reward heading when the player gets no item.
        _title.ShowInsteadOf(_guildDungeonRewardNotice, result.isGetRewardItem);
        // The slots are hidden first because they are filled only for a cleared raid that gave the
        // player an item.
        _slotList.ForEach(slot => slot.SetShown(false));
        if (result is { isGetRewardItem: true, isClear: true })
            ShowGuildRewards();
    }

    public void DestroyResult()
    {
        OneShot.Run(ref _actionWhenDestroy);
        WorldScreen.DestroyOnTop<FieldRaidSimpleResult>();
    }

    protected override void OnDestroy() => OneShot.Run(ref _actionWhenDestroy);

    private void Begin(Action? onDestroy, _ID_TextTable rewardTitle, bool killed, bool conquered)
    {
        _actionWhenDestroy = onDestroy;
        this.SetShown(true);
        (_title.Text, _labelConquerOrDamageListTitle.Text) = (rewardTitle.Text(), RaidLook.RankingTitle(conquered));
        _texutreListTitleIcon.ShowIcon(RaidLook.RankingIcon(conquered));
        RaidLook.ShowKill(_bossKillIcon, _bossKilled, killed);
        _emblemGrid.Reposition();
        _InitAniData();
    }

    private void ShowGuildRewards()
    {
        var dungeon = Design.GetData_GuildDungeonInfo(Logic.GuildDungeon.CurrentPairIDInfo.DungeonID);
        // A missing dungeon row makes both rewards null, so both errors below are logged. The call
        // that fills the slots is made even then.
        var (clear, join) = dungeon is null
            ? (null, null)
            : (RaidLook.ItemOf(dungeon.ClearReward), RaidLook.ItemOf(dungeon.ParticipateReward));
        if (clear is null)
            Logger.error("RewardGroupInfo 테이블에서 ClearReward 데이터를 찾을 수 없습니다.");

        if (join is null)
            Logger.error("RewardGroupInfo 테이블에서 JoinReward 데이터를 찾을 수 없습니다.");

        // The second slot is passed twice, for joining and for winning, which in a field raid
        // exclude each other. A guild raid has no reward for winning or for conquest, hence the
        // two nulls.
        WinFieldRaidInfo.SetDataReward(
            _slotList[0],
            _slotList[1],
            _slotList[1],
            _slotList[2],
            clear,
            join,
            null,
            null,
            ItemViewDepth
        );
        _slotGrid.Reposition();
    }

    private void _InitAniData()
    {
        _animationController.InitAniData(_animation);
        _animationController.AddAniStepEndCallback((int)ANI_STEP.SHOW_RESULT, Hold);
        _animationController.AddAniStepEndCallback((int)ANI_STEP.DISAPPEAR_UI, DestroyResult);
    }

    /// <summary>
    /// Runs when SHOW_RESULT ends. After HoldSeconds the clip goes on through the remaining steps,
    /// and the end of DISAPPEAR_UI calls DestroyResult.
    /// </summary>
    private void Hold()
    {
        _animationController.Pause();
        CallLater(HoldSeconds, _animationController.Resume);
    }
}
