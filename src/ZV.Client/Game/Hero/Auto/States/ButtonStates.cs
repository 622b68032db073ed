using ZV.UI;

namespace ZV.Auto;

/// <summary>Stands and waits a little while for a button of the HUD to come up, in order to press it.</summary>
public abstract class ButtonState(LowState.Type type, float patience) : LowState(type)
{
    private float _waited;

    public override void enter(Type prev_state)
    {
        _property.Controller.stop();
        _waited = 0;
    }

    protected override void Step(Unit owner, float elapsed_time)
    {
        if (!_property.IsEnabled || TryPress())
            return;

        _waited += SecondsOf(elapsed_time);
        if (_waited < patience)
            return;

        _waited = 0;
        GiveUp();
    }

    protected virtual float SecondsOf(float elapsed_time) => elapsed_time;

    protected abstract bool TryPress();

    protected virtual void GiveUp() => StopAutoPlay();
}

/// <summary>Starts to work on the gimmick; when that is not on offer, the quest plans afresh.</summary>
public sealed class LowState_Research() : ButtonState(Type.Research, patience: 0.5f)
{
    protected override float SecondsOf(float elapsed_time) => Time.UnscaledDelta;

    protected override bool TryPress()
    {
        if (WorldScreen.Controls is not { } controls || !controls.IsEnabledResearchButton())
            return false;

        controls.Research();
        return true;
    }

    protected override void GiveUp()
    {
        if (_property.SimpleQuestInfo is { } quest)
            AutoPlay?.CreateQuest(quest);
    }
}

/// <summary>Talks to the NPC, with which auto-play ends.</summary>
public sealed class LowState_Talk() : ButtonState(Type.Talk, patience: 1)
{
    protected override float SecondsOf(float elapsed_time) => Stage.IsWindowOpen ? 0 : elapsed_time;

    protected override bool TryPress()
    {
        if (Stage.IsWindowOpen)
            return false;

        // The talk button may still belong to an NPC whom the hero has just walked past.
        NpcManager.Instance?.CheckingFocusNpc();
        if (WorldScreen.Controls is not { } controls || !controls.IsEnabledTalkButton())
            return false;

        controls.Talk();
        StopAutoPlay();
        return true;
    }
}

/// <summary>Opens the NPC's job, with which auto-play ends.</summary>
public sealed class LowState_JobOpen() : ButtonState(Type.JobOpen, patience: 1)
{
    protected override bool TryPress()
    {
        if (WorldScreen.Widget<WigNpcJobController>() is not { } jobs || !jobs.IsEnabled())
            return false;

        jobs.OpenOneNpcJob();
        StopAutoPlay();
        return true;
    }

    protected override void GiveUp()
    {
        Logger.error("자동 npc기능오픈 타임오버로 실패");
        base.GiveUp();
    }
}
