using ZV.UI;

namespace ZV;

/// <summary>Go through the tutorial that bears the quest's own id.</summary>
public sealed class Quest_Tutorial : QuestBase
{
    protected override bool AnnouncesProgress => false;

    public override void Init(QuestInfo info)
    {
        base.Init(info);
        Logic.Tutorial.InitTutorial(info.QuestZParamID);
    }

    public override void ProgressStart()
    {
        base.ProgressStart();
        if ((GetTargetMapID() == 0 || IsOnTargetMap) && TutorialManager.Instance?.IsStartTutorial != true)
            Logic.Tutorial.StartTutorial();
    }

    public override void Completed()
    {
        base.Completed();
        TalkBoxManager.Instance?.CloseImmediately(eTalkBoxType.TutorialMiniPortrait, clearClosedCallback: false);
    }
}
