namespace ZV.Skill;

/// <summary>One action of a running sequence.</summary>
public interface IActionObject
{
    Shared.SkillActionType Type { get; }

    /// <summary>Seconds from the start of the sequence.</summary>
    float Time { get; }
    bool IsStarted { get; }

    void update(float elapsed_time);

    void start(SequenceObject sequence_object, Positions position_data, Targets target_data);

    /// <param name="force">The skill was cut short.</param>
    void finishProc(bool force);
}
