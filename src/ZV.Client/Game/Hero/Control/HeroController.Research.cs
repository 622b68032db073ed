/*
 * Starts and ends a hero's work on a map object, keeping the unit's state, the controller's _state
 * and the server in step. StartResearch sets both states to Research, and CancelResearch and
 * CompleteResearch leave through EndResearch, which sets both to Idle and reports the finish.
 */
using ZV.Network.Synchronizer;

namespace ZV;

// Working on an object of the map.
public sealed partial class HeroController
{
    /// <summary>Whether a research can start now. A hero that is on its way stops for it.</summary>
    public bool CheckingResearch()
    {
        if (_controll_unit.Living() is not { } hero || IsDashApproach())
            return false;
        // A hero that is not moving must be idle or in an emotion; a moving one is stopped and
        // accepted.
        if (!IsMoveOrNormalApproach())
            return hero.getStateType() is UnitState.Type.Idle or UnitState.Type.Emotion;

        ForceStop();
        return true;
    }

    public void StartResearch(
        int gimmickIdx,
        Vector3 targetPos,
        string animationName,
        float limitTime,
        Action<bool>? resultCallback
    )
    {
        if (Hero is not { } hero)
            return;

        hero.setDirection(targetPos - hero.getPosition(), immediate: true);
        DataType? kind = animationName switch
        {
            Constants.HERO_RESEARCH_NORMAL_ANI_NAME => DataType.Hero_Research_Normal,
            Constants.HERO_RESEARCH_DESTROY_ANI_NAME => DataType.Hero_Research_Destroy,
            Constants.HERO_MOUNT_NORMAL_ANI_NAME => DataType.Hero_Research_Mount,
            _ => null,
        };
        // An unknown name skips just the report; the hero enters the state all the same.
        if (kind is null)
            Logger.error("정의된 탐색 애니가 아니다, {0}", animationName);
        else
            Logic.WorldSync.Send_HeroResearch(kind.Value);

        hero.setState(
            UnitState.Type.Research,
            true,
            new UnitStateData_Research
            {
                AnimationName = animationName,
                LimitTime = limitTime,
                ResultCallback = resultCallback,
                GimmickIdx = gimmickIdx,
            }
        );
        _state = State.Research;
    }

    public void CancelResearch()
    {
        // Outside a research this does nothing, so no stray finish is sent.
        if (GetUnitStateType() == UnitState.Type.Research)
            EndResearch();
    }

    public void CompleteResearch()
    {
        // Must precede EndResearch, which replaces the state that is to receive the message.
        Hero?.getCurrentState().message(UnitState.Message.ResearchComplted);
        EndResearch();
    }

    private void EndResearch()
    {
        Hero?.setState(UnitState.Type.Idle, force: true);
        _state = State.Idle;
        Logic.WorldSync.Send_HeroResearchFinish();
    }
}
