namespace ZV.Skill;

/// <summary>
/// A skill whose steps wait for the server's signals. It stays the caster's current skill up to its last step, as only
/// that one hears them.
/// </summary>
public abstract class SoulAbyssSkill(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const string _teleportFX = "FX_PC_Mg_Teleport";

    private Vector3? _signalledPlace;

    protected abstract bool IsDone { get; }

    protected abstract bool AwaitsSignal { get; }

    public override bool isMotionFinished() => IsCutShort || _is_motion_finished || IsDone;

    public override bool isFinished() => isMotionFinished() && (IsCutShort || _next_effect_data_list.Count == 0);

    public sealed override void receivedSyncData(SyncDataType data_type, params object[] args)
    {
        if (args is not [IReadOnlyList<Vector3> and [var place, ..]])
            return;

        _signalledPlace = place;
        TakeSignal();
    }

    protected abstract void Signalled(Unit unit, Vector3 place);

    /// <summary>
    /// To be called on reaching the step that waits for the server, whose word may have come with the start.
    /// </summary>
    protected void TakeSignal()
    {
        if (!AwaitsSignal || IsCutShort || Caster is not { } unit || _signalledPlace is not { } place)
            return;

        _signalledPlace = null;
        Signalled(unit, SkillWorld.AtGroundHeight(place with { Y = Position.Y }));
    }

    protected void ShowTeleport(Vector3 position) => _GetFX(_teleportFX, force: true)?.setPosition(position);

    protected void Reappear(Unit unit, Vector3 place)
    {
        unit.setPosition(place, immediatlyUpdate: true);
        FaceTarget();
    }
}
