namespace ZV.Logic;

/// <summary>A revival under way. A paid one happens where the hero lies.</summary>
public sealed record ReviveInfo(
    bool m_coinUse,
    Vector3 m_revivePosition,
    Vector3 m_reviveDirection,
    float m_delayTime,
    long m_currentHp
);
