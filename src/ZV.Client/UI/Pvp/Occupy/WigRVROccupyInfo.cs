/*
 * Redraws the panel from a list of realm results. Refresh writes roles and score for each realm on
 * its fixed side, and gives the player's own realm to _SetMyTeamList as well, which shows personal
 * points. When the result is final, that method also swaps the playing group for the result group,
 * shows the outcome and fills the reward slot.
 */
using Shared;

namespace ZV.UI;

/// <summary>
/// The play time, both realms' scores and the player's points; after the war, its outcome and reward.
/// </summary>
public sealed class WigRVROccupyInfo : Widget
{
    private const float SlotScale = 0.9f;
    /// <summary>
    /// Divides the player's total into the number after the plus sign. MathF.Round takes halves to
    /// the even number, so 250 points give +2 and 350 give +4.
    /// </summary>
    private const float PointsPerStack = 100;

    private Label _timerLabel = null!;
    private Label _leftTeamTitle = null!;
    private Label _rightTeamTitle = null!;
    private ProgressBar _sliderVerere = null!;
    private ProgressBar _sliderZivaradi = null!;
    private Sprite _sliderImgVerere = null!;
    private Sprite _sliderImgZivaradi = null!;
    private Label _labelVerereScore = null!;
    private Label _labelZivaradiScore = null!;
    private Sprite _victoryImg = null!;
    private SceneObject _titleGroup = null!;
    private SceneObject _objVerereVictoryGroup = null!;
    private SceneObject _objZivaradiVictoryGroup = null!;
    private OccupyPoints _objPlayingInfoGroup = null!;
    private OccupyPoints _objResultInfoGroup = null!;
    private Grid _rewardGrid = null!;
    private Label _rewardStack = null!;
    private List<Label> _rolesVerere = [];
    private List<Label> _rolesZivaradi = [];

    [Runtime]
    private ItemSlot _rewardSlot = null!;

    public void Refresh(List<OccupyResult> dataList, bool finalResult, float playingTime, bool isGuildWar)
    {
        _timerLabel.Text = Utility.GetRemainTime(playingTime);
        foreach (var realm in dataList)
        {
            if (realm.AllianceType == (byte)Me.CurrentFactionType)
                _SetMyTeamList(realm, finalResult);
            // FGT_PC_1 goes to the Verere widgets and any other realm to the Zivaradi ones,
            // whichever side the player is on.
            var (roles, score, bar) =
                realm.AllianceType == (byte)FactionGroupType.FGT_PC_1
                    ? (_rolesVerere, _labelVerereScore, _sliderVerere)
                    : (_rolesZivaradi, _labelZivaradiScore, _sliderZivaradi);
            OccupyRole.ShowCounts(realm.OccupyHeroList, roles);
            PvpLook.ShowScore(score, bar, realm.TotalDragonBloodPoint, Logic.RVROccupy.VictoryPoints(isGuildWar));
        }
        NameTeams(isGuildWar);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        PvpLook.ColorBars(_sliderImgVerere, _sliderImgZivaradi);
    }

    private void NameTeams(bool isGuildWar)
    {
        // Guild names come as ours and theirs, so they are mapped to left and right by the
        // player's team; the ordinary names are fixed to their sides. If the guild data is
        // missing, an error is logged and the titles stay as they were.
        var (ours, theirs) = Me.IsTeamA ? (_leftTeamTitle, _rightTeamTitle) : (_rightTeamTitle, _leftTeamTitle);
        if (!isGuildWar)
            (_leftTeamTitle.Text, _rightTeamTitle.Text) = (T_COMMON_TEAM_NAME_A.Text(), T_COMMON_TEAM_NAME_B.Text());
        else if (Me.GuildWarContainer.GuildWarOccupyData is { } guilds)
            (ours.Text, theirs.Text) = (
                guilds.OurGuildData.GuildSimpleData.GuildName,
                guilds.EnemyGuildData.GuildSimpleData.GuildName
            );
        else
            Logger.error("길드전이 시작 됬는데 컨테이너에 GuildWarOccupyInfo 가 없다.");
    }

    private void _SetMyTeamList(OccupyResult realm, bool finalResult)
    {
        // If the player is not in the list, the points and the stack text keep their last values,
        // but a final result is still shown.
        if (realm.OccupyHeroList.Find(member => member.UnitIdx == Me.CurrentUnitIdx) is { } own)
        {
            (finalResult ? _objResultInfoGroup : _objPlayingInfoGroup).Show(own);
            _rewardStack.Text = $"+{MathF.Round(OccupyPoints.TotalOf(own) / PointsPerStack)}";
        }
        if (!finalResult)
            return;

        _titleGroup.SetActive(false);
        _ShowVictory((GameClearType)realm.ClearType);
        _objResultInfoGroup.SetShown(true);
        _objPlayingInfoGroup.SetShown(false);
        // Without a first reward row, the slot is neither created nor changed.
        if (RewardRows.FirstOf(realm.RewardIdx) is { } reward)
            _SetReward(
                CurrencyContainer.ConvertToCurrencyType((CostType)reward.RewardType, reward.RewardParam),
                reward.RewardParam,
                reward.RewardMax
            );
    }

    private void _ShowVictory(GameClearType outcome)
    {
        _victoryImg.SetShown(true);
        // An outcome without a title leaves the sprite's name and both victory groups untouched.
        if (PvpLook.TitleOf(outcome, PvpLook.UnknownOutcome) is not { Length: > 0 } title)
            return;

        _victoryImg.SpriteName = title;
        var isDecided = outcome != GameClearType.GCT_Draw;
        // Reads as (outcome is a win) == (player is in team A). If team B loses, both are false,
        // so Verere won. A draw would count as a loss here, which is why isDecided hides both
        // groups.
        var verereWon = outcome == GameClearType.GCT_Win == Me.IsTeamA;
        _objVerereVictoryGroup.SetActive(isDecided && verereWon);
        _objZivaradiVictoryGroup.SetActive(isDecided && !verereWon);
    }

    private void _SetReward(CurrencyType type, int id, int amount)
    {
        // The slot is created once and reused, so it is emptied before each new reward.
        _rewardSlot ??= ItemHelper.CreateItemSlot(_rewardGrid.Transform, SlotScale);
        _rewardSlot.EmptySlot();
        if (type != CurrencyType.Item)
            _rewardSlot.SetInfo(type, amount);
        else if (Design.GetData_Item(id) is { } item)
            _rewardSlot.SetInfo(item, amount);
        else
            Logger.error("보상을 아이템zparam에서 찾을수 없다, linkId:{0}", id);
        _rewardSlot.SetCallbackWhenTouch(_ => ItemHelper.ShowSimpleView(type, id, amount));
        _rewardSlot.SetNameLabel(T_WINDOW_RVR_REWARD.Text(), Color.White);
        _rewardSlot.SetActiveNameLabel(true);
        _rewardGrid.Reposition();
    }
}
