namespace ZV.UI;

/// <summary>The result of an elite or event dungeon, which also counts ether.</summary>
public sealed class DungeonResult_Elite : PartyDungeonResult
{
    private const float EtherSeconds = 0.5f;

    private SceneObject _objBtnDungeonList = null!;
    private Grid _buttonGrid = null!;

    /// <param name="rankInfoList">The party's standing, which this screen does not list.</param>
    public void SetResultInfo(
        Data resultData,
        List<RankInfo> rankInfoList,
        Action? clearOrFailAniEndcallback,
        Action<int>? levelUpFXCallback,
        Action<int>? awakenLevelUpFXCallback
    )
    {
        Present(resultData, clearOrFailAniEndcallback, levelUpFXCallback, awakenLevelUpFXCallback);
        Gains.PrepareThird(shown: Logic.Wing.GetMaxEther() > 0, resultData.GainEther);
        if (resultData.IsFullThirdCurrency)
            Gains.Third?.SetCustomFormat(T_COMMON_VALUE_FULL.Text());
        else
            Gains.Third?.SetData(resultData.GainEther, EtherSeconds);

        var party = Me.PartyDataContainer;
        var leads = !party.IsPartyMember() || party.IsPartyLeader();
        _objBtnDungeonList.SetActive(
            leads && Dungeon.ContentsOpenType != (int)ZParamData_Ziv.ContentsOpenType.COT_Event
        );
        _buttonGrid.Reposition();
        _SetAniData();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objBtnDungeonList.OnTap(_OnExitAndShowDungeonList);
    }

    protected override void OnStepEnd(ANI_STEP step)
    {
        base.OnStepEnd(step);
        if (step == ANI_STEP.GAIN_EXP)
            Gains.Third?.Increase();
    }

    protected override void _OnExit() => Leave(null);

    private static void ShowDungeonList()
    {
        var dungeon = Logic.Map.GetlastDungeonID(Me.AccountIDX, Me.CurrentHeroID, DungeonType.Elite);
        Ui?.GoToWindow(WinID.Elite, WinID.DungeonSelectAdventure, dungeon);
        WorldScreen.CloseWindow(WinID.DungeonSelectAdventure);
    }

    private void _OnExitAndShowDungeonList() => Leave(ShowDungeonList);

    private void Leave(Action? arrived)
    {
        Dismiss<DungeonResult_Elite>();
        WigMainMenu.ExitClickAction = null;
        Logic.Map.ReturnToLastField(arrived);
    }
}
