namespace ZV;

/// <summary>What the <see cref="TimeIntervalEventCheck"/> can watch.</summary>
public enum TimeIntervalType
{
    Orientation,
}

/// <summary>Something that lays itself out again when the device is turned.</summary>
public interface ITimeIntervalCallee
{
    int GetID();

    void OnTimeIntervalChanged();
}
