namespace ZV;

/// <summary>Touch things in the world, which stay active while any quest wants them.</summary>
public sealed class Quest_GimmickTouch : QuestBase
{
    private List<Gimmick> Targets => GimmickManager.Instance.FindGimmickListAll(GetTargetZParamID());

    public override void ProgressStart()
    {
        base.ProgressStart();
        Targets.ForEach(gimmick => gimmick.activate());
    }

    public override void Achieve(int currTargetCount)
    {
        base.Achieve(currTargetCount);
        ReleaseTargets();
    }

    public override void Completed()
    {
        base.Completed();
        ReleaseTargets();
    }

    private void ReleaseTargets()
    {
        if (!Me.QuestContainer.GetQuestList().Exists(WantsSameTargets))
            Targets.ForEach(gimmick => gimmick.deactivate());
    }

    private bool WantsSameTargets(QuestBase quest) =>
        quest != this
        && quest is Quest_GimmickTouch
        && quest.GetState() == QuestState.Progress
        && quest.GetTargetZParamID() == GetTargetZParamID();
}
