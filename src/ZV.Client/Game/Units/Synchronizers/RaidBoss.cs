namespace ZV.Network.Synchronizer;

/// <summary>A boss's synchronizer: it also hears of phases, and slides faster and along the mesh.</summary>
public sealed class RaidBoss(UnitRef owner) : Monster(owner, SlideSeconds)
{
    private const float SlideSeconds = 0.1f;

    private readonly AI.Message_Phase _phase = new();

    protected override void Slide(Unit monster, Vector3 position, Vector3 step)
    {
        if (step != Vector3.Zero)
            monster.getMoveAgent()?.moveAlways(step);
    }

    protected override AI.Message? ToMessage(DataType data_type, object?[] args)
    {
        if (data_type != DataType.RaidBoss_PhaseChanged)
            return base.ToMessage(data_type, args);

        _phase.Phase = args.Int(0);
        return _phase;
    }
}
