namespace ZV;

/// <summary>Talk to someone; on the target map, starting the quest is all it takes.</summary>
public sealed class Quest_Talk : QuestBase
{
    protected override bool AnnouncesProgress => false;

    public override void ProgressStart()
    {
        base.ProgressStart();
        if (IsOnTargetMap && InField)
            Logic.Quest.Req_NpcTalk(GetQuestType(), GetQuestZParamID());
    }
}
