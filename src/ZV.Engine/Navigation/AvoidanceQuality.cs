namespace ZV.Engine;

/// <summary>Whether an agent makes way for others.</summary>
public enum AvoidanceQuality
{
    NoObstacleAvoidance,
    HighQualityObstacleAvoidance,
}
