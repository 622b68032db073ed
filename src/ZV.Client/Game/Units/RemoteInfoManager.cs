namespace ZV;

/// <summary>Remembers for a minute what the server said about other players' heroes.</summary>
public sealed class RemoteInfoManager
{
    private const float CheckInterval = 10;
    private const float LifeSeconds = 60;

    private readonly List<RemoteInfo> _remoteInfoList = [];

    /// <summary>The heroes asked for and not answered yet. An answer doesn't hold its hero's number.</summary>
    private readonly HashSet<long> _unanswered = [];
    private float _elapsedTime;

    /// <summary>
    /// The hero whom the next answer is about; 0 when none was asked for, or several, as it cannot be told whose it is.
    /// </summary>
    public long CurrentRequestHeroIdx
    {
        get => _unanswered.Count == 1 ? _unanswered.First() : 0;
        set
        {
            if (value == 0)
                _unanswered.Clear();
            else
                _unanswered.Add(value);
        }
    }

    public Shared.RemoteData? GetRemoteInfo(long heroIdx) => Find(heroIdx)?.RemoteHeroData;

    /// <summary>
    /// Caches the answer about <see cref="CurrentRequestHeroIdx"/>. A second answer does not prolong the entry's life.
    /// </summary>
    public void CacheRemoteInfo(Shared.RemoteData remoteData)
    {
        var heroIdx = CurrentRequestHeroIdx;
        CurrentRequestHeroIdx = 0;
        if (Find(heroIdx) is { } known)
            known.RemoteHeroData = remoteData;
        else if (heroIdx != 0)
            _remoteInfoList.Add(new RemoteInfo { HeroIdx = heroIdx, RemoteHeroData = remoteData });
    }

    public void update(float deltaTime)
    {
        if (_remoteInfoList.Count == 0 || (_elapsedTime += deltaTime) <= CheckInterval)
            return;

        foreach (var info in _remoteInfoList)
            info.ElapsedTimeFromRecv += _elapsedTime;
        _remoteInfoList.RemoveAll(info => info.ElapsedTimeFromRecv >= LifeSeconds);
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
