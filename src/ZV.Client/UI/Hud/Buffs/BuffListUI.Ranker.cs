/*
 * Fills and runs the panel of gifts from rankers: a fixed set of icons, a button that deploys a
 * gift and one that takes what is on offer. CreateRankerPanel builds the icons and leaves both
 * buttons unusable; it has to run before RefreshRankerBuffList, which fills the panel from the two
 * lists. From then on CountDownDeploy runs down the wait on the deploy button frame by frame. The
 * tooltip is shared with the hero's own buffs, so a tap on a gift also marks it as a gift's, and
 * FollowRankerBuff then keeps its time current.
 */
namespace ZV.UI;

public sealed partial class BuffListUI
{
    private const int RANKER_BUFF_COUNT = 10;
    private const float RANKER_BUFF_TOOTIP_POS_X = 270;

    private SceneObject _ranker_buff_obj = null!;
    private Grid _rankerBuff_grid = null!;
    private SceneObject _noGifts = null!;
    private SceneObject _rankerBuff_deploy_obj = null!;
    private SceneObject _rankerBuff_receive_obj = null!;
    private Label _rankerBuff_deployTime_label = null!;

    [Runtime]
    private List<BuffItem> _ranker_buff_List = [];

    [Runtime]
    private ButtonHandler _rankerBuff_deploy_btnHandler = null!;

    [Runtime]
    private ButtonHandler _rankerBuff_receive_btnHandler = null!;
    private SecondsCountdown _rankerBuff_deployTimer;
    /// <summary>
    /// Gifts on show, which decides whether the receive button works. A refresh counts them anew,
    /// and each gift that ends takes one off.
    /// </summary>
    private int _rankerBuffList_Count;

    public void RefreshRankerBuffList(
        List<Shared.BPRankHeroBuffData> heroBuffDataList,
        List<Shared.BPRankMyHeroBuffData> myBuffDataList
    )
    {
        // The timer has to be replaced first, as ShowDeployState reads it. An empty list of the
        // player's own gifts starts it at 0 and also marks the player as no ranker.
        _rankerBuff_deployTimer = new(myBuffDataList.FirstOrDefault()?.nEnableDeployRemainTimeSec ?? 0);
        ShowDeployState(isRanker: myBuffDataList.Count > 0);

        _rankerBuffList_Count = 0;
        _ranker_buff_List.ForEach(item => item.SetShown(false));
        // Zip stops at the shorter list, so offers beyond the icons are dropped: 12 offers fill at
        // most 10 icons. An offer without a design row leaves its icon hidden and uncounted.
        foreach (var (item, offer) in _ranker_buff_List.Zip(heroBuffDataList))
        {
            if (Design.GetData_RankerBuff(offer.nBuffID) is not { } row)
                continue;

            _rankerBuffList_Count++;
            item.SetShown(true);
            item.SetRankerBuff(row, true);
            item.SetTime(offer.nReceiveEnableRemainTimeSec, row.Maintain_Time);
        }
        _rankerBuff_receive_btnHandler.SetUsable(_rankerBuffList_Count > 0, why: T_REFUSED_NOTHING_TO_TAKE);
        _noGifts.SetActive(_rankerBuffList_Count == 0);
        _rankerBuff_grid.Reposition();
    }

    /// <summary>
    /// Gives two texts even when the skill has no effect, so that the second skill's texts keep
    /// their places in the description: BuffType01 fills arguments 0 and 1, BuffType02 fills 2 and
    /// 3.
    /// </summary>
    private static string[] StatOf(int skillID)
    {
        if (Skill.Property.FirstEffectOf(skillID) is not { } effect)
            return ["", ""];

        var (name, value) = ((_ID_StatInfo)effect.EffectParam_4).Texts(effect.EffectParam_5);
        return [name, value];
    }

    private void CreateRankerPanel()
    {
        _ranker_buff_List = BuffItem.Create(
            _itemTemplate,
            _rankerBuff_grid,
            RANKER_BUFF_COUNT,
            _touchRankerBuff,
            _destroyRankerBuff,
            PanelItemDepth
        );
        _rankerBuff_deploy_btnHandler = _rankerBuff_deploy_obj.OnTap(_DeployRankerBuff);
        _rankerBuff_receive_btnHandler = _rankerBuff_receive_obj.OnTap(_ReceiveRankerBuff);
        _rankerBuff_deploy_btnHandler.SetUsable(false, why: T_REFUSED_RANKERS_ONLY);
        _rankerBuff_receive_btnHandler.SetUsable(false, why: T_REFUSED_NOTHING_TO_TAKE);
    }

    private void ShowDeployState(bool isRanker)
    {
        _rankerBuff_deploy_btnHandler.SetUsable(
            isRanker && _rankerBuff_deployTimer.IsOver,
            why: isRanker ? T_REFUSED_WAIT : T_REFUSED_RANKERS_ONLY
        );
        _rankerBuff_deployTime_label.Text = _rankerBuff_deployTimer.IsOver
            ? T_HUD_RANKER_DEPLOY.Text()
            : Utility.GetRemainTime_Short(_rankerBuff_deployTimer.Seconds);
    }

    private void CountDownDeploy(float elapsed)
    {
        // A running timer comes from an entry of the player's own, hence isRanker: true below. The
        // second IsOver catches the tick that ends the wait, so the button unlocks in that same
        // frame.
        if (
            !_rankerBuff_deployTimer.IsOver && (_rankerBuff_deployTimer.Tick(elapsed) || _rankerBuff_deployTimer.IsOver)
        )
            ShowDeployState(isRanker: true);
    }

    private void _DeployRankerBuff()
    {
        if (ModeType == GameMode.Type.Field)
        {
            Logic.ActiveSkill.ReqDeployRankerBuff(HideAllBuff);
            return;
        }
        Prompts.Notice(T_HUD_RANKER_FIELD_ONLY);
        HideAllBuff();
    }

    private void _ReceiveRankerBuff() => Logic.ActiveSkill.ReqGetAllActiveRankerBuff(HideAllBuff);

    private void _touchRankerBuff(int rankerBuffID)
    {
        // HideIfShowing comes first: a second tap on the same gift closes its tooltip and goes no
        // further.
        if (_tooltip.HideIfShowing(rankerBuffID) || Design.GetData_RankerBuff(rankerBuffID) is not { } row)
            return;

        buffTooltipType = BuffTooltipType.rankerBuff;
        _tooltip.Show(rankerBuffID);
        _tooltip.SetInfo(
            StringTable.GetString(row.Buff_Title),
            StringTable.GetString(row.Buff_Desc, [.. StatOf(row.BuffType01), .. StatOf(row.BuffType02)]),
            ""
        );
        _tooltip.SetPositionXY(RANKER_BUFF_TOOTIP_POS_X, DETAIL_BUFF_TOOTIP_POS_Y);
    }

    private void FollowRankerBuff()
    {
        // A gift that is no longer among the icons gives null, which fails the pattern just as 0
        // does, and the tooltip closes.
        if (
            _ranker_buff_List.Find(item => item.BuffID == _tooltip.ParentsID)?.GetBuffRemainTime()
            is > 0
                and var seconds
        )
            _tooltip.SetTime(BuffTooltipUI.TimeLeft(seconds));
        else
            _tooltip.Hide();
    }

    private void _destroyRankerBuff(int id)
    {
        _destroyBuff(id);
        _rankerBuffList_Count--;
        _rankerBuff_receive_btnHandler.SetUsable(_rankerBuffList_Count > 0, why: T_REFUSED_NOTHING_TO_TAKE);
    }
}
