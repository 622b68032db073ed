namespace ZV;

/// <summary>Reach a waypoint, which is lit while the quest is under way.</summary>
public sealed class Quest_MoveToGimmick : QuestBase
{
    protected override bool AnnouncesProgress => false;

    private List<Gimmick_Waypoint> Waypoints =>
        GimmickManager
            .Instance.GetGimmickList<Gimmick_Waypoint>()
            .FindAll(waypoint => waypoint.GetGimmickZParamID() == GetTargetZParamID());

    public override void Init(QuestInfo info)
    {
        base.Init(info);
        if (
            Me
                .QuestContainer.GetQuestList()
                .Exists(other => other is Quest_MoveToGimmick && other.GetTargetZParamID() == info.TargetZParamID)
        )
            Logger.error("목표이동 퀘스트는 같은 목표의 퀘스트가 존재해선 안된다.");
    }

    public override void ProgressStart()
    {
        base.ProgressStart();
        Waypoints.ForEach(waypoint => waypoint.activate());
    }

    public override void Achieve(int currTargetCount)
    {
        base.Achieve(currTargetCount);
        Waypoints.ForEach(waypoint => waypoint.deactivate());
    }

    public override void Completed()
    {
        base.Completed();
        Waypoints.ForEach(waypoint => waypoint.deactivate());
    }
}
