/*
 * Supplies the altar's durability, effects, texts and sounds to Gimmick_Building, which does the
 * rest.
 */
using Shared;

namespace ZV;

/// <summary>A realm's altar.</summary>
public sealed class Gimmick_Alter : Gimmick_Building
{
    protected override Traits Kind =>
        new(
            SharedConstants.RVR_OCCUPY_ALTAR_MAX_DURATION,
            "FX_Event_RVR02_ST_Damage",
            "FX_Event_RVR02_CA_Boom",
            T_RVR_WARNING_ALTAR_ALLIED,
            T_RVR_WARNING_ALTAR_ENEMY,
            "기믹 제단의 알 수 없는 zparamId 가 들어옴, {0}"
        );

    protected override WorkSound? Loop =>
        new(Constants.OCCUPY_ALTAR_OCCUPYING, Obj_Handing_State.RESPONSE, AlsoRepair: true);

    protected override void OnHolderChanged(GimmickUnionType holder)
    {
        base.OnHolderChanged(holder);
        // StateUpdate may have started the loop for this very notice before it reported the new
        // holder, so it is cut here, ahead of the capture sound.
        StopLoop();
        if (holder != GimmickUnionType.Neutral)
            SoundHelper.startSound(Constants.OCCUPY_ALTAR_CAPTURE, getPosition());
    }
}
