namespace ZV;

/// <summary>Remembers for a minute what the server said about other players' heroes.</summary>
public sealed class RemoteInfoManager
{
    private const float CheckInterval = 10;
    private const float Lifetime = 60;

    private readonly List<RemoteInfo> _remoteInfoList = [];

    /// <summary>The heroes asked for and not answered yet, oldest first. An answer names its hero only by name.</summary>
    private readonly List<long> _unanswered = [];
    private float _elapsedTime;

    /// <summary>The hero of the latest request; 0 once it is answered.</summary>
    public long CurrentRequestHeroIdx
    {
        get => _unanswered.LastOrDefault();
        set
        {
            _unanswered.Remove(value);
            if (value == 0)
                _unanswered.Clear();
            else
                _unanswered.Add(value);
        }
    }

    public Shared.RemoteData? GetRemoteInfo(long heroIdx) => Find(heroIdx)?.RemoteHeroData;

    /// <summary>Caches the answer to the pending request. With several pending it cannot be told whose it is, and is not kept.</summary>
    public void CacheRemoteInfo(Shared.RemoteData remoteData)
    {
        if (_unanswered is [var heroIdx])
            CacheRemoteInfo(heroIdx, remoteData);
        _unanswered.Clear();
    }

    /// <summary>Caches the answer about a known hero. A second answer does not prolong the entry's life.</summary>
    public void CacheRemoteInfo(long heroIdx, Shared.RemoteData remoteData)
    {
        _unanswered.Remove(heroIdx);
        if (Find(heroIdx) is { } known)
            known.RemoteHeroData = remoteData;
        else
            _remoteInfoList.Add(new RemoteInfo { HeroIdx = heroIdx, RemoteHeroData = remoteData });
    }

    public void update(float deltaTime)
    {
        if (_remoteInfoList.Count == 0 || (_elapsedTime += deltaTime) <= CheckInterval)
            return;

        foreach (var info in _remoteInfoList)
            info.ElapsedTimeFromRecv += _elapsedTime;
        _remoteInfoList.RemoveAll(info => info.ElapsedTimeFromRecv >= Lifetime);
        _elapsedTime = 0;
    }

    private RemoteInfo? Find(long heroIdx) => _remoteInfoList.Find(info => info.HeroIdx == heroIdx);

    private sealed class RemoteInfo
    {
        public required long HeroIdx { get; init; }
        public required Shared.RemoteData RemoteHeroData { get; set; }
        public float ElapsedTimeFromRecv { get; set; }
    }
}
