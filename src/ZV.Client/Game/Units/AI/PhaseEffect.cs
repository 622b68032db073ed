namespace ZV.AI;

/// <summary>What a boss does as it passes into its next phase.</summary>
public abstract class PhaseEffect(Object ownerAI, Event.Data_Phase phaseData)
{
    protected readonly Object _ownerAI = ownerAI;
    protected readonly Event.Data_Phase _phaseData = phaseData;

    /// <summary>How many steps it has taken.</summary>
    protected int _phase;

    public enum Type
    {
        None,
        Custom,
        Ani,
        Skill,
        CutScene,
    }

    /// <summary>The boss may fight on.</summary>
    public bool IsEffectEnd { get; protected set; }

    public virtual void Increase()
    {
        IsEffectEnd = false;
        _start();
        _phase++;
    }

    public abstract void update(float deltaTime);

    public virtual void checkPhase(float deltaTime) { }

    protected abstract void _start();
}
