/*
 * Keeps a monster lying down with its colliders off and its name tag hidden until the base class
 * reports that it wakes. startInstant reads the settings and lays the unit down, OnStir makes it
 * solid again, and OnAwake lifts the buff and sends the AI into Engage.
 */
namespace ZV.Skill;

/// <summary>Lies on the ground, untouchable, until it is woken.</summary>
public sealed class SKILL_GodScrap_SpawnDown(UnitRef caster, CastingInfo casting_info, Property property)
    : DormantSkill(caster, casting_info, property)
{
    private static readonly (string Lying, string Rising)[] _poses =
    [
        ("Down_01", "Regen_01"),
        ("Down_02", "Regen_02"),
        ("Down_02", "Regen_02"),
    ];

    /// <summary>
    /// Picked once per instance, so the rising animation belongs to the pose the unit lay in.
    /// </summary>
    private readonly (string Lying, string Rising) _pose = _poses[Rng.Range(0, _poses.Length)];
    private _ID_Buff _buffID;
    /// <summary>
    /// Stays true when the monster row is missing, so the tag then comes back on waking.
    /// </summary>
    private bool _showNameTag = true;

    protected override string AwakeAni => _pose.Rising;

    public override void startInstant()
    {
        if (Caster is not { } unit)
            return;

        // Matches only if the first effect has at least one integer parameter, which is the ID of
        // the buff that OnAwake removes.
        if (Property.getEffects(0) is [{ EffectParams_INT: [var buff, ..] }, ..])
            _buffID = (_ID_Buff)buff;
        else
            Logger.error("SKILL_GodScrap_SpawnDown 버프설정(EffectParam)이 없다");
        if (Design.GetData_Monster(unit.ZParamID) is { } row)
            _showNameTag = row.OpenName == 1;
        else
            Logger.error("[Monster 이름 설정] 유효하지 않은 Monster ID : {0}", unit.ZParamID);

        base.startInstant();
        Pose(_pose.Lying);
        SetSolid(unit, false);
        unit.hideUnitTag(UnitTagVisibleKey.GodScrap_SpawnDown);
    }

    protected override void OnStir(Unit unit) => SetSolid(unit, true);

    protected override void OnAwake(Unit unit)
    {
        unit.getBuffManager().deactivate(_buffID);
        (unit as Monster)?.getAI()?.changeState(AI.HighState.Type.Engage);
        if (_showNameTag)
            unit.showUnitTag(UnitTagVisibleKey.GodScrap_SpawnDown);
    }

    private static void SetSolid(Unit unit, bool solid)
    {
        foreach (var collider in unit.getRootObject().GetComponents<Collider>())
            collider.Enabled = solid;
    }
}
