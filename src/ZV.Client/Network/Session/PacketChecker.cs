namespace ZV.Network;

/// <summary>Paces requests: a feature locks its kind for some seconds, or until it releases it.</summary>
public sealed class PacketChecker : Singleton<PacketChecker>
{
    public const float DEFAULT_DURATION = 2;

    private readonly List<PacketLockInfo> _packetLockInfoList = [];
    private readonly HashSet<PacketCheckType> _oncePacketList = [];

    public bool IsLock(PacketCheckType type) => _oncePacketList.Contains(type) || GetRemainTime(type) > 0;

    /// <summary>Starts the timed lock of this kind, or starts it again.</summary>
    public void Lock(PacketCheckType type, float duration = DEFAULT_DURATION)
    {
        if (Find(type) is { } timed)
            timed.Duration = duration;
        else
            _packetLockInfoList.Add(new(type) { Duration = duration });
    }

    /// <summary>
    /// Sends a request and locks its kind. While that is locked, what to do instead runs: mostly, to show what is
    /// known.
    /// </summary>
    public void SendUnlessLocked(
        PacketCheckType type,
        Action request,
        Action? instead,
        float seconds = DEFAULT_DURATION
    )
    {
        if (IsLock(type))
        {
            instead?.Invoke();
            return;
        }

        Lock(type, seconds);
        request();
    }

    /// <summary>Locks this kind until <see cref="UnLock"/>.</summary>
    public void ForceLock(PacketCheckType type) => _oncePacketList.Add(type);

    /// <summary>Of a kind that holds both locks, only the timed one is released.</summary>
    public void UnLock(PacketCheckType type)
    {
        if (Find(type) is { } timed)
            timed.Duration = 0;
        else
            _oncePacketList.Remove(type);
    }

    public float GetRemainTime(PacketCheckType type) => Find(type)?.Duration ?? 0;

    public void update(float elapsed_time)
    {
        foreach (var timed in _packetLockInfoList)
            timed.Duration -= elapsed_time;
        _packetLockInfoList.RemoveAll(static timed => timed.Duration <= 0);
    }

    public void Clear()
    {
        _packetLockInfoList.Clear();
        _oncePacketList.Clear();
    }

    private PacketLockInfo? Find(PacketCheckType type)
    {
        foreach (var timed in _packetLockInfoList)
        {
            if (timed.Type == type)
                return timed;
        }
        return null;
    }

    private sealed record PacketLockInfo(PacketCheckType Type)
    {
        public float Duration { get; set; }
    }
}
