namespace ZV;

/// <summary>Something that happens when a flight passes a waypoint.</summary>
[Authored]
public sealed class SplinePointEventData
{
    public enum SplinePointEventDataType
    {
        NONE,
        TAKE_OFF,
        LANDING,
        EQUALIBRIUM,
        PLANE_ANI_CHANGE,
        PASSENGER_ANI_CHANGE,
        PLANE_ANI_TAKEOFF,
        PASSENGER_ANI_TAKEOFF,
        PLANE_ANI_FLYING,
        PASSENGER_ANI_FLYING,
        PLANE_ANI_DOWNHILL,
        PASSENGER_ANI_DOWNHILL,
        PLANE_ANI_LANDING,
        PASSENGER_ANI_LANDING,
        FX,
        SPEED,
    }

    public SplinePointEventDataType EventType;
    public float Delay;

    /// <summary>An animation, an effect or a speed, by kind.</summary>
    public string Param = "";
    public bool Ani_Loop = true;

    public string TypeStr => EventType.ToString();

    public SplinePointEventData Clone() => (SplinePointEventData)MemberwiseClone();
}
