namespace ZV.Skill;

/// <summary>The cast that a hero in battle must complete before leaving the zone.</summary>
public sealed class SKILL_InvasionPortal(UnitRef caster, CastingInfo casting_info, Property property)
    : TravelCast(caster, casting_info, property)
{
    /// <summary>What a completed cast leads to. It runs once.</summary>
    public static Action? FinishedCallback;

    public override void startCasting()
    {
        base.startCasting();
        IsPlayers = IsMyHero(_caster);
        if (!IsPlayers)
            return;

        CancelOnNextSkill();
        ShowBar(T_CASTING_MOVING);
        AllowMovingOn();
    }

    public override void finishCasting()
    {
        base.finishCasting();
        if (!IsPlayers)
            return;

        HideBar();
        OneShot.Run(ref FinishedCallback);
    }
}
