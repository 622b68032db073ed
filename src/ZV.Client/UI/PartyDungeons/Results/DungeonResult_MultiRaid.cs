namespace ZV.UI;

/// <summary>
/// The result of a party raid, with the member who drew the bonus. After a clear the party stays on the map.
/// </summary>
public sealed class DungeonResult_MultiRaid : PartyDungeonResult
{
    private SceneObject _objBtnClose = null!;
    private SceneObject _objBonus = null!;
    private Picture _texHeroFace = null!;
    private Label _labelBonusMemberName = null!;

    public void SetResultInfo(
        Data resultData,
        List<RankInfo> rankInfoList,
        Action? clearOrFailAniEndcallback,
        Action<int>? levelUpFXCallback,
        Action<int>? awakenLevelUpFXCallback
    )
    {
        Present(resultData, clearOrFailAniEndcallback, levelUpFXCallback, awakenLevelUpFXCallback);
        _objBtnExit.ShowInsteadOf(_objBtnClose, resultData.DisplayType == DisplayType.Fail);
        if (rankInfoList is [var first, ..])
            ShowBonusMember(first.LuckyIdx);

        _SetAniData();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objBtnClose.OnTap(_OnClose);
    }

    protected override int EnchantOf(Shared.ItemData item) => Logic.Items.GetImmortalDBEnchantLv(new Item(item));

    protected override void _OnExit()
    {
        Dismiss<DungeonResult_MultiRaid>();
        WigMainMenu.ExitClickAction = null;
        Logic.Map.prepareChangeField(Logic.MultiRaid.WayOut, "");
    }

    private void ShowBonusMember(long luckyIdx)
    {
        _objBonus.SetActive(IsClear);
        if (Logic.MultiRaid.LastBonusMemberInfo is { } member)
        {
            _labelBonusMemberName.Text = member.name;
            _texHeroFace.ShowPortrait(member.HeroID, member.SecondClassId);
        }
        else if (IsClear)
        {
            Logger.error(
                "레이드던전 결과UI에서 추가보상 히어로 세팅하려는데 클리어임에도 로직 클래스에 정보가 없다. 초기화 잘되는지 확인해보자 - LuckyIdx {0}",
                luckyIdx
            );
        }
    }

    private void _OnClose()
    {
        Dismiss<DungeonResult_MultiRaid>();
        Logic.Heroes.ApplyHeldLevel();
        Rig?.RestoreFieldCamera();
        Rig?.RestoreUI();
        if (MyHero?.isCorpse() == true)
            WorldScreen.RevivalScreen?.Show();
    }
}
