namespace ZV;

/// <summary>The seconds left of one cool-down.</summary>
public sealed class CoolTimeData(float remain_time)
{
    private float _remain_time = remain_time;

    public float GetRemainTime() => _remain_time;

    public void UpdateRemainTime(float remain_time) => _remain_time = Math.Max(remain_time, 0);
}
