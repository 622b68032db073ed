namespace ZV.Buff.Feature;

/// <summary>Marks a unit that only forced crowd control takes hold of.</summary>
public sealed class MezImmune(Origin origin) : Base(origin);

/// <summary>Marks a unit that takes no damage.</summary>
public sealed class DamageImmune(Origin origin) : Base(origin);

/// <summary>Marks a unit that can use only normal attacks.</summary>
public sealed class Slience(Origin origin) : Base(origin);

/// <summary>The unit stands dazed.</summary>
public sealed class Stun(Origin origin) : Base(origin)
{
    public override void enable()
    {
        Seize();
        Owner?.playAni(Constants.STUN_ANI_NAME, loop: true);
    }

    public override void disable() => Release();
}

/// <summary>The unit cannot move, jump or dodge.</summary>
public sealed class Hold(Origin origin) : Base(origin)
{
    public override void enable()
    {
        if (IsMyHero(_owner))
            Control?.stop();
        Logic.Combat.startedMez(_owner);
    }

    public override void enable(Vector3 position, List<float> values) => enable();

    public override void disable() => Release();
}

/// <summary>The unit cowers where it stands.</summary>
public sealed class Fear(Origin origin) : Base(origin)
{
    public override void enable(Vector3 position, List<float> values) => Logic.Combat.startedMez(_owner);

    public override void disable() => Release();
}

/// <summary>Searches overlook the unit; for some buffs it is also dropped by those who already aim at it.</summary>
public sealed class ExcludedSearching(Origin origin) : Base(origin)
{
    public override void enable()
    {
        var removeTargeting = Design
            .GetAllData_BuffExcludedSearching()
            .Values.Any(row => row.RemoveTargeting == (int)_owner_buff_id);
        Owner?.excludeSearching(_owner_buff_id, removeTargeting);
    }

    public override void enable(Vector3 position, List<float> values) => enable();

    public override void disable() => Owner?.includeSearching(_owner_buff_id);
}
