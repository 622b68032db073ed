namespace ZV;

/// <summary>A hero works at a gimmick. The player's own reports the outcome, exactly once.</summary>
public sealed class UnitState_Research(UnitRef owner) : HeroState(owner, Type.Research)
{
    private UnitStateData_Research? _myHeroData;
    private float _elapsed_research_timer;

    public override void enter(Type prev_state_type, UnitStateData? state_data, object[]? prev_state_data)
    {
        var research = state_data as UnitStateData_Research;
        Owner.playAni(research?.AnimationName ?? Constants.HERO_RESEARCH_NORMAL_ANI_NAME, loop: true, force: true);
        _myHeroData = IsMyHero(Owner) ? research : null;
        _elapsed_research_timer = 0;
    }

    public override void update(float elapsed_time)
    {
        if (_myHeroData is { LimitTime: > 0 and var limit } && (_elapsed_research_timer += elapsed_time) >= limit)
            Report(success: true);
    }

    public override void message(Message msg, params object?[]? args)
    {
        if (_myHeroData is null)
            return;

        if (msg == Message.ResearchComplted)
            Report(success: true);
        else if (msg == Message.ResearchCancel && args is [int gimmick] && gimmick == _myHeroData.GimmickIdx)
            Report(success: false);
        else if (msg == Message.Ride)
            Logic.Ride.Dismount(Owner);
    }

    public override void leave() => Report(success: false);

    private void Report(bool success)
    {
        if (_myHeroData is not null)
            OneShot.Run(ref _myHeroData.ResultCallback, success);
    }
}
